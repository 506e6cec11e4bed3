/*
 * Runs the squad screen, which shows one of four tabs and remembers a filter for each. The filter
 * method opens the modal with the filter of the selected tab; what the modal publishes comes back
 * through the subscription made in OnShown, is stored under the tab selected then, and so updates
 * the filtered flag.
 */
#include "SquadScreenViewModel.h"

#include "SquadFilter.h"

using UIConstants::ModalViewID;
using UIConstants::TabViewID;

SquadScreenViewModel::SquadScreenViewModel(BaseScreenView& view, Navigator& navigator, const UserState& user,
                                           const Broker<ApplySquadFiltersEvent>& filters)
    : BaseScreenViewModel(view),
      navigator(navigator),
      user(user),
      filters(filters),
      tabs(view, {{TabViewID::SquadScreen_Squad, "squad-team-sheet", true},
                  {TabViewID::SquadScreen_FullSquad, "squad-everyone", true},
                  {TabViewID::SquadScreen_Attributes, "attributes", true},
                  {TabViewID::SquadScreen_Stats, "squad-season-figures", true}}) {
    filtered.setBinding([this] {
        // A tab without an entry has had no filter yet. Filters of tabs that aren't selected don't
        // count.
        return std::ranges::any_of(filterParams.value(), [this](const auto& narrowed) {
            return tabs.Find(narrowed.first)->selected && Narrows(narrowed.second);
        });
    });
}

Task<> SquadScreenViewModel::OnShown(SquadScreenParams params) {
    SetViewModelData({});  // who names no tab next time sees the team sheet
    view.CreateSubscription(filters, [this](const auto& event) {
        auto next = filterParams.value();
        next[tabs.CurrentSelectedTab()] = event.filterParams;
        filterParams = next;
    });
    const bool chosen = params.tabToSelect != TabViewID::None;
    tabs.Initialize(
        [this, player = params.playerID](TabViewID id, TabbedScreenController::Action appearance, std::any) {
            // The lambda keeps its own copy of the player's ID, so tabs shown later get it too.
            navigator.ShowTab(tabs.container, id, std::any(SquadScreen_TabParams{user.GetUserId(), player}),
                              std::move(appearance));
        },
        navigator, !chosen);
    // Initialize was told about this choice by its last argument, and the tab can be selected once
    // that has run.
    if (chosen) tabs.SelectTab(params.tabToSelect);
    co_return;
}

void SquadScreenViewModel::filter() {
    const TabViewID tab = tabs.CurrentSelectedTab();
    // A copy, because the index below adds default parameters for a tab that has none, and opening
    // the modal must not change what is stored.
    Filters known = filterParams;
    SquadFilterParams& params = known[tab];
    params.tabID = tab;
    navigator.ShowModal(ModalViewID::FiltersModal, params).Detach();
}
