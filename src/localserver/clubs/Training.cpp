/*
 * Lets players improve by team training, by single drills and by matches. All three go through
 * Train, which changes a player in memory and reports the difference; after a training, Keep takes
 * off fitness, draws for an injury and stores him, while a match stores just what he learnt. Close
 * then shuts the ground until the day ends and saves the answer, which GivenAnswer hands out if
 * the same run comes again. A reset drops that answer but leaves the ground shut. TryDrills works
 * without storing anything, so the rehearsal and the real run of drills share it.
 */
#include "clubs/Training.h"

#include "ServerTraining.h"
#include "clubs/Clubs.h"
#include "clubs/Facilities.h"
#include "clubs/PlayerNames.h"
#include "world/Periods.h"

using namespace ServerTypes;
using Attributes = ServerTypes::PlayerAttributes;
using Him = ::Player;

static const Intensities intensities{
    {20, 0.03, 0.3, 0.4f}, {6, 0.005, 0.12, 1}, {12, 0.015, 0.2, 0.7f}};  // high, low, medium
// These two go out with the catalogue in GetDrills and nowhere else; the sums here use the numbers
// of each drill's own intensity.
static constexpr double baseInjuryChance = 0.01, baseFitnessReduction = 6;
// What a whole day of work costs a third of the team.
static constexpr double dayFatigue = 100, dayRisk = 0.1;

namespace {
// The attributes are one text, parted by single spaces, and have to be spelt as the fields of
// Attributes are, or Use won't count them. An intensity other than "high" or "low" is taken as
// medium.
struct Exercise {
    const char *id, *name, *intensity, *attributes;
    int category;  // 0 goalkeeping, 1 defending, 2 attacking, 3 physical
};
}  // namespace
static constexpr Exercise exercises[] = {
    {"carioca_with_ladders", "Ladder steps", "medium", "Pace WorkRate Movement", 3},
    {"counter_attack", "Counter-attack", "high", "Pace LongPassing Finishing", 2},
    {"cross_country", "Cross-country run", "high", "Stamina WorkRate", 3},
    {"defending_crosses", "Defending crosses", "medium", "AerialAbility Marking Positioning", 1},
    {"goalkeeper_drill", "Goalkeeping", "medium", "GkShotStopping GkHandling GkCommandOfArea", 0},
    {"gym", "Gym", "medium", "Strength Stamina", 3},
    {"heading", "Heading", "medium", "AerialAbility Strength", 1},
    {"hurdle_jumps", "Hurdles", "high", "Pace Strength", 3},
    {"long_run", "Long run", "medium", "Stamina WorkRate", 3},
    {"man_management", "A talk with the coach", "low", "Leadership Composure Concentration", 1},
    {"offside_trap", "Offside trap", "low", "Positioning Concentration", 1},
    {"one_on_one_finishing", "Alone before the goal", "medium", "Finishing Composure", 2},
    {"one_on_ones_gk", "One against one", "medium", "GkOneOnOnes GkCommandOfArea", 0},
    {"overlap_passing", "Overlapping", "medium", "Passing Movement Crossing", 2},
    {"pass_and_move_shooting", "Pass, move and shoot", "high", "Passing Movement Finishing", 2},
    {"penalty_practice", "Penalties", "low", "Penalties Composure", 2},
    {"penalty_practice_gk", "Saving penalties", "low", "GkSavingPenalties", 0},
    {"piggy_in_the_middle", "Piggy in the middle", "low", "Passing Control", 2},
    {"pressing", "Pressing", "high", "WorkRate Aggression Tackling", 1},
    {"set_piece_practice", "Set pieces", "low", "Freekicks Corners", 2},
    {"shooting_technique", "Shooting", "medium", "Finishing Longshots", 2},
    {"slalom_dribble", "Slalom", "medium", "Dribbling Control", 2},
    {"sprint", "Sprints", "high", "Pace", 3},
    {"stop_the_attacker", "Stop the attacker", "medium", "Tackling Marking", 1},
    {"switch_of_play", "Switch of play", "medium", "LongPassing Creativity", 2},
    {"video_analysis", "Video evening", "low", "Positioning Concentration", 1},
    {"wing_play", "Down the wing", "medium", "Crossing Dribbling", 2},
    {"shuttle_runs", "Shuttle runs", "high", "Stamina Pace", 3},
    {"warm_up", "Warming up", "low", "Stamina", 3},
    {"stretching", "Stretching", "low", "Strength", 3}};

// The young learn fast, and everybody the slower the nearer to the limits.
static float Gain(const Him& player, double effort) {
    // Ten points below the limit or more give full room, and the floor of 0.05 leaves a little
    // even at the limit. With potential 80, rating 76 and effort 0.3, room is 0.4: at 20 he gains
    // 0.3 * 0.4 * 1.5 = 0.18, at 25 0.12 and at 30 0.06.
    const double room = std::clamp((player.potential - player.rating) / 10.0, 0.05, 1.0);
    return float(effort * room * (player.age < 22 ? 1.5 : player.age < 29 ? 1 : 0.5));
}

using Numbers = std::array<float, sizeof(Attributes) / sizeof(float)>;

// Reads both records as plain rows of floats and subtracts place by place, after minus before.
// That holds only as long as each attribute is a float; a field of another type would be misread.
static Attributes Change(const Attributes& before, const Attributes& after) {
    auto change = std::bit_cast<Numbers>(after);
    std::ranges::transform(change, std::bit_cast<Numbers>(before), change.begin(), std::minus());
    return std::bit_cast<Attributes>(change);
}

// From 1 for a drill that his place has no use for to 3 for one that trains nothing but what he needs.
static double Use(const Him& player, const std::vector<QString>& attributes) {
    Attributes needed;
    // Needed attributes are marked with 1, so the sum below counts those that the drill trains as
    // well.
    for (const auto need : NeedsOf(player.Line())) needed.*need = 1;
    struct {
        const std::vector<QString>& names;
        float sum;
        void operator()(const char* name, const float& need) {
            if (std::ranges::count(names, QLatin1String(name))) sum += need;
        }
    } trained{attributes, 0};
    needed.Fields(trained);
    // Two needed out of three trained give 1 + 2 * 2 / 3, about 2.33. The list must not be empty,
    // as its size divides; AttributesOf yields at least one name.
    return 1 + 2 * trained.sum / double(attributes.size());
}

// The given player is changed but not saved, which is up to the caller. The fatigue is merely
// noted in the result; Keep is what takes it off.
static TrainingResult Train(Him& player, double effort, double fatigue, const std::vector<QString>& attributes) {
    TrainingResult result;
    result.Id = player.id;
    result.OldRating = player.rating;
    // A copy from before Develop, which changes the player in place; without it there would be
    // nothing to compare with.
    const auto before = player.Attributes();
    Develop(player, Gain(player, effort), attributes);
    result.Delta = Change(before, player.Attributes());
    // Fields calls this once for each attribute, which adds up the change over all of them.
    struct {
        double sum = 0;
        void operator()(const char*, const float& change) { sum += change; }
    } gained;
    result.Delta.Fields(gained);
    result.AttributesPointsGained = gained.sum;
    result.NewRating = player.rating;
    result.RatingIncrease = result.NewRating - result.OldRating;
    result.FitnessReduction = float(fatigue);
    result.Position = PositionOf(player.dataId);
    result.Potential = int(player.potential);
    return result;
}

// What remains of a training: the lesson, tired legs and sometimes an injury.
static void Keep(World& world, const QString& user, Him& player, TrainingResult& result, double risk) {
    player.Rest(world);
    player.fitness = std::max(player.fitness - result.FitnessReduction, 0.f);
    // Prevention takes its part off the risk: half a day of team training has 0.1 * 0.5 = 0.05,
    // and with a stat of 0.2 that becomes 0.04.
    if (world.random.Chance(risk * (1 - FacilityStat(world, user, "Injury_Prevention")))) {
        player.injury = 10 + world.random.Int(1, 4);
        player.hurt = world.now;
        // The game keeps only the day of its end and tells from that what healing costs, so it ends as that day begins.
        const double days = world.random.Int(1, 3) * (1 - FacilityStat(world, user, "Injury_Treatment"));
        // Adding half a day and taking the start of the day reached rounds to the nearest start of
        // a day. Hurt a quarter into the day for one day, he gets to 0.25 + 1.5 = 1.75 and is well
        // when the next day starts; hurt at three quarters, he gets to 2.25 and waits one more.
        player.healthy =
            PeriodOf(world, Every::Day, world.now + std::chrono::duration_cast<Span>(world.day * (days + 0.5))).start;
        // The number lies between 11 and 14, so the division by ten gives 1 for each of them.
        result.Injury = {player.injury, player.injury / 10, player.healthy};
    }
    SaveCondition(world, player);
    SaveGifts(world, player);
}

static TrainingFacilityData Availability(Call& call) {
    // The table holds the moments until which each ground is shut, so they open by themselves once
    // the time has passed. A user without a row gets zero moments, which lie in the past: both are
    // open.
    const auto [team, individual] =
        call.world.db.Row<Moment, Moment>("SELECT team, individual FROM training WHERE user = ?", call.user)
            .value_or(std::tuple<Moment, Moment>());
    const Moment tomorrow = PeriodOf(call.world, Every::Day).end;
    return {team > call.world.now, individual > call.world.now, int(ToUnixSeconds(tomorrow)),
            int(FacilityStat(call.world, call.user, "Training_Capacity"))};
}

static GetTrainingDataResponse GetData(Call& call) {
    GetTrainingDataResponse data;
    // Fills just the part that the answer shares with TrainingFacilityData and leaves the rest at
    // its defaults.
    static_cast<TrainingFacilityData&>(data) = Availability(call);
    return data;
}

// An ordinary answer with a message and no results, unlike a thrown Refusal. RunIndividual tells
// by the message that nothing may be stored.
static RunTrainingResponse Refused(Call& call, const QString& why) { return {{}, Availability(call), why}; }

// A run that comes again, without a reset before it, is one whose answer was lost: it gets the same answer.
static RunTrainingResponse GivenAnswer(Call& call, bool team, const QString& orWhy) {
    // After a reset the report is gone while the ground is still shut, so the player gets the
    // reason instead.
    const auto report = call.world.db.Value<RunTrainingResponse>(
        "SELECT report FROM training_reports WHERE user = ? AND team = ?", call.user, team);
    return report ? *report : Refused(call, orWhy);
}
// The training ground closes until tomorrow.
static RunTrainingResponse Close(Call& call, bool team, RunTrainingResponse report) {
    // Two statements, so that shutting one ground leaves the other's time alone. On a first insert
    // the other gets 0, which means open.
    call.world.db.Run(team ? Sql("INSERT INTO training (user, team, individual) VALUES (?, ?, 0) "
                                 "ON CONFLICT DO UPDATE SET team = excluded.team")
                           : Sql("INSERT INTO training (user, team, individual) VALUES (?, 0, ?) "
                                 "ON CONFLICT DO UPDATE SET individual = excluded.individual"),
                      call.user, PeriodOf(call.world, Every::Day).end);
    // Read again after the update, so that the answer shows the ground as shut, and before the
    // report is stored, so that a repeated answer says the same.
    report.TrainingFacilityData = Availability(call);
    // Replaces a report of an earlier day, which is still there if no reset came in between.
    call.world.db.Run("INSERT OR REPLACE INTO training_reports (user, team, report) VALUES (?, ?, ?)", call.user, team,
                      report);
    return report;
}
static void Forget(Call& call, bool team) {
    call.world.db.Run("DELETE FROM training_reports WHERE user = ? AND team = ?", call.user, team);
}
// The game sends these before every training. They don't open the training ground again.
static void ResetTeam(Call& call) { Forget(call, true); }
static void ResetIndividual(Call& call) { Forget(call, false); }

static RunTrainingResponse TrainTeam(Call& call, const TeamTrainingPayload& wanted) {
    // Indexed by the line of a player: goalkeepers train with the defence and share its part. The
    // total counts that part once.
    const float shares[] = {wanted.Defense, wanted.Defense, wanted.Midfield, wanted.Attack};
    const float total = wanted.Attack + wanted.Midfield + wanted.Defense;
    // The bit above 1 allows for rounded shares: three times 0.334 makes 1.002.
    if (std::ranges::min(shares) < 0 || total <= 0 || total > 1.005f) throw Refusal(400, "share out at most 100 %");
    if (Availability(call).HasTrainedTeam) return GivenAnswer(call, true, "The team has trained today.");
    static constexpr const char* grounds[] = {"Defensive_Training_Ground", "Defensive_Training_Ground",
                                              "Midfield_Training_Ground", "Attacking_Training_Ground"};
    RunTrainingResponse report;
    for (auto& player : PlayersOf(call.world, OwnClub(call))) {
        const int line = int(player.Line());
        // Who has nothing left in his legs goes home.
        const double share = std::min(double(shares[line]), player.Fitness(call.world) / dayFatigue);
        if (share <= 0 || player.IsInjured(call.world.now)) continue;
        const double ground = 1 + FacilityStat(call.world, call.user, grounds[line]);
        // The second half of a long day teaches less than the first, and tires as much.
        auto result = Train(player, std::sqrt(share) * ground * (wanted.AdBoost ? 1.8 : 1.3), dayFatigue * share, {});
        Keep(call.world, call.user, player, result, dayRisk * share);
        report.TrainingResults.push_back(std::move(result));
    }
    return Close(call, true, std::move(report));
}

static const Intensity& IntensityOf(const Exercise& exercise) {
    // As a string_view it is compared letter by letter; two plain pointers would be compared by
    // address.
    const std::string_view name = exercise.intensity;
    return name == "high" ? intensities.High : name == "low" ? intensities.Low : intensities.Medium;
}

static const Exercise& ExerciseOf(const QString& id) {
    const auto exercise = std::ranges::find_if(exercises, [&](const Exercise& e) { return id == e.id; });
    // An unknown id ends the whole call here. The reference returned points into the fixed table,
    // so it may be kept.
    if (exercise == std::end(exercises)) throw Refusal(404, "there is no such drill");
    return *exercise;
}

static std::vector<QString> AttributesOf(const Exercise& exercise) {
    const auto names = QString(exercise.attributes).split(' ');
    return {names.begin(), names.end()};
}

// What would come of these drills, and the players as they would be then.
static RunTrainingResponse TryDrills(Call& call, const IndividualTrainingPayload& wanted, std::vector<Him>& trained) {
    // Player i in trained belongs to result i and to drill i of the request. After a refusal
    // midway, trained may already hold players although the answer has no results, so a caller has
    // to look at the message first.
    RunTrainingResponse report{{}, Availability(call), {}};
    if (wanted.TrainingDrills.empty() ||
        int(wanted.TrainingDrills.size()) > report.TrainingFacilityData.TotalIndividualTrainingSlots)
        return Refused(call, "There aren't so many places on the training ground.");
    const double ground = 1 + FacilityStat(call.world, call.user, "Physical_Training_Ground");
    for (const auto& [drill, id] : wanted.TrainingDrills) {
        const auto& exercise = ExerciseOf(drill);
        auto player = OwnPlayer(call, id);
        // Nothing is saved between drills, so a second one for the same player would start without
        // what the first had taught him.
        if (std::ranges::count(trained, id, &Him::id)) throw Refusal(400, "everybody trains once");
        if (!player.CanPlay(call.world.now) || player.Fitness(call.world) <= 0)
            return Refused(call, NameOf(player.dataId).surname + " can't train now.");
        // This goes one way: goalkeepers may do the other drills too.
        if (exercise.category == 0 && player.Line() != Line::Keeper)
            return Refused(call, "Only goalkeepers do this drill.");
        const auto attributes = AttributesOf(exercise);
        const auto& intensity = IntensityOf(exercise);
        // A rate of 0.2 on a ground of 1.1 with the boost makes 0.2 * 1.1 * 1.5 = 0.33. Below, a
        // drill with a Use of 2 doubles that to 0.66. A request that doesn't mention the boost has
        // none.
        const double effort = intensity.DevelopmentRate * ground * (wanted.AdBoost.value_or(false) ? 1.5 : 1);
        report.TrainingResults.push_back(
            Train(player, effort * Use(player, attributes), intensity.FitnessReduction, attributes));
        // Has to come after Train, which works on the player before he is moved away.
        trained.push_back(std::move(player));
    }
    return report;
}
static RunTrainingResponse SimulateIndividual(Call& call, const IndividualTrainingPayload& wanted) {
    // The trained players are dropped on return, so they stay as they were. A rehearsal is
    // possible even when the ground is shut, and it shows no injuries, as those are drawn in Keep.
    std::vector<Him> trained;
    return TryDrills(call, wanted, trained);
}

static RunTrainingResponse RunIndividual(Call& call, const IndividualTrainingPayload& wanted) {
    if (Availability(call).HasTrainedIndividual) return GivenAnswer(call, false, "These trainings are over for today.");
    std::vector<Him> trained;
    auto report = TryDrills(call, wanted, trained);
    // All of them or nobody: a refusal leaves the ground open, and whoever had trained would do so again.
    if (!report.Message.isEmpty()) return report;
    // Keep writes a possible injury into the result itself, so it has to run before Close stores
    // the report.
    for (std::size_t i = 0; i < trained.size(); ++i)
        Keep(call.world, call.user, trained[i], report.TrainingResults[i],
             IntensityOf(ExerciseOf(wanted.TrainingDrills[i].drillID)).InjuryChance);
    return Close(call, false, std::move(report));
}

static TrainingGetDrillsResponse GetDrills(Call&) {
    TrainingGetDrillsResponse catalogue{intensities, {}, baseInjuryChance, baseFitnessReduction};
    // The last value marks the drills for goalkeepers, by the same test with which TryDrills turns
    // others away.
    for (const auto& exercise : exercises)
        catalogue.Drills.Set(exercise.id, {exercise.name, exercise.intensity, AttributesOf(exercise), exercise.category,
                                           exercise.category == 0});
    return catalogue;
}

// The players come by value, so the caller's own are left as they are. Everybody in the list
// learns; choosing those who played is up to the caller.
void LearnFromMatch(World& world, const ::Fixture& fixture, int club, std::vector<Him> players) {
    PlayerInstanceDevelopmentEventDTO lesson{world.now, 1, ClubId(world, club), fixture.id, {}};
    for (auto& player : players) {
        std::vector<QString> attributes{"Concentration", "Composure", "Positioning"};
        if (player.Line() == Line::Keeper) attributes = {"GkPositioning", "GkHandling", "GkShotStopping"};
        // No fatigue and no Keep here: this call neither tires nor injures anybody. With a room of
        // 0.4 a player of 20 gains 0.15 * 0.4 * 1.5 = 0.09.
        const auto result = Train(player, 0.15, 0, attributes);
        SaveGifts(world, player);
        // The record has all attributes for everybody. Going by way of JSON allows the goalkeeping
        // ones to be left out for field players before it is read as a Delta.
        auto delta = ToJson(result.Delta);
        if (player.Line() != Line::Keeper)
            for (const char* key : {"GkCommandOfArea", "GkDistribution", "GkHandling", "GkOneOnOnes", "GkPositioning",
                                    "GkSavingPenalties", "GkShotStopping"})
                delta.as_object().erase(key);
        // The points are rounded to whole ones, so a small gain of 0.4 is shown as 0, though the
        // player keeps it.
        lesson.Deltas.push_back({player.id, FromJson<Delta>(delta), float(result.NewRating),
                                 float(result.RatingIncrease), int(std::lround(result.AttributesPointsGained))});
    }
    world.db.Run("INSERT INTO lessons (club, fixture, lesson) VALUES (?, ?, ?)", club, fixture.id, lesson);
}

static PlayerInstanceDevelopmentEventDTO GetLesson(Call& call) {
    // A missing or unreadable matchId becomes 0, and the query then takes the club's latest lesson
    // instead of one match's. The number is bound twice, once for each question mark.
    const int club = ClubNumber(call.world, call.id), match = call.query.queryItemValue("matchId").toInt();
    const auto lesson = call.world.db.Value<PlayerInstanceDevelopmentEventDTO>(
        "SELECT lesson FROM lessons WHERE club = ? AND (fixture = ? OR ? = 0) ORDER BY rowid DESC LIMIT 1", club, match,
        match);
    if (!lesson) throw Refusal(404, "nothing is known of this match");
    return *lesson;
}

void AddTraining(Calls& calls) {
    // Until when the training grounds are closed for a player's club.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS training (user TEXT PRIMARY KEY REFERENCES users (id) ON DELETE CASCADE, "
        "team INTEGER NOT NULL, individual INTEGER NOT NULL) WITHOUT ROWID");
    // The key allows one report for the team and one for the drills per user; the replacing insert
    // in Close depends on it.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS training_reports (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE, "
        "team INTEGER NOT NULL, report TEXT NOT NULL, PRIMARY KEY (user, team)) WITHOUT ROWID");
    // Unlike the other two tables this one keeps its rowid, by which GetLesson finds the newest
    // lesson.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS lessons (club INTEGER NOT NULL, fixture INTEGER NOT NULL, lesson TEXT NOT NULL)");
    calls.Table("CREATE INDEX IF NOT EXISTS lessons_of ON lessons (club)");
    calls.Add("POST /rpc/rpc_get_training_data", GetData);
    calls.Add("POST /rpc/rpc_run_team_training", TrainTeam);
    calls.Add("POST /rpc/rpc_run_individual_training", RunIndividual);
    calls.Add("POST /rpc/rpc_simulate_individual_training", SimulateIndividual);
    calls.Add("POST /rpc/rpc_get_drills", GetDrills);
    calls.Add("POST /rpc/rpc_reset_team_training", ResetTeam);
    calls.Add("POST /rpc/rpc_reset_individual_training", ResetIndividual);
    calls.Add("GET /api/v2/clubs/{id}/matchDevelopment", GetLesson, Door::Rest);
}
