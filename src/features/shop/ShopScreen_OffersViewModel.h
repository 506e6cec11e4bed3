// The bundles that are cheaper for a while.
#pragma once

#include "Fetching.h"
#include "ShopGoods.h"
#include "ViewModels.h"
#include "messages/TickMessages.h"

// Shows the bundles whose time isn't over and starts their purchase. OnShown starts a fetch, and a
// tick that finds an ended bundle on show starts another. The fetch runs SetupBundles before and
// after the store refresh, which drops ended offers, sorts the rest and renews their countdowns.
class ShopScreen_OffersViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(ShopEvent, bundles)
    SHOWN_PART(Fetching, fetching)

public:
    ShopScreen_OffersViewModel(BaseTabView& view, Navigator& navigator, ShopTill& till, IEconomyRepository& repository,
                               const EconomyState& state, ILocalizer& texts, const MonetaryFormatter& money,
                               MainLoop& loop, const Clock& clock, const Broker<TickSecondEvent>& second);

    Task<> OnShown();
    Q_INVOKABLE void buy(ShopEvent* bundle);
    Q_INVOKABLE void goToPacks();

private:
    Task<> Fetch();
    void SetupBundles();
    // The end itself counts as over. SetupBundles and the check at each tick share this test, so
    // they agree on when a bundle goes.
    bool IsOver(const Product& offer) const { return offer.EndDateTime.Get() <= clock.Now(); }

    Navigator& navigator;
    ShopTill& till;
    IEconomyRepository& repository;
    const EconomyState& state;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    MainLoop& loop;
    const Clock& clock;
    const Broker<TickSecondEvent>& second;
    Fetching fetching{"The offers", [this] { return Fetch(); }};
};
