/*
 * Shows the rewards of the daily login streak and claims today's. OnShown looks for the streak
 * first: without one it tells the player, runs the callback and closes; otherwise ShowRewards
 * binds what the view shows. From then on claim and close both lead to ClaimReward while today's
 * reward is open, and that coroutine closes the modal and runs the callback itself.
 */
#include "DailyRewardsModalViewModel.h"

#include "icons/IconsResolver.h"
#include "log.h"

using namespace std::chrono_literals;
using GWDConstants::CurrencyType;

DailyRewardsModalViewModel::DailyRewardsModalViewModel(BaseModalView& view, Navigator& navigator,
                                                       IStreaksRepository& repository, const StreakState& state,
                                                       ILocalizer& texts, const MonetaryFormatter& money,
                                                       MainLoop& loop)
    : BaseModalViewModel(view),
      navigator(navigator),
      repository(repository),
      state(state),
      texts(texts),
      money(money),
      loop(loop) {}

Task<> DailyRewardsModalViewModel::OnShown(DailyRewardsModalParameters params) {
    callback = params.Callback;
    if (state.GetStreakByType(StreakType::DailyLogin)) {
        ShowRewards();
        co_return;
    }
    navigator.Toast(texts.LocalizeAsync("daily-rewards-streak-not-found"));
    // Whoever opened the modal is called back in this case too, not just after a claim.
    if (callback) callback();
    close();
}

QVariantMap DailyRewardsModalViewModel::Describe(const StreakReward& reward, qint64 today) const {
    const CurrencyType currency = reward.CurrencyType;
    // With a count of 3, day 2 is "claimed" whatever its own flag says, day 3 is "claimable" until
    // its flag is set, and day 4 is "standard".
    const bool isToday = reward.Count == today, isPast = reward.Count < today;
    return {{"day", texts.LocalizeAsync("dailyrewards-dailylogin-day-number", "Number", reward.Count.Get())},
            {"icon", IconsResolver::GetCurrencySprite(currency)},
            {"amount", money.GetAmountText(reward.CurrencyAmount)},
            {"currency", texts.LocalizeAsync(MonetaryFormatter::GetCurrencyNameKey(currency))},
            {"state", isPast || (isToday && reward.Claimed) ? "claimed"
                      : isToday                             ? "claimable"
                                                            : "standard"}};
}

// They follow the streak and the language.
void DailyRewardsModalViewModel::ShowRewards() {
    const auto streak = state.GetStreakByType(StreakType::DailyLogin);
    today.setBinding([streak] { return static_cast<int>(streak->CurrentCount); });
    rewards.setBinding([this, streak] {
        QVariantList days;
        for (const auto& reward : streak->Rewards) days << Describe(*reward, streak->CurrentCount);
        return days;
    });
    // Needs a reward whose day equals the current count; a streak that has outrun its list has
    // nothing to claim.
    canClaim.setBinding([streak] {
        return std::ranges::any_of(streak->Rewards,
                                   [&](auto& day) { return day->Count == streak->CurrentCount && !day->Claimed; });
    });
    tomorrow.setBinding([this] {
        const QVariantList days = rewards;
        // The list counts from 0 and the days from 1, so today's number is the index of the next
        // day: on day 3, index 3 holds day 4. This needs the rewards in order and without gaps.
        // After the last day value() gives an empty variant, and the text stays empty.
        const auto next = days.value(today).toMap();
        return next.isEmpty() ? QString()
                              : texts.LocalizeAsync("daily-rewards-tomorrow",
                                                    {{"amount", next["amount"]}, {"currency", next["currency"]}});
    });
}

void DailyRewardsModalViewModel::claim() {
    // The flag keeps a second press from sending another claim while the first is under way. It is
    // not reset afterwards, so one view model makes one attempt.
    if (!claiming && canClaim) ClaimReward().Detach();
}

// Who closes it takes the ticket along: it would be lost.
void DailyRewardsModalViewModel::close() { canClaim ? claim() : navigator.CloseModal(view); }

// After a failure the modal goes as well: the reward can wait until the next start.
Task<> DailyRewardsModalViewModel::ClaimReward() {
    claiming = true;
    try {
        co_await repository.ClaimStreak("daily_login");
    } catch (const std::exception&) {
        // The leading :: is needed, because the member Describe would hide the free function of
        // that name.
        Log.Error("The daily reward was not claimed: " + ::Describe(std::current_exception()));
        navigator.Toast(texts.LocalizeAsync("daily-rewards-not-claimed"));
    }
    // The wait stands behind the handler, where co_await is allowed, so success and failure both
    // pass through it before the modal closes.
    co_await loop.Delay(1500ms);
    navigator.CloseModal(view);
    if (callback) callback();
}
