// Clubs on the wire, and what they achieved in a season.
#pragma once

#include "ServerCosmetics.h"
#include "ServerSquads.h"

namespace ServerTypes {

// Records for a club with its squad, ground, badge and kits, and for its results and leading
// players over a season. Nothing is calculated here: a Fields method hands the visitor a JSON key
// together with a reference to the member, so one listing fixes the names for whichever visitor is
// passed. Squad and Club refer to each other. This declaration lets Squad point to a Club before
// Club is defined, while Club holds its Squad by value and so has to come after it.
struct Club;

// Equality compares the four floats exactly, with no tolerance, and a NaN makes a rating unequal
// even to itself.
struct AvgRating {
    float def = 0, mid = 0, att = 0, overall = 0;
    bool operator==(const AvgRating&) const = default;
    FIELDS(def, mid, att, overall)
};

// The squad inside a club's record, in the older layout.
struct Squad {
    QString SquadId, ClubId, WorldId, Formation;
    // Shared rather than optional, because Club is still incomplete here and an optional would
    // need its size. Copies of a squad share one club. If the pointer leads back to the club that
    // holds this very squad, the two keep each other alive.
    std::shared_ptr<ServerTypes::Club> Club;
    std::vector<LineupPlayer> Lineup;
    ServerTypes::Tactics Tactics;
    std::vector<RoleEntry> Roles;
    std::optional<ServerTypes::AvgRating> AvgRating;
    template <class V> void Fields(V& v) {
        v("squadId", SquadId), v("clubId", ClubId), v("worldId", WorldId), v("formation", Formation), v("club", Club),
            v("lineup", Lineup), v("tactics", Tactics), v("roles", Roles), v("avgRating", AvgRating);
    }
};

struct HydratedSquad {
    std::optional<ServerTypes::Squad> Squad;
    template <class V> void Fields(V& v) { v("squad", Squad); }
};

struct Stadium {
    // A constant left out of FIELDS, so it is no part of the record: a default Stadium has a null
    // name until other code puts this text there.
    static constexpr char unnamed[] = "Stadium Name";  // what a new club's ground is called
    QString name, seatColour;
    FIELDS(name, seatColour)
};

struct Club {
    QString id, clubUuid, clubId, userId, name;
    bool isBot = false;
    GameServices::Badge badge;
    GameServices::Kit homeKit, awayKit;
    Stadium stadium;
    std::optional<ServerTypes::Squad> Squad;
    Moment CreatedAt = noMoment, UpdatedAt = noMoment;
    template <class V> void Fields(V& v) {
        v("id", id), v("clubUuid", clubUuid), v("clubId", clubId), v("userId", userId), v("name", name),
            v("isBot", isBot), v("badge", badge), v("homeKit", homeKit), v("awayKit", awayKit), v("stadium", stadium),
            v("squad", Squad), v("createdAt", CreatedAt), v("updatedAt", UpdatedAt);
    }
};

struct HydratedClub {
    std::optional<ServerTypes::Club> Club;
    template <class V> void Fields(V& v) { v("club", Club); }
};

struct HydratedClubs {
    std::vector<HydratedClub> Clubs;
    template <class V> void Fields(V& v) { v("clubs", Clubs); }
};

// Clubs stand directly in the list, as {"clubs": [{"id": ...}]}, where HydratedClubs has {"clubs":
// [{"club": {"id": ...}}]}. The outer key is the same, so the caller must know which shape to
// expect.
struct BulkClubs {
    std::vector<Club> Clubs;
    template <class V> void Fields(V& v) { v("clubs", Clubs); }
};

struct ClubHistoryStatInt {
    int playerID = 0, statValue = 0;
    template <class V> void Fields(V& v) { v("playerId", playerID), v("count", statValue); }
};

struct ClubHistoryStatFloat {
    int playerID = 0;
    float statValue = 0;
    template <class V> void Fields(V& v) { v("playerId", playerID), v("averageRating", statValue); }
};

struct SeasonSummary {
    // Optional, so that a season without such a player can be told from a record of player 0 with
    // a count of 0.
    std::optional<ClubHistoryStatInt> mostGoalsStat, mostAssistsStat;
    std::optional<ClubHistoryStatFloat> bestPerformerStat, worstPerformerStat;
    template <class V> void Fields(V& v) {
        v("mostGoals", mostGoalsStat, OmitNull), v("mostAssists", mostAssistsStat, OmitNull),
            v("bestPerformer", bestPerformerStat, OmitNull), v("worstPerformer", worstPerformerStat, OmitNull);
    }
};

struct ClubSeasonSummary {
    std::optional<ServerTypes::SeasonSummary> SeasonSummary;
    template <class V> void Fields(V& v) { v("clubHistoryStats", SeasonSummary, OmitNull); }
};

struct CompetitionSummary {
    // GoalDifference and Points are stored as given: raising GoalsScored from 5 to 6 changes
    // neither.
    int GamesPlayed = 0, GamesDrawn = 0, GamesLost = 0, GamesWon = 0, GoalsConceded = 0, GoalsScored = 0,
        GoalDifference = 0, Points = 0;
    QString Form;
    int Position = 0, LeagueID = 0, ClubID = 0, Division = 0, seasonID = 0, GameWorldID = 0;
    bool InCup = false;
    int HighestStageReached = 0, CupID = 0, TotalAssists = 0, TotalInjuries = 0, CleanSheet = 0, TotalYellowCards = 0,
        TotalRedCards = 0;
    float AverageRating = 0;
    template <class V> void Fields(V& v) {
        v("gamesPlayed", GamesPlayed), v("gamesDrawn", GamesDrawn), v("gamesLost", GamesLost), v("gamesWon", GamesWon),
            v("goalsConceded", GoalsConceded), v("goalsScored", GoalsScored), v("goalsDifference", GoalDifference),
            v("points", Points), v("form", Form, OmitNull), v("position", Position), v("leagueId", LeagueID),
            v("clubId", ClubID), v("division", Division), v("seasonId", seasonID), v("gameworldId", GameWorldID),
            v("inCup", InCup), v("highestStageReached", HighestStageReached), v("cupId", CupID),
            v("totalAssists", TotalAssists), v("totalInjuries", TotalInjuries), v("cleanSheet", CleanSheet),
            v("totalYellowCards", TotalYellowCards), v("totalRedCards", TotalRedCards),
            v("averageRating", AverageRating);
    }
};

struct ClubSummary {
    std::optional<CompetitionSummary> DomesticLeague, DomesticCup, ChampionsCup;
    template <class V> void Fields(V& v) {
        v("domesticLeague", DomesticLeague, OmitNull), v("domesticCup", DomesticCup, OmitNull),
            v("championsCup", ChampionsCup, OmitNull);
    }
};

}  // namespace ServerTypes
