// The last look before buying: what it is, what it holds and what it costs.
#pragma once

#include "Looks.h"
#include "ShopGoods.h"
#include "ViewModels.h"

class ShopPurchaseModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QVariantList, contents)
    SHOWN(QVariantMap, look)  // of a kit or badge, in place of the contents
    SHOWN(QString, price)     // none for what an advert pays
    SHOWN(QString, currency)
    SHOWN(QString, action)  // the key of what the button says
    SHOWN(bool, buying)

public:
    ShopPurchaseModalViewModel(BaseModalView& view, Navigator& navigator, ShopTill& till, const EconomyState& state,
                               const Looks& looks, ILocalizer& texts, const MonetaryFormatter& money,
                               IAnalyticsHandler& analytics,
                               const Broker<InsufficientCurrencyEvent>& insufficientCurrency);

    Task<> OnShown(ShopPurchaseModalParams params);
    Q_INVOKABLE void buy();
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

private:
    void SetupAsPurchaseModal(const ShopPurchaseModalParams& params);
    void TellShortage(const ShopPurchaseModalParams& params);

    Navigator& navigator;
    ShopTill& till;
    const EconomyState& state;
    const Looks& looks;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    IAnalyticsHandler& analytics;
    const Broker<InsufficientCurrencyEvent>& insufficientCurrency;
    std::shared_ptr<Product> product;
    Subscription sold;
};
