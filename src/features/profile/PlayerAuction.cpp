/*
 * Shows one auction to the manager who looks at it: how it stands for him, the prices, the bids
 * and what he may do. Initialise binds all this to a listing, and FindStage is at its centre,
 * since runs, news and the claim text follow from the stage. The list of bids is built by
 * ShowBids, and again when their number changes; the names of other bidders are filled in later by
 * FindManager.
 */
#include "PlayerAuction.h"

#include "log.h"
#include "numbers.h"

using GWDConstants::CurrencyType;

PlayerAuction::PlayerAuction(AuctionDeals& deals, const UserState& user, IClubRepository& clubs, Looks& looks,
                             const MonetaryFormatter& money, ILocalizer& texts, MainLoop& loop, const Clock& clock)
    : deals(deals), user(user), clubs(clubs), looks(looks), money(money), texts(texts), timer(loop, clock, texts) {
    ownCash.setBinding([this] { return Money(this->user.GetCurrencyAmount(CurrencyType::cash)); });
    ownCredits.setBinding([this] { return GroupedText(this->user.GetCurrencyAmount(CurrencyType::credits)); });
}

QString PlayerAuction::Money(qint64 amount) const {
    // A negative amount gives an empty text, while 0 is still written out.
    return amount < 0 ? QString() : money.GetAmountText(double(amount));
}

void PlayerAuction::Initialise(std::shared_ptr<AuctionListing> shown, std::shared_ptr<Player> player) {
    // Comes first, so that nothing bound to a former listing goes on beside the new one.
    Dispose();
    listing = std::move(shown);
    busy.setBinding([this] { return deals.IsBusy(*listing); });
    stage.setBinding([this] { return FindStage(); });
    runs.setBinding([this] { return stage == Open || stage == Leading || stage == Outbid || stage == Own; });
    counts.setBinding([this] { return runs && listing->EndTimeSec >= 1; });
    news.setBinding([this] {
        // The key is made from the stage's name: Outbid gives player-profile-auction-outbid. A new
        // or renamed stage therefore needs a text to match.
        return texts.LocalizeAsync("player-profile-auction-" +
                                   QString(QMetaEnum::fromType<Stage>().key(stage)).toLower());
    });
    price.setBinding([this] {
        const auto highest = listing->CurrentBid.Get();
        return highest ? Money(highest->BidAmountCash) : QString();
    });
    nextCash.setBinding([this] { return Money(listing->NextBidAmountCash); });
    nextCredits.setBinding([this] {
        const qint64 credits = listing->NextBidAmountCredits;
        return credits < 0 ? QString() : GroupedText(double(credits));
    });
    canBid.setBinding([this] { return runs && listing->CanBid; });
    canClaim.setBinding([this] { return listing->CanClaim.Get(); });
    canCancel.setBinding([this] { return runs && listing->CanCancel; });
    canRelist.setBinding([this] { return listing->CanClaim && stage == Unsold; });
    claimText.setBinding([this, player] {
        const QString name = player->Surname;
        if (stage == Unsold) return texts.LocalizeAsync("player-profile-transfers-recall", "sprite", name);
        return texts.LocalizeAsync("claim-item", "amountOrIcon", stage == Sold ? price.value() : name);
    });
    CreateSubscription(listing->EndTimeSec, [this](qint64 end) {
        // An end below 1 starts no countdown, and counts is false for it too.
        if (end >= 1) timer.StartCountdown(FromUnixSeconds(end));
    });
    // For the bids that are already there; the observer below only tells of changes.
    ShowBids();
    disposables += listing->BidHistory.ObserveCountChanged([this](int) {
        Log.Debug("#### PlayerProfile_TransfersTabViewModel: BidReceivedEvent!");
        ShowBids();
        emit bidCame();
    });
}

// After the end it matters first whether there were bids, before it the manager's own part.
// Someone who has bid but doesn't lead is Outbid while the auction runs and Lost afterwards;
// someone who never bid is Open, and then Lost, or Unwanted if nobody bid.
PlayerAuction::Stage PlayerAuction::FindStage() const {
    const QString id = user.GetUserId();
    const bool isSeller = listing->IsUserSeller(id), leads = listing->IsUserHighestBidder(id);
    if (listing->HasEnded) {
        if (!listing->HasBids()) return isSeller ? Unsold : Unwanted;
        return leads ? Won : isSeller ? Sold : Lost;
    }
    if (isSeller) return Own;
    const auto isOurs = [&](const auto& bid) { return bid->UserId.Get() == id; };
    // Leading is asked first, because the leader's own bid may be in the history too and would
    // then read as Outbid.
    return leads ? Leading : std::ranges::any_of(listing->BidHistory, isOurs) ? Outbid : Open;
}

// The highest first: by credits, then by cash.
void PlayerAuction::ShowBids() {
    auto sorted = listing->BidHistory.list();
    // A bid of 5 credits and 100 cash stands before one of 3 credits and 900 cash. Equal bids keep
    // the order of the history.
    std::ranges::stable_sort(sorted, std::greater(), [](const auto& bid) {
        return std::pair(bid->BidAmountCredits.Get(), bid->BidAmountCash.Get());
    });
    bids.Show(sorted, [this](const auto& bid) { return MakeEntry(bid); });
}

std::shared_ptr<ProfileAuctionBidEntry> PlayerAuction::MakeEntry(const std::shared_ptr<Bid>& bid) {
    const auto entry = std::make_shared<ProfileAuctionBidEntry>(bid);
    entry->mine = bid->UserId.Get() == user.GetUserId();
    entry->club.setBinding([this, bid] { return looks.Club(bid->UserId); });
    entry->cashCost = Money(bid->BidAmountCash);
    entry->coinCost = bid->BidAmountCredits < 0 ? QString() : QString::number(bid->BidAmountCredits);
    // His own name is at hand; another's has to be asked for, and the entry is shown without it
    // until then.
    if (entry->mine)
        entry->managerName.setBinding([this] { return user.GetCurrentUser()->name.Get(); });
    else
        FindManager(entry).Detach();
    return entry;
}

// The entry is held by value, so it can still be filled when the list has let go of it.
Task<> PlayerAuction::FindManager(std::shared_ptr<ProfileAuctionBidEntry> entry) {
    QString name;
    try {
        name = co_await clubs.GetManagerName(entry->subject->UserId);
    } catch (const std::runtime_error&) {
        // Nobody can say who it is.
    }
    // After a runtime_error the name is still empty, so a failed request and an empty answer end
    // in the same text.
    entry->managerName = name.isEmpty() ? texts.LocalizeAsync("player-profile-transfers-unknown-user") : name;
}
