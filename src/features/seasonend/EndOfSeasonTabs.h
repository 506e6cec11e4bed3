// The yearbook's tabs about the whole season: all competitions together, and who stood out.
#pragma once

#include "PlayerCardViewModel.h"
#include "SeasonEndServices.h"
#include "ViewModels.h"

class EndOfSeason_SummaryViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(int, wins)
    SHOWN(int, losses)
    SHOWN(int, draws)
    SHOWN(int, goals)
    SHOWN(int, assists)
    SHOWN(QVariantList, prizes)  // of the place in the league: icons and amounts
    SHOWN(bool, missing)         // the figures can't be fetched

public:
    EndOfSeason_SummaryViewModel(BaseTabView& tabView, const SeasonEndServices& services)
        : BaseTabViewModel(tabView), on(services) {}
    Task<> OnShown(QString clubId);
    Q_INVOKABLE void fetchAgain() { on.FetchSummary(shown); }

private:
    QVariantList Prizes(const ClubSummary& summary) const;

    const SeasonEndServices& on;
    QString shown;
};

class EndOfSeason_PlayersViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(PlayerCardViewModel, best)
    SHOWN(int, bestId)           // 0 without players
    SHOWN(QVariantList, awards)  // for each: what, and his id, name, face and figure

public:
    EndOfSeason_PlayersViewModel(BaseTabView& tabView, const SeasonEndServices& services, PlayerCardViewModel& best)
        : BaseTabViewModel(tabView), on(services), best(best) {}
    Task<> OnShown(QString clubId);
    Q_INVOKABLE void openPlayer(int id);

private:
    QVariantList Awards(const ClubData& club) const;

    const SeasonEndServices& on;
    PlayerCardViewModel& best;
};
