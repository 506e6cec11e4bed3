#include "StartUp.h"

#include "device.h"
#include "log.h"

#include <QSysInfo>

StartUp::StartUp(ILocalizer& texts, IGameServerSystem& gameServer, SessionStore& store, MetaGameSystems& systems,
                 IAuthenticator& authenticator, IEconomySystem& economy, IAnalyticsHandler& analytics,
                 StateManager& states, UserState& user, Navigator& navigator)
    : texts(texts),
      gameServer(gameServer),
      store(store),
      systems(systems),
      authenticator(authenticator),
      economy(economy),
      analytics(analytics),
      states(states),
      user(user),
      navigator(navigator) {}

Task<> StartUp::Load() {
    error.Close();
    QString failure = "initial-entry-error-message";
    try {
        Show("initial-entry-loading-user", 0.05);
        co_await reachServer();
        failure = "initial-entry-anon-creation-failed";
        co_await SignInWithDevice();
        failure = "initial-entry-loading-systems-failed";
        Show("initial-entry-loading-systems", 0.3);
        co_await systems.Initialize();
        analytics.Initialize();
        failure = "initial-entry-authentication-failed";
        Show("initial-entry-loading-providers", 0.5);
        co_await SignInWithPlatform();
        states.ResetAllStateData();
        const Session& session = gameServer.CurrentSession();
        user.GetCurrentUser()->SetAuthCredentials(session.UserId(), session.Token());
        // The reset emptied the balances that came with the systems.
        co_await economy.RefreshWallet();
        failure = "initial-entry-loading-failed-error";
        Show("initial-entry-loading-club", 0.8);
        co_await navigator.ShowScreen(firstScreen);
    } catch (const std::exception& why) {
        Log.Error(QString("The start failed: %1").arg(why.what()));
        error.ShowErrorMessage(texts.LocalizeAsync(failure, "error", QString(why.what())), [this] { load(); });
    }
    open = !error.visible;
    Ended.Raise(open);
}

// With this device's own id, for which the server makes an account at the first start.
Task<> StartUp::SignInWithDevice() {
    const auto session = co_await gameServer.Client().AuthenticateDevice(
        store.DeviceId(), true,
        {{"DeviceOS", QSysInfo::prettyProductName()},
         {"DeviceModel", QSysInfo::currentCpuArchitecture()},
         {"GameVersion", QCoreApplication::applicationVersion()}});
    gameServer.SetSession(session);
    co_await gameServer.Refresh();
    store.Save(session);
}

// The phone's games platform may know the player from another device: the game goes on with the account found there.
Task<> StartUp::SignInWithPlatform() {
    const auto session = co_await authenticator.Authorizer(&gameServer);
    if (!session) throw std::runtime_error("the games platform gave no session");
    gameServer.SetSession(*session);
    store.Save(*session);
}

void StartUp::Show(const QString& key, double now) {
    text = texts.LocalizeAsync(key);
    progress = now;
}
