// The service that shows the servers' notifications on the device.
#pragma once

#include "events.h"
#include "json.h"
#include "task.h"

struct PushNotification {
    std::optional<OrderedMap<QString, json::value>> AdditionalData;
    QString RawPayload;

    // A value as it reads: some senders write 1, others "1".
    static QString TextOf(const json::value& value) {
        return value.is_string() ? FromJson<QString>(value) : QString::fromUtf8(JsonText(value));
    }
};

class IPushService {
public:
    virtual ~IPushService() = default;
    virtual void Initialize() = 0;

    virtual bool Permission() const = 0;
    virtual bool CanRequestPermission() const = 0;
    // Leads the player to the system's settings where the system no longer asks.
    virtual Task<bool> RequestPermission() = 0;

    virtual void OptIn() = 0;
    virtual void OptOut() = 0;
    virtual QString SubscriptionId() const = 0;
    virtual void Login(const QString& externalId) = 0;
    virtual void Logout() = 0;

    Events<bool> PermissionChanged;
    Events<const PushNotification&> Clicked;
    Events<const PushNotification&> ForegroundWillDisplay;  // while the player is in the game
};
