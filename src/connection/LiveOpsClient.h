/*
 * Declares the live-ops client that works on the game server's own session and keeps no state of
 * its own beyond a reference to that system.
 */
#pragma once

#include "IGameServerSystem.h"
#include "ILiveOpsClient.h"

class LiveOpsClient : public ILiveOpsClient, public TaskOwner {
public:
    explicit LiveOpsClient(IGameServerSystem& gameServer) : gameServer(gameServer) {}
    Task<> Authenticate(OrderedMap<QString, QString> defaultProperties,
                        OrderedMap<QString, QString> customProperties) override;
    Task<std::optional<Wire::Flag>> GetFlag(QString name) override;
    Task<std::vector<Wire::Flag>> GetFlags(std::vector<QString> names) override;
    Task<> UpdateProperties(OrderedMap<QString, QString> defaultProperties,
                            OrderedMap<QString, QString> customProperties, bool recompute) override;

private:
    Task<QByteArray> Ask(const char* operation, QByteArray request);

    /* Must outlive this client and its running calls, since Ask takes both client and session from
       it. */
    IGameServerSystem& gameServer;
};
