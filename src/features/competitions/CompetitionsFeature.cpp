/*
 * Connects the ids of the competition screens, tabs and modals with their view models and QML
 * views. The shared services are registered in the root scope first; after that, each view is
 * entered in the UI registry along with the scoped helpers that it needs.
 */
#include "CompetitionsFeature.h"

#include "CompetitionOverviewScreenViewModel.h"
#include "DivisionModals.h"
#include "LeagueScreenViewModel.h"
#include "LeagueTabs.h"
#include "UIRegistry.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

void RegisterCompetitions(Scope& root) {
    // A single instance, so the hub and the division modals read the same league.
    root.Single<OwnLeague>();
    root.Single<LeagueTabServices>();
    auto& registry = root.Get<UIRegistry>();
    // The scoped preview is the `next` card that the hub's constructor takes by reference.
    registry.RegisterDependency<CompetitionOverviewScreenViewModel, Scoped<FixturePreviewHomeNextViewModel>>(
        ScreenViewID::CompetitionOverview, "Competitions/CompetitionOverviewScreen");
    registry.RegisterDependency<LeagueScreenViewModel>(ScreenViewID::LeagueScreen, "Competitions/LeagueScreen");
    registry.RegisterTabDependencyWithData<LeagueScreen_LeagueTableViewModel, Scoped<Standings>,
                                           Scoped<MostValuablePlayersTable>>(TabViewID::LeagueScreen_LeagueTable,
                                                                             "Competitions/LeagueTableTab");
    // Its view lies under "Cups", not "Competitions", so changes to that QML file reach this tab
    // too.
    registry.RegisterTabDependencyWithData<LeagueScreen_LeagueStatsViewModel, Scoped<MostValuablePlayersTable>>(
        TabViewID::LeagueScreen_LeagueStats, "Cups/GenericPlayerStats");
    registry.RegisterModalDependencyWithData<LeagueTablePyramidModalViewModel>(ModalViewID::LeagueTablePyramidModal,
                                                                               "Competitions/LeagueTablePyramidModal");
    // This modal and the prizes modal receive the division's number as their data, passed on by
    // the pyramid modal.
    registry.RegisterModalDependencyWithData<LeagueInfoModalViewModel>(ModalViewID::LeagueInfoModal,
                                                                       "Competitions/LeagueInfoModal");
    registry.RegisterModalDependencyWithData<LeaguePrizesModalViewModel>(ModalViewID::LeaguePrizesModal,
                                                                         "Competitions/LeaguePrizesModal");
}
