// The players on the server: who they are, how they are, and what a club does with them.
#pragma once

#include "IRPCService.h"
#include "LostAnswer.h"
#include "ServerPlayers.h"
#include "http/IHTTPService.h"

// What the rest of the game can ask about players and do with them. Each call gives a task, and
// its result or failure shows when that is awaited. Unless a comment here promises a value after a
// failure, a caller should be ready for an exception.
class IPlayerService {
public:
    virtual ~IPlayerService() = default;

    // Players always come with all their data, whatever "hydrated" says.
    virtual Task<std::optional<ServerTypes::Player>> GetPlayer(int playerId, QString worldId, bool hydrated) = 0;
    // The queries go out together in one request.
    virtual Task<std::vector<ServerTypes::Player>> GetPlayerTemplate(
        std::vector<ServerTypes::PlayerQueryParam> payload) = 0;
    // Nothing after any failure.
    virtual Task<std::optional<std::vector<ServerTypes::Player>>> GetClubsPlayers(QString clubId, bool hydrated) = 0;
    // One request for all the ids, which spares a GetPlayer for each.
    virtual Task<std::vector<ServerTypes::Player>> GetBulkPlayers(std::vector<int> statsPlayerIds) = 0;
    // The statistics come whole: "hydrated" has no effect here either.
    virtual Task<std::vector<ServerTypes::PlayerInstanceClubSeasonStatsDTO>> GetHistory(int playerInstanceId,
                                                                                        bool hydrated) = 0;
    // What the players learned in a match; in the last one for -1.
    virtual Task<ServerTypes::PlayerInstanceDevelopmentEventDTO> GetDevelopmentEvents(QString clubId,
                                                                                      int fixtureId) = 0;
    virtual Task<std::vector<ServerTypes::InjuriesMetaData>> GetPlayerInjuries(int playerID) = 0;
    virtual Task<std::vector<ServerTypes::BanMetaData>> GetPlayerBan(int playerID) = 0;

    // False after any failure.
    virtual Task<bool> SellPlayer(int playerId) = 0;

    // Boosts for one player, paid from the wallet. Too few fail with "insufficient currency".
    virtual Task<ServerTypes::PlayerStatusUpdate> ApplyFitnessBoost(int playerId, int numberOfBoosts) = 0;
    // Works as the fitness boost does; only the procedure on the server differs.
    virtual Task<ServerTypes::PlayerStatusUpdate> ApplyMoraleBoost(int playerId, int numberOfBoosts) = 0;
    virtual Task<ServerTypes::PlayerStatusUpdate> ApplyInjuryBoost(int playerId, int numberOfBoosts) = 0;
    // The server's procedure calls this one "disciplinary", so look for that word there.
    virtual Task<ServerTypes::PlayerStatusUpdate> ApplySuspensionBoost(int playerId, int numberOfBoosts) = 0;
    // As many boosts as all of them need.
    virtual Task<> ApplyFitnessBoostPlayers(std::vector<int> playerIds) = 0;
    // No count is sent with the ids, unlike the boosts for one player.
    virtual Task<> ApplyMoraleBoostPlayers(std::vector<int> playerIds) = 0;
    virtual Task<> ApplyInjuryBoostPlayers(std::vector<int> playerIds) = 0;
    virtual Task<> ApplySuspensionBoostPlayers(std::vector<int> playerIds) = 0;

    virtual Task<ServerTypes::ContractData> PreviewContract(int playerID) = 0;  // what renewing it would give
    // Changes the contract, where the preview only reads. It carries a request id for that reason.
    virtual Task<ServerTypes::ContractData> RenewContract(int playerId) = 0;

    virtual Task<> AgeRoster(QString clubId) = 0;
    virtual Task<> RetirePlayer(int playerID) = 0;
    virtual Task<> ExpirePlayerContract(int playerID) = 0;
    // Takes no player ids, so which players it concerns is left to the server.
    virtual Task<> ResolveRetiredPlayers(QString userId) = 0;
};

// Keeps no player data of its own: what it returns comes from the server's reply to that call. The
// short overrides below only choose a procedure name, and the two private Boost overloads do the
// sending.
class PlayerService : public IPlayerService, public SendsOnce {
    using Update = Task<ServerTypes::PlayerStatusUpdate>;

public:
    // Both services are held by reference and have to outlive this object and its running tasks.
    PlayerService(IHTTPService& http, IRPCService& rpc) : http(http), rpc(rpc) {}
    Task<std::optional<ServerTypes::Player>> GetPlayer(int playerId, QString worldId, bool hydrated) override;
    Task<std::vector<ServerTypes::Player>> GetPlayerTemplate(
        std::vector<ServerTypes::PlayerQueryParam> payload) override;
    // The id comes by value because the method is a coroutine: its frame keeps a copy that lasts
    // across the await.
    Task<std::optional<std::vector<ServerTypes::Player>>> GetClubsPlayers(QString clubId, bool hydrated) override;
    Task<std::vector<ServerTypes::Player>> GetBulkPlayers(std::vector<int> statsPlayerIds) override;
    Task<std::vector<ServerTypes::PlayerInstanceClubSeasonStatsDTO>> GetHistory(int playerInstanceId,
                                                                                bool hydrated) override;
    Task<ServerTypes::PlayerInstanceDevelopmentEventDTO> GetDevelopmentEvents(QString clubId, int fixtureId) override;
    Task<std::vector<ServerTypes::InjuriesMetaData>> GetPlayerInjuries(int playerID) override;
    Task<std::vector<ServerTypes::BanMetaData>> GetPlayerBan(int playerID) override;
    Task<bool> SellPlayer(int playerId) override;

    // The four boosts for one player differ only in the procedure's name. The count goes to the
    // server as it is, with no check for zero or less.
    Update ApplyFitnessBoost(int playerId, int count) override {
        return Boost("rpc_use_fitness_boost", playerId, count);
    }
    Update ApplyMoraleBoost(int playerId, int count) override { return Boost("rpc_use_morale_boost", playerId, count); }
    Update ApplyInjuryBoost(int playerId, int count) override { return Boost("rpc_use_injury_boost", playerId, count); }
    Update ApplySuspensionBoost(int playerId, int count) override {
        return Boost("rpc_use_disciplinary_boost", playerId, count);
    }
    // These pick the overload that takes a list. The ids die when the override returns, so Boost
    // must have copied what it needs by then.
    Task<> ApplyFitnessBoostPlayers(std::vector<int> ids) override { return Boost("rpc_reset_players_fitness", ids); }
    Task<> ApplyMoraleBoostPlayers(std::vector<int> ids) override { return Boost("rpc_reset_players_morale", ids); }
    Task<> ApplyInjuryBoostPlayers(std::vector<int> ids) override { return Boost("rpc_reset_players_injuries", ids); }
    Task<> ApplySuspensionBoostPlayers(std::vector<int> ids) override {
        return Boost("rpc_reset_players_suspensions", ids);
    }

    Task<ServerTypes::ContractData> PreviewContract(int playerID) override;
    Task<ServerTypes::ContractData> RenewContract(int playerId) override;
    Task<> AgeRoster(QString clubId) override;
    Task<> RetirePlayer(int playerID) override;
    Task<> ExpirePlayerContract(int playerID) override;
    Task<> ResolveRetiredPlayers(QString userId) override;

private:
    // The lambda inside keeps the pointer and not the text, so the procedure's name must outlive
    // the task. String literals do.
    Update Boost(const char* rpcId, int playerId, int count);
    // Must stay a plain function that builds its payload at once: as a coroutine it would hold a
    // reference to a list that is already gone.
    Task<> Boost(const char* rpcId, const std::vector<int>& playerIds);

    IHTTPService& http;
    IRPCService& rpc;
};
