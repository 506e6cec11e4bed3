// Bring what the match server tells into the live match.
#pragma once

#include "MatchMessages.h"
#include "clubs/ClubDataMappers.h"
#include "match/MatchState.h"
#include "players/PlayerState.h"

// Reads the player state but never writes to it: names from the data pack are applied to the
// player converted from the message.
class MatchStartDataMapper {
public:
    MatchStartDataMapper(MatchStateData& match, const ClubState& clubs, const PlayerState& players)
        : match(match), squads(clubs), players(players) {}
    void Populate(const ServerTypes::StartMessage& from, const QString& usersClubId);

private:
    void PopulateTeam(MatchTeamData& to, const QString& clubId, const ServerTypes::SquadV2& squad, int subsRemaining);

    MatchStateData& match;
    ClubSquadDataMapper squads;
    const PlayerState& players;
};

// Makes no line-up entries. Which player a figure goes to depends on the order in which the start
// mapper added them.
class MatchStatsDataMapper {
public:
    explicit MatchStatsDataMapper(MatchStateData& match) : match(match) {}
    void Populate(const ServerTypes::StatsMessage& from);

private:
    MatchStateData& match;
};

class MatchHalfTimeDataMapper {
public:
    explicit MatchHalfTimeDataMapper(MatchStateData& match) : match(match) {}
    void Populate(const ServerTypes::HalfTimeMessage& from);

private:
    MatchStateData& match;
};

// Sets the status, the pausing club and the countdown. TacticsPauseState and UsersRemainingPauses
// are not its concern; the start mapper and the answer to a pause request set those.
class MatchTacticsPauseDataMapper {
public:
    explicit MatchTacticsPauseDataMapper(MatchStateData& match) : match(match) {}
    void Populate(const ServerTypes::TacticsPauseMessage& from);

private:
    MatchStateData& match;
};
