#include "IndividualTrainingScreenViewModel.h"

using UIConstants::TabViewID;

IndividualTrainingScreenViewModel::IndividualTrainingScreenViewModel(BaseScreenView& view, Navigator& navigator)
    : BaseScreenViewModel(view),
      navigator(navigator),
      tabs(view, {{TabViewID::IndividualTrainingScreen_Drills, "training-today", true},
                  {TabViewID::IndividualTrainingScreen_Report, "training-report", true}}) {}

Task<> IndividualTrainingScreenViewModel::OnShown(int playerId) {
    SetViewModelData({});  // whoever comes back has placed him already
    tabs.SetTabInteractable(TabViewID::IndividualTrainingScreen_Report, false);
    // The player is for the first tab that opens; a later tap on one means nobody.
    const auto wanted = std::make_shared<int>(playerId > 0 ? playerId : -1);
    tabs.Initialize(
        [this, wanted](TabViewID id, TabbedScreenController::Action appearance, std::any) {
            IndividualTrainingTabParams params;
            params.PlayerId = std::exchange(*wanted, -1);
            params.TabController = &tabs;
            navigator.ShowTab(tabs.container, id, std::any(params), std::move(appearance));
        },
        navigator);
    co_return;
}
