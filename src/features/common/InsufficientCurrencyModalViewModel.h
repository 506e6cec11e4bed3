// Tells what the player is short of, and offers the packs that would do.
#pragma once

#include "ModalProductItem.h"
#include "PackPurchase.h"
#include "Rows.h"
#include "ViewModels.h"
#include "user/UserState.h"

class InsufficientCurrencyModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, ready)  // nothing of the modal is seen before
    SHOWN(QString, icon)
    SHOWN(QString, amount)  // that is missing
    SHOWN(QString, text)
    SHOWN(bool, paysAtOnce)  // once a pack covers it
    SHOWN_ROWS(ModalProductItem, suggestions)
    SHOWN(bool, failed)  // the shop's goods are those of an earlier time, or none
    SHOWN(bool, buying)

public:
    InsufficientCurrencyModalViewModel(BaseModalView& view, Navigator& navigator, UserState& user, EconomyState& state,
                                       IEconomyRepository& economy, PackPurchase& purchase,
                                       const Broker<InsufficientCurrencyEvent>& insufficientCurrency, ILocalizer& texts,
                                       const MonetaryFormatter& monetaryFormatter);

    Task<> OnShown(InsufficientCurrencyModalParams params);
    Q_INVOKABLE void load() { Load().Detach(); }
    Q_INVOKABLE void buy(ModalProductItem* item);
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

    // The smallest pack that covers the cost together with the balance, and the smallest that would do so three times.
    // Where none is large enough, the largest.
    static Products Suggest(Products packs, qint64 balance, qint64 cost);

private:
    void ShowText();
    Task<> Load();
    Products PacksToOffer() const;
    Task<> Buy(std::shared_ptr<ModalProductItem> item);

    Navigator& navigator;
    UserState& user;
    EconomyState& state;
    IEconomyRepository& economy;
    PackPurchase& purchase;
    const Broker<InsufficientCurrencyEvent>& insufficientCurrency;
    ILocalizer& texts;
    const MonetaryFormatter& monetaryFormatter;
    InsufficientCurrencyModalParams modalParams;
    Reactive<bool> loading;
};
