#pragma once

#include "GameServerSettings.h"
#include "IGameServerSystem.h"
#include "IHTTPService.h"
#include "WebRequest.h"

// Whenever the game server's session is renewed or replaced, requests go on with the new one's token. A request that
// meets a session which is over has it renewed, and is sent once more.
class HTTPService : public IHTTPService, public TaskOwner {
public:
    HTTPService(WebRequest& webRequest, const GameServerSettings& server, IGameServerSystem& gameServer);

protected:
    Task<QByteArray> Send(QByteArray method, QString uri, HttpQuery query, QByteArray body) override;

private:
    WebRequest& webRequest;
    const GameServerSettings& server;
    IGameServerSystem& gameServer;
    std::optional<Session> session;
    Subscription sessions;
};
