// Requests to the game server over HTTP.
#pragma once

#include "GameServerSettings.h"
#include "ServerError.h"
#include "main_loop.h"

#include <QNetworkAccessManager>

// No reply: the server can't be reached, or the connection broke on the way.
struct ConnectionError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Nothing is sent twice, whatever happens to the connection. A transfer ends with the task that waits for it.
class ServerLink : public TaskOwner {
public:
    ServerLink(MainLoop& loop, const GameServerSettings& settings) : loop(loop), settings(settings) {}

    struct Header {
        QByteArray name, value;
    };
    // The reply's body. A refusal is a ServerError.
    Task<QByteArray> Send(QByteArray verb, QString path, Header credentials, QByteArray body);

private:
    Task<> GiveUp(Answer<> finished);

    MainLoop& loop;
    const GameServerSettings& settings;
    QNetworkAccessManager network;
};
