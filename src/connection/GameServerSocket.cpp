/*
 * Keeps one web socket to the game server, with its state going from New over Connecting and
 * Connected to Closing and Closed. Signals of Qt are posted to the main loop and reach Receive or
 * End there. Receive gives a message with a Cid to the Request that waits for it and raises an
 * event for others. Connect has to come first; Request and SendMatchState wait while it is under
 * way. However the connection ends, End settles everyone who still waits.
 */
#include "GameServerSocket.h"

#include "ServerError.h"
#include "ServerLink.h"

#include <QUrlQuery>

using namespace std::chrono_literals;

// Limits the wait for a reply and, in Close, the wait for the server's goodbye.
static constexpr auto sendTimeout = 10s;

static ServerError RefusalOf(const Wire::SocketError& error) {
    return ServerError(error.Message, error.Status, error.Code);
}

std::shared_ptr<GameServerSocket> GameServerSocket::New(MainLoop& loop, const GameServerSettings& server,
                                                        std::chrono::seconds keepAlive) {
    // The deleter ends the tasks while the socket is still whole; in the destructor of a base the
    // members would be gone already.
    return {new GameServerSocket(loop, server, keepAlive), [](GameServerSocket* socket) {
                socket->EndTasks();
                delete socket;
            }};
}

GameServerSocket::GameServerSocket(MainLoop& loop, const GameServerSettings& server, std::chrono::seconds keepAlive)
    : loop(loop), server(server), keepAlive(keepAlive) {
    web.setMaxAllowedIncomingMessageSize(Wire::LargestMessage);
    web.setMaxAllowedIncomingFrameSize(Wire::LargestMessage);  // or a part of one could fill the memory
    // Posted, not handled inside the signal: a listener may let go of the last pointer to this
    // object, and web would be destroyed while it is still emitting.
    QObject::connect(&web, &QWebSocket::textMessageReceived, &web,
                     [this](const QString& text) { Later([text](GameServerSocket& self) { self.Receive(text); }); });
    QObject::connect(&web, &QWebSocket::pong, &web, [this] { answersPings = true; });
    // Connected to two signals, which may both come for one break. The second End finds the state
    // Closed and does nothing.
    const auto end = [this] {
        const QString reason = web.closeReason().isEmpty() ? web.errorString() : web.closeReason();
        Later([reason](GameServerSocket& self) {
            self.End(std::make_exception_ptr(ConnectionError(reason.toStdString())));
        });
    };
    QObject::connect(&web, &QWebSocket::disconnected, &web, end);
#if QT_VERSION < QT_VERSION_CHECK(6, 5, 0)
    QObject::connect(&web, qOverload<QAbstractSocket::SocketError>(&QWebSocket::error), &web, end);
#else
    QObject::connect(&web, &QWebSocket::errorOccurred, &web, end);
#endif
}

void GameServerSocket::Later(std::function<void(GameServerSocket&)> work) {
    // The weak pointer lets queued work lapse with the socket. Once locked, it keeps the socket
    // alive until the work is done, whatever the listeners release.
    loop.Post([socket = weak_from_this(), work = std::move(work)] {
        if (const auto self = socket.lock()) work(*self);
    });
}

Task<> GameServerSocket::After(std::chrono::seconds time, std::function<void(GameServerSocket&)> work) {
    co_await loop.Delay(time);
    // Posted rather than called, since the work may finish the very method whose TaskBag holds
    // this task.
    Later(std::move(work));
}

Task<> GameServerSocket::Connect(Session session, bool appearOnline, std::chrono::seconds timeout) {
    QUrl address = server.socketAddress;
    address.setQuery(QUrlQuery{{"online", appearOnline ? "true" : "false"}, {"lang", "en"}});
    QNetworkRequest request(address);
    request.setRawHeader("Authorization", "Bearer " + session.Token().toUtf8());
    // Set before opening, because Receive accepts Ready, and End fails opened, only in this state.
    state = State::Connecting;
    web.open(request);

    TaskBag limit;
    After(timeout, [](auto& self) {
        if (self.IsConnecting()) self.End(std::make_exception_ptr(TimedOut()));
    }).Detach(limit);
    // Given when the server's Ready arrives, not when the web socket itself is open.
    co_await opened;
}

// With keepAlive at 20 s and a line that breaks at second 5, after the first pong, the ping at 20
// stays unanswered and the end comes at 40. A break is thus noticed within two intervals.
Task<> GameServerSocket::KeepAlive() {
    while (state == State::Connected) {
        answersPings = false;
        web.ping();
        co_await loop.Delay(keepAlive);
        if (answersPings) continue;
        Later([](auto& self) {
            self.End(std::make_exception_ptr(ConnectionError("The game server gives no sign of life.")));
        });
        break;
    }
}

Task<> GameServerSocket::Close() {
    // Nothing was opened, so nothing would ever give closed.
    if (state == State::New) co_return;
    if (state == State::Connecting)
        Later([](auto& self) { self.End(std::make_exception_ptr(ConnectionError("The socket was closed."))); });
    if (state == State::Connected) {
        // Set before the wait, so that no new request gets in while the old ones still receive
        // their replies.
        state = State::Closing;
        // Bounded, as each Request gives up after sendTimeout and removes its entry.
        if (!replies.empty()) co_await loop.Until([this] { return replies.empty(); });
        web.close();
    }
    TaskBag limit;
    // If the server doesn't answer the goodbye, the socket is cut off. From Closing, End raises no
    // ReceivedError, so it needs no reason.
    After(sendTimeout, [](auto& self) { self.End(nullptr); }).Detach(limit);
    co_await closed;
}

void GameServerSocket::End(std::exception_ptr why) {
    if (state == State::Closed) return;
    const auto before = std::exchange(state, State::Closed);
    web.abort();
    if (before == State::Connecting) opened.Fail(why);
    // The map is emptied first, because a Request that resumes erases its own entry, which would
    // upset a loop over the same map.
    for (const auto& [cid, reply] : std::exchange(replies, {})) reply.Fail(why);
    // Only a break of an open connection is an error for listeners. One that was closed on request
    // raises just Closed, and a failed Connect tells its caller by the exception.
    if (before == State::Connected) ReceivedError.Raise(why);
    if (before != State::Connecting) Closed.Raise();
    closed.Give();
}

Task<Wire::Envelope> GameServerSocket::Request(Wire::Envelope message) {
    if (IsConnecting()) co_await opened;
    if (!IsConnected()) throw ConnectionError("The socket is closed.");
    // Never empty, which is how Receive tells a reply from an event. Numbers aren't used twice, so
    // a late reply can't reach another request.
    message.Cid = QString::number(++lastCid);
    const Answer<Wire::Envelope> answer;
    // Entered before sending, so that the reply finds it.
    replies.Set(message.Cid, answer);
    web.sendTextMessage(QString::fromUtf8(ToJsonText(message)));

    TaskBag limit;
    After(sendTimeout, [answer](auto&) { answer.Fail(std::make_exception_ptr(TimedOut())); }).Detach(limit);
    // Held back until the entry is erased, which has to happen on success and failure alike: Close
    // waits for an empty map.
    std::exception_ptr failure;
    Wire::Envelope reply;
    try {
        reply = co_await answer;
    } catch (...) {
        failure = std::current_exception();
    }
    replies.erase(message.Cid);
    if (failure) std::rethrow_exception(failure);
    if (reply.Error) throw RefusalOf(*reply.Error);
    co_return reply;
}

Task<Wire::Rpc> GameServerSocket::RpcAsync(QString id, QString payload) {
    Wire::Envelope request;
    request.Rpc = {id, payload};
    // A reply without a result counts as an empty payload, while JoinMatch below takes a missing
    // match for an error.
    co_return (co_await Request(std::move(request))).Rpc.value_or(Wire::Rpc{id, {}});
}
Task<Wire::Match> GameServerSocket::JoinMatch(QString matchId) {
    Wire::Envelope request;
    request.MatchJoin = {matchId};
    const auto reply = co_await Request(std::move(request));
    if (!reply.Match) throw JsonError("the game server's reply holds no match");
    co_return *reply.Match;
}
Task<> GameServerSocket::LeaveMatch(QString matchId) {
    Wire::Envelope request;
    request.MatchLeave = {matchId};
    co_await Request(std::move(request));
}
Task<> GameServerSocket::SendMatchState(QString matchId, qint64 opCode, QString matchState) {
    // Sent without a Cid, so no reply is awaited: the end of this task says only that the message
    // was handed to the web socket.
    if (IsConnecting()) co_await opened;
    if (!IsConnected()) throw ConnectionError("The socket is closed.");
    Wire::Envelope message;
    message.MatchData = {matchId, opCode, matchState, {}};
    web.sendTextMessage(QString::fromUtf8(ToJsonText(message)));
}

void GameServerSocket::Receive(const QString& text) {
    Wire::Envelope message;
    try {
        message = FromJsonText<Wire::Envelope>(text.toUtf8());
    } catch (const JsonError&) {
        // Unreadable text is reported, and the connection stays open.
        return ReceivedError.Raise(std::current_exception());
    }
    if (!message.Cid.isEmpty()) {
        // Works on a copy, because Give may resume the Request that erases the entry. Where the
        // Request has given up already, the reply is dropped.
        if (const auto* reply = replies.Find(message.Cid)) Answer(*reply).Give(std::move(message));
    } else if (message.Ready && IsConnecting()) {
        // Comes before the event and opened, so that whoever they wake finds the socket connected
        // and can send at once.
        state = State::Connected;
        Connected.Raise();
        KeepAlive().Detach();
        opened.Give();
    } else if (message.Error) {
        const auto error = std::make_exception_ptr(RefusalOf(*message.Error));
        // Before Ready an error means that the server won't have this session, so Connect fails
        // with it. Later it leaves the connection as it is.
        if (IsConnecting())
            End(error);
        else
            ReceivedError.Raise(error);
    } else if (message.Notification) {
        ReceivedNotification.Raise(*message.Notification);
    } else if (message.StreamData) {
        ReceivedStreamState.Raise(*message.StreamData);
    } else if (message.StreamPresence) {
        ReceivedStreamPresence.Raise(*message.StreamPresence);
    } else if (message.MatchData) {
        ReceivedMatchState.Raise(*message.MatchData);
    } else if (message.MatchPresence) {
        ReceivedMatchPresence.Raise(*message.MatchPresence);
    } else if (message.Matchmaker) {
        ReceivedMatchmakerMatched.Raise(*message.Matchmaker);
    }
}
