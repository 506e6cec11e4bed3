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
#if QT_VERSION < QT_VERSION_CHECK(6, 8, 0)
    using Asker = QTcpSocket*;
#else
    using Asker = QHttpServerResponder&;
#endif
    bool handleRequest(const QHttpServerRequest& request, Asker asker) override;
    void missingHandler(const QHttpServerRequest&, Asker) override {}

    void Welcome(QWebSocket* socket);
    void Hear(QWebSocket* socket, const QString& text);
    void Part(QWebSocket* socket);
    void Tell(const Push& push);

    World& world;
    Desk& desk;
    quint16 port = 0;
    std::unordered_map<QWebSocket*, Visitor> visitors;
};
