// Where the game server is.
#pragma once

#include <QUrl>

struct GameServerSettings {
    QUrl address;          // of its calls, such as https://play.goalward.example
    QUrl socketAddress;    // of its web socket, such as wss://play.goalward.example/ws
    QByteArray serverKey;  // what it expects from this application
};
