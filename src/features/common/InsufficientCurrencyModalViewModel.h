// Says how much is missing, and offers the packs that would cover it.
#pragma once

#include "Navigator.h"
#include "economy/EconomyRepository.h"
#include "helpers/MonetaryFormatter.h"
#include "user/UserState.h"

// One pack on offer.
class ModalProductItem : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its modal")
    Q_PROPERTY(QString icon MEMBER icon CONSTANT)
    Q_PROPERTY(QString amount MEMBER amount CONSTANT)
    Q_PROPERTY(QString price MEMBER price CONSTANT)

public:
    QString icon, amount, price;
    std::shared_ptr<Product> product;
};

class InsufficientCurrencyModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QString, message)
    SHOWN(QString, icon)  // of the currency
    SHOWN(QList<ModalProductItem*>, offers)
    SHOWN(bool, ready)
    SHOWN(bool, buying)

public:
    InsufficientCurrencyModalViewModel(BaseModalView& view, Navigator& navigator, UserState& user, EconomyState& economy,
                                       IEconomyRepository& shop, const Broker<InsufficientCurrencyEvent>& insufficientCurrency,
                                       ILocalizer& texts, const MonetaryFormatter& money)
        : BaseModalViewModel(view), navigator(navigator), user(user), economy(economy), shop(shop),
          insufficientCurrency(insufficientCurrency), texts(texts), money(money) {}

    // With the InsufficientCurrencyModalParams.
    Task<> OnShown(std::any data) override;
    Q_INVOKABLE void buy(ModalProductItem* offer);
    Q_INVOKABLE void close();

    // At most two: the smallest pack that covers the cost, and the smallest that would cover it three times.
    static Products Suggest(Products candidates, qint64 balance, qint64 cost);

private:
    void Offer();
    Task<> Buy(std::shared_ptr<Product> product);

    Navigator& navigator;
    UserState& user;
    EconomyState& economy;
    IEconomyRepository& shop;
    const Broker<InsufficientCurrencyEvent>& insufficientCurrency;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    InsufficientCurrencyModalParams modalParams;
    std::vector<std::unique_ptr<ModalProductItem>> ownOffers;
};
