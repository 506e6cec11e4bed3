// The server's two doors, HTTP and the web socket, at one address. Behind both stands the same desk.
#pragma once

#include "calls/Desk.h"

#include <QAbstractHttpServer>
#include <QWebSocket>

class Gate : public QAbstractHttpServer {
public:
    Gate(World& world, Desk& desk);
    ~Gate() override;

    quint16 Port() const { return port; }
    void DropSockets();

private:
    bool handleRequest(const QHttpServerRequest& request, QTcpSocket* socket) override;
    void missingHandler(const QHttpServerRequest&, QTcpSocket*) override {}

    void Welcome(QWebSocket* socket);
    void Hear(QWebSocket* socket, const QString& text);
    void Part(QWebSocket* socket);
    void Tell(const Push& push);

    World& world;
    Desk& desk;
    quint16 port = 0;
    std::unordered_map<QWebSocket*, Visitor> visitors;
};
