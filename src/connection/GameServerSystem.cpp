/*
 * Holds the signed-in session and its account for the rest of the game. Initialize takes the
 * stored session, renews it if it is due, sets it and then reads the account with it. Sessions
 * that the client renews by itself arrive through the constructor's subscription and take the same
 * way through the store and SetSession.
 */
#include "GameServerSystem.h"

#include <QCoreApplication>
#include <QSysInfo>

Task<Session> SignInWithDevice(IGameServerClient& client, const SessionStore& store, bool create) {
    return client.AuthenticateDevice(store.DeviceId(), create,
                                     {{"DeviceOS", QSysInfo::prettyProductName()},
                                      {"DeviceModel", QSysInfo::currentCpuArchitecture()},
                                      {"GameVersion", QCoreApplication::applicationVersion()}});
}

GameServerSystem::GameServerSystem(IGameServerClient& client, SessionStore& store, const Clock& clock)
    : client(client),
      store(store),
      clock(clock),
      renewals(client.SessionUpdated.Subscribe([this](const Session& renewed) {
          EngineLog.Info("The game server's session was renewed.");
          this->store.Save(renewed);
          SetSession(renewed);
      })) {
    // Passes false for create, so signing in again asks for no new account. The function stays
    // with the client and refers to the store, which must live as long as the client may call it.
    client.signInAgain = [&client, &store] { return SignInWithDevice(client, store, false); };
}

const Session& GameServerSystem::CurrentSession() const {
    if (!session) throw ServerError("Nobody is signed in.", 401, static_cast<int>(Wire::Code::Unauthenticated));
    // A reference into the optional: the next SetSession changes what it shows.
    return *session;
}

void GameServerSystem::SetSession(const Session& next) {
    // Stored before the event, so a subscriber that asks for CurrentSession gets the new one.
    session = next;
    SessionChanged.Raise(next);
}

Task<Session> GameServerSystem::RestoreSession() {
    const auto stored = store.Restore();
    if (!stored) throw std::runtime_error("There is no session to restore.");
    EngineLog.Info("Restoring the game server's session.");
    if (!stored->IsDueForRenewal(clock.Now())) co_return *stored;
    EngineLog.Error("The game server's session has expired and is being refreshed.");
    try {
        const Session renewed = co_await client.RefreshSession(*stored);
        store.Save(renewed);
        EngineLog.Info("The game server's session was refreshed.");
        co_return renewed;
    } catch (const ServerError& error) {
        // The server decides later whether it still takes this one.
        EngineLog.Error("The game server's session was not refreshed: " + error.Message());
    }
    co_return *stored;
}

Task<> GameServerSystem::Initialize() {
    if (initialized) co_return;
    // Must come before Refresh, whose CurrentSession throws while no session is set.
    SetSession(co_await RestoreSession());
    co_await Refresh();
    // Set last: after a failure above, the next call does the whole work again.
    initialized = true;
}

Task<> GameServerSystem::Refresh() {
    account = co_await client.GetAccount(CurrentSession());
    Changed.Raise();
}
