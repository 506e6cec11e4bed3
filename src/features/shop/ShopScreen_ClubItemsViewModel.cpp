/*
 * Shows the kits and badges on sale, a page for each category that has some, and passes the chosen
 * one to the till. Showing the tab starts a fetch, which fills the pages from the state at hand,
 * refreshes the store and fills them again. A box finds its look and its owner's mark by the first
 * item in the product's reward, and a purchase event sets that mark directly.
 */
#include "ShopScreen_ClubItemsViewModel.h"

namespace {

constexpr char kits[] = "cosmetics_kits", badges[] = "cosmetics_badges";

// The id by which looks and inventory are asked: the first item in the reward. An empty reward
// gives an empty id.
QString ItemIn(const Product& product) {
    const auto& items = product.reward.Get().items;
    return items.empty() ? QString() : items.front().id;
}

}  // namespace

ShopScreen_ClubItemsViewModel::ShopScreen_ClubItemsViewModel(BaseTabView& view, ShopTill& till,
                                                             IEconomyRepository& repository, const EconomyState& state,
                                                             const InventoryState& inventory, const Looks& looks,
                                                             ILocalizer& texts, const MonetaryFormatter& money,
                                                             const Broker<PurchaseItemEvent>& purchaseItem)
    : BaseTabViewModel(view),
      till(till),
      repository(repository),
      state(state),
      inventory(inventory),
      looks(looks),
      texts(texts),
      money(money),
      purchaseItem(purchaseItem) {}

// Nobody waits for it: what is known already is on show.
Task<> ShopScreen_ClubItemsViewModel::OnShown() {
    // It is paid for, even when the club's things can't be fetched afterwards.
    tabView.CreateSubscription(purchaseItem, [this](const PurchaseItemEvent& event) {
        // The event names a product, so the boxes are matched by product id and not by the item
        // inside.
        for (const auto& page : pages)
            for (const auto& box : page->boxes)
                if (box->subject->id == event.productID) box->owned = true;
    });
    fetching.again();
    co_return;
}

Task<> ShopScreen_ClubItemsViewModel::Fetch() {
    SetupKitAndBadgePages();
    co_await repository.RefreshStore();
    SetupKitAndBadgePages();
}

void ShopScreen_ClubItemsViewModel::SetupKitAndBadgePages() {
    const auto onSale = [this](const QString& category) {
        auto items = ShopTill::WithPrice(category == kits ? state.GetShopKitCosmetics(false)
                                                          : state.GetShopBadgeCosmetics(false));
        // Whatever has "default" anywhere in its id is kept off the shelves.
        std::erase_if(items, [](const auto& item) { return item->id.Get().contains("default"); });
        // Names are compared by the rules of the locale, and equal names keep the order they came
        // in.
        std::ranges::stable_sort(items, [](const auto& left, const auto& right) {
            return QString::localeAwareCompare(left->name, right->name) < 0;
        });
        return items;
    };
    std::vector<QString> categories{kits, badges};
    // Judged by what the filter leaves, so a category with nothing but default items gets no page.
    std::erase_if(categories, [&](const QString& category) { return onSale(category).empty(); });
    // The pages come before the boxes, since the loop below fills each page by its subject.
    pages.Show(categories, [this](const QString& category) { return CreatePage(category); });
    for (const auto& page : pages)
        page->boxes.Show(onSale(page->subject), [this](const auto& product) { return CreateBox(product); });
}

std::shared_ptr<ShopPage> ShopScreen_ClubItemsViewModel::CreatePage(const QString& category) const {
    auto page = std::make_shared<ShopPage>(category);
    page->icon = category == kits ? "shirt" : "flag";
    page->name.setBinding(
        [this, category] { return texts.LocalizeAsync(category == kits ? "shop-kits" : "shop-badges"); });
    return page;
}

std::shared_ptr<ShopBox> ShopScreen_ClubItemsViewModel::CreateBox(const std::shared_ptr<Product>& product) const {
    auto box = std::make_shared<ShopBox>(product, texts, money);
    // The product is captured by value, so the binding keeps it alive for itself.
    box->look.setBinding([this, product] {
        return product->category == kits ? looks.Kit(ItemIn(*product)) : looks.Badge(ItemIn(*product));
    });
    box->owned.setBinding([this, product] { return inventory.HasUserItem(ItemIn(*product)); });
    return box;
}

void ShopScreen_ClubItemsViewModel::buy(ShopBox* item) {
    // The pointer is looked up among the boxes on show; one that isn't found, or is owned, offers
    // nothing.
    for (const auto& page : pages)
        if (const auto box = page->boxes.Find(item); box && !box->owned) {
            Log.Debug("<color=lime>#### produce.transNameKey.Value: " + box->subject->transNameKey + "</color>");
            till.Offer(box->subject, box->name);
        }
}
