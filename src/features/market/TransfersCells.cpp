/*
 * Works out what the cells of an auction show: its price, how the manager stands in it and what he
 * can do. Enter and Exit count the watchers, and the first and last of them start and end the
 * following of the listing. In the status cell, the word and the bid action build on status, while
 * press hands the chosen action to the deals. An auction can be over in two ways: the listing says
 * so in HasEnded, or the clock does in isOver.
 */
#include "TransfersCells.h"

static constexpr int lastMinute = 60;

// Needs one Exit for each call. A second watcher only raises the count to 2; Follow has run before
// seen turns true.
void AuctionCell::Enter() {
    if (++watchers > 1) return;
    Follow();
    seen = true;
}

void AuctionCell::Exit() {
    if (--watchers > 0) return;
    seen = false;
    Rest();
}

// Looks through the whole history, so a bid that has been topped still counts.
bool AuctionCell::HasBid() const {
    const QString id = services.user.GetUserId();
    return std::ranges::any_of(listing->BidHistory, [&](const auto& bid) { return bid->UserId.Get() == id; });
}

// What the server doesn't price isn't shown.
QString AuctionCell::Money(qint64 amount) const {
    // An amount of 0 is still a price and gets a text.
    return amount < 0 ? QString() : services.money.GetAmountText(double(amount));
}

TransfersValueCell::TransfersValueCell(std::shared_ptr<AuctionListing> of, const AuctionCellServices& services)
    : AuctionCell(std::move(of), services) {
    cash.setBinding([this] { return Money(Cash()); });
    gold.setBinding([this] { return Credits() < 0 ? QString() : QString::number(Credits()); });
    win.setBinding([this] { return Leads(); });
    // Whoever never bid neither wins nor loses.
    lose.setBinding([this] { return HasBid() && !Leads(); });
}

// With a highest bid of 500 and a next one of 550, this gives 550 while the auction runs and 500
// once it has ended. Ended without a bid, it stays at the next bid's price.
qint64 TransfersValueCell::Cash() const {
    const auto highest = listing->CurrentBid.Get();
    return listing->HasEnded && highest ? highest->BidAmountCash : listing->NextBidAmountCash;
}
qint64 TransfersValueCell::Credits() const {
    const auto highest = listing->CurrentBid.Get();
    return listing->HasEnded && highest ? highest->BidAmountCredits : listing->NextBidAmountCredits;
}

TransfersStatusCell::TransfersStatusCell(std::shared_ptr<AuctionListing> of, const AuctionCellServices& services)
    : AuctionCell(std::move(of), services), timer(services.loop, services.clock, services.texts) {
    timer.countsMinutes = true;
    status.setBinding([this] { return GetStatus(); });
    remaining.setBinding([this] {
        // Without this->, the name would mean the constructor's parameter, which the lambda
        // doesn't capture.
        if (listing->HasEnded || isOver) return this->services.texts.LocalizeAsync("ended");
        return listing->EndTimeSec >= 1 ? timer.digits.value() : QString();
    });
    hurry.setBinding([this] {
        // An end that isn't known leaves remaining empty and so never hurries; 59 seconds do, 60
        // don't.
        return !listing->HasEnded && !isOver && !remaining.value().isEmpty() &&
               timer.CountdownRemainingSeconds() < lastMinute;
    });
    word.setBinding([this] {
        const char* key = WordKey();
        return key ? this->services.texts.LocalizeAsync(key) : QString();
    });
    actions.setBinding([this] { return Actions(); });
    claimText.setBinding([this] {
        const auto highest = listing->CurrentBid.Get();
        const QString price = IsSeller() && highest ? Money(highest->BidAmountCash) : QString();
        return price.isEmpty() ? this->services.texts.LocalizeAsync("claim")
                               : this->services.texts.LocalizeAsync("claim-item", "amountOrIcon", price);
    });
    busy.setBinding([this] { return this->services.deals.IsBusy(*listing); });
}

void TransfersStatusCell::Follow() {
    following += timer.OnCountdownFinished.Subscribe([this] { isOver = true; });
    // A new end replaces the old countdown. If it is moved ahead of the clock again, isOver goes
    // back to false; below 1 there is no end to count to, and the timer stays paused.
    following += listing->EndTimeSec.Subscribe([this](qint64 end) {
        isOver = end >= 1 && FromUnixSeconds(end) <= services.clock.Now();
        timer.Pause();
        if (end < 1 || isOver) return;
        timer.StartCountdown(FromUnixSeconds(end));
        timer.SetTimer(timer.CountdownRemainingSeconds());
    });
}

void TransfersStatusCell::Rest() {
    following.Clear();
    timer.Pause();
}

// The order decides: an ended auction is never CanCancel, and one that can be cancelled is
// CanCancel even with bids.
TransfersStatusCell::Status TransfersStatusCell::GetStatus() const {
    const bool hasBid = HasBid(), hasBids = listing->HasBids();
    if (listing->HasEnded) return hasBid ? Leads() ? Won : Lost : hasBids ? EndedSold : EndedNotSold;
    if (listing->CanCancel) return CanCancel;
    return hasBid ? Leads() ? Winning : Losing : hasBids ? ActiveWithBids : ActiveNoBids;
}

const char* TransfersStatusCell::WordKey() const {
    switch (status) {
        case Winning:
            return "winning";
        case Losing:
            return "losing";
        case Won:
            return "auction-yours";
        case Lost:
            return "lost";
        case ActiveWithBids:
            return IsSeller() ? "auction-has-bids" : nullptr;
        case EndedSold:
            return "sold";
        case EndedNotSold:
            return "auction-no-bids";
        default:
            return nullptr;
    }
}

// Claiming comes before the check of the clock, since it is still offered when the time is up. A
// seller without bids gets recall and relist instead.
QStringList TransfersStatusCell::Actions() const {
    if (listing->CanClaim)
        return IsSeller() && !listing->HasBids() ? QStringList{"recall", "relist"} : QStringList{"claim"};
    if (isOver) return {};
    if (listing->CanCancel) return {"withdraw"};
    if (listing->CanBid) return {status == Losing ? "bid-again" : "bid"};
    return {};
}

// Whatever isn't named above the last line becomes a bid, as "bid" and "bid-again" do. A new
// action needs its own branch before it.
void TransfersStatusCell::press(const QString& action) {
    const auto place = AuctionDeals::Place::Table;
    if (action == "claim" || action == "recall") return services.deals.Claim(listing, place);
    if (action == "relist") return services.deals.Relist(listing, place);
    if (action == "withdraw") return services.deals.Cancel(listing, place);
    services.deals.Bid(listing);
}
