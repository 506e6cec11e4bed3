// Notifications on the device: those that the game schedules, and the servers' own.
#pragma once

#include "IGameServerSystem.h"
#include "IPushService.h"
#include "Navigator.h"
#include "NotificationClickHandler.h"
#include "NotificationIntent.h"
#include "Scenes.h"
#include "application.h"
#include "http/Downloads.h"
#include "push/PushMessagingController.h"

// The number is the notification's id: one of each type can be pending.
NAMED_ENUM(LocalNotificationTypes, int, TEST = 0, RETENTION_2 = 1, RETENTION_5 = 2, RETENTION_7 = 3, RETENTION_10 = 4,
           RETENTION_12 = 5, RETENTION_15 = 6, RETENTION_20 = 7, RETENTION_25 = 8, RETENTION_30 = 9,
           FACILITY_UPGRADE_COMPLETE = 20);

// What the rest of the game may ask of notifications. Callers hold this interface, and
// RegisterPhone() decides that a NotificationsService stands behind it.
class INotificationsService {
public:
    using Intent = std::optional<NotificationIntent>;
    // Left empty, a notification carries no intent.
    virtual ~INotificationsService() = default;
    virtual Task<> InitializeNotifications() = 0;

    // Both return at once; a failure goes to the log.
    virtual void ScheduleNotification(int seconds, const QString& subject, const QString& message,
                                      LocalNotificationTypes type, const Intent& intent) = 0;
    // The void result means that a caller can't wait for the picture or learn whether it came.
    virtual void ScheduleNotificationBigPicture(int seconds, const QString& subject, const QString& message,
                                                LocalNotificationTypes type, const QString& url,
                                                const Intent& intent) = 0;
    // The type alone is enough to find the notification, since its number is the id: RETENTION_7
    // has the number 3, so 3 is the id, not 7.
    virtual void CancelScheduledNotificationsByType(LocalNotificationTypes type) = 0;

    // A Task, because the answer may come much later; the two questions below are answered at
    // once.
    virtual Task<bool> RequestAuthorization() = 0;
    virtual bool HasPermission() = 0;
    virtual bool CanAskForPermission() = 0;
};

// Works wholly through what its constructor is given: it holds references to the services and has
// only its subscriptions as a state of its own.
class NotificationsService : public INotificationsService, public TaskOwner {
public:
    // All but the values of a call comes in here by reference, so each of these objects has to
    // outlive the service.
    NotificationsService(ILocalNotifications& local, IPushService& push, PushMessagingController& messaging,
                         NotificationClickHandler& clicks, Navigator& navigator, const Scenes& scenes,
                         const GlobalSettingsScriptable& settings, const UserState& user, IGameServerSystem& gameServer,
                         IAnalyticsHandler& analytics, Broker<PushSubscriberUpdated>& subscriberUpdated,
                         ApplicationSignals& application, MainLoop& loop, const Clock& clock, Downloads& downloads,
                         const DataFolder& folder);

    Task<> InitializeNotifications() override;
    void ScheduleNotification(int seconds, const QString& subject, const QString& message, LocalNotificationTypes type,
                              const Intent& intent) override;
    void ScheduleNotificationBigPicture(int seconds, const QString& subject, const QString& message,
                                        LocalNotificationTypes type, const QString& url, const Intent& intent) override;
    void CancelScheduledNotificationsByType(LocalNotificationTypes type) override;
    Task<bool> RequestAuthorization() override;
    bool HasPermission() override;
    bool CanAskForPermission() override;

private:
    void SetPushPermissions(bool granted);
    void OnApplicationPause(bool paused);
    Task<> CheckForPushNotificationIntent();
    // Both parameters are taken by value on purpose: a coroutine can go on after its caller has
    // returned, and references to the caller's strings would dangle by then.
    Task<> SendWithPicture(LocalNotification notification, QString url);
    // Takes the same five values as ScheduleNotification(), without a picture's address. It is
    // const, so building a notification changes nothing in the service.
    LocalNotification Make(int seconds, const QString& subject, const QString& message, LocalNotificationTypes type,
                           const Intent& intent) const;

    ILocalNotifications& local;
    IPushService& push;
    PushMessagingController& messaging;
    NotificationClickHandler& clicks;
    Navigator& navigator;
    const Scenes& scenes;
    const GlobalSettingsScriptable& settings;
    const UserState& user;
    IGameServerSystem& gameServer;
    IAnalyticsHandler& analytics;
    Broker<PushSubscriberUpdated>& subscriberUpdated;
    ApplicationSignals& application;
    MainLoop& loop;
    const Clock& clock;
    Downloads& downloads;
    const DataFolder& folder;
    // Declared last and so destroyed first, before the TaskOwner base. A subscriber that uses this
    // object must not be called once it is half gone, so keep new members above.
    Subscriptions hooks;
};
