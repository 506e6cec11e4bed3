/*
 * Finds items of a Qt Quick window by objectName and presses them with real mouse events. Press
 * first lets WaitToPress hold until the item stands still and would get the tap itself, then
 * clicks at the place Centre works out. Without a wait function it clicks at once. TestWindow adds
 * a page built from QML and keeps it as large as the window.
 */
#include "test_window.h"

#include <QQmlComponent>
#include <QtTest>
#include <ranges>

namespace {
// Not findChild: rows of a list, and views, are children to the eye only.
QQuickItem* FindIn(QQuickItem* item, const QString& name) {
    // A hidden item hides its children too, so the search stops here.
    if (!item->isVisible()) return nullptr;
    if (item->objectName() == name) return item;
    for (auto* child : item->childItems())
        if (auto* found = FindIn(child, name)) return found;
    return nullptr;
}

// Who gets a tap at this place of the scene; nothing when nobody takes it.
QQuickItem* TakerAt(QQuickItem* item, QPointF place) {
    if (!item->isVisible() || !item->isEnabled()) return nullptr;
    const bool inside = item->contains(item->mapFromScene(place));
    // Children may reach beyond a parent that doesn't clip, so being outside ends the search only
    // where it clips.
    if (item->clip() && !inside) return nullptr;
    auto children = item->childItems();
    // Among equal z the later child is drawn on top. The stable sort keeps that order, and walking
    // backwards asks the topmost first.
    std::ranges::stable_sort(children, {}, &QQuickItem::z);
    for (auto* child : std::views::reverse(children))
        if (auto* taker = TakerAt(child, place)) return taker;
    return inside && item->acceptedMouseButtons() ? item : nullptr;
}

// The tap may be taken by a mouse area inside the named item, or by an item around it.
bool Belong(const QQuickItem* one, const QQuickItem* other) {
    return one == other || one->isAncestorOf(other) || other->isAncestorOf(one);
}
}  // namespace

TestWindow::TestWindow() : Person(static_cast<QQuickWindow&>(*this)) {
    resize(1280, 720);
    show();
    const auto fill = [this] {
        if (page) page->setSize(size());
    };
    connect(this, &QWindow::widthChanged, fill);
    connect(this, &QWindow::heightChanged, fill);
}

TestWindow::~TestWindow() = default;

QQuickItem& TestWindow::Show(QQmlEngine& engine, const QByteArray& qml, const QVariantMap& properties) {
    QQmlComponent component(&engine);
    component.setData("import QtQuick\nimport Goalward.Widgets\n" + qml, QUrl("qrc:/test.qml"));
    if (!component.isReady()) qFatal("%s", qPrintable(component.errorString()));
    page.reset(qobject_cast<QQuickItem*>(component.createWithInitialProperties(properties)));
    page->setParentItem(contentItem());
    page->setSize(size());
    Draw();
    return *page;
}

Person::Person(QQuickWindow& window) : seen(window) {
    QTest::failOnWarning(QRegularExpression("(Type|Reference|Range)Error"));
}

QQuickItem* Person::Find(const QString& name) const { return FindIn(seen.contentItem(), name); }

QString Person::Text(const QString& name) const {
    const auto* item = Find(name);
    return item ? item->property("text").toString() : QString();
}

QPoint Person::Centre(const QString& name) {
    // Drawing first settles the layout; otherwise the place could be out of date.
    Draw();
    const auto* item = Find(name);
    if (!item) qFatal("nothing on screen is called %s", qPrintable(name));
    return item->mapToScene(item->boundingRect().center()).toPoint();
}

bool Person::WaitToPress(const QString& name) {
    QPointF place;
    QElapsedTimer still, waited;
    waited.start();
    bool wasThere = false;
    wait([&] {
        const auto* item = Find(name);
        // Ends the wait when the thing was there and has gone, or hasn't come within a minute.
        if (!item) return wasThere || waited.hasExpired(60000);
        wasThere = true;
        const QPointF now = item->mapToScene(item->boundingRect().center());
        // A move restarts the timer, so the item has to rest for 40 ms. The second check starts it
        // even for an item first seen at 0,0.
        if (now != place || !still.isValid()) still.start();
        place = now;
        const auto* taker = TakerAt(seen.contentItem(), now);
        // What isn't free after a while is pressed all the same: the game has to bear it.
        return still.hasExpired(40) && ((taker && Belong(taker, item)) || waited.hasExpired(3000));
    });
    // False means that it was there and left. For one that never came this is true, so that Press
    // goes on to Centre, which stops the test with its name.
    return !wasThere || Find(name);
}

void Person::Press(const QString& name) {
    if (wait && pressed != name && !WaitToPress(name)) return;  // it has gone meanwhile
    QTest::mouseClick(&seen, Qt::LeftButton, {}, Centre(name));
    pressed = name;
}
