/*
 * Loads the frame's page from QML, hands it the view models, and keeps the container of the
 * screens in the page's room until the destructor gives it back to the window.
 */
#include "GameFrame.h"

#include "AssistantManagerNotificationHandlerViewModel.h"
#include "NavigationBarViewModel.h"

GameFrame::GameFrame(Scope& scene, QQuickItem& window, PageContainer& screens)
    : window(window), screens(screens), bars(scene.Get<NavigationBarViewModel>()) {
    QQmlComponent component(&scene.Get<PageEngine>(), QUrl("qrc:/Goalward/Frame/GameFrame.qml"));
    const QVariantMap properties{
        {"viewModel", QVariant::fromValue(&bars)},
        {"menu", QVariant::fromValue(&scene.Get<LeftMenuViewModel>())},
        {"messages", QVariant::fromValue(&scene.Get<AssistantManagerNotificationHandlerViewModel>())}};
    // Read before the page is laid into the window. The window needs at least one child by now, or
    // front() has nothing to return.
    const auto* lowest = window.childItems().front();
    page = Lay(component, properties, window);
    page->stackBefore(lowest);
    screens.setParentItem(page->property("room").value<QQuickItem*>());
}

GameFrame::~GameFrame() {
    const auto* lowest = window.childItems().front();
    // Done in the destructor's body, while the page and its room still exist; members are
    // destroyed after it.
    screens.setParentItem(&window);
    screens.stackBefore(lowest);
}

void GameFrame::GoBack() { bars.back(); }
