/*
 * Reads players and changes them on the server, over REST for most calls and by remote procedure
 * for sales and boosts. Sales, boosts for one player and contract renewals go through Once, with a
 * key that names the action and a request id that travels in the body. Boosts for several players
 * go through EvenIfLost without such an id. SellPlayer and GetClubsPlayers turn exceptions into a
 * plain result; the other methods have no catch of their own.
 */
#include "players/PlayerService.h"

#include "Replies.h"
#include "RestReplies.h"

using namespace ServerTypes;

static QString PathOf(int playerId, const char* what) { return "/v2/players/" + QString::number(playerId) + what; }
// A club's id is text and has to pass through PathSegment to fit into a path; a player's number
// needs no such step.
static QString PathOf(const QString& clubId, const char* what) { return "/v2/clubs/" + PathSegment(clubId) + what; }

Task<std::optional<Player>> PlayerService::GetPlayer(int playerId, QString, bool) {
    // The optional goes to the caller as it is, where most other reads use Needed or ListOf to get
    // a plain value.
    return DataOf(http.Get<Player>(PathOf(playerId, "/hydrated")));
}

Task<std::vector<Player>> PlayerService::GetPlayerTemplate(std::vector<PlayerQueryParam> payload) {
    return Needed(DataOf(http.Post<std::vector<Player>>("/v2/templates/query", PlayerQuery{payload})));
}

Task<std::optional<std::vector<Player>>> PlayerService::GetClubsPlayers(QString clubId, bool) {
    try {
        // The await has to stay inside the try, or a failed request would get past the catch. An
        // empty club gives an empty list, not nullopt.
        co_return co_await Needed(DataOf(http.Get<std::vector<Player>>(PathOf(clubId, "/players/hydrated"))));
    } catch (...) {
        Log.Error("Error fetching club players: " + Describe(std::current_exception()));
    }
    co_return std::nullopt;
}

Task<std::vector<Player>> PlayerService::GetBulkPlayers(std::vector<int> statsPlayerIds) {
    return Needed(
        DataOf(http.Post<std::vector<Player>>("/v2/players/bulk/hydrated", {{"playerIds", ToJson(statsPlayerIds)}})));
}

Task<std::vector<PlayerInstanceClubSeasonStatsDTO>> PlayerService::GetHistory(int playerInstanceId, bool) {
    return ListOf(http.Get<std::vector<PlayerInstanceClubSeasonStatsDTO>>(PathOf(playerInstanceId, "/statistics")));
}

Task<PlayerInstanceDevelopmentEventDTO> PlayerService::GetDevelopmentEvents(QString clubId, int fixtureId) {
    HttpQuery query;
    // For -1 the query stays empty; fixture 42 sends matchId=42.
    if (fixtureId != -1) query = {{"matchId", QString::number(fixtureId)}};
    return Needed(DataOf(http.Get<PlayerInstanceDevelopmentEventDTO>(PathOf(clubId, "/matchDevelopment"), query)));
}

Task<std::vector<InjuriesMetaData>> PlayerService::GetPlayerInjuries(int playerID) {
    return ListOf(http.Get<std::vector<InjuriesMetaData>>(PathOf(playerID, "/injuries")));
}

Task<std::vector<BanMetaData>> PlayerService::GetPlayerBan(int playerID) {
    return ListOf(http.Get<std::vector<BanMetaData>>(PathOf(playerID, "/bans")));
}

Task<bool> PlayerService::SellPlayer(int playerId) {
    try {
        // Player 7 gets the key "sale/7". The content of the reply isn't looked at: true means
        // only that nothing was thrown.
        co_await Once<QByteArray>(QString("sale/%1").arg(playerId), [this, playerId](const QString& requestId) {
            const json::object sale{{"playerId", playerId}, {"requestId", ToJson(requestId)}};
            return Read<QByteArray>(rpc.RpcAsync("rpc_quick_sell_player", JsonText(sale)));
        });
        co_return true;
    } catch (...) {
        Log.Error("Selling player failed: " + Describe(std::current_exception()));
    }
    co_return false;
}

Task<PlayerStatusUpdate> PlayerService::Boost(const char* rpcId, int playerId, int count) {
    // Procedure, player and count are all in the key, as in "rpc_use_fitness_boost/7/3", so boosts
    // that differ in one of them have different keys.
    const QString request = QString("%1/%2/%3").arg(rpcId).arg(playerId).arg(count);
    return Once<PlayerStatusUpdate>(request, [this, rpcId, playerId, count](const QString& requestId) {
        const json::object boost{
            {"playerInstanceId", playerId}, {"boostAmount", count}, {"requestId", ToJson(requestId)}};
        return Read<PlayerStatusUpdate>(rpc.RpcAsync(rpcId, JsonText(boost)));
    });
}
// Who has got all that he needs needs nothing when the call comes again.
Task<> PlayerService::Boost(const char* rpcId, const std::vector<int>& playerIds) {
    // The payload is built before this returns and is then owned by the lambda, so the caller's
    // list may go away while the call is under way.
    return EvenIfLost<void>([this, rpcId, payload = Payload("playerIds", playerIds)] {
        return WithoutResult(Read<QByteArray>(rpc.RpcAsync(rpcId, payload)));
    });
}

Task<ContractData> PlayerService::PreviewContract(int playerID) {
    return Needed(DataOf(http.Get<ContractData>(PathOf(playerID, "/previewContract"))));
}

Task<ContractData> PlayerService::RenewContract(int playerId) {
    // The key holds the player alone, as there is nothing else to choose in a renewal.
    return Once<ContractData>(QString("contract/%1").arg(playerId), [this, playerId](const QString& requestId) {
        const json::object extension{{"playerId", playerId}, {"requestId", ToJson(requestId)}};
        return Needed(DataOf(http.Post<ContractData>("/v2/extendPlayerContract", extension)));
    });
}

// The server wants the club's id under this name.
Task<> PlayerService::AgeRoster(QString clubId) {
    return WithoutResult(http.Post<AnyReply>("/v2/ageUserRoster", {{"userId", ToJson(clubId)}}));
}

Task<> PlayerService::RetirePlayer(int playerID) {
    // Sent directly, with neither a key nor a request id, like the calls around it that age,
    // expire and resolve.
    return WithoutResult(http.Post<AnyReply>("/v2/retirePlayer", {{"playerId", playerID}}));
}

Task<> PlayerService::ExpirePlayerContract(int playerID) {
    return WithoutResult(http.Post<AnyReply>("/v2/expirePlayerContract", {{"playerId", playerID}}));
}

Task<> PlayerService::ResolveRetiredPlayers(QString userId) {
    return WithoutResult(http.Post<AnyReply>("/v2/resolveRetiredPlayers", {{"userId", ToJson(userId)}}));
}
