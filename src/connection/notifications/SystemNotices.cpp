/*
 * Shows notices through the desktop's D-Bus service and leads a click back to the game. The game
 * names a notice by a key, the service by a number, and the table of shown notices joins the two.
 * Show() fills it from the service's reply; Close() and the two signals empty it. No call waits
 * for the service, so a slow desktop doesn't hold up the game.
 */
#include "SystemNotices.h"

#include "log.h"

#include <QDBusMessage>
#include <QDBusPendingCallWatcher>
#include <QDBusPendingReply>
#include <QGuiApplication>
#include <QWindow>

static constexpr char service[] = "org.freedesktop.Notifications", path[] = "/org/freedesktop/Notifications";

SystemNotices::SystemNotices(const QDBusConnection& bus) : bus(bus) {
    // Connected by name, so the signatures in SLOT() must match the slots in the header and the
    // arguments that the service sends. Signals about other programs' notices arrive too.
    this->bus.connect(service, path, service, "ActionInvoked", this, SLOT(ActionInvoked(uint, QString)));
    this->bus.connect(service, path, service, "NotificationClosed", this, SLOT(NotificationClosed(uint, uint)));
}

QDBusMessage SystemNotices::Call(const char* method, const QVariantList& arguments) const {
    auto message = QDBusMessage::createMethodCall(service, path, service, method);
    message.setArguments(arguments);
    return message;
}

void SystemNotices::Show(const Notice& notice) {
    QVariantMap hints;
    if (!notice.picture.isEmpty()) hints["image-path"] = notice.picture;
    // An unknown key gives an empty entry with the id 0, which asks for a new notice. If the key
    // is shown with the id 7, 7 is sent and that notice is replaced.
    const uint replaced = shown.value(notice.key).id;
    // Actions go in pairs of a name and a label; "default" is a click on the notice itself.
    const QStringList actions{"default", QGuiApplication::applicationDisplayName()};
    // The service reads a text as markup.
    const auto call = Call("Notify", {QGuiApplication::applicationDisplayName(), replaced, QString(), notice.title,
                                      notice.text.toHtmlEscaped(), actions, hints, -1});
    auto* watcher = new QDBusPendingCallWatcher(bus.asyncCall(call), this);
    connect(watcher, &QDBusPendingCallWatcher::finished, this, [this, watcher, notice] {
        const QDBusPendingReply<uint> reply = *watcher;
        watcher->deleteLater();
        if (reply.isError()) return Log.Info("The desktop shows no notifications: " + reply.error().message());
        // The id is known only from the reply, so the entry can't be written sooner.
        shown[notice.key] = {reply.value(), notice.tapped};
    });
}

void SystemNotices::Close(const QString& key) {
    // take() removes the entry as well, so the closing signal that follows finds nothing left to
    // do.
    if (shown.contains(key)) bus.asyncCall(Call("CloseNotification", {shown.take(key).id}));
}

void SystemNotices::ActionInvoked(uint id, const QString&) {
    const auto tapped = std::find_if(shown.begin(), shown.end(), [id](const Shown& s) { return s.id == id; });
    // The id belongs to another program's notice, or to one that is already gone from the table.
    if (tapped == shown.end()) return;
    // Copied, because erase() destroys the entry. It is erased before the call, so the callback is
    // free to show or close notices itself.
    const auto act = tapped->tapped;
    shown.erase(tapped);
    for (QWindow* window : QGuiApplication::topLevelWindows()) {
        window->raise();
        window->requestActivate();
    }
    act();
}

void SystemNotices::NotificationClosed(uint id, uint) {
    shown.removeIf([id](const auto& entry) { return entry.value().id == id; });
}
