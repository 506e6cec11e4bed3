/*
 * Tells the registry which view model and which page belong to each screen, modal and tab around a
 * match. RegisterMatchday works on the root scope and takes the registry from it, so the registry
 * must be obtainable there. Modals and tabs are registered with data, which their OnShown receives
 * as parameters, as with MatchReportTabParams. RegisterMatchdayOfGame works on the game's scope
 * instead and adds a single service there.
 */
#include "MatchdayFeature.h"

#include "FixturesScreenViewModel.h"
#include "MatchDebugTabs.h"
#include "MatchPreviewModalViewModel.h"
#include "MatchPreviewTabs.h"
#include "MatchReportModalViewModel.h"
#include "MatchReportTabs.h"
#include "MatchRewards.h"
#include "UIRegistry.h"

using UIConstants::ModalViewID;
using enum UIConstants::TabViewID;

void RegisterMatchday(Scope& root) {
    root.Single<MatchDebugServices>();
    auto& registry = root.Get<UIRegistry>();
    // The one entry here that is neither modal nor tab, and it is registered without data.
    registry.RegisterDependency<FixturesScreenViewModel>(UIConstants::ScreenViewID::FixtureResultsScreen,
                                                         "Matchday/FixtureResultsScreen");

    registry.RegisterModalDependencyWithData<MatchPreviewModalViewModel, Scoped<FixturePreviewViewModel>>(
        ModalViewID::MatchPreviewModal, "Matchday/MatchPreviewModal");
    registry.RegisterTabDependencyWithData<MatchPreview_OverviewTabViewModel, Scoped<MatchChecklist>>(
        MatchPreview_Overview, "Matchday/MatchPreview_Overview");
    registry.RegisterTabDependencyWithData<MatchPreview_ReportTabViewModel>(MatchPreview_Report,
                                                                            "Matchday/MatchPreview_Report");
    // The same view model and page as the entry before, under a second id and with Shown::Once. A
    // change to either the class or the page therefore affects both tabs.
    registry.RegisterTabDependencyWithData<MatchPreview_ReportTabViewModel>(
        MatchPreview_ReportNonUser, "Matchday/MatchPreview_Report", UIRegistry::Shown::Once);
    registry.RegisterTabDependencyWithData<MatchPreview_LastFixtureTabViewModel, Scoped<MatchLineupViewModel>>(
        MatchPreview_LastFixture, "Matchday/MatchPreview_LastFixture");
    registry
        .RegisterTabDependencyWithData<MatchPreview_PreparationViewModel, Scoped<MatchChecklist>, Scoped<SquadTable>>(
            MatchPreview_Preparation, "Matchday/MatchPreview_Preparation");
    registry.RegisterTabDependencyWithData<MatchPreview_DebugTabViewModel>(MatchPreview_Debug,
                                                                           "Matchday/MatchPreview_Debug");

    // The modal and its tabs are separate entries. FixtureReport is named as scoped with the
    // modal, not with the tabs below.
    registry.RegisterModalDependencyWithData<MatchReportModalViewModel, Scoped<FixtureReport>>(
        ModalViewID::MatchReportModal, "Matchday/MatchReportModal");
    // No scoped part is named, because this tab holds its KeyPlayer and its pitch as members of
    // its own.
    registry.RegisterTabDependencyWithData<MatchReport_SummaryTabViewModel>(MatchReport_Summary,
                                                                            "Matchday/MatchReport_Summary");
    registry.RegisterTabDependencyWithData<MatchReport_RewardsTabViewModel>(MatchReport_Rewards,
                                                                            "Matchday/MatchReport_Rewards");
    registry.RegisterTabDependencyWithData<MatchReport_StatsTabViewModel>(MatchReport_Stats,
                                                                          "Matchday/MatchReport_Stats");
    // The tab's constructor takes a MatchLineupViewModel by reference, so that type has to be
    // named here as scoped.
    registry.RegisterTabDependencyWithData<MatchReport_LineupsTabViewModel, Scoped<MatchLineupViewModel>>(
        MatchReport_Lineups, "Matchday/MatchReport_Lineups");
    registry.RegisterTabDependencyWithData<MatchReport_InfoTabViewModel>(MatchReport_Info, "Matchday/MatchReport_Info");
    // Its page isn't named after the tab's id, unlike those of the other report tabs.
    registry.RegisterTabDependencyWithData<MatchReport_DebugViewModel>(MatchReport_Debug, "Matchday/MatchDebugTab");
}

// Registered under its interface, so users ask for IMatchPreparationService and needn't know the
// class.
void RegisterMatchdayOfGame(Scope& game) { game.Single<MatchPreparationService, IMatchPreparationService>(); }
