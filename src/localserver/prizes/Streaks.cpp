#include "prizes/Streaks.h"

#include "calls/Answers.h"
#include "calls/LiveOps.h"
#include "managers/Rewards.h"

static constexpr char dailyLogin[] = "daily_login";
// One for each day of the week; then the streak starts again.
static const Prize prizes[] = {{{{"cash", 50'000}}}, {{{"boost_minor", 5}}}, {{{"cash", 150'000}}},
                               {{{"credits", 20}}},  {{{"boost_major", 2}}}, {{{"cash", 400'000}}},
                               {{{"credits", 75}}}};
static constexpr int days = std::size(prizes);

namespace {
struct StreakState {
    int count = 0;
    Moment updated{}, claimedAt{};
    int claimed = 0;  // a bit for each day whose prize was taken
};
}  // namespace

// The server stands on the player's own machine, and so the day is the player's.
static QDate DayOf(Moment moment) { return QDateTime::fromMSecsSinceEpoch(moment.time_since_epoch().count()).date(); }

// A day pays once, also when the streak has started anew since. Who tries the days out needs no new one.
static bool CanClaim(const Call& call, const StreakState& state) {
    return state.count > 0 && !(state.claimed & 1 << state.count) &&
           (DayOf(state.claimedAt) != DayOf(call.world.now) || IsOpenToTesters(call.world));
}

static StreakState Read(Call& call) {
    return call.world.db
        .Value<StreakState, int, Moment, Moment, int>(
            "SELECT count, updated, claimed_at, claimed FROM streaks WHERE user = ?", call.user)
        .value_or(StreakState());
}
static void Write(Call& call, const StreakState& state) {
    call.world.db.Run(
        "INSERT OR REPLACE INTO streaks (user, count, updated, claimed_at, claimed) VALUES (?, ?, ?, ?, ?)", call.user,
        state.count, state.updated, state.claimedAt, state.claimed);
}

static MetaGame::Streaks ListStreaks(Call& call) {
    const auto state = Read(call);
    MetaGame::Streak streak{dailyLogin,
                            "Daily login",
                            "Come back every day",
                            state.count,
                            days,
                            ToUnixSeconds(state.updated),
                            ToUnixSeconds(state.claimedAt),
                            CanClaim(call, state),
                            {},
                            {}};
    for (int day = 1; day <= days; ++day) {
        const MetaGame::StreakReward reward{day, Offer(prizes[day - 1])};
        streak.Rewards.push_back(reward);
        if (state.claimed & 1 << day) streak.ClaimedRewards.push_back(reward);
    }
    return {{{dailyLogin, streak}}};
}

static void Check(const QString& id) {
    if (id != dailyLogin) throw Refusal(404, "there is no such streak");
}

// The game says that a new day has come. One that was counted counts no more, except for who tries the days out.
static MetaGame::Streaks UpdateStreaks(Call& call, const MetaGame::Amounts& amounts) {
    auto state = Read(call);
    for (const auto& [id, amount] : amounts.ById) {
        Check(id);
        if (amount != 1) throw Refusal(400, "a streak grows day by day");
        const bool counted = state.count && DayOf(state.updated) == DayOf(call.world.now);
        if (counted && !IsOpenToTesters(call.world)) continue;
        if (state.count == days) state = {.claimedAt = state.claimedAt};
        ++state.count;
        state.updated = call.world.now;
    }
    Write(call, state);
    return ListStreaks(call);
}

static MetaGame::Streaks PayForDays(Call& call, const std::vector<QString>& ids) {
    for (const auto& id : ids) {
        Check(id);
        auto state = Read(call);
        if (!CanClaim(call, state)) throw Refusal(400, "there is nothing to claim");
        Give(call.world, call.user, prizes[state.count - 1]);
        state.claimed |= 1 << state.count;
        state.claimedAt = state.updated;  // after midnight it is still that day's prize, and the new day pays as well
        Write(call, state);
    }
    return ListStreaks(call);
}

static MetaGame::Streaks ClaimStreaks(Call& call, const MetaGame::StreakClaim& claim) {
    return AnswerOnce(call, "streaks", claim.ClaimId, [&] { return PayForDays(call, claim.Ids); });
}

static MetaGame::Streaks ResetStreaks(Call& call, const MetaGame::ByIds& streaks) {
    for (const auto& id : streaks.Ids) Check(id);
    Write(call, {.claimedAt = Read(call).claimedAt});
    return ListStreaks(call);
}

void AddStreaks(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS streaks (user TEXT PRIMARY KEY REFERENCES users (id) ON DELETE CASCADE, "
        "count INTEGER NOT NULL, updated INTEGER NOT NULL, claimed_at INTEGER NOT NULL, claimed INTEGER NOT NULL)");
    calls.Add("POST /meta/streaks/list", ListStreaks);
    calls.Add("POST /meta/streaks/update", UpdateStreaks);
    calls.Add("POST /meta/streaks/claim", ClaimStreaks);
    calls.Add("POST /meta/streaks/reset", ResetStreaks);
}
