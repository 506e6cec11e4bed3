// The game server's web socket, as Wire.h describes it.
#pragma once

#include "GameServerSettings.h"
#include "IGameServerSocket.h"
#include "main_loop.h"

#include <QWebSocket>

// Keeps one connection to the game server, with its place in life in a single state that the two
// queries read. Calls and their answers are both envelopes, and those still awaited stand in
// replies under a text key. The constructor is private, so other code gets a socket from New as a
// shared_ptr, which shared_from_this needs.
class GameServerSocket : public IGameServerSocket,
                         public TaskOwner,
                         public std::enable_shared_from_this<GameServerSocket> {
public:
    static std::shared_ptr<GameServerSocket> New(MainLoop& loop, const GameServerSettings& server,
                                                 std::chrono::seconds keepAlive);

    // This and IsConnecting are both false in New, Closing and Closed, so two false answers don't
    // tell a fresh socket from a finished one.
    bool IsConnected() const override { return state == State::Connected; }
    bool IsConnecting() const override { return state == State::Connecting; }
    Task<> Connect(Session session, bool appearOnline, std::chrono::seconds timeout) override;
    Task<> Close() override;

    Task<Wire::Rpc> RpcAsync(QString id, QString payload) override;
    Task<Wire::Match> JoinMatch(QString matchId) override;
    Task<> LeaveMatch(QString matchId) override;
    Task<> SendMatchState(QString matchId, qint64 opCode, QString matchState) override;

private:
    enum class State { New, Connecting, Connected, Closing, Closed };

    GameServerSocket(MainLoop& loop, const GameServerSettings& server, std::chrono::seconds keepAlive);
    Task<Wire::Envelope> Request(Wire::Envelope message);
    Task<> KeepAlive();
    // Work that may end this socket's life runs in a step of its own.
    void Later(std::function<void(GameServerSocket&)> work);
    Task<> After(std::chrono::seconds time, std::function<void(GameServerSocket&)> work);
    void Receive(const QString& text);
    void End(std::exception_ptr why);

    MainLoop& loop;
    // A reference, like loop: both objects must outlive the socket, however long a shared_ptr
    // keeps it.
    const GameServerSettings& server;
    const std::chrono::seconds keepAlive;
    QWebSocket web;
    State state = State::New;
    bool answersPings = false;
    int lastCid = 0;
    Answer<> opened, closed;
    OrderedMap<QString, Answer<Wire::Envelope>> replies;  // that somebody waits for
};
