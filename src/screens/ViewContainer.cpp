/*
 * Does the work that containers share: holding them during an operation, blocking input and
 * loading pages by key. A Transition takes the container and blocks input when it is made, and its
 * destructor undoes both, so an operation that throws still lets go. While input is blocked, the
 * shield covers the views against touch and eventFilter holds back the keys.
 */
#include "ViewContainer.h"

#include "log.h"

#include <QQuickWindow>

ViewContainer::ViewContainer(ScreenContainers& containers, const QString& kind)
    : containers(containers), kind(kind), content(new QQuickItem(this)), shield(new Shield) {
    shield->setParent(this);
    shield->setVisible(false);
    FillParent(*content, *this);
    FillParent(*shield, *this);
    containers.instances.push_back(this);
}

ViewContainer::~ViewContainer() {
    std::erase(containers.instances, this);
    // Names this class's version outright, because the derived part of the container is already
    // gone here.
    ViewContainer::WipeAll();
    // Destroy only schedules a deletion, so the views are deleted now, while the members of this
    // container still exist.
    qDeleteAll(findChildren<View*>(Qt::FindDirectChildrenOnly));
}

void ViewContainer::WipeAll() {
    StopTasks();
    holder = nullptr;
    for (auto* view : findChildren<View*>(Qt::FindDirectChildrenOnly)) view->Destroy();
    containers.RestoreInput(*this);
}

ViewContainer::Transition::Transition(ViewContainer& container) : container(container) {
    container.holder = this;
    container.containers.BlockInput(container);
}

ViewContainer::Transition::~Transition() {
    Free();
    container.containers.RestoreInput(container);
}

void ViewContainer::Transition::Free() {
    // After an early Free the next operation may already hold the container. The destructor calls
    // Free again, and this check keeps it from clearing the newer holder.
    if (container.holder == this) container.holder = nullptr;
}

void ViewContainer::itemChange(ItemChange change, const ItemChangeData& data) {
    if (change == ItemParentHasChanged && data.item) FillParent(*this, *data.item);
    if (change == ItemSceneChange && data.window) data.window->installEventFilter(this);
    QQuickItem::itemChange(change, data);
}

void ViewContainer::SetInteractable(bool now) {
    // A finger that went down before presses nothing when it is lifted.
    if (auto* pressed = now || !window() ? nullptr : window()->mouseGrabberItem())
        if (content->isAncestorOf(pressed)) pressed->ungrabMouse();
    interactable = now;
    // An empty container gets no shield, so it doesn't keep touches from what lies beneath it.
    shield->setVisible(!now && !content->childItems().isEmpty());
}

// Keys go straight to the item that has the keyboard, below any shield.
bool ViewContainer::eventFilter(QObject* window, QEvent* event) {
    const auto type = event->type();
    if (type == QEvent::MouseButtonPress || type == QEvent::TouchBegin)
        return containers.IsEcho(static_cast<QPointerEvent&>(*event));
    if (interactable || (type != QEvent::KeyPress && type != QEvent::KeyRelease)) return false;
    const auto* focus = static_cast<QQuickWindow*>(window)->activeFocusItem();
    // Swallows a key only if the focused item lies in this container, so blocking one container
    // leaves typing in another alone.
    return focus && isAncestorOf(focus);
}

void ViewContainer::LogListener(const std::exception_ptr& failure) {
    Log.Error("A listener to a change of views failed: " + Describe(failure));
}

Task<> ViewContainer::Preload(QString resourceKey) {
    if (IsPreloaded(resourceKey))
        throw std::logic_error(
            ("The resource with key \"$" + resourceKey + "\" has already been preloaded.").toStdString());
    co_await containers.assetLoader.LoadAsync(resourceKey);
    // Recorded after the wait, so a load that throws leaves the key free for another try.
    preloaded.insert(resourceKey);
}

void ViewContainer::ReleasePreloaded(const QString& resourceKey) {
    if (!preloaded.remove(resourceKey))
        throw std::logic_error(("The resource with key \"$" + resourceKey + "\" is not preloaded.").toStdString());
}

Task<QQmlComponent*> ViewContainer::Load(QString resourceKey) {
    if (resourceKey.isEmpty()) throw std::invalid_argument("resourceKey");
    QQmlComponent* page = co_await containers.assetLoader.LoadAsync(resourceKey);
    // Checked after the wait, because the scope may end while the page loads. The exception keeps
    // Make from creating a view.
    if (scope.expired()) throw std::runtime_error(("Scope is Null in " + kind + "Container").toStdString());
    co_return page;
}
