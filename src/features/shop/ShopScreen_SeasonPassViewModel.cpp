/*
 * Shows the season pass: the level and its progress, a bar over the whole season and the rewards
 * to claim. The numbers are bound to the state of the pass, while the rows come from SetupRewards,
 * which a fetch runs before and after asking the repository. The fetch starts when the tab is
 * shown, and again in the first seconds after the pass expires. claim checks the row, then Claim
 * sends it and reports a failure.
 */
#include "ShopScreen_SeasonPassViewModel.h"

#include "analytics.h"
#include "icons/IconsResolver.h"
#include "log.h"
#include "one_at_a_time.h"

using namespace std::chrono_literals;

namespace {

// A whole of 0 or less counts as full unless the part is negative, so a last level without XP of
// its own stays full. Otherwise the ratio is held between 0 and 1.
double Share(double part, double whole) { return whole > 0 ? std::clamp(part / whole, 0.0, 1.0) : part >= 0 ? 1 : 0; }

}  // namespace

SeasonPassReward::SeasonPassReward(std::shared_ptr<SeasonPassLevel> shown, const SeasonPassStateData& pass,
                                   const MonetaryFormatter& money)
    : subject(std::move(shown)) {
    const SeasonPassLevel& its = *subject;
    // Copied into the bindings below, since this local ends with the constructor; the level it
    // refers to is kept alive by subject.
    const auto first = [&its] { return its.Reward.IsEmpty() ? nullptr : its.Reward[0]; };
    level.setBinding([&its] { return its.Level.Get(); });
    isReached.setBinding([&] { return pass.currentXp >= its.MaxProgressCount; });
    icon.setBinding([first] {
        const auto reward = first();
        return reward ? IconsResolver::GetCurrencySprite(reward->CurrencyType) : QString();
    });
    amount.setBinding([first, &money] {
        const auto reward = first();
        return reward ? money.GetAmountText(reward->CurrencyAmount) : QString();
    });
    isPremium.setBinding([&its] { return !its.IsFree; });
    isCompleted.setBinding([&its] { return its.Completed.Get(); });
    isClaimed.setBinding([&its] { return its.Claimed.Get(); });
}

ShopScreen_SeasonPassViewModel::ShopScreen_SeasonPassViewModel(BaseTabView& view, Navigator& navigator,
                                                               IObjectivesRepository& repository,
                                                               const SeasonPassState& state, ILocalizer& texts,
                                                               const MonetaryFormatter& money,
                                                               IAnalyticsHandler& analytics, const Clock& clock,
                                                               const Broker<TickSecondEvent>& second)
    : BaseTabViewModel(view),
      navigator(navigator),
      repository(repository),
      state(state),
      texts(texts),
      money(money),
      analytics(analytics),
      clock(clock),
      second(second) {
    const auto& pass = state.GetData();
    level.setBinding([&pass] { return pass.level.Get(); });
    // What is earned in the current level, and what it needs. The last one stays full.
    const auto inLevel = [&] {
        // With bounds of 100 and 250, 180 XP are 80 of 150. When the next bound isn't higher, the
        // size of the last level stands on both sides: sums of 100, 300 and 600 give 300/300.
        const int from = pass.previousLevelXp, to = pass.nextLevelXp;
        if (to > from) return std::pair(pass.currentXp - from, to - from);
        const auto sums = state.GetLevelXps();
        const int last = sums.empty() ? 0 : sums.back() - (sums.size() > 1 ? *(sums.end() - 2) : 0);
        return std::pair(last, last);
    };
    xp.setBinding([inLevel] { return QString("%1/%2").arg(inLevel().first).arg(inLevel().second); });
    share.setBinding([inLevel] { return Share(inLevel().first, inLevel().second); });
    climbed.setBinding([&] { return Climbed(pass.currentXp, state.GetLevelXps()); });
}

// The sums must be in rising order for upper_bound. With 100, 300 and 600, 200 XP lie in the
// second level: 1 level reached plus a half, less a shortfall of 0.25, over 3 levels gives about
// 0.42.
double ShopScreen_SeasonPassViewModel::Climbed(int xp, const std::vector<int>& sums) {
    if (sums.empty()) return 0;
    const auto above = std::ranges::upper_bound(sums, xp);
    // At or past the last sum there is no level above, so the last one is taken and Share makes it
    // full.
    const auto next = above == sums.end() ? std::prev(above) : above;
    const int from = next == sums.begin() ? 0 : *std::prev(next);
    const auto levels = static_cast<double>(sums.size()), reached = static_cast<double>(next - sums.begin());
    // The bar stops short of a level's end, and less so the nearer the last one is.
    const double shortfall = 0.5 * (1 - Share(*next, sums.back()));
    // At 0 XP the shortfall can push the sum below zero, hence the clamp.
    return std::clamp((reached + Share(xp - from, *next - from) - shortfall) / levels, 0.0, 1.0);
}

Task<> ShopScreen_SeasonPassViewModel::OnCreated() {
    analytics.LogScreenEvent("visitShopSeasonPass");
    co_return;
}

// Nobody waits for it: what is known already is on show.
Task<> ShopScreen_SeasonPassViewModel::OnShown() {
    // When the season is over, the server has paid what waited here, and soon begins the next one.
    tabView.CreateSubscription(second, [this](const TickSecondEvent&) {
        // Without a pass the span is negative, outside the window, so nothing is fetched. The
        // window closes after 10 seconds, or a pass that stays expired would start a fetch at
        // every tick.
        const auto pass = state.GetSingleSeasonPass();
        const auto over = pass ? clock.Now() - FromUnixSeconds(pass->ExpireTime) : Span(-1);
        if (over >= 0s && over < 10s) fetching.again();
    });
    fetching.again();
    co_return;
}

Task<> ShopScreen_SeasonPassViewModel::Fetch() {
    SetupRewards();
    co_await repository.Refresh();
    // Told after the refresh, as before it the pass may just not have come yet. The setup that
    // follows then clears the rows.
    if (!state.GetSingleSeasonPass()) Log.Error("Season Pass not found");
    SetupRewards();
}

void ShopScreen_SeasonPassViewModel::SetupRewards() {
    const auto pass = state.GetSingleSeasonPass();
    if (!pass) return rewards.Clear();
    const auto& levels = pass->Levels.list();
    rewards.Show(levels, [this](const auto& level) {
        return std::make_shared<SeasonPassReward>(level, state.GetData(), money);
    });
    // Finds the first unclaimed reward: with two claimed, waiting is 2 if CurrentLevel is at least
    // 2. If that reward lies beyond CurrentLevel, or all are claimed, waiting is 0.
    const auto open = std::ranges::find_if(levels, [](const auto& level) { return !level->Claimed; });
    const int first = static_cast<int>(open - levels.begin());
    waiting = open != levels.end() && first <= pass->CurrentLevel ? first : 0;
}

void ShopScreen_SeasonPassViewModel::claim(SeasonPassReward* reward) {
    // A claim under way on one row blocks the others too.
    const bool isBusy = std::ranges::any_of(rewards, [](const auto& each) { return each->isClaiming.value(); });
    if (const auto row = rewards.Find(reward); row && !isBusy && row->subject->Completed && !row->subject->Claimed)
        Claim(row).Detach();
}

// The row is taken by value, so it lives through the wait even if the rows change meanwhile. claim
// doesn't await this task, so a failure is caught and told here.
Task<> ShopScreen_SeasonPassViewModel::Claim(std::shared_ptr<SeasonPassReward> reward) {
    const Raised flag(reward->isClaiming);
    try {
        co_await repository.ClaimObjective(reward->subject->ID);
    } catch (const std::exception&) {
        Log.Error("A reward was not claimed: " + Describe(std::current_exception()));
        const QString text = texts.LocalizeAsync("shop-purchase-failed-unknown-error");
        navigator.Toast(text);
    }
}
