// The bundle that the shop promotes on the club's front page.
#pragma once

#include "Navigator.h"
#include "economy/EconomyState.h"
#include "economy/IEconomyRepository.h"
#include "localizer.h"
#include "settings/FeatureSettings.h"
#include "shown.h"

#include <QtQml>

// Owns no product data: what it shows comes from the economy state through product.
class ShopOfferTile : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, visible)
    SHOWN(QString, title)
    SHOWN(QString, price)
    SHOWN(QStringList, icons)  // of the currencies that it holds

public:
    ShopOfferTile(const FeatureUIConfigScriptable& settings, const EconomyState& state, IEconomyRepository& repository,
                  ILocalizer& texts, Navigator& navigator);
    // Renews the whole store and not just this offer.
    Task<> Refresh();
    Q_INVOKABLE void open();

private:
    // Limits the icons shown and sets the count above which Refresh logs an error.
    static constexpr int mostIcons = 4;

    const FeatureUIConfigScriptable& settings;
    IEconomyRepository& repository;
    ILocalizer& texts;
    Navigator& navigator;
    // Null while the store has no bundle with the promoted ID; the shown values and open() each
    // allow for that.
    Reactive<std::shared_ptr<Product>> product;
};
