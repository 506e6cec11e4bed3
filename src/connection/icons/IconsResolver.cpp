/*
 * Translates icon names through one fixed table, which the currency lookup also goes through, so a
 * stamp is renamed in a single place; the tag for an icon inside a text comes from
 * MonetaryFormatter instead.
 */
#include "IconsResolver.h"

#include "helpers/MonetaryFormatter.h"

#include <QHash>

QString IconsResolver::Get(const QString& iconName) {
    static const QHash<QString, QString> stamps{
        {"GWD_CashBundle1", "cash"},   {"UI_Coin5", "credits"},    {"ui_gold", "credits"},
        {"ui_boosts_minor", "energy"}, {"ui_boosts_major", "aid"}, {"green-arrow-rotated", "transfer"},
        {"gwd-morale-1", "down"},      {"gwd-morale-2", "down"},   {"gwd-morale-3", "right"},
        {"gwd-morale-4", "up"},        {"gwd-morale-5", "up"},
    };
    // The name itself is the default: "gwd-morale-2" gives "down", while "cash" comes back as
    // "cash".
    return stamps.value(iconName, iconName);
}

QString IconsResolver::GetCurrencySprite(GWDConstants::CurrencyType currency) {
    using GWDConstants::CurrencyType;
    switch (currency) {
        case CurrencyType::cash:
            return Get("GWD_CashBundle1");
        case CurrencyType::boost_minor:
            return Get("ui_boosts_minor");
        case CurrencyType::boost_major:
            return Get("ui_boosts_major");
        // Any other currency shows the credits stamp.
        default:
            return Get("UI_Coin5");
    }
}

QString IconsResolver::GetInlineSpriteText(GWDConstants::CurrencyType currency) {
    return MonetaryFormatter::GetCurrencyIconText(currency);
}
