// The window of a test, used as a player would: read texts and press buttons, found by their objectName.
#pragma once

#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>

class TestWindow : public QQuickWindow {
public:
    TestWindow();
    ~TestWindow() override;

    // Fills the window with what a few lines of QML describe, which may begin with further imports.
    QQuickItem& Show(QQmlEngine& engine, const QByteArray& qml, const QVariantMap& properties = {});

    // What is on screen; nothing when it isn't.
    QQuickItem* Find(const QString& name) const;
    QString Text(const QString& name) const;
    QPoint Centre(const QString& name);
    void Press(const QString& name);
    // Lays everything out and draws it.
    void Draw() { grabWindow(); }

private:
    std::unique_ptr<QQuickItem> page;
};
