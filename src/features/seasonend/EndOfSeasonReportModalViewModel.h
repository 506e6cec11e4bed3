// The club's season on one sheet: how far it came in every competition, and its best man.
#pragma once

#include "SeasonEndServices.h"
#include "ViewModels.h"

class EndOfSeasonReportModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, club)
    SHOWN(int, wins)
    SHOWN(QString, league)
    SHOWN(QString, domesticCup)
    SHOWN(QString, championsCup)
    SHOWN(bool, inChampionsCup)
    SHOWN(QString, bestName)
    SHOWN(QVariantMap, best)  // as a PlayerPicture shows him; none before there is a line-up

public:
    EndOfSeasonReportModalViewModel(BaseModalView& view, const SeasonEndServices& services)
        : BaseModalViewModel(view), on(services) {}

    Task<> OnShown();
    Q_INVOKABLE void close() { on.navigator.CloseModal(view); }

private:
    void Describe(std::shared_ptr<ClubData> own);

    const SeasonEndServices& on;
    Reactive<int> position;
};
