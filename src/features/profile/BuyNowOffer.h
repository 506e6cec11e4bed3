// A player at a fixed price: what his contract would say, and the signature.
#pragma once

#include "BaseComponentViewModel.h"
#include "analytics.h"
#include "helpers/MonetaryFormatter.h"
#include "market/BuyNowState.h"
#include "market/IBuyNowRepository.h"
#include "user/UserState.h"

class BuyNowOffer : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a tab")
    SHOWN(bool, known)  // the offer still stands on the list
    SHOWN(QString, name)
    SHOWN(QString, salary)
    SHOWN(QString, length)
    SHOWN(QString, value)
    SHOWN(QString, cash)
    SHOWN(QString, credits)
    SHOWN(QString, ownCash)
    SHOWN(QString, ownCredits)
    SHOWN(bool, owned)
    SHOWN(bool, busy)

public:
    BuyNowOffer(IBuyNowRepository& buyNow, const UserState& user, IAnalyticsHandler& analytics,
                const MonetaryFormatter& money, ILocalizer& texts);

    void Initialise(const QString& listingId, std::shared_ptr<Player> player);
    Q_INVOKABLE void buy() { Buy().Detach(); }

private:
    Task<> Buy();

    IBuyNowRepository& buyNow;
    IAnalyticsHandler& analytics;
    const MonetaryFormatter& money;
    ILocalizer& texts;
    std::shared_ptr<BuyNowListing> listing;  // the last one that was there
    std::shared_ptr<Player> player;
};
