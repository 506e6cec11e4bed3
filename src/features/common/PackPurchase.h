// Buys a pack for which something else has to wait. It belongs to no modal: one that is closed meanwhile stops neither
// the purchase nor what the player wanted it for.
#pragma once

#include "Navigator.h"
#include "View.h"
#include "economy/EconomyRepository.h"
#include "localizer.h"

class PackPurchase : public TaskOwner {
public:
    PackPurchase(IEconomyRepository& economy, Navigator& navigator, ILocalizer& texts)
        : economy(economy), navigator(navigator), texts(texts) {}

    // One at a time.
    Reactive<bool> isRunning;
    // Then goes on with what the money was missing for, and closes the modal that offered the pack.
    Task<> Buy(std::shared_ptr<Product> pack, InsufficientCurrencyModalParams wanted, QPointer<BaseModalView> offer);

private:
    IEconomyRepository& economy;
    Navigator& navigator;
    ILocalizer& texts;
};
