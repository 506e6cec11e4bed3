/*
 * Registers the squad's screen, its four tabs and the filter modal under their view IDs. The tabs
 * each name a SquadTable as a scoped dependency, and three of them share the view Squad/SquadTab,
 * so there the view model makes the difference.
 */
#include "SquadFeature.h"

#include "FiltersModalViewModel.h"
#include "SquadScreenViewModel.h"
#include "SquadTabs.h"
#include "UIRegistry.h"

using UIConstants::TabViewID;

void RegisterSquad(Scope& root) {
    // The filter modal publishes this event and the squad screen subscribes to it, so the broker
    // belongs to the root that both come from.
    RegisterBrokers<ApplySquadFiltersEvent>(root);
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterDependency<SquadScreenViewModel>(UIConstants::ScreenViewID::SquadScreen, "Squad/SquadScreen");
    registry.RegisterTabDependencyWithData<SquadScreen_SquadViewModel, Scoped<SquadTable>>(TabViewID::SquadScreen_Squad,
                                                                                           "Squad/SquadScreen_Squad");
    registry.RegisterTabDependencyWithData<SquadScreen_FullSquadViewModel, Scoped<SquadTable>>(
        TabViewID::SquadScreen_FullSquad, "Squad/SquadTab");
    registry.RegisterTabDependencyWithData<SquadScreen_AttributesViewModel, Scoped<SquadTable>>(
        TabViewID::SquadScreen_Attributes, "Squad/SquadTab");
    registry.RegisterTabDependencyWithData<SquadScreen_StatsViewModel, Scoped<SquadTable>>(TabViewID::SquadScreen_Stats,
                                                                                           "Squad/SquadTab");
    // The data is the filter that the tab has now, from which the modal starts.
    registry.RegisterModalDependencyWithData<FiltersModalViewModel>(UIConstants::ModalViewID::FiltersModal,
                                                                    "Squad/FiltersModal");
}
