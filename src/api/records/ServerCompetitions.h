// Where a club plays, on the wire: game world, seasons, leagues and cups.
#pragma once

#include "SeasonStatus.h"
#include "ServerMatches.h"

namespace ServerTypes {

// Records for the game world and season a club belongs to, its standing in league and cups, the
// tables and knockout ties, and the players' figures in them. They form trees of plain values: a
// response record wraps a list or an optional, whose elements pass their own members on through
// Fields. Several shapes share a key, such as "championsCup" or "clubId", so the record chosen by
// the caller decides how the data is understood. Records of player figures inherit the common part
// and add the id of their league or cup.
struct GameWorldSeasonData {
    // Status is a bare number here, whereas Season passes its status by name. The default 0
    // matches no SeasonStatus, whose values run from Scheduled = 1 to Completed = 3.
    int SeasonNumber = 0, Status = 0, GameworldId = 0;
    template <class V> void Fields(V& v) {
        v("seasonNumber", SeasonNumber), v("status", Status), v("gameworldId", GameworldId);
    }
};

struct GameWorld {
    int LeagueClubId = 0, LeagueId = 0, GameworldId = 0, SeasonId = 0;
    // This part has no id of its own; the season's id stands beside it in SeasonId.
    GameWorldSeasonData Season;
    template <class V> void Fields(V& v) {
        v("leagueClubId", LeagueClubId), v("leagueId", LeagueId), v("gameworldId", GameworldId),
            v("seasonId", SeasonId), v("season", Season);
    }
};

struct Season {
    int Id = 0;
    // Set explicitly, since a zeroed value would be 0, which has no name to pass with ByName.
    SeasonStatus Status = SeasonStatus::Scheduled;
    int SeasonNumber = 0, GameWorldId = 0;
    template <class V> void Fields(V& v) {
        v("id", Id), v("status", Status, ByName), v("seasonNumber", SeasonNumber), v("gameworldId", GameWorldId);
    }
};

struct HydratedSeason {
    std::optional<ServerTypes::Season> Season;
    template <class V> void Fields(V& v) { v("season", Season); }
};

struct DomesticLeague {
    int LeagueId = 0, Division = 0, Points = 0, Position = 0;
    QString Form;
    template <class V> void Fields(V& v) {
        v("leagueId", LeagueId), v("division", Division), v("points", Points), v("position", Position), v("form", Form);
    }
};

struct DomesticCup {
    int CupId = 0, HighestStageReached = 0;
    QString Form;
    template <class V> void Fields(V& v) {
        v("cupId", CupId), v("highestStageReached", HighestStageReached), v("form", Form);
    }
};

struct ChampionsCup {
    int championsCupId = 0, currentStage = 0, groupId = 0;
    QString Form;
    int knockoutId = 0;
    template <class V> void Fields(V& v) {
        v("championsCupId", championsCupId), v("currentStage", currentStage), v("groupId", groupId), v("form", Form),
            v("knockoutId", knockoutId);
    }
};

struct Competitions {
    QString overallForm;
    std::optional<DomesticLeague> domesticLeague;
    std::optional<DomesticCup> domesticCup;
    std::optional<ChampionsCup> championsCup;
    // The league and the domestic cup are passed without OmitNull, so of the three competitions
    // just the Champions Cup is marked as one that may be left out.
    template <class V> void Fields(V& v) {
        v("overallForm", overallForm), v("domesticLeague", domesticLeague), v("domesticCup", domesticCup),
            v("championsCup", championsCup, OmitNull);
    }
};

struct TopChampionsCup {
    int championsCupId = 0, currentStage = 0;
    std::vector<int> groupIds;
    int knockoutId = 0;
    FIELDS(championsCupId, currentStage, groupIds, knockoutId)
};

struct HydratedTopChampionsCup {
    std::optional<TopChampionsCup> topChampionsCup;
    // The key is "championsCup", as in Competitions, but the content differs: this cup has a list
    // under groupIds where ChampionsCup has a single groupId.
    template <class V> void Fields(V& v) { v("championsCup", topChampionsCup); }
};

struct LeagueStandingsClub {
    int LeagueClubId = 0;
    QString ClubId;
    bool IsBot = false;
    int GameworldId = 0;
    // The number goes out as "id" and the text as "clubUuid". In LeagueStanding the number goes
    // under "clubId" instead, so a row for league club 42 has "clubId": 42 and its nested club
    // "id": 42.
    template <class V> void Fields(V& v) {
        v("id", LeagueClubId), v("clubUuid", ClubId), v("isBot", IsBot), v("gameworldId", GameworldId);
    }
};

// A club has an integer id for its entry in the league beside its own id, which is a text.
struct LeagueStanding {
    int Id = 0, gamesPlayed = 0, gamesDrawn = 0, gamesLost = 0, gamesWon = 0, goalsConceded = 0, goalsScored = 0,
        points = 0;
    QString form;
    int LeagueId = 0, LeagueClubId = 0, Division = 0, SeasonId = 0, GameWorldId = 0;
    LeagueStandingsClub Club;
    // The nested Club has a flag of the same name under its own key; nothing here keeps the two
    // equal, so code that sets one must see to the other.
    bool isBot = false;
    int position = 0;
    template <class V> void Fields(V& v) {
        v("id", Id), v("gamesPlayed", gamesPlayed), v("gamesDrawn", gamesDrawn), v("gamesLost", gamesLost),
            v("gamesWon", gamesWon), v("goalsConceded", goalsConceded), v("goalsScored", goalsScored),
            v("points", points), v("form", form), v("leagueId", LeagueId), v("clubId", LeagueClubId),
            v("division", Division), v("seasonId", SeasonId), v("gameworldId", GameWorldId), v("club", Club),
            v("isBot", isBot), v("position", position);
    }
};

struct HydratedLeagueStandings {
    std::vector<LeagueStanding> Standings;
    template <class V> void Fields(V& v) { v("standings", Standings); }
};

struct HydratedChampionsCupGroup {
    int groupId = 0;
    std::vector<LeagueStanding> Standings;
    template <class V> void Fields(V& v) { v("groupId", groupId), v("standings", Standings); }
};

struct HydratedChampionsCupGroupStages {
    std::vector<HydratedChampionsCupGroup> groups;
    FIELDS(groups)
};

// A tie in the knockout tree, which is kept as a flat list. Links are ids, not pointers: a tie
// with ParentAId 5 and ParentBId 6 is followed by finding the entries with those ids in Ladders.
// The fixture is optional, so a tie can have its place in the tree without one.
struct Ladder {
    int Id = 0, Round = 0, ParentAId = 0, ParentBId = 0;
    std::optional<ServerTypes::Fixture> Fixture;
    template <class V> void Fields(V& v) {
        v("id", Id), v("round", Round), v("parentAId", ParentAId), v("parentBId", ParentBId), v("fixture", Fixture);
    }
};

struct HydratedTournament {
    std::vector<Ladder> Ladders;
    int RoundCont = 0, TeamCount = 0;
    // The keys differ from the members here: RoundCont travels as "numLegs" and TeamCount as
    // "numTeams", so renaming a member is harmless but changing a key alters the wire format.
    template <class V> void Fields(V& v) { v("ladder", Ladders), v("numLegs", RoundCont), v("numTeams", TeamCount); }
};

struct CompetitionPlayerStats {
    int PlayerInstanceId = 0, Appearances = 0, GoalsScored = 0, Assists = 0;
    float AveragePerformance = 0;
    template <class V> void Fields(V& v) {
        v("playerInstanceId", PlayerInstanceId), v("appearances", Appearances), v("goalsScored", GoalsScored),
            v("assists", Assists), v("averagePerformance", AveragePerformance);
    }
};

struct CompetitionPlayerLeagueStats : CompetitionPlayerStats {
    int LeagueId = 0;
    template <class V> void Fields(V& v) {
        // This Fields hides the inherited one, so the base must be called by name or its five
        // members would be dropped. Neither is virtual: a call through a reference to the base
        // passes no leagueId.
        CompetitionPlayerStats::Fields(v);
        v("leagueId", LeagueId);
    }
};

struct CompetitionPlayerCupStats : CompetitionPlayerStats {
    int CupId = 0;
    template <class V> void Fields(V& v) {
        CompetitionPlayerStats::Fields(v);
        v("cupId", CupId);
    }
};

struct CompetitionLeagueStats {
    // The lists share one full record, so a player who is in both Goals and Assists is held twice,
    // with independent copies of the figures.
    std::vector<CompetitionPlayerLeagueStats> Goals, Assists, Ratings;
    template <class V> void Fields(V& v) { v("goals", Goals), v("assists", Assists), v("ratings", Ratings); }
};

struct CompetitionCupStats {
    std::vector<CompetitionPlayerCupStats> Goals, Assists, Ratings;
    template <class V> void Fields(V& v) { v("goals", Goals), v("assists", Assists), v("ratings", Ratings); }
};

}  // namespace ServerTypes
