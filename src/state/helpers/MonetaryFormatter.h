// Money and other large numbers as the game writes them.
#pragma once

#include "core/GWDConstants.h"
#include "localizer.h"

class MonetaryFormatter {
public:
    struct Style {
        bool showCurrencySymbol = true;
        GWDConstants::CurrencyType currencyType = GWDConstants::CurrencyType::cash;
        bool useCommaNotation = false;  // 1,240 rather than 1.24K
    };

    explicit MonetaryFormatter(ILocalizer& localizer) : localizer(localizer) {}

    // The short form of an amount, with up to two decimals: 999, 1.5K, - 2.35M.
    QString GetValueText(double value, const Style& style) const;
    QString GetValueText(double value) const { return GetValueText(value, {}); }
    // The same without its icon, which nearly all pages print themselves.
    QString GetAmountText(double value) const { return GetValueText(value, {.showCurrencySymbol = false}); }
    // What is left of money in and out: +268.97K, - 2.22M.
    QString GetBalanceText(double balance) const;

    // The icons of currencies stand in the text as tags: <sprite=5>.
    static QString GetCurrencyIconText(GWDConstants::CurrencyType type);
    static QString GetInlineSprite(const QString& currencyId);
    static QString GetCurrencyText(GWDConstants::CurrencyType type);
    static const char* GetCurrencyNameKey(GWDConstants::CurrencyType type);  // of what players call it
    // Whatever is neither cash nor a boost counts as credits.
    static GWDConstants::CurrencyType GetCurrencyType(const QString& currencyId);

    // One sensible step up or down, on a multiple of the step if it is to be round.
    static double IncrementMonetaryValue(double value, bool round);
    static double DecrementMonetaryValue(double value, bool round);
    static int RoundMonetaryValue(double value);
    static int toNearest(double value, double nearest);
    static int toNearestUp(double value, double nearest);

private:
    ILocalizer& localizer;
};
