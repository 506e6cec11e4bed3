// A local server on an empty folder, and the plainest way to talk to it.
#pragma once

#include "LocalServer.h"
#include "MetaGame.h"
#include "Wire.h"
#include "testing.h"

#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QWebSocket>

// Requests block in a loop of their own until the answer is there, so a test reads from top to
// bottom. The token of the last sign-in goes with each request, which makes the signed-in user a
// state that all calls share.
class ServerFixture {
public:
    struct Reply {
        // Stays 0 when no answer came in time.
        int status = 0;
        json::value body;

        template <class Record> Record As() const {
            // A refusal ends the test with the server's answer as its message, instead of an empty
            // record.
            if (status != 200) throw std::runtime_error(json::serialize(body));
            return FromJson<Record>(body);
        }
        QString Message() const { return QString::fromStdString(json::value_to<std::string>(body.at("message"))); }
    };

    // The world outlives the server; Restart opens it again.
    void Restart() {
        // The old server must be gone before the new one opens the same folder. A plain assignment
        // would build the new one first.
        server.reset();
        server = std::make_unique<LocalServer>(DataFolder{folder.path()});
    }

    // Only sends and doesn't wait, for tests that want several requests under way. The caller owns
    // the reply.
    std::unique_ptr<QNetworkReply> Start(const char* method, const QString& path, const QByteArray& body = {}) {
        // The address is asked for each time, since a restart brings a new server. The path begins
        // with a slash.
        QNetworkRequest request(QUrl(server->Address().http + path));
        request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json");
        if (!token.isEmpty()) request.setRawHeader("Authorization", "Bearer " + token.toUtf8());
        request.setRawHeader(Wire::ServerKeyHeader, server->Address().key.toUtf8());
        return std::unique_ptr<QNetworkReply>(network.sendCustomRequest(request, method, body));
    }
    Reply Send(const char* method, const QString& path, const QByteArray& body = {}) {
        const auto reply = Start(method, path, body);
        if (!WaitUntil(loop, [&] { return reply->isFinished(); })) return {};
        const auto text = reply->readAll();
        // An answer without a body becomes a JSON null, as empty text can't be parsed.
        return {reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt(),
                text.isEmpty() ? json::value() : ParseJson(text)};
    }
    Reply Post(const QString& path, const QByteArray& body = {}) { return Send("POST", path, body); }
    Reply Get(const QString& path) { return Send("GET", path); }
    Reply Rpc(const QString& id, const QByteArray& payload = {}) { return Post("/rpc/" + id, payload); }

    // Signs in with a device, as whom all that follows is asked. Gives the user's id.
    QString SignIn(const QString& device = "test-device") {
        session = Post("/account/authenticate/device", ToJsonText(Wire::AuthenticateDevice{device, true, {}}))
                      .As<Wire::Session>();
        // Has to be set before the next request, which asks whose token it is.
        token = session.Token;
        return user = Get("/account").As<Wire::Account>().User.Id;
    }
    qint64 Balance(const char* currency) {
        // Throws for a currency that the wallet doesn't list.
        return Post("/meta/economy/wallet").As<MetaGame::Wallet>().Currencies.at(currency);
    }

    QTemporaryDir folder;
    // Declared after the folder, so it is built later and destroyed earlier, while its files still
    // exist.
    std::unique_ptr<LocalServer> server = std::make_unique<LocalServer>(DataFolder{folder.path()});
    MainLoop loop;
    QNetworkAccessManager network;
    Wire::Session session;
    QString token, user;
};

// A web socket that keeps what it hears.
class SocketFixture {
public:
    SocketFixture(ServerFixture& server, const QString& token) : loop(server.loop) {
        // Connected before the socket is opened, so the first message isn't missed.
        QObject::connect(&socket, &QWebSocket::textMessageReceived, &socket,
                         [this](const QString& text) { heard.push_back(FromJsonText<Wire::Envelope>(text.toUtf8())); });
        QNetworkRequest request(QUrl(server.server->Address().socket + "/?online=true&lang=en"));
        request.setRawHeader("Authorization", "Bearer " + token.toUtf8());
        socket.open(request);
    }
    // The next message that nobody has taken yet; an empty one when none comes.
    Wire::Envelope Next() {
        return Take([](const Wire::Envelope&) { return true; });
    }
    // What the server tells unasked stays for whoever waits for it.
    Wire::Envelope Ask(const QByteArray& envelope) {
        socket.sendTextMessage(QString::fromUtf8(envelope));
        // Takes the first message that is neither match data, stream data nor a notification. A
        // greeting not yet taken would fit as well, so take it with Next before asking.
        return Take(
            [](const Wire::Envelope& next) { return !next.MatchData && !next.StreamData && !next.Notification; });
    }
    Wire::Envelope Take(const std::function<bool(const Wire::Envelope&)>& fits) {
        auto found = heard.end();
        // Searches anew on each turn, because new messages may have moved the vector and made
        // older iterators invalid.
        if (!WaitUntil(loop, [&] { return (found = std::ranges::find_if(heard, fits)) != heard.end(); })) return {};
        // Copied before the erase, which destroys the original.
        const auto taken = *found;
        heard.erase(found);
        return taken;
    }

    Wire::Envelope Rpc(const QString& id, const QString& payload = {}) {
        Wire::Envelope request;
        // Always the same id, as answers aren't matched by it. So ask one thing at a time.
        request.Cid = "1";
        request.Rpc = {id, payload};
        return Ask(ToJsonText(request));
    }

    // Belongs to the server fixture, which must outlive this one.
    MainLoop& loop;
    QWebSocket socket;
    std::vector<Wire::Envelope> heard;
};
