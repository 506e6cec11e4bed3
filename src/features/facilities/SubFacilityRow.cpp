/*
 * Turns one part of a facility into texts and numbers for the view. Each binding reads the shared
 * subject, and those for a running upgrade also read now, so the countdown and the partial level
 * move with the screen's clock.
 */
#include "SubFacilityRow.h"

#include "helpers/HelperNumbers.h"

namespace {

// 3725 s give "1:02:05". Hours aren't wrapped into days, so 90000 s give "25:00:00", and a time
// already past stays at "0:00:00".
QString LeftText(Span left) {
    const auto seconds = std::max<qint64>(0, std::chrono::duration_cast<std::chrono::seconds>(left).count());
    return QString("%1:%2:%3")
        .arg(seconds / 3600)
        .arg(seconds / 60 % 60, 2, 10, QChar('0'))
        .arg(seconds % 60, 2, 10, QChar('0'));
}

// How much of the next level stands already. All of it does once the server says so.
double Share(const SubFacility& part, Moment now) {
    // Capped so that a part at level 3 shows at most 3.99 until CurrentLevel itself rises.
    return std::min(0.99, HelperFloats::PassedShare(part.BuildingStartTime, part.BuildingEndTime, now));
}

}  // namespace

SubFacilityRow::SubFacilityRow(std::shared_ptr<SubFacility> shown, ILocalizer& texts, const MonetaryFormatter& money,
                               const Reactive<Moment>& now)
    : subject(std::move(shown)) {
    const SubFacility& part = *subject;
    kind = EnumName(part.SubFacilityType);
    name.setBinding([&] { return texts.LocalizeAsync(part.NameKey); });
    effect.setBinding([&] { return texts.LocalizeAsync(part.ModifierNameKey); });
    current.setBinding([&] { return part.ModifierCurrentValue.Get(); });
    upgraded.setBinding([&] { return part.IsMaxLevel ? QString() : part.ModifierUpgradedValue.Get(); });
    building.setBinding([&] { return part.BuildingInProgress.Get(); });
    complete.setBinding([&] { return part.IsMaxLevel.Get(); });
    level.setBinding([&] { return part.CurrentLevel + (building ? Share(part, now.value()) : 0.0); });
    left.setBinding([&] { return building ? LeftText(part.BuildingEndTime.Get() - now.value()) : QString(); });
    gold.setBinding([&] {
        const int credits = part.InstantUpgradeCost;
        // Empty at a price of 0 too, so no offer to pay appears then.
        return building && credits > 0 ? QString::number(credits) : QString();
    });
    price.setBinding([&] {
        const auto next = part.NextLevel.Get();
        return next ? money.GetAmountText(next->UpgradeCost) : QString();
    });
    time.setBinding([&] {
        const auto next = part.NextLevel.Get();
        if (!next) return QString();
        const int hours = next->UpgradeTimeHours;
        const char* key = hours > 1 ? "facilities-upgrade-hours" : "facilities-upgrade-hour";
        // 5 hours take the plural key, 1 hour the singular, and 0 stands for less than an hour:
        // the singular key with "< 1".
        return texts.LocalizeAsync(key, "number", hours ? QVariant(hours) : "< 1");
    });
}
