/*
 * Fills a table with up to three sections of auctions and keeps it current. Load fetches the lists
 * and builds the rows; after that, a change in the chosen sections leads through Rebuild to Build,
 * which hands the rows to the cover and the table. A bid takes a shorter way, by ShowBid, and
 * KeepFresh fetches the lists again from time to time. These paths share the map of rows.
 * CreateAsync has to come first, since it sets the columns and filters; Enter and Exit then frame
 * each showing.
 */
#include "AuctionsTable.h"

#include "Replies.h"
#include "log.h"
#include "parameters/SquadParams.h"

using Column = AuctionsTable::Column;
using namespace std::chrono_literals;

// The highest count that is still printed as a number is `most`: with 10, ten bids give "10" and
// eleven give "10+".
static QString BidsText(int count, int most) { return count <= most ? QString::number(count) : "10+"; }

AuctionsTable::AuctionsTable(AuctionState& state, IAuctionsRepository& auctions,
                             const Broker<BidReceivedEvent>& bidReceived, const PlayerState& players,
                             IPlayerRepository& playerRepository, const UserState& user, Looks& looks,
                             PlayerCells& cells, const AuctionCellServices& services, Navigator& navigator)
    : state(state),
      auctions(auctions),
      bidReceived(bidReceived),
      players(players),
      playerRepository(playerRepository),
      user(user),
      cells(cells),
      services(services),
      navigator(navigator),
      cover(looks, services) {
    table.hasHeader = table.isSortable = true;
    events += table.OnRowFilled.Subscribe([this](TableRow& view) {
        const auto entry = rows.find(view.Data()->id);
        if (entry == rows.end()) return;
        // A copy, which the subscription below keeps: Exit then reaches the same row that was
        // entered, even if a rebuild has dropped it from the map meanwhile.
        const Row row = entry->second;
        row->Enter();
        view.disposables += Subscription(row.get(), [row](const void*) { row->Exit(); });
    });
    // Titles are localized in Build, so another language needs a new one.
    events += services.texts.OnSelectedLocale([this](const QString&) {
        if (table.IsInit()) Build().Detach();
    });
    events += table.OnCellPress.Subscribe([this](auto& row, auto&) {
        if (const auto listing = this->state.GetListingByID(row.id))
            Open(listing);
        else
            Log.Debug("Listing with id " + row.id + " not found!");
    });
}

Task<> AuctionsTable::CreateAsync(SetupParams params) {
    // Before Subscribe, because the binding made there reads the filters.
    setupParams = std::move(params);
    AddFaces(setupParams.Columns);
    columns = ColumnNames(setupParams.Columns);
    Subscribe();
    return fetching.Run();
}

void AuctionsTable::Enter() {
    // CreateAsync has already subscribed and begun to fetch, so the first Enter after it does
    // nothing. Exit clears the flag, and later showings go through.
    if (std::exchange(skipEnter, false)) return;
    Subscribe();
    fetching.again();
}

void AuctionsTable::Exit() {
    disposables.Clear();
    following.Clear();
    skipEnter = false;
}

// What is known already is shown at once.
Task<> AuctionsTable::Load() {
    if (!state.GetData().AllAuctions.IsEmpty()) co_await Build();
    co_await auctions.Subscribe();
    co_await List();
    // Needed even if no section changes: the subscription to the sections ignores changes until
    // the table is initialized.
    co_await Build();
}

// Bids on auctions that aren't the manager's are heard as well: no price on the page is an old one.
Task<> AuctionsTable::List() {
    if (setupParams.ShowActive) {
        co_await auctions.ListAsync("active", {}, 10);
        std::vector<QString> ids;
        // The ids come from the state, so the active list has to be fetched before.
        for (const auto& listing : state.GetActiveAuctions()) ids.push_back(listing->ListingID);
        co_await LogFailure(auctions.FollowAsync(ids));
    }
    if (setupParams.ShowCreated) co_await auctions.ListCreatedAsync(50);
    if (setupParams.ShowBids) co_await auctions.ListBidsAsync(50);
}

void AuctionsTable::Subscribe() {
    // Clearing first means that a second call leaves no double subscriptions and no second
    // KeepFresh.
    disposables.Clear();
    following.Clear();
    sections.setBinding([this] { return Chosen(); });
    disposables += sections.Subscribe([this](const auto&) {
        if (table.IsInit()) Rebuild().Detach(following);
    });
    disposables += bidReceived.Subscribe([this](const auto& event) { ShowBid(event.listingID); });
    KeepFresh().Detach(following);
}

// What he has just lost stays until the list is fresh.
AuctionsTable::Sections AuctionsTable::Chosen() const {
    const QString id = user.GetUserId();
    Sections chosen;
    auto& [created, bids, active] = chosen;
    if (setupParams.ShowCreated) created = state.GetCreatedAuctions();
    if (setupParams.ShowBids) bids = state.GetBidAuctions();
    if (setupParams.ShowActive) active = state.GetActiveAuctions();
    // An auction that is over and not won goes, unless it still has a row. The map of rows is a
    // plain one: a change to it doesn't run this binding again.
    std::erase_if(bids, [&](const auto& listing) {
        return listing->HasEnded && !listing->IsUserHighestBidder(id) && !rows.contains(listing->ListingID);
    });
    // The manager's own auctions belong to the first section, and would otherwise appear twice
    // where both are shown.
    std::erase_if(active, [&](const auto& listing) { return listing->IsUserSeller(id); });
    for (auto& section : chosen) std::erase_if(section, [](const auto& listing) { return listing->PlayerId() == 0; });
    return chosen;
}

// Once for all changes of a frame.
Task<> AuctionsTable::Rebuild() {
    // Each call takes a turn, and after the frame only the latest goes on: five changes in one
    // frame make one Build. A Build that starts meanwhile takes a turn too and so replaces the
    // waiting one.
    const auto turn = builds.Next();
    co_await services.loop.NextFrame();
    if (turn.IsLatest()) co_await Build();
}

Task<> AuctionsTable::Build() {
    const auto turn = builds.Next();
    std::vector<int> unknown;
    for (const auto& section : sections.value())
        for (const auto& listing : section)
            if (!players.GetData().Players.Find(listing->PlayerId())) unknown.push_back(listing->PlayerId());
    if (!unknown.empty()) co_await LogFailure(playerRepository.GetBulkPlayers(unknown));
    // Another Build may have begun during the fetch. This one then stops before it touches the
    // rows; from here on nothing is awaited, so map, cover and table change together.
    if (!turn.IsLatest()) co_return;

    QStringList titles;
    for (const Column column : setupParams.Columns) titles << Title(column);
    TableRows all{TableRowData::CreateRow(titles)};
    std::vector<Row> listed;
    const auto old = std::exchange(rows, {});
    for (std::size_t i = 0; i < sections.value().size(); ++i) {
        const auto before = all.size();
        for (const auto& listing : sections.value()[i]) {
            const auto known = old.find(listing->ListingID);
            // A row is kept if its id still stands for the same listing object, so its live cells
            // go on and the cover sees no change. A new object under an old id gets a new row.
            const Row row = known != old.end() && known->second->listing == listing ? known->second : MakeRow(listing);
            // The player is still unknown after the fetch, so the auction is left out.
            if (!row) continue;
            row->cells.clear();
            for (const Column column : setupParams.Columns) row->cells.push_back(Cell(column, *row));
            row->effects.highlighted = i == 1;
            rows[row->id] = row;
            listed.push_back(row);
            all.push_back(row);
        }
        // A divider follows a section that added rows, but not the last. Two created, no bids and
        // five active give the header, two rows, one divider and five rows.
        if (i == 2 || all.size() == before) continue;
        all.push_back(TableRowData::CreateRow({}));
        all.back()->isSubHeader = true;
    }
    cover.Choose(std::move(listed));
    table.ChangeCollection(std::move(all));
}

AuctionsTable::Row AuctionsTable::MakeRow(const std::shared_ptr<AuctionListing>& listing) {
    const auto* player = players.GetData().Players.Find(listing->PlayerId());
    if (player) return std::make_shared<AuctionRow>(listing, *player, services);
    Log.Debug("<color=lime>[CreateAuctionsRows] Player is null</color>");
    return nullptr;
}

TableCellData AuctionsTable::Cell(Column column, AuctionRow& row) const {
    const auto& listing = *row.listing;
    switch (column) {
        case Column::Pos:
            return cells.Place(*row.player);
        case Column::Nat:
            return cells.Flag(*row.player);
        case Column::Face:
            return cells.Face(*row.player);
        case Column::Name:
            return cells.Name(*row.player);
        case Column::Rat:
            return cells.Rating(*row.player);
        case Column::Age:
            return cells.Age(*row.player);
        case Column::Potential:
            return cells.Potential(*row.player);
        case Column::Bids:
            return {BidsText(listing.BidHistory.Count(), 10), float(listing.BidHistory.Count())};
        case Column::Value:
            return {QVariant::fromValue(&row.value), "",
                    float(std::max({qint64(0), row.value.Cash(), row.value.Credits()}))};
        // An auction with 90 seconds left gets 90, and one that is over gets 0. The number is that
        // of the moment when the cell is made.
        case Column::Status:
            // By the time that is left: a float can't tell the seconds of this century.
            return {QVariant::fromValue(&row.status), "",
                    float(std::max<qint64>(0, listing.EndTimeSec - ToUnixSeconds(services.clock.Now())))};
    }
    Log.Debug("Column not defined");
    return {};
}

QString AuctionsTable::Title(Column column) const {
    static const QHash<Column, const char*> keys{
        {Column::Pos, "position-abbrev"}, {Column::Nat, "nat-abbrev"}, {Column::Rat, "rating-abbrev"},
        {Column::Name, "name"},           {Column::Age, "age"},        {Column::Value, "next-bid"},
        {Column::Bids, "bids"},           {Column::Status, "status"},  {Column::Potential, "potential"}};
    return column == Column::Face ? QString() : services.texts.LocalizeAsync(keys[column]);
}

// Its row alone is printed again.
void AuctionsTable::ShowBid(const QString& listingId) {
    const auto row = rows.find(listingId);
    if (row == rows.end()) return;
    auto& cells = row->second->cells;
    const auto& columns = setupParams.Columns;
    // Cells stand in the order of the columns, as Build pushed them, so one index serves both.
    for (std::size_t i = 0; i < columns.size(); ++i) {
        if (columns[i] == Column::Value || columns[i] == Column::Status) cells[i] = Cell(columns[i], *row->second);
        if (columns[i] == Column::Bids) {
            const int count = row->second->listing->BidHistory.Count();
            cells[i] = {BidsText(count, 9), float(count)};
        }
    }
    table.UpdateRowById(listingId);
    if (auto* view = table.GetRowByID(listingId)) view->Flash();
    if (cover.Shown() == row->second) emit cover.bidCame();
}

void AuctionsTable::openCover() {
    if (cover.Shown()) Open(cover.Shown()->listing);
}

void AuctionsTable::Open(std::shared_ptr<AuctionListing> listing) {
    navigator
        .ShowModal(UIConstants::ModalViewID::PlayerProfileModal,
                   PlayerProfileParams_Auction(UIConstants::TabViewID::PlayerProfile_Transfers, std::move(listing)))
        .Detach();
}

// What is over stays for a moment, so that one sees how it went; then others take its place.
Task<> AuctionsTable::KeepFresh() {
    constexpr int often = 5, seldom = 60;  // seconds
    // The first regular fetch comes after 65 seconds, as `since` is still 0 after the first wait;
    // later ones come after twelve waits, 60 seconds. An auction that is done brings it forward to
    // the next wait.
    for (int since = 0;; since += often) {
        co_await services.loop.Delay(std::chrono::seconds(often));
        const bool isOver =
            std::ranges::any_of(rows, [](const auto& entry) { return entry.second->listing->IsDone(); });
        if (since < seldom && !isOver) continue;
        since = 0;
        // After a failed load the whole of it runs again, with its subscription; otherwise the
        // lists are enough, and changed sections rebuild the table.
        co_await (fetching.failed ? fetching.Run() : LogFailure(List()));
    }
}
