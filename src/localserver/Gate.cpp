/*
 * Takes HTTP requests and web sockets on two loopback ports and turns both into questions to the
 * desk, whose answers it sends back. A socket is first let in by Welcome, which enters it among
 * the visitors; from then on Hear handles its messages, and Tell passes on what the world pushes
 * to the channels it listens to. An answer may carry a delay, which is kept by a timer rather than
 * by blocking. Everything here runs in one event loop.
 */
#include "Gate.h"

#include "Sessions.h"
#include "Wire.h"

#include <QHttpServerRequest>
#include <QHttpServerResponder>
#include <QMetaEnum>
#include <QTcpServer>
#include <QTcpSocket>
#include <QTimer>
#include <QWebSocket>

// Without this option replies of 40 to 64 KB wait for the other side's next word.
class PromptTcpServer : public QTcpServer {
public:
    using QTcpServer::QTcpServer;

protected:
    // Replaces Qt's own handling, so the socket must be made and queued here, or
    // nextPendingConnection would never give it out.
    void incomingConnection(qintptr descriptor) override {
        auto* socket = new QTcpSocket(this);
        socket->setSocketDescriptor(descriptor);
        socket->setSocketOption(QAbstractSocket::LowDelayOption, 1);
        addPendingConnection(socket);
    }
};

static PromptTcpServer* ListenOnLoopback(QObject* parent) {
    auto* server = new PromptTcpServer(parent);
    // Without a port given, the system picks a free one, which is why the port is asked for
    // afterwards.
    if (!server->listen(QHostAddress::LocalHost)) throw std::runtime_error(server->errorString().toStdString());
    return server;
}

static QByteArray Bearer(const QByteArray& header) {
    return header.startsWith("Bearer ") ? header.mid(7) : QByteArray();
}

Gate::Gate(World& world, Desk& desk) : world(world), desk(desk), sockets("Goalward", QWebSocketServer::NonSecureMode) {
    auto* http = ListenOnLoopback(this);
    httpPort = http->serverPort();
    bind(http);
    auto* tcp = ListenOnLoopback(this);
    socketPort = tcp->serverPort();
    // The plain server accepts, so that these sockets get the low delay too; the web socket server
    // only does the handshake and reports the finished socket through its own signal.
    connect(tcp, &QTcpServer::newConnection, this, [this, tcp] {
        while (auto* socket = tcp->nextPendingConnection()) sockets.handleConnection(socket);
    });
    connect(&sockets, &QWebSocketServer::newConnection, this, [this] {
        while (auto* socket = sockets.nextPendingConnection()) Welcome(socket);
    });
    world.tell = [this](const Push& push) { Tell(push); };
}

Gate::~Gate() {
    // The world's callback holds this gate and must not be called once it is gone.
    world.tell = [](const Push&) {};
    DropSockets();
}

bool Gate::handleRequest(const QHttpServerRequest& request, QTcpSocket* socket) {
    // Qt's key is "Get" or "Post"; the calls are registered as "GET" and "POST".
    const auto method = QByteArray(QMetaEnum::fromType<QHttpServerRequest::Method>().valueToKey(int(request.method())));
    const auto answer =
        desk.Ask({method.toUpper(), request.url().path(QUrl::FullyEncoded), request.query(), request.body(),
                  Bearer(request.value("Authorization")), request.value(Wire::ServerKeyHeader)});
    // The request lives as long as its socket.
    const auto reply = [&request, socket, status = answer.status,
                        text = answer.body.is_null() && answer.status == 200 ? QByteArray() : JsonText(answer.body)] {
        makeResponder(request, socket).write(text, "application/json", QHttpServerResponder::StatusCode(status));
    };
    // The socket is the timer's context: if it is destroyed before the time is up, the reply is
    // dropped, and with it the reference to the request.
    if (answer.delay == Span())
        reply();
    else
        QTimer::singleShot(answer.delay, socket, reply);
    return true;
}

static void Send(QWebSocket* socket, const json::value& envelope) {
    socket->sendTextMessage(QString::fromUtf8(JsonText(envelope)));
}

static Wire::Envelope ErrorEnvelope(const Answer& answer) {
    const auto error = FromJson<Wire::Error>(answer.body);
    Wire::Envelope envelope;
    envelope.Error = {answer.status, error.Code, error.Message};
    return envelope;
}

// The first word is the server's: "ready", or why not.
void Gate::Welcome(QWebSocket* socket) {
    const auto token = Bearer(socket->request().rawHeader("Authorization"));
    const auto answer = desk.Ask({"POST", "/socket/open", {}, {}, token});
    if (answer.status >= 400) {
        // A refused socket is told why and closed. It never becomes a visitor, so its deletion is
        // arranged here.
        Send(socket, ToJson(ErrorEnvelope(answer)));
        connect(socket, &QWebSocket::disconnected, socket, &QObject::deleteLater);
        socket->close();
        return;
    }
    const auto presence = FromJson<Wire::Presence>(answer.body);
    visitors.emplace(socket, Visitor{token, presence, {presence.UserId}});
    socket->setMaxAllowedIncomingMessageSize(largestRequest);
    connect(socket, &QWebSocket::textMessageReceived, this,
            [this, socket](const QString& text) { Hear(socket, text); });
    // Leaving the map and deleting the socket belong together, or Tell would write to a dead one.
    connect(socket, &QWebSocket::disconnected, this, [this, socket] {
        visitors.erase(socket);
        socket->deleteLater();
    });
    Wire::Envelope ready;
    ready.Ready.emplace();
    Send(socket, ToJson(ready));
}

// Expects a socket that is among the visitors; at() throws for another. An envelope is answered by
// the first kind of request found in it.
void Gate::Hear(QWebSocket* socket, const QString& text) {
    auto& visitor = visitors.at(socket);
    Wire::Envelope request, reply;
    Answer answer;
    // Leaves the answer outside for the code below and says whether it is a good one.
    const auto ask = [&](const QString& path, const QByteArray& body) {
        answer = desk.Ask({"POST", path, {}, body, visitor.token, {}, &visitor});
        return answer.status < 400;
    };
    try {
        request = FromJsonText<Wire::Envelope>(text.toUtf8());
    } catch (const JsonError& error) {
        // The request stays empty, so none of the branches below is taken and this error is what
        // goes out.
        answer = {400, ToJson(Wire::Error{-1, QString("the message can't be read: %1").arg(error.what())})};
    }
    if (request.Rpc) {
        if (ask("/rpc/" + request.Rpc->Id, request.Rpc->Payload.toUtf8()))
            reply.Rpc = {request.Rpc->Id, JsonText(answer.body)};
    } else if (request.MatchJoin) {
        if (ask("/match/join", ToJsonText(*request.MatchJoin))) reply.Match = FromJson<Wire::Match>(answer.body);
    } else if (request.MatchLeave) {
        ask("/match/leave", ToJsonText(*request.MatchLeave));
    } else if (request.MatchData) {
        ask("/match/data", ToJsonText(*request.MatchData));
        // Match data gets no reply, not even when it was refused.
        return;
    }
    if (answer.status >= 400) reply = ErrorEnvelope(answer);
    // Must come after the error, which replaces the whole reply. The Cid tells the other side
    // which of its requests is answered.
    reply.Cid = request.Cid;
    QTimer::singleShot(answer.delay, socket, [socket, envelope = ToJson(reply)] { Send(socket, envelope); });
}

void Gate::Tell(const Push& push) {
    for (auto& [socket, visitor] : visitors)
        if (visitor.channels.contains(push.channel)) Send(socket, push.message);
}

void Gate::DropSockets() {
    // abort() emits disconnected at once, and its handler erases from visitors. The map is emptied
    // first so that the loop goes over a copy nobody changes.
    for (auto& [socket, visitor] : std::exchange(visitors, {})) socket->abort();
}
