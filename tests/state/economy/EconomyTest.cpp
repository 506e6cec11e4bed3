/*
 * Fills the shop catalogue, the inventory and the finances with a few hand-made records and checks
 * what their queries give back. Products and items are sorted by their category text when added,
 * and the queries then narrow them by discount, id or reward. Finances book income and spending
 * apart, per category and in total, for the day and the season. The tests also check who gets told
 * of a change, since views hold on to these properties across a reset.
 */
#include "economy/EconomyState.h"
#include "economy/FinancesState.h"
#include "economy/InventoryState.h"
#include "testing.h"

using GWDConstants::CurrencyType;

namespace {

// The discount decides whether a product counts as an offer, and the default of 0 means that it
// does not.
std::shared_ptr<Product> Make(const char* id, const char* category, int discount = 0,
                              std::vector<Currencies> reward = {}) {
    const auto product = std::make_shared<Product>();
    product->id = QString(id);
    product->category = QString(category);
    product->DiscountPercentage = discount;
    product->reward = Rewards{std::move(reward), {}};
    return product;
}
QStringList Ids(const Products& products) {
    QStringList ids;
    for (const auto& product : products) ids << product->id;
    return ids;
}

}  // namespace

class EconomyTest : public QObject {
    Q_OBJECT

private slots:
    void filesProductsByCategory() {
        EconomyState state;
        int told = 0;
        // Two credit products arrive below and told stays 0: adding does not announce a new count,
        // while ResetData does so once.
        const auto watching = state.GetData().currenciesCredits.ObserveCountChanged([&](int) { ++told; });
        for (const auto& product :
             {Make("b", "bundle", 5), Make("bundles", "bundles"), Make("c1", "currency_credits"),
              Make("c2", "currency_credits", 15), Make("cash", "currency_cash", 0, {{"cash", 10}, {"credits", 1}}),
              Make("major", "currency_boosts_major", 20, {{"boost_major", 1}}), Make("kit_shop_1", "cosmetics_kits"),
              Make("kit_default_1", "cosmetics_kits"), Make("badge_shop_1", "cosmetics_badges", 10)})
            state.AddProduct(product);
        QCOMPARE(told, 0);
        // The product of category "bundles" is not listed among those of "bundle".
        QCOMPARE(Ids(state.GetBundles(false)), QStringList{"b"});
        // The order is by group and then by arrival: cash comes first although c1 and c2 were
        // added before it.
        QCOMPARE(Ids(state.GetData().allCurrencyProducts()), (QStringList{"cash", "c1", "c2", "major"}));
        QCOMPARE(Ids(state.GetAllCurrencyOffers()), (QStringList{"c2", "major"}));
        QCOMPARE(Ids(state.GetCreditProducts(true, true)), QStringList{"c2"});
        // Asked by type, the credits come without c2, which is discounted by 15; the offers above
        // hold it instead.
        QCOMPARE(Ids(state.GetProductsByType(CurrencyType::credits)), QStringList{"c1"});
        QCOMPARE(Ids(state.GetShopKitCosmetics(false)), QStringList{"kit_shop_1"});
        QCOMPARE(Ids(state.GetShopBadgeCosmetics(true)), QStringList{"badge_shop_1"});
        // The cash pack is not found although credits is one of its two rewards, since it gives
        // cash too. A single match among several rewards is thus not enough.
        QCOMPARE(Ids(state.GetProductsWithRewardID({"credits", "boost_major"})), QStringList{"major"});
        QVERIFY(!state.GetProductById("b"));
        // A currency type without a product list throws instead of giving an empty list.
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, state.GetProductsByType(CurrencyType::gold));

        const auto next = Make("c1", "currency_credits", 3);
        // The id c1 exists already, so the new product takes over its place at index 0 and the
        // size stays 2.
        state.AddProduct(next);
        QCOMPARE(state.GetCreditProducts(false)[0], next);
        QCOMPARE(state.GetCreditProducts(false).size(), 2);
        state.ResetData();
        QCOMPARE(told, 1);  // who watches the catalogue sees it emptied
        QVERIFY(state.GetData().allCurrencyProducts().empty());
    }
    void findsItemsByIdAndKind() {
        InventoryState state;
        const auto make = [](const char* id, const char* category) {
            const auto item = std::make_shared<InventoryItem>();
            item->id = QString(id);
            item->category = QString(category);
            return item;
        };
        state.AddToFullInventory(make("kit_1", "cosmetics_kits"));
        state.AddToFullInventory(make("card", "cards"));
        state.AddToUsersInventory(make("card", "cards"));
        state.AddToUsersInventory(make("kit_1", "cosmetics_kits"));
        const auto second = make("kit_1", "cosmetics_kits");
        // The user's kit_1 is replaced by the later item of the same id, which is why only second
        // is left in GetUsersKits.
        state.AddToUsersInventory(second);
        // An item of category "cards" can be fetched by id from the user's inventory, but not from
        // the full one, and HasUserItem does not count it either.
        QVERIFY(state.GetItemFromFullInventoryById("kit_1") && !state.GetItemFromFullInventoryById("card"));
        QVERIFY(state.GetItemFromUsersInventoryById("card") && !state.HasUserItem("card"));
        QCOMPARE(state.GetUsersKits(), InventoryItems{second});
        state.ResetData();
        QVERIFY(!state.HasUserItem("kit_1") && state.GetKits().empty());
    }
    void booksMoneyForDayAndSeason() {
        FinancesState state;
        // Starting at -1 keeps the zeros expected after the reset from being mistaken for values
        // that were never written.
        int total = -1, wages = -1;
        const auto all = state.GetDailyTotalInReactiveProperty().Subscribe([&](int value) { total = value; });
        const auto one =
            state.GetSeasonalReactivePropForCategory(TransactionsCategory::Wages, false).Subscribe([&](int value) {
                wages = value;
            });
        // Income and spending do not offset each other. The daily total in is 500 + 50 = 550
        // despite the 200 spent, and wages, subscribed with false for money going out, shows 200
        // and not 300.
        state.AddCurrency(TransactionsCategory::Wages, 500);
        state.AddCurrency(TransactionsCategory::Hospitality, 50);
        state.SpendCurrency(TransactionsCategory::Wages, 200);
        QCOMPARE(total, 550);
        QCOMPARE(wages, 200);
        QCOMPARE(state.GetDailyReactivePropForCategory(TransactionsCategory::Wages, true).Get(), 500);
        QCOMPARE(state.GetSeasonalTotalOutReactiveProperty().Get(), 200);
        // The subscriptions made before the reset hear the zeros, so ResetData has to set the
        // existing properties and must not put new ones in their place.
        state.ResetData();
        QCOMPARE(total, 0);
        QCOMPARE(wages, 0);
    }
};
TEST_CLASS(EconomyTest);
#include "EconomyTest.moc"
