// Bring the server's records of clubs and squads into the state, and the player's squad into the form that is saved.
#pragma once

#include "clubs/ClubState.h"

class ClubDataMapper {
public:
    ClubDataMapper(ClubState& clubs, const Clock& clock) : clubs(clubs), clock(clock) {}
    // Stores the club. A computer's gets its name and looks here; a manager's keeps those that it has.
    std::shared_ptr<ClubData> Populate(const ServerTypes::Club& from);

private:
    ClubState& clubs;
    const Clock& clock;
};

class ClubSquadDataMapper {
public:
    explicit ClubSquadDataMapper(const ClubState& clubs) : clubs(clubs) {}
    // The club's squad brought up to date, or a new one, which isn't stored yet.
    std::shared_ptr<Squad> Populate(const ServerTypes::SquadV2& from, const QString& clubId);

private:
    const ClubState& clubs;
};

class ServerSquadV2BaseDataMapper {
public:
    ServerTypes::SquadV2Base Populate(const Squad& from) const;
};

// Both give nothing, and a line in the log, for a club that the state doesn't hold.
class ClubSummaryDataMapper {
public:
    explicit ClubSummaryDataMapper(ClubState& clubs) : clubs(clubs) {}
    std::shared_ptr<ClubData> Populate(const ServerTypes::ClubSummary& from, const QString& clubId);

private:
    ClubState& clubs;
};

class ClubSeasonSummaryDataMapper {
public:
    explicit ClubSeasonSummaryDataMapper(ClubState& clubs) : clubs(clubs) {}
    // Filed under the club's current season.
    std::shared_ptr<ClubSeasonSummary> Populate(const ServerTypes::ClubSeasonSummary& from, const QString& clubId);

private:
    ClubState& clubs;
};
