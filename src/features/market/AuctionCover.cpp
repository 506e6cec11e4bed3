/*
 * Picks the most pressing auction out of a set of rows and mirrors it in the properties of one
 * cover. Choose sets a binding that ranks the rows, and when its result changes, Show points the
 * cover's own bindings at the new row. The row on the cover is kept entered, so each Enter needs
 * its Exit: Show leaves the row before, and the destructor the last one. Presses are passed on to
 * the status cell of that row.
 */
#include "AuctionCover.h"

// He was outbid, something waits to be claimed, or it simply ends next.
static std::pair<int, qint64> UrgencyOf(const AuctionRow& row) {
    const auto& listing = *row.listing;
    // The lowest rank wins. HasEnded is asked first, so an auction that is over gets 1 or 3 and
    // never the 0 of one where he is outbid.
    const int rank = listing.HasEnded                                        ? listing.CanClaim ? 1 : 3
                     : row.status.GetStatus() == TransfersStatusCell::Losing ? 0
                                                                             : 2;
    // Pairs compare by rank first: an outbid auction with an hour left, rank 0, goes before an
    // open one with a minute left, rank 2. The end time decides only between equal ranks.
    return {rank, listing.EndTimeSec};
}

void AuctionCover::Choose(std::vector<std::shared_ptr<AuctionRow>> among) {
    choice = nullptr;
    // The binding owns the rows, so they live as long as it may read them. An empty set gives
    // nullptr, which clears the cover.
    urgent.setBinding([among = std::move(among)] {
        const auto first = std::ranges::min_element(among, {}, [](const auto& row) { return UrgencyOf(*row); });
        return first == among.end() ? nullptr : *first;
    });
    choice = urgent.Subscribe([this](const auto& next) { Show(next); });
}

void AuctionCover::Show(std::shared_ptr<AuctionRow> next) {
    // A rebuilt table may choose the same row again. Leaving here keeps its bindings and doesn't
    // restart the wait in press.
    if (next == row) return;
    const auto last = std::exchange(row, std::move(next));
    if (row) row->Enter();
    since = services.loop.Time();
    // Each holds the row that it reads.
    player.setBinding([this, of = row] {
        QVariantMap he = of ? looks.Picture(*of->player) : QVariantMap();
        auto marks = he["marks"].toStringList();
        marks.removeOne("gavel");  // as everybody here
        he["marks"] = marks;
        return he;
    });
    head.setBinding([this, of = row] { return of ? Head(*of) : QString(); });
    figure.setBinding([this, of = row] { return of ? Figure(*of) : QString(); });
    rival.setBinding([this, of = row] {
        const auto leader = of ? of->listing->CurrentBid.Get() : nullptr;
        return leader && of->status.status == TransfersStatusCell::Losing ? looks.Club(leader->UserId) : QVariantMap();
    });
    hurry.setBinding([of = row] { return of && of->status.hurry; });
    // Both prices go blank at the end, because Figure then shows the cash value in place of the
    // time.
    cash.setBinding([of = row] { return of && !of->listing->HasEnded ? of->value.cash.value() : QString(); });
    gold.setBinding([of = row] { return of && !of->listing->HasEnded ? of->value.gold.value() : QString(); });
    actions.setBinding([of = row] { return of ? of->status.actions.value() : QStringList(); });
    claimText.setBinding([of = row] { return of ? of->status.claimText.value() : QString(); });
    busy.setBinding([of = row] { return of && of->status.busy; });
    // Only now, when the bindings above have moved to the new row, is the old one left.
    if (last) last->Exit();
}

// How long it still runs, or what it came to.
QString AuctionCover::Figure(const AuctionRow& of) const {
    return of.listing->HasEnded ? of.value.cash : of.status.remaining;
}

QString AuctionCover::Head(const AuctionRow& of) const {
    using enum TransfersStatusCell::Status;
    static const QHash<TransfersStatusCell::Status, QString> keys{
        {Losing, "auction-outbid-by"},         {Winning, "auction-you-lead"},
        {Won, "player-profile-auction-won"},   {EndedSold, "player-profile-auction-sold"},
        {Lost, "player-profile-auction-lost"}, {EndedNotSold, "player-profile-auction-unsold"}};
    return services.texts.LocalizeAsync(keys.value(
        of.status.status, of.status.IsSeller() ? "player-profile-auction-own" : "player-profile-auction-open"));
}

void AuctionCover::press(const QString& action) {
    // Just after a switch a press is dropped, as it may have been meant for the auction that stood
    // here before.
    if (row && services.loop.Time() - since > AuctionDeals::reaction) row->status.press(action);
}
