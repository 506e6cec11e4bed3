/*
 * Defines what there is to achieve, counts how far each user is, and pays for what is done. Goals
 * holds the fixed list; the table progress holds one row for each user and id, with the period it
 * belongs to, and a Diary reads those rows so that only the period asked for counts. Updates and
 * experience raise counts, Describe turns a goal and a Diary into what the game shows, and PayOut
 * marks a step or goal as claimed and gives its prize. PayWhatWaits has to run before rows of a
 * new period replace old ones, since it pays for finished steps that nobody claimed.
 */
#include "prizes/Achievements.h"

#include "XPStream.h"
#include "calls/Answers.h"
#include "calls/Notifications.h"
#include "managers/Rewards.h"
#include "world/Periods.h"

using MetaGame::Achievement;
using MetaGame::SubAchievement;

namespace {
struct Step {
    QString id, name;
    int count;
    Prize prize;
    const char* stat = "";  // the game counts it up whenever it reports this statistic
    bool premium = false;
};

// One with steps is done when all of them are. One without counts by itself.
struct Goal : Step {
    const char *category, *difficulty = "";
    Every every = Every::Never;
    std::vector<Step> steps = {};
};
}  // namespace

static constexpr char seasonPass[] = "bp_single";

// The count of a level is the experience of all levels up to it: 120 for the first, 120 + 140 =
// 260 for the second, 6200 for the twentieth. Every fifth level is premium and pays credits, 40 at
// level 5. The others take turns by the remainder of level / 4, so level 1 gets two minor boosts,
// level 2 one major boost, level 3 eight credits and level 4 cash of 200,000.
static Goal MakeSeasonPass() {
    Goal pass{{seasonPass, "Season pass", 0, {{{"credits", 200}}}}, "bp_single", "", Every::Season};
    int experience = 0;
    for (int level = 1; level <= 20; ++level) {
        experience += 100 + 20 * level;
        const bool premium = level % 5 == 0;
        const Prize prizes[] = {{{{"cash", 50'000 * level}}},
                                {{{"boost_minor", 2 + level / 2}}},
                                {{{"boost_major", 1 + level / 5}}},
                                {{{"credits", 5 + level}}}};
        pass.steps.push_back({QString("bp_single_%1").arg(level), QString("Level %1").arg(level), experience,
                              premium ? Prize{{{"credits", 20 + 4 * level}}} : prizes[level % 4], "", premium});
    }
    return pass;
}

// Built at the first call and constant from then on, so references to goals and steps, and
// comparisons of their addresses, hold as long as the program runs. Ids have to be unique across
// goals and steps alike, since progress is stored by id and Find stops at the first match.
static const std::vector<Goal>& Goals() {
    static const std::vector<Goal> all{
        {{"complete_starting_objectives", "Starting objectives", 0, {{{"credits", 100}}}},
         "once",
         "",
         Every::Never,
         {{"change_formation", "Choose a formation", 1, {{{"cash", 50'000}}}},
          {"change_starting_11", "Change your starting eleven", 1, {{{"cash", 50'000}}}},
          {"setup_team_training", "Run a team training", 1, {{{"boost_minor", 5}}}},
          {"run_individual_training", "Run an individual training", 1, {{{"boost_minor", 5}}}},
          {"increase_player_fitness", "Boost a player's fitness", 1, {{{"boost_minor", 5}}}},
          {"start_facility_upgrade", "Start to upgrade a facility", 1, {{{"cash", 100'000}}}},
          {"sign_scouted_player", "Sign a scouted player", 1, {{{"boost_major", 2}}}},
          {"sell_player_quick_sell", "Sell a player at once", 1, {{{"cash", 100'000}}}}}},
        {{"daily_objectives", "Daily objectives", 0, {{{"credits", 15}}}},
         "daily",
         "",
         Every::Day,
         {{"daily_team_training", "Run a team training", 1, {{{"cash", 30'000}}}, "teamTrainingRun"},
          {"daily_individual_training", "Run an individual training", 1, {{{"cash", 30'000}}}, "individualTrainingRun"},
          {"daily_live_match", "Follow a match live", 1, {{{"boost_minor", 2}}}, "liveMatchesJoined"}}},
        {{"weekly_objectives", "Weekly objectives", 0, {{{"credits", 60}}}},
         "weekly",
         "",
         Every::Week,
         {{"weekly_live_matches", "Follow matches live", 5, {{{"boost_minor", 10}}}, "liveMatchesJoined"},
          {"weekly_substitutions", "Make substitutions in live matches", 10, {{{"cash", 150'000}}}, "liveMatchSubMade"},
          {"weekly_team_training", "Run team trainings", 5, {{{"cash", 150'000}}}, "teamTrainingRun"},
          {"weekly_signing", "Sign a player from the buy-now list", 1, {{{"boost_major", 2}}}, "buyNowPlayerSigned"}}},
        {{"seasonal_objectives", "Seasonal objectives", 0, {{{"credits", 200}}}},
         "seasonal",
         "",
         Every::Season,
         {{"seasonal_live_matches", "Follow matches live", 15, {{{"boost_major", 5}}}, "liveMatchesJoined"},
          {"seasonal_training", "Run individual trainings", 20, {{{"cash", 1'000'000}}}, "individualTrainingRun"},
          {"seasonal_signings", "Sign scouted players", 5, {{{"credits", 50}}}, "scoutingPlayerSigned"},
          {"seasonal_changes", "Change tactics in live matches", 25, {{{"cash", 500'000}}}, "liveMatchChangeMade"}}},
        {{"fortress", "Fortress", 25, {{{"credits", 150}}}}, "achievement", "Hard"},
        {{"level_up", "Level up", 50, {{{"credits", 150}}}}, "achievement", "Hard"},
        {{"ever_present", "Ever present", 10, {{{"credits", 30}}}, "liveMatchesJoined"}, "achievement", "Easy"},
        {{"talent_spotter", "Talent spotter", 10, {{{"credits", 80}}}, "scoutingPlayerSigned"},
         "achievement",
         "Medium"},
        {{"bargain_hunter", "Bargain hunter", 10, {{{"credits", 80}}}, "buyNowPlayerSigned"}, "achievement", "Medium"},
        {{"super_sub", "Super sub", 250, {{{"credits", 300}}}, "liveMatchSubMade"}, "achievement", "Very Hard"},
        MakeSeasonPass()};
    return all;
}

namespace {
// How far one player is. What was done in an earlier period doesn't count any more.
class Diary {
public:
    struct Page {
        Moment period{};
        qint64 count = 0;
        Moment claimed{};
    };
    // As it is, or what was written in the periods that began then.
    Diary(World& world, const QString& user, Moment past = {}) : world(world), user(user), past(past) {
        // All rows of the user are read at once, and Read works on this copy. Changes made to the
        // table elsewhere afterwards don't show in it.
        for (const auto& [id, period, count, claimed] : world.db.Rows<QString, Moment, qint64, Moment>(
                 "SELECT id, period, count, claimed FROM progress WHERE user = ?", user))
            pages.insert(id, {period, count, claimed});
    }
    Page Read(const QString& id, Every every) const {
        const Moment period = past != Moment() ? past : PeriodOf(world, every).start;
        // A page of another period is read as an empty one: 4 of 5 matches from last week are 0 of
        // 5 now. The old row itself stays until it is overwritten or settled.
        const auto page = pages.value(id);
        return page.period == period ? page : Page{period};
    }
    // Copy and table change together, so that a Describe right after it shows the new count. There
    // is one row for each user and id, so writing in a new period replaces the row of the old one.
    void Write(const QString& id, const Page& page) {
        pages.insert(id, page);
        world.db.Run("INSERT OR REPLACE INTO progress (user, id, period, count, claimed) VALUES (?, ?, ?, ?, ?)", user,
                     id, page.period, page.count, page.claimed);
    }

    World& world;
    const QString user;

private:
    const Moment past;
    QHash<QString, Page> pages;
};
}  // namespace

// The levels of the season pass share the one count kept under the pass's id, and each cuts it at
// its own need. With 300 experience level 1 shows 120 of 120, level 2 260 of 260 and level 3 300
// of 420.
static qint64 CountOf(const Diary& diary, const Goal& goal, const Step& step) {
    const QString counted = goal.id == seasonPass ? goal.id : step.id;
    return std::min<qint64>(diary.Read(counted, goal.every).count, step.count);
}
static bool IsDone(const Diary& diary, const Goal& goal, const Step& step) {
    // A goal is a Step itself, and passed as its own step it stands for the whole. The address
    // tells this apart, and the recursion ends with the parts, as none of them is the goal.
    if (&step == &goal && !goal.steps.empty())
        return std::ranges::all_of(goal.steps, [&](const Step& part) { return IsDone(diary, goal, part); });
    return CountOf(diary, goal, step) == step.count;
}
static qint64 StepsDone(const Diary& diary, const Goal& goal) {
    return std::ranges::count_if(goal.steps, [&](const Step& step) { return IsDone(diary, goal, step); });
}

static void Describe(SubAchievement& to, const Diary& diary, const Goal& goal, const Step& step) {
    // The text keys are made from the id: daily_live_match gives objective-daily-live-match. In
    // the same way the difficulty Very Hard becomes difficulty-very-hard, and an empty one gives
    // an empty key.
    const QString key = "objective-" + QString(step.id).replace('_', '-');
    const QString difficulty = goal.difficulty;
    to.Id = step.id;
    to.Name = to.Description = step.name;
    to.Category = goal.category;
    to.Count = CountOf(diary, goal, step);
    to.MaxCount = step.count;
    to.ExpiryTimeSec = ToUnixSeconds(PeriodOf(diary.world, goal.every).end);
    to.ClaimTimeSec = ToUnixSeconds(diary.Read(step.id, goal.every).claimed);
    to.AdditionalProperties = {
        {"trans-name-key", key},
        {"trans-desc-key", key + "-description"},
        {"difficulty", difficulty},
        {"trans-diff-key", difficulty.isEmpty() ? "" : "difficulty-" + difficulty.toLower().replace(' ', '-')},
        {"stat", step.stat},
        {"premium", step.premium ? "true" : "false"}};
}

static Achievement Describe(const Diary& diary, const Goal& goal) {
    Achievement achievement;
    // The goal is described as its own step first. For one with steps that leaves a maximum of 0,
    // so the number of finished steps replaces it below: two daily tasks done out of three read 2
    // of 3.
    Describe(achievement, diary, goal, goal);
    achievement.Repeating = goal.every != Every::Never;
    achievement.TotalReward = Offer(goal.prize);
    if (!goal.steps.empty()) {
        achievement.Count = StepsDone(diary, goal);
        achievement.MaxCount = qint64(goal.steps.size());
    }
    for (const auto& step : goal.steps) {
        auto& sub = achievement.SubAchievements[step.id];
        Describe(sub, diary, goal, step);
        sub.Rewards = Offer(step.prize);
    }
    return achievement;
}

static MetaGame::Achievements ListAchievements(Call& call) {
    const Diary diary(call.world, call.user);
    MetaGame::Achievements all;
    for (const auto& goal : Goals()) all.ById.Set(goal.id, Describe(diary, goal));
    return all;
}

namespace {
// What the id names: a goal, or a step of one.
struct Found {
    const Goal& goal;
    const Step& step;
    bool IsWhole() const { return &goal == &step; }
};
}  // namespace
static Found Find(const QString& id) {
    for (const auto& goal : Goals()) {
        if (goal.id == id) return {goal, goal};
        for (const auto& step : goal.steps)
            if (step.id == id) return {goal, step};
    }
    throw Refusal(404, "there is no such achievement");
}

static MetaGame::Achievements UpdateAchievements(Call& call, const MetaGame::AchievementUpdate& update) {
    if (update.Amount < 1 || update.Amount > 100) throw Refusal(400, "an update counts from 1 to 100");
    Diary diary(call.world, call.user);
    MetaGame::Achievements changed;
    for (const auto& id : update.Ids) {
        const auto found = Find(id);
        if (found.goal.id == seasonPass) throw Refusal(403, "experience is earned on the pitch");
        // A named step, or a goal without steps, is counted itself. Where this becomes null,
        // nothing is written and the goal is only described.
        const Step* step = &found.step;
        if (found.IsWhole() && !found.goal.steps.empty()) {
            // It moves with its steps. One that comes again may also be pushed on by itself, to the next of them.
            const auto next =
                std::ranges::find_if(found.goal.steps, [&](const Step& s) { return !IsDone(diary, found.goal, s); });
            // If weekly_objectives comes alone and the five matches are done, the amount goes to
            // the substitutions. If it comes together with other ids it isn't counted itself, or
            // the same deed could count twice.
            const bool alone = update.Ids.size() == 1 && found.goal.every != Every::Never;
            step = alone && next != found.goal.steps.end() ? &*next : nullptr;
        }
        if (step) {
            auto page = diary.Read(step->id, found.goal.every);
            page.count = std::min<qint64>(page.count + update.Amount, step->count);
            diary.Write(step->id, page);
        }
        changed.ById.Set(found.goal.id, Describe(diary, found.goal));
    }
    return changed;
}

static MetaGame::Achievements PayOut(Call& call, const std::vector<QString>& ids) {
    Diary diary(call.world, call.user);
    MetaGame::Achievements changed;
    for (const auto& id : ids) {
        const auto found = Find(id);
        // For a goal with steps, IsDone looks at the steps; its own page is needed here for the
        // claim.
        auto page = diary.Read(id, found.goal.every);
        if (!IsDone(diary, found.goal, found.step)) throw Refusal(400, "this isn't done yet");
        if (page.claimed != Moment()) throw Refusal(400, "this was claimed before");
        page.claimed = call.world.now;
        // Written before the prize is given, and into the Diary as well, so the same id twice in
        // one claim is refused the second time.
        diary.Write(id, page);
        const auto reward = Give(call.world, call.user, found.step.prize);
        changed.ById.Set(found.goal.id, Describe(diary, found.goal));
        auto& achievement = changed.ById.at(found.goal.id);
        (found.IsWhole() ? achievement : achievement.SubAchievements.at(id)).Reward = reward;
    }
    return changed;
}

static MetaGame::Achievements ClaimAchievements(Call& call, const MetaGame::AchievementClaim& claim) {
    return AnswerOnce(call, "achievements", claim.ClaimId, [&] { return PayOut(call, claim.Ids); });
}

void PayWhatWaits(World& world) {
    for (const auto& [user, id, period] :
         world.db.Rows<QString, QString, Moment>("SELECT user, id, period FROM progress WHERE period")) {
        const auto goal = std::ranges::find_if(
            Goals(), [&](const Goal& one) { return one.id == id || std::ranges::count(one.steps, id, &Step::id); });
        if (goal == Goals().end() || period == PeriodOf(world, goal->every).start) continue;
        // This Diary reads every page as of the ended period. Its copy is made before the deletes
        // below, so the whole goal can still be judged after the rows of its steps are gone. When
        // the loop comes to another row of the same goal and period, a new Diary finds nothing
        // done and nobody is paid twice.
        const Diary diary(world, user, period);
        const auto settle = [&](const Step& step) {
            // The game offers what the levels of the pass pay, and nothing for all of them.
            const bool offered = step.id != seasonPass;
            // Say a season ends with 300 experience and level 2 claimed. Levels 1 and 2 are done,
            // and only the two minor boosts of level 1 are given.
            if (offered && IsDone(diary, *goal, step) && diary.Read(step.id, goal->every).claimed == Moment())
                Give(world, user, step.prize);
            // The period in the condition spares a row that has already been written for the new
            // period.
            world.db.Run("DELETE FROM progress WHERE user = ? AND id = ? AND period = ?", user, step.id, period);
        };
        for (const auto& step : goal->steps) settle(step);
        settle(*goal);
    }
}

void EarnExperience(World& world, const QString& user, int quantity) {
    PayWhatWaits(world);  // it may be the first match of a new period
    Diary diary(world, user);
    auto page = diary.Read(seasonPass, Every::Season);
    // The total isn't cut here, because one count serves all twenty levels; CountOf cuts it for
    // each.
    page.count += quantity;
    diary.Write(seasonPass, page);
    Stream(world, user, 50, ToJson(XPStream{1, XPStreamPayload{quantity}}));
}

void AddAchievements(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS progress (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE, "
        "id TEXT NOT NULL, period INTEGER NOT NULL, count INTEGER NOT NULL, claimed INTEGER NOT NULL, "
        "PRIMARY KEY (user, id)) WITHOUT ROWID");
    calls.Add("POST /meta/achievements/list", ListAchievements);
    calls.Add("POST /meta/achievements/update", UpdateAchievements);
    calls.Add("POST /meta/achievements/claim", ClaimAchievements);
}
