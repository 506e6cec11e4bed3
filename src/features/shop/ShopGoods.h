// The shop's goods as its pages show them: single ones with their price, the shelves they stand on, and bundles.
#pragma once

#include "CountdownTimer.h"
#include "Rows.h"
#include "ShopTill.h"
#include "helpers/MonetaryFormatter.h"

// What is in a pack or bundle, as Goods pile it up.
QVariantList ContentsOf(const ShopPurchaseModalParams& params, const MonetaryFormatter::Style& style,
                        const MonetaryFormatter& money);

// A price as it is printed, and the icon of its currency. The phone's store names its own.
struct PriceTagText {
    QString text, icon;
};
PriceTagText PrintPrice(const Product& product, ILocalizer& texts);

// One pack, kit or badge.
class ShopBox : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("stands on its page")
    SHOWN(QString, name)
    SHOWN(QString, amount)  // that a pack holds
    SHOWN(QString, price)
    SHOWN(QString, currency)
    SHOWN(bool, owned)
    SHOWN(bool, isBestValue)
    SHOWN(QVariantMap, look)  // of a kit or badge

public:
    ShopBox(std::shared_ptr<Product> product, ILocalizer& texts, const MonetaryFormatter& money);

    const std::shared_ptr<Product> subject;
};

// One shelf.
class ShopPage : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to its tab")
    SHOWN(QString, icon)
    SHOWN(QString, name)
    SHOWN(QString, freeAmount)  // in the pack that an advert pays for; none while there is none to take
    SHOWN_ROWS(ShopBox, boxes)

public:
    explicit ShopPage(const QString& subject) : subject(subject) {}

    const QString subject;  // what stands on it
};

// One bundle.
class ShopEvent : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to its tab")
    SHOWN(QString, name)
    SHOWN(QString, description)
    SHOWN(QVariantList, contents)
    SHOWN(QString, cost)
    SHOWN(QString, currency)
    SHOWN(QString, costWithoutDiscount)
    SHOWN(QString, discounted)
    SHOWN(bool, busy)
    SHOWN_PART(CountdownTimer, countdownTimer)

public:
    ShopEvent(std::shared_ptr<Product> product, const ShopTill& till, ILocalizer& texts, const MonetaryFormatter& money,
              MainLoop& loop, const Clock& clock);

    const std::shared_ptr<Product> subject;

private:
    CountdownTimer countdownTimer;
};
