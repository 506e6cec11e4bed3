/*
 * Gathers a club's transfers in up to three sections, at auction, bought and sold, and shows them
 * in one table with one player on the cover. CreateAsync has to come first, as it stores the
 * columns and sections that the rest reads. After that, Enter fetches the news again and a change
 * in the feed starts a Build directly. Build collects the transfers, asks for players who aren't
 * known yet and passes the sections to Fill, which makes the rows and chooses the cover. Several
 * builds can overlap, and just the latest may fill the table.
 */
#include "TransfersInOutTable.h"

#include "Replies.h"
#include "log.h"

using HistoryColumn = TransfersInOutTable::Column;

TransfersInOutTable::TransfersInOutTable(NewsFeedState& news, INewsFeedRepository& newsRepository,
                                         const AuctionState& auctions, IAuctionsRepository& auctionsRepository,
                                         const PlayerState& players, IPlayerRepository& playerRepository,
                                         const UserState& user, Looks& looks, PlayerCells& cells,
                                         const MonetaryFormatter& money, Navigator& navigator, ILocalizer& texts)
    : news(news),
      newsRepository(newsRepository),
      auctions(auctions),
      auctionsRepository(auctionsRepository),
      players(players),
      playerRepository(playerRepository),
      user(user),
      looks(looks),
      cells(cells),
      money(money),
      navigator(navigator),
      texts(texts) {
    table.hasHeader = table.isSortable = true;
    // The feed is loaded anew for others as well, and in another language. Whoever moves meanwhile is added to it.
    told.setBinding([&feed = news.GetData()] {
        // A feed that isn't initialised reads as an empty list, which the subscriber below passes
        // over, so the rows already there stay.
        return feed.initialised ? feed.Messages.list() : std::vector<std::shared_ptr<NewsFeedMessage>>();
    });
    events += told.Subscribe([this](const auto& all) {
        if (!all.empty() && table.IsInit()) Build().Detach();
    });
    // Fill writes the player's id into the row as text; here it is turned back into a number.
    events += table.OnCellPress.Subscribe([this](auto& row, auto&) { Open(row.id.toInt()); });
}

// The parameters are stored before anything is awaited, because Build and Fill read them from the
// member. With the feed at hand the table is built straight away; otherwise fetching runs Load,
// which gets the news first.
Task<> TransfersInOutTable::CreateAsync(SetupParams params) {
    setupParams = std::move(params);
    AddFaces(setupParams.Columns);
    columns = ColumnNames(setupParams.Columns);
    // Also decides how ChooseCover picks its player.
    pricesTold = std::ranges::count(setupParams.Columns, HistoryColumn::Price) > 0;
    // The feed is filled when the game starts, and follows the league from then on.
    if (news.GetData().initialised)
        co_await Build();
    else
        co_await fetching.Run();
}

void TransfersInOutTable::Enter() {
    // skipEnter starts as true, so the first Enter doesn't fetch what CreateAsync is already
    // bringing. Created, entered, left and entered again, the table fetches at the second Enter.
    if (!std::exchange(skipEnter, false)) fetching.again();
}

// If the answer changes the feed, told may start a Build too; the turns settle which of the two
// fills the table.
Task<> TransfersInOutTable::Load() {
    co_await newsRepository.Get();
    co_await Build();
}

// A club goes by the id of its manager, so the user's id is compared with ClubID. The other side
// stays empty: a purchase has from "" and to the own club, a sale the reverse.
TransfersInOutTable::Transfers TransfersInOutTable::FromNews(NewsFeedMessageSubType kind) const {
    const QString club = user.GetUserId();
    const bool isIn = kind == NewsFeedMessageSubType::TransfersBought;
    Transfers transfers;
    for (const auto& message : news.GetNews())
        if (message->ClubID.Get() == club && message->SubType == kind)
            transfers.push_back({message->PlayerID, message->TransferValue, isIn ? "" : club, isIn ? club : "",
                                 isIn ? "bought" : "sold", message->CreatedAt});
    return transfers;
}

TransfersInOutTable::Transfers TransfersInOutTable::FromAuctions() const {
    Transfers transfers;
    for (const auto& listing : auctions.GetCreatedAuctions()) {
        const int playerId = listing->PlayerId();
        const auto highest = listing->CurrentBid.Get();
        // An id of 0 means no player, and the listing is left out. Without a bid the value is 0.
        if (playerId) transfers.push_back({playerId, highest ? highest->BidAmountCash.Get() : 0, "", "", "auction"});
    }
    return transfers;
}

Task<> TransfersInOutTable::Build() {
    // Taken before the first wait. If a second Build starts while this one waits for players, this
    // one is no longer the latest and drops its sections instead of overwriting newer rows.
    const auto turn = builds.Next();
    Sections sections;
    // These names refer to the elements of the array, so their order here is the order of the
    // sections in the table.
    auto& [atAuction, bought, sold] = sections;
    if (setupParams.ShowSoldAtAuction) {
        // FromAuctions reads the state rather than the answer to this call, so it has to wait for
        // it.
        co_await auctionsRepository.ListCreatedAsync(50);
        atAuction = FromAuctions();
    }
    if (setupParams.ShowIn) bought = FromNews(NewsFeedMessageSubType::TransfersBought);
    if (setupParams.ShowOut) sold = FromNews(NewsFeedMessageSubType::TransfersSold);

    // The same id can be in it more than once, for instance when somebody was bought and later
    // sold.
    std::vector<int> unknown;
    for (const auto& section : sections)
        for (const auto& transfer : section)
            if (!players.GetData().Players.Find(transfer.playerId)) unknown.push_back(transfer.playerId);
    if (!unknown.empty()) co_await LogFailure(playerRepository.GetBulkPlayers(unknown));
    // Players are looked up again in Fill, which leaves out whoever is still missing.
    if (turn.IsLatest()) Fill(sections);
}

void TransfersInOutTable::Fill(const Sections& sections) {
    // Starts at 1 so that Cell never divides by 0 when no transfer has a value. It is taken over
    // all sections, which keeps their prices comparable.
    qint64 highest = 1;
    for (const auto& section : sections)
        for (const auto& transfer : section) highest = std::max(highest, transfer.value);
    QStringList titles;
    for (const HistoryColumn column : setupParams.Columns) titles << Title(column);
    TableRows rows{TableRowData::CreateRow(titles)};
    std::vector<std::pair<Transfer, std::shared_ptr<Player>>> all;
    for (const auto& section : sections) {
        bool isFirst = true;
        for (const auto& transfer : section) {
            const auto* he = players.GetData().Players.Find(transfer.playerId);
            if (!he) {
                Log.Debug("<color=lime>[CreateBoughtRows] Player is null</color>");
                continue;
            }
            // An empty subheader parts a section from the rows above it. The first section with
            // rows has just the titles above it, a size of 1, and gets none. A missing player is
            // skipped before this, so he doesn't use up isFirst.
            if (std::exchange(isFirst, false) && rows.size() > 1) {
                rows.push_back(TableRowData::CreateRow({}));
                rows.back()->isSubHeader = true;
            }
            auto row = std::make_shared<TableRowData>();
            row->id = QString::number(transfer.playerId);
            // Runs through the columns in the same order as the titles, so each cell stands under
            // its own.
            for (const HistoryColumn column : setupParams.Columns)
                row->cells.push_back(Cell(column, transfer, **he, highest));
            rows.push_back(std::move(row));
            all.emplace_back(transfer, *he);
        }
    }
    ChooseCover(all);
    table.ChangeCollection(std::move(rows));
}

// Without transfers the earlier cover stays. With prices told the dearest is chosen, otherwise the
// latest; among equals max_element takes the first, so of 500, 900 and 900 it is the second entry.
void TransfersInOutTable::ChooseCover(const std::vector<std::pair<Transfer, std::shared_ptr<Player>>>& all) {
    if (all.empty()) return;
    const auto value = [](const auto& each) { return each.first.value; };
    const auto when = [](const auto& each) { return each.first.when; };
    const auto chosen = pricesTold ? std::ranges::max_element(all, {}, value) : std::ranges::max_element(all, {}, when);
    onCover = chosen->first.playerId;
    // The binding holds a share in the player, so he lives as long as the binding does.
    player.setBinding([this, he = chosen->second] { return looks.Picture(*he); });
    price = money.GetAmountText(double(chosen->first.value));
}

TableCellData TransfersInOutTable::Cell(HistoryColumn column, const Transfer& transfer, const Player& he,
                                        qint64 highest) {
    switch (column) {
        case HistoryColumn::Pos:
            return cells.Place(he);
        case HistoryColumn::Nat:
            return cells.Flag(he);
        case HistoryColumn::Face:
            return cells.Face(he);
        case HistoryColumn::Name:
            return cells.Name(he);
        case HistoryColumn::Rat:
            return cells.Rating(he);
        case HistoryColumn::Age:
            return cells.Age(he);
        case HistoryColumn::Price:
            // The first number is the share of the highest value: 300 out of 1200 gives 0.25.
            return {double(transfer.value) / double(highest), money.GetAmountText(double(transfer.value)),
                    float(transfer.value)};
        case HistoryColumn::Status:
            return {texts.LocalizeAsync(transfer.status)};
        case HistoryColumn::ClubFrom:
            return Club(transfer.from);
        case HistoryColumn::ClubTo:
            return Club(transfer.to);
        case HistoryColumn::Arrow: {
            TableCellData arrow;
            arrow.icon = "next";
            return arrow;
        }
        // A Transfer carries nothing about bids, so these cells stay empty.
        case HistoryColumn::NextBid:
        case HistoryColumn::Bids:
            return {};
    }
    Log.Debug("Column not defined");
    return {};
}

// The news tells only the own side of a deal.
TableCellData TransfersInOutTable::Club(const QString& id) {
    const QVariantMap club = looks.Club(id);
    return {club, id.isEmpty() ? texts.LocalizeAsync("transfers-transfersscreen-free-agent") : club["name"].toString()};
}

QString TransfersInOutTable::Title(HistoryColumn column) const {
    static const QHash<HistoryColumn, const char*> keys{{HistoryColumn::Pos, "position-abbrev"},
                                                        {HistoryColumn::Nat, "nat-abbrev"},
                                                        {HistoryColumn::Rat, "rating-abbrev"},
                                                        {HistoryColumn::Name, "name"},
                                                        {HistoryColumn::Age, "age"},
                                                        {HistoryColumn::Price, "price"},
                                                        {HistoryColumn::NextBid, "next-bid"},
                                                        {HistoryColumn::Bids, "bids"},
                                                        {HistoryColumn::Status, "status"},
                                                        {HistoryColumn::ClubFrom, "club-from"},
                                                        {HistoryColumn::ClubTo, "club-to"}};
    // Face and Arrow have no key; value then returns a null pointer and the title is empty.
    const char* key = keys.value(column);
    return key ? texts.LocalizeAsync(key) : QString();
}

void TransfersInOutTable::openCover() {
    // 0 means that nobody has been chosen for the cover yet.
    if (onCover) Open(onCover);
}

void TransfersInOutTable::Open(int playerId) {
    navigator.ShowModal(UIConstants::ModalViewID::PlayerProfileModal, playerId).Detach();
}
