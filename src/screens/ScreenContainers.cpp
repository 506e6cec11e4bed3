#include "ScreenContainers.h"

#include "DoubleTap.h"
#include "ViewContainer.h"

#include <QQmlProperty>
#include <QQuickWindow>
#include <ranges>

void PreloadedAssetLoader::AddObject(const QString& name, const QString& page) {
    if (!Has(name)) pages.insert(name, QUrl("qrc:/Goalward/").resolved(page + ".qml"));
}

Task<QQmlComponent*> PreloadedAssetLoader::LoadAsync(QString name) {
    if (!Has(name)) throw std::runtime_error("Requested asset（Key: " + name.toStdString() + "）was not found.");
    auto& page = loaded[name];
    // At once, which takes a few milliseconds. Were it read while an inline component is being made, on Qt's own thread
    // or from inside its making, Qt would reckon with too few objects and write beyond their room: the page would be
    // broken, or the game crash.
    if (!page || page->isError()) page = std::make_unique<QQmlComponent>(&engine, pages[name]);
    if (page->isError()) throw std::runtime_error(page->errorString().toStdString());
    co_return page.get();
}

void ScreenContainers::BlockInput(ViewContainer& container) {
    if (enableInteractionInTransition) return;
    hasChanged = true;
    for (auto* each : instances)
        if (controlInteractionsOfAllContainers || each == &container) each->SetInteractable(false);
}

void ScreenContainers::RestoreInput(ViewContainer& container) {
    const auto concerned = [&](auto* each) { return controlInteractionsOfAllContainers || each == &container; };
    if (std::ranges::any_of(instances, [&](auto* each) { return concerned(each) && each->IsInTransition(); })) return;
    for (auto* each : instances)
        if (concerned(each)) each->SetInteractable(true);
    for (std::size_t level = instances.size(); level-- > 0;)
        if (auto* item = instances[level]->TopItem()) return GiveKeyboard(*item, level);
}

bool ScreenContainers::IsEcho(QPointerEvent& press) {
    const QPointF place = press.point(0).position();
    const auto since = press.timestamp() - std::exchange(lastPress, press.timestamp());
    const QPointF way = place - std::exchange(lastPlace, place);
    return std::exchange(hasChanged, false) && IsDoubleTap(since, way);
}

// The keyboard belongs to the topmost view. While that stays the same, no passing message and no other tab moves it,
// and who closes a modal that he has opened from the bars is back on them.
void ScreenContainers::GiveKeyboard(QQuickItem& item, std::size_t level) {
    const auto* window = item.window();
    if (!window) return;
    const auto* now = window->activeFocusItem();
    const bool isOnBars = now && now != window->contentItem() && now->isVisible() &&
                          std::ranges::none_of(instances, [&](auto* each) { return each->isAncestorOf(now); });
    const bool isSame = top == &item, isBack = level < std::exchange(topLevel, level);
    top = &item;
    if (!(isOnBars && (isSame || isBack)) && !(isSame && item.hasActiveFocus())) item.forceActiveFocus();
    // What is hidden would still hear the keys.
    const auto hidden = [&](auto* on) { return item.isVisible() && item.isAncestorOf(on) && !on->isVisible(); };
    for (auto* on = window->activeFocusItem(); on && hidden(on); on = window->activeFocusItem()) on->setFocus(false);
}

void FillParent(QQuickItem& item, QQuickItem& parent) {
    item.setParentItem(&parent);
    QQmlProperty::write(&item, "anchors.fill", QVariant::fromValue(&parent));
}

std::unique_ptr<QQuickItem> Make(QQmlComponent& page, QVariantMap properties, const QQuickItem& parent) {
    properties["width"] = parent.width();
    properties["height"] = parent.height();
    std::unique_ptr<QObject> made(page.createWithInitialProperties(properties));
    if (!qobject_cast<QQuickItem*>(made.get())) throw std::runtime_error(page.errorString().toStdString());
    return std::unique_ptr<QQuickItem>(static_cast<QQuickItem*>(made.release()));
}

std::unique_ptr<QQuickItem> Lay(QQmlComponent& page, QVariantMap properties, QQuickItem& parent) {
    auto item = Make(page, std::move(properties), parent);
    FillParent(*item, parent);
    return item;
}

Shield::Shield() {
    setAcceptedMouseButtons(Qt::AllButtons);
    setAcceptHoverEvents(true);
    // Otherwise a drag would go on below.
    setKeepMouseGrab(true);
    setKeepTouchGrab(true);
}
