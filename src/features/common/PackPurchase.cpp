#include "PackPurchase.h"

#include "log.h"
#include "one_at_a_time.h"

using UIConstants::ModalViewID;

Task<> PackPurchase::Buy(std::shared_ptr<Product> pack, std::function<void()> originAction) {
    if (isRunning) co_return;
    const Raised flag(isRunning);
    try {
        co_await economy.BuyProduct(pack->id, pack->cost.Get().sku);
    } catch (...) {
        Log.Error("A pack was not bought: " + Describe(std::current_exception()));
        navigator.ShowModal(ModalViewID::ToastModal, texts.LocalizeAsync("shop-purchase-cancelled")).Detach();
        co_return;
    }
    if (originAction) originAction();
    navigator.CloseSpecificModal(ModalViewID::InsufficientCurrencyModal);
}
