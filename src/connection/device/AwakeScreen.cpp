/*
 * Asks the desktop's screen saver service over D-Bus to hold off while the game has the focus, and
 * withdraws that when the focus goes or the object is destroyed. Calls are asynchronous, so the
 * game doesn't wait for the desktop.
 */
#include "device/AwakeScreen.h"

#include <QDBusMessage>
#include <QDBusPendingCallWatcher>
#include <QDBusPendingReply>
#include <QGuiApplication>

static QDBusMessage ScreenSaverCall(const char* method, const QVariantList& arguments) {
    static constexpr char service[] = "org.freedesktop.ScreenSaver";
    auto message = QDBusMessage::createMethodCall(service, "/org/freedesktop/ScreenSaver", service, method);
    message.setArguments(arguments);
    return message;
}

void AwakeScreen::Start() {
    focus = application.Focus.Subscribe([this](bool gained) { gained ? Hold() : Release(); });
    // Focus gained before the subscription would otherwise go unnoticed until the next change.
    if (application.HasFocus()) Hold();
}

void AwakeScreen::Hold() {
    const auto call = ScreenSaverCall("Inhibit", {QGuiApplication::applicationDisplayName(), "A game is played"});
    auto* watcher = new QDBusPendingCallWatcher(bus.asyncCall(call), this);
    connect(watcher, &QDBusPendingCallWatcher::finished, this, [this, watcher] {
        const QDBusPendingReply<uint> reply = *watcher;
        watcher->deleteLater();
        if (reply.isValid()) held << reply.value();
        if (!application.HasFocus()) Release();  // it was lost meanwhile
    });
}

void AwakeScreen::Release() {
    // The list is emptied as it is read, so no ticket is handed back twice.
    for (const uint ticket : std::exchange(held, {})) bus.asyncCall(ScreenSaverCall("UnInhibit", {ticket}));
}
