// The knockout rounds of a cup, with the club's own way through them.
#pragma once

#include "OwnCups.h"
#include "ViewModels.h"

class GenericCupLadderViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TournamentBuilder, ladder)
    SHOWN(bool, drawn)
    SHOWN(QVariantMap, club)
    SHOWN(QVariantList, way)  // of the club: each round, its result or day, the rival; empty for a club outside
    SHOWN(int, round)         // in which it is

public:
    GenericCupLadderViewModel(BaseTabView& tabView, const OwnCups& cups, TournamentBuilder& ladder, MainLoop& loop,
                              const Broker<ToggleRulesModalEvent>& toggleRules);

    Task<> OnShown(GWDConstants::CompetitionType competition);

private:
    void Show(const TournamentRounds& rounds);
    QVariantList Way(const TournamentRounds& rounds) const;
    Task<> FollowMatches();
    int Progress() const;

    const OwnCups& cups;
    TournamentBuilder& ladder;
    MainLoop& loop;
    Subscription followRules;
    GWDConstants::CompetitionType competition = GWDConstants::CompetitionType::Cup;
    int teams = 0;  // for which the ladder is built
};
