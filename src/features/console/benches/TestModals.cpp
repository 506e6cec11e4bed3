/*
 * Fills the two test modals: one shows a player it shares with its opener, the other switches
 * between sheets that it loads by name.
 */
#include "TestModals.h"

Task<> TestModalViewModel::OnShown(TestModalParams params) {
    // Without a player in params, the one made together with the modal stays. held keeps alive
    // what the bare pointer in player points at.
    if (params.player) held = params.player;
    player = held.get();
    co_return;
}

TestTabbedModalViewModel::TestTabbedModalViewModel(BaseModalView& view, Navigator& navigator, MainLoop& loop)
    : BaseModalViewModel(view), navigator(navigator), loop(loop), sheetContainer(view) {
    tabs = {"Tab1", "Tab2", "Tab3"};
}

Task<> TestTabbedModalViewModel::OnCreated() {
    sheetContainer.scope = navigator.CurrentLifetimeScope();
    for (const QString& tab : tabs.value()) {
        co_await sheetContainer.Register(tab);
        // Spreads the sheets over several frames instead of registering them all in one.
        co_await loop.NextFrame();
    }
    co_await sheetContainer.ShowByResourceKey(tabs.value().front());
}

void TestTabbedModalViewModel::pick(int index) {
    const QString& tab = tabs.value().at(index);
    const auto* active = sheetContainer.ActiveSheet();
    // Until a first sheet is active, or while one is changing, a pick is dropped and current keeps
    // its value.
    if (!active || active->identifier == tab || sheetContainer.IsInTransition()) return;
    current = index;
    sheetContainer.ShowByResourceKey(tab).Detach();
}
