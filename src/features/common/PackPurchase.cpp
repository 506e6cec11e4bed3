#include "PackPurchase.h"

#include "log.h"
#include "one_at_a_time.h"

using UIConstants::ModalViewID;

Task<> PackPurchase::Buy(std::shared_ptr<Product> pack, InsufficientCurrencyModalParams wanted,
                         QPointer<BaseModalView> offer) {
    if (isRunning) co_return;
    const Raised flag(isRunning);
    try {
        co_await economy.BuyProduct(pack->id, pack->cost.Get().sku);
    } catch (...) {
        Log.Error("A pack was not bought: " + Describe(std::current_exception()));
        navigator.Toast(texts.LocalizeAsync("shop-purchase-cancelled"));
        co_return;
    }
    if (wanted.OriginAction) wanted.OriginAction();
    if (wanted.Awaited) wanted.Awaited->covered.Give(true);
    // Another one may lie below, for something else. If it was closed meanwhile, he has been asked for the same again.
    if (offer)
        navigator.CloseModal(*offer);
    else
        navigator.CloseSpecificModal(ModalViewID::InsufficientCurrencyModal);
}
