#include "Inks.h"

#include <array>
#include <cmath>

// In the Oklab colour space: lightness, from green to red, from blue to yellow.
static std::array<double, 3> Lab(const QColor& colour) {
    const auto channel = [](double c) { return c <= 0.03928 ? c / 12.92 : std::pow((c + 0.055) / 1.055, 2.4); };
    const double r = channel(colour.redF()), g = channel(colour.greenF()), b = channel(colour.blueF());
    const double l = std::cbrt(0.4122 * r + 0.5363 * g + 0.0514 * b);
    const double m = std::cbrt(0.2119 * r + 0.6807 * g + 0.1074 * b);
    const double s = std::cbrt(0.0883 * r + 0.2817 * g + 0.63 * b);
    return {0.2105 * l + 0.7936 * m - 0.0041 * s, 1.978 * l - 2.4286 * m + 0.4506 * s,
            0.0259 * l + 0.7828 * m - 0.8087 * s};
}

// Hue counts twice: dark green and navy differ, two blues don't. One man in twelve sees no difference between green and
// red, so that it mustn't be all there is.
bool Inks::differ(const QColor& one, const QColor& other) {
    const auto a = Lab(one), b = Lab(other);
    const double seenByAll = std::hypot(a[0] - b[0], 2 * (a[2] - b[2]));
    return std::hypot(seenByAll, 2 * (a[1] - b[1])) > 0.24 && seenByAll > 0.15;
}
