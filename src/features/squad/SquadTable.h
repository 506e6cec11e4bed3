// The players of a club in a table: sorted, grouped, filtered, and live while they are on screen. Where the screen
// allows it, one row dragged onto another changes the line-up.
//
// A view model that registers Transient<SquadTable> takes one and hands it to its page:
//
//   Task<> OnCreated() { return squad.CreateAsync({.Columns = {SquadColumn::Name, SquadColumn::Rat}}); }
#pragma once

#include "Fetching.h"
#include "Navigator.h"
#include "PlayerCells.h"
#include "Table.h"
#include "core/GWDConstants.h"
#include "helpers/MonetaryFormatter.h"
#include "market/AuctionState.h"
#include "messages/ClubMessages.h"
#include "parameters/SquadParams.h"

class SquadTable : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(Table, table)
    SHOWN_PART(Fetching, fetching)
    SHOWN(QStringList, columns)  // their names

public:
    enum class SquadColumn {
        Pos,
        Nat,
        Name,
        Rat,
        Sts,
        Age,
        Con,
        Mor,
        Value,
        Wage,
        Apps,
        AvgP,
        Gs,
        Asst,
        Mom,
        Yc,
        Rc,
        Contract,
        Tck,
        Mrk,
        Hdi,
        Pas,
        Cro,
        Dri,
        Fin,
        Pac,
        Potential
    };
    Q_ENUM(SquadColumn)

    struct SetupParams {
        std::vector<SquadColumn> Columns = {SquadColumn::Pos,      SquadColumn::Sts,  SquadColumn::Name,
                                            SquadColumn::Nat,      SquadColumn::Rat,  SquadColumn::Potential,
                                            SquadColumn::Age,      SquadColumn::Con,  SquadColumn::Mor,
                                            SquadColumn::Contract, SquadColumn::Wage, SquadColumn::Value};
        bool DragAndDrop = false;
        bool SeparatorAfterStartupPlayers = false, SeparatorAfterSubsPlayers = false;
        bool ShowSubs = true, ShowReserves = true;
        QString ClubIDOverride = {};                     // the player's own club without one
        std::function<void(int playerId)> OnPress = {};  // instead of opening his profile
    };

    SquadTable(IClubRepository& clubRepository, IPlayerRepository& playerRepository, ClubState& clubs,
               PlayerState& players, AuctionState& auctions, PlayerCells& cells, Navigator& navigator,
               ILocalizer& texts, const MonetaryFormatter& money, const Clock& clock,
               const Broker<UsersClubMatchCompleted>& matchCompleted);

    // Once for each view. Nobody has to wait for it.
    Task<> CreateAsync(SetupParams params);
    // At every showing of the view, and at its end.
    void Enter();
    void Exit();
    // In place of Enter, for a view that may turn to another club.
    void UpdateClubID(const QString& clubID);

    void SetFilter(const SquadFilterParams& params);
    const SquadFilterParams& Filter() const { return filter; }
    void UpdateVisible() { table.UpdateVisible(); }
    // Tells the player what is wrong with the line-up, if anything.
    bool ValidateLineup();
    void JumpTo(int playerId);

    std::shared_ptr<ClubData> UsersClub;
    Events<> OnInitComplete;

private:
    Task<> Load();
    void Build();
    void Regroup();
    Task<> RefreshSeasons();
    TableRows Rows() const;
    void Subscribe();
    void AddRows(TableRows& rows, const std::vector<int>& ids) const;
    bool IsSoldAndDone(const Player& player) const;
    TableCellData Cell(SquadColumn column, const Player& player) const;
    TableCellData Season(SquadColumn column, const Player& player) const;
    QString Title(SquadColumn column) const;
    void Follow(TableRow& row);
    void Hide();
    void Drop(const TableRowData& carried, const TableRowData& target);
    Task<> Swap(int carried, int target);

    IClubRepository& clubRepository;
    IPlayerRepository& playerRepository;
    ClubState& clubs;
    PlayerState& players;
    AuctionState& auctions;
    PlayerCells& cells;
    Navigator& navigator;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    const Clock& clock;
    const Broker<UsersClubMatchCompleted>& matchCompleted;
    Table table;
    SetupParams setupParams;
    SquadFilterParams filter;
    Subscriptions events, disposables;
    Reactive<std::vector<int>> members;  // the line-up, then everybody
    Reactive<bool> swapping, refreshing;
    bool skipEnter = true;
    Fetching fetching{"The squad", [this] { return Load(); }};
};
