/*
 * Fills a sortable table with a club's players and keeps it in step with their records.
 * CreateAsync takes the set-up and starts the fetching; Load gets the club, its squad and its
 * players, subscribes to changes and builds the rows. Build replaces the rows and applies the
 * filter, while Follow binds the cells of a row on screen to its player. Changes of the line-up
 * arrive at Regroup, and a dropped row goes through Drop to Swap, which saves the exchange. Exit
 * ends the subscriptions to the club, and Enter renews them.
 */
#include "SquadTable.h"

#include "PositionHelpers.h"
#include "SquadFilter.h"
#include "helpers/HelperNumbers.h"
#include "log.h"
#include "numbers.h"
#include "one_at_a_time.h"

using Helpers::TacticsUsage;
using UIConstants::ModalViewID;
using Column = SquadTable::SquadColumn;

namespace {

// What keeps him off the pitch, or off the team sheet.
QString MarkOf(const Player& player) {
    // The first that applies wins: an injured player who is also suspended shows the injury, and
    // the auction shows for neither.
    if (player.IsInjured()) return "injury";
    if (player.IsSuspended()) return "suspended";
    return player.ListedAuction ? "gavel" : "";
}

// Who stands in which section, in no order.
std::vector<std::set<QString>> BySection(const TableRows& rows) {
    // One section is there from the start for the rows above the first subheader. The title row is
    // counted in it too, which does no harm as both tables compared have one.
    std::vector<std::set<QString>> sections(1);
    for (const auto& row : rows)
        if (row->isSubHeader)
            sections.emplace_back();
        else
            sections.back().insert(row->id);
    return sections;
}

}  // namespace

SquadTable::SquadTable(IClubRepository& clubRepository, IPlayerRepository& playerRepository, ClubState& clubs,
                       PlayerState& players, AuctionState& auctions, PlayerCells& cells, Navigator& navigator,
                       ILocalizer& texts, const MonetaryFormatter& money, const Clock& clock,
                       const Broker<UsersClubMatchCompleted>& matchCompleted)
    : clubRepository(clubRepository),
      playerRepository(playerRepository),
      clubs(clubs),
      players(players),
      auctions(auctions),
      cells(cells),
      navigator(navigator),
      texts(texts),
      money(money),
      clock(clock),
      matchCompleted(matchCompleted) {
    table.hasHeader = table.isSortable = true;
    // These belong to the table itself and stay through Exit, unlike the subscriptions in
    // disposables.
    events += table.OnRowFilled.Subscribe([this](TableRow& row) { Follow(row); });
    events += table.OnCellPress.Subscribe([this](auto& row, auto&) {
        // A row without an ID has no player to show.
        if (row.id.isEmpty()) return;
        Log.Info(QString("<color=lime>Press on Squad Table Row %1</color>").arg(row.index));
        Log.Info(row.id);
        // A handler from the set-up takes the place of the profile modal.
        if (setupParams.OnPress) return setupParams.OnPress(row.id.toInt());
        this->navigator.ShowModal(ModalViewID::PlayerProfileModal, row.id.toInt()).Detach();
    });
    // A row out of sight is as old as the list: what it was sorted by may have changed.
    events += table.OnHeaderCellPress.Subscribe([this](auto&, auto&) { Build(); });
    events += table.OnCellDrop.Subscribe([this](auto& carried, auto& target) { Drop(carried, target); });
}

Task<> SquadTable::CreateAsync(SetupParams params) {
    // The set-up has to be stored before the fetching starts: Load reads the club from it and Rows
    // the columns.
    setupParams = std::move(params);
    table.DragAndDrop = setupParams.DragAndDrop;
    columns = ColumnNames(setupParams.Columns);
    return fetching.Run();
}

Task<> SquadTable::Load() {
    // No ID means the user's own club. Its ID is written back, so that Load and UpdateClubID have
    // a real one to compare with.
    if (setupParams.ClubIDOverride.isEmpty()) {
        const auto own = clubRepository.GetUsersClub();
        if (!own) throw std::runtime_error("the player has no club");
        setupParams.ClubIDOverride = own->ClubID;
    }
    // A copy, because UpdateClubID may change the override while one of the calls below is
    // awaited. Comparing the two afterwards tells whether this club is still wanted.
    const QString id = setupParams.ClubIDOverride;
    try {
        UsersClub = clubs.GetClubByID(id);
        // A club or squad that is already known isn't fetched again, but its players are asked for
        // on each load.
        if (!UsersClub) UsersClub = co_await clubRepository.Get(id);
        if (!UsersClub->Squad) co_await clubRepository.GetSquad(id, false);
        if (!co_await clubRepository.GetClubsPlayers(id)) throw std::runtime_error("the club's players can't be read");
    } catch (...) {
        // An error counts if the club is still the one wanted; otherwise it is dropped and the
        // next one is loaded. That happens after the handler, because co_await isn't allowed
        // inside one.
        if (setupParams.ClubIDOverride == id) throw;
    }
    // Another club was asked for meanwhile: that one counts.
    if (setupParams.ClubIDOverride != id) co_return co_await Load();
    Subscribe();
    Build();
    Log.Debug("Squad Table Init Complete");
    // Raised last, so that a listener finds the rows in place.
    OnInitComplete.Raise();
}

void SquadTable::Enter() {
    // Exit takes the flag back, so a skip lasts until the table is next left.
    if (skipEnter) return;
    if (!table.IsInit()) return fetching.again();  // it was left while it loaded, or couldn't be fetched
    // Nothing was heard since Exit, so the rows are built anew as well.
    Subscribe();
    Build();
}

void SquadTable::Exit() {
    disposables.Clear();
    skipEnter = false;
}

void SquadTable::UpdateClubID(const QString& clubID) {
    if (setupParams.ClubIDOverride == clubID) {
        Enter();
        if (UsersClub != clubRepository.GetUsersClub()) fetching.again();  // others buy and sell unheard
        return;
    }
    // Set before the fetching is asked for again: a Load still under way sees the new ID when it
    // wakes and starts over with it.
    setupParams.ClubIDOverride = clubID;
    table.Await();
    fetching.again();
}

void SquadTable::Subscribe() {
    // Load, Enter and UpdateClubID can all lead here, and without this a change would be answered
    // twice.
    disposables.Clear();
    // Whoever leaves loses just his row. If nothing else has changed, Regroup then finds equal
    // sections and keeps the order of the rest.
    disposables +=
        UsersClub->AllPlayers.ObserveRemove().Subscribe([this](int, const int& id) { table.RemoveID({id}); });
    // The list puts the line-up before the whole squad, so a change in either is noticed. An ID
    // may be in it twice, which doesn't matter as the list serves as a signal.
    members.setBinding([club = UsersClub] {
        auto ids = club->GetLineupPlayerIDs();
        ids.insert(ids.end(), club->AllPlayers.begin(), club->AllPlayers.end());
        return ids;
    });
    // A squad changes slot by slot: it is looked at when all of them are done.
    disposables += members.Subscribe(
        [this](auto&) { QMetaObject::invokeMethod(this, [this] { Regroup(); }, Qt::QueuedConnection); });
    disposables += matchCompleted.Subscribe([this](const auto&) { RefreshSeasons().Detach(); });
}

// Whoever is still in his section stays where the player has put him.
void SquadTable::Regroup() {
    // Swap moves the rows before it saves, so when the new line-up arrives the sections agree and
    // nothing is rebuilt. A change made elsewhere, such as a substitute who becomes a starter,
    // differs and leads to a new build.
    if (table.IsInit() && BySection(Rows()) != BySection(table.Collection())) Build();
    RefreshSeasons().Detach();
}

// What is known of a season may be older than its last match. Whoever isn't on screen has his place in the order too.
Task<> SquadTable::RefreshSeasons() {
    if (refreshing || !std::ranges::count(setupParams.Columns, Column::Apps))
        co_return;  // once for all slots that change
    // Held while the histories are on their way, so that calls made meanwhile return at once.
    const Raised flag(refreshing);
    std::vector<Task<PlayerHistory>> seasons;
    for (const int id : UsersClub->AllPlayers) seasons.push_back(playerRepository.GetHistory(id));
    co_await All(std::move(seasons));
    // Rows on screen follow their records by themselves; a new build is needed when the table is
    // sorted, as the new figures may change the order.
    if (table.SortedColumn() >= 0) Build();
}

void SquadTable::Build() {
    // The new rows know nothing of the filter, so Hide has to follow.
    table.ChangeCollection(Rows());
    Hide();
}

TableRows SquadTable::Rows() const {
    QStringList titles;
    for (const Column column : setupParams.Columns) titles << Title(column);
    TableRows rows{TableRowData::CreateRow(titles)};
    const auto separate = [&](const char* key) {
        rows.push_back(TableRowData::CreateRow({texts.LocalizeAsync(key)}));
        rows.back()->isSubHeader = true;
    };
    // With either separator the squad is listed as starters, substitutes and reserves, each group
    // sorted by itself. With neither it is one list of all players, and ShowSubs and ShowReserves
    // have no effect.
    if (setupParams.SeparatorAfterStartupPlayers || setupParams.SeparatorAfterSubsPlayers) {
        AddRows(rows, UsersClub->GetStartingPlayerIDs());
        if (setupParams.SeparatorAfterStartupPlayers) separate("substitutes");
        if (setupParams.ShowSubs) AddRows(rows, UsersClub->GetSubsPlayerIDs());
        if (setupParams.ShowReserves) {
            if (setupParams.ShowSubs && setupParams.SeparatorAfterSubsPlayers) separate("reserves");
            AddRows(rows, UsersClub->GetReservesPlayerIDs());
        }
    } else {
        AddRows(rows, UsersClub->AllPlayers.list());
    }
    return rows;
}

void SquadTable::AddRows(TableRows& rows, const std::vector<int>& ids) const {
    // Sorting starts here, so that the titles and the sections added before keep their places.
    const auto first = static_cast<std::ptrdiff_t>(rows.size());
    for (const int id : ids) {
        const auto player = players.GetPlayerByID(id);
        if (!player || IsSoldAndDone(*player)) continue;
        auto row = std::make_shared<TableRowData>();
        row->id = QString::number(id);
        for (const Column column : setupParams.Columns) row->cells.push_back(Cell(column, *player));
        rows.push_back(std::move(row));
    }
    // The first column decides, so the set-up must name at least one. Players who are equal in it
    // keep the order of the given IDs.
    std::stable_sort(rows.begin() + first, rows.end(), [](const auto& a, const auto& b) {
        return SortValue(a->cells.front()) < SortValue(b->cells.front());
    });
}

// He was sold at an auction, and his old club has the money for him.
bool SquadTable::IsSoldAndDone(const Player& player) const {
    if (!player.ListedAuction) return false;
    // A player whose auction still runs, or who was sold by another club, stays in the list.
    const auto listing = auctions.GetListingsByPlayerId(player.PlayerInstanceId);
    return listing && listing->HasEnded && listing->IsUserSeller(UsersClub->ClubID) && listing->OwnerClaimSec > 0;
}

TableCellData SquadTable::Cell(Column column, const Player& player) const {
    // The text is for reading and the plain figure for sorting, since amounts written out would
    // not sort by size.
    const auto amount = [this](double value) {
        return TableCellData(money.GetAmountText(value), static_cast<float>(value));
    };
    // As in his profile and at the training ground: a point counts when it is full.
    const auto attribute = [](double value) {
        const double points = std::floor(value);
        // Sorting uses the full points too: 12.9 and 12.1 both read 12 and count as equal.
        return TableCellData(QString::number(points), static_cast<float>(points));
    };
    const auto& attributes = player.Attributes;
    switch (column) {
        case Column::Pos:
            return cells.Place(player);
        case Column::Nat:
            return cells.Flag(player);
        case Column::Name:
            return {MarkOf(player), player.GetFullName()};
        case Column::Sts:
            return cells.Face(player);
        case Column::Rat:
            return cells.Rating(player);
        case Column::Potential:
            return cells.Potential(player);
        case Column::Age:
            return cells.Age(player);
        case Column::Con: {
            const float fitness = player.GetFitness();
            // The text is rounded but sorting is exact: 74.6 and 75.2 both read 75, and 74.6 still
            // counts as less.
            return {fitness, QString::number(RoundHalfEven(fitness)), fitness};
        }
        case Column::Mor:
            // One step for each 20 points, from 0 to 4: a morale of 59 gives 2 and 80 gives 4. The
            // cap keeps 100 from giving 5.
            return {std::min(4, static_cast<int>(player.GetMorale() / 20)), "", player.GetMorale()};
        case Column::Value:
            return amount(player.Value);
        case Column::Wage:
            return amount(player.Contract ? player.Contract->Wage.Get() : 0);
        case Column::Contract: {
            // Less than a day is told in hours, rounded up, and more in full days: 0.3 days reads
            // as 8 hours, 2.9 days as 2 days. Sorting uses the exact figure.
            const double days = ContractDaysLeft(player, clock);
            const QString text = days <= 0 ? texts.LocalizeAsync("contract-expired")
                                 : days < 1
                                     ? texts.LocalizeAsync("time-hours", "hours", HelperFloats::CeilToInt(days * 24))
                                     : texts.LocalizeAsync("time-days", "days", static_cast<int>(days));
            return {days, text, static_cast<float>(days)};
        }
        case Column::Tck:
            return attribute(attributes.Tackling);
        case Column::Mrk:
            return attribute(attributes.Marking);
        case Column::Hdi:
            return attribute(attributes.AerialAbility);
        case Column::Pas:
            return attribute(attributes.Passing);
        case Column::Cro:
            return attribute(attributes.Crossing);
        case Column::Dri:
            return attribute(attributes.Dribbling);
        case Column::Fin:
            return attribute(attributes.Finishing);
        case Column::Pac:
            return attribute(attributes.Pace);
        default:
            return Season(column, player);
    }
}

// What is known of his latest season.
TableCellData SquadTable::Season(Column column, const Player& player) const {
    // No history and a season without appearances look alike: a dash that sorts as 0.
    const TableCellData unknown("-", 0);
    if (player.History.HistoryData.IsEmpty()) return unknown;
    const PlayerHistoryData& season = *player.History.HistoryData[0];
    if (season.Appearances == 0) return unknown;
    const auto figure = [](int value) { return TableCellData(QString::number(value), static_cast<float>(value)); };
    switch (column) {
        case Column::Apps:
            return figure(season.Appearances);
        case Column::Gs:
            return figure(season.GoalsScored);
        case Column::Asst:
            return figure(season.Assists);
        case Column::Mom:
            return figure(season.Mom);
        case Column::Yc:
            return figure(season.YellowCards);
        case Column::Rc:
            return figure(season.RedCards);
        case Column::AvgP:
            // The text shows a tenth of the stored figure, while sorting uses the figure as
            // stored.
            return {FixedText(season.AverageRating / 10, 1), static_cast<float>(season.AverageRating)};
        default:
            return unknown;
    }
}

QString SquadTable::Title(Column column) const {
    static const QHash<Column, QString> keys{{Column::Pos, "position-abbrev"},
                                             {Column::Name, "name"},
                                             {Column::Rat, "rating-abbrev"},
                                             {Column::Age, "age"},
                                             {Column::Con, "condition-abbrev"},
                                             {Column::Mor, "morale"},
                                             {Column::Value, "value"},
                                             {Column::Wage, "wage"},
                                             {Column::Apps, "apps"},
                                             {Column::Gs, "goals-scored-abbrev"},
                                             {Column::Yc, "yellow-card-abbrev"},
                                             {Column::Rc, "red-card-abbrev"},
                                             {Column::Contract, "contract"},
                                             {Column::Potential, "potential"}};
    if (column == Column::Sts) return "";
    // A column that isn't listed gets its key from its name: Tck would give tck-abbrev.
    return texts.LocalizeAsync(keys.value(column, ColumnName(column).toLower() + "-abbrev"));
}

namespace {

// A value that a row shows for as long as it is on screen.
template <class T, class Read, class Show> Subscription Live(Read read, Show show) {
    struct Following {
        Reactive<T> value;
        // Declared after value and therefore destroyed before it, so the subscription ends while
        // what it listens to still exists.
        Subscription change;
    };
    // The handle returned owns the value and its subscription together, so whoever holds it keeps
    // both going.
    auto following = std::make_shared<Following>();
    following->value.setBinding(std::move(read));
    following->change = following->value.Subscribe(std::move(show));
    return following;
}

}  // namespace

// The cells of a row on screen follow the player's record.
void SquadTable::Follow(TableRow& row) {
    // Titles and subheaders have no player to follow.
    if (row.IsSubHeader() || row.Data()->isHeader) return;
    const auto player = players.GetPlayerByID(row.Data()->id.toInt());
    if (!player) return Log.Warn("Player not found!");
    // Each cell has a binding of its own, so a changed figure touches that cell alone. The
    // subscriptions are kept in the row's disposables, and they use the row by reference.
    for (int i = 0; i < static_cast<int>(setupParams.Columns.size()); ++i)
        row.disposables += Live<TableCellData>(
            [this, player, column = setupParams.Columns[i]] { return Cell(column, *player); },
            [&row, i](const TableCellData& next) {
                // The data behind the row changes along with the cell, so that sorting by it goes
                // by what is shown.
                TableCellData& known = row.Data()->cells[i];
                known.text = next.text, known.content = next.content, known.sortOrder = next.sortOrder;
                row.GetCell(i).SetText(next.text);
                row.GetCell(i).SetContent(next.content);
            });
    // Whoever wants to be asked decides himself about a player who is up for auction.
    if (!setupParams.OnPress)
        row.disposables +=
            Live<bool>([player] { return player->ListedAuction.Get(); }, [&row](bool listed) { row.Disable(listed); });
}

void SquadTable::SetFilter(const SquadFilterParams& params) {
    filter = params;
    Hide();
}

void SquadTable::Hide() {
    // Rows are hidden and not removed, so a wider filter brings them back without a new build, and
    // Regroup still compares the whole squad.
    for (const auto& row : table.Collection())
        if (!row->isHeader && !row->isSubHeader)
            if (const auto player = players.GetPlayerByID(row->id.toInt()))
                row->isHidden = !Passes(filter, *player, clock);
    // The marks are set on the data, so the table has to be told to go by them.
    table.UpdateVisible();
}

void SquadTable::JumpTo(int playerId) {
    if (const auto* row = table.GetRowDataByID(playerId)) table.JumpTo(row->index);
}

void SquadTable::Drop(const TableRowData& carried, const TableRowData& target) {
    const bool isHere = table.GetRowDataByID(carried.id.toInt());  // he may have left meanwhile
    // Nothing happens when he is dropped on himself or on a row without a player.
    if (carried.id == target.id || !isHere || target.id.isEmpty()) return;
    Swap(carried.id.toInt(), target.id.toInt()).Detach();
}

// The rows change places at once: of two starters nothing else would tell. What fails goes back.
Task<> SquadTable::Swap(int carried, int target) {
    const QString club = UsersClub->ClubID;
    // Read before anything moves, since where the two stand decides how the swap is saved.
    const auto from = clubs.GetTacticsUsageForPlayer(club, carried), to = clubs.GetTacticsUsageForPlayer(club, target);
    // One exchange at a time: a second one would start from slots that the first is about to
    // change.
    if (swapping || clubs.GetData().Saving) {
        Log.Info("Can't swap player, already saving...");
        co_return navigator.Toast(texts.LocalizeAsync("squad-still-saving"));
    }
    QString reason;
    if (!clubRepository.PositionsCanSwap(reason, club, carried, target, from, to)) co_return navigator.Toast(reason);
    TableRows rows = table.Collection();
    // A row's index is its place in the collection, so whole rows change places and the subheaders
    // stay where they are.
    std::swap(rows[table.GetRowDataByID(carried)->index], rows[table.GetRowDataByID(target)->index]);
    table.ChangeCollection(std::move(rows));
    if (from == TacticsUsage::SQUAD && to == TacticsUsage::SQUAD) co_return;  // reserves have no places to save
    const Raised flag(swapping);
    // The line-up itself hasn't changed yet, so these are still the old slots. For a reserve the
    // slot isn't used below.
    const int carriedSlot = clubs.GetPlayerLineupIndex(club, carried),
              targetSlot = clubs.GetPlayerLineupIndex(club, target);
    bool saved = true;
    // A reserve takes the slot of the other player, whichever of the two was carried: reserve 31
    // and a starter in slot 4 give SwapWithSquadPlayer(4, 31) both ways. Two from the line-up
    // exchange their slots.
    try {
        // The first of the two hands on his roles: between the eleven and the bench it is always the starter.
        co_await (from == TacticsUsage::SQUAD ? clubRepository.SwapWithSquadPlayer(targetSlot, carried)
                  : to == TacticsUsage::SQUAD ? clubRepository.SwapWithSquadPlayer(carriedSlot, target)
                  : from == TacticsUsage::SUB
                      ? clubRepository.SwapPlayersInLineUp(targetSlot, target, carriedSlot, carried)
                      : clubRepository.SwapPlayersInLineUp(carriedSlot, carried, targetSlot, target));
    } catch (const std::exception& error) {
        Log.Error(QString("Player swap error: %1").arg(error.what()));
        saved = false;
    }
    if (saved) {
        // The swap is saved by now and stays even if the line-up is invalid; the manager is merely
        // told, and the result isn't used.
        ValidateLineup();
    } else {
        // The rows have moved already, so they are built again from the club's own line-up.
        Build();
        navigator.Toast(texts.LocalizeAsync("squad-not-saved"));
    }
}

bool SquadTable::ValidateLineup() {
    QString reason;
    if (clubRepository.IsClubLineupValid(UsersClub->ClubID, reason)) return true;
    navigator.Toast(texts.LocalizeAsync("tactics-invalid-lineup") + "! " + reason);
    return false;
}
