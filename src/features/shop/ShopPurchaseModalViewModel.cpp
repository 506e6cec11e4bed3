/*
 * Fills the sheet that stands between choosing a product and paying for it. OnShown takes one of
 * two ways by params.id: it sets the sheet up for a purchase, or closes it and publishes the
 * shortage as an event. The purchase way keeps the product in a member, on which buy, the look and
 * the closing after a sale depend.
 */
#include "ShopPurchaseModalViewModel.h"

#include "analytics.h"

ShopPurchaseModalViewModel::ShopPurchaseModalViewModel(BaseModalView& view, Navigator& navigator, ShopTill& till,
                                                       const EconomyState& state, const Looks& looks, ILocalizer& texts,
                                                       const MonetaryFormatter& money, IAnalyticsHandler& analytics,
                                                       const Broker<InsufficientCurrencyEvent>& insufficientCurrency)
    : BaseModalViewModel(view),
      navigator(navigator),
      till(till),
      state(state),
      looks(looks),
      texts(texts),
      money(money),
      analytics(analytics),
      insufficientCurrency(insufficientCurrency),
      sold(till.Sold.Subscribe([this](const Product& its) {
          // Compared by address, so the sale of another product leaves the sheet open; before the
          // setup, product is null and matches nothing.
          if (&its == product.get()) close();
      })) {
    buying.setBinding([&till] { return till.paying.value() != nullptr; });
}

Task<> ShopPurchaseModalViewModel::OnShown(ShopPurchaseModalParams params) {
    if (params.id == ShopPurchaseModalID::Purchase) SetupAsPurchaseModal(params);
    if (params.id == ShopPurchaseModalID::ErrorInsufficientCurrency) TellShortage(params);
    analytics.LogEvent("inAppProductView", "productID", params.productId);
    co_return;
}

void ShopPurchaseModalViewModel::SetupAsPurchaseModal(const ShopPurchaseModalParams& params) {
    product = state.Find(params.productId);
    title = params.productName;
    const auto tag = product ? PrintPrice(*product, texts) : PriceTagText{params.price, {}};
    price = tag.text;
    currency = tag.icon;
    const auto cost = product ? ShopTill::PriceOf(*product) : std::nullopt;
    // The order counts: no price text means an advert, then a known cost of 0 is a claim, and the
    // rest, also a product whose cost is unknown, is bought.
    action = price.value().isEmpty() ? "watch-an-advert" : cost && cost->amount == 0 ? "claim" : "buy";
    // The params are copied, since the binding outlives the call that they were passed to.
    contents.setBinding(
        [this, params] { return ContentsOf(params, {.showCurrencySymbol = false, .useCommaNotation = true}, money); });
    look.setBinding([this] {
        const auto items = product ? product->reward.Get().items : std::vector<Items>();
        if (items.empty()) return QVariantMap();
        return product->category == "cosmetics_kits" ? looks.Kit(items.front().id) : looks.Badge(items.front().id);
    });
}

// Every shortage is told on the same sheet.
void ShopPurchaseModalViewModel::TellShortage(const ShopPurchaseModalParams& params) {
    navigator.CloseModal(view);
    // The price comes as text: "250" becomes 250, and what is no plain number becomes 0.
    InsufficientCurrencyModalParams lack{params.insufficientCurrencyType, params.insufficientCurrencyAmount,
                                         params.price.toInt(), params.originAction};
    for (const auto& pack : params.suggestedProducts) lack.SuggestedProducts.push_back(pack.productId);
    insufficientCurrency.Publish({std::move(lack)});
}

void ShopPurchaseModalViewModel::buy() {
    if (product) till.Buy(product, "ShopPurchaseModal").Detach();
}
