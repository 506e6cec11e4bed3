#include "SquadScreenViewModel.h"

using UIConstants::ModalViewID;
using UIConstants::TabViewID;

SquadScreenViewModel::SquadScreenViewModel(BaseScreenView& view, Navigator& navigator, const UserState& user,
                                           const Broker<ApplySquadFiltersEvent>& filters)
    : BaseScreenViewModel(view),
      navigator(navigator),
      user(user),
      filters(filters),
      tabs(view, {{TabViewID::SquadScreen_Squad, "squad-team-sheet"},
                  {TabViewID::SquadScreen_FullSquad, "squad-everyone"},
                  {TabViewID::SquadScreen_Attributes, "attributes"},
                  {TabViewID::SquadScreen_Stats, "squad-season-figures"}}) {}

Task<> SquadScreenViewModel::OnShown(SquadScreenParams params) {
    view.CreateSubscription(filters, [this](const auto& event) {
        filterParams = event.filterParams;
        const SquadFilterParams all;
        const auto narrows = [](const MinMax& range, const MinMax& whole) {
            return range.min > whole.min || range.max < whole.max;
        };
        filtered = filterParams.positions != all.positions || narrows(filterParams.rating, all.rating) ||
                   narrows(filterParams.age, all.age) || narrows(filterParams.contract, all.contract) ||
                   narrows(filterParams.condition, all.condition) || narrows(filterParams.morale, all.morale);
    });
    const bool chosen = params.tabToSelect != TabViewID::None;
    tabs.Initialize(
        [this, player = params.playerID](TabViewID id, TabbedScreenController::Action appearance, std::any) {
            navigator.ShowTab(tabs.container, id, std::any(SquadScreen_TabParams{user.GetUserId(), player}),
                              std::move(appearance));
        },
        navigator, !chosen);
    if (chosen) tabs.SelectTab(params.tabToSelect);
    co_return;
}

void SquadScreenViewModel::filter() {
    filterParams.tabID = tabs.CurrentSelectedTab();
    navigator.ShowModal(ModalViewID::FiltersModal, filterParams).Detach();
}
