/*
 * Keeps running totals of what each player did per club and competition, and answers requests
 * about players, clubs and managers from them. Count adds one appearance at a time to the
 * statistics table, and the handlers sum its rows by competition, season or club. Performance is
 * stored as a sum, so each reader divides it by the matches played to get an average. Club
 * summaries and manager careers take their results from fixtures instead, and only a few figures
 * from tables. AddStatistics creates the table, indexes and view that the queries rely on, and
 * ties the handlers to their routes.
 */
#include "season/Statistics.h"

#include "ServerClubs.h"
#include "ServerCompetitions.h"
#include "ServerFinances.h"
#include "clubs/Clubs.h"
#include "season/Leagues.h"

#include <set>

// Adds one appearance to the player's row for this club and competition, or starts the row with
// it. Each call raises played by one, so it has to run just once per player and match: a second
// call would count the match twice.
void Count(World& world, const Appearance& a) {
    // The values go in by position and must keep the column order of the table. On a conflict,
    // excluded is the row that was to be inserted, so each column grows by this match alone. The
    // comparisons give 0 or 1: with 2 scored and 0 conceded, won and clean rise by 1 while drawn
    // and lost stay.
    world.db.Run(
        "INSERT INTO statistics VALUES (?, ?, ?, ?, 1, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?) "
        "ON CONFLICT DO UPDATE SET played = played + 1, subbed = subbed + excluded.subbed, won = won + excluded.won, "
        "drawn = drawn + excluded.drawn, lost = lost + excluded.lost, conceded = conceded + excluded.conceded, "
        "clean = clean + excluded.clean, goals = goals + excluded.goals, assists = assists + excluded.assists, "
        "saves = saves + excluded.saves, yellow = yellow + excluded.yellow, red = red + excluded.red, "
        "injuries = injuries + excluded.injuries, best = best + excluded.best, "
        "performance = performance + excluded.performance",
        a.player, a.club, a.competition, a.season, a.cameOn, a.scored > a.conceded, a.scored == a.conceded,
        a.scored < a.conceded, a.conceded, a.conceded == 0, a.goals, a.assists, a.saves, a.yellowCards, a.redCards,
        a.injuries, a.best, a.performance);
}

// Runs one ranking query and turns its rows into entries, keeping the order of the SQL. The query
// must take the competition as its single parameter and return five columns: player, played,
// goals, assists and average performance.
template <class Entry> static std::vector<Entry> Board(World& world, int competition, Sql best) {
    std::vector<Entry> board;
    for (const auto& [player, played, goals, assists, performance] :
         world.db.Rows<int, int, int, int, float>(best, competition)) {
        Entry entry;
        // Only the part shared by leagues and cups is assigned here. The average is rounded to one
        // decimal: 7.26 becomes 72.6, then 73, then 7.3.
        static_cast<ServerTypes::CompetitionPlayerStats&>(entry) = {player, played, goals, assists,
                                                                    std::round(10 * performance) / 10};
        // The entry types differ in the name of their id, so the compiler picks the branch by
        // whether LeagueId exists.
        if constexpr (requires { entry.LeagueId; })
            entry.LeagueId = competition;
        else
            entry.CupId = competition;
        board.push_back(entry);
    }
    return board;
}

// The three boards are returned by position: goals, assists, performance. In the first two,
// players with none are left out, and among equals the one with fewer matches comes first, then
// the lower id. For the third, the window function puts the highest number of matches in the
// competition on each row: if that is 10, a player with 5 is ranked and one with 4 is not.
template <class Boards> static Boards GetBoards(Call& call) {
    using Entry = typename decltype(Boards::Goals)::value_type;
    const auto board = [&](Sql best) { return Board<Entry>(call.world, call.id.toInt(), best); };
    return {board("SELECT player, played, goals, assists, performance / played FROM totals "
                  "WHERE competition = ? AND goals ORDER BY goals DESC, played, player LIMIT 10"),
            board("SELECT player, played, goals, assists, performance / played FROM totals "
                  "WHERE competition = ? AND assists ORDER BY assists DESC, played, player LIMIT 10"),
            // One good day isn't enough.
            board("SELECT player, played, goals, assists, performance / played FROM "
                  "(SELECT *, max(played) OVER () AS most FROM totals WHERE competition = ?) "
                  "WHERE 2 * played >= most ORDER BY performance / played DESC, player LIMIT 10")};
}

// A record for each season since his first, whoever he played for: the game counts them back from the current one. It
// names the club for which he has played most, one of whose rows max() picks.
static std::vector<ServerTypes::PlayerInstanceClubSeasonStatsDTO> GetHistory(Call& call) {
    const int player = call.id.toInt();
    std::vector<ServerTypes::PlayerInstanceClubSeasonStatsDTO> seasons;
    const auto current = CurrentSeason(call.world);
    // The next season to be listed, counting down. Without a current season it starts at 0, so
    // nothing is filled in before the first row.
    int next = current ? current->number : 0;
    // Each row carries the player's matches for its club in that season, and HAVING is there to
    // bring max() into the query; it drops no season, as each row has at least one match. The
    // performance comes in tenths, unlike on the boards: 21.8 over 3 matches gives 73.
    for (const auto& [season, club, goals, conceded, won, drawn, lost, played, subbed, assists, saves, best, yellow,
                      red, performance, clean] :
         call.world.db.Rows<int, QString, int, int, int, int, int, int, int, int, int, int, int, int, double, int>(
             "SELECT season, clubs.id, sum(goals), sum(conceded), sum(won), sum(drawn), sum(lost), sum(played), "
             "sum(subbed), sum(assists), sum(saves), sum(best), sum(yellow), sum(red), "
             "round(10 * sum(performance) / sum(played)), sum(clean) "
             "FROM (SELECT *, sum(played) OVER (PARTITION BY season, club) AS here FROM statistics WHERE player = ?) "
             "JOIN clubs ON number = club GROUP BY season HAVING max(here) ORDER BY season DESC",
             player)) {
        // Fills the gap down to this row's season. With 5 as the current season and rows for 4 and
        // 2, the list becomes empty 5, 4, empty 3, 2. Seasons before his first row get no record,
        // and a player without rows gets an empty list.
        for (; next > season; --next) seasons.emplace_back().PlayerInstanceId = player;  // he didn't play
        seasons.push_back({player, club, goals, conceded, won, drawn, lost, played, subbed, assists, saves, best,
                           yellow, red, performance, clean});
        next = season - 1;
    }
    return seasons;
}

// Names the club's top scorer, top helper, best and worst player of a season, over all its
// competitions together.
static ServerTypes::ClubSeasonSummary GetClubSeason(Call& call) {
    const int club = ClubNumber(call.world, call.id), season = call.query.queryItemValue("seasonId").toInt();
    struct Line {
        int player, goals, assists, played;
        float performance;
    };
    auto lines = call.world.db.Values<Line, int, int, int, int, float>(
        "SELECT player, sum(goals), sum(assists), sum(played), sum(performance) / sum(played) FROM statistics "
        "WHERE club = ? AND season = ? GROUP BY player",
        club, season);
    if (lines.empty()) return {ServerTypes::SeasonSummary()};
    // Both are copies taken before the list is thinned out, since a top scorer may have played too
    // little to be rated. If nobody has scored, a player with 0 goals is still named.
    const auto scorer = std::ranges::max(lines, {}, &Line::goals), helper = std::ranges::max(lines, {}, &Line::assists);
    // One good day isn't enough.
    const int most = std::ranges::max(lines, {}, &Line::played).played;
    std::erase_if(lines, [most](const Line& his) { return 2 * his.played < most; });
    // These are iterators into the list, so they must be taken after the erasing. The list can't
    // be empty here, because whoever played most stays in it. If he is the only one left, he is
    // both best and worst.
    const auto [worst, best] = std::ranges::minmax_element(lines, {}, &Line::performance);
    using Count = ServerTypes::ClubHistoryStatInt;
    using Rating = ServerTypes::ClubHistoryStatFloat;
    return {ServerTypes::SeasonSummary{Count{scorer.player, scorer.goals}, Count{helper.player, helper.assists},
                                       Rating{best->player, best->performance},
                                       Rating{worst->player, worst->performance}}};
}

// What the club did in one competition. Groups and knock-out are both the champions cup.
static ServerTypes::CompetitionSummary Summarize(World& world, int club, const Competition& competition,
                                                 const std::vector<Fixture>& fixtures) {
    // The club's matches in this competition; results, form and clean sheets are worked out from
    // these.
    std::vector<Fixture> here;
    for (const auto& fixture : fixtures)
        if (fixture.competition == competition.id ||
            (competition.contest == Contest::ChampionsCup && fixture.contest > Contest::ChampionsCup))
            here.push_back(fixture);
    const auto standing = StandingOf(club, ResultsIn(here));
    // The values fill the first members by position, so their order must follow the declaration of
    // CompetitionSummary.
    ServerTypes::CompetitionSummary summary{standing.Played(),
                                            standing.drawn,
                                            standing.lost,
                                            standing.won,
                                            standing.conceded,
                                            standing.scored,
                                            standing.scored - standing.conceded,
                                            standing.Points(),
                                            FormText(standing)};
    summary.ClubID = club;
    summary.seasonID = competition.season;
    summary.GameWorldID = 1;
    if (competition.contest == Contest::League) {
        const auto table = TableOf(world, competition.id);
        // Counted from 1. A club that isn't in the table would come out one place behind the last.
        summary.Position = int(std::ranges::find(table, club, &Standing::club) - table.begin()) + 1;
        summary.LeagueID = competition.id;
        summary.Division = competition.tier;
    } else {
        summary.InCup = true;
        summary.CupID = competition.id;
        const bool champions = competition.contest == Contest::ChampionsCup;
        // This gets all fixtures of the season and picks its own by contest, so for the champions
        // cup it looks at the knock-out matches alone.
        summary.HighestStageReached = StageReached(club, fixtures, champions ? Contest::Knockout : Contest::Cup);
    }
    // A clean sheet is a result in which the other side has no goals: the away goals if the club
    // was at home, otherwise the home goals.
    for (const auto& conceded : ResultsIn(here))
        summary.CleanSheet += (conceded.home == club ? conceded.awayGoals : conceded.homeGoals) == 0;
    // An aggregate without GROUP BY gives one row even if the club has no statistics here yet. The
    // order of the tie must match that of the selected columns.
    std::tie(summary.TotalAssists, summary.TotalInjuries, summary.TotalYellowCards, summary.TotalRedCards,
             summary.AverageRating) =
        world.db
            .Row<int, int, int, int, float>(
                "SELECT sum(assists), sum(injuries), sum(yellow), sum(red), sum(performance) / sum(played) FROM "
                "statistics WHERE club = ? AND competition = ?",
                club, competition.id)
            .value();
    return summary;
}

// Summarizes the current season in the league, the cup and the champions cup, in that order. A
// contest the club doesn't take part in stays empty, and without a current season all three do.
// The fixtures are read once and shared.
static ServerTypes::ClubSummary GetClubSummary(Call& call) {
    const int club = ClubNumber(call.world, call.id);
    const auto season = CurrentSeason(call.world);
    if (!season) return {};
    const auto fixtures = FixturesOfClub(call.world, club, season->number);
    const auto summary = [&](Contest contest) -> std::optional<ServerTypes::CompetitionSummary> {
        const auto competition = CompetitionOf(call.world, season->number, contest, club);
        if (!competition) return std::nullopt;
        return Summarize(call.world, club, *competition, fixtures);
    };
    return {summary(Contest::League), summary(Contest::Cup), summary(Contest::ChampionsCup)};
}

// Adds one match to a manager's career. Matches must come in the order they were played, because
// the streaks build on the match before.
static void Count(ServerTypes::ManagerStats& stats, const Fixture& match, int club) {
    const bool home = match.home == club;
    const int scored = home ? match.homeGoals : match.awayGoals, conceded = home ? match.awayGoals : match.homeGoals;
    const int difference = scored - conceded;
    stats.wins += difference > 0;
    stats.draws += difference == 0;
    stats.losses += difference < 0;
    stats.goalsScored += scored;
    stats.goalsConceded += conceded;
    // A draw ends both streaks: after two wins and a draw the current one is 0 and the longest
    // stays 2.
    stats.currentWinningStreak = difference > 0 ? stats.currentWinningStreak + 1 : 0;
    stats.currentLosingStreak = difference < 0 ? stats.currentLosingStreak + 1 : 0;
    stats.longestWinningStreak = std::max(stats.longestWinningStreak, stats.currentWinningStreak);
    stats.longestLosingStreak = std::max(stats.longestLosingStreak, stats.currentLosingStreak);
    stats.biggestWin = std::max(stats.biggestWin, difference);
    // The biggest loss is kept as a positive number: a 1:4 has a difference of -3 and counts as 3.
    stats.biggestLoss = std::max(stats.biggestLoss, -difference);
    // Wins and draws above go by the goals alone, but cups and experience go by LeadOf. A cup
    // counts only when the match is in the last round and the club leads in it.
    const int lead = match.LeadOf(club);
    stats.numDomesticCups += match.contest == Contest::Cup && match.round == cupRounds && lead > 0;
    stats.numChampionsCups += match.contest == Contest::Knockout && match.round == knockoutRounds && lead > 0;
    stats.xp += ExperienceFor(lead);
}

// The manager's career: all that the club has done since it was founded.
static ServerTypes::ManagerStats GetManager(Call& call) {
    ServerTypes::ManagerStats stats;
    // A user without a club gets number 0, and the queries below then run for that number.
    const int club = FindClub(call.world, call.user).value_or(0);
    const Moment founded =
        call.world.db.Value<Moment>("SELECT founded FROM clubs WHERE number = ?", club).value_or(Moment());
    // A set, so that each league is looked at once for a title, however many matches the club
    // played in it.
    std::set<int> leagues;
    for (const auto& match : FixturesPlayedSince(call.world, club, founded)) {
        Count(stats, match, club);
        if (match.contest == Contest::League) leagues.insert(match.competition);
    }
    for (const int league : leagues) {
        const auto table = TableOf(call.world, league);
        // The first place is a title only when the league is finished, which means that each club
        // has played every other one once. Until then the leader gets nothing.
        const auto isDone = [](const Standing& standing) { return standing.Played() == clubsOfDivision - 1; };
        stats.numLeagueTitles += table[0].club == club && std::ranges::all_of(table, isDone);
    }
    const int played = stats.wins + stats.draws + stats.losses;
    // A share from 0 to 1 in spite of its name: 3 wins in 4 matches give 0.75. Before the first
    // match it is 0, which avoids dividing by zero.
    stats.winPercentage = played ? float(stats.wins) / float(played) : 0;
    stats.highestAttendance = call.world.db
                                  .Value<int>(
                                      "SELECT max(visitors) FROM takings JOIN fixtures ON id = fixture "
                                      "WHERE club = ? AND kickoff >= ?",
                                      club, founded)
                                  .value();
    return stats;
}

// Sets up the storage and the routes. The primary key is what Count runs into when a row exists
// already. It has no season, since a competition belongs to one season. As the table is only
// created if it is missing, changing the columns here doesn't alter one that exists.
void AddStatistics(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS statistics (player INTEGER NOT NULL, club INTEGER NOT NULL, "
        "competition INTEGER NOT NULL, season INTEGER NOT NULL, played INTEGER NOT NULL, subbed INTEGER NOT NULL, "
        "won INTEGER NOT NULL, drawn INTEGER NOT NULL, lost INTEGER NOT NULL, conceded INTEGER NOT NULL, "
        "clean INTEGER NOT NULL, goals INTEGER NOT NULL, assists INTEGER NOT NULL, saves INTEGER NOT NULL, "
        "yellow INTEGER NOT NULL, red INTEGER NOT NULL, injuries INTEGER NOT NULL, best INTEGER NOT NULL, "
        "performance REAL NOT NULL, PRIMARY KEY (player, competition, club)) WITHOUT ROWID");
    // The primary key begins with the player, so it is no help in finding rows by competition, as
    // the boards do, or by club and season, as GetClubSeason does. These two indexes serve that.
    calls.Table("CREATE INDEX IF NOT EXISTS statistics_in ON statistics (competition)");
    calls.Table("CREATE INDEX IF NOT EXISTS statistics_of ON statistics (club, season)");
    // Whoever changes clubs within a competition keeps what he has done in it.
    calls.Table(
        "CREATE VIEW IF NOT EXISTS totals AS SELECT player, competition, sum(played) AS played, sum(goals) AS goals, "
        "sum(assists) AS assists, sum(performance) AS performance FROM statistics GROUP BY player, competition");
    // One handler serves leagues and both kinds of cups; the type of the answer decides which id
    // its entries carry.
    calls.Add("GET /api/leagues/{id}/statistics/summary", GetBoards<ServerTypes::CompetitionLeagueStats>, Door::Rest);
    calls.Add("GET /api/cups/{id}/statistics/summary", GetBoards<ServerTypes::CompetitionCupStats>, Door::Rest);
    calls.Add("GET /api/championscups/{id}/statistics/summary", GetBoards<ServerTypes::CompetitionCupStats>,
              Door::Rest);
    calls.Add("GET /api/v2/players/{id}/statistics", GetHistory, Door::Rest);
    // Unlike the others, this one takes no id from the path: GetManager finds the club through the
    // user who calls.
    calls.Add("POST /rpc/rpc_get_manager_stats", GetManager);
    calls.Add("GET /api/clubs/{id}/stats", GetClubSeason, Door::Rest);
    calls.Add("GET /api/clubs/{id}/performanceSummary", GetClubSummary, Door::Rest);
}
