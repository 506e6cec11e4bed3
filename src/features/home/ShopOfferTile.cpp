/*
 * Shows one promoted bundle, found in the economy state by the product ID from the settings.
 * Title, price, icons and visibility all derive from product, so they change together when Refresh
 * renews the store, and the tile hides when no bundle matches.
 */
#include "ShopOfferTile.h"

#include "core/lists.h"
#include "helpers/MonetaryFormatter.h"
#include "icons/IconsResolver.h"
#include "log.h"
#include "parameters/ShopParams.h"

using UIConstants::ModalViewID;

ShopOfferTile::ShopOfferTile(const FeatureUIConfigScriptable& promoted, const EconomyState& state,
                             IEconomyRepository& repository, ILocalizer& texts, Navigator& navigator)
    : settings(promoted), repository(repository), texts(texts), navigator(navigator) {
    product.setBinding([this, &state] {
        return lists::FirstWith(state.GetBundles(false), &Product::id, settings.clubOverviewOfferProductID);
    });
    visible.setBinding([this] { return product.value() != nullptr; });
    title.setBinding([this] {
        const auto& offer = product.value();
        return offer ? this->texts.LocalizeAsync(offer->transNameKey) : QString();
    });
    price.setBinding([this] {
        const auto& offer = product.value();
        return offer ? offer->LocalizedProductPrice.Get() : QString();
    });
    icons.setBinding([this] {
        QStringList stamps;
        if (const auto& offer = product.value())
            for (const auto& currency : offer->reward.Get().currencies)
                stamps << IconsResolver::GetCurrencySprite(MonetaryFormatter::GetCurrencyType(currency.id));
        // Further currencies are cut off here, and Refresh logs when that happens.
        return stamps.mid(0, mostIcons);
    });
}

Task<> ShopOfferTile::Refresh() {
    co_await repository.RefreshStore();
    // Read only after the store has been renewed. The checks go from cause to effect, so a missing
    // ID isn't reported a second time as a missing offer.
    const auto& offer = product.value();
    if (settings.clubOverviewOfferProductID.isEmpty())
        Log.Error("clubOverviewOfferProductID is null");
    else if (!offer)
        Log.Error("Shop Offer is null");
    else if (offer->reward.Get().currencies.size() > mostIcons)
        Log.Error("Need to add more shop images to offer tile to support " + offer->name);
}

void ShopOfferTile::open() {
    // A copy of the pointer, which keeps the product alive while the modal's parameters are made
    // from it.
    const auto offer = product.value();
    if (!offer) return;
    navigator.ShowModal(ModalViewID::ShopPurchaseModal, ShopPurchaseModalParams::ForProduct(*offer, title)).Detach();
}
