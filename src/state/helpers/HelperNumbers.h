// Small helpers for numbers, where the game counts in its own way: halves go to the even neighbour, and what doesn't
// fit a whole number ends at its limit.
#pragma once

#include "moment.h"
#include "numbers.h"

#include <QPointF>
#include <algorithm>
#include <limits>
#include <numbers>

namespace HelperFloats {

inline int ToInt(double value) {
    if (std::isnan(value)) return 0;
    return static_cast<int>(
        std::clamp<double>(value, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}
inline float Round(float value) { return static_cast<float>(RoundHalfEven(value)); }
inline int RoundToInt(double value) { return ToInt(RoundHalfEven(value)); }
inline int FloorToInt(double value) { return ToInt(std::floor(value)); }
inline int CeilToInt(double value) { return ToInt(std::ceil(value)); }

// Where the value lies between its ends, on another scale. It never leaves that scale.
inline float ValueMapper(float value, float valMin, float valMax, float outMin, float outMax) {
    return std::lerp(outMin, outMax, std::clamp((value - valMin) / (valMax - valMin), 0.f, 1.f));
}

// How much of the time between two moments has passed, from 0 to 1. Of none at all it is everything.
inline double PassedShare(Moment from, Moment to, Moment now) {
    return to <= from ? 1 : std::clamp(double((now - from).count()) / double((to - from).count()), 0.0, 1.0);
}

// When as many usual days will have passed as the world counts between the two: for whatever tells them in hours.
inline Moment OnUsualDays(Moment from, Moment to, const Clock& clock) {
    const std::chrono::duration<double, std::chrono::days::period> days(clock.InDays(to - from));
    return to <= from ? to : from + std::chrono::round<Span>(days);
}

}  // namespace HelperFloats

namespace HelperInt {

// For amounts that the server counts further than the game does.
inline int Narrow(qint64 value) {
    return static_cast<int>(
        std::clamp<qint64>(value, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}
inline int ValueMapper(float value, float valMin, float valMax, int outMin, int outMax) {
    return HelperFloats::RoundToInt(
        HelperFloats::ValueMapper(value, valMin, valMax, static_cast<float>(outMin), static_cast<float>(outMax)));
}
// The whole text as a number, or the default.
inline int TryParse(const QString& source, int defaultValue) {
    bool isNumber = false;
    const int number = source.trimmed().toInt(&isNumber);
    return isNumber ? number : defaultValue;
}

}  // namespace HelperInt

namespace HelperVectors {

// In degrees from the first to the second, from -180 to 180, counter-clockwise; 0 where one has no length.
inline double AngleBetweenVector2(QPointF from, QPointF to) {
    return std::atan2(from.x() * to.y() - from.y() * to.x(), QPointF::dotProduct(from, to)) * 180 / std::numbers::pi;
}

}  // namespace HelperVectors
