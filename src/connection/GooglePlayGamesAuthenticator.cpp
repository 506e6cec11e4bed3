/*
 * Decides which game server account the player goes on with, and ties device and platform player
 * to it. LoginWithProvider leaves its result in token and attemptLinkingWithGPG, and Authenticate
 * goes by them after it has restored and, if due, refreshed the stored session. When the server
 * accepts the platform's sign-in, that account's session is returned and the device is linked to
 * it. When it refuses, the platform's player is linked to the device's account instead, and the
 * stored session is returned.
 */
#include "GooglePlayGamesAuthenticator.h"

using namespace std::chrono_literals;

namespace {

// Must stand before login and authenticate, which are built from it: constants of one file are
// initialised in the order of their definition.
const QString prefix = "[GooglePlayGamesAuthenticator] - ";
const QString login = prefix + "LoginWithProvider - ";
const QString authenticate = prefix + "Authenticate - ";

void LogWithColour(const QString& text) { Log.Info("<color=cyan>" + text + "</color>"); }
QString YesOrNo(bool value) { return value ? "True" : "False"; }

void LogGameServerAccount(const Wire::Account& account) {
    LogWithColour(authenticate + "User name: " + account.User.Username);
    LogWithColour(authenticate + "Display name: " + account.User.DisplayName);
    // Counts from 1 and logs no device ids: two devices give "Linked device 1" and "Linked device
    // 2".
    for (std::size_t i = 1; i <= account.Devices.size(); ++i)
        LogWithColour(authenticate + QString("Linked device %1").arg(i));
    LogWithColour(authenticate + "Games platform id: " + account.User.PlatformId);
}

// False when the server refuses, and the log says why.
Task<bool> IsGranted(Task<> call, QString complaint, QString after = {}) {
    try {
        // Only a ServerError becomes false. Any other failure passes through to the caller.
        co_await std::move(call);
        co_return true;
    } catch (const ServerError& refusal) {
        LogWithColour(authenticate + complaint + refusal.Message() + after);
    }
    co_return false;
}

}  // namespace

Task<std::optional<Session>> GooglePlayGamesAuthenticator::Authorizer(IGameServerSystem* gameServerSystem) {
    // Comes first because Authenticate restores its session from this same store.
    ClearAuthenticationTokensIfEnvironmentChanged();
    // Throws when the platform signed the player in but gave no token, and then Authenticate
    // doesn't run. A sign-in that merely didn't succeed returns normally, and Authenticate goes on
    // without linking.
    co_await LoginWithProvider();
    co_return co_await Authenticate(gameServerSystem);
}

void GooglePlayGamesAuthenticator::ClearAuthenticationTokensIfEnvironmentChanged() {
    if (store.ForgetOtherEnvironment("production"))
        LogWithColour(prefix + "Authorizer - Environment changed, clearing authentication tokens.");
}

Task<> GooglePlayGamesAuthenticator::LoginWithProvider() {
    LogWithColour(login + "Attempting to authenticate with provider");
    // Cleared before the first wait, so that a failed sign-in leaves no earlier token behind.
    token.clear();
    auto status = co_await platform.SignInAutomatically();
    if (status == SignInStatus::Success) {
        LogWithColour(login + "Logged In, user's ID is " + platform.PlayerId());
        LogWithColour(login + "Local user's username is " + platform.PlayerName());
    } else {
        // Overwrites status, so the check below judges whichever attempt came last.
        status = co_await platform.SignInManually();
    }
    if (status != SignInStatus::Success) {  // the game goes on with this device's account
        attemptLinkingWithGPG = false;
        co_return LogWithColour(login + "Sign-in error: " + EnumName(status));
    }
    token = co_await RequestServerToken();
    // Set before the throw: a caller that catches the error and still calls Authenticate gets no
    // linking with an empty token.
    attemptLinkingWithGPG = !token.isEmpty();
    if (token.isEmpty()) throw ServerError(login + "The games platform failed to authenticate.");
    LogWithColour(login + "Authenticated with provider");
}

Task<QString> GooglePlayGamesAuthenticator::RequestServerToken() {
    try {
        // After 30 seconds without an answer the token is empty, which LoginWithProvider turns
        // into a ServerError. Failures other than the time-out pass through.
        co_return co_await Within(&loop, 30s, platform.RequestServerToken());
    } catch (const TimedOut&) {
        co_return QString();
    }
}

Task<std::optional<Session>> GooglePlayGamesAuthenticator::Authenticate(IGameServerSystem* gameServerSystem) {
    LogWithColour(authenticate + "Starting. gameServerSystem is null: " + YesOrNo(!gameServerSystem) +
                  ", player is null: " + YesOrNo(platform.PlayerId().isEmpty()));
    auto session = store.Restore();
    LogWithColour(authenticate + "After RestoreSession. session is null: " + YesOrNo(!session));
    if (session && session->IsDueForRenewal(clock.Now())) {
        // First of all, since the server refuses everything else with a session that is over.
        Log.Info("Session has expired and will now be refreshed.");
        // A refusal isn't caught here, unlike in GameServerSystem::RestoreSession, and ends
        // Authenticate.
        session = co_await gameServerSystem->Client().RefreshSession(*session);
        // HandleGoogleAuthenticationFailure reads the session from the store again, so the
        // refreshed one has to be there by then.
        store.Save(*session);
        gameServerSystem->SetSession(*session);
    }
    // Throws when there is no session, so the code below may dereference it.
    const auto account = co_await GetAccount(&gameServerSystem->Client(), session);
    LogWithColour(authenticate + "After GetAccount. account is null: False");
    if (attemptLinkingWithGPG) {
        session = co_await AttemptGoogleAuthentication(gameServerSystem, *session, account);
        LogWithColour(authenticate + "After AttemptGoogleAuthentication. authenticatedSession is null: False");
    }
    co_return session;
}

// Takes the session by value: a coroutine's reference parameter could dangle once it has been
// suspended.
Task<Wire::Account> GooglePlayGamesAuthenticator::GetAccount(IGameServerClient* client,
                                                             std::optional<Session> session) {
    LogWithColour(prefix + "GetAccount - Starting. session is null: " + YesOrNo(!session));
    if (!session) throw std::runtime_error((authenticate + "No User Account Present: Relaunch App").toStdString());
    const auto account = co_await client->GetAccount(*session);
    LogGameServerAccount(account);
    co_return account;
}

Task<Session> GooglePlayGamesAuthenticator::AttemptGoogleAuthentication(IGameServerSystem* gameServerSystem,
                                                                        Session deviceSession,
                                                                        Wire::Account deviceAccount) {
    auto* client = &gameServerSystem->Client();
    // Carries the message out of the handler, since C++ allows no co_await inside a catch block.
    QString reason;
    try {
        // Passes false for create, so no new account is asked for. A ServerError from here, from
        // Refresh or from the device check leads to the linking below.
        const Session session = co_await client->AuthenticatePlatform(token, platform.PlayerId(), false);
        co_await gameServerSystem->Refresh();
        LogWithColour(authenticate + "The game server accepted the provider's sign-in");
        if (!co_await IsDeviceAlreadyLinked(client, session))
            co_await LinkDeviceToAccount(client, session, deviceSession);
        // Returned even if the device could not be linked, as LinkDeviceToAccount only logs
        // refusals.
        co_return session;
    } catch (const ServerError& error) {
        reason = error.Message();
    }
    co_return co_await HandleGoogleAuthenticationFailure(client, deviceAccount, reason);
}

Task<bool> GooglePlayGamesAuthenticator::IsDeviceAlreadyLinked(IGameServerClient* client, Session session) {
    const auto account = co_await client->GetAccount(session);
    const bool linked =
        std::ranges::any_of(account.Devices, [this](const auto& known) { return known.Id == device.uniqueId; });
    if (linked)
        LogWithColour(authenticate + "Device already linked to provider account, continuing with linked account");
    co_return linked;
}

Task<> GooglePlayGamesAuthenticator::LinkDeviceToAccount(IGameServerClient* client, Session session,
                                                         Session deviceSession) {
    const QString& id = device.uniqueId;
    // If the device belongs to account A and the player to B, a refused link to B is followed by
    // unlinking from A, with A's session, and a second try at B.
    if (co_await IsGranted(client->LinkDevice(session, id), "attempt to link device failed: ")) co_return;
    // The device's own account may hold a club. When the server keeps the device there, so do we: signing in works
    // with either account.
    co_await IsGranted(client->UnlinkDevice(deviceSession, id),
                       "attempt to unlink device within anon account failed: ");
    co_await IsGranted(client->LinkDevice(session, id), "attempt to link device after deleting ANON account failed: ");
}

Task<Session> GooglePlayGamesAuthenticator::HandleGoogleAuthenticationFailure(IGameServerClient* client,
                                                                              Wire::Account deviceAccount,
                                                                              QString reason) {
    const auto session = store.Restore();
    token = co_await RequestServerToken();  // the first one is spent
    LogWithColour(authenticate + "The game server refused the provider's sign-in: " + reason);
    if (!session) throw std::runtime_error((authenticate + "No User Account Present: Relaunch App").toStdString());
    if (ShouldLinkGoogleAccount(deviceAccount))
        co_await LinkGoogleAccount(client, *session, deviceAccount, reason);
    else
        LogWithColour(authenticate + "Provider already linked and matches the account so continuing on");
    // The device account's session, whether or not anything had to be linked.
    co_return *session;
}

// With player "a1", an account that holds "a1" gives false, and one that holds "b2" or nothing
// gives true. The test for empty matters when the player's id is empty too: the comparison alone
// would then find them equal.
bool GooglePlayGamesAuthenticator::ShouldLinkGoogleAccount(const Wire::Account& account) const {
    return account.User.PlatformId.isEmpty() || account.User.PlatformId != platform.PlayerId();
}

Task<> GooglePlayGamesAuthenticator::LinkGoogleAccount(IGameServerClient* client, Session session,
                                                       Wire::Account account, QString reason) {
    LogWithColour(authenticate + "Linking the provider's player to the game server's account");
    if (!co_await IsGranted(
            client->LinkPlatform(session, token),
            "provider already linked, attempting unlink and link. reason = ", ". Original error: " + reason)) {
        // Not wrapped in IsGranted: a refusal of either call leaves Authenticate as a ServerError,
        // because this runs outside the try block of AttemptGoogleAuthentication.
        co_await client->UnlinkPlatform(session, token);
        co_await client->LinkPlatform(session, token);
    }
    co_await UpdateAccountDisplayNameIfNecessary(client, session, account);
    // Read again, since the account passed in dates from before the linking.
    const auto updated = co_await client->GetAccount(session);
    LogWithColour(authenticate + "Logging Updated User Post Linking");
    LogGameServerAccount(updated);
}

Task<> GooglePlayGamesAuthenticator::UpdateAccountDisplayNameIfNecessary(IGameServerClient* client, Session session,
                                                                         Wire::Account account) {
    const QString name = platform.PlayerName();
    // Equal names, such as "Manager" and "Manager", save the call. An empty display name always
    // leads to an update.
    if (!account.User.DisplayName.isEmpty() && account.User.DisplayName == name) co_return;
    Wire::AccountUpdate update;
    // The username is the session's own; the platform's name goes into the display name alone.
    update.Username = session.Username();
    update.DisplayName = name;
    co_await client->UpdateAccount(session, update);
    LogWithColour(authenticate + "Updated Account Credentials to match current user");
}
