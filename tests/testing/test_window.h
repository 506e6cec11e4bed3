// Windows used as a player would: read texts and press buttons, found by their objectName.
#pragma once

#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>
#include <functional>

// What a person sees and touches of a window. A page that has an error fails the test, whatever the test looks at.
class Person {
public:
    explicit Person(QQuickWindow& window);

    // What is on screen; nothing when it isn't.
    QQuickItem* Find(const QString& name) const;
    QString Text(const QString& name) const;
    QPoint Centre(const QString& name);
    // Where time can pass, a person waits until the thing is there and stands still, and no other lies over it. Whoever
    // presses the same thing again does so at once.
    void Press(const QString& name);
    // Lays everything out and draws it.
    void Draw() { seen.grabWindow(); }

    // Lets time pass until the condition holds, and says whether it came to that.
    std::function<bool(const std::function<bool()>&)> wait;
    // To be told of each frame.
    void TimePasses() { pressed.clear(); }

private:
    bool WaitToPress(const QString& name);

    QQuickWindow& seen;
    QString pressed;  // since the last frame
};

// The window of a test, with a page of its own.
class TestWindow : public QQuickWindow, public Person {
public:
    TestWindow();
    ~TestWindow() override;

    // Fills the window with what a few lines of QML describe, which may begin with further imports.
    QQuickItem& Show(QQmlEngine& engine, const QByteArray& qml, const QVariantMap& properties = {});

private:
    std::unique_ptr<QQuickItem> page;
};
