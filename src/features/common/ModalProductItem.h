// One pack that a modal offers: what it holds, and the button that buys it.
#pragma once

#include "economy/Product.h"
#include "helpers/MonetaryFormatter.h"
#include "shown.h"

#include <QQmlEngine>

class ModalProductItem : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its modal")
    SHOWN(bool, visible)
    SHOWN(QString, icon)
    SHOWN(QString, text)
    SHOWN(QString, buttonText)
    SHOWN(QString, priceIcon)  // none for a price in money
    SHOWN(bool, busy)

public:
    ModalProductItem(std::shared_ptr<Product> product, ILocalizer& texts, const MonetaryFormatter& monetaryFormatter);
    // Without an amount or a picture there is nothing to offer.
    void SetItem(const QString& sprite, qint64 amount);

    const std::shared_ptr<Product> product;

private:
    const MonetaryFormatter& monetaryFormatter;
};
