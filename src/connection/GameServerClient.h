// The calls of the game server over HTTP, as Wire.h describes them.
#pragma once

#include "IGameServerClient.h"
#include "ServerLink.h"

// When the server refuses a session, the client renews it, once for all calls that need it, and they go on with the new
// one. So nobody has to trust this device's clock.
class GameServerClient : public IGameServerClient, public TaskOwner {
public:
    GameServerClient(MainLoop& loop, const GameServerSettings& settings);
    ~GameServerClient() override;

    Task<Session> AuthenticateDevice(QString id, bool create, OrderedMap<QString, QString> vars) override;
    Task<Session> AuthenticatePlatform(QString token, QString username, bool create) override;
    Task<Session> RefreshSession(Session session) override;
    Task<Session> Renewed(Session refused) override;

    Task<Wire::Account> GetAccount(Session session) override;
    Task<> UpdateAccount(Session session, Wire::AccountUpdate update) override;
    Task<> DeleteAccount(Session session) override;
    Task<> LinkDevice(Session session, QString id) override;
    Task<> UnlinkDevice(Session session, QString id) override;
    Task<> LinkPlatform(Session session, QString token) override;
    Task<> UnlinkPlatform(Session session, QString token) override;
    Task<Wire::Users> GetUsers(Session session, std::vector<QString> ids) override;

    Task<QByteArray> Rpc(Session session, QString id, QByteArray payload) override;
    Task<QByteArray> Post(Session session, QString path, QByteArray body) override;
    Task<Wire::Notifications> ListNotifications(Session session, int limit) override;
    Task<Wire::Matches> ListMatches(Session session, int minSize, int maxSize, int limit) override;

    std::shared_ptr<IGameServerSocket> NewSocket(std::chrono::seconds keepAlive) override;

private:
    Task<Session> SignIn(QString path, QByteArray body);
    Task<QByteArray> Call(Session session, QByteArray verb, QString path, QByteArray body = {});
    Task<Session> Renew(Session session);
    Task<Session> Replacement(Session session);

    MainLoop& loop;
    const GameServerSettings& settings;
    ServerLink link;
    // The last renewal, for calls that still came with the session before it.
    std::optional<std::pair<QString, Task<Session>>> renewal;
};
