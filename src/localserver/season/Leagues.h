// The football year: ten divisions, a domestic cup for each two neighbours among them, and a champions cup whose groups
// lead to a knock-out. A round is played every third of a day. When the last one is over the best of each division go
// up, the worst go down, and two midnights later the next season begins.
#pragma once

#include "calls/Calls.h"
#include "clubs/Footballers.h"
#include "season/LeagueTables.h"

enum class Contest { League = 1, Cup = 2, ChampionsCup = 3, Group = 4, Knockout = 5 };

void AddLeagues(Calls& calls);

struct Season {
    int number;
    Moment first;  // kick-off
    Moment next;   // when the season after it begins
};
std::vector<Season> Seasons(World& world);
std::optional<Season> CurrentSeason(World& world);

struct Competition {
    int id, season;
    Contest contest;
    int tier;  // of a league its division, of a cup the pair of divisions, of a group its place in the alphabet
};
std::optional<Competition> FindCompetition(World& world, int id);
std::vector<Competition> CompetitionsOf(World& world, int season, Contest contest);
// Where the club takes part.
std::optional<Competition> CompetitionOf(World& world, int season, Contest contest, int club);
Competition LeagueOf(World& world, int club);  // in which it plays now

// The game has a type of this name too, and one program may hold both.
inline namespace LocalWorld {
struct Fixture {
    int id, competition;
    Contest contest;
    int round;       // of its competition, from 1
    int home, away;  // clubs; 0 while they aren't known
    Moment kickoff;
    bool played;
    int homeGoals, awayGoals, homePenalties, awayPenalties;

    bool WentToPenalties() const { return homePenalties + awayPenalties > 0; }
    // Above 0 when the club has won, on penalties if need be; 0 for a draw.
    int LeadOf(int club) const {
        const int lead = homeGoals + homePenalties - awayGoals - awayPenalties;
        return club == home ? lead : -lead;
    }
    int Winner() const { return LeadOf(home) > 0 ? home : away; }
};
}  // namespace LocalWorld
// All of them by their kick-off, but those asked for by their ids in that order.
std::vector<Fixture> FixturesByIds(World& world, const std::vector<int>& ids);
Fixture FixtureById(World& world, int id);  // refuses with 404
std::vector<Fixture> FixturesOfCompetition(World& world, int competition);
std::vector<Fixture> FixturesOfClub(World& world, int club, int season);
std::vector<Fixture> FixturesPlayedSince(World& world, int club, Moment kickoff);
// The oldest round that began by then and isn't over.
std::vector<Fixture> FixturesDue(World& world, Moment kickoff);
std::vector<Result> ResultsIn(const std::vector<Fixture>& fixtures);

inline constexpr int cupRounds = 5, knockoutRounds = 4;
// The last round of a cup that the fixtures of a club show, and one more for its winner.
int StageReached(int club, const std::vector<Fixture>& fixtures, Contest contest);

std::vector<Standing> TableOf(World& world, int competition);

// The nodes of a ladder have consecutive ids, round by round, so that each pair meets in one node of the next round.
struct Ladder {
    int first, teams;
    int After(int node) const { return first + teams / 2 + (node - first) / 2; }   // one past the end for the final
    int Before(int node) const { return first + 2 * (node - first - teams / 2); }  // the first of two
    int End() const { return first + teams - 1; }
};
Ladder LadderOf(World& world, int competition);

// Sends the winner of a knock-out match to the next round, and groups that are done to the knock-out.
void Advance(World& world, const Fixture& played);
// Once every match of a season has been played and its time is over.
bool StartNextSeason(World& world);

// A club of the lowest division for one more person, if possible one that has nobody under the hammer. Friends want to
// meet, so where all have managers, it is that of one of the world's own. The first who asks brings the leagues into
// being.
int VacantClub(World& world);

// How long a match takes, and with it the time until others know its result.
inline Span MatchLength(const World& world) { return std::min<Span>(std::chrono::minutes(6), world.day / 6); }
