// Messages about what the player buys, earns and lacks.
#pragma once

#include "parameters/ShopParams.h"

struct CurrencySpentEvent {
    GWDConstants::CurrencyType Type = GWDConstants::CurrencyType::cash;
    int Value = 0;
};
// A purchase changed this balance.
struct PurchaseCurrencyEvent {
    GWDConstants::CurrencyType CurrencyType = GWDConstants::CurrencyType::cash;
};
// A claimed reward changed this balance.
struct RewardedCurrencyEvent {
    GWDConstants::CurrencyType CurrencyType = GWDConstants::CurrencyType::cash;
};
struct PurchaseItemEvent {
    QString productID;
};
// Opens the modal of that name.
struct InsufficientCurrencyEvent {
    InsufficientCurrencyModalParams ModalParams;
};
// Opens a toast.
struct PaymentRefusedEvent {
    QString message;
};
struct OpenPurchaseCurrencyEvent {
    GWDConstants::CurrencyType CurrencyType = GWDConstants::CurrencyType::cash;
    int Cost = 0, InsufficientCurrencyAmount = 0;
    std::function<void()> OriginAction;  // what to try again
};
// Opens the modal in which the player claims them.
struct RewardsClaimedEvent {
    RewardsModalParams paramsToPass;
};
