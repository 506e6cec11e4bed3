// The live cells of an auction: what it costs, and how the auction stands for the manager. They follow their
// listing only while somebody looks at them.
#pragma once

#include "AuctionDeals.h"
#include "CountdownTimer.h"
#include "helpers/MonetaryFormatter.h"

struct AuctionCellServices {
    AuctionDeals& deals;
    const UserState& user;
    const MonetaryFormatter& money;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
};

class AuctionCell : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    // Bindings of what isn't seen rest.
    const Reactive<bool>& IsSeen() const { return seen; }
    // A row on screen looks at it, or the cover does; each gives it up again.
    void Enter();
    void Exit();

protected:
    AuctionCell(std::shared_ptr<AuctionListing> listing, const AuctionCellServices& services)
        : listing(std::move(listing)), services(services) {}
    virtual void Follow() {}
    virtual void Rest() {}
    bool HasBid() const;
    bool Leads() const { return listing->IsUserHighestBidder(services.user.GetUserId()); }
    QString Money(qint64 amount) const;

    const std::shared_ptr<AuctionListing> listing;
    const AuctionCellServices& services;

private:
    int watchers = 0;
    Reactive<bool> seen;
};

// For a PriceCell.
class TransfersValueCell : public AuctionCell {
    Q_OBJECT
    QML_ANONYMOUS
    SHOWN(QString, cash)
    SHOWN(QString, gold)
    SHOWN(bool, win)
    SHOWN(bool, lose)

public:
    TransfersValueCell(std::shared_ptr<AuctionListing> listing, const AuctionCellServices& services);
    // What the next bid costs or, after the end, the highest one was. Below 0 where the server names no price.
    qint64 Cash() const;
    qint64 Credits() const;
};

// For a BidCell.
class TransfersStatusCell : public AuctionCell {
    Q_OBJECT
    QML_ANONYMOUS

public:
    enum Status {
        None,
        CanCancel,
        Winning,
        Losing,
        ActiveWithBids,
        ActiveNoUserBids,
        ActiveNoBids,
        Won,
        Lost,
        EndedSold,
        EndedNotSold
    };
    Q_ENUM(Status)

private:
    SHOWN(Status, status)
    SHOWN(QString, remaining)
    SHOWN(bool, hurry)           // the last minute
    SHOWN(QString, word)         // how it stands for him
    SHOWN(QStringList, actions)  // that he has, each by the key of its name
    SHOWN(QString, claimText)
    SHOWN(bool, busy)

public:
    TransfersStatusCell(std::shared_ptr<AuctionListing> listing, const AuctionCellServices& services);
    Status GetStatus() const;
    bool IsSeller() const { return listing->IsUserSeller(services.user.GetUserId()); }
    Q_INVOKABLE void press(const QString& action);

private:
    void Follow() override;
    void Rest() override;
    const char* WordKey() const;
    QStringList Actions() const;

    Reactive<bool> isOver;  // by the clock
    CountdownTimer timer;
    Subscriptions following;
};
