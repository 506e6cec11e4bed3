/*
 * Plays the fixtures whose time is up and records what follows from them. PassTime drives it: it
 * plays due matches, opens new seasons and, once nothing is left to catch up, pays, stores the
 * teams of managed matches that have begun and sends announcements. PlayToTheEnd runs the
 * simulation on a script and hands it to Finish, which saves the score, settles both clubs through
 * Conclude, replaces the live row with a packed report and advances the competition. These steps
 * share world.now, so it is set to the match's own time while a match is played and settled.
 */
#include "season/MatchDay.h"

#include "calls/Notifications.h"
#include "clubs/Careers.h"
#include "clubs/Clubs.h"
#include "clubs/Facilities.h"
#include "clubs/Finances.h"
#include "clubs/Training.h"
#include "prizes/Achievements.h"
#include "season/Statistics.h"

using ServerTypes::MatchTeam;
using std::chrono::seconds;

// Fitness and morale are read as of world.now, so the clock must stand at the moment for which the
// team is wanted. A club without a manager keeps the default prevention and pitch.
Side SideOf(World& world, int club) {
    const auto players = PlayersOf(world, club);
    Side side;
    side.squad = SquadOf(world, club, players);
    if (const QString manager = ManagerOf(world, club); !manager.isEmpty()) {
        side.prevention = FacilityStat(world, manager, "Injury_Prevention");
        for (const char* part : {"Pitch_Quality", "Pitch_Drainage", "Under_Soil_Heating"})
            side.pitch += FacilityStat(world, manager, part);
    }
    std::vector<int> lineup;
    for (const auto& [id] : side.squad.Lineup) lineup.push_back(id);
    // The loop below reads lineupSize entries, so the list has to be at least that long after this
    // call.
    CompleteLineup(world, lineup, side.squad.Formation, players);
    side.squad.Lineup.clear();
    for (int place = 0; place < lineupSize; ++place) {
        side.squad.Lineup.push_back({lineup[place]});
        // An id that isn't among the players leaves a default man at this place. MatchSimulation
        // takes a man with id 0 as gone from the start.
        const auto him = std::ranges::find(players, lineup[place], &Player::id);
        if (him != players.end())
            side.men[place] = {him->id, PositionsOf(him->dataId), him->rating, him->Fitness(world), him->Morale(world)};
    }
    return side;
}

// A script saved in live wins over the present line-ups. Otherwise the seed comes from the
// fixture's id: the unsigned product wraps at 32 bits and the shift makes it fit a non-negative
// int, so fixture 1 gives 1327217880 and fixture 2 gives 506952113.
Script ScriptOf(World& world, const Fixture& fixture) {
    if (const auto saved = world.db.Value<Script>("SELECT script FROM live WHERE fixture = ?", fixture.id))
        return *saved;
    // The same seed for every attempt to play this match.
    return {SideOf(world, fixture.home),
            SideOf(world, fixture.away),
            int(quint32(fixture.id) * 2654435761u >> 1),
            fixture.contest == Contest::Cup || fixture.contest == Contest::Knockout,
            {}};
}

// Severity, kind and length of an injury; the worse, the rarer.
static void Hurt(World& world, Player& him, double healing) {
    // The chances are 55% for severity 1, 31.5% for 2 and 13.5% for 3. The tens of the code hold
    // the severity and the units the kind. The time grows with the square: severity 2 takes 1.6 to
    // 5.6 game days, and with a healing of 0.25 just 1.2 to 4.2.
    const int severity = world.random.Chance(0.55) ? 1 : world.random.Chance(0.7) ? 2 : 3;
    him.injury = severity * 10 + world.random.Int(1, 4);
    him.hurt = world.now;
    him.healthy = world.now + std::chrono::duration_cast<Span>(world.day * world.random.Real(0.4, 1.4) * severity *
                                                               severity * (1 - healing));
}

namespace {
// What a club's doctors can do.
struct Care {
    double healing = 0, recovery = 0;
};
}  // namespace

// What the match leaves behind in a player. What boosts have given him and training has cost him meanwhile stays.
static void Remember(World& world, Player& him, Moment kickoff, const Side::Man& before,
                     const ServerTypes::PlyStat& stats, int difference, const Care& care) {
    static constexpr int bookingsForABan = 5;
    // Counts what changed his fitness since the line-up was taken, if he.tired was set after the
    // kick-off. Who began with 90, stands at 95 now and ended the match with 60 gets 65. It must
    // be read before him.fitness is overwritten below.
    const float meanwhile = him.tired > kickoff ? him.fitness - before.fitness : 0;
    const float fitness = std::clamp(stats.fitness + meanwhile, 0.f, 100.f);
    him.Rest(world);
    // Recovery gives back a share of what is missing: 60 with a recovery of 0.25 becomes 70.
    him.fitness = fitness + (100 - fitness) * float(care.recovery);
    him.morale = std::clamp(him.morale +
                                (difference > 0   ? 4.f
                                 : difference < 0 ? -4.f
                                                  : 0.f) +
                                (stats.performance > 7 ? 1.f : 0.f),
                            20.f, 100.f);
    if (stats.injury > 0) Hurt(world, him, care.healing);
    // A card value of 2 adds no booking, even if it came from two yellow ones, since it brings a
    // ban by itself. Either way to a ban sets the count back to zero, so a dismissal also wipes
    // out earlier bookings.
    him.bookings += stats.card == 1;
    if (stats.card == 2 || him.bookings >= bookingsForABan) {
        him.bookings = 0;
        him.bannedAt = world.now;
        him.bannedUntil = world.now + world.day;
    }
    SaveCondition(world, him);
}

static MatchTeam Describe(const World& world, const Side& side, const std::vector<Player>& players,
                          const ServerTypes::SquadV2& squad) {
    MatchTeam team;
    // Assigns just the Instructions part of the team; formation, line-up and roles are copied one
    // by one after it.
    static_cast<ServerTypes::Instructions&>(team) = side.squad;
    team.Formation = side.squad.Formation;
    team.lineup = side.squad.Lineup;
    team.Roles = side.squad.Roles;
    team.OverallRating = squad.OverallRating;
    team.AttRating = squad.AttackRating;
    team.MidRating = squad.MidRating;
    team.DefRating = squad.DefenseRating;
    // Injury, ban, fitness and morale are those of this moment, so the players must already carry
    // what the match did to them.
    for (const auto& him : players)
        team.players.push_back({PositionOf(him.dataId), him.retires, him.leaves, him.clubId, him.rating, him.dataId,
                                him.IsInjured(world.now), him.Fitness(world), him.card, him.id, int(him.Morale(world)),
                                PositionOf(him.dataId), him.tired, him.potential, him.IsBanned(world.now)});
    return team;
}

namespace {
enum class PushType { BeforeMatch = 1, AfterMatch = 2 };
}  // namespace

static void PushToPhone(World& world, int club, const Fixture& fixture, PushType type, const QString& title,
                        const QString& body, OrderedMap<QString, json::value> data = {}) {
    const QString manager = ManagerOf(world, club);
    // Clubs without a manager are passed over here, so callers may name both clubs of a fixture.
    if (manager.isEmpty()) return;
    data.Set("type", int(type));
    data.Set("metadata", json::object{{"FixtureId", fixture.id}});
    PushToPhone(world, manager, {title, body, std::move(data)}, type == PushType::AfterMatch);
}

// What follows from the match for one side. Gives what the report tells of it.
static MatchTeam Conclude(World& world, const Fixture& fixture, const Competition& competition,
                          const MatchSimulation& match, const std::vector<ServerTypes::PlyStat>& figures, int side) {
    // The figures and team.men share their indexes, and both keep a man's index when he changes
    // his place. PlayersByIds may answer in another order or leave somebody out, hence the search
    // by id.
    const auto& team = match.SideOf(side);
    const int club = side ? fixture.away : fixture.home, scored = match.Goals(side), conceded = match.Goals(1 - side);
    const QString manager = ManagerOf(world, club);
    Care care;
    if (!manager.isEmpty())
        care = {FacilityStat(world, manager, "Injury_Treatment"), FacilityStat(world, manager, "Conditioning")};
    std::vector<int> ids;
    for (const auto& man : team.men) ids.push_back(man.id);
    auto players = PlayersByIds(world, ids);
    std::vector<Player> played;
    for (int i = 0; i < lineupSize; ++i) {
        const auto& stats = figures[i];
        const auto him = std::ranges::find(players, ids[i], &Player::id);
        // A start below zero means that he never came on: such a man gets no tired legs, no morale
        // and no entry in the statistics.
        if (stats.timestart < 0 || him == players.end()) continue;
        // Must come before the copy into played and before Describe, so that training and report
        // see his new condition.
        Remember(world, *him, fixture.kickoff, team.men[i], stats, scored - conceded, care);
        played.push_back(*him);
        // Two yellow cards count as 2 bookings and a dismissal, a straight red one as 0 bookings
        // and a dismissal. A start later than minute 0 marks a substitute.
        Count(world, {him->id, club, competition.id, competition.season, stats.timestart > 0, scored, conceded,
                      stats.goals, int(stats.assists), int(stats.saves), stats.twoyellows > 0 ? 2 : stats.card == 1,
                      stats.card == 2, stats.injury > 0, stats.ismom == 1, stats.performance});
    }
    if (!manager.isEmpty()) {
        LearnFromMatch(world, fixture, club, std::move(played));
        // LeadOf works on the copy of the fixture that Finish has already filled with the score.
        EarnExperience(world, manager, ExperienceFor(fixture.LeadOf(club)));
        SettleMatch(world, manager, fixture, club);
        PushToPhone(world, club, fixture, PushType::AfterMatch, "full-time", "push-result",
                    {{"scored", scored}, {"conceded", conceded}});
    }
    auto told = Describe(world, team, players, SquadOf(world, club, players));
    // Its line-up is the one that began.
    told.Formation = (side ? match.GetScript().away : match.GetScript().home).squad.Formation;
    return told;
}

// The fixture is taken by value: this copy receives the result and is what Conclude and Advance
// get, while the caller's stays as it was.
void Finish(World& world, Fixture fixture, const MatchSimulation& match) {
    fixture.played = true;
    fixture.homeGoals = match.Goals(0), fixture.awayGoals = match.Goals(1);
    fixture.homePenalties = match.Penalties(0), fixture.awayPenalties = match.Penalties(1);
    world.db.Run(
        "UPDATE fixtures SET played = 1, home_goals = ?, away_goals = ?, home_penalties = ?, away_penalties = ? "
        "WHERE id = ?",
        fixture.homeGoals, fixture.awayGoals, fixture.homePenalties, fixture.awayPenalties, fixture.id);

    // Contests that stand after ChampionsCup in the enum are counted under that season's
    // ChampionsCup. This concerns the statistics; Advance still sees the fixture's own
    // competition.
    auto competition = FindCompetition(world, fixture.competition).value();
    if (competition.contest > Contest::ChampionsCup)
        competition = CompetitionsOf(world, competition.season, Contest::ChampionsCup).at(0);
    const auto overview = match.Overview();
    const auto conclude = [&](int side) {
        return Conclude(world, fixture, competition, match, overview.TeamStats[side].PlyStats, side);
    };
    const auto home = conclude(0), away = conclude(1);
    // The fields are filled by position, and the away goals stand before the home goals.
    const ServerTypes::Match report{fixture.id,        overview,          home, 3, fixture.WentToPenalties(),
                                    fixture.awayGoals, fixture.homeGoals, away};
    world.db.Run("DELETE FROM live WHERE fixture = ?", fixture.id);
    // The report is packed at zlib's fastest level, and GetMatch unpacks it with qUncompress.
    // REPLACE lets a match that is finished again overwrite its report.
    world.db.Run("INSERT OR REPLACE INTO reports (fixture, report) VALUES (?, ?)", fixture.id,
                 qCompress(ToJsonText(report), 1));
    Advance(world, fixture);
}

static ServerTypes::HydratedMatch GetMatch(Call& call) {
    const int id = call.id.toInt();
    const auto packed = call.world.db.Value<QByteArray>("SELECT report FROM reports WHERE fixture = ?", id);
    if (!packed) throw Refusal(404, "there is no report of this match");
    auto match = FromJsonText<ServerTypes::Match>(qUncompress(*packed));
    // Under the names that the clubs have by now.
    const auto fixture = FixtureById(call.world, id);
    match.HomeTeam->ClubId = ClubId(call.world, fixture.home);
    match.AwayTeam->ClubId = ClubId(call.world, fixture.away);
    return {std::move(match)};
}

// To the managers, once, about as long before the kick-off as a match takes.
static void AnnounceMatches(World& world) {
    // The row in announced is what makes it happen once: the insert changes nothing for a fixture
    // that is already there, and the condition relies on Run telling so. A match whose kick-off
    // has passed is no longer announced.
    for (const auto& fixture : FixturesDue(world, world.now + MatchLength(world)))
        if (fixture.kickoff > world.now &&
            world.db.Run("INSERT OR IGNORE INTO announced (fixture) VALUES (?)", fixture.id))
            for (const int club : {fixture.home, fixture.away})
                PushToPhone(world, club, fixture, PushType::BeforeMatch, "push-kick-off", "push-line-up");
}

// Who changes his team after the kick-off does so for the next match.
static void TakeTeams(World& world) {
    // A fixture with an empty home or away is left out, as its teams aren't known yet. Those
    // already in live are skipped, so the first script stays.
    const auto begun = world.db.Values<int>(
        "SELECT id FROM fixtures WHERE NOT played AND home AND away AND kickoff <= ? AND id NOT IN "
        "(SELECT fixture FROM live) AND EXISTS (SELECT 1 FROM managed WHERE number IN (home, away))",
        world.now);
    for (const auto& fixture : FixturesByIds(world, begun))
        world.db.Run("INSERT INTO live (fixture, script, running) VALUES (?, ?, 0)", fixture.id,
                     ScriptOf(world, fixture));
}

static void PlayToTheEnd(World& world, const Fixture& fixture) {
    // Without a saved script ScriptOf builds the teams now, so the clock has to show the kick-off
    // for fitness and morale to be right.
    const Moment now = std::exchange(world.now, fixture.kickoff);
    MatchSimulation match(ScriptOf(world, fixture));
    while (match.Play()) {
    }
    // Injuries and bans begin at world.now, which therefore has to be the end of this match and
    // not the time of catching up.
    world.now = fixture.kickoff + MatchLength(world);
    Finish(world, fixture, match);
    world.now = now;
}

// After a long absence that takes many changes, so that whoever asks meanwhile doesn't wait for all of it.
static void PassTime(World& world) {
    static constexpr int patience = 100;  // milliseconds
    QElapsedTimer busy;
    busy.start();
    RenewContracts(world);
    // A new season may bring fixtures that are due as well, so the rounds are gone through again
    // until StartNextSeason has nothing to start.
    do {
        // Round by round, since a cup's next round follows from the last.
        for (auto round = FixturesDue(world, world.now - MatchLength(world)); !round.empty();
             round = FixturesDue(world, world.now - MatchLength(world)))
            for (const auto& fixture : round) {
                // Asked before each match, so one that has begun is finished. What remains is
                // still due and is taken up by the next call; payments, line-ups and announcements
                // wait until then.
                world.isBehind = busy.hasExpired(patience);
                if (world.isBehind) return;
                PlayToTheEnd(world, fixture);
            }
    } while (StartNextSeason(world));
    world.isBehind = false;
    PayWhatWaits(world);
    TakeTeams(world);
    AnnounceMatches(world);
}

void AddMatchDay(Calls& calls) {
    calls.Table("CREATE TABLE IF NOT EXISTS reports (fixture INTEGER PRIMARY KEY, report BLOB NOT NULL)");
    // The managers' matches that have begun, and others that somebody has come to see. While he can see it, it is not
    // this file that ends a match; then the column holds how many minutes have been played, and one.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS live (fixture INTEGER PRIMARY KEY, script TEXT NOT NULL, running INTEGER NOT "
        "NULL)");
    calls.Table("CREATE TABLE IF NOT EXISTS announced (fixture INTEGER PRIMARY KEY)");
    calls.InTime(PassTime);
    calls.Add("GET /api/matches/{id}", GetMatch, Door::Rest);
}
