/*
 * Builds the analytics events for money that the game pays out and for what the player spends. A
 * reward's currency decides which one of several value fields carries the amount, and the place is
 * put together from the screen and tab now open. A purchase brings its own place and amounts and
 * needs no lookup.
 */
#include "economy/MoneyReports.h"

#include "Navigator.h"
#include "View.h"
#include "analytics.h"
#include "log.h"

using GWDConstants::CurrencyType;

void LogInGameReward(IAnalyticsHandler& analytics, const Navigator& navigator, const QString& currency,
                     const QVariant& amount, const char* paidFor) {
    const auto type = ParseEnum<CurrencyType>(currency);
    // Without a known currency no field could take the amount, so no event is sent.
    if (!type) return Log.Error("A reward pays in an unknown currency: " + currency);
    // Gives the amount if the currency is in the list and 0 otherwise: 50 in gold sets goldValue
    // to 50 and the other value fields to 0.
    const auto of = [&](std::initializer_list<CurrencyType> types) {
        return std::ranges::find(types, *type) != types.end() ? amount : QVariant(0);
    };
    const QString screen = navigator.GetTopScreen() ? EnumName(navigator.GetTopScreenID()) : "no screen";
    // A tab counts only while it is seen. Otherwise the placement reads "no tab" between the
    // screen and the reason.
    const auto* top = navigator.GetTopTab();  // perhaps of a page that the player has left
    const QString tab = top && top->IsSeen() ? EnumName(top->ViewID()) : "no tab";
    analytics.LogEvent(
        "inGameReward", "",
        EventParameters{{"goldValue", of({CurrencyType::credits, CurrencyType::gold})},
                        {"cashValue", of({CurrencyType::cash})},
                        {"minorBoostValue", of({CurrencyType::boost_minor})},
                        {"majorBoostValue", of({CurrencyType::boost_major})},
                        {"boostValue", of({CurrencyType::boost_fitness, CurrencyType::boost_morales,
                                           CurrencyType::boost_injuries, CurrencyType::boost_suspensions})},
                        {"placement", screen + " - " + tab + " - " + paidFor}});
}

// Amounts go out as text here, unlike in a reward. The boost fields are fixed, so they say nothing
// about the purchase.
void LogInGamePurchase(IAnalyticsHandler& analytics, const char* purchase, qint64 cash, qint64 credits,
                       const char* place, const char* parameter) {
    analytics.LogEvent("inGamePurchase", parameter,
                       EventParameters{{"purchaseName", purchase},
                                       {"goldValue", QString::number(credits)},
                                       {"cashValue", QString::number(cash)},
                                       {"placement", place},
                                       {"minorBoost", "0"},
                                       {"majorBoost", "0"},
                                       {"boostType", "null"},
                                       {"boostAmount", "0"},
                                       {"boostUse", "false"}});
}
