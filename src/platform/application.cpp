/*
 * Turns Qt's application state into focus and pause events, each raised only when its value flips.
 */
#include "application.h"

#include <QGuiApplication>

ApplicationSignals::ApplicationSignals() {
    if (!qGuiApp) return;
    // The signal reports only later changes, so the present state is read here.
    focused = qGuiApp->applicationState() == Qt::ApplicationActive;
    QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, &receiver, [this](auto now) { Follow(now); });
    QObject::connect(qGuiApp, &QCoreApplication::aboutToQuit, &receiver, [this] { Quit.Raise(); });
}

void ApplicationSignals::Follow(Qt::ApplicationState state) {
    const bool focus = state == Qt::ApplicationActive;
    const bool pause = state == Qt::ApplicationHidden || state == Qt::ApplicationSuspended;
    // Pause handlers still get the earlier HasFocus, which is updated afterwards.
    if (std::exchange(paused, pause) != pause) Pause.Raise(pause);
    if (std::exchange(focused, focus) != focus) Focus.Raise(focus);
}
