/*
 * Names the picture of a morale after the first band whose upper limit it doesn't exceed.
 */
#include "core/GWDConstants.h"

QString GWDConstants::GetMoraleSpriteIconName(float morale, bool newVariant) {
    static constexpr struct {
        float upTo;
        int newBand, oldBand;
    } bands[] = {{50, 1, 5}, {75, 3, 4}, {88, 4, 3}, {100, 5, 1}};
    // Stays 0 above 100 and for NaN, which fails the comparison in each band. A morale of 60 gives
    // gwd-morale-3 or UI_Morale_4.
    int band = 0;
    for (const auto& [upTo, newBand, oldBand] : bands) {
        if (!(morale <= upTo)) continue;
        band = newVariant ? newBand : oldBand;
        break;
    }
    return (newVariant ? "gwd-morale-" : "UI_Morale_") + QString::number(band);
}
