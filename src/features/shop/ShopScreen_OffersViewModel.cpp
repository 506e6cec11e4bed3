#include "ShopScreen_OffersViewModel.h"

#include <QRegularExpression>

namespace {

// Those without a place of their own stand by the digits of their price.
int PlaceOf(const Product& product) {
    static const QRegularExpression others("[^0-9]");
    return product.sortOrder ? product.sortOrder.Get()
                             : QString(product.LocalizedProductPrice.Get()).remove(others).toInt();
}

}  // namespace

ShopScreen_OffersViewModel::ShopScreen_OffersViewModel(BaseTabView& view, Navigator& navigator, ShopTill& till,
                                                       IEconomyRepository& repository, const EconomyState& state,
                                                       ILocalizer& texts, const MonetaryFormatter& money,
                                                       MainLoop& loop, const Clock& clock,
                                                       const Broker<TickSecondEvent>& second)
    : BaseTabViewModel(view),
      navigator(navigator),
      till(till),
      repository(repository),
      state(state),
      texts(texts),
      money(money),
      loop(loop),
      clock(clock),
      second(second) {}

// Nobody waits for it: what is known already is on show.
Task<> ShopScreen_OffersViewModel::OnShown() {
    // An offer that ends goes, and the server may have the next one.
    tabView.CreateSubscription(second, [this](const TickSecondEvent&) {
        if (std::ranges::any_of(bundles, [this](const auto& bundle) { return IsOver(*bundle->subject); }))
            fetching.again();
    });
    fetching.again();
    co_return;
}

Task<> ShopScreen_OffersViewModel::Fetch() {
    SetupBundles();
    co_await repository.RefreshStore();
    SetupBundles();
}

void ShopScreen_OffersViewModel::SetupBundles() {
    auto offers = ShopTill::WithPrice(state.GetBundles(true));
    std::erase_if(offers, [this](const auto& offer) { return IsOver(*offer); });
    std::ranges::stable_sort(offers, {}, [](const auto& offer) { return PlaceOf(*offer); });
    bundles.Show(offers, [this](const auto& offer) {
        return std::make_shared<ShopEvent>(offer, till, texts, money, loop, clock);
    });
    // A new end may have come with the store.
    for (const auto& bundle : bundles) bundle->countdownTimerPart()->SetEndTime(bundle->subject->EndDateTime);
}

void ShopScreen_OffersViewModel::goToPacks() {
    using enum UIConstants::TabViewID;
    if (auto* tabs = navigator.LastRequestedContainer())
        navigator.ShowTab(*tabs, ShopScreen_Currencies, ShopScreenParams{ShopScreen_Currencies});
}

void ShopScreen_OffersViewModel::buy(ShopEvent* bundle) {
    if (const auto row = bundles.Find(bundle)) till.Buy(row->subject, "ShopScreen_Offers").Detach();
}
