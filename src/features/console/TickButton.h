// A tester's button: it does something once, does it again and again, prepares a command, or stays on.
#pragma once

#include "main_loop.h"
#include "shown.h"

#include <QPointer>
#include <QQmlEngine>

class TickButton : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its category")

public:
    enum Variant { Button, Tick, Command, Toggle };
    Q_ENUM(Variant)

private:
    SHOWN(Variant, variant)
    SHOWN(QString, label)
    SHOWN(int, tickSpeedMax)
    SHOWN(int, tickSpeed)     // 0 while it is stopped
    SHOWN(bool, useInput)     // the seconds between two ticks are typed in
    SHOWN(QString, interval)  // what is typed
    SHOWN(bool, isOn)

public:
    explicit TickButton(MainLoop& loop) : loop(loop) {}

    void Setup(Variant kind, const QString& text, int speeds, bool typed);
    Q_INVOKABLE void press();

    std::function<void()> OnPressed, OnTick, OnOn, OnOff;

signals:
    void pressed();
    void blinked(double fadeoutDuration);

private:
    void TickFaster();
    double Seconds() const;
    // What a tick does may take the button away.
    static Task<> Repeat(MainLoop* loop, QPointer<TickButton> button, double seconds);

    MainLoop& loop;
    TaskBag ticking;
};
