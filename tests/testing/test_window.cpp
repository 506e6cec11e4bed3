#include "test_window.h"

#include <QQmlComponent>
#include <QtTest>

namespace {
// Not findChild: rows of a list, and views, are children to the eye only.
QQuickItem* FindIn(QQuickItem* item, const QString& name) {
    if (!item->isVisible()) return nullptr;
    if (item->objectName() == name) return item;
    for (auto* child : item->childItems())
        if (auto* found = FindIn(child, name)) return found;
    return nullptr;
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

QQuickItem* Person::Find(const QString& name) const { return FindIn(seen.contentItem(), name); }

QString Person::Text(const QString& name) const {
    const auto* item = Find(name);
    return item ? item->property("text").toString() : QString();
}

QPoint Person::Centre(const QString& name) {
    Draw();
    const auto* item = Find(name);
    if (!item) qFatal("nothing on screen is called %s", qPrintable(name));
    return item->mapToScene(item->boundingRect().center()).toPoint();
}

void Person::Press(const QString& name) { QTest::mouseClick(&seen, Qt::LeftButton, {}, Centre(name)); }
