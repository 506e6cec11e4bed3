/*
 * Opens the two tabs of individual training and hands them the wanted player and the tab
 * controller. The report starts out locked, and the tabs unlock it through that controller.
 */
#include "IndividualTrainingScreenViewModel.h"

using UIConstants::TabViewID;

IndividualTrainingScreenViewModel::IndividualTrainingScreenViewModel(BaseScreenView& view, Navigator& navigator)
    : BaseScreenViewModel(view),
      navigator(navigator),
      tabs(view, {{TabViewID::IndividualTrainingScreen_Drills, "training-today", true},
                  {TabViewID::IndividualTrainingScreen_Report, "training-report", true}}) {}

Task<> IndividualTrainingScreenViewModel::OnShown(int playerId) {
    // Whoever comes back isn't asked for him again.
    SetViewModelData({});
    navigator.ReturnWith(view, {});
    tabs.SetTabInteractable(TabViewID::IndividualTrainingScreen_Report, false);
    // An id of 0 or less becomes -1, for nobody. The tab's records share this one number, so a
    // player who has been taken from it isn't picked again.
    const auto wanted = std::make_shared<int>(playerId > 0 ? playerId : -1);
    tabs.Initialize(
        [this, wanted](TabViewID id, TabbedScreenController::Action appearance, std::any) {
            IndividualTrainingTabParams params;
            params.PlayerId = wanted;
            params.TabController = &tabs;
            navigator.ShowTab(tabs.container, id, std::any(params), std::move(appearance));
        },
        navigator);
    co_return;
}
