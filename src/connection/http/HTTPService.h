#pragma once

#include "IGameServerSystem.h"
#include "IHTTPService.h"
#include "WebRequest.h"

struct HTTPServiceSettings {
    QString baseURL;  // such as https://play.goalward.example/api
};

// Whenever the game server's session is renewed or replaced, requests go on with the new one's token.
class HTTPService : public IHTTPService, public TaskOwner {
public:
    HTTPService(WebRequest& webRequest, const HTTPServiceSettings& settings, IGameServerSystem& gameServer);

protected:
    Task<QByteArray> Send(QByteArray method, QString uri, HttpQuery query, QByteArray body) override;

private:
    WebRequest& webRequest;
    const QString baseURL;
    Subscription sessions;
};
