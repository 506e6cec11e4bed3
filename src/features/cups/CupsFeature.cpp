/*
 * Wires the cups into the app: a single OwnCups goes into the root scope, and the registry learns
 * which view model and which view belong to each screen and tab id.
 */
#include "CupsFeature.h"

#include "CupScreens.h"
#include "GenericCupLadderViewModel.h"
#include "GenericFixturesTabViewModel.h"
#include "GenericPlayerStatsViewModel.h"
#include "GroupStages.h"
#include "UIRegistry.h"

using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

void RegisterCups(Scope& root) {
    root.Single<OwnCups>();
    auto& registry = root.Get<UIRegistry>();
    // Both screens name the same view, so a change to it shows in both cups; only the view models
    // behind them differ.
    registry.RegisterDependency<DomesticCupScreenViewModel>(ScreenViewID::DomesticCupScreen, "Cups/CupScreen");
    registry.RegisterDependency<ChampionsCupScreenViewModel>(ScreenViewID::ChampionsCupScreen, "Cups/CupScreen");
    registry.RegisterTabDependencyWithData<GenericCupLadderViewModel, Scoped<TournamentBuilder>>(
        TabViewID::GenericCupLadder, "Cups/GenericCupLadder");
    registry.RegisterTabDependencyWithData<GenericFixturesTabViewModel>(TabViewID::GenericFixturesTab,
                                                                        "Cups/GenericFixturesTab");
    registry.RegisterTabDependencyWithData<GenericPlayerStatsViewModel, Scoped<MostValuablePlayersTable>>(
        TabViewID::GenericPlayerStats, "Cups/GenericPlayerStats");
    registry.RegisterTabDependencyWithData<ChampionsCup_GroupStagesViewModel, Scoped<Standings>>(
        TabViewID::ChampionsCup_GroupStages, "Cups/GroupStages");
}
