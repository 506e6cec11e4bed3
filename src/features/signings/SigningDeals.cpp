/*
 * Signs a player from any of the three kinds of offer and reports the signing to analytics. Buy
 * guards the offer against a second purchase, Send picks the repository by the kind of listing and
 * reduces its answer to a bool, and Report describes the result. The kind held in the offer's
 * subject drives both Send and Report, so a new kind has to be handled in both.
 */
#include "SigningDeals.h"

#include "economy/MoneyReports.h"
#include "helpers/HelperNumbers.h"
#include "log.h"
#include "one_at_a_time.h"

using HelperInt::Narrow;

Task<> SigningDeals::Buy(std::shared_ptr<FixedOffer> offer) {
    // Nothing is awaited between this check and raising the flag, so a second call on the same
    // thread finds the offer busy.
    if (offer->busy || offer->owned) co_return;
    const Raised flag(offer->busy);
    // The list may have been renewed meanwhile: then nothing marks this offer any more.
    const bool isSigned = co_await Send(*offer);
    // An offer that became owned while Send was waiting is reported too, even if the answer was
    // false.
    if (isSigned || offer->owned) Report(*offer);
}

// A null player means that nobody was signed. The task is taken by value so that it lives in this
// coroutine's frame while it is awaited.
static Task<bool> IsSomebody(Task<std::shared_ptr<Player>> bought) { co_return co_await std::move(bought) != nullptr; }

Task<bool> SigningDeals::Send(const FixedOffer& offer) {
    const auto& [id, dataId, card, credits, cash, value] = offer.terms;
    if (std::holds_alternative<std::shared_ptr<BuyNowListing>>(offer.subject)) {
        Log.Debug("Buy Now Button Clicked: " + id + ", Cash=" + offer.cash + ", Credits=" + offer.gold);
        return IsSomebody(buyNow.BuyPlayer(id, Narrow(credits), Narrow(cash)));
    }
    if (std::holds_alternative<std::shared_ptr<SpotlightListing>>(offer.subject))
        return IsSomebody(spotlight.BuyPlayer(id, Narrow(credits)));
    // Cash comes before credits here, while the buy-now call takes credits first. The spotlight
    // call takes credits alone.
    return scouting.PurchaseScoutedPlayer(id, Narrow(cash), Narrow(credits));
}

void SigningDeals::Report(const FixedOffer& offer) {
    struct Place {
        const char *purchase, *source, *placement;
    };
    // In the order of the listing's kinds.
    static constexpr Place places[] = {{"Buy BuyNow Player", "BuyNow", "TransfersScreen_BuyNow"},
                                       {"Buy Spotlight Player", "Spotlight", "TransfersScreen_Spotlight"},
                                       {"Buy Scouting Player", "ScoutingScreen_Report", "ScoutingScreen_Report"}};
    // The variant's index picks the row, so a kind without a row would read past the array.
    const auto& [purchase, source, placement] = places[offer.subject.index()];
    const auto& terms = offer.terms;
    LogInGamePurchase(analytics, purchase, terms.cash, terms.credits, placement);
    EventParameters signing{{"source", source}};
    if (std::holds_alternative<std::shared_ptr<SpotlightListing>>(offer.subject)) {
        // Spotlight signings send both amounts as text, the other kinds as numbers.
        signing.Set("goldValue", QString::number(terms.credits));
        signing.Set("cashValue", QString::number(terms.cash));
        signing.Set("placement", placement);
    } else {
        const bool isScouted = std::holds_alternative<std::shared_ptr<ScoutingResult>>(offer.subject);
        // A scouted player's listing id goes out as "player_id", and his event carries no
        // placement.
        signing.Set(isScouted ? "player_id" : "listing_id", terms.listingId);
        signing.Set("goldValue", terms.credits);
        signing.Set("cashValue", terms.cash);
        if (!isScouted) signing.Set("placement", placement);
    }
    analytics.LogEvent("signPlayer", "", signing);
}
