/*
 * Takes a product from the player's tap to the server's answer. Offer either opens the purchase
 * modal or, when the player's currency falls short, starts Cover, which gets a pack first and then
 * pays. Cover and Buy both fill the paying slot for as long as they run, so a second purchase is
 * turned away meanwhile. Both end in Pay, which shows the advert, sends the request, deals with
 * failures and lets Announce spread the news.
 */
#include "ShopTill.h"

#include "helpers/MonetaryFormatter.h"

using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;
using namespace std::chrono_literals;

namespace {

// From the first tap until the purchase is over, whichever way it ends.
class AtTheTill {
public:
    // Doesn't look whether the slot is taken. Whoever makes one tests paying just before, with no
    // co_await in between, or a second purchase would replace the first and free the slot at its
    // own end.
    AtTheTill(Reactive<std::shared_ptr<Product>>& paying, std::shared_ptr<Product> product) : paying(paying) {
        paying = std::move(product);
    }
    // A copy would empty the slot when it goes, while the purchase is still running.
    AtTheTill(const AtTheTill&) = delete;
    // As a destructor it also runs when an exception leaves the coroutine, so the shop can't stay
    // locked.
    ~AtTheTill() { paying = nullptr; }

private:
    Reactive<std::shared_ptr<Product>>& paying;
};

bool IsFreePack(const Product& product) { return product.category == "free_pack"; }

}  // namespace

ShopTill::ShopTill(PackOffers& offers, IEconomyRepository& economy, AdsController& adverts, const UserState& user,
                   Navigator& navigator, IAnalyticsHandler& analytics,
                   const Broker<RewardsClaimedEvent>& rewardsClaimed, MainLoop& loop)
    : Payer(offers),
      offers(offers),
      economy(economy),
      adverts(adverts),
      user(user),
      navigator(navigator),
      analytics(analytics),
      rewardsClaimed(rewardsClaimed),
      loop(loop) {}

// A sku wins over costs, and of several costs the first one counts.
std::optional<Price> ShopTill::PriceOf(const Product& product) {
    const auto& [costs, sku] = product.cost.Get();
    if (!sku.isEmpty() || costs.empty()) return std::nullopt;
    return Price{MonetaryFormatter::GetCurrencyType(costs.front().id), static_cast<int>(costs.front().amount)};
}

// Goods with a sku stay although PriceOf gives nothing for them. What has neither sku nor cost is
// logged and dropped.
Products ShopTill::WithPrice(Products products) {
    std::erase_if(products, [](const auto& product) {
        const bool hasPrice = PriceOf(*product) || !product->cost.Get().sku.isEmpty();
        if (!hasPrice) Log.Error("The shop names no price for " + product->id);
        return !hasPrice;
    });
    return products;
}

// Having exactly the price is enough: 100 for a price of 100 opens the modal, 99 goes to Cover.
// Goods without a price in game money go to the modal too.
void ShopTill::Offer(std::shared_ptr<Product> product, const QString& name) {
    const auto price = PriceOf(*product);
    if (price && user.GetCurrencyAmount(price->currency) < price->amount)
        Cover(std::move(product), *price).Detach();
    else
        navigator.ShowModal(ModalViewID::ShopPurchaseModal, ShopPurchaseModalParams::ForProduct(*product, name))
            .Detach();
}

Task<> ShopTill::Cover(std::shared_ptr<Product> product, Price price) {
    if (paying.value()) co_return;
    const AtTheTill busy(paying, product);
    // Pay and not Buy, which would find the slot taken by this very purchase and give up.
    if (co_await offers.Cover(price)) co_await Pay(product, "InsufficientCurrencyModal");
}

Task<bool> ShopTill::Buy(std::shared_ptr<Product> product, const char* place) {
    if (paying.value()) co_return false;
    const AtTheTill busy(paying, product);
    const bool bought = co_await Pay(product, place);
    // The server may be faster than a double click, which means one purchase.
    if (bought) co_await loop.Delay(500ms);
    // The slot is freed only here, after the pause. A failed purchase skips the pause and can be
    // tried again at once.
    co_return bought;
}

Task<bool> ShopTill::Pay(std::shared_ptr<Product> product, const char* place) {
    try {
        if (IsFreePack(*product) && !co_await WatchAdvertFor(product->id)) co_return false;
        const std::function<Task<QString>()> send = [this, product] {
            return economy.BuyProduct(product->id, product->cost.Get().sku);
        };
        // Packs for an advert or a sku have no price here, so their request goes out directly.
        if (const auto price = PriceOf(*product))
            co_await Payer::Pay<QString>(*price, send);
        else
            co_await send();
    } catch (const std::exception& failure) {
        // Ends without a log entry or a refusal message, unlike the failures below.
        if (IsShortOfMoney(failure)) co_return false;
        Log.Error(product->id + " was not bought: " + Describe(std::current_exception()));
        TellRefused("shop-purchase-cancelled");
        co_return false;
    }
    // Not before the purchase has succeeded: after a failure the watched advert still counts, and
    // the next try needs no second one.
    earned.erase(product->id);
    Announce(*product, place);
    co_return true;
}

// An advert not watched to its reward leaves the set as it was, so the answer is false and Pay
// sends nothing.
Task<bool> ShopTill::WatchAdvertFor(QString freePack) {
    if (!earned.contains(freePack) && co_await adverts.ShowRewardedVideo(AdsController::RewardType::FreePack))
        earned.insert(freePack);
    co_return earned.contains(freePack);
}

void ShopTill::Announce(const Product& product, const char* place) const {
    Sold.Raise(product);
    const auto& [currencies, items] = product.reward.Get();
    if (product.category.Get().startsWith("cosmetics") && !items.empty())
        rewardsClaimed.Publish({RewardsModalParams::ForInventoryItem(items.front().id)});
    // Sold and the rewards modal come before this, so goods with a sku get them too; just the
    // event below is left out.
    if (!product.cost.Get().sku.isEmpty()) return;
    // A currency the reward doesn't hold is reported as "0".
    const auto given = [&](CurrencyType type) {
        const auto reward = std::ranges::find(currencies, EnumName(type), &Currencies::id);
        return QString::number(reward == currencies.end() ? 0 : reward->amount);
    };
    analytics.LogEvent("inGamePurchase", "",
                       EventParameters{{"purchaseName", product.id.Get()},
                                       {"minorBoost", "0"},
                                       {"majorBoost", "0"},
                                       {"cashValue", given(CurrencyType::cash)},
                                       {"goldValue", given(CurrencyType::credits)},
                                       {"placement", place},
                                       {"boostType", "null"},
                                       {"boostAmount", "0"},
                                       {"boostUse", "0"}});
}
