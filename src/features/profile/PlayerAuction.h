// The auction of a player: who bids what, how long it runs, and what the manager can do now.
#pragma once

#include "AuctionDeals.h"
#include "BaseComponentViewModel.h"
#include "CountdownTimer.h"
#include "Looks.h"
#include "Rows.h"
#include "helpers/MonetaryFormatter.h"

// One bid, with the properties of a BidRow.
class ProfileAuctionBidEntry : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to an auction")
    SHOWN(QVariantMap, club)
    SHOWN(QString, managerName)
    SHOWN(QString, cashCost)
    SHOWN(QString, coinCost)
    SHOWN(bool, mine)

public:
    explicit ProfileAuctionBidEntry(std::shared_ptr<Bid> bid) : subject(std::move(bid)) {}
    const std::shared_ptr<Bid> subject;
};

class PlayerAuction : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a tab")

public:
    // For the manager who looks on. The last three are for the seller.
    enum Stage { None, Open, Leading, Outbid, Won, Lost, Unwanted, Own, Sold, Unsold };
    Q_ENUM(Stage)

private:
    SHOWN(Stage, stage)
    SHOWN(QString, news)
    SHOWN(QString, price)  // that it was sold for
    SHOWN(QString, nextCash)
    SHOWN(QString, nextCredits)
    SHOWN(QString, ownCash)
    SHOWN(QString, ownCredits)
    SHOWN(QString, claimText)
    SHOWN(bool, canBid)
    SHOWN(bool, canClaim)
    SHOWN(bool, canCancel)
    SHOWN(bool, canRelist)
    SHOWN(bool, busy)
    SHOWN(bool, runs)
    SHOWN(bool, counts)  // down to a known end
    SHOWN_ROWS(ProfileAuctionBidEntry, bids)
    SHOWN_PART(CountdownTimer, timer)

public:
    PlayerAuction(AuctionDeals& deals, const UserState& user, IClubRepository& clubs, Looks& looks,
                  const MonetaryFormatter& money, ILocalizer& texts, MainLoop& loop, const Clock& clock);

    void Initialise(std::shared_ptr<AuctionListing> shown, std::shared_ptr<Player> player);
    Q_INVOKABLE void bid() { deals.Bid(listing); }
    Q_INVOKABLE void claim() { deals.Claim(listing, AuctionDeals::Place::Profile); }
    Q_INVOKABLE void relist() { deals.Relist(listing, AuctionDeals::Place::Profile); }
    Q_INVOKABLE void cancel() { deals.Cancel(listing, AuctionDeals::Place::Profile); }

signals:
    void bidCame();

private:
    Stage FindStage() const;
    void ShowBids();
    std::shared_ptr<ProfileAuctionBidEntry> MakeEntry(const std::shared_ptr<Bid>& bid);
    Task<> FindManager(std::shared_ptr<ProfileAuctionBidEntry> entry);
    QString Money(qint64 amount) const;

    AuctionDeals& deals;
    const UserState& user;
    IClubRepository& clubs;
    Looks& looks;
    const MonetaryFormatter& money;
    ILocalizer& texts;
    CountdownTimer timer;
    std::shared_ptr<AuctionListing> listing;
};
