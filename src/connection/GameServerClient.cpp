/*
 * Speaks with the game server over HTTP. The sign-in calls go through SignIn with the server's
 * key, all others through Call with the session's token. When Call is refused as unauthorized, it
 * asks Renewed for another session and sends once more. Renewed shares one running Renew among the
 * calls that hold the same token, and Renew tells the rest of the game through SessionUpdated or
 * SessionLost.
 */
#include "GameServerClient.h"

#include "GameServerSocket.h"

#include <QUrlQuery>

GameServerClient::GameServerClient(MainLoop& loop, const GameServerSettings& settings)
    : loop(loop), settings(settings), link(loop, settings) {}

// The body runs before the members are destroyed, so the link's tasks end while all that they may
// use is still there.
GameServerClient::~GameServerClient() { link.EndTasks(); }

Task<Session> GameServerClient::SignIn(QString path, QByteArray body) {
    const QByteArray reply = co_await link.Send("POST", path, {Wire::ServerKeyHeader, settings.serverKey}, body);
    const auto tokens = FromJsonText<Wire::Session>(reply);
    // Tokens that make no session count as a broken reply, so a caller never gets an empty
    // session.
    if (const auto session = Session::Restore(tokens.Token, tokens.RefreshToken)) co_return *session;
    throw JsonError("the game server's reply holds no session");
}

Task<Session> GameServerClient::AuthenticateDevice(QString id, bool create, OrderedMap<QString, QString> vars) {
    return SignIn("/account/authenticate/device", ToJsonText(Wire::AuthenticateDevice{id, create, std::move(vars)}));
}
Task<Session> GameServerClient::AuthenticatePlatform(QString token, QString username, bool create) {
    return SignIn("/account/authenticate/platform", ToJsonText(Wire::AuthenticatePlatform{token, username, create}));
}
Task<Session> GameServerClient::RefreshSession(Session session) {
    // Goes past Call on purpose: a refusal here must not ask for another renewal.
    return SignIn("/account/refresh", ToJsonText(Wire::RefreshSession{session.RefreshToken()}));
}

Task<Session> GameServerClient::Replacement(Session session) {
    try {
        co_return co_await RefreshSession(session);
    } catch (const ServerError& error) {
        // Only a refused refresh leads to a new sign-in, and only where one is set. An error such
        // as 503 goes on to the caller.
        if (!error.IsUnauthorized() || !signInAgain) throw;
    }
    // Stands after the handler because C++ allows no co_await inside a catch block.
    Session replacement = co_await signInAgain();
    // The game shows what belongs to the player of the old one.
    if (replacement.UserId() != session.UserId()) throw ServerError("This device belongs to another account now.", 401);
    co_return replacement;
}

Task<Session> GameServerClient::Renew(Session session) {
    try {
        session = co_await Replacement(session);
    } catch (const ServerError& error) {
        Log.Error("The session can't be renewed: " + error.Message());
        // Below 500 the server has said no, as with the 401 for another account. At 503 it is only
        // in trouble and the session may still be good, so nobody is told that it is lost.
        if (error.StatusCode < 500) SessionLost.Raise();
        throw;
    }
    SessionUpdated.Raise(session);
    co_return session;
}

Task<Session> GameServerClient::Renewed(Session session) {
    // The refused token is the key. If two calls come with t1, the first starts the renewal and
    // the second waits for the same task; a third that comes late with t1 gets the finished
    // result. Once the new t2 is refused, the key differs and another renewal begins.
    if (!renewal || renewal->first != session.Token()) renewal.emplace(session.Token(), Renew(session));
    // A copy, because renewal can be replaced or reset while this call waits.
    const auto running = renewal->second;
    try {
        co_return co_await running;
    } catch (...) {
        // A failure isn't kept, or every later call with this token would get it again without a
        // try.
        renewal.reset();
        throw;
    }
}

Task<QByteArray> GameServerClient::Call(Session session, QByteArray verb, QString path, QByteArray body) {
    // Reads session by reference, so the second send carries the renewed token.
    const auto send = [&] {
        return link.Send(verb, path, {"Authorization", "Bearer " + session.Token().toUtf8()}, body);
    };
    std::exception_ptr refusal;
    try {
        co_return co_await send();
    } catch (const ServerError& error) {
        if (!error.IsUnauthorized()) throw;
        // Kept for the case that the renewal fails with a ServerError too: the caller then sees
        // why his own call was refused.
        refusal = std::current_exception();
    }
    try {
        session = co_await Renewed(session);
    } catch (const ServerError&) {
        std::rethrow_exception(refusal);
    }
    // A second refusal goes to the caller, so a call is sent twice at most.
    co_return co_await send();
}

Task<Wire::Account> GameServerClient::GetAccount(Session session) {
    co_return FromJsonText<Wire::Account>(co_await Call(session, "GET", "/account"));
}
Task<> GameServerClient::UpdateAccount(Session session, Wire::AccountUpdate update) {
    co_await Call(session, "PUT", "/account", ToJsonText(update));
}
Task<> GameServerClient::DeleteAccount(Session session) { co_await Call(session, "DELETE", "/account"); }
Task<> GameServerClient::LinkDevice(Session session, QString id) {
    co_await Call(session, "POST", "/account/link/device", ToJsonText(Wire::DeviceLink{id}));
}
Task<> GameServerClient::UnlinkDevice(Session session, QString id) {
    co_await Call(session, "POST", "/account/unlink/device", ToJsonText(Wire::DeviceLink{id}));
}
Task<> GameServerClient::LinkPlatform(Session session, QString token) {
    co_await Call(session, "POST", "/account/link/platform", ToJsonText(Wire::PlatformLink{token}));
}
Task<> GameServerClient::UnlinkPlatform(Session session, QString token) {
    co_await Call(session, "POST", "/account/unlink/platform", ToJsonText(Wire::PlatformLink{token}));
}
Task<Wire::Users> GameServerClient::GetUsers(Session session, std::vector<QString> ids) {
    co_return FromJsonText<Wire::Users>(co_await Call(session, "POST", "/users", ToJsonText(Wire::UserQuery{ids})));
}

Task<QByteArray> GameServerClient::Rpc(Session session, QString id, QByteArray payload) {
    // The id is one part of the path: "a/b" becomes "a%2Fb" and doesn't open another level.
    return Call(session, "POST", "/rpc/" + QUrl::toPercentEncoding(id), payload);
}
Task<QByteArray> GameServerClient::Post(Session session, QString path, QByteArray body) {
    return Call(session, "POST", path, body);
}
Task<Wire::Notifications> GameServerClient::ListNotifications(Session session, int limit) {
    const QString path = QString("/notifications?limit=%1").arg(limit);
    co_return FromJsonText<Wire::Notifications>(co_await Call(session, "GET", path));
}
Task<Wire::Matches> GameServerClient::ListMatches(Session session, int minSize, int maxSize, int limit) {
    // The markers are filled by number, not by place: limit 10 with sizes 2 and 8 gives
    // "limit=10&min_size=2&max_size=8".
    const QString path = QString("/matches?limit=%1&min_size=%2&max_size=%3").arg(limit).arg(minSize).arg(maxSize);
    co_return FromJsonText<Wire::Matches>(co_await Call(session, "GET", path));
}

std::shared_ptr<IGameServerSocket> GameServerClient::NewSocket(std::chrono::seconds keepAlive) {
    return GameServerSocket::New(loop, settings, keepAlive);
}
