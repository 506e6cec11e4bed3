// Whom the club has bought and sold, as the news of its league tell it.
//
//   Task<> OnCreated() { return moves.CreateAsync({.ShowOut = false, .ShowSoldAtAuction = false}); }
#pragma once

#include "Fetching.h"
#include "Navigator.h"
#include "PlayerCells.h"
#include "Table.h"
#include "helpers/MonetaryFormatter.h"
#include "inbox/INewsFeedRepository.h"
#include "inbox/NewsFeedState.h"
#include "market/AuctionState.h"
#include "market/IAuctionsRepository.h"
#include "one_at_a_time.h"
#include "user/UserState.h"

class TransfersInOutTable : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(Table, table)
    SHOWN_PART(Fetching, fetching)
    SHOWN(QStringList, columns)  // their names
    SHOWN(QVariantMap, player)   // the dearest of them, or whoever moved last where no price is told
    SHOWN(QString, price)        // his
    SHOWN(bool, pricesTold)

public:
    enum class Column { Pos, Nat, Name, Rat, Age, Price, NextBid, Bids, Status, ClubFrom, ClubTo, Arrow, Face };
    Q_ENUM(Column)

    struct SetupParams {
        std::vector<Column> Columns = {Column::Nat, Column::Name,  Column::Age,   Column::Pos,
                                       Column::Rat, Column::Price, Column::Status};
        bool ShowIn = true, ShowOut = true, ShowSoldAtAuction = true;
    };

    TransfersInOutTable(NewsFeedState& news, INewsFeedRepository& newsRepository, const AuctionState& auctions,
                        IAuctionsRepository& auctionsRepository, const PlayerState& players,
                        IPlayerRepository& playerRepository, const UserState& user, Looks& looks, PlayerCells& cells,
                        const MonetaryFormatter& money, Navigator& navigator, ILocalizer& texts);

    // Once for each view. Nobody has to wait for it.
    Task<> CreateAsync(SetupParams params);
    // At every showing of the view, and at its end.
    void Enter();
    void Exit() { skipEnter = false; }
    void UpdateVisible() { table.UpdateVisible(); }

    Q_INVOKABLE void openCover();

private:
    struct Transfer {
        int playerId;
        qint64 value;
        QString from, to;  // clubs; none for a free agent
        const char* status;
        Moment when = noMoment;
    };
    using Transfers = std::vector<Transfer>;
    using Sections = std::array<Transfers, 3>;

    Task<> Load();
    Transfers FromNews(NewsFeedMessageSubType kind) const;
    Transfers FromAuctions() const;
    Task<> Build();
    void Fill(const Sections& sections);
    TableCellData Cell(Column column, const Transfer& transfer, const Player& he, qint64 highest);
    TableCellData Club(const QString& id);
    QString Title(Column column) const;
    void ChooseCover(const std::vector<std::pair<Transfer, std::shared_ptr<Player>>>& all);
    void Open(int playerId);

    const NewsFeedState& news;
    INewsFeedRepository& newsRepository;
    const AuctionState& auctions;
    IAuctionsRepository& auctionsRepository;
    const PlayerState& players;
    IPlayerRepository& playerRepository;
    const UserState& user;
    Looks& looks;
    PlayerCells& cells;
    const MonetaryFormatter& money;
    Navigator& navigator;
    ILocalizer& texts;
    SetupParams setupParams;
    Table table;
    Reactive<std::vector<std::shared_ptr<NewsFeedMessage>>> told;
    int onCover = 0;  // by the player's id
    Turns builds;
    bool skipEnter = true;
    Subscriptions events;
    Fetching fetching{"The transfers", [this] { return Load(); }};
};
