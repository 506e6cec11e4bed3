/*
 * Binds one facility's name and level to its subject and makes a row for each of its parts,
 * handing the screen's clock on to them.
 */
#include "FacilityPlot.h"

FacilityPlot::FacilityPlot(std::shared_ptr<Facility> shown, ILocalizer& texts, const MonetaryFormatter& money,
                           const Reactive<Moment>& now)
    : subject(std::move(shown)) {
    kind = EnumName(subject->FacilityType);
    name.setBinding([this, &texts] { return texts.LocalizeAsync("facility-type-" + kind.value().toLower()); });
    parts.Show(subject->SubFacilities,
               [&](const auto& part) { return std::make_shared<SubFacilityRow>(part, texts, money, now); });
    // The cast cuts the average, so 3.75 shows as level 3.
    level.setBinding([this, &texts] {
        return texts.LocalizeAsync("finances-level", "Number", static_cast<int>(subject->CalculateAverage()));
    });
}
