// The game's end of a live match, over a socket of its own.
#pragma once

#include "IGameServerSystem.h"
#include "IRPCService.h"
#include "MatchMessages.h"

class IMatchService {
public:
    virtual ~IMatchService() = default;

    // The socket's events. Who starts to listen while one is open hears from the next one on, and so never half a
    // match.
    Events<> Closed, Connected;
    Events<const std::exception_ptr&> ReceivedError;
    Events<const Wire::MatchmakerMatched&> ReceivedMatchmakerMatched;
    Events<const Wire::MatchData&> ReceivedMatchState;  // a message of MatchMessages.h
    Events<const Wire::MatchPresence&> ReceivedMatchPresence;

    // Finds the fixture's match, opens the socket and joins. With anyMatch the server starts the match if need be, at
    // that minute and with a shoot-out if it is to have one. After a drop the game joins again in the same way.
    virtual Task<std::optional<Wire::Match>> GetAndJoinMatch(int fixtureId, bool anyMatch, int startMatchTime,
                                                             bool penaltiesForced) = 0;
    virtual Task<std::optional<Wire::Match>> JoinEventMatch(QString eventLeaderboardID, QString homeClubID,
                                                            QString awayClubID, int startMatchTime,
                                                            bool fakeOpponent) = 0;
    virtual Task<std::optional<Wire::Match>> JoinMatch(QString matchId) = 0;  // none without a socket

    virtual Task<> SendState(QString matchId, qint64 opCode, QString state) = 0;
    // A failure only goes to the log.
    template <class T>
    Task<> SendMatchStateMessage(QString matchId, ServerTypes::OpCode opCode,
                                 const ServerTypes::MatchMessage<T>& message) {
        return SendMatchStateMessage(std::move(matchId), opCode, message.ToJson());
    }

    virtual bool IsConnected() const = 0;
    virtual bool IsConnecting() const = 0;
    // Times in seconds.
    virtual Task<std::shared_ptr<IGameServerSocket>> Connect(int keepAliveIntervalSec, bool appearOnline,
                                                             int connectionTimeout) = 0;
    virtual Task<Wire::Matches> ListMatches() = 0;
    virtual Task<> LeaveMatch(QString matchId) = 0;
    virtual Task<> Disconnect() = 0;

    // How many frames of that many seconds one tick of the server takes.
    static float ConvertTickServerToLocal(float serverTickRate, float deltaTime) {
        return 1 / serverTickRate / deltaTime;
    }

protected:
    virtual Task<> SendMatchStateMessage(QString matchId, ServerTypes::OpCode opCode, QByteArray json) = 0;
};

// The socket closes with the service.
class MatchService : public IMatchService, public TaskOwner {
public:
    MatchService(IGameServerSystem& gameServer, IRPCService& rpc) : gameServer(gameServer), rpc(rpc) {}

    Task<std::optional<Wire::Match>> GetAndJoinMatch(int fixtureId, bool anyMatch, int startMatchTime,
                                                     bool penaltiesForced) override;
    Task<std::optional<Wire::Match>> JoinEventMatch(QString eventLeaderboardID, QString homeClubID, QString awayClubID,
                                                    int startMatchTime, bool fakeOpponent) override;
    Task<std::optional<Wire::Match>> JoinMatch(QString matchId) override;
    Task<> SendState(QString matchId, qint64 opCode, QString state) override;
    bool IsConnected() const override { return socket && socket->IsConnected(); }
    bool IsConnecting() const override { return socket && socket->IsConnecting(); }
    Task<std::shared_ptr<IGameServerSocket>> Connect(int keepAliveIntervalSec, bool appearOnline,
                                                     int connectionTimeout) override;
    Task<Wire::Matches> ListMatches() override;
    Task<> LeaveMatch(QString matchId) override;
    Task<> Disconnect() override;

protected:
    Task<> SendMatchStateMessage(QString matchId, ServerTypes::OpCode opCode, QByteArray json) override;

private:
    Task<QString> GetMatchId(QString rpcId, QByteArray payload);
    Task<std::optional<Wire::Match>> Join(QString caller, QString rpcId, QByteArray payload);
    void Forward(IGameServerSocket& from);

    IGameServerSystem& gameServer;
    IRPCService& rpc;
    std::shared_ptr<IGameServerSocket> socket;
    int departures = 0;  // who leaves on the way in doesn't arrive
    Subscriptions forwarding;
};
