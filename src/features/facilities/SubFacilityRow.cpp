#include "SubFacilityRow.h"

#include "numbers.h"

namespace {

QString TimeText(ILocalizer& texts, Span span) {
    const auto minutes = std::chrono::ceil<std::chrono::minutes>(std::max(span, Span(0))).count();
    if (minutes < 60) return texts.LocalizeAsync("time-minutes", "minutes", static_cast<int>(minutes));
    return texts.LocalizeAsync(
        minutes % 60 ? "time-hours-minutes" : "time-hours",
        {{"hours", static_cast<int>(minutes / 60)}, {"minutes", static_cast<int>(minutes % 60)}});
}

}  // namespace

SubFacilityRow::SubFacilityRow(const Facility& owner, std::shared_ptr<SubFacility> shown, ILocalizer& texts,
                               const QProperty<Moment>& now)
    : subFacility(std::move(shown)) {
    facility.setBinding(
        [&texts, key = "facility-type-" + EnumName(owner.FacilityType).toLower()] { return texts.LocalizeAsync(key); });
    const SubFacility& built = *subFacility;
    name.setBinding([&] { return texts.LocalizeAsync(built.NameKey); });
    level.setBinding([&] { return built.CurrentLevel.Get(); });
    building.setBinding([&] { return built.BuildingInProgress.Get(); });
    complete.setBinding([&] { return built.IsMaxLevel.Get(); });
    current.setBinding([&] { return built.ModifierCurrentValue.Get(); });
    upgraded.setBinding([&] { return built.ModifierUpgradedValue.Get(); });
    price.setBinding([&] {
        const auto next = built.NextLevel.Get();
        return next ? GroupedText(next->UpgradeCost) : QString();
    });
    time.setBinding([&] {
        if (building) return TimeText(texts, built.UpgradeCompleteTime.Get() - now.value());
        const auto next = built.NextLevel.Get();
        return next ? TimeText(texts, std::chrono::hours(next->UpgradeTimeHours)) : QString();
    });
    progress.setBinding([&] {
        if (!building) return built.MaxLevel > 0 ? double(built.CurrentLevel) / built.MaxLevel : 0.0;
        const Span whole = built.UpgradeCompleteTime.Get() - built.UpgradeStartedTime.Get();
        const Span done = now.value() - built.UpgradeStartedTime.Get();
        return whole.count() > 0 ? double(done.count()) / double(whole.count()) : 1.0;
    });
}
