/*
 * Brings three kinds of listing to one set of terms, from which the texts for cash, gold and
 * saving are made. The listing itself stays in subject, where the binding of owned looks it up
 * again.
 */
#include "FixedOffer.h"

#include "SigningDeals.h"
#include "helpers/MonetaryFormatter.h"
#include "numbers.h"

namespace {

struct TermsOf {
    FixedOffer::Terms operator()(const std::shared_ptr<BuyNowListing>& of) const {
        return {of->ListingID,         of->PlayerDataId, of->InceptionType, of->PremiumCurrencyPrice,
                of->FreeCurrencyPrice, of->Value};
    }
    // No player id, cash or value is taken from a spotlight listing, so it shows neither cash nor
    // a saving.
    FixedOffer::Terms operator()(const std::shared_ptr<SpotlightListing>& of) const {
        return {of->ListingID, 0, of->InceptionType, of->PremiumCurrencyPrice, 0, 0};
    }
    // A scouted player costs what he is worth.
    FixedOffer::Terms operator()(const std::shared_ptr<ScoutingResult>& of) const {
        return {of->ListingID, of->PlayerDataID, of->InceptionType, of->PurchasePriceCredits, of->Value, of->Value};
    }
};

struct HasSigned {
    bool operator()(const std::shared_ptr<ScoutingResult>& of) const { return of->Purchased; }
    bool operator()(const auto& of) const { return of->Status == BuyNowStatus::Owned; }
};

}  // namespace

// Terms are read from subject and underValue from terms, so the members must stay declared in this
// order.
FixedOffer::FixedOffer(Listing listing, SigningDeals& deals, const MonetaryFormatter& money)
    : subject(std::move(listing)),
      terms(std::visit(TermsOf(), subject)),
      underValue(terms.value > 0 ? std::max(0.0, 1 - double(terms.cash) / double(terms.value)) : 0),
      deals(deals) {
    if (terms.cash > 0) cash.setBinding([this, &money] { return money.GetAmountText(double(terms.cash)); });
    if (terms.credits > 0) gold = GroupedText(double(terms.credits));
    // Not from the share, in which 20% is a hair less.
    const qint64 percent = terms.value > 0 ? 100 * (terms.value - terms.cash) / terms.value : 0;
    // Cash 62 for a value of 100 gives "38%"; cash above the value gives a negative number and no
    // text.
    if (percent > 0) saving = QString("%1%").arg(percent);
    owned.setBinding([this] { return std::visit(HasSigned(), subject); });
}

// Works only for an offer owned by a shared_ptr, else shared_from_this throws.
void FixedOffer::buy() { deals.Buy(shared_from_this()).Detach(); }
