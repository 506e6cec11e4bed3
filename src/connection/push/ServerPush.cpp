/*
 * Turns notification messages from the game's own broker into pushes: those with the push code are
 * parsed and localized, then raised for the game and shown as a system notice. Receive lets
 * nothing through until OptIn. The permission is kept apart from that, as a number in the
 * preferences.
 */
#include "ServerPush.h"

#include "Wire.h"

#include <QCryptographicHash>

static constexpr char prefsPermission[] = "PushPermission";

ServerPush::ServerPush(Preferences& preferences, const Device& device, const ApplicationSignals& application,
                       SystemNotices& notices, ILocalizer& texts, Broker<NotificationMessage>& notifications)
    : preferences(preferences),
      device(device),
      application(application),
      notices(notices),
      texts(texts),
      listening(notifications.Subscribe([this](const auto& message) { Receive(message); })) {}

bool ServerPush::Permission() const { return preferences.GetInt(prefsPermission) == 1; }

QString ServerPush::SubscriptionId() const {
    // The same device gets the same id each time. The 32 hex digits are the first 128 of the
    // hash's 256 bits.
    const auto id = QCryptographicHash::hash("push " + device.uniqueId.toUtf8(), QCryptographicHash::Sha256);
    return QString::fromLatin1(id.toHex().left(32));
}

Task<bool> ServerPush::RequestPermission() {
    preferences.Set(prefsPermission, 1);
    PermissionChanged.Raise(true);
    co_return true;
}

void ServerPush::Receive(const NotificationMessage& message) {
    if (message.Code != Wire::PushCode || !optedIn) return;
    const auto push = FromJsonText<Wire::Push>(message.Content.toUtf8());
    PushMessage received;
    received.MessageType = "notification";
    received.From = message.SenderId;
    TextArguments arguments;
    for (const auto& [key, value] : push.Data) {
        received.Data.Set(key, PushNotification::TextOf(value));
        arguments.Set(key, received.Data.at(key));
    }
    // Only the body takes the push's data as arguments; the title is localized without them.
    const QString title = texts.LocalizeAsync(push.Title), body = texts.LocalizeAsync(push.Body, arguments);
    received.Notification = {title, body, {}, {}};
    MessageReceived.Raise(received);

    const PushNotification notification{push.Data, message.Content};
    if (application.HasFocus()) ForegroundWillDisplay.Raise(notification);
    // The callback holds its own copy of the notification, since the local one is gone once
    // Receive returns.
    notices.Show({"push-" + message.Id, title, body, {}, [this, notification] { Clicked.Raise(notification); }});
}
