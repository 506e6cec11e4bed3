// The game server's calls over HTTP: accounts, sessions, remote procedures and what is stored for a player.
#pragma once

#include "IGameServerSocket.h"
#include "ServerError.h"

// Each call is sent once. A refusal is a ServerError.
class IGameServerClient {
public:
    virtual ~IGameServerClient() = default;

    virtual Task<Session> AuthenticateDevice(QString id, bool create, OrderedMap<QString, QString> vars) = 0;
    virtual Task<Session> AuthenticatePlatform(QString token, QString username, bool create) = 0;
    virtual Task<Session> RefreshSession(Session session) = 0;
    // A session in place of one that the server refused: the same new one for all who ask.
    virtual Task<Session> Renewed(Session refused) = 0;

    virtual Task<Wire::Account> GetAccount(Session session) = 0;
    virtual Task<> UpdateAccount(Session session, Wire::AccountUpdate update) = 0;
    virtual Task<> DeleteAccount(Session session) = 0;
    virtual Task<> LinkDevice(Session session, QString id) = 0;
    virtual Task<> UnlinkDevice(Session session, QString id) = 0;
    virtual Task<> LinkPlatform(Session session, QString token) = 0;
    virtual Task<> UnlinkPlatform(Session session, QString token) = 0;
    virtual Task<Wire::Users> GetUsers(Session session, std::vector<QString> ids) = 0;

    // Payload and reply are JSON texts; either may be empty.
    virtual Task<QByteArray> Rpc(Session session, QString id, QByteArray payload) = 0;
    // A call of the meta-game or of live-ops.
    virtual Task<QByteArray> Post(Session session, QString path, QByteArray body) = 0;
    virtual Task<Wire::Notifications> ListNotifications(Session session, int limit) = 0;
    virtual Task<Wire::Matches> ListMatches(Session session, int minSize, int maxSize, int limit) = 0;

    // After each such time it asks whether the server is still there.
    virtual std::shared_ptr<IGameServerSocket> NewSocket(std::chrono::seconds keepAlive) = 0;

    // The client has renewed a session by itself, because it was over when a call needed it.
    Events<const Session&> SessionUpdated;
    // It could not, and no call will succeed until the player signs in again.
    Events<> SessionLost;
    // How to sign in when the server has forgotten both tokens.
    std::function<Task<Session>()> signInAgain;
};
