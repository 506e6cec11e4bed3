/*
 * Carries out what a manager does in the timed events, one errand at a time across all boards.
 * Join, Claim and Play return at once while an errand is set, else they hold a Running, which
 * screens see through Doing. Join and Claim judge success by the shared board as it stands after
 * the calls: TakesPart tells whether joining worked, the reward whether a claim did. Follow keeps
 * asking for the board's news.
 */
#include "TimedEvents.h"

#include "Replies.h"
#include "clubs/ClubData.h"
#include "economy/MoneyReports.h"

using UIConstants::ScreenViewID;
using namespace std::chrono_literals;

// Marks an errand for as long as it lives. Its destructor clears the mark on every way out of a
// coroutine, exceptions included. It can't be copied, since the first copy to die would clear the
// mark too early.
class TimedEvents::Running {
public:
    Running(TimedEvents& events, const EventLeaderboard& board, const char* what) : errand(events.errand) {
        errand = Errand{board.id, what};
    }
    Running(const Running&) = delete;
    ~Running() { errand = Errand(); }

private:
    Reactive<Errand>& errand;
};

QString TimedEvents::Doing(const EventLeaderboard& board) const {
    const Errand& now = errand.value();
    return now.board == board.id.Get() ? now.what : QString();
}

QString TimedEvents::Name(const EventLeaderboard& board) const {
    const QString* key = board.additionalProperties.Find("trans-name-key");
    return key ? on.texts.LocalizeAsync(*key) : board.name.Get();
}

int TimedEvents::Rank(const EventLeaderboard& board) const {
    return EventLeaderboardsState::GetRank(board, on.user.GetUserId());
}

// With a day of 24 hours a sixth is 4 hours, so the 5 minutes win: an event ending at 18:00 can be
// played before 17:55. With a day of 12 minutes the margin is 2 minutes.
bool TimedEvents::CanPlay(const EventLeaderboard& board, Moment now, Span day) {
    return now < End(board) - std::min<Span>(5min, day / 6);
}

// Takes the reward group of the board's tier, else the first group, and pays nothing if there is
// none. Rank ranges include both ends: with 1-1 and 2-10 listed, rank 10 gets the second and so
// does rank 15, by way of the last tier.
AvailableRewards TimedEvents::Pays(const EventLeaderboard& board, int rank) {
    const auto* group = board.rewardTiers.Find(QString::number(board.tier));
    if (!group && !board.rewardTiers.IsEmpty()) group = &(*board.rewardTiers.begin()).second;
    if (!group || group->RewardTiers.empty()) return {};
    const auto& tiers = group->RewardTiers;
    const auto tier =
        std::ranges::find_if(tiers, [&](const auto& each) { return each.rankMin <= rank && rank <= each.rankMax; });
    return (tier == tiers.end() ? tiers.back() : *tier).availableRewards;
}

Task<> TimedEvents::Follow(Board board) {
    while (true) {
        // Loops until its task is stopped. While the board is inactive the condition never holds,
        // so nothing is asked until it becomes active again.
        co_await on.loop.Until([this, board, next = on.loop.Time() + 60] {
            return board->isActive && (on.clock.Now() >= End(*board) || on.loop.Time() >= next);
        });
        co_await LogFailure(on.boards.GetLeaderboardByID(board->id));
        if (board->isActive) co_await on.loop.Delay(5s);  // the server can't be reached, or its clock is behind
    }
}

Task<> TimedEvents::Join(Board board) {
    if (errand.value() != Errand()) co_return;
    {
        // The inner block ends the errand before the table opens, so that the next one needn't
        // wait for the navigation.
        const Running flag(*this, *board, "join");
        // A new event takes the place of the last one, with its prize.
        if (board->canClaim && !co_await Collect(board)) co_return;
        const QString id = board->id;
        // After a lost answer the board tells whether he is in.
        if (!co_await on.spinner.ShowSpinner(on.boards.RerollLeaderboard(id)))
            co_await on.spinner.ShowSpinner(on.boards.GetLeaderboardByID(id));
        if (!board->isActive || !TakesPart(*board)) co_return Toast("events-join-failed");
    }
    on.analytics.LogEvent("eventJoin", "eventName", board->name);
    co_await on.navigator.ShowScreen(ScreenViewID::EventLeaderboardScreen, board->id.Get());
    on.analytics.LogEvent("eventLeaderboardJoined", "eventName", board->name);
}

Task<> TimedEvents::Claim(Board board) {
    if (errand.value() != Errand()) co_return;
    const Running flag(*this, *board, "claim");
    co_await Collect(board);
}

Task<bool> TimedEvents::Collect(Board board) {
    const QString id = board->id;
    // Must be emptied before the request: further down, a reward that is there counts as proof
    // that this claim was paid.
    board->reward = nullptr;  // that of an earlier event
    if (!co_await on.spinner.ShowSpinner(on.boards.ClaimLeaderboardReward(id))) {
        // After a lost answer the board tells what was paid.
        co_await on.spinner.ShowSpinner(on.boards.GetLeaderboardByID(id));
        on.economy.RefreshWallet().Detach();
    }
    const auto reward = board->reward.Get();
    if (!reward) {
        Toast("events-claim-failed");
        co_return false;
    }
    for (const auto& [currency, amount] : reward->Currencies)
        LogInGameReward(on.analytics, on.navigator, currency, amount.toLongLong(), "Claim Reward");
    on.rewardsClaimed.Publish({RewardsModalParams::ForReward(reward)});
    on.analytics.LogEvent("eventClaim", "eventName", board->name);
    on.analytics.LogEvent("eventClaim", "eventType", board->category);
    on.analytics.LogEvent("eventClaim", "eventReward", QString(ToJsonText(reward->Currencies)));
    co_return true;
}

Task<> TimedEvents::Play(Board board) {
    if (errand.value() != Errand()) co_return;
    const Running flag(*this, *board, "play");
    const Departure departure(on.spinner);
    on.analytics.LogEvent("eventEngage", "leaderboardId", board->id);
    // The list goes over by value, so shuffling it leaves the board's order alone.
    const QString opponent = co_await on.spinner.ShowSpinner(FindOpponent(board->scores.list()));
    if (opponent.isEmpty()) co_return Toast("event-not-populated");
    // The player has been told why he can't join.
    if (co_await on.spinner.ShowSpinner(on.matches.JoinEventMatch(board->id, on.user.GetUserId(), opponent, 0, false)))
        on.sceneChange.Publish({on.settings.matchScene, EnqueueType::ChildOfCurrent, true});
}

// Anybody who still has an account and a club.
Task<QString> TimedEvents::FindOpponent(std::vector<EventLeaderboardScore> players) {
    dice.Shuffle(players);
    for (const auto& player : players) {
        if (player.id.isEmpty() || player.id == on.user.GetUserId()) continue;
        // Tells the log which of the two lookups threw. An exception only rules out this player,
        // and the search goes on with the next.
        const char* sought = "User";
        try {
            if (!co_await on.users.GetUserFromGameServer(player.id)) continue;
            sought = "Club";
            if (co_await on.clubs.Get(player.id)) co_return player.id;
        } catch (const std::exception& error) {
            Log.Error(QString("Opponent %1 is null: %2, %3").arg(sought, player.id, error.what()));
        }
    }
    co_return QString();
}
