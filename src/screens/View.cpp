/*
 * Carries a view from construction to deletion. Build makes its page hidden, Run awaits the
 * handlers of a step, Close ends one showing and leaves the view fit for another, and Destroy
 * closes it for good and leaves the deletion to the event loop. What counts as seen follows both
 * the view's own active flag and the view around its container.
 */
#include "ViewContainer.h"
#include "log.h"

using namespace UIConstants;

View::View(ViewContainer& container, const QString& identifier, QQmlComponent& page)
    : QObject(&container), containers(container.containers), identifier(identifier), page(page) {
    seen.setBinding(
        [this, around = container.Around()] { return active.value() && (!around || around->IsSeen().value()); });
}

View::~View() {
    EndTasks();
    showRequest.Clear();
    showingTasks.Clear();
    item.reset();
}

void View::Close() {
    Disposables.Clear();
    if (onClose) onClose();
    showingTasks.Clear();
    isShown = false;
}

void View::AddLifecycleEvent(LifecycleEvent event, int priority) {
    // Handlers of equal priority keep the order they were added in: of 0, -1 and 0, the -1 runs
    // first, then the zeros.
    lifecycleEvents.emplace(priority, std::move(event));
}

Task<> View::Run(ViewStep step) {
    // A copy, since a handler may add others while it is awaited; those wait for the next step.
    const auto events = lifecycleEvents;
    for (const auto& [priority, event] : events) {
        try {
            co_await event(step);
        } catch (...) {
            Log.Error("A step of " + identifier + " failed: " + Describe(std::current_exception()));
        }
    }
}

void View::Build(QQuickItem& place) {
    QVariantMap properties{{"visible", false}};
    if (viewModel) properties["viewModel"] = QVariant::fromValue(viewModel);
    item = Make(page, properties, place);
    item->setFlag(QQuickItem::ItemIsFocusScope);
    FillParent(*item, place);
}

void View::Destroy() {
    if (IsDestroyed()) return;
    active = false;
    showRequest.Clear();
    if (item) item->setVisible(false);
    Close();
    onClose = nullptr;
    // Comes after Close, so that whatever onClose still subscribed ends too. From here on
    // IsDestroyed holds, which turns a second Destroy away.
    Disposables.Dispose();
    deleteLater();
}

ScreenViewID BaseScreenView::ViewID() const { return ParseEnum<ScreenViewID>(identifier).value_or(ScreenViewID::None); }

ModalViewID BaseModalView::ViewID() const { return ParseEnum<ModalViewID>(identifier).value_or(ModalViewID::None); }

void BaseModalView::Destroy() {
    if (backdrop) backdrop->setVisible(false);
    View::Destroy();
}

TabViewID BaseTabView::ViewID() const { return ParseEnum<TabViewID>(identifier).value_or(TabViewID::None); }

void BaseTabView::Destroy() {
    RowDisposables.clear();
    View::Destroy();
}
