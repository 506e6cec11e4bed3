// The players of the game: from the server into the state, and what a manager does with their own.
#pragma once

#include "ordered_map.h"
#include "task.h"

#include <QString>
#include <optional>

namespace ServerTypes {
struct ContractData;
struct HydratedPlayer;
struct MatchPlayer;
struct Player;
}  // namespace ServerTypes
struct BanMetaData;
struct Injury;
struct Player;
struct PlayerDevelopmentDelta;
struct PlayerHistory;

// Players go by the id of their instance. Every download asks the server, and the state takes what it says. The caller
// gets what came just now; the record to observe is the state's.
class IPlayerRepository {
public:
    using Players = std::vector<std::shared_ptr<Player>>;
    using PlayersById = OrderedMap<int, std::shared_ptr<Player>>;

    virtual ~IPlayerRepository() = default;

    // Nothing after a failure. All players are of the world "vanilla".
    virtual Task<std::shared_ptr<Player>> GetPlayer(int playerId, QString worldId, bool hydrated) = 0;
    // The state's record. Who isn't in it yet is loaded; nothing when that fails.
    virtual Task<std::shared_ptr<Player>> FindPlayer(int playerId) = 0;
    // As the server would make him from an entry of the data packs and the kind of his card.
    virtual Task<std::shared_ptr<Player>> GetPlayerTemplate(int playerDataId, int inceptionType) = 0;
    virtual Task<std::optional<Players>> GetBulkPlayerTemplates(std::vector<std::pair<int, int>> payload) = 0;
    // These fail when the server does.
    virtual Task<std::vector<int>> GetClubsPlayersIds(QString clubId) = 0;
    virtual Task<Players> GetClubsPlayers(QString clubId) = 0;
    virtual Task<Players> GetBulkPlayers(std::vector<int> statsPlayerIds) = 0;

    virtual Players GetBestPlayer(const Players& players, int count) const = 0;  // the best one first
    // Who can't be read is left out. Those of a match don't go into the state.
    virtual PlayersById ConvertPlayersToDict(const std::vector<ServerTypes::Player>& players, int maxCount = -1) = 0;
    virtual PlayersById ConvertPlayersToDict(const std::vector<ServerTypes::MatchPlayer>& players,
                                             int maxCount = -1) = 0;
    virtual ServerTypes::HydratedPlayer HydrateServerPlayer(const ServerTypes::Player& serverPlayer) const = 0;

    // Never fails: after a failure there is one season without figures.
    virtual Task<PlayerHistory> GetHistory(int playerID) = 0;
    // One entry: the state's own injury, brought up to date. Fails for a player whom the state doesn't hold.
    virtual Task<std::vector<std::shared_ptr<Injury>>> GetPlayerInjuries(int playerID) = 0;
    virtual Task<OrderedMap<int, std::shared_ptr<Injury>>> GetPlayersInjuries(std::vector<int> playerIDs) = 0;
    virtual Task<std::vector<BanMetaData>> GetPlayerBans(int playerID) = 0;  // also those that are over
    // The running ban of each who has one.
    virtual Task<std::vector<BanMetaData>> GetPlayersBans(std::vector<int> playerIDs) = 0;
    virtual Task<std::vector<std::shared_ptr<PlayerDevelopmentDelta>>> GetMatchDevelopment(QString clubIDValue,
                                                                                           int fixtureID) = 0;

    // Boosts. Who has too few is offered more first. False when nothing came of it.
    virtual Task<bool> ApplyFitnessBoost(int playerId, int boostAmount) = 0;
    virtual Task<bool> ApplyMoraleBoost(int playerId, int boostAmount) = 0;
    virtual Task<bool> ApplyInjuryBoost(int playerId, int boostAmount) = 0;
    virtual Task<bool> ApplySuspensionBoost(int playerId, int boostAmount) = 0;
    // As many as all of them need. Failures pass on, but for a lack of boosts.
    virtual Task<> ResetPlayersFitness(std::vector<int> playerIds) = 0;
    virtual Task<> ResetPlayersMorale(std::vector<int> playerIds) = 0;
    virtual Task<> ResetPlayersInjuries(std::vector<int> playerIds) = 0;
    virtual Task<> ResetPlayersSuspensions(std::vector<int> playerIds) = 0;

    virtual Task<bool> SellPlayer(int playerId) = 0;
    virtual Task<bool> RenewContract(int playerId) = 0;  // the player has heard why nothing came of it
    virtual Task<std::optional<ServerTypes::ContractData>> PreviewContract(int playerID) = 0;  // nothing on failure

    // The end of careers and contracts. The server decides; the game tells it whose time is over.
    virtual Players GetRetiredPlayers() const = 0;
    virtual Players GetExpiredContractPlayers() const = 0;
    virtual Task<> RetirePlayer(int playerID) = 0;
    virtual Task<> ExpirePlayerContract(int playerID) = 0;
    virtual Task<> RetirePlayers() = 0;
    virtual Task<> ExpirePlayers() = 0;
    virtual Task<> ResolveRetiredPlayers(QString userId, bool updateSquad) = 0;
    virtual Task<> AgeRoster(QString clubId) = 0;
};
