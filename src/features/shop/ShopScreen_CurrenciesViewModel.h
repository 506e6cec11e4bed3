// Packs of gold, cash and boosts, a shelf for each.
#pragma once

#include "Fetching.h"
#include "ShopGoods.h"
#include "ViewModels.h"
#include "messages/TickMessages.h"

// Keeps the shelves of packs, the index of the one in view and the shelf still waited for. OnShown
// subscribes to shelf requests and ticks, then starts Fetch through the fetching member. Fetch
// runs SetupPages on both sides of a store refresh, and TurnTo moves the page at once or leaves
// the wish for the next setup. The invokable methods hand a pack to the till.
class ShopScreen_CurrenciesViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(ShopPage, pages)
    SHOWN(int, page)  // the shelf before which the player stands
    SHOWN_PART(Fetching, fetching)

public:
    ShopScreen_CurrenciesViewModel(BaseTabView& view, ShopTill& till, IEconomyRepository& repository,
                                   const EconomyState& state, ILocalizer& texts, const MonetaryFormatter& money,
                                   const Clock& clock, const Broker<OpenPurchaseCurrencyEvent>& openPurchaseCurrency,
                                   const Broker<TickSecondEvent>& second);

    Task<> OnShown(ShopScreenParams params);
    Q_INVOKABLE void buy(ShopBox* pack);
    Q_INVOKABLE void takeFreePack(ShopPage* shelf);

private:
    Task<> Fetch();
    void SetupPages();
    std::shared_ptr<ShopPage> CreatePage(const QString& currency) const;
    void TurnTo(GWDConstants::CurrencyType currency);

    ShopTill& till;
    IEconomyRepository& repository;
    const EconomyState& state;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    const Clock& clock;
    const Broker<OpenPurchaseCurrencyEvent>& openPurchaseCurrency;
    const Broker<TickSecondEvent>& second;
    std::optional<GWDConstants::CurrencyType> wanted;  // until its shelf is there
    // Runs Fetch on this object, which has to be there until the work ends.
    Fetching fetching{"The packs", [this] { return Fetch(); }};
};
