/*
 * Answers the game's questions about seasons, fixtures, tables and cups. Each call looks its rows
 * up through the functions of Leagues, and the Describe functions turn them into the structures
 * that go over the wire; no state is kept here between calls. What concerns a club's present goes
 * through Now, so it is refused with 404 until a first season exists. Sides and ladders that
 * aren't drawn yet are stored with club 0, which the answers have to leave out. ChangeTime is the
 * one handler that writes to the database itself.
 */
#include "season/GameWorld.h"

#include "ServerCompetitions.h"
#include "calls/LiveOps.h"
#include "clubs/Clubs.h"
#include "season/Leagues.h"

static constexpr int gameWorld = 1;  // there is one

// As the wire numbers them: 1 league, 2 domestic cup, 3 champions cup.
static int TypeOf(Contest contest) { return std::min(int(contest), int(Contest::ChampionsCup)); }

static ServerTypes::Fixture Describe(World& world, const Fixture& fixture) {
    // Club 0 marks a side that isn't drawn yet. It has no id to look up, so the team is sent as
    // empty.
    const auto team = [&](int club) {
        return club ? std::optional(ServerTypes::FixtureTeam{club, ClubId(world, club)}) : std::nullopt;
    };
    // 1 is still to come, 2 has kicked off without being marked as played, 3 is played. A kickoff
    // at exactly this moment gives 2, and a played match is 3 whatever its kickoff says.
    const int status = fixture.played ? 3 : fixture.kickoff <= world.now ? 2 : 1;
    return {fixture.id,
            status,
            false,
            fixture.WentToPenalties(),
            fixture.homeGoals,
            fixture.awayGoals,
            fixture.homePenalties,
            fixture.awayPenalties,
            team(fixture.home),
            team(fixture.away),
            TypeOf(fixture.contest),
            fixture.kickoff};
}

static ServerTypes::HydratedFixtures DescribeAll(World& world, const std::vector<Fixture>& fixtures) {
    ServerTypes::HydratedFixtures all;
    for (const auto& fixture : fixtures) all.Fixtures.push_back(Describe(world, fixture));
    return all;
}

// An id that isn't a number becomes 0 through toInt. FixtureById refuses with 404 what it doesn't
// find.
static ServerTypes::HydratedFixture GetFixture(Call& call) {
    return {Describe(call.world, FixtureById(call.world, call.id.toInt()))};
}

// Reads each fixtureIds of the query, as in fixtureIds=5&fixtureIds=3, and answers in that order:
// 5, then 3. Unknown ids are left out instead of refused, and one asked for twice comes twice.
static ServerTypes::HydratedFixtures GetFixtures(Call& call) {
    std::vector<int> ids;
    for (const auto& id : call.query.allQueryItemValues("fixtureIds")) ids.push_back(id.toInt());
    return DescribeAll(call.world, FixturesByIds(call.world, ids));
}

// An unknown competition gives an empty list here, not a 404, as the id is only a filter.
static ServerTypes::HydratedFixtures GetLeagueFixtures(Call& call) {
    return DescribeAll(call.world, FixturesOfCompetition(call.world, call.id.toInt()));
}

// The newest season, or a refusal. Handlers can use the result without a check of their own.
static Season Now(World& world) {
    if (const auto season = CurrentSeason(world)) return *season;
    throw Refusal(404, "there is no season yet");
}

static ServerTypes::HydratedFixtures GetClubFixtures(Call& call) {
    // A missing or unreadable seasonId becomes 0, which stands for the current season.
    const int club = ClubNumber(call.world, call.id), season = call.query.queryItemValue("seasonId").toInt();
    return DescribeAll(call.world, FixturesOfClub(call.world, club, season ? season : Now(call.world).number));
}

// The club's last match, and the next one that isn't over.
static ServerTypes::SummaryFixtures GetSummary(Call& call) {
    const int club = ClubNumber(call.world, call.id);
    const int type = call.query.queryItemValue("competitionType").toInt();
    ServerTypes::SummaryFixtures summary;
    // The fixtures come in the order of their kickoffs. So Previous is overwritten until the last
    // played one remains, while Next keeps the first that isn't played, even if it has already
    // kicked off. A competitionType of 0 or none lets all contests through; 3 takes groups and
    // knock-out together.
    for (const auto& fixture : FixturesOfClub(call.world, club, Now(call.world).number)) {
        if (type > 0 && TypeOf(fixture.contest) != type) continue;
        if (fixture.played)
            summary.Previous = Describe(call.world, fixture);
        else if (!summary.Next)
            summary.Next = Describe(call.world, fixture);
    }
    return summary;
}
// This and GetPrevious build the whole summary, so they obey competitionType as well. Without such
// a match the answer holds an empty fixture.
static ServerTypes::HydratedFixture GetNext(Call& call) { return {GetSummary(call).Next}; }
static ServerTypes::HydratedFixture GetPrevious(Call& call) { return {GetSummary(call).Previous}; }

namespace {
struct NewTime {
    int fixtureId = 0;
    Moment datetime = noMoment;
    template <class V> void Fields(V& v) { v("fixtureId", fixtureId), v("datetime", datetime); }
};
}  // namespace

// Moves a match of the caller's own club. The checks run before the update, so a refused wish
// changes nothing.
static void ChangeTime(Call& call, const NewTime& wanted) {
    ForTesters(call);
    const int club = OwnClub(call);
    const auto fixture = FixtureById(call.world, wanted.fixtureId);
    if (fixture.home != club && fixture.away != club) throw Refusal(403, "this isn't your match");
    if (fixture.kickoff <= call.world.now) throw Refusal(400, "this match has begun", "fixtureId");
    // The new kickoff has to lie after now and no later than the moment at which the next season
    // may begin, because that one waits until each match is played.
    if (wanted.datetime <= call.world.now || wanted.datetime > Now(call.world).next)
        throw Refusal(400, "a match is played within its season", "datetime");
    call.world.db.Run("UPDATE fixtures SET kickoff = ? WHERE id = ?", wanted.datetime, wanted.fixtureId);
}

// Before its first match a season is scheduled, then in progress while any fixture is unplayed.
// The undrawn matches of the ladders count too, since their rows exist from the start of the
// season; so a pause before the knock-out doesn't make it look completed.
static ServerTypes::SeasonStatus StatusOf(World& world, const Season& season) {
    using enum ServerTypes::SeasonStatus;
    if (world.now < season.first) return Scheduled;
    const auto open = world.db.Value<int>(
        "SELECT 1 FROM fixtures JOIN competitions ON competitions.id = competition WHERE NOT played AND season = ?",
        season.number);
    return open ? InProgress : Completed;
}

// The number of a season serves as its id as well.
static ServerTypes::Season Describe(World& world, const Season& season) {
    return {season.number, StatusOf(world, season), season.number, gameWorld};
}

static ServerTypes::HydratedSeason GetSeason(Call& call) {
    for (const auto& season : Seasons(call.world))
        if (season.number == call.id.toInt()) return {Describe(call.world, season)};
    throw Refusal(404, "there is no such season");
}

static std::vector<ServerTypes::Season> GetSeasons(Call& call) {
    std::vector<ServerTypes::Season> all;
    for (const auto& season : Seasons(call.world)) all.push_back(Describe(call.world, season));
    return all;
}

// Tells in which league of the current season a club plays. It is refused when the club has no
// entry there.
static ServerTypes::GameWorld PlaceOf(World& world, const QString& clubId) {
    const int club = ClubNumber(world, clubId);
    const auto season = Now(world);
    const auto league = CompetitionOf(world, season.number, Contest::League, club);
    if (!league) throw Refusal(404, "this club plays nowhere");
    return {club, league->id, gameWorld, season.number, {season.number, int(StatusOf(world, season)), gameWorld}};
}

static ServerTypes::GameWorld GetPlace(Call& call) { return PlaceOf(call.world, call.id); }

namespace {
struct Joining {
    QString clubUuid;
    template <class V> void Fields(V& v) { v("clubUuid", clubUuid); }
};
}  // namespace

// A club has its place from the day of its foundation.
static ServerTypes::GameWorld Join(Call& call, const Joining& joining) {
    // A manager's account and his club share one id, so comparing the two is enough to tell whose
    // club it is.
    if (joining.clubUuid != call.user) throw Refusal(403, "this club isn't yours");
    return PlaceOf(call.world, joining.clubUuid);
}

static std::vector<ServerTypes::LeagueStanding> DescribeTable(World& world, const Competition& competition) {
    std::vector<ServerTypes::LeagueStanding> table;
    for (const auto& standing : TableOf(world, competition.id)) {
        const QString id = ClubId(world, standing.club);
        // A club whose id belongs to no user is shown as a bot.
        const bool isBot = !world.db.Value<int>("SELECT 1 FROM users WHERE id = ?", id);
        // The row's id is made up from the competition and the place, counted from 0: the third
        // row of competition 7 gets 702 and position 3. The ids stay distinct as long as a table
        // has no more than 100 clubs.
        table.push_back({competition.id * 100 + int(table.size()),
                         standing.Played(),
                         standing.drawn,
                         standing.lost,
                         standing.won,
                         standing.conceded,
                         standing.scored,
                         standing.Points(),
                         FormText(standing),
                         competition.id,
                         standing.club,
                         competition.tier,
                         competition.season,
                         gameWorld,
                         {standing.club, id, isBot, gameWorld},
                         isBot,
                         int(table.size()) + 1});
    }
    return table;
}

static Competition Find(Call& call) {
    if (const auto found = FindCompetition(call.world, call.id.toInt())) return *found;
    throw Refusal(404, "there is no such competition");
}

static ServerTypes::HydratedLeagueStandings GetStandings(Call& call) { return {DescribeTable(call.world, Find(call))}; }

// Sends a knock-out contest as nodes that point back at the two matches whose winners meet in
// them. Leagues and groups have no such tree and are refused.
static ServerTypes::HydratedTournament GetLadder(Call& call) {
    const auto competition = Find(call);
    if (competition.contest != Contest::Cup && competition.contest != Contest::Knockout)
        throw Refusal(404, "this competition has no ladder");
    const auto ladder = LadderOf(call.world, competition.id);
    ServerTypes::HydratedTournament tournament{{}, 0, ladder.teams};
    const auto nodes = FixturesOfCompetition(call.world, competition.id);
    // The knock-out has its fixtures from the start of the season, but with club 0 until the
    // groups are over. Until then only the number of teams is told, with no nodes and round 0.
    if (!nodes.front().home) return tournament;  // undrawn
    for (const auto& node : nodes) {
        // The two matches that lead to a node have neighbouring ids, so the second is the first
        // plus 1. The first round has none before it and gets 0 for both.
        const int before = node.round == 1 ? 0 : ladder.Before(node.id);
        tournament.Ladders.push_back(
            {node.id, node.round, before, before ? before + 1 : 0, Describe(call.world, node)});
        // Overwritten by each node, so the round of the last one in the list remains.
        tournament.RoundCont = node.round;
    }
    return tournament;
}

static ServerTypes::HydratedTopChampionsCup GetChampionsCup(Call& call) {
    const int season = Now(call.world).number;
    // A season has one champions cup and one knock-out, both created by StartSeason, so at(0)
    // finds them; it would throw if they were missing.
    const auto only = [&](Contest contest) { return CompetitionsOf(call.world, season, contest).at(0).id; };
    ServerTypes::TopChampionsCup cup{only(Contest::ChampionsCup), 1, {}, only(Contest::Knockout)};
    for (const auto& group : CompetitionsOf(call.world, season, Contest::Group)) cup.groupIds.push_back(group.id);
    // The second stage is the knock-out, as soon as it is drawn.
    if (FixturesOfCompetition(call.world, cup.knockoutId).front().home) cup.currentStage = 2;
    return {cup};
}

// The id only leads to a season: that of the competition it names. All groups of that season are
// sent, each with its table.
static ServerTypes::HydratedChampionsCupGroupStages GetGroups(Call& call) {
    ServerTypes::HydratedChampionsCupGroupStages stages;
    for (const auto& group : CompetitionsOf(call.world, Find(call).season, Contest::Group))
        stages.groups.push_back({group.id, DescribeTable(call.world, group)});
    return stages;
}

// Sums up where a club stands in each contest of the current season. A contest it has no entry in
// stays empty in the answer.
static ServerTypes::Competitions GetCompetitions(Call& call) {
    const int club = ClubNumber(call.world, call.id), season = Now(call.world).number;
    const auto fixtures = FixturesOfClub(call.world, club, season);
    // Type 0 takes all matches. Otherwise TypeOf decides, so type 3 joins the group matches with
    // those of the knock-out in one form.
    const auto form = [&](int type) {
        std::vector<Fixture> some;
        for (const auto& fixture : fixtures)
            if (!type || TypeOf(fixture.contest) == type) some.push_back(fixture);
        return FormText(StandingOf(club, ResultsIn(some)));
    };
    ServerTypes::Competitions all;
    all.overallForm = form(0);
    if (const auto league = CompetitionOf(call.world, season, Contest::League, club)) {
        const auto table = TableOf(call.world, league->id);
        // The search can't fail: the league was found through the club's entry, and the table has
        // a row for each entry. The distance from the first row plus 1 is the place.
        const auto place = std::ranges::find(table, club, &Standing::club);
        all.domesticLeague = ServerTypes::DomesticLeague{league->id, league->tier, place->Points(),
                                                         int(place - table.begin()) + 1, form(1)};
    }
    if (const auto cup = CompetitionOf(call.world, season, Contest::Cup, club))
        all.domesticCup = ServerTypes::DomesticCup{cup->id, StageReached(club, fixtures, Contest::Cup), form(2)};
    // The entry in a group tells who takes part. It stays when the club goes out, so the cup is
    // shown until the season ends.
    if (const auto group = CompetitionOf(call.world, season, Contest::Group, club)) {
        const auto cup = GetChampionsCup(call).topChampionsCup.value();
        all.championsCup =
            ServerTypes::ChampionsCup{cup.championsCupId, cup.currentStage, group->id, form(3), cup.knockoutId};
    }
    return all;
}

// Names in braces arrive as call.id. For clubs that is the club's id as text, which ClubNumber
// turns into the number used in the tables; for fixtures, competitions and seasons it is a number.
void AddGameWorld(Calls& calls) {
    calls.Add("GET /api/fixtures/{id}", GetFixture, Door::Rest);
    calls.Add("GET /api/fixtures/bulk", GetFixtures, Door::Rest);
    calls.Add("POST /api/fixtures/changetime", ChangeTime, Door::Rest);
    calls.Add("GET /api/leagues/{id}/fixtures", GetLeagueFixtures, Door::Rest);
    calls.Add("GET /api/leagues/{id}/standings", GetStandings, Door::Rest);
    calls.Add("GET /api/clubs/{id}/fixtures", GetClubFixtures, Door::Rest);
    calls.Add("GET /api/clubs/{id}/fixtures/summary", GetSummary, Door::Rest);
    calls.Add("GET /api/clubs/{id}/fixtures/next", GetNext, Door::Rest);
    calls.Add("GET /api/clubs/{id}/fixtures/prev", GetPrevious, Door::Rest);
    calls.Add("GET /api/clubs/{id}/competitions", GetCompetitions, Door::Rest);
    calls.Add("GET /api/seasons/{id}", GetSeason, Door::Rest);
    calls.Add("GET /api/gameworld/{id}/seasons", GetSeasons, Door::Rest);
    calls.Add("GET /api/gameworld/clubs/{id}", GetPlace, Door::Rest);
    calls.Add("POST /api/gameworld/clubs", Join, Door::Rest);
    calls.Add("GET /api/cups/{id}/ladder", GetLadder, Door::Rest);
    calls.Add("GET /api/championscups", GetChampionsCup, Door::Rest);
    calls.Add("GET /api/championscups/{id}/groups", GetGroups, Door::Rest);
}
