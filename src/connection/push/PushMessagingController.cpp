/*
 * Joins the messaging service to the game. Initialise() subscribes to its three events and then
 * starts it. A token is published through the broker, from where PushAddress takes it on, while
 * messages and links are written to the log.
 */
#include "PushMessagingController.h"

#include "log.h"

QString PushMessage::ToString() const {
    QStringList entries;
    for (const auto& [key, value] : Data) entries += key + "=" + value;
    // Gives "a from b {k=1, l=2}", for example, and "{}" without data.
    return QString("%1 from %2 {%3}").arg(MessageType, From, entries.join(", "));
}

void PushMessagingController::Initialise(const QString& userId) {
    Log.Info("[Push] Initialising for the user " + userId);
    SetupMessaging();
}

void PushMessagingController::SetupMessaging() {
    Log.Info("[Push] Listening");
    // Without this each event would be handled twice after a second start, and each token
    // published twice.
    listening.Clear();  // the game may start anew in the same run
    listening += messaging.TokenReceived.Subscribe([this](const QString& token) { OnTokenReceived(token); });
    listening +=
        messaging.MessageReceived.Subscribe([this](const PushMessage& message) { OnMessageReceived(message); });
    listening += messaging.DynamicLinkReceived.Subscribe([this](const QString& link) { OnDynamicLink(link); });
    // Comes last, so that a token delivered during the start already finds its subscriber.
    messaging.Start();
}

void PushMessagingController::OnTokenReceived(const QString& token) {
    Log.Info("Received Registration Token");
    tokenReceived.Publish({TokenPlatform::Android, token});
}

void PushMessagingController::OnMessageReceived(const PushMessage& message) {
    // An error doesn't end the handling: the message's other fields are still logged and its data
    // searched.
    if (!message.Error.isEmpty()) {
        Log.Error("[Push] Error: " + message.Error);
        Log.Error("[Push] Error description: " + message.ErrorDescription);
    }
    Log.Debug("[Push] Type: " + message.MessageType);
    Log.Debug("[Push] Message: " + message.ToString());
    Log.Debug("[Push] From: " + message.From);
    if (!message.Data.empty()) Log.Debug("[Push] It has data");
    for (const auto& [key, value] : message.Data) {
        Log.Debug("[Push] Key: " + key);
        Log.Debug("[Push] Value: " + value);
        // The prefix may stand anywhere in the value, and the whole value is handed on. Each entry
        // is checked, so one message can hand on several.
        if (value.contains(linkPrefix)) SetDeeplinkInfo(value);
    }
    if (const auto& note = message.Notification)
        Log.Debug(QString("[Push] Title: %1\nBody: %2\nSound: %3\nTag: %4")
                      .arg(note->Title, note->Body, note->Sound, note->Tag));
    else
        Log.Debug("[Push] No notification was received");
}

void PushMessagingController::OnDynamicLink(const QString& link) {
    Log.Debug("###DyanmicLink### -- Recieved!");
    Log.Debug(link);
    SetDeeplinkInfo(link);
}

void PushMessagingController::SetDeeplinkInfo(const QString& link) {
    Log.Debug(link);
    if (link == linkPrefix + "test") Log.Debug("###DyanmicLink### -- Opened TEST");
}
