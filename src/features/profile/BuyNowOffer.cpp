/*
 * Shows what a player costs at a fixed price and buys him. Initialise has to come first: it looks
 * up the listing, sets known and binds the texts. Buy sends the prices of that listing, and
 * reports the purchase only if the player is owned afterwards.
 */
#include "BuyNowOffer.h"

#include "economy/MoneyReports.h"
#include "helpers/HelperNumbers.h"
#include "one_at_a_time.h"

using GWDConstants::CurrencyType;

// A new player signs until the end of his first season.
static constexpr int seasonsSigned = 1;

BuyNowOffer::BuyNowOffer(IBuyNowRepository& buyNow, const UserState& user, IAnalyticsHandler& analytics,
                         const MonetaryFormatter& money, ILocalizer& texts)
    : buyNow(buyNow), analytics(analytics), money(money), texts(texts) {
    // What the manager owns doesn't depend on a listing, so it is bound once and not in
    // Initialise.
    ownCash.setBinding([&money, &user] { return money.GetAmountText(user.GetCurrencyAmount(CurrencyType::cash)); });
    ownCredits.setBinding([&user] { return GroupedText(user.GetCurrencyAmount(CurrencyType::credits)); });
}

void BuyNowOffer::Initialise(const QString& listingId, std::shared_ptr<Player> of) {
    const auto found = buyNow.GetListingByID(listingId);
    known = found != nullptr;
    // The former listing and its texts stay in place; known alone tells that the offer is gone.
    if (!found) return;
    // Buy passes the id of the listing that is replaced here, so listingId shouldn't be read from
    // here on.
    listing = found;
    player = of;
    name = player->Surname;
    salary.setBinding([this] { return player->Contract ? money.GetAmountText(player->Contract->Wage) : QString("-"); });
    length.setBinding([this] { return texts.LocalizeAsync("contract-number-seasons", "Number", seasonsSigned); });
    value.setBinding([this] { return money.GetAmountText(listing->Value); });
    cash.setBinding([this] { return money.GetAmountText(double(listing->FreeCurrencyPrice)); });
    credits = QString::number(listing->PremiumCurrencyPrice);
    owned.setBinding([this] { return listing->Status == BuyNowStatus::Owned; });
}

// The repository says by itself what was missing.
Task<> BuyNowOffer::Buy() {
    if (busy || !known || owned) co_return;
    const Raised flag(busy);
    // Taken before the request, so the report below names the prices that were sent.
    const int creditsCost = HelperInt::Narrow(listing->PremiumCurrencyPrice),
              cashCost = HelperInt::Narrow(listing->FreeCurrencyPrice);
    co_await buyNow.BuyPlayer(listing->ListingID, creditsCost, cashCost);
    // Looks the listing up again, which renews known and the texts.
    if (!owned) co_return Initialise(listing->ListingID, player);  // another manager may have been quicker
    LogInGamePurchase(analytics, "Buy BuyNow Player", cashCost, creditsCost, "PlayerProfile_TransfersTab",
                      "purchaseName");
}
