// Turn what the server says of players into the game's records, most of them in the state.
#pragma once

#include "ServerPlayers.h"
#include "players/PlayerState.h"

// The server names an injury by two codes, and not always in the same order: 11 to 33 is its kind, 1 to 3 its severity.
void SetInjury(Injury& injury, bool isInjured, int oneCode, int otherCode, Moment expiry);

struct PlayerDataMapper {
    PlayerState& state;
    // The state keeps this record of a player whom it meets for the first time, and merges it into its own otherwise.
    std::shared_ptr<Player> Populate(const ServerTypes::Player& player) const;
};

struct PlayerHistoryDataMapper {
    static PlayerHistory Populate(const std::vector<ServerTypes::PlayerInstanceClubSeasonStatsDTO>& playerHistory);
};

struct InjuriesDataMapper {
    PlayerState& state;
    const Clock& clock;
    // The state's player, if there is one. Without a record his injury stays as it was.
    std::shared_ptr<Player> Populate(const std::vector<ServerTypes::InjuriesMetaData>& injuries, int playerID) const;
};

struct BansDataMapper {
    PlayerState& state;
    const Clock& clock;
    std::vector<BanMetaData> Populate(const std::vector<ServerTypes::BanMetaData>& bans, int playerID) const;
};

struct ContractDataMapper {
    PlayerState& state;
    // The contract of the state's player, or nothing.
    Contract* Populate(const ServerTypes::ContractData& contract, int playerID) const;
};

struct PlayerDevelopmentDataMapper {
    PlayerState& state;
    std::vector<std::shared_ptr<PlayerDevelopmentDelta>> Populate(
        const ServerTypes::PlayerInstanceDevelopmentEventDTO& development, int fixtureID) const;
};
