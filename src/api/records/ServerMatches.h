// Fixtures and played matches on the wire.
#pragma once

#include "ServerSquads.h"

namespace ServerTypes {

// These values start at 0 and have no entry for a match in progress, so they are not the numbers
// in Fixture::Status. SCHEDULED is 0 here but 1 there, and COMPLETED is 1 here but 3 there.
enum class FixtureStatus { SCHEDULED, COMPLETED };
enum class MatchGoalType { GOALTYPE_OPENPLAY, GOALTYPE_PENALTY, GOALTYPE_SETPIECE, GOALTYPE_CORNER };
// The numbering runs on from -1, which makes CAT_EVENT_START 0, CAT_EVENT_GOAL 3 and
// CAT_EVENT_OWNGOAL 14. Inserting an entry shifts all that follow. Matchevent passes its category
// with ByName, so the spelling of the entries matters as well.
NAMED_ENUM(MatchEventCategory, int, CAT_EVENT_NONE = -1, CAT_EVENT_START, CAT_EVENT_HALFTIME, CAT_EVENT_FULLTIME,
           CAT_EVENT_GOAL, CAT_EVENT_SAVED, CAT_EVENT_BOOKED, CAT_EVENT_2NDBOOKING, CAT_EVENT_SENTOFF,
           CAT_EVENT_MISSED1, CAT_EVENT_MISSED2, CAT_EVENT_GENERALPLAY1, CAT_EVENT_GENERALPLAY2, CAT_EVENT_GENERALPLAY3,
           CAT_EVENT_INJURED, CAT_EVENT_OWNGOAL, CAT_EVENT_FORMATIONCHANGE, CAT_EVENT_SUBMADE, CAT_EVENT_PENALTY_GOAL,
           CAT_EVENT_PENALTY_SAVED, CAT_EVENT_PENALTY_MISSED1);

// Two ids that must not be mixed up: the number belongs to the competition entry, the string under
// clubUuid to the club itself.
struct FixtureTeam {
    int Id = 0;  // of the club's entry in its competition
    QString clubId;
    template <class V> void Fields(V& v) { v("id", Id), v("clubUuid", clubId); }
};

// Penalty scores are kept apart from the match scores and have keys of their own, penaltiesHome
// and penaltiesAway. Either team may be empty, so test it before reading its club.
struct Fixture {
    int ID = 0;
    int Status = 0;  // 1 scheduled, 2 in progress, 3 completed; the same in a match
    bool Blocked = false, Penalties = false;
    int HomeTeamScore = 0, AwayTeamScore = 0, HomeTeamPenalties = 0, AwayTeamPenalties = 0;
    std::optional<FixtureTeam> HomeTeam, AwayTeam;
    int CompetitionType = 0;  // 1 league, 2 domestic cup, 3 champions cup
    // Starts as noMoment rather than the current time, so a fixture without a date does not look
    // as if it were played now.
    Moment DateTime = noMoment;
    template <class V> void Fields(V& v) {
        v("id", ID), v("status", Status), v("blocked", Blocked), v("penalties", Penalties),
            v("homeTeamScore", HomeTeamScore), v("awayTeamScore", AwayTeamScore), v("penaltiesHome", HomeTeamPenalties),
            v("penaltiesAway", AwayTeamPenalties), v("homeTeam", HomeTeam, OmitNull), v("awayTeam", AwayTeam, OmitNull),
            v("competitionType", CompetitionType), v("datetime", DateTime);
    }
};

struct HydratedFixture {
    // The type needs its namespace because the member has the same name, and inside the struct a
    // plain Fixture would mean the member. The same holds for MatchReport, MatchOverview and Match
    // below.
    std::optional<ServerTypes::Fixture> Fixture;
    template <class V> void Fields(V& v) { v("fixture", Fixture); }
};

struct HydratedFixtures {
    std::vector<Fixture> Fixtures;
    template <class V> void Fields(V& v) { v("fixtures", Fixtures); }
};

// Next and Previous are independent, and either may be empty. Previous goes under the shorter key
// prev.
struct SummaryFixtures {
    std::optional<Fixture> Next, Previous;
    template <class V> void Fields(V& v) { v("next", Next), v("prev", Previous); }
};

// Code is a list because one event can name several players, and the position in the list matters:
// SideOf treats the first entry of an own goal differently from the rest.
struct Matchevent {
    int TeamId = 0, Time = 0;
    std::vector<int> Code;
    MatchEventCategory cat = MatchEventCategory::CAT_EVENT_START;
    // In whose line-up a code counts. An own goal belongs to the side that gains by it, and names first who scored it.
    int SideOf(std::size_t code) const {
        // The argument is a position in Code, not the value stored there. For an own goal with
        // TeamId 0, position 0 gives side 1, the scorer's team, and position 1 gives side 0. Any
        // TeamId other than 0 counts as side 1.
        const int side = TeamId == 0 ? 0 : 1;
        return cat == MatchEventCategory::CAT_EVENT_OWNGOAL && code == 0 ? 1 - side : side;
    }
    // Compares team, time, codes and category, and takes in new members without further work. Two
    // separate events with equal values count as the same.
    bool operator==(const Matchevent&) const = default;
    template <class V> void Fields(V& v) { v("tm", TeamId), v("time", Time), v("code", Code), v("cat", cat, ByName); }
};

// numevents is a value of its own and does not follow the length of matchevent, so go by the
// vector's size when looping.
struct MatchReport {
    std::vector<Matchevent> matchevent;
    int numevents = 0;
    template <class V> void Fields(V& v) { v("matchevent", matchevent, OmitNull), v("numevents", numevents); }
};

struct Sub {
    int cgamescore = 0, plyon = 0, issub = 0, plyoff = 0, time = 0;
    FIELDS(cgamescore, plyon, issub, plyoff, time)
};

// Most values are float, even those that sound like counts, while ismom, card and goals are int.
// The summing code in CalculateExtraStats accepts both kinds.
struct PlyStat {
    float savesattempt = 0, owngoals = 0, dudplayer = 0, tacklesuccess = 0, timefinnish = 0, passsuccess = 0,
          performance = 0, saves = 0, shotattempt = 0, shotontarget = 0, assists = 0, tackleattempt = 0,
          totalperformance = 0, twoyellows = 0, injury = 0, passattempt = 0;
    // GetMOMTeamAndLineupIndex compares this with 1, so any other value leaves the player
    // unflagged.
    int ismom = 0;
    float timestart = 0;
    int card = 0, goals = 0;
    float fitness = 0;
    FIELDS(savesattempt, owngoals, dudplayer, tacklesuccess, timefinnish, passsuccess, performance, saves, shotattempt,
           shotontarget, assists, tackleattempt, totalperformance, twoyellows, injury, passattempt, ismom, timestart,
           card, goals, fitness)
};

// The last eight values never come from the server: MatchOverview::CalculateExtraStats adds them up.
struct TeamStat {
    std::vector<PlyStat> PlyStats;
    float passes_live = 0, tm_posgoals = 0, corners_live = 0, corners = 0, passes = 0, pos = 0, pos_live = 0,
          posscore_live = 0, shots_live = 0, ontarget_live = 0, shots = 0, goals_live = 0, ontarget = 0, goals = 0,
          PassAttempted = 0, PassSuccess = 0, SaveAttempted = 0, SaveSuccess = 0, TackleAttempted = 0,
          TackleSuccess = 0, RedCards = 0, YellowCards = 0;
    // The eight computed totals are visited along with the rest. A record visited before
    // CalculateExtraStats has run therefore carries them as 0.
    template <class V> void Fields(V& v) {
        v("PlyStats", PlyStats, OmitNull), v("passes_live", passes_live), v("tm_posgoals", tm_posgoals),
            v("corners_live", corners_live), v("corners", corners), v("passes", passes), v("pos", pos),
            v("pos_live", pos_live), v("posscore_live", posscore_live), v("shots_live", shots_live),
            v("ontarget_live", ontarget_live), v("shots", shots), v("goals_live", goals_live), v("ontarget", ontarget),
            v("goals", goals), v("PassAttempted", PassAttempted), v("PassSuccess", PassSuccess),
            v("SaveAttempted", SaveAttempted), v("SaveSuccess", SaveSuccess), v("TackleAttempted", TackleAttempted),
            v("TackleSuccess", TackleSuccess), v("RedCards", RedCards), v("YellowCards", YellowCards);
    }
};

// Fields does not compute the extra totals. Whoever fills a MatchOverview has to call
// CalculateExtraStats before reading PassAttempted and the totals after it.
struct MatchOverview {
    ServerTypes::MatchReport MatchReport;
    int ManOfTheMatchId = 0, Seed = 0;
    std::vector<std::vector<Sub>> Subs;  // one list for each team, as in TeamStats
    std::vector<TeamStat> TeamStats;
    template <class V> void Fields(V& v) {
        v("matchReport", MatchReport), v("mom", ManOfTheMatchId), v("seed", Seed), v("subs", Subs),
            v("TeamStats", TeamStats);
    }

    // Assigns the totals rather than adding to them, so a second call gives the same result.
    void CalculateExtraStats();
    // The man of the match is whoever the statistics flag; ManOfTheMatchId is told apart from them.
    float GetMOMRating() const;
    // The first number indexes TeamStats and the second that team's PlyStats. Empty when no player
    // is flagged.
    std::optional<std::pair<int, int>> GetMOMTeamAndLineupIndex() const;
};

// Id is what ManOfTheMatchId is compared with; PlayerDataId is a different number and will not do
// for that lookup.
struct MatchPlayer {
    int AdvPosition = 0;
    Moment RetiresAt = noMoment, ContractExpiresAt = noMoment;
    QString OwnerId;
    float Rating = 0;
    int PlayerDataId = 0;
    bool IsInjured = false;
    float Fitness = 0;
    int InceptionType = 0, Id = 0, Morale = 0, Position = 0;
    Moment FitnessRecoveryStartedAt = noMoment;
    float Potential = 0;
    bool IsBanned = false;
    template <class V> void Fields(V& v) {
        v("adv_position", AdvPosition), v("retires_at", RetiresAt), v("contract_expires_at", ContractExpiresAt),
            v("owner_id", OwnerId), v("rating", Rating), v("player_data_id", PlayerDataId), v("is_injured", IsInjured),
            v("fitness", Fitness), v("inception_type", InceptionType), v("id", Id), v("morale", Morale),
            v("position", Position), v("fitness_recovery_started_at", FitnessRecoveryStartedAt),
            v("potential", Potential), v("is_banned", IsBanned);
    }
};

// The club's full list of match players and its line-up are separate: a line-up entry holds just
// an instance id.
struct MatchTeam : Instructions {
    QString ClubId;
    std::vector<MatchPlayer> players;
    std::vector<LineupPlayer> lineup;
    QString Formation;
    RoleEntry Roles;
    float OverallRating = 0, AttRating = 0, MidRating = 0, DefRating = 0;
    template <class V> void Fields(V& v) {
        v("club_id", ClubId), v("players", players), v("lineup", lineup), v("formation", Formation), v("roles", Roles),
            v("overall_rating", OverallRating), v("att_rating", AttRating), v("mid_rating", MidRating),
            v("def_rating", DefRating);
        // The base must be named here. MatchTeam::Fields hides the inherited one, so a bare call
        // would call itself without end, and leaving the line out would drop the tactics.
        Instructions::Fields(v);
    }
};

// The overview and both teams are optional, so a match may hold little more than its id, status
// and score. Test each one before use, as GetMomPlayer does.
struct Match {
    int ID = 0;
    std::optional<ServerTypes::MatchOverview> MatchOverview;
    std::optional<MatchTeam> HomeTeam;
    int Status = 0;
    bool PenaltyShootout = false;
    int AwayTeamScore = 0, HomeTeamScore = 0;
    std::optional<MatchTeam> AwayTeam;
    template <class V> void Fields(V& v) {
        v("matchId", ID), v("matchOverview", MatchOverview, OmitNull), v("homeTeam", HomeTeam, OmitNull),
            v("status", Status), v("penaltyShootout", PenaltyShootout), v("scoreAway", AwayTeamScore),
            v("scoreHome", HomeTeamScore), v("awayTeam", AwayTeam, OmitNull);
    }

    // The pointer leads into the players of this match, so it must not outlive the match or a
    // change to those vectors. Null when there is no overview, no valid id or no player with that
    // id.
    const MatchPlayer* GetMomPlayer() const;
};

struct HydratedMatch {
    std::optional<ServerTypes::Match> Match;
    template <class V> void Fields(V& v) { v("match", Match); }
};

// Carries whole squads, not the MatchTeam records that Match uses, so ratings and players sit
// under the SquadV2 member names.
struct LiveMatchTeams {
    SquadV2 home, away;
    FIELDS(home, away)
};

}  // namespace ServerTypes
