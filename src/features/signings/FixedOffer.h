// Somebody at a fixed price, for a BuyCell, a cover or a place under the floodlights.
#pragma once

#include "market/BuyNowState.h"
#include "market/ScoutingState.h"
#include "market/SpotlightState.h"
#include "shown.h"

#include <QQmlEngine>
#include <variant>

class MonetaryFormatter;
class SigningDeals;

class FixedOffer : public QObject, public std::enable_shared_from_this<FixedOffer> {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a list")
    SHOWN(QString, cash)
    SHOWN(QString, gold)
    SHOWN(QString, saving)  // how far the cash is under his value: "38%"
    SHOWN(bool, owned)
    SHOWN(bool, busy)

public:
    using Listing = std::variant<std::shared_ptr<BuyNowListing>, std::shared_ptr<SpotlightListing>,
                                 std::shared_ptr<ScoutingResult>>;
    struct Terms {
        QString listingId;
        int playerDataId, inceptionType;
        qint64 credits, cash;  // both are due
        qint64 value;
    };

    FixedOffer(Listing listing, SigningDeals& deals, const MonetaryFormatter& money);

    Q_INVOKABLE void buy();

    const Listing subject;
    const Terms terms;
    const double underValue;  // as a share of it

private:
    SigningDeals& deals;
};
