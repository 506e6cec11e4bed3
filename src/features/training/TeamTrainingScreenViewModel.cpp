/*
 * Runs the two tabs of team training and passes a record between them. The record carries a
 * callback to HandleTabWithParams, so a tab can open the other one by naming it and calling back.
 */
#include "TeamTrainingScreenViewModel.h"

using UIConstants::TabViewID;

TeamTrainingScreenViewModel::TeamTrainingScreenViewModel(BaseScreenView& view, Navigator& navigator,
                                                         const TrainingState& state)
    : BaseScreenViewModel(view),
      navigator(navigator),
      state(state),
      tabs(view, {{TabViewID::TeamTrainingScreen_Drills, "training-today", true},
                  {TabViewID::TeamTrainingScreen_Report, "training-report", true}}) {}

Task<> TeamTrainingScreenViewModel::OnShown(TabViewID openFirstId) {
    // Read once, so that unlocking the report and choosing the first tab rest on the same answer.
    const bool reportExists = !state.GetTeamReport().empty();
    tabs.Initialize(
        [this](TabViewID id, TabbedScreenController::Action appearance, std::any) {
            TrainingTabParams params;
            params.TabViewID = id;
            params.appearanceCallback = std::move(appearance);
            params.TabController = &tabs;
            HandleTabWithParams(std::move(params));
        },
        navigator, false);
    tabs.SetTabInteractable(TabViewID::TeamTrainingScreen_Report, reportExists);
    // The report opens first only when it was asked for and exists; otherwise the drills do.
    tabs.SelectTab(reportExists && openFirstId == TabViewID::TeamTrainingScreen_Report
                       ? openFirstId
                       : TabViewID::TeamTrainingScreen_Drills);
    co_return;
}

// Whoever comes back to this screen finds the tab that was open last.
void TeamTrainingScreenViewModel::HandleTabWithParams(TrainingTabParams params) {
    const TabViewID id = params.TabViewID;
    // Set anew at each opening, so the next tab can hand over in turn.
    params.paramCallback = [this](TrainingTabParams next) { HandleTabWithParams(std::move(next)); };
    tabs.SelectTab(id, false);
    // Copied out before the record is moved away in the call below, as the order in which
    // arguments are evaluated isn't fixed.
    const auto appearance = params.appearanceCallback;
    navigator.ShowTab(tabs.container, id, std::any(std::move(params)), appearance, false);
    navigator.ReturnWith(view, id);
}
