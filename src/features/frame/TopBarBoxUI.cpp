/*
 * Follows one currency of the wallet and counts up what comes in. The shown texts are bound to
 * balance, share, before and highlighted, so the rest of the code only moves these values. A
 * purchase or reward message calls UpdateCurrency, which starts CountUp if the balance lies above
 * previous. Bought money may reach the wallet after its message, so OnBalance can start the count
 * later.
 */
#include "TopBarBoxUI.h"

#include "icons/IconsResolver.h"

using UIConstants::ScreenViewID;
using UIConstants::TabViewID;
using namespace std::chrono_literals;

TopBarBoxUI::TopBarBoxUI(const TopBarBoxServices& services, GWDConstants::CurrencyType currency, const char* nameKey)
    : on(services), currencyType(currency) {
    balance.setBinding([this] {
        // A currency that the wallet has no entry for counts as 0.
        const auto* held = on.user.GetCurrentUser()->currencyBalances.Find(static_cast<int>(currencyType));
        return held ? held->Get() : qint64(0);
    });
    icon = IconsResolver::GetCurrencySprite(currency);
    name.setBinding([this, nameKey] { return on.texts.LocalizeAsync(nameKey); });
    amount.setBinding(
        [this] { return on.monetaryFormatter.GetAmountText(std::nearbyint(double(balance.value()) * share)); });
    whole.setBinding([this] { return on.monetaryFormatter.GetAmountText(double(balance.value())); });
    gained.setBinding([this] {
        // With before at 100 and a balance of 150 this gives a plus sign and 50, and only while
        // highlighted.
        const qint64 more = balance.value() - before;
        return highlighted && more > 0 ? "+" + on.monetaryFormatter.GetAmountText(double(more)) : QString();
    });
    lastKnown = before = balance.value();
    subscriptions += balance.Subscribe([this](qint64) { OnBalance(); });
    subscriptions += on.purchased.Subscribe([this](const auto& event) {
        if (event.CurrencyType != currencyType) return;
        before = balance.value();  // the wallet follows
        isPaidFor = true;
        UpdateCurrency();
    });
    subscriptions += on.rewarded.Subscribe([this](const auto& event) {
        if (event.CurrencyType == currencyType) UpdateCurrency();
    });
}

void TopBarBoxUI::OnBalance() {
    const qint64 now = balance, old = std::exchange(lastKnown, now);
    // While a purchase is awaited, before keeps the balance from the time of its message.
    // Otherwise it takes the lower value: 100 to 150 leaves 100, a gain of 50, and 150 to 120
    // leaves 120, no gain.
    if (!isPaidFor) before = std::min(old, now);
    // With previous at 150 and the balance down to 120, previous becomes 120; a later reward that
    // brings 140 is then counted up, which 150 would prevent.
    previous = std::min(previous, now);  // what was spent can come in anew
    // The flag falls only when the balance rises, so spending meanwhile doesn't use it up. A count
    // already under way isn't restarted, since it heads for the live balance.
    if (now > old && std::exchange(isPaidFor, false) && !highlighted) UpdateCurrency();
}

void TopBarBoxUI::UpdateCurrency() {
    // A count that is cut short can leave share below 1 and highlighted raised, hence the two
    // resets.
    counting.Clear();
    share = 1;
    highlighted = false;
    if (balance > previous) CountUp().Detach(counting);
}

// The amount is counted up from nothing, and always to what the balance is by then.
Task<> TopBarBoxUI::CountUp() {
    constexpr double duration = 0.4;
    highlighted = true;
    const double start = on.loop.Time();
    for (share = 0; share < 1;) {
        co_await on.loop.NextFrame();
        // After 0.1 s share is 0.25; the cap keeps a late frame from going past the whole and ends
        // the loop.
        share = std::min(1.0, (on.loop.Time() - start) / duration);
    }
    // Noted before the pause too: if UpdateCurrency ends this task meanwhile, the same money isn't
    // counted again. The second time takes in what arrived during the pause.
    previous = balance;
    co_await on.loop.Delay(1.2s);
    previous = balance;
    highlighted = false;
}

void TopBarBoxUI::goToShop() {
    const ShopScreenParams params{TabViewID::ShopScreen_Currencies, currencyType};
    if (on.navigator.GetTopScreenID() != ScreenViewID::ShopScreen) {
        on.navigator.ShowScreen(ScreenViewID::ShopScreen, params).Detach();
        on.analytics.LogEvent("visitShopScreen", "trafficSource", "TopNavigationBarCurrency icon");
        return;
    }
    auto* tabs = on.navigator.LastRequestedContainer();
    if (!tabs) return;
    // With the currencies already on top, the tab isn't shown anew but gets the params through its
    // on-show step.
    if (on.navigator.GetTopTabID() == params.goToTabID)
        on.navigator.InvokeOnShowForTab(params.goToTabID, *tabs, params);
    else
        on.navigator.ShowTab(*tabs, TabViewID::ShopScreen_Currencies, params);
}
