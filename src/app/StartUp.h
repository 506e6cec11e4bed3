// Gets everything ready behind a loading bar: the server, the player's sign-in and what the first screen needs.
#pragma once

#include "AppUpdateModal.h"
#include "FrontEndErrorModal.h"
#include "IAuthenticator.h"
#include "IGameServerSystem.h"
#include "ILiveOpsClient.h"
#include "MetaGameClient.h"
#include "Navigator.h"
#include "SessionStore.h"
#include "adverts/AdsController.h"
#include "core/StateManager.h"
#include "device/DeviceData.h"
#include "monetisation/MonetisationService.h"
#include "notifications/NotificationsService.h"
#include "reachability/ConnectionHandler.h"
#include "shown.h"
#include "updates/AppUpdateService.h"
#include "updates/TimerService.h"
#include "user/UserState.h"

// What the phone brings, which the start wakes up.
struct PhoneServices {
    ConnectionHandler& connection;
    IAppUpdateService& updates;
    IMonetisationService& monetisation;
    INotificationsService& notifications;
    ILocalNotifications& localNotifications;
    DeviceData& device;
    AudioManager& audio;
    Scenes& scenes;
    AdsController& adverts;
    ITimerService& timers;
};

class StartUp : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by the game")
    SHOWN(QString, text)
    SHOWN(double, progress)
    SHOWN_PART(AppUpdateModal, update)  // this version is too old to play
    SHOWN_PART(FrontEndErrorModal, error)
    SHOWN(bool, open)  // the first screen is

public:
    static constexpr auto firstScreen = UIConstants::ScreenViewID::FacilitiesOverviewScreen;

    StartUp(ILocalizer& texts, IGameServerSystem& gameServer, SessionStore& store, MetaGameSystems& systems,
            IAuthenticator& authenticator, IEconomySystem& economy, IAnalyticsHandler& analytics, StateManager& states,
            UserState& user, Navigator& navigator, ILiveOpsClient& liveOps, const PhoneServices& phone,
            const GlobalSettingsScriptable& settings, const Clock& clock);

    // How it went. After a failure the player can try again.
    Events<bool> Ended;
    // Makes sure that the server can be reached, before anything is asked of it.
    std::function<Task<>()> reachServer;

    Q_INVOKABLE void load() { Load().Detach(); }

private:
    Task<> Load();
    Task<> SignInWithDevice();
    Task<> SignInWithPlatform();
    Task<bool> MayPlay();
    void Show(const QString& key, double now);

    ILocalizer& texts;
    IGameServerSystem& gameServer;
    SessionStore& store;
    MetaGameSystems& systems;
    IAuthenticator& authenticator;
    IEconomySystem& economy;
    IAnalyticsHandler& analytics;
    StateManager& states;
    UserState& user;
    Navigator& navigator;
    ILiveOpsClient& liveOps;
    const PhoneServices& phone;
    const GlobalSettingsScriptable& settings;
    const Clock& clock;
    AppUpdateModal update;
    QProperty<bool> loading;
    FrontEndErrorModal error;
};
