/*
 * Writes amounts as text, maps currencies to icons, names and keys, and moves or rounds amounts by
 * steps that grow with their size. The other amount texts all go through GetValueText with a
 * style. The steps come from two tables that StepOf searches, and whole results pass through
 * HelperFloats::ToInt, which ends at the limits of int.
 */
#include "helpers/MonetaryFormatter.h"

#include "helpers/HelperNumbers.h"
#include "numbers.h"

#include <functional>

using GWDConstants::CurrencyType;

QString MonetaryFormatter::GetValueText(double value, const Style& style) const {
    // From large to small, since the loop takes the first band that the amount reaches. 1500
    // misses the first two and is written as 1.5 in the text for thousands; below 1000 the plain
    // short text stays.
    static constexpr std::pair<double, const char*> bands[] = {
        {1e9, "monetary-billions"}, {1e6, "monetary-millions"}, {1e3, "monetary-thousands"}};
    const double amount = std::abs(value);
    QString body = style.useCommaNotation ? GroupedText(amount) : ShortText(amount, 2);
    if (!style.useCommaNotation) {
        for (const auto& [from, key] : bands) {
            if (amount < from) continue;
            body = localizer.LocalizeAsync(key, "number", ShortText(amount / from, 2));
            break;
        }
    }
    const QString icon = style.showCurrencySymbol ? GetCurrencyIconText(style.currencyType) : QString();
    // The body is made from the absolute value, so the sign can stand between icon and number.
    return icon + (value < 0 ? "- " : "") + body;
}

QString MonetaryFormatter::GetBalanceText(double balance) const {
    // Zero gets no sign, and a negative balance already has its own from GetValueText.
    return (balance > 0 ? "+" : "") + GetAmountText(balance);
}

QString MonetaryFormatter::GetCurrencyIconText(CurrencyType type) {
    switch (type) {
        case CurrencyType::cash:
            return "<sprite=5>";
        case CurrencyType::credits:
        case CurrencyType::gold:
            return "<sprite=6>";
        case CurrencyType::boost_minor:
            return "<sprite=7>";
        case CurrencyType::boost_major:
            return "<sprite=8>";
        default:
            return "";
    }
}

QString MonetaryFormatter::GetInlineSprite(const QString& currencyId) {
    if (currencyId == "credits") return "<sprite=6>";
    const bool known = currencyId == "cash" || currencyId == "boost_minor" || currencyId == "boost_major";
    return known ? "<sprite name=" + currencyId + ">" : "";
}

const char* MonetaryFormatter::GetCurrencyNameKey(CurrencyType type) {
    switch (type) {
        case CurrencyType::cash:
            return "cash";
        case CurrencyType::boost_minor:
            return "energy-drinks";
        case CurrencyType::boost_major:
            return "first-aid-kits";
        default:
            return "currency-gold";
    }
}

QString MonetaryFormatter::GetCurrencyText(CurrencyType type) {
    switch (type) {
        case CurrencyType::cash:
            return "Cash";
        case CurrencyType::credits:
            return "Gold";
        case CurrencyType::boost_minor:
            return "Boost Minor";
        case CurrencyType::boost_major:
            return "Boost Major";
        default:
            return "Unknown";
    }
}

// Compares with the enumerators' names, so renaming one changes which id is recognised.
CurrencyType MonetaryFormatter::GetCurrencyType(const QString& currencyId) {
    for (const auto type : {CurrencyType::cash, CurrencyType::boost_minor, CurrencyType::boost_major})
        if (currencyId == EnumName(type)) return type;
    return CurrencyType::credits;
}

namespace {

// The step of the first bound that the value is below; the last one has no bound.
struct Step {
    double below, step;
};
constexpr double noBound = std::numeric_limits<double>::infinity();
constexpr Step changes[] = {{50, 2},    {100, 5},    {500, 25},  {1e3, 50},   {5e3, 250}, {1e4, 500},    {5e4, 2500},
                            {1e5, 5e3}, {5e5, 25e3}, {1e6, 5e4}, {5e6, 25e4}, {1e7, 5e5}, {noBound, 1e6}};
constexpr Step roundings[] = {{250, 10},  {1e3, 25},  {5e3, 50},  {1e4, 100}, {5e4, 500},    {1e5, 1e3},
                              {5e5, 5e3}, {1e6, 1e4}, {1e7, 1e5}, {5e7, 5e5}, {noBound, 1e6}};

// The comparison decides where a value right on a bound belongs. In the table of changes, 100
// takes step 25 with less and step 5 with less_equal, so it goes up to 125 but down to 95.
template <class Before> double StepOf(const auto& steps, double value, Before before) {
    for (const auto& [bound, step] : steps)
        if (before(value, bound)) return step;
    // Reached when no comparison holds, as for NaN.
    return std::end(steps)[-1].step;
}

// Rounds the number of steps, not the value: 103 up by 25 is 5.12 steps, so 125. Going down, the
// change is negative and its sign cancels out: 78 / -25 is -3.12, rounded to -3, and times -25
// that makes 75.
double Changed(double value, double change, bool round) {
    return round ? RoundHalfEven((value + change) / change) * change : value + change;
}

}  // namespace

double MonetaryFormatter::IncrementMonetaryValue(double value, bool round) {
    return Changed(value, StepOf(changes, value, std::less()), round);
}
double MonetaryFormatter::DecrementMonetaryValue(double value, bool round) {
    return Changed(value, -StepOf(changes, value, std::less_equal()), round);
}
// 1260 lies below 5000 and takes step 50: 25.2 steps become 25, which makes 1250.
int MonetaryFormatter::RoundMonetaryValue(double value) {
    return toNearest(value, StepOf(roundings, value, std::less()));
}
// A half goes to the even multiple: to the nearest 10, 25 gives 20 and 35 gives 40.
int MonetaryFormatter::toNearest(double value, double nearest) {
    return HelperFloats::ToInt(RoundHalfEven(value / nearest) * nearest);
}
int MonetaryFormatter::toNearestUp(double value, double nearest) {
    return HelperFloats::ToInt(std::ceil(value / nearest) * nearest);
}
