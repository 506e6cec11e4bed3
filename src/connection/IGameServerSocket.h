// A realtime connection to the game server: remote procedures, notifications, streams and live matches.
#pragma once

#include "Session.h"
#include "events.h"
#include "task.h"

// A call made while the socket is still connecting waits until it is open. A socket that has closed stays closed. Its
// events come on the main loop, in the order in which the server sent them.
class IGameServerSocket {
public:
    virtual ~IGameServerSocket() = default;
    virtual bool IsConnected() const = 0;
    virtual bool IsConnecting() const = 0;
    virtual Task<> Connect(Session session, bool appearOnline, std::chrono::seconds timeout) = 0;
    // Calls that are on their way get their replies first.
    virtual Task<> Close() = 0;

    virtual Task<Wire::Rpc> RpcAsync(QString id, QString payload) = 0;
    virtual Task<Wire::Match> JoinMatch(QString matchId) = 0;
    virtual Task<> LeaveMatch(QString matchId) = 0;
    virtual Task<> SendMatchState(QString matchId, qint64 opCode, QString state) = 0;

    Events<> Connected, Closed;
    Events<const std::exception_ptr&> ReceivedError;
    Events<const Wire::Notification&> ReceivedNotification;
    Events<const Wire::StreamData&> ReceivedStreamState;
    Events<const Wire::StreamPresence&> ReceivedStreamPresence;
    Events<const Wire::MatchData&> ReceivedMatchState;
    Events<const Wire::MatchPresence&> ReceivedMatchPresence;
    Events<const Wire::MatchmakerMatched&> ReceivedMatchmakerMatched;
};
