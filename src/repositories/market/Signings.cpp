/*
 * Takes a purchase from the tap to the squad: it lets one attempt per listing through, pays,
 * reports the payment, and then adds the player and publishes the news. Lacking works out what to
 * offer when the money is short.
 */
#include "market/Signings.h"

#include "LostAnswer.h"
#include "Replies.h"
#include "helpers/HelperNumbers.h"

using GWDConstants::CurrencyType;

Task<std::optional<int>> Signings::Sign(QString listingId, Costs costs, std::function<Task<int>()> send,
                                        std::function<void()> paid) {
    const Entered listing(underWay, listingId);
    if (!listing.IsFirst()) co_return std::nullopt;
    int id = 0;
    try {
        id = co_await Pay<int>([this, costs] { return LackingNow(costs); }, [send] { return EvenIfLost(send); });
    } catch (const std::exception& failure) {
        // Missing money ends quietly with nothing; other failures are told to the player and
        // passed on.
        if (IsShortOfMoney(failure)) co_return std::nullopt;
        TellRefused("player-not-signed");
        throw;
    }
    // Comes before the next co_await, so the caller's bookkeeping is done even if loading the
    // player fails.
    paid();
    const QString club = user.GetUserId();
    if (const auto own = clubs.GetClubByID(club); own && !own->HasPlayer(id)) own->AddPlayer(id);
    const auto player = co_await players.GetPlayer(id, "vanilla", false);
    playerBought.Publish({club, id});
    if (player) rewardsClaimed.Publish({RewardsModalParams::ForPlayer(id)});
    co_return id;
}

Task<Price> Signings::LackingNow(Costs costs) {
    co_await LogFailure(economy.Refresh());
    co_return Lacking(costs);
}

Price Signings::Lacking(Costs costs) const {
    const int credits = user.GetCurrencyAmount(CurrencyType::credits) - costs.credits;
    const int cash = user.GetCurrencyAmount(CurrencyType::cash) - costs.cash;
    // With enough cash, credits alone can be short; an amount of 0 means that nothing is missing.
    if (cash >= 0) return {CurrencyType::credits, credits < 0 ? costs.credits : 0};
    const auto pack = GetMinimumNeededProduct(CurrencyType::cash, -cash);
    const auto price = pack ? pack->cost.Get().currencies : std::vector<Currencies>();
    const int packPrice = price.empty() ? 0 : HelperInt::Narrow(price.front().amount);
    // Say 10 credits and 100 cash are held, and 4 credits and 150 cash are due: 6 credits remain
    // and 50 cash is missing. If the pack costs 8, credits are offered for 4 + 8 = 12; if it costs
    // 5, cash is offered for 150.
    if (credits < packPrice) return {CurrencyType::credits, costs.credits + packPrice, true};
    return {CurrencyType::cash, costs.cash};
}

// None when even the largest pack is too small.
std::shared_ptr<Product> Signings::GetMinimumNeededProduct(CurrencyType currencyType, int neededCurrency) const {
    const auto held = [](const auto& pack) {
        const auto reward = pack->reward.Get();
        return reward.currencies.empty() ? 0 : reward.currencies.front().amount;
    };
    auto packs = shop.GetProductsByType(currencyType);
    // Smallest first, so the first pack that suffices is the least one: of 500, 100 and 250, a
    // need of 120 picks 250.
    std::ranges::stable_sort(packs, {}, held);
    const auto enough = std::ranges::find_if(packs, [&](const auto& pack) { return held(pack) >= neededCurrency; });
    return enough == packs.end() ? nullptr : *enough;
}
