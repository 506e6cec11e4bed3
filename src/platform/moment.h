// Moments: points in time, held in UTC and turned into local time only to be shown or to count calendar days.
#pragma once

#include <QDateTime>
#include <QTimeZone>
#include <chrono>
#include <optional>

using Moment = std::chrono::sys_time<std::chrono::milliseconds>;
using Span = std::chrono::milliseconds;

// The first day of year 1: a date that was never set.
inline constexpr Moment noMoment{std::chrono::milliseconds(-62135596800000)};

inline Moment FromUnixSeconds(qint64 seconds) { return Moment(std::chrono::seconds(seconds)); }
inline qint64 ToUnixSeconds(Moment moment) {
    return std::chrono::floor<std::chrono::seconds>(moment).time_since_epoch().count();
}
// ISO 8601. A text without a time zone is taken as UTC; what is no date gives nothing.
std::optional<Moment> ParseMoment(const QString& text);
QString ToIsoText(Moment moment);

// Tells the time. Whoever needs it asks for a clock, so that a test can set it.
class Clock {
public:
    virtual ~Clock() = default;
    virtual Moment Now() const;
    QDateTime ToLocal(Moment moment) const {
        const auto milliseconds = moment.time_since_epoch().count();
        return zone ? QDateTime::fromMSecsSinceEpoch(milliseconds, *zone)
                    : QDateTime::fromMSecsSinceEpoch(milliseconds);
    }
    QDateTime LocalNow() const { return ToLocal(Now()); }
    QDate Today() const { return LocalNow().date(); }

    // Whatever counts days counts these. They last as long as real ones, unless somebody wants to watch them pass.
    Span day = std::chrono::hours(24);
    Moment In(int days) const { return Now() + days * day; }
    double InDays(Span span) const { return double(span.count()) / double(day.count()); }
    Moment StartOfDay(Moment moment) const { return moment - moment.time_since_epoch() % day; }  // in UTC
    // Real days are those of the player's own calendar.
    qint64 DayNumber(Moment moment) const {
        return day < std::chrono::hours(24) ? moment.time_since_epoch() / day : ToLocal(moment).date().toJulianDay();
    }

    std::optional<QTimeZone> zone;  // instead of the one that the device is in
};

// A clock that stands still until it is moved.
class SetClock : public Clock {
public:
    explicit SetClock(Moment now) : now(now) {}
    Moment Now() const override { return now; }

    Moment now;
};
