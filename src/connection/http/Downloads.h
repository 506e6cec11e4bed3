// Files from anywhere on the web, and from the game server. They are asked for without the player's token.
#pragma once

#include "GameServerSettings.h"
#include "task.h"

#include <QNetworkAccessManager>

class Downloads : public TaskOwner {
public:
    explicit Downloads(const GameServerSettings& server) : server(server) {}
    // An address that names no server means the game server. Fails when the file can't be had or is larger than so many
    // bytes. Ending the task ends the transfer.
    Task<QByteArray> Get(QString address, qint64 largest);
    static constexpr qint64 largestPicture = 8 << 20;

private:
    const GameServerSettings& server;
    QNetworkAccessManager network;
};
