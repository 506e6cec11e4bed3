// Kits and badges. What the club owns can't be bought again.
#pragma once

#include "Fetching.h"
#include "Looks.h"
#include "ShopGoods.h"
#include "ViewModels.h"

// Holds the pages of kits and badges and keeps them in step with the store. OnShown starts the
// fetching member, whose work is Fetch; that runs SetupKitAndBadgePages before and after the
// refresh, which makes pages and boxes through the two Create methods. A purchase event marks
// boxes as owned between fetches.
class ShopScreen_ClubItemsViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(ShopPage, pages)
    SHOWN_PART(Fetching, fetching)

public:
    ShopScreen_ClubItemsViewModel(BaseTabView& view, ShopTill& till, IEconomyRepository& repository,
                                  const EconomyState& state, const InventoryState& inventory, const Looks& looks,
                                  ILocalizer& texts, const MonetaryFormatter& money,
                                  const Broker<PurchaseItemEvent>& purchaseItem);

    Task<> OnShown();
    Q_INVOKABLE void buy(ShopBox* item);

private:
    Task<> Fetch();
    void SetupKitAndBadgePages();
    std::shared_ptr<ShopPage> CreatePage(const QString& category) const;
    std::shared_ptr<ShopBox> CreateBox(const std::shared_ptr<Product>& product) const;

    ShopTill& till;
    IEconomyRepository& repository;
    const EconomyState& state;
    const InventoryState& inventory;
    const Looks& looks;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    const Broker<PurchaseItemEvent>& purchaseItem;
    // The lambda holds this, so the work must not outlast the view model.
    Fetching fetching{"The kits and badges", [this] { return Fetch(); }};
};
