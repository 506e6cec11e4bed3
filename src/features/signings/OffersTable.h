// Players at fixed prices in a table, and on the cover whoever matters most: the greatest bargain, else the best. It
// follows its list, which others may renew. A view model that registers Scoped<OffersTable> takes one:
//
//   offers.Setup([&state] { return OffersTable::From(state.GetData().Listings); }, [this] { return Fetch(); });
//   Task<> OnShown() { offers.Enter(tabView); ... }
#pragma once

#include "Fetching.h"
#include "FixedOffer.h"
#include "PlayerCells.h"
#include "Table.h"
#include "View.h"
#include "helpers/MonetaryFormatter.h"
#include "one_at_a_time.h"

class OffersTable : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(Table, table)
    SHOWN_PART(Fetching, fetching)
    SHOWN(FixedOffer*, offer)  // on the cover
    SHOWN(QVariantMap, player)

public:
    using Listings = std::vector<FixedOffer::Listing>;

    OffersTable(IPlayerRepository& players, SigningDeals& deals, Looks& looks, PlayerCells& cells,
                const MonetaryFormatter& money, ILocalizer& texts, MainLoop& loop);

    // Where the list stands, read in a binding, and how it is brought there.
    void Setup(std::function<Listings()> listings, std::function<Task<>()> fetch);
    template <class List> static Listings From(const List& list) { return {list.begin(), list.end()}; }
    // At every showing of the view.
    void Enter(View& view);

    // Settings, made before the first list.
    bool bestFirst = false;  // at each showing, else as they are listed
    const char* priceTitle = "buy-now";

    Q_INVOKABLE void buyCover();
    Q_INVOKABLE void openCover();
    // Somebody wants to know more about him.
    Events<const FixedOffer&, const std::shared_ptr<Player>&> OnOpen;

private:
    struct Row : TableRowData {
        std::shared_ptr<FixedOffer> offer;
        std::shared_ptr<Player> player;
    };
    using Rows = std::vector<std::shared_ptr<Row>>;

    Task<> Load();
    Task<> Rebuild();
    Task<> Build();
    std::vector<TableCellData> CellsOf(const Row& row) const;
    void ChooseCover();

    IPlayerRepository& players;
    SigningDeals& deals;
    Looks& looks;
    PlayerCells& cells;
    const MonetaryFormatter& money;
    ILocalizer& texts;
    MainLoop& loop;
    Reactive<Listings> listings;
    Listings built;
    std::function<Task<>()> fetch;
    Turns builds;
    Rows rows;
    Reactive<std::shared_ptr<Row>> onCover;
    double coverSince = 0;
    Table table;
    Subscriptions events;
    Fetching fetching{"The players on offer", [this] { return Load(); }};
};
