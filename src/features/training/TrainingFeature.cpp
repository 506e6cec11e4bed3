/*
 * Registers what the training pages share and ties each screen and tab ID to its view model and
 * its page. Other code then opens a page by ID alone, as the overview does with ShowScreen.
 */
#include "TrainingFeature.h"

#include "IndividualTrainingScreen_DrillsViewModel.h"
#include "IndividualTrainingScreen_ReportViewModel.h"
#include "TeamTrainingScreen_DrillsViewModel.h"
#include "TeamTrainingScreen_ReportViewModel.h"
#include "TrainingOverviewScreen_OptionsViewModel.h"
#include "UIRegistry.h"

using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

void RegisterTraining(Scope& root) {
    // The view models take this one by reference, and it carries the current time that their
    // "again in" texts are reckoned from, so it is registered on the root rather than with a
    // single page.
    root.Single<TrainingGround>();
    root.Single<IndividualTraining>();
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterDependency<TrainingOverviewScreen_OptionsViewModel>(ScreenViewID::TrainingOverviewScreen_Options,
                                                                         "Training/TrainingOverviewScreen_Options");
    registry.RegisterDependency<TeamTrainingScreenViewModel>(ScreenViewID::TeamTrainingScreen,
                                                             "Training/TeamTrainingScreen");
    // The team's tabs are registered with data because their OnShown takes TrainingTabParams; the
    // overview's OnShown takes nothing.
    registry.RegisterTabDependencyWithData<TeamTrainingScreen_DrillsViewModel>(TabViewID::TeamTrainingScreen_Drills,
                                                                               "Training/TeamTrainingScreen_Drills");
    registry.RegisterTabDependencyWithData<TeamTrainingScreen_ReportViewModel>(TabViewID::TeamTrainingScreen_Report,
                                                                               "Training/TeamTrainingScreen_Report");
    registry.RegisterDependency<IndividualTrainingScreenViewModel>(ScreenViewID::IndividualTrainingScreen,
                                                                   "Training/IndividualTrainingScreen");
    // The panel's constructor asks for a SquadTable by reference, so the table is listed along
    // with it. Both belong to this tab and are named in no other registration here.
    registry.RegisterTabDependencyWithData<IndividualTrainingScreen_DrillsViewModel, Scoped<SquadTable>,
                                           Scoped<Training_SelectPlayerPanel>>(
        TabViewID::IndividualTrainingScreen_Drills, "Training/IndividualTrainingScreen_Drills");
    registry.RegisterTabDependencyWithData<IndividualTrainingScreen_ReportViewModel>(
        TabViewID::IndividualTrainingScreen_Report, "Training/IndividualTrainingScreen_Report");
}
