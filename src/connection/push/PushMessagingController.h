// Hears what the push service sends once the player has allowed it, and tells the game of the device's address there.
#pragma once

#include "IPushMessaging.h"
#include "messages/ServerMessages.h"

class PushMessagingController {
public:
    PushMessagingController(IPushMessaging& messaging, Broker<PushTokenReceivedEvent>& tokenReceived)
        : messaging(messaging), tokenReceived(tokenReceived) {}

    void Initialise(const QString& userId);
    void SetupMessaging();

private:
    void OnTokenReceived(const QString& token);
    void OnMessageReceived(const PushMessage& message);
    void OnDynamicLink(const QString& link);
    void SetDeeplinkInfo(const QString& link);

    IPushMessaging& messaging;
    Broker<PushTokenReceivedEvent>& tokenReceived;
    Subscriptions listening;
    QString linkPrefix;  // of the links among a message's data
};
