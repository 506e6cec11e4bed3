/*
 * Fills one boost strip from a player's record: the text, the bar or icon, and whether the boost
 * can be used. Initialize picks the branch by the strip's boost type and stores the delegate that
 * press() later calls, so it has to run before the strip can be pressed.
 */
#include "QuickPlayerModalBoost.h"

#include "helpers/HelperNumbers.h"
#include "helpers/Helpers.h"

using GWDConstants::CurrencyType;

QString QuickPlayerModalBoost::RemainingTime(Span left) {
    // Both casts cut off the remainder. 47 hours are 1 whole day and so are told as hours, while
    // 48 make "2 Days Remaining".
    const auto days = std::chrono::duration_cast<std::chrono::days>(left).count();
    if (days >= 2) return QString::number(days) + " Days Remaining";
    const auto hours = std::chrono::duration_cast<std::chrono::hours>(left).count();
    return QString::number(hours) + (hours > 1 ? " hours remaining" : " hour remaining");
}

void QuickPlayerModalBoost::Initialize(const TacticsHandlerPlayer& player, ApplyBoostDelegate applyBoost,
                                       const MonetaryFormatter& money, Moment now) {
    apply = std::move(applyBoost);
    const bool isShape = boostType == BoostType::Fitness || boostType == BoostType::Morale;
    boostButtonText =
        money.GetValueText(1, {.currencyType = isShape ? CurrencyType::boost_minor : CurrencyType::boost_major});
    // Reset first, so that strips other than morale show no icon.
    morale = -1;
    if (isShape) {
        const float value = boostType == BoostType::Fitness ? player.Fitness : player.Morale;
        subTitleText = PlainText(value) + "%";
        share = value / 100;
        canBoost = value < 100;
        // Five steps of 20: a morale of 75 gives 3.75, cut to 3. At 100 the division gives 5,
        // which the clamp brings back to 4.
        if (boostType == BoostType::Morale) morale = std::clamp(int(value / 20), 0, 4);
    } else if (boostType == BoostType::Suspension) {
        subTitleText = player.IsSuspended ? "Suspended" : "Not Suspended";
        canBoost = player.IsSuspended;
    } else if (boostType == BoostType::Injury) {
        subTitleText = player.IsInjured ? Helpers::FormatName(EnumName(player.InjuryType), "") + "\n" +
                                              RemainingTime(player.InjuryDuration - now)
                                        : "Not Injured";
        canBoost = player.IsInjured;
    }
}
