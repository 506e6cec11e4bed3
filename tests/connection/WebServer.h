// A web server that answers as a test tells it to, and keeps what it was asked.
#pragma once

#include "testing.h"

#include <QTcpServer>
#include <QTcpSocket>

// Works on the Qt event loop, so requests arrive only while the test lets events run. Line, Heard
// and Body read the last request and need at least one.
class WebServer {
public:
    WebServer() {
        // No port is given, so the system picks a free one and Address() asks for it.
        server.listen(QHostAddress::LocalHost);
        QObject::connect(&server, &QTcpServer::newConnection, &server, [this] {
            auto* socket = server.nextPendingConnection();
            QObject::connect(socket, &QTcpSocket::readyRead, socket, [this, socket] { Hear(socket); });
        });
    }
    QString Address(const QString& path = {}) const {
        return QString("http://127.0.0.1:%1%2").arg(server.serverPort()).arg(path);
    }

    // The last request's first line, headers and body.
    QString Line() const { return QString::fromUtf8(requests.back().left(requests.back().indexOf(" HTTP/"))); }
    // Both sides are put in lower case, as header names may come in either. The body is searched
    // too.
    bool Heard(const QByteArray& header) const { return requests.back().toLower().contains(header.toLower()); }
    QByteArray Body() const { return requests.back().mid(requests.back().indexOf("\r\n\r\n") + 4); }

    int Connections() const {
        // QTcpServer is the parent of the sockets it hands out, so they are found among its
        // children.
        return static_cast<int>(std::ranges::count_if(server.findChildren<QTcpSocket*>(), [](auto* socket) {
            return socket->state() == QTcpSocket::ConnectedState;
        }));
    }

    int status = 200;
    QByteArray headers, reply;
    // dropsNext holds for one request: Hear sets it back when it cuts the connection.
    bool answers = true, dropsNext = false;
    bool tellsLength = true;  // or the reply ends with the connection
    std::vector<QByteArray> requests;

private:
    void Hear(QTcpSocket* socket) {
        // A request may come in pieces, so they are gathered for each socket until headers and
        // body are complete.
        auto& text = heard[socket];
        text += socket->readAll();
        const auto end = text.indexOf("\r\n\r\n");
        if (end < 0) return;
        const auto length = text.toLower().indexOf("content-length:");
        // "content-length:" has 15 characters, and the number runs from there to the line's end. A
        // match after the headers belongs to the body and doesn't count.
        const auto body = length < 0 || length > end
                              ? 0
                              : text.mid(length + 15, text.indexOf('\r', length) - length - 15).trimmed().toInt();
        if (text.size() < end + 4 + body) return;
        // Empties the buffer too, so the next request on the same connection starts afresh.
        requests.push_back(std::exchange(text, {}));
        if (std::exchange(dropsNext, false)) return socket->abort();
        if (!answers) return;
        const QByteArray told = "Content-Length: " + QByteArray::number(reply.size()) + "\r\n";
        socket->write("HTTP/1.1 " + QByteArray::number(status) + " Said\r\n" + (tellsLength ? told : "") + headers +
                      "\r\n" + reply);
        if (!tellsLength) socket->disconnectFromHost();
    }
    QTcpServer server;
    std::map<QTcpSocket*, QByteArray> heard;
};
