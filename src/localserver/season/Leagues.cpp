/*
 * Founds the leagues, draws up each season's calendar, moves clubs through the cups and starts the
 * next season when the last is over. The first call of VacantClub creates the clubs and season 1;
 * after that, Advance is to be called with each played match, so that winners fill the next round,
 * and StartNextSeason when time has passed. Nothing is held in memory: seasons, competitions,
 * entries and fixtures live in the database, and tables are computed from the fixtures on each
 * request. Much rests on order: of the entries, of the competitions' ids and of the ids within a
 * ladder.
 */
#include "season/Leagues.h"

#include "clubs/Careers.h"
#include "clubs/Clubs.h"
#include "clubs/Finances.h"
#include "clubs/Players.h"
#include "managers/Managers.h"

#include <QUuid>
#include <numeric>
#include <set>
#include <span>

// The order of the rounds: league, domestic cup, groups and knock-out of the champions cup. The league comes last: its
// matches are known from the first day on, and by them the game counts the season's days and those until the next one.
static constexpr std::string_view rounds = "LGLLCLGLCLLGLCLKLLCLKLCKLKL";
// The letters in rounds have to fit these sizes: four K for a knock-out of 16, five C for a cup of
// 32, three G for groups of four. The 15 L are enough for leagues of 16. Eight groups of four need
// 32 qualified clubs.
static constexpr int cupTeams = 1 << cupRounds, groups = 8, groupTeams = 4, knockoutTeams = 1 << knockoutRounds,
                     movers = 3;

// The types follow the columns of the table competitions. SELECT * relies on that order, so a new
// column or another order has to be matched here; the same goes for seasons and fixtures below.
template <class... Values> static std::optional<Competition> SelectOne(World& world, Sql sql, const Values&... values) {
    return world.db.Value<Competition, int, int, Contest, int>(sql, values...);
}

std::vector<Season> Seasons(World& world) {
    return world.db.Values<Season, int, Moment, Moment>("SELECT * FROM seasons ORDER BY number");
}
// The season with the highest number, also when its first match is still ahead. Empty until the
// leagues are founded.
std::optional<Season> CurrentSeason(World& world) {
    return world.db.Value<Season, int, Moment, Moment>("SELECT * FROM seasons ORDER BY number DESC LIMIT 1");
}

std::optional<Competition> FindCompetition(World& world, int id) {
    return SelectOne(world, "SELECT * FROM competitions WHERE id = ?", id);
}

std::vector<Competition> CompetitionsOf(World& world, int season, Contest contest) {
    return world.db.Values<Competition, int, int, Contest, int>(
        "SELECT * FROM competitions WHERE season = ? AND contest = ? ORDER BY id", season, contest);
}

// A club has at most one entry for each contest in a season, so one row is enough.
std::optional<Competition> CompetitionOf(World& world, int season, Contest contest, int club) {
    return SelectOne(world,
                     "SELECT competitions.* FROM entries JOIN competitions ON id = competition "
                     "WHERE club = ? AND season = ? AND contest = ?",
                     club, season, contest);
}

// Call this only when a season exists and the club is entered in one of its leagues; nothing is
// checked before the season is read.
Competition LeagueOf(World& world, int club) {
    return CompetitionOf(world, CurrentSeason(world)->number, Contest::League, club).value();
}

// In the order in which the clubs were entered. Rank leaves equal clubs in that order, so before
// the first match a league's table shows the clubs as the season was set up: the best first.
static std::vector<int> ClubsOf(World& world, int competition) {
    return world.db.Values<int>("SELECT club FROM entries WHERE competition = ? ORDER BY rowid", competition);
}

template <class... Values>
static std::vector<Fixture> SelectFixtures(World& world, Sql sql, const Values&... values) {
    return world.db.Values<Fixture, int, int, Contest, int, int, int, Moment, bool, int, int, int, int>(sql, values...);
}

// The ids go in as one JSON array, and its keys bring the rows back in the order asked for. The
// join drops ids without a fixture, so the answer can be shorter than the question.
std::vector<Fixture> FixturesByIds(World& world, const std::vector<int>& ids) {
    return SelectFixtures(world,
                          "SELECT fixtures.* FROM json_each(?) AS wanted JOIN fixtures ON fixtures.id = wanted.value "
                          "ORDER BY wanted.key",
                          ids);
}

Fixture FixtureById(World& world, int id) {
    const auto found = FixturesByIds(world, {id});
    if (found.empty()) throw Refusal(404, "there is no such match");
    return found.front();
}

std::vector<Fixture> FixturesOfCompetition(World& world, int competition) {
    return SelectFixtures(world, "SELECT * FROM fixtures WHERE competition = ? ORDER BY kickoff, id", competition);
}

// Matches still undrawn have club 0 on both sides and so belong to nobody's list.
std::vector<Fixture> FixturesOfClub(World& world, int club, int season) {
    return SelectFixtures(world,
                          "SELECT fixtures.* FROM fixtures JOIN competitions ON competitions.id = competition "
                          "WHERE (home = ? OR away = ?) AND season = ? ORDER BY kickoff, fixtures.id",
                          club, club, season);
}

// Not bound to a season: the matches may reach back into earlier ones.
std::vector<Fixture> FixturesPlayedSince(World& world, int club, Moment kickoff) {
    return SelectFixtures(
        world, "SELECT * FROM fixtures WHERE (home = ? OR away = ?) AND played AND kickoff >= ? ORDER BY kickoff, id",
        club, club, kickoff);
}

// Gives only the matches of the earliest open kickoff, not everything up to the given moment. Who
// catches up on a longer time plays these and asks again, so that an earlier round is finished
// before a later one begins. Undrawn matches and those running live are left out.
std::vector<Fixture> FixturesDue(World& world, Moment kickoff) {
    const auto first = world.db.Value<Moment>(
        "SELECT min(kickoff) FROM fixtures WHERE NOT played AND home AND away AND id NOT IN "
        "(SELECT fixture FROM live WHERE running)");
    // Without any open match, min() still yields a row, holding NULL. That is why an empty Moment
    // means nothing is due, just like a missing value.
    if (!first || *first > kickoff || *first == Moment()) return {};
    return SelectFixtures(world,
                          "SELECT * FROM fixtures WHERE NOT played AND home AND away AND kickoff = ? AND id NOT IN "
                          "(SELECT fixture FROM live WHERE running) ORDER BY id",
                          *first);
}

// Penalties don't enter a result, so a match decided by them counts as a draw in form.
std::vector<Result> ResultsIn(const std::vector<Fixture>& fixtures) {
    std::vector<Result> results;
    for (const auto& fixture : fixtures)
        if (fixture.played) results.push_back({fixture.home, fixture.away, fixture.homeGoals, fixture.awayGoals});
    return results;
}

// The fixtures have to be in the order of kickoff, as the last one of the contest decides. Who won
// round 2 is at 3, and stays at 3 when round 3 is drawn or lost. The winner of a final in round 5
// gets 6, and who has no match in the contest gets 0.
int StageReached(int club, const std::vector<Fixture>& fixtures, Contest contest) {
    int stage = 0;
    for (const auto& fixture : fixtures)
        if (fixture.contest == contest) stage = fixture.round + (fixture.played && fixture.Winner() == club);
    return stage;
}

std::vector<Standing> TableOf(World& world, int competition) {
    return Rank(ClubsOf(world, competition), ResultsIn(FixturesOfCompetition(world, competition)));
}

// Every match puts one team out until one is left, so 31 fixtures mean 32 teams. The first id is
// enough to find each node, because AddLadder inserts a ladder's fixtures one after another.
Ladder LadderOf(World& world, int competition) {
    const auto [first, nodes] =
        world.db.Row<int, int>("SELECT min(id), count(*) FROM fixtures WHERE competition = ?", competition).value();
    return {first, nodes + 1};
}

namespace {
// Draws up a season.
class Calendar {
public:
    // From here on CurrentSeason gives the new season, so whatever needs the old one has to be
    // read before.
    Calendar(World& world, const Season& season) : world(world), season(season) {
        world.db.Run("INSERT INTO seasons (number, first, next) VALUES (?, ?, ?)", season.number, season.first,
                     season.next);
    }
    int Add(Contest contest, int tier, const std::vector<int>& clubs) {
        const int id = world.db
                           .Value<int>("INSERT INTO competitions (season, contest, tier) VALUES (?, ?, ?) RETURNING id",
                                       season.number, contest, tier)
                           .value();
        // The order of the entries is kept for ties in the table, see ClubsOf.
        for (const int club : clubs) world.db.Run("INSERT INTO entries (competition, club) VALUES (?, ?)", id, club);
        return id;
    }
    // Everybody meets everybody once, at home and away in turn.
    void AddLeague(Contest contest, int tier, std::vector<int> clubs) {
        // The clubs are entered before they are shuffled: the entries keep the best first, while
        // the shuffled list only decides who meets whom and when. The number of clubs has to be
        // even, or one would be left without an opponent in each round.
        const int id = Add(contest, tier, clubs), teams = int(clubs.size());
        world.random.Shuffle(clubs);
        for (int round = 1; round < teams; ++round) {
            // The list is folded in the middle: of A B C D, A meets D and B meets C. After the
            // rotation it reads A D B C, so A meets C and D meets B, and in the third round A
            // meets B and C meets D.
            for (int i = 0; i < teams / 2; ++i) {
                int home = clubs[i], away = clubs[teams - 1 - i];
                // The first club keeps its place in the list, so its side has to change with the
                // round. The others move on through the pairs, and there the number of the pair
                // decides.
                if ((i ? i : round) % 2) std::swap(home, away);
                Play(id, contest, round, home, away);
            }
            std::rotate(clubs.begin() + 1, clubs.end() - 1, clubs.end());  // the first stays where it is
        }
    }
    // Without clubs the first round is drawn later.
    void AddLadder(Contest contest, int tier, int teams, std::vector<int> clubs) {
        const int id = Add(contest, tier, clubs);
        world.random.Shuffle(clubs);
        // An empty list is filled up with zeros, the mark of an undrawn side.
        clubs.resize(teams);
        // For 32 teams the rounds have 16, 8, 4, 2 and 1 matches. They have to be inserted round
        // by round, since a ladder is walked by counting ids.
        for (int round = 1, matches = teams / 2; matches; ++round, matches /= 2)
            for (int i = 0; i < matches; ++i)
                Play(id, contest, round, round == 1 ? clubs[2 * i] : 0, round == 1 ? clubs[2 * i + 1] : 0);
    }

private:
    void Play(int competition, Contest contest, int round, int home, int away) {
        world.db.Run(
            "INSERT INTO fixtures (competition, contest, round, home, away, kickoff) VALUES (?, ?, ?, ?, ?, ?)",
            competition, contest, round, home, away, Kickoff(contest, round));
    }
    // Finds the place of the round-th letter of the contest in rounds; each place is a third of a
    // day. Round 2 of the domestic cup is the second C, at place 8, so it starts 8/3 days after
    // the first match. The blank between C and G is the champions cup as a whole, which has no
    // matches of its own. The loop doesn't stop at the end of the string, so the letter must occur
    // often enough.
    Moment Kickoff(Contest contest, int round) const {
        const char letter = " LC GK"[int(contest)];
        std::size_t place = 0;
        for (int seen = 0; (seen += rounds[place] == letter) < round;) ++place;
        return season.first + world.day / 3 * int(place);
    }
    World& world;
    const Season season;
};
}  // namespace

// The day of the world that a moment belongs to, and the time of day.
static Span TimeOfDay(const World& world, Moment moment) { return moment.time_since_epoch() % world.day; }

// The clubs of each division and those of the champions cup, the best first.
static void StartSeason(World& world, int number, Moment first, const std::vector<std::vector<int>>& pyramid,
                        const std::vector<int>& champions) {
    // There are 27 places, so the last match begins 26 thirds of a day after the first.
    const Moment last = first + world.day / 3 * int(rounds.size() - 1);
    // The next season may begin at the start of the second day after the last match, which leaves
    // one whole day free. With the first match at 18:00 on day 0, the last is at 10:00 on day 9,
    // and the next season can start with day 11.
    Calendar calendar(world, {number, first, last - TimeOfDay(world, last) + 2 * world.day});
    // The leagues are created from the highest division down. Their ids rise in that order, by
    // which StartNextSeason later recognises the divisions.
    for (int division = 1; division <= divisions; ++division)
        calendar.AddLeague(Contest::League, division, pyramid[division - 1]);
    // Two neighbouring divisions share one domestic cup: the first and second play the cup of tier
    // 1, the third and fourth that of tier 2.
    for (int pair = 0; pair < divisions / 2; ++pair) {
        auto clubs = pyramid[2 * pair];
        clubs.insert(clubs.end(), pyramid[2 * pair + 1].begin(), pyramid[2 * pair + 1].end());
        calendar.AddLadder(Contest::Cup, pair + 1, cupTeams, clubs);
    }
    // Only the entries: the matches belong to the groups and the knock-out.
    calendar.Add(Contest::ChampionsCup, 0, champions);
    // Groups of equals, so that everybody has a chance of the knock-out.
    for (int group = 0; group < groups; ++group) {
        // Clubs 0 to 3 of the list form the first group, 4 to 7 the second. The list has to hold
        // at least 32 clubs.
        const auto start = champions.begin() + group * groupTeams;
        calendar.AddLeague(Contest::Group, group + 1, {start, start + groupTeams});
    }
    // The fixtures get their kickoffs now, and Draw fills in the clubs when the groups are over.
    calendar.AddLadder(Contest::Knockout, 0, knockoutTeams, {});
}

// The first three of each division, and the fourth of the two highest.
static std::vector<int> Qualified(const std::vector<std::vector<int>>& pyramid) {
    std::vector<int> champions;
    // The distance from the first element is the division's index, so 0 and 1 send four clubs.
    // With ten divisions that makes 2 * 4 + 8 * 3 = 32, just what the groups take.
    for (const auto& division : pyramid)
        champions.insert(champions.end(), division.begin(),
                         division.begin() + (&division - pyramid.data() < 2 ? 4 : 3));
    return champions;
}

// The game tells from the id of a computer's club what it is called, how it looks and how many seats it has: there are
// 50 names, and the next larger of ten stadiums with each. So these clubs get ids that tell them apart, and stadiums in
// which such clubs play.
static QString IdFor(World& world, int division, std::set<int>& names) {
    // The last digit of a name stands for the stadium's size. The lowest division draws from
    // digits 0 to 5, and the window moves up by one with every two divisions. Six digits with five
    // names each leave 30 names to choose from.
    const int smallest = (divisions - 1 - division) / 2;
    std::vector<int> free;
    for (int name = 0; name < 50; ++name)
        if (name % 10 >= smallest && name % 10 < smallest + 6 && !names.contains(name)) free.push_back(name);
    // After clearing, the whole window is free again, so the second call finds a name. From then
    // on names can occur twice.
    if (free.empty()) {  // with few managers there are more clubs
        names.clear();
        return IdFor(world, division, names);
    }
    const int name = world.random.Pick(free);
    names.insert(name);
    QUuid id(NewId());
    id.data1 = 0;  // the hash is this part combined with the rest
    // Combining the hash of the rest with the wanted number makes the hash of the whole id that
    // number. Its remainder by 50 is the name: 50 * 3 + 17 = 167 gives 17. The largest,
    // 2,000,000,049, still fits into a signed 32-bit number.
    id.data1 =
        quint32(GuidHash(id.toString(QUuid::WithoutBraces))) ^ quint32(50 * world.random.Int(0, 40'000'000) + name);
    return id.toString(QUuid::WithoutBraces);
}

// Clubs of about the same strength draw lots for each place in their squads, so that every world has teams of its own.
static std::vector<int> DrawLots(World& world) {
    std::vector<int> squads(clubsOfDivision);
    std::iota(squads.begin(), squads.end(), 0);
    // Clubs 0 to 3 swap lots only among themselves, then 4 to 7, and so on. The size of a division
    // has to be a multiple of 4, or the last span would reach past the end.
    for (int first = 0; first < clubsOfDivision; first += 4) {
        std::span equals(&squads[first], 4);
        world.random.Shuffle(equals);
    }
    return squads;
}

// Creates all clubs with their players and starts season 1. As there are no results yet, the order
// of founding counts as the ranking, also for the champions cup.
static void FoundLeagues(World& world) {
    auto managers = Managers(world);
    std::vector<std::vector<int>> pyramid(divisions);
    std::set<int> names;
    for (int division = 0; division < divisions; ++division) {
        // One drawing for each place in the squad, so a club's players come from different lots.
        // Within a drawing each lot occurs once, and so no two clubs of a division sign the same
        // card.
        std::vector<std::vector<int>> lots(squadSize);
        for (auto& place : lots) place = DrawLots(world);
        for (int place = 0; place < clubsOfDivision; ++place) {
            // Most clubs of each division belong to other managers.
            QString id;
            // Eight of ten places go to managers, as long as there are any left. In the highest
            // division places 4 and 7 give 28 and 49, so these stay with the computer; adding the
            // division shifts the pattern from one to the next.
            if ((7 * place + division) % 10 < 8 && !managers.empty()) {
                id = managers.back();
                managers.pop_back();
            } else {
                id = IdFor(world, division, names);
            }
            const int club = AddClub(world, id), squad = squadSize - world.random.Int(0, 4);
            // Card numbers lie in blocks of squadSize, one block for each lot, and i picks the
            // card within it, counted from 1. A smaller squad lacks the last cards of the block.
            for (int i = 1; i <= squad; ++i)
                Sign(world, (division * groupsOfDivision + lots[i - 1][place]) * squadSize + i, ordinaryCard, club);
            pyramid[division].push_back(club);
        }
    }
    // A new manager plays as soon as he has met his team, which takes some minutes however short the days are, and from
    // then on at the same times of the day.
    const Span step = std::min<Span>(std::chrono::minutes(5), world.day / 96);
    // With a day of 24 hours the step is 5 minutes and the wait 15. With a day of one hour the
    // step is 37.5 seconds, and the minimum of 3 minutes applies.
    const Moment soon = world.now + std::max<Span>(3 * step, std::chrono::minutes(3));
    // Rounded down to a whole step: who comes at 12:07 gets 12:22 and so plays at 12:20.
    StartSeason(world, 1, soon - soon.time_since_epoch() % step, pyramid, Qualified(pyramid));
}

// Finds a club for a new manager and founds the leagues when there is no season yet. It needs a
// club that isn't in managed; otherwise value() throws.
int VacantClub(World& world) {
    if (!CurrentSeason(world)) FoundLeagues(world);
    // The lowest division comes first. Within it, clubs outside the champions cup are preferred,
    // then those without an open auction as seller, then those whose id isn't in managers, and
    // last the lowest number. These are preferences, not conditions: a club that fails them is
    // still taken when there is no other.
    return world.db
        .Value<int>(
            "SELECT club FROM entries JOIN competitions ON competitions.id = competition JOIN clubs ON number = club "
            "WHERE season = (SELECT max(number) FROM seasons) AND contest = ? AND club NOT IN (SELECT number FROM "
            "managed) ORDER BY tier DESC, club IN (SELECT club FROM entries WHERE competition = (SELECT max(id) FROM "
            "competitions WHERE contest = ?)), club IN (SELECT seller FROM auctions WHERE NOT settled), "
            "clubs.id IN managers, club LIMIT 1",
            Contest::League, Contest::ChampionsCup)
        .value();
}

// Fills the first round of the knock-out from the final group tables. It is to run once in a
// season, as each run adds the entries again.
static void Draw(World& world, const Season& season) {
    std::vector<std::vector<Standing>> tables;
    for (const auto& group : CompetitionsOf(world, season.number, Contest::Group))
        tables.push_back(TableOf(world, group.id));
    const int knockout = CompetitionsOf(world, season.number, Contest::Knockout).at(0).id;
    // Winners meet the second of the neighbouring group, in the other half of the ladder than their own second.
    for (int i = 0, node = LadderOf(world, knockout).first; i < groups; ++i, ++node) {
        // Nodes 0 to 3 take the winners of groups 0, 2, 4 and 6, nodes 4 to 7 those of 1, 3, 5 and
        // 7. The last bit swaps neighbours: in node 0 the winner of group 0 meets the second of
        // group 1, and in node 4 the winner of group 1 meets the second of group 0.
        const int group = i < groups / 2 ? 2 * i : 2 * i - groups + 1, neighbour = group ^ 1;
        const int home = tables[group][0].club, away = tables[neighbour][1].club;
        world.db.Run("UPDATE fixtures SET home = ?, away = ? WHERE id = ?", home, away, node);
        for (const int club : {home, away})
            world.db.Run("INSERT INTO entries (competition, club) VALUES (?, ?)", knockout, club);
    }
}

// Call this after the match is stored as played, or the last group match would still count as open
// and the draw wouldn't happen. League matches need nothing here.
void Advance(World& world, const Fixture& played) {
    if (played.contest == Contest::Group) {
        const auto season = CurrentSeason(world).value();
        // No season has to be named: a new one begins only when all matches of the old one are
        // played, so open group matches are of the current season.
        if (!world.db.Value<int>("SELECT 1 FROM fixtures WHERE contest = ? AND NOT played", Contest::Group))
            Draw(world, season);
    } else if (played.contest == Contest::Cup || played.contest == Contest::Knockout) {
        const auto ladder = LadderOf(world, played.competition);
        const int next = ladder.After(played.id);
        // The final leads nowhere.
        if (next == ladder.End()) return;
        // Two neighbouring matches lead to the same next one. The first of a ladder has offset 0
        // and sends its winner to the home side, the second has offset 1 and fills the away side.
        if ((played.id - ladder.first) % 2)
            world.db.Run("UPDATE fixtures SET away = ? WHERE id = ?", played.Winner(), next);
        else
            world.db.Run("UPDATE fixtures SET home = ? WHERE id = ?", played.Winner(), next);
    }
}

// Returns false and changes nothing while the season's time isn't up or a match is open, undrawn
// ones included. So it can be called at any time.
bool StartNextSeason(World& world) {
    const auto last = CurrentSeason(world);
    if (!last || last->next > world.now || world.db.Value<int>("SELECT 1 FROM fixtures WHERE NOT played")) return false;
    std::vector<std::vector<int>> before, pyramid;
    // By id, which is from the highest division down. The final tables are read now, while this
    // season is still the current one.
    for (const auto& league : CompetitionsOf(world, last->number, Contest::League)) {
        auto& division = before.emplace_back();
        for (const auto& standing : TableOf(world, league.id)) division.push_back(standing.club);
        AwardPrizes(world, division);
    }
    TurnTheYear(world);
    // Of the matches before this season only the results are kept.
    world.db.Run(
        "DELETE FROM reports WHERE fixture < (SELECT min(fixtures.id) FROM fixtures JOIN competitions "
        "ON competitions.id = competition WHERE season = ?)",
        last->number);
    // Lessons go together with the report of their match.
    world.db.Run("DELETE FROM lessons WHERE fixture NOT IN (SELECT fixture FROM reports)");
    pyramid = before;
    // The last three of a division change places with the first three of the one below. Each swap
    // touches only the bottom of one and the top of the other, so with at least six clubs in a
    // division nobody moves twice.
    for (int upper = 0; upper + 1 < divisions; ++upper)
        std::swap_ranges(pyramid[upper].end() - movers, pyramid[upper].end(), pyramid[upper + 1].begin());
    // Seasons that nobody could see aren't played.
    const Span length = last->next - (last->first - TimeOfDay(world, last->first));
    // Whole seasons that have passed are skipped by the integer division. With a length of 11 days
    // and a delay of 25, start moves on by 22 days and lies 3 days back, so the season is already
    // under way and its first matches are due. With a delay below one length nothing is skipped.
    const Moment start = last->next + (world.now - last->next) / length * length;
    // Careers stand still during skipped seasons: retirement moves by the same time, which is 0
    // when none was skipped.
    world.db.Run("UPDATE players SET retires = retires + ?", qint64((start - last->next).count()));
    // Matches keep their times of day, which lie a third of a day apart, but the season opens in
    // the first third: after a first match at 20:10 it begins at 4:10. The champions cup takes the
    // ranking before promotion and relegation, as its places were earned in the old divisions.
    StartSeason(world, last->number + 1, start + TimeOfDay(world, last->first) % (world.day / 3), pyramid,
                Qualified(before));
    return true;
}

void AddLeagues(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS seasons (number INTEGER PRIMARY KEY, first INTEGER NOT NULL, "
        "next INTEGER NOT NULL)");
    calls.Table(
        "CREATE TABLE IF NOT EXISTS competitions (id INTEGER PRIMARY KEY, season INTEGER NOT NULL, "
        "contest INTEGER NOT NULL, tier INTEGER NOT NULL)");
    // The rowid gives the order of entry that ClubsOf reads, so the rows have to be inserted with
    // the best club first.
    calls.Table("CREATE TABLE IF NOT EXISTS entries (competition INTEGER NOT NULL, club INTEGER NOT NULL)");
    calls.Table("CREATE INDEX IF NOT EXISTS entries_in ON entries (competition)");
    calls.Table("CREATE INDEX IF NOT EXISTS entries_of ON entries (club)");
    // The contest is repeated from the competition, so that fixtures can be told apart without a
    // join. Home and away hold 0 until they are drawn.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS fixtures (id INTEGER PRIMARY KEY, competition INTEGER NOT NULL, "
        "contest INTEGER NOT NULL, round INTEGER NOT NULL, home INTEGER NOT NULL, away INTEGER NOT NULL, "
        "kickoff INTEGER NOT NULL, played INTEGER NOT NULL DEFAULT 0, home_goals INTEGER NOT NULL DEFAULT 0, "
        "away_goals INTEGER NOT NULL DEFAULT 0, home_penalties INTEGER NOT NULL DEFAULT 0, "
        "away_penalties INTEGER NOT NULL DEFAULT 0)");
    calls.Table("CREATE INDEX IF NOT EXISTS fixtures_in ON fixtures (competition)");
    calls.Table("CREATE INDEX IF NOT EXISTS fixtures_at ON fixtures (home)");
    calls.Table("CREATE INDEX IF NOT EXISTS fixtures_away ON fixtures (away)");
    // Holds only the open matches, so the search for the next kickoff stays small however many
    // seasons have been played.
    calls.Table("CREATE INDEX IF NOT EXISTS fixtures_to_play ON fixtures (kickoff) WHERE NOT played");
}
