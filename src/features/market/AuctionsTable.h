// The auctions that concern the manager, and others that run, in a table that lives: bids arrive, times run out, and
// what is over leaves.
//
// A view model that registers Scoped<AuctionsTable> takes one and hands it to its page, an AuctionsView:
//
//   auctions.CreateAsync({.ShowActive = false, .ShowCreated = true}).Detach();
#pragma once

#include "AuctionCover.h"
#include "Fetching.h"
#include "PlayerCells.h"
#include "Table.h"
#include "market/AuctionMessages.h"
#include "market/AuctionState.h"
#include "one_at_a_time.h"

class AuctionsTable : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(Table, table)
    SHOWN_PART(Fetching, fetching)
    SHOWN_PART(AuctionCover, cover)
    SHOWN(QStringList, columns)  // their names

public:
    enum class Column { Pos, Nat, Name, Rat, Age, Value, Bids, Status, Potential, Face };
    Q_ENUM(Column)

    struct SetupParams {
        std::vector<Column> Columns = {Column::Nat, Column::Name,      Column::Age,   Column::Pos,
                                       Column::Rat, Column::Potential, Column::Value, Column::Status};
        bool ShowBids = false, ShowActive = true, ShowCreated = false;
    };

    AuctionsTable(AuctionState& state, IAuctionsRepository& auctions, const Broker<BidReceivedEvent>& bidReceived,
                  const PlayerState& players, IPlayerRepository& playerRepository, const UserState& user, Looks& looks,
                  PlayerCells& cells, const AuctionCellServices& services, Navigator& navigator);

    // Once for each view. It takes until the list is there, and nobody has to wait for that.
    Task<> CreateAsync(SetupParams params);
    // At every showing of the view, and at its end.
    void Enter();
    void Exit();
    void UpdateVisible() { table.UpdateVisible(); }

    Q_INVOKABLE void openCover();

private:
    using Listings = AuctionState::Listings;
    using Sections = std::array<Listings, 3>;  // the manager's own, those he bid on, and others
    using Row = std::shared_ptr<AuctionRow>;

    Task<> Load();
    Task<> List();
    void Subscribe();
    Sections Chosen() const;
    Task<> Rebuild();
    Task<> Build();
    Row MakeRow(const std::shared_ptr<AuctionListing>& listing);
    TableCellData Cell(Column column, AuctionRow& row) const;
    QString Title(Column column) const;
    void ShowBid(const QString& listingId);
    void Open(std::shared_ptr<AuctionListing> listing);
    Task<> KeepFresh();

    AuctionState& state;
    IAuctionsRepository& auctions;
    const Broker<BidReceivedEvent>& bidReceived;
    const PlayerState& players;
    IPlayerRepository& playerRepository;
    const UserState& user;
    PlayerCells& cells;
    const AuctionCellServices& services;
    Navigator& navigator;
    SetupParams setupParams;
    std::map<QString, Row> rows;  // by the listing's id
    Table table;
    AuctionCover cover;
    Reactive<Sections> sections;
    Turns builds;
    bool skipEnter = true;
    Subscriptions events, disposables;
    TaskBag following;
    Fetching fetching{"The auctions", [this] { return Load(); }};
};
