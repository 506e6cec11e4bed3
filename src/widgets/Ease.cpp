/*
 * Builds a curve of 6t^5 - 15t^4 + 10t^3, which starts and ends at rest.
 */
#include "Ease.h"

QEasingCurve Ease::Smoother() {
    QEasingCurve curve;
    curve.setCustomType([](qreal t) { return t * t * t * (t * (6 * t - 15) + 10); });
    return curve;
}
