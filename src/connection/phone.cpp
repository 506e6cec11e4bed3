/*
 * Registers in one scope the services that the game needs from its device. Most are registered as
 * a class of their own or under an interface, so that those who use them needn't know which class
 * stands behind it. The last group ties the interfaces to this machine: to run on another device,
 * those lines are the ones to exchange.
 */
#include "phone.h"

#include "adverts/AdsController.h"
#include "device/AwakeScreen.h"
#include "device/DeviceData.h"
#include "device/VibrationService.h"
#include "http/HTTPService.h"
#include "http/RequestReports.h"
#include "icons/CountryFlagResolver.h"
#include "icons/IconsResolver.h"
#include "notifications/DesktopNotifications.h"
#include "notifications/NotificationsService.h"
#include "pictures/AssetLoaderService.h"
#include "push/PushAddress.h"
#include "push/ServerPush.h"
#include "reachability/ConnectionHandler.h"
#include "reachability/GameServerPing.h"
#include "sound/DeviceAudio.h"
#include "sound/PressSound.h"
#include "updates/AppUpdateService.h"
#include "updates/TimerService.h"

void RegisterPhone(Scope& root) {
    // These brokers join classes that don't know each other: PushMessagingController publishes a
    // token, for example, and PushAddress hears of it.
    RegisterBrokers<WebRequestError, WifiConnectionStatusChanged, InternetConnectionLost, InternetConnectionFound,
                    PushTokenReceivedEvent, PushSubscriberUpdated, TickMillisecondEvent, TickSecondEvent,
                    TickMinuteEvent, TickHourEvent>(root);
    root.Single<Scenes>();

    root.Single<WebRequestHooks>();
    root.EntryPoint<RequestReports>();
    root.Single<WebRequest>();
    root.EntryPoint<HTTPService, IHTTPService>();  // has to hear of the first session
    // Shared by the pictures and the notifications, which both take it in their constructors.
    root.Single<Downloads>();

    root.Single<ConnectionSettingsSO>();
    root.Single<ConnectionHandler>();
    root.Single<AppUpdateService, IAppUpdateService>();
    root.Single<DebugTimerService, ITimerService>();

    root.Single<PushMessagingController>();
    // Works only through the subscriptions made in its constructor, so it has to exist without
    // anyone asking for it.
    root.EntryPoint<PushAddress>();
    root.Single<NotificationClickHandler>();
    root.Single<NotificationsService, INotificationsService>();
    root.Single<AdsController>();

    root.Single<AssetLoaderService>();
    root.Single<IconsResolver>();
    root.Single<CountryFlagResolver>();
    root.Single<AudioManager>();
    root.EntryPoint<PressSound>();
    root.Single<VibrationService>();
    root.Single<DeviceData>();

    // The outside services of this machine. A phone has its own.
    root.Single<GameServerPing, INetwork>();
    root.Single<SystemNotices>();
    root.Single<DesktopNotifications, ILocalNotifications>();
    // One class under two interfaces: NotificationsService takes it as IPushService, while tokens,
    // messages and links come through IPushMessaging.
    root.Single<ServerPush, IPushService, IPushMessaging>();
    root.Single<NoConsentNeeded, IConsentPlatform>();
    root.Single<DeviceAudio, IAudio>();
    root.Single<WindowAlert, IVibrator>();
    root.Single<LinuxDevice, IDeviceFacts>();
    root.EntryPoint<AwakeScreen>();
}
