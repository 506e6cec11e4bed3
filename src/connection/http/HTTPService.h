#pragma once

#include "GameServerSettings.h"
#include "IGameServerSystem.h"
#include "IHTTPService.h"
#include "WebRequest.h"

// Whenever the game server's session is renewed or replaced, requests go on with the new one's token.
class HTTPService : public IHTTPService, public TaskOwner {
public:
    HTTPService(WebRequest& webRequest, const GameServerSettings& server, IGameServerSystem& gameServer);

protected:
    Task<QByteArray> Send(QByteArray method, QString uri, HttpQuery query, QByteArray body) override;

private:
    WebRequest& webRequest;
    const GameServerSettings& server;
    Subscription sessions;
};
