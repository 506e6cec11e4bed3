/*
 * Holds the fixed row of main tabs and which of them is current. A press by the player goes
 * through press, which reports the tab's screen to OnClick. SelectTab follows a screen that is
 * given to it, without calling OnClick, and decides whether the bar is visible. Both set current
 * as a position in the order of the table below.
 */
#include "BasicTabController.h"

using UIConstants::ScreenViewID;

BasicTabController::BasicTabController() {
    static const struct {
        ScreenViewID screen;
        const char *key, *icon;
        bool showBottomNavBar;
    } all[] = {{ScreenViewID::ClubOverviewScreen, "screen-name-club-overview", "home", true},
               {ScreenViewID::SquadScreen, "squad", "squad", false},
               {ScreenViewID::TacticsScreen, "tactics", "tactics", false},
               {ScreenViewID::TransfersOverviewScreen, "transfers", "transfer", false},
               {ScreenViewID::CompetitionOverview, "competitions", "trophy", false},
               {ScreenViewID::TrainingOverviewScreen_Options, "screen-name-training", "training", false},
               {ScreenViewID::ShopScreen, "shop", "shop", false}};
    for (const auto& tab : all) {
        // Each toggle has its own allocation, so the plain pointers that Tabs and Find give out
        // still hold when the row grows. The controller keeps ownership.
        auto& added = *tabButtons.emplace_back(std::make_unique<TabToggle>());
        added.screen = tab.screen;
        added.key = tab.key;
        added.icon = tab.icon;
        added.showBottomNavBar = tab.showBottomNavBar;
    }
}

QList<TabToggle*> BasicTabController::Tabs() const {
    QList<TabToggle*> tabs;
    for (const auto& tab : tabButtons) tabs << tab.get();
    return tabs;
}

bool BasicTabController::press(int index) {
    if (!interactable) return false;
    // Set before OnClick runs, so the handler already finds the new tab as current. While
    // interactable is off, neither happens.
    current = index;
    if (OnClick) OnClick(tabButtons.at(static_cast<std::size_t>(index))->screen);
    return true;
}

void BasicTabController::SelectTab(ScreenViewID screen) {
    // A screen without a tab gives a null pointer, which isn't in the list, so current becomes -1
    // and the bar is hidden. SquadScreen gives 1, and the bar is hidden there too, by its entry in
    // the table.
    current = static_cast<int>(Tabs().indexOf(Find(screen)));
    const auto* tab = Find(screen);
    visible = tab && tab->showBottomNavBar;
}

TabToggle* BasicTabController::Find(ScreenViewID screen) const {
    const auto tab = std::ranges::find(tabButtons, screen, [](const auto& each) { return each->screen; });
    return tab == tabButtons.end() ? nullptr : tab->get();
}
