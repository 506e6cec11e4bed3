// Stands in for the push service where there is none: the game server's own socket brings the pushes.
#pragma once

#include "IPushMessaging.h"
#include "application.h"
#include "device.h"
#include "localizer.h"
#include "messages/ServerMessages.h"
#include "notifications/IPushService.h"
#include "notifications/SystemNotices.h"
#include "preferences.h"

class ServerPush : public IPushService, public IPushMessaging {
public:
    ServerPush(Preferences& preferences, const Device& device, const ApplicationSignals& application,
               SystemNotices& notices, ILocalizer& texts, Broker<NotificationMessage>& notifications);

    void Initialize() override {}
    void Start() override { TokenReceived.Raise(SubscriptionId()); }

    // A desktop asks nobody: it is the player's word to the game that counts.
    bool Permission() const override;
    bool CanRequestPermission() const override { return true; }
    Task<bool> RequestPermission() override;

    void OptIn() override { optedIn = true; }
    void OptOut() override { optedIn = false; }
    // Not the device's own id, with which one can sign in.
    QString SubscriptionId() const override;
    // The socket knows whose it is.
    void Login(const QString&) override {}
    void Logout() override {}

private:
    void Receive(const NotificationMessage& message);

    Preferences& preferences;
    const Device& device;
    const ApplicationSignals& application;
    SystemNotices& notices;
    ILocalizer& texts;
    bool optedIn = false;
    Subscription listening;
};
