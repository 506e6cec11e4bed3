/*
 * Copies the daily login streak from the server into the state and carries out the player's
 * actions on it. Claiming, resetting and updating go to the service first and then through
 * PopulateStreak, which reads the streak again, so the state follows what the server made of them.
 * CalculateProgress decides from that copy, which must be loaded beforehand.
 */
#include "progress/StreaksRepository.h"

#include "Replies.h"
#include "helpers/HelperNumbers.h"
#include "helpers/MonetaryFormatter.h"

static constexpr char dailyLogin[] = "daily_login";

// Pays the first currency of the guaranteed reward; a step without one throws. A step counts as
// claimed when its CountMin turns up among the streak's claimed rewards.
static std::shared_ptr<StreakReward> RewardOf(const MetaGame::StreakReward& step, const MetaGame::Streak& streak) {
    const auto& guaranteed = step.Reward.Guaranteed;
    if (!guaranteed || guaranteed->Currencies.empty()) throw std::runtime_error("a day's reward pays nothing");
    const auto& [currency, count] = *guaranteed->Currencies.begin();
    auto reward = std::make_shared<StreakReward>();
    reward->Claimed = std::ranges::count(streak.ClaimedRewards, step.CountMin, &MetaGame::StreakReward::CountMin) > 0;
    reward->Count = HelperInt::Narrow(step.CountMin);
    reward->CurrencyAmount = HelperInt::Narrow(count.Min);
    reward->CurrencyType = MonetaryFormatter::GetCurrencyType(currency);
    return reward;
}

Task<> StreaksRepository::PopulateStreak(QString id) {
    const auto from = co_await service.GetStreak(id);
    if (!from) throw std::runtime_error("the server has no streak " + id.toStdString());
    if (from->Id != dailyLogin) {
        Log.Error("Streak with ID " + from->Id + " not supported.");
        co_return;
    }
    // The rewards are built before the state is touched, so a step that throws leaves the known
    // streak as it was.
    std::vector<std::shared_ptr<StreakReward>> rewards;
    for (const auto& step : from->Rewards) rewards.push_back(RewardOf(step, *from));

    auto streak = state.GetStreakByType(StreakType::DailyLogin);
    const bool isNew = !streak;
    if (isNew) streak = std::make_shared<Streak>();
    streak->ID = from->Id;
    streak->Name = from->Name;
    streak->Description = from->Description;
    streak->CurrentCount = from->Count;
    streak->MaxCount = from->MaxCount;
    streak->StreakType = StreakType::DailyLogin;
    streak->CanClaim = from->CanClaim;
    streak->LastUpdateTime = FromUnixSeconds(from->UpdateTimeSec);
    streak->LastClaimTime = FromUnixSeconds(from->ClaimTimeSec);
    streak->Rewards = ToReactiveSerialisableCollection(rewards);
    // A known streak is refilled in place; a new one is added after it is complete.
    if (isNew) state.GetData().AddStreak(streak);
}

Task<> StreaksRepository::ClaimStreak(QString id) {
    co_await service.ClaimStreak(id);
    // It is paid: whoever took a failure from here for a refusal would claim again.
    co_await LogFailure(PopulateStreak(id));
    co_await LogFailure(economy.Refresh());
}

Task<> StreaksRepository::ResetStreak(QString id) {
    co_await service.ResetStreak(id);
    co_await PopulateStreak(id);
}

Task<> StreaksRepository::UpdateStreak(QString id) {
    co_await service.UpdateStreak(id);
    co_await PopulateStreak(id);
}

// A second login on the same day skips without asking the server. If the last update was on day
// 100, day 101 just updates, while day 103 resets before it updates. A count of 0 has no run to
// break and goes straight to the update.
Task<IStreaksRepository::DailyLoginShowState> StreaksRepository::CalculateProgress(QString, Moment dateTime) {
    const auto streak = state.GetStreakByType(StreakType::DailyLogin);
    if (!streak) throw std::runtime_error("the daily logins aren't loaded");
    const qint64 today = clock.DayNumber(dateTime == noMoment ? clock.Now() : dateTime);
    const qint64 last = clock.DayNumber(streak->LastUpdateTime);
    if (streak->CurrentCount > 0) {
        if (last == today) co_return DailyLoginShowState::Skip;
        if (last != today - 1) co_await ResetStreak(dailyLogin);
    }
    co_await UpdateStreak(dailyLogin);
    co_return DailyLoginShowState::Show;
}
