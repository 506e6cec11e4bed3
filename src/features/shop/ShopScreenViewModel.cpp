/*
 * Drives the four tabs of the shop and the clock of the season. The constructor binds the season's
 * texts to now, which OnShown sets and the ticks then renew, so the texts follow it. OnShown
 * settles which tab comes first, tells the tabs how they are shown, selects that one, and from
 * then on listens for changes in the club items and for requests for the currencies.
 */
#include "ShopScreenViewModel.h"

using namespace std::chrono;
using enum UIConstants::TabViewID;

ShopScreenViewModel::ShopScreenViewModel(BaseScreenView& view, Navigator& navigator, const EconomyState& economy,
                                         const SeasonPassState& pass, ILocalizer& texts, const Clock& clock,
                                         const Broker<SelectTabEvent>& selectTab, const Broker<TickSecondEvent>& second)
    : BaseScreenViewModel(view),
      navigator(navigator),
      texts(texts),
      clock(clock),
      selectTab(selectTab),
      second(second),
      tabs(view, {{ShopScreen_Offers, "shop-offers", true},
                  {ShopScreen_Currencies, "shop-packs", true},
                  {ShopScreen_ClubItems, "shop-club-items", true},
                  {ShopScreen_SeasonPass, "season-pass", true}}) {
    sellsClubItems.setBinding([&economy] {
        return !economy.GetShopKitCosmetics(false).empty() && !economy.GetShopBadgeCosmetics(false).empty();
    });
    tabs.Find(ShopScreen_SeasonPass)->count.setBinding([&pass] {
        return pass.GetUnclaimedItemsCountForFree() + pass.GetUnclaimedItemsCountForPremium();
    });
    // The time until the pass expires, or nothing when there is no pass. Reading now in here is
    // what makes both bindings below follow the clock.
    const auto left = [this, &pass] {
        const auto single = pass.GetSingleSeasonPass();
        return single ? std::optional(FromUnixSeconds(single->ExpireTime) - now.value()) : std::nullopt;
    };
    // Without a pass 1ms stands in, so a missing season doesn't count as over.
    seasonOver.setBinding([left] { return left().value_or(1ms) <= 0ms; });
    seasonLeft.setBinding([this, left] { return left() ? Left(*left()) : QString(); });
}

// Tells the two largest units, rounded down: 90,000 seconds are 25 hours, so 1 day and 1 hour;
// 3,700 seconds are 1 hour and 1 minute. Under a minute it tells seconds alone, and the last
// fraction of one gives 0.
QString ShopScreenViewModel::Left(Span left) const {
    if (left <= 0ms) return texts.LocalizeAsync("season-finished");
    const qint64 seconds = floor<std::chrono::seconds>(left).count(), minutes = seconds / 60, hours = minutes / 60;
    if (hours >= 24) return texts.LocalizeAsync("time-days-hours", {{"days", hours / 24}, {"hours", hours % 24}});
    if (hours >= 1) return texts.LocalizeAsync("time-hours-minutes", {{"hours", hours}, {"minutes", minutes % 60}});
    if (minutes >= 1)
        return texts.LocalizeAsync("time-minutes-seconds", {{"minutes", minutes}, {"seconds", seconds % 60}});
    return texts.LocalizeAsync("time-seconds", "seconds", seconds);
}

Task<> ShopScreenViewModel::OnShown(std::variant<ShopScreenParams, UIConstants::TabViewID> wanted) {
    SetViewModelData({});  // who comes for nothing next time sees the offers
    const auto* alone = std::get_if<UIConstants::TabViewID>(&wanted);
    ShopScreenParams params = alone ? ShopScreenParams{*alone} : std::get<ShopScreenParams>(wanted);
    if (params.goToTabID == None) params.goToTabID = ShopScreen_Offers;
    // Set before the first tick comes, or the time left would rest on an old or unset moment until
    // then.
    now = clock.Now();
    view.CreateSubscription(second, [this](const TickSecondEvent&) { now = clock.Now(); });
    tabs.Initialize(
        [this](auto tab, auto appearance, const std::any& data) {
            // The params go to a tab that opens with ShopScreenParams; any other gets an empty
            // std::any.
            const bool asksFor = OpenedWith<ShopScreenParams>::Have(tab);
            navigator.ShowTab(tabs.container, tab, asksFor ? data : std::any(), appearance);
        },
        navigator, false);
    tabs.SelectTab(params.goToTabID, true, std::any(params));
    // Asked for by name, it opens all the same.
    view.CreateSubscription(sellsClubItems, [this](bool now) { tabs.SetTabActive(ShopScreen_ClubItems, now); });
    // The balances above lead to their shelf without asking the screen.
    view.CreateSubscription(selectTab, [this](const SelectTabEvent& event) {
        if (event.ViewID == ShopScreen_Currencies) tabs.SelectTab(event.ViewID, false);
    });
    co_return;
}
