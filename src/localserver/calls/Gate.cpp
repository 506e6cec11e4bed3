#include "calls/Gate.h"

#include "Wire.h"

#include <QHttpServerRequest>
#include <QHttpServerResponder>
#include <QMetaEnum>
#include <QTcpServer>
#include <QTcpSocket>
#include <QTimer>

namespace {
// Without this option replies of 40 to 64 KB wait for the other side's next word.
class PromptTcpServer : public QTcpServer {
public:
    using QTcpServer::QTcpServer;

protected:
    void incomingConnection(qintptr descriptor) override {
        auto* socket = new QTcpSocket(this);
        socket->setSocketDescriptor(descriptor);
        socket->setSocketOption(QAbstractSocket::LowDelayOption, 1);
        // Qt 6.8 lets go of a socket that is about to become a web socket.
        connect(this, &QObject::destroyed, socket, &QObject::deleteLater);
        // A web page could fill the memory with one request: it is refused only when all of it is there.
        const auto heard = std::make_shared<qint64>(0);
        connect(socket, &QTcpSocket::bytesWritten, socket, [heard] { *heard = 0; });
        connect(socket, &QTcpSocket::readyRead, socket, [heard, socket] {
            if ((*heard += socket->bytesAvailable()) > 4 * largestRequest) socket->abort();
        });
        addPendingConnection(socket);
    }
};
}  // namespace

// At the last port, if it is free: whoever plays along from another game finds the world again.
static PromptTcpServer* ListenOnLoopback(QObject* parent, Database& db) {
    auto* server = new PromptTcpServer(parent);
    db.Run("CREATE TABLE IF NOT EXISTS door (only_row INTEGER PRIMARY KEY CHECK (only_row = 1), port INTEGER)");
    const int last = db.Value<int>("SELECT port FROM door").value_or(0);
    if (!server->listen(QHostAddress::LocalHost, quint16(last)) && !server->listen(QHostAddress::LocalHost))
        throw std::runtime_error(server->errorString().toStdString());
    if (server->serverPort() != last) db.Run("INSERT OR REPLACE INTO door VALUES (1, ?)", int(server->serverPort()));
    return server;
}

static QByteArray Bearer(const QByteArray& header) {
    return header.startsWith("Bearer ") ? header.mid(7) : QByteArray();
}

Gate::Gate(World& world, Desk& desk) : world(world), desk(desk) {
    auto* server = ListenOnLoopback(this, world.db);
    port = server->serverPort();
    bind(server);
#if QT_VERSION >= QT_VERSION_CHECK(6, 8, 0)
    addWebSocketUpgradeVerifier(
        this, [](const QHttpServerRequest&) { return QHttpServerWebSocketUpgradeResponse::accept(); });  // Welcome asks
#endif
    connect(this, &QAbstractHttpServer::newWebSocketConnection, this, [this] {
        while (hasPendingWebSocketConnections()) Welcome(nextPendingWebSocketConnection().release());
    });
    world.tell = [this](const Push& push) { Tell(push); };
}

Gate::~Gate() {
    world.tell = [](const Push&) {};
    DropSockets();
}

// At once, or when a test lets it.
static void After(Span delay, QObject* socket, const std::function<void()>& reply) {
    if (delay == Span())
        reply();
    else
        QTimer::singleShot(delay, socket, reply);
}

// Any page in the player's browser can ask, too. The browser tells of it by these headers or, where the page's own name
// leads to this machine, by that name.
static bool IsFromWebPage(const QHttpServerRequest& request) {
    const QString host = request.url().host();
    return !request.value("Origin").isEmpty() || !request.value("Sec-Fetch-Site").isEmpty() ||
           (host != "localhost" && QHostAddress(host).isNull());
}

bool Gate::handleRequest(const QHttpServerRequest& request, Asker asker) {
    if (request.value("Upgrade").toLower() == "websocket")
        return true;  // Welcome wants a token, which no page can send
    const auto method = QByteArray(QMetaEnum::fromType<QHttpServerRequest::Method>().valueToKey(int(request.method())));
    const auto path = request.url().path(QUrl::FullyEncoded);
    const auto answer = IsFromWebPage(request)
                            ? Reply{403, {}}
                            : desk.Ask({method.toUpper(), path, request.query(), request.body(),
                                        Bearer(request.value("Authorization")), request.value(Wire::ServerKeyHeader)});
#if QT_VERSION < QT_VERSION_CHECK(6, 8, 0)
    QObject* const line = asker;  // the request lives as long as its socket
    const auto responder = std::make_shared<QHttpServerResponder>(makeResponder(request, asker));
#else
    QObject* const line = this;
    const auto responder = std::make_shared<QHttpServerResponder>(std::move(asker));
#endif
    After(answer.delay, line, [responder, answer, type = path.endsWith(".png") ? "image/png" : "application/json"] {
        responder->write(answer.text, type, QHttpServerResponder::StatusCode(answer.status));
    });
    return true;
}

static void Send(QWebSocket* socket, const QByteArray& envelope) {
    socket->sendTextMessage(QString::fromUtf8(envelope));
}

static Wire::Envelope ErrorEnvelope(const Reply& answer) {
    const auto error = FromJsonText<Wire::Error>(answer.text);
    Wire::Envelope envelope;
    envelope.Error = {answer.status, error.Code, error.Message};
    return envelope;
}

// The first word is the server's: "ready", or why not.
void Gate::Welcome(QWebSocket* socket) {
    const auto token = Bearer(socket->request().rawHeader("Authorization"));
    const auto answer = desk.Ask({"POST", "/socket/open", {}, {}, token});
    if (answer.status >= 400) {
        Send(socket, ToJsonText(ErrorEnvelope(answer)));
        connect(socket, &QWebSocket::disconnected, socket, &QObject::deleteLater);
        socket->close();
        return;
    }
    const auto presence = FromJsonText<Wire::Presence>(answer.text);
    visitors.emplace(socket, Visitor{presence, {presence.UserId}});
    socket->setMaxAllowedIncomingMessageSize(largestRequest);
    connect(socket, &QWebSocket::textMessageReceived, this,
            [this, socket](const QString& text) { Hear(socket, text); });
    connect(socket, &QWebSocket::disconnected, this, [this, socket] {
        Part(socket);
        socket->deleteLater();
    });
    Wire::Envelope ready;
    ready.Ready.emplace();
    Send(socket, ToJsonText(ready));
}

// However it was closed.
void Gate::Part(QWebSocket* socket) {
    auto gone = visitors.extract(socket);
    if (gone) desk.Ask({"POST", "/socket/close", {}, {}, {}, {}, &gone.mapped()});
}

void Gate::Hear(QWebSocket* socket, const QString& text) {
    const auto found = visitors.find(socket);
    if (found == visitors.end()) return;
    auto& visitor = found->second;
    Wire::Envelope request, reply;
    Reply answer;
    const auto ask = [&](const QString& path, const QByteArray& body) {
        answer = desk.Ask({"POST", path, {}, body, {}, {}, &visitor});
        return answer.status < 400;
    };
    try {
        request = FromJsonText<Wire::Envelope>(text.toUtf8());
    } catch (const JsonError& error) {
        answer = {400, ToJsonText(Wire::Error{-1, QString("the message can't be read: %1").arg(error.what())})};
    }
    if (request.Rpc) {
        if (ask("/rpc/" + request.Rpc->Id, request.Rpc->Payload.toUtf8())) reply.Rpc = {request.Rpc->Id, answer.text};
    } else if (request.MatchJoin) {
        if (ask("/match/join", ToJsonText(*request.MatchJoin))) reply.Match = FromJsonText<Wire::Match>(answer.text);
    } else if (request.MatchLeave) {
        ask("/match/leave", ToJsonText(*request.MatchLeave));
    } else if (request.MatchData) {
        ask("/match/data", ToJsonText(*request.MatchData));
        return;
    }
    if (answer.status >= 400) reply = ErrorEnvelope(answer);
    reply.Cid = request.Cid;
    After(answer.delay, socket, [this, socket, envelope = ToJsonText(reply), isGuest = reply.Match.has_value()] {
        Send(socket, envelope);
        if (isGuest) world.Change([] {});  // the match greets him, who would wait for its next second
    });
}

void Gate::Tell(const Push& push) {
    bool isHeard = false;
    for (auto& [socket, visitor] : visitors) {
        if (!visitor.channels.contains(push.channel)) continue;
        Send(socket, push.message);
        isHeard = true;
    }
    if (push.waits && !isHeard) world.unheard[push.channel] = push;
}

void Gate::DropSockets() {
    while (!visitors.empty()) {
        auto* socket = visitors.begin()->first;
        Part(socket);
        socket->abort();
    }
}
