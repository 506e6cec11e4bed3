/*
 * Finds a live match by remote call, opens a socket, joins over it and carries messages until the
 * player leaves. Both ways in run through Join(), which gets the match id, connects and joins, in
 * that order. One socket member is shared by all of this and can be replaced or cleared while a
 * call waits, so calls work on a copy of the pointer. A count of departures stops a join that was
 * given up before its socket was opened.
 */
#include "match/MatchService.h"

#include "Replies.h"

using namespace ServerTypes;
using std::chrono::seconds;

// A failure is logged here and thrown on, so Join() ends before it opens a socket.
Task<QString> MatchService::GetMatchId(QString rpcId, QByteArray payload) {
    try {
        const auto reply = co_await Read<MatchCreateReponse>(rpc.RpcAsync(rpcId, payload));
        Log.Info(reply.matchId);
        co_return reply.matchId;
    } catch (...) {
        Log.Error(Describe(std::current_exception()));
        throw;
    }
}

Task<std::optional<Wire::Match>> MatchService::Join(QString caller, QString rpcId, QByteArray payload) {
    const int before = departures;
    const QString matchId = co_await GetMatchId(rpcId, payload);
    // If the count was 3 at the start and Disconnect() made it 4 while the id was on its way, the
    // join ends here. Otherwise a socket would open for a match the player has left.
    if (departures != before) throw std::runtime_error("the match was left meanwhile");
    Log.Info(caller + "() - matchId: " + matchId);
    co_await Connect(5, true, 15);
    // Looks the socket up again, so if Disconnect() has cleared it since, the result is none.
    auto match = co_await JoinMatch(matchId);
    Log.Info(caller + "() - match: " + ToJsonText(match));
    co_return match;
}

Task<std::optional<Wire::Match>> MatchService::GetAndJoinMatch(int fixtureId, bool anyMatch, int startMatchTime,
                                                               bool penaltiesForced) {
    // Without anyMatch nothing but the fixture is sent: the start minute and the shoot-out are
    // ignored.
    if (!anyMatch) return Join("GetAndJoinMatch", "rpcJoinMatch", ToJsonText(JoinMatchPayload{fixtureId}));
    const JoinOrCreateMatchPayload match{
        .fixtureId = fixtureId, .startMatchTime = startMatchTime, .penaltiesForced = penaltiesForced};
    return Join("GetAndJoinMatch", "rpcJoinOrCreateMatch", ToJsonText(match));
}

Task<std::optional<Wire::Match>> MatchService::JoinEventMatch(QString eventLeaderboardID, QString homeClubID,
                                                              QString awayClubID, int startMatchTime,
                                                              bool fakeOpponent) {
    const JoinEventMatchPayload match{eventLeaderboardID, homeClubID, awayClubID, startMatchTime, fakeOpponent};
    return Join("JoinEventMatch", "rpcJoinMatchEvent", ToJsonText(match));
}

// In each of these the socket lives until the call is over, whatever becomes of the service's own.

Task<std::shared_ptr<IGameServerSocket>> MatchService::Connect(int keepAliveIntervalSec, bool appearOnline,
                                                               int connectionTimeout) {
    // A second call opens nothing and ignores its arguments. The socket it gives back may still be
    // connecting.
    if (IsConnected() || IsConnecting()) {
        Log.Error("Socket is already connected or connecting.");
        co_return socket;
    }
    // Stored before the connection is made, so that IsConnecting() can see it and Disconnect() can
    // close it. The local copy keeps it alive if the member is cleared during the wait.
    const auto next = socket = gameServer.Client().NewSocket(seconds(keepAliveIntervalSec));
    // Has to come before Connect(), or events raised while connecting would be missed.
    Forward(*next);
    co_await next->Connect(gameServer.CurrentSession(), appearOnline, seconds(connectionTimeout));
    co_return next;
}

void MatchService::Forward(IGameServerSocket& from) {
    // Relays one event, whatever its argument types. The listeners are taken with ToPresent() when
    // the relay is set up, not at each raise.
    const auto forward = [this]<class... V>(const Events<V...>& event, const Events<V...>& to) {
        forwarding += event.Subscribe([present = to.ToPresent()](V... values) { present.Raise(values...); });
    };
    // Drops the previous socket's relays first; otherwise its late events would mix with the new
    // one's.
    forwarding.Clear();
    forward(from.Closed, Closed);
    forward(from.Connected, Connected);
    forward(from.ReceivedError, ReceivedError);
    forward(from.ReceivedMatchmakerMatched, ReceivedMatchmakerMatched);
    forward(from.ReceivedMatchState, ReceivedMatchState);
    forward(from.ReceivedMatchPresence, ReceivedMatchPresence);
}

Task<std::optional<Wire::Match>> MatchService::JoinMatch(QString matchId) {
    const auto over = socket;
    if (!over) co_return std::nullopt;
    co_return co_await over->JoinMatch(matchId);
}

// Does nothing without a socket, but a failed send reaches the caller, unlike in
// SendMatchStateMessage().
Task<> MatchService::SendState(QString matchId, qint64 opCode, QString state) {
    const auto over = socket;
    if (over) co_await over->SendMatchState(matchId, opCode, state);
}

Task<> MatchService::SendMatchStateMessage(QString matchId, OpCode opCode, QByteArray json) {
    const auto over = socket;
    Log.Info("SendMatchStateMessage() - " + EnumName(opCode) + ": " + json);
    try {
        // Thrown inside the try, so a missing socket ends in the log just as a failed send does.
        if (!over) throw std::runtime_error("there is no socket");
        co_await over->SendMatchState(matchId, static_cast<qint64>(opCode), QString::fromUtf8(json));
    } catch (const std::exception& error) {
        Log.Error(QString("Error while sending match state: ") + error.what());
    }
}

Task<Wire::Matches> MatchService::ListMatches() {
    return gameServer.Client().ListMatches(gameServer.CurrentSession(), 2, 10, 10);
}

// Leaves the match but keeps the socket; closing it is up to Disconnect().
Task<> MatchService::LeaveMatch(QString matchId) {
    const auto over = socket;
    if (!over) {
        Log.Warn("LeaveMatch failed: Socket is NULL");
        co_return;
    }
    if (over->IsConnected() || over->IsConnecting()) co_await over->LeaveMatch(matchId);
    Log.Info("Match Left: " + matchId);
}

Task<> MatchService::Disconnect() {
    // Counted before the check for a socket, because a join still waiting for its match id has
    // none yet and must be stopped too.
    ++departures;
    const auto closing = socket;
    if (!closing) {
        Log.Warn("Disconnect failed: Socket is NULL");
        co_return;
    }
    // A socket that is neither connected nor connecting isn't closed again, just let go.
    if (closing->IsConnected() || closing->IsConnecting()) co_await closing->Close();
    // The next match may have opened its own meanwhile.
    if (socket == closing) socket.reset();
}
