/*
 * Runs the start as one chain of awaited steps and moves the loading bar along. Load reaches the
 * server, signs in with the device, brings up the systems, signs in with the platform and checks
 * that this version may play; only then does it reset the state and show a screen. The order
 * matters, as later steps use the session that earlier ones set. A failure ends the chain in the
 * error modal, from which the player can run it again from the top.
 */
#include "StartUp.h"

#include "GameServerSystem.h"
#include "device.h"
#include "log.h"
#include "one_at_a_time.h"

// The phone services are kept by reference, so the caller's PhoneServices has to outlive this
// object.
StartUp::StartUp(ILocalizer& texts, IGameServerSystem& gameServer, SessionStore& store, MetaGameSystems& systems,
                 IAuthenticator& authenticator, IEconomySystem& economy, IAnalyticsHandler& analytics,
                 StateManager& states, UserState& user, Navigator& navigator, ILiveOpsClient& liveOps,
                 const PhoneServices& phone, const GlobalSettingsScriptable& settings, const Clock& clock)
    : texts(texts),
      gameServer(gameServer),
      store(store),
      systems(systems),
      authenticator(authenticator),
      economy(economy),
      analytics(analytics),
      states(states),
      user(user),
      navigator(navigator),
      liveOps(liveOps),
      phone(phone),
      settings(settings),
      clock(clock),
      update(settings) {}

Task<> StartUp::Load() {
    // A second call during a run does nothing, and raises no Ended of its own.
    if (loading) co_return;
    const Raised flag(loading);
    open = false;
    error.Close();
    // Names the message for whatever throws next, so it is changed ahead of each stage. If
    // systems.Initialize throws, for example, the player reads
    // initial-entry-loading-systems-failed.
    QString failure = "initial-entry-error-message";
    try {
        Show("initial-entry-loading-user", 0.05);
        // The owner has to set this before load runs, since calling an empty std::function throws.
        co_await reachServer();
        phone.connection.StartInternetStatusUpdate();
        failure = "initial-entry-anon-creation-failed";
        co_await SignInWithDevice();
        failure = "initial-entry-loading-systems-failed";
        Show("initial-entry-loading-systems", 0.3);
        co_await systems.Initialize();
        analytics.Initialize();
        failure = "initial-entry-authentication-failed";
        Show("initial-entry-loading-providers", 0.5);
        co_await SignInWithPlatform();
        if (!co_await MayPlay()) co_return;
        states.ResetAllStateData();
        // Read only now, because SignInWithPlatform may have put another account's session in
        // place.
        const Session& session = gameServer.CurrentSession();
        user.GetCurrentUser()->SetAuthCredentials(session.UserId(), session.Token());
        // The reset emptied the balances that came with the systems.
        co_await economy.RefreshWallet();
        failure = "initial-entry-loading-failed-error";
        Show("initial-entry-loading-club", 0.8);
        co_await phone.notifications.InitializeNotifications();
        phone.device.UpdateDeviceData();
        phone.audio.Initialize();
        phone.adverts.SetupAds();
        phone.scenes.loaded = {settings.gameScene};
        phone.scenes.active = settings.gameScene;
        phone.timers.Init();
        // The player may have come by a tap on a notification.
        const auto intent = TakeOpenedIntent(phone.localNotifications, analytics, clock);
        // Without an intent, or with one that names no screen, this falls back to firstScreen.
        co_await navigator.ShowScreen(intent ? intent->screenID.value_or(firstScreen) : firstScreen);
    } catch (const std::exception& why) {
        Log.Error(QString("The start failed: %1").arg(why.what()));
        error.ShowErrorMessage(texts.LocalizeAsync(failure, "error", QString(why.what())), [this] { load(); });
    }
    open = !error.visible;
    Ended.Raise(open);
}

// With this device's own id, for which the server makes an account at the first start.
Task<> StartUp::SignInWithDevice() {
    // The leading colons pick the free function; without them the name would mean this method.
    const auto session = co_await ::SignInWithDevice(gameServer.Client(), store, true);
    gameServer.SetSession(session);
    co_await gameServer.Refresh();
    // Comes after the refresh, so a refresh that throws never gets as far as this save.
    store.Save(session);
}

// The phone's games platform may know the player from another device: the game goes on with the account found there.
Task<> StartUp::SignInWithPlatform() {
    const auto session = co_await authenticator.Authorizer(&gameServer);
    // Turned into an exception so that Load stops here and offers another try.
    if (!session) throw std::runtime_error("the games platform gave no session");
    gameServer.SetSession(*session);
    store.Save(*session);
}

// The live operations know the oldest version that their servers still understand.
Task<bool> StartUp::MayPlay() {
    co_await liveOps.Authenticate({{"platform", "Android"},
                                   {"language", texts.SelectedLocale()},
                                   {"version", QCoreApplication::applicationVersion()}},
                                  {});
    try {
        // Says no by throwing UpdateRequired. Other exceptions pass through to the catch in Load
        // and count as a failed start.
        co_await phone.updates.AppUpdateRequired(GWDConstants::FlagMinAppVersion);
    } catch (const UpdateRequired& why) {
        Log.Error(QString("This version may not play: %1").arg(why.what()));
        update.visible = true;
        // Load returns early on false and skips its own Ended, so it is raised here; open is still
        // false from the beginning of Load.
        Ended.Raise(false);
        co_return false;
    }
    co_await phone.monetisation.InitialiseValues();
    co_return true;
}

// The progress is a share of the whole bar; Load goes from 0.05 to 0.8.
void StartUp::Show(const QString& key, double now) {
    text = texts.LocalizeAsync(key);
    progress = now;
}
