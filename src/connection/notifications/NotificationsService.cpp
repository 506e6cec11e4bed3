/*
 * Connects the game to local and push notifications: it schedules the local ones, follows the push
 * permission, and leads the player to what an opened notification carries. A schedule call packs
 * its intent as JSON into the notification; after a tap TakeOpenedIntent unpacks it, and
 * CheckForPushNotificationIntent opens the screen or modal it names. Taps on pushed notifications
 * go to the NotificationClickHandler instead. InitializeNotifications has to run first, since it
 * makes the subscriptions that set all this going.
 */
#include "NotificationsService.h"

using UIConstants::ModalViewID;

namespace {

// For the log only: the screen's name directly followed by the modal's, or nothing without an
// intent.
QString LogIntent(const INotificationsService::Intent& intent) {
    if (!intent) return {};
    return (intent->screenID ? EnumName(*intent->screenID) : "") + (intent->modalID ? EnumName(*intent->modalID) : "");
}

}  // namespace

std::optional<NotificationIntent> TakeOpenedIntent(ILocalNotifications& notifications, IAnalyticsHandler& analytics,
                                                   const Clock& clock) {
    const auto opened = notifications.TakeOpened();
    // A notification scheduled without an intent carries an empty text, so opening it leads
    // nowhere and isn't reported to analytics.
    if (!opened || opened->isEmpty()) return std::nullopt;
    try {
        // Parsing comes before the event, so analytics don't hear of an intent that can't be read.
        // Such an intent is used up all the same, as TakeOpened hands it out once.
        auto intent = FromJsonText<NotificationIntent>(opened->toUtf8());
        const QString time = QLocale().toString(clock.LocalNow(), QLocale::ShortFormat);
        analytics.LogEvent(
            "notificationOpened", "",
            EventParameters{
                {"notificationID", intent.notificationId}, {"openedTime", time}, {"title", intent.notificationTitle}});
        return intent;
    } catch (const JsonError& error) {
        Log.Error(QString("A notification leads nowhere: %1").arg(error.what()));
        return std::nullopt;
    }
}

NotificationsService::NotificationsService(ILocalNotifications& local, IPushService& push,
                                           PushMessagingController& messaging, NotificationClickHandler& clicks,
                                           Navigator& navigator, const Scenes& scenes,
                                           const GlobalSettingsScriptable& settings, const UserState& user,
                                           IGameServerSystem& gameServer, IAnalyticsHandler& analytics,
                                           Broker<PushSubscriberUpdated>& subscriberUpdated,
                                           ApplicationSignals& application, MainLoop& loop, const Clock& clock,
                                           Downloads& downloads, const DataFolder& folder)
    : local(local),
      push(push),
      messaging(messaging),
      clicks(clicks),
      navigator(navigator),
      scenes(scenes),
      settings(settings),
      user(user),
      gameServer(gameServer),
      analytics(analytics),
      subscriberUpdated(subscriberUpdated),
      application(application),
      loop(loop),
      clock(clock),
      downloads(downloads),
      folder(folder) {}

Task<> NotificationsService::InitializeNotifications() {
    local.RegisterChannel({"gwd-main", "gwd main notifications", "gwd-notifications", "Goalward", "gwd notifications"});
    Log.Info("Local Notifications: Initialized");
    hooks.Clear();  // the game may start anew in the same run
    hooks += application.Focus.Subscribe(
        [](bool focused) { Log.Info(QString("Local Notifications: Focused = %1").arg(focused)); });
    hooks += application.Pause.Subscribe([this](bool paused) { OnApplicationPause(paused); });
    // A tap while the game runs arrives here, and one that brings the game back may also be found
    // by OnApplicationPause. Whichever check comes second finds the intent already taken.
    hooks += local.Opened.Subscribe([this] { CheckForPushNotificationIntent().Detach(); });
    push.Initialize();
    Log.Info("Push Notifications: Initialized");
    hooks += push.PermissionChanged.Subscribe([this](bool granted) { SetPushPermissions(granted); });
    hooks += push.Clicked.Subscribe([this](const auto& pushed) { clicks.HandlePushNotificationClick(pushed); });
    hooks += push.ForegroundWillDisplay.Subscribe(
        [this](const auto& pushed) { clicks.HandleForegroundNotification(pushed); });
    // A permission granted in an earlier run need not be announced as a change, so the login is
    // made here.
    if (push.Permission()) SetPushPermissions(true);
    co_return;
}

// Keeps the push service in step with the permission: granted means opted in and logged in under
// the player's auth ID, denied means opted out and logged out.
void NotificationsService::SetPushPermissions(bool granted) {
    Log.Debug("Notifications -- Permission Changed");
    if (!granted) {
        Log.Info("Notifications -- Permission Denied");
        push.OptOut();
        Log.Info("Notifications -- Logging Out");
        push.Logout();
        return;
    }
    Log.Info("Notifications -- Permission Granted");
    push.OptIn();
    Log.Info("Notifications -- Logging In With ID: " + user.GetAuthId());
    Log.Info("Notifications -- Subscription ID: " + push.SubscriptionId());
    push.Login(user.GetAuthId());
    // Published after the login, so that listeners get the subscription ID as it stands then.
    subscriberUpdated.Publish({push.SubscriptionId()});
}

bool NotificationsService::HasPermission() {
    const bool has = push.Permission();
    Log.Info(QString("BaseNotificationsService.HasPermission(): %1").arg(has));
    return has;
}

// The system's question is worth putting only while there is no permission and the system would
// still ask.
bool NotificationsService::CanAskForPermission() {
    const bool has = push.Permission(), can = push.CanRequestPermission();
    Log.Info(QString("Push Notifications: permission %1, can ask %2, asks %3").arg(has).arg(can).arg(!has && can));
    return !has && can;
}

// Gives whether notifications are allowed in the end. The opt-in and login aren't made here; they
// follow from PermissionChanged.
Task<bool> NotificationsService::RequestAuthorization() {
    if (HasPermission()) {
        Log.Info("Local Notifications: Already Have Permission");
        co_return true;
    }
    Log.Info("Local Notifications: Requesting Permission");
    if (!co_await push.RequestPermission()) {
        Log.Info("Notification permission denied");
        co_return false;
    }
    Log.Info("Notification permission accepted");
    // Reached only after a fresh grant, since a permission that was already there returns above.
    messaging.Initialise(gameServer.CurrentSession().UserId());
    co_return true;
}

// The type serves as the ID, so there is at most one pending notification of each type: scheduling
// a type again replaces the earlier one, and cancelling needs only the type.
LocalNotification NotificationsService::Make(int seconds, const QString& subject, const QString& message,
                                             LocalNotificationTypes type, const Intent& intent) const {
    return {.id = static_cast<int>(type),
            .title = subject,
            .text = message,
            .time = clock.Now() + std::chrono::seconds(seconds),
            .picture = {},
            .intent = intent ? QString::fromUtf8(ToJsonText(*intent)) : QString()};
}

void NotificationsService::ScheduleNotification(int seconds, const QString& subject, const QString& message,
                                                LocalNotificationTypes type, const Intent& intent) {
    Log.Info(QString("Local Notifications (Scheduled): Seconds: %1 | Subject%2 | Message %3 | Type %4 | INTENT: %5")
                 .arg(QString::number(seconds), subject, message, EnumName(type), LogIntent(intent)));
    local.Send(Make(seconds, subject, message, type, intent));
}

void NotificationsService::ScheduleNotificationBigPicture(int seconds, const QString& subject, const QString& message,
                                                          LocalNotificationTypes type, const QString& url,
                                                          const Intent& intent) {
    Log.Info(
        QString("Local Notifications (Scheduled): Seconds: %1 | Subject%2 | Message %3 | Type %4 | URL %5| INTENT %6")
            .arg(QString::number(seconds), subject, message, EnumName(type), url, LogIntent(intent)));
    // Without an address there is nothing to download, so it goes out as a plain notification,
    // which logs a second line.
    if (url.isEmpty()) return ScheduleNotification(seconds, subject, message, type, intent);
    // Make runs before the download starts, so the time it takes doesn't push back the moment at
    // which the notification is due.
    SendWithPicture(Make(seconds, subject, message, type, intent), url).Detach();
}

// Both parameters are values because the task is detached and goes on after the caller has
// returned.
Task<> NotificationsService::SendWithPicture(LocalNotification notification, QString url) {
    notification.picture = folder.File("downloadedNotification.jpg");
    try {
        // The file has to be written before Send, as the notification carries only its path. If
        // the download or the writing fails, the error is logged and nothing is scheduled.
        ReplaceFile(notification.picture, co_await downloads.Get(url, Downloads::largestPicture));
    } catch (const std::exception& error) {
        EngineLog.Error(error.what());
        co_return;
    }
    local.Send(std::move(notification));
}

void NotificationsService::CancelScheduledNotificationsByType(LocalNotificationTypes type) {
    Log.Info("Local Notifications (Cancelled): Type " + EnumName(type));
    local.Cancel(static_cast<int>(type));
}

void NotificationsService::OnApplicationPause(bool paused) {
    Log.Info(QString("Local Notifications: Paused = %1").arg(paused));
    // Called for its log line alone; the result isn't used.
    if (paused)
        HasPermission();
    else
        CheckForPushNotificationIntent().Detach();
}

// Opens what the tapped notification names, once the game is ready to show it. The intent is taken
// before any waiting, so a later check can't open it a second time.
Task<> NotificationsService::CheckForPushNotificationIntent() {
    const auto intent = TakeOpenedIntent(local, analytics, clock);
    if (!intent) co_return;
    // During the start there is nothing to navigate from yet, so the screen is handed to the
    // navigator as the first one to show.
    if (!navigator.InitialScreenShown()) {
        if (intent->screenID) navigator.SetInitialScreen(*intent->screenID, intent->ViewData());
        co_return;
    }
    // A tap during a match waits here until the player is back in the game scene.
    co_await loop.Until([this] { return scenes.active.Get() == settings.gameScene; });
    // After a match the game's own first screen would lie over it.
    co_await loop.Until([this] { return navigator.GetTopScreen() && !navigator.IsLoadingScreenOrModal(); });
    navigator.CloseAllModals();  // they would hide it
    // The screen comes first and is awaited, so that a modal named as well opens on top of it.
    if (intent->screenID) co_await navigator.ShowScreen(*intent->screenID, intent->ViewData());
    if (intent->modalID) co_await navigator.ShowModal(*intent->modalID, intent->ViewData());
}
