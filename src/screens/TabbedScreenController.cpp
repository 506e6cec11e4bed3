/*
 * Turns taps and calls for a tab into one of three ways to show it: the owner's callback, OnShow
 * of a tab that is already open, or a request to the navigator. Initialize takes a navigator for
 * one showing of the view and Dispose lets go of it; without one, Select only marks a tab and taps
 * select nothing.
 */
#include "TabbedScreenController.h"

#include "Navigator.h"

using namespace UIConstants;

TabbedScreenController::TabbedScreenController(View& view, const std::vector<Tab>& tabs) : container(view), view(view) {
    for (const auto& [id, text, useCallback] : tabs)
        elements.push_back(std::make_unique<TabScreenElement>(id, text, useCallback));
}

void TabbedScreenController::Initialize(Callback callback, Navigator& serving, bool autoSelectFirstTab) {
    navigator = &serving;
    // Without a new callback, the one from an earlier showing stays in use.
    if (callback) onTabSelected = std::move(callback);
    view.AddDisposable(Subscription(&container, [this](const void*) { Dispose(); }));
    if (!autoSelectFirstTab || elements.empty()) return;
    // A screen that took its time to be shown finds the tab that the player came back to.
    if (auto* restored = Find(container.restoredTab)) return Mark(restored);
    // Stays null if no tab is active or the navigator awaits another one.
    current = nullptr;
    if (const auto shown = Tabs(); !shown.isEmpty()) SelectTab(shown.front()->viewID);
}

void TabbedScreenController::Dispose() {
    if (IsDisposed()) return;
    // The navigator is already null while the tabs are disposed of, so a nested Dispose returns at
    // once.
    std::exchange(navigator, nullptr)->DisposeAllTabsInContainer(container);
    container.restoredTab = TabViewID::None;
}

void TabbedScreenController::press(TabScreenElement* tab) {
    if (!IsDisposed() && !navigator->IsLoadingTab() && tab->interactable) OnTabSelected(*tab, false, {});
    // Told even when the tap was refused, since the strip has already marked the pressed button by
    // itself.
    TellCurrent();
}

void TabbedScreenController::TellCurrent() {
    if (current) emit current->selectedChanged();
}

void TabbedScreenController::Select(TabViewID id, bool callOnSelected, std::any data) {
    auto* tab = Find(id);
    if (!tab) return;
    if (callOnSelected && !IsDisposed())
        OnTabSelected(*tab, true, std::move(data));
    else
        Mark(tab);
}

void TabbedScreenController::OnTabSelected(TabScreenElement& tab, bool forced, std::any data) {
    const TabViewID id = tab.viewID, awaited = navigator->AwaitingHistoryTab(container);
    // While the navigator awaits tab A from the history, a request for B ends here unmarked; one
    // for A goes on.
    if (awaited != id && awaited != TabViewID::None) return;
    const bool isOpen = navigator->IsTabActive(id, container);
    if (current == &tab && isOpen && !forced) return;
    Mark(&tab);
    // Passes false, so that it only marks the tab. With true it would come back here and show it
    // again.
    const Action appearance = [this, id] { SelectTab(id, false); };
    // The callback also gets tabs without useCallback once they are open; while closed, those go
    // to the navigator. A closed tab with useCallback but no callback is only marked.
    if (onTabSelected && (isOpen || tab.useCallback))
        onTabSelected(id, appearance, std::move(data));
    else if (isOpen)
        navigator->InvokeOnShowForTab(id, container, std::move(data));
    else if (!tab.useCallback)
        navigator->ShowTab(container, id, std::move(data), appearance, true);
}

void TabbedScreenController::Mark(TabScreenElement* tab) {
    current = tab;
    for (const auto& element : elements) element->selected = element.get() == tab;
}

void TabbedScreenController::SetTabActive(TabViewID id, bool setActive) {
    auto* tab = Find(id);
    if (!tab || tab->active == setActive) return;
    tab->active = setActive;
    emit tabsChanged();
    TellCurrent();
}

void TabbedScreenController::SetTabInteractable(TabViewID id, bool interactable) {
    if (auto* tab = Find(id)) tab->interactable = interactable;
}

QList<TabScreenElement*> TabbedScreenController::Tabs() const {
    QList<TabScreenElement*> active;
    for (const auto& element : elements)
        if (element->active) active << element.get();
    return active;
}

TabScreenElement* TabbedScreenController::Find(TabViewID id) const {
    for (const auto& element : elements)
        if (element->viewID == id) return element.get();
    return nullptr;
}
