// The squad: the team sheet, everyone, their attributes and their season.
#pragma once

#include "Navigator.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "messages/ClubMessages.h"
#include "parameters/SquadParams.h"
#include "user/UserState.h"

class SquadScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TabbedScreenController, tabs)
    SHOWN(bool, filtered)

public:
    SquadScreenViewModel(BaseScreenView& view, Navigator& navigator, const UserState& user,
                         const Broker<ApplySquadFiltersEvent>& filters);

    Task<> OnShown(SquadScreenParams params);
    // Returns before the manager has chosen; his choice arrives through the filters broker.
    Q_INVOKABLE void filter();

private:
    using Filters = std::map<UIConstants::TabViewID, SquadFilterParams>;  // each list has its own

    Navigator& navigator;
    const UserState& user;
    const Broker<ApplySquadFiltersEvent>& filters;
    TabbedScreenController tabs;
    // Gets an entry when a filter is applied, a reset included, so a missing tab means the default
    // filter. It is replaced as a whole, which lets the binding of filtered run again.
    Reactive<Filters> filterParams;
};
