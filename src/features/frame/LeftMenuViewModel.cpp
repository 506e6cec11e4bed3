/*
 * Keeps the menu's lines as one flat list in which sub-lines follow their heading.
 * SetHighlightedScreen changes currentScreen, and the bindings made in AddMenuOptions light the
 * matching lines from it. A press either opens or closes a group or asks the navigator for a
 * screen, and ExpandOnly leaves at most one group open.
 */
#include "LeftMenuViewModel.h"

#include "one_at_a_time.h"

using UIConstants::ScreenViewID;
using namespace std::chrono_literals;

LeftMenuViewModel::LeftMenuViewModel(Navigator& navigator, ILocalizer& texts, MainLoop& loop)
    : navigator(navigator), texts(texts), loop(loop) {}

void LeftMenuViewModel::AddMenuOptions(const std::vector<LeftMenuRowSetup>& setups) {
    std::vector<std::shared_ptr<LeftMenuRow>> all;
    for (const auto& setup : setups) {
        const auto row = std::make_shared<LeftMenuRow>(setup.screenViewID, setup.translationKey, texts);
        row->icon = setup.spriteRef;
        std::vector<std::shared_ptr<LeftMenuRow>> subRows;
        for (const auto& option : setup.subOptions) {
            const auto& sub = subRows.emplace_back(
                std::make_shared<LeftMenuRow>(option.viewID, option.translationKey, texts, row.get()));
            sub->highlighted.setBinding([this, id = option.viewID] { return currentScreen == id; });
        }
        // A heading lights up for its own screen and for those below it: with sub-lines A and B,
        // currentScreen B lights the heading and B's line.
        std::vector screens{setup.screenViewID};
        for (const auto& sub : subRows) screens.push_back(sub->viewID);
        row->highlighted.setBinding([this, screens] {
            // The viewID of a group is None, so without the first test every group would light up
            // while no screen is set.
            return currentScreen != ScreenViewID::None && std::ranges::count(screens, currentScreen.value()) > 0;
        });
        all.push_back(row);
        all.insert(all.end(), subRows.begin(), subRows.end());
    }
    rows.Show(std::move(all));
}

std::shared_ptr<LeftMenuRow> LeftMenuViewModel::Find(ScreenViewID screen) const {
    // All groups share None, so asking for None gives the first group, not a screen's line.
    const auto row = std::ranges::find(rows, screen, [](const auto& each) { return each->viewID; });
    return row == rows.end() ? nullptr : *row;
}

void LeftMenuViewModel::flipState() {
    if (opening) return;
    if (open)
        open = false;
    else
        Open().Detach();
}

Task<> LeftMenuViewModel::Open() {
    const Raised moving(opening);
    open = true;
    // opening stays raised for these 150 ms, in which flipState does nothing; press can still
    // close the menu.
    co_await loop.Delay(150ms);
}

void LeftMenuViewModel::press(LeftMenuRow* row) {
    if (row->isGroup) {
        const bool expand = !row->expanded;
        // No line equals nullptr, so pressing an expanded group closes it.
        ExpandOnly(expand ? row : nullptr);
        return;
    }
    navigator.ShowScreen(row->viewID).Detach();
    open = false;
    // The group of a chosen sub-line stays open; for a top line parentRow is null and all groups
    // close.
    ExpandOnly(row->parentRow);
}

void LeftMenuViewModel::ExpandOnly(const LeftMenuRow* row) {
    for (const auto& each : rows) each->expanded = each.get() == row;
}
