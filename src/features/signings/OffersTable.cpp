/*
 * Turns a reactive list of listings into table rows and picks one of them for the cover. Load
 * fetches and builds, while a change of the list seen by Enter's subscription goes through
 * Rebuild; both end in Build, which asks for the players, drops rows without one and swaps in the
 * new rows. The member built holds the list last taken up, and comparing with it saves needless
 * work.
 */
#include "OffersTable.h"

// Nobody presses a button that has just come under his finger.
static constexpr double coverReaction = 0.5;  // seconds
// Counted from 0 in the header of Build and the cells of CellsOf; all three must change together.
static constexpr int ratingColumn = 5;

OffersTable::OffersTable(IPlayerRepository& players, SigningDeals& deals, Looks& looks, PlayerCells& cells,
                         const MonetaryFormatter& money, ILocalizer& texts, MainLoop& loop)
    : players(players), deals(deals), looks(looks), cells(cells), money(money), texts(texts), loop(loop) {
    table.hasHeader = table.isSortable = true;
    // A press on something that is not among the rows, such as the header, is ignored.
    events += table.OnCellPress.Subscribe([this](auto& pressed, auto&) {
        const auto row = std::ranges::find(rows, pressed.id, &Row::id);
        if (row != rows.end()) OnOpen.Raise(*(*row)->offer, (*row)->player);
    });
    events += texts.OnSelectedLocale([this](const QString&) {
        if (table.IsInit()) Build().Detach();
    });
    // A new face on the cover restarts the wait that buyCover checks.
    events += onCover.Subscribe([this](const auto&) { coverSince = this->loop.Time(); });
    offer.setBinding([this] { return onCover.Get() ? onCover.Get()->offer.get() : nullptr; });
    player.setBinding([this] { return onCover.Get() ? this->looks.Picture(*onCover.Get()->player) : QVariantMap(); });
}

void OffersTable::Setup(std::function<Listings()> from, std::function<Task<>()> bring) {
    listings.setBinding(std::move(from));
    fetch = std::move(bring);
}

void OffersTable::Enter(View& view) {
    view.CreateSubscription(listings, [this](const auto& now) {
        if (now != built) Rebuild().Detach();
    });
    // Sorted anew at each showing, since the player may have chosen another column meanwhile.
    // Before the first build there is nothing to sort, and Build does it then.
    if (bestFirst && table.IsInit()) table.SortColumn(ratingColumn, true);
}

Task<> OffersTable::Load() {
    co_await fetch();
    co_await Build();
}

// Once for all changes of a frame.
Task<> OffersTable::Rebuild() {
    // Several changes may each start a Rebuild. The first to wake sets built, and the others then
    // find nothing different.
    co_await loop.NextFrame();
    if (listings.Get() != built) co_await Build();
}

// What was there stays until the new list can be shown.
Task<> OffersTable::Build() {
    const auto turn = builds.Next();
    // Noted before the wait below, so that the same list isn't built twice while its players are
    // on the way.
    built = listings;
    Rows next;
    std::vector<std::pair<int, int>> wanted;
    for (const auto& listing : built) {
        next.push_back(std::make_shared<Row>());
        auto& made = *next.back();
        made.offer = std::make_shared<FixedOffer>(listing, deals, money);
        made.id = made.offer->terms.listingId;
        wanted.emplace_back(made.offer->terms.playerDataId, made.offer->terms.inceptionType);
    }
    std::optional<IPlayerRepository::Players> known;
    if (!wanted.empty()) known = co_await players.GetBulkPlayerTemplates(wanted);
    // A later Build has begun during the wait, and its rows are the ones to show.
    if (!turn.IsLatest()) co_return;
    if (!wanted.empty() && !known) {
        // Forgotten, so that the same list counts as new at the next comparison.
        built.clear();
        throw std::runtime_error("nobody knows these players");
    }
    // With no listings known is empty too, but then there are no rows and it isn't touched.
    for (const auto& row : next) {
        const auto& terms = row->offer->terms;
        const auto he = std::ranges::find_if(*known, [&](const auto& each) {
            return each->PlayerDataId == terms.playerDataId && each->InceptionType == terms.inceptionType;
        });
        if (he != known->end()) row->player = *he;
    }
    // CellsOf and the cover use the player without asking whether he is there.
    std::erase_if(next, [](const auto& row) { return !row->player; });

    TableRows all{TableRowData::CreateRow({texts.LocalizeAsync("nat-abbrev"), "", texts.LocalizeAsync("name"),
                                           texts.LocalizeAsync("age"), texts.LocalizeAsync("position-abbrev"),
                                           texts.LocalizeAsync("rating-abbrev"), texts.LocalizeAsync("potential"),
                                           texts.LocalizeAsync(priceTitle)})};
    for (const auto& row : next) {
        row->cells = CellsOf(*row);
        all.push_back(row);
    }
    const auto old = std::exchange(rows, std::move(next));  // until nobody shows them any more
    ChooseCover();
    const bool isFirst = !table.IsInit();
    table.ChangeCollection(std::move(all));
    if (isFirst && bestFirst) table.SortColumn(ratingColumn, true);
}

std::vector<TableCellData> OffersTable::CellsOf(const Row& row) const {
    const auto& he = *row.player;
    const auto& terms = row.offer->terms;
    auto flag = cells.Flag(he);
    // Sorts by the first letter of the country's id, whatever its case: both 'A' (65) and 'a' (97)
    // give 1, 'Z' gives 26. Without a country it is 0.
    flag.sortOrder = he.CountryID.Get().isEmpty() ? 0 : float(he.CountryID.Get()[0].unicode() % 32);
    // Gold decides, cash where it is equal.
    const float price = float(terms.credits) * 100'000 + float(terms.cash) / 1000;
    // Two gold and 50,000 cash make a price of 200,050. The last cell holds a plain pointer to the
    // offer, which the row keeps alive.
    return {flag,
            cells.Face(he),
            cells.Name(he),
            cells.Age(he),
            cells.Place(he),
            cells.Rating(he),
            cells.Potential(he),
            {QVariant::fromValue(row.offer.get()), "", price}};
}

// The binding holds its own copy of the rows, so it must be set again whenever they are replaced.
void OffersTable::ChooseCover() {
    onCover.setBinding([all = rows]() -> std::shared_ptr<Row> {
        // Compared in this order: not yet owned, share under value, rating. Someone unowned at 10%
        // under value thus beats someone owned at 50%. If everybody is owned, one of them still
        // takes the cover.
        const auto first = std::ranges::max_element(all, {}, [](const auto& row) {
            return std::tuple(!row->offer->owned.Get(), row->offer->underValue, row->player->Rating.Get());
        });
        return first == all.end() ? nullptr : *first;
    });
}

void OffersTable::buyCover() {
    if (onCover.Get() && loop.Time() - coverSince > coverReaction) onCover.Get()->offer->buy();
}

void OffersTable::openCover() {
    if (onCover.Get()) OnOpen.Raise(*onCover.Get()->offer, onCover.Get()->player);
}
