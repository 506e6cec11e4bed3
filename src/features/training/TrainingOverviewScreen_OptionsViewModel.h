// The way into both trainings: the whole team, or single players.
#pragma once

#include "TrainingGround.h"
#include "ViewModels.h"

class TrainingOverviewScreen_OptionsViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, club)
    SHOWN(bool, known)         // whether they have trained today
    SHOWN(QString, teamAgain)  // when it goes on there; empty while they may train
    SHOWN(QString, playersAgain)

public:
    TrainingOverviewScreen_OptionsViewModel(BaseScreenView& view, TrainingGround& ground, Looks& looks,
                                            const UserState& user, Navigator& navigator);
    Task<> OnShown();
    Q_INVOKABLE void openTeam();
    Q_INVOKABLE void openPlayers();

private:
    TrainingGround& ground;
    Navigator& navigator;
};
