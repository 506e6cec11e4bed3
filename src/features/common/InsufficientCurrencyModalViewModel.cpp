/*
 * Fills the modal that appears when the player can't afford something, and sells him a pack from
 * it. OnShown keeps the parameters, writes the texts and loads the shop; Load then turns the packs
 * chosen by PacksToOffer into rows. A tapped row goes to PackPurchase or, if the player's credits
 * don't reach its price, this modal gives way to a request for credits. `buying` mirrors the
 * shared PackPurchase, so it also reports a purchase begun elsewhere.
 */
#include "InsufficientCurrencyModalViewModel.h"

#include "icons/IconsResolver.h"
#include "log.h"
#include "one_at_a_time.h"

using GWDConstants::CurrencyType;

namespace {

// Reads the first currency without a check, so packs that hold none must be erased before this is
// called. PacksToOffer and Suggest both do so.
qint64 HeldBy(const std::shared_ptr<Product>& pack) { return pack->reward.Get().currencies.front().amount; }

}  // namespace

InsufficientCurrencyModalViewModel::InsufficientCurrencyModalViewModel(
    BaseModalView& view, Navigator& navigator, UserState& user, EconomyState& state, IEconomyRepository& economy,
    PackPurchase& purchase, const Broker<InsufficientCurrencyEvent>& insufficientCurrency, ILocalizer& texts,
    const MonetaryFormatter& monetaryFormatter)
    : BaseModalViewModel(view),
      navigator(navigator),
      user(user),
      state(state),
      economy(economy),
      purchase(purchase),
      insufficientCurrency(insufficientCurrency),
      texts(texts),
      monetaryFormatter(monetaryFormatter) {
    buying.setBinding([&purchase] { return purchase.isRunning.value(); });
}

Task<> InsufficientCurrencyModalViewModel::OnShown(InsufficientCurrencyModalParams params) {
    modalParams = std::move(params);
    // IsForPack is set in Buy, when the shortfall is about the credits for a pack and not about
    // the player's original wish.
    paysAtOnce = !modalParams.IsForPack;
    ShowText();
    co_await Load();
}

void InsufficientCurrencyModalViewModel::ShowText() {
    const auto currency = modalParams.InsufficientCurrencyType;
    icon = IconsResolver::GetCurrencySprite(currency);
    // The shortfall may come in with either sign; its absolute value is shown.
    amount.setBinding([this, missing = std::abs(double(modalParams.InsufficientCurrencyAmount))] {
        return monetaryFormatter.GetAmountText(missing);
    });
    text.setBinding([this, currency] {
        return texts.LocalizeAsync("insufficient-currency-text",
                                   {{"currency", texts.LocalizeAsync(MonetaryFormatter::GetCurrencyNameKey(currency))},
                                    {"amount", amount.value()}});
    });
}

Task<> InsufficientCurrencyModalViewModel::Load() {
    // A second load() during a running one ends here, so two refreshes never overlap.
    if (loading) co_return;
    const Raised flag(loading);
    try {
        co_await economy.RefreshStore();
        failed = false;
    } catch (const std::exception& error) {
        Log.Error(QString("The shop's goods can't be fetched: %1").arg(error.what()));
        // A failed refresh doesn't end the load: the packs are still chosen from what the state
        // holds, and `ready` is set either way.
        failed = true;
    }
    suggestions.Show(PacksToOffer(), [this](const auto& pack) {
        const auto item = std::make_shared<ModalProductItem>(pack, texts, monetaryFormatter);
        item->SetItem(icon, HeldBy(pack));
        return item;
    });
    ready = true;
}

Products InsufficientCurrencyModalViewModel::PacksToOffer() const {
    Products packs;
    // Suggested products take precedence and keep their given order, without passing through
    // Suggest. Unknown ids and purchased packs are skipped; if none is left, the packs of the
    // missing currency are tried instead.
    for (const auto& id : modalParams.SuggestedProducts)
        if (const auto pack = state.GetProductById(id); pack && !pack->Purchased) packs.push_back(pack);
    std::erase_if(packs, [](const auto& pack) { return pack->reward.Get().currencies.empty(); });
    if (!packs.empty()) return packs;
    try {
        packs = state.GetProductsByType(modalParams.InsufficientCurrencyType);
    } catch (const std::out_of_range& error) {
        Log.Error(error.what());
    }
    // Today's free pack has been taken.
    std::erase_if(packs, [](const auto& pack) { return pack->Purchased.Get(); });
    const int balance = user.GetCurrencyAmount(modalParams.InsufficientCurrencyType);
    return Suggest(std::move(packs), balance, modalParams.OriginCost);
}

Products InsufficientCurrencyModalViewModel::Suggest(Products packs, qint64 balance, qint64 cost) {
    std::erase_if(packs, [](auto& pack) { return pack->reward.Get().currencies.empty(); });
    // Ascending order makes the first match in `covering` the smallest one, and back() the
    // largest. Packs of equal size keep their order.
    std::ranges::stable_sort(packs, {}, HeldBy);
    const auto covering = [&](qint64 times) {
        return std::ranges::find_if(packs, [&](auto& pack) { return HeldBy(pack) + balance >= times * cost; });
    };
    // With a balance of 50, a cost of 100 and packs of 40, 80 and 300, `once` is 80 (130 covers
    // 100) and `thrice` is 300 (350 covers 300), so both are offered. Without the 80, both
    // searches find the 300, which is then offered a single time. If the cost were 400, none would
    // do and the 300 would be offered as the largest.
    const auto once = covering(1), thrice = covering(3);
    if (once == packs.end()) return packs.empty() ? packs : Products{packs.back()};
    return thrice == packs.end() || thrice == once ? Products{*once} : Products{*once, *thrice};
}

void InsufficientCurrencyModalViewModel::buy(ModalProductItem* tapped) {
    // The raw pointer from QML is exchanged for the shared one, which keeps the row alive while
    // the purchase is awaited.
    if (const auto item = suggestions.Find(tapped)) Buy(item).Detach();
}

Task<> InsufficientCurrencyModalViewModel::Buy(std::shared_ptr<ModalProductItem> item) {
    if (buying) co_return;
    const Cost cost = item->product->cost;
    const int credits = user.GetCurrencyAmount(CurrencyType::credits);
    const bool paidInMoney = cost.currencies.empty();
    // The order of the tests matters: a price in money has no currencies, so front() may be read
    // only after paidInMoney is false.
    if (paidInMoney || (cost.currencies.front().id == "credits" && credits >= cost.currencies.front().amount)) {
        // Marks this one row, whereas `buying` holds for the whole modal.
        const Raised busy(item->busy);
        co_await purchase.Buy(item->product, modalParams, &view);
        co_return;
    }
    // First the credits for this pack.
    InsufficientCurrencyModalParams first = modalParams;
    first.InsufficientCurrencyType = CurrencyType::credits;
    first.OriginCost = static_cast<int>(cost.currencies.front().amount);
    // A pack for 500 credits with 120 in hand makes OriginCost 500 and the missing amount 380.
    first.InsufficientCurrencyAmount = std::abs(first.OriginCost - credits);
    first.IsForPack = true;
    navigator.CloseModal(view);
    insufficientCurrency.Publish({std::move(first)});
}
