// The profile of a club, the player's own or any other, in tabs that all tell of that club.
#pragma once

#include "Navigator.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "clubs/ClubState.h"
#include "objectives/ObjectivesState.h"
#include "user/UserState.h"

class ClubProfileScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN_PART(TabbedScreenController, tabs)

public:
    ClubProfileScreenViewModel(BaseScreenView& view, Navigator& navigator, const UserState& user, ClubState& clubs,
                               const ObjectivesState& objectives);

    // Without an id it is the player's own club.
    Task<> OnShown(QString id);

private:
    Navigator& navigator;
    const UserState& user;
    Reactive<QString> clubId;
    TabbedScreenController tabs;
};
