/*
 * Picks the first unit whose upper limit lies above the elapsed time, and counts whole units of
 * it.
 */
#include "RelativeTime.h"

QString GetRelativeTime(ILocalizer& texts, Span elapsed) {
    using namespace std::chrono;
    static constexpr struct {
        Span length;  // of one
        Span below;   // up to here they are counted
        const char *one, *many;
    } units[] = {{seconds(1), minutes(1), "seconds", "seconds"}, {minutes(1), hours(1), "minute", "minutes"},
                 {hours(1), days(1), "hour", "hours"},           {days(1), days(7), "day", "days"},
                 {days(7), days(30), "week", "weeks"},           {days(30), days(365), "month", "months"},
                 {days(365), Span::max(), "year", "years"}};
    const QString key = "assistant-manager-time-";
    // Negative spans end here too, when a message is dated slightly ahead of the clock.
    if (elapsed < seconds(1)) return texts.LocalizeAsync(key + "now");
    const auto* unit = std::ranges::find_if(units, [&](const auto& each) { return elapsed < each.below; });
    // Division drops the remainder: 13 days give 1 and the key "week", 29 days give 4 and "weeks".
    const auto number = elapsed / unit->length;
    return texts.LocalizeAsync(key + (number == 1 ? unit->one : unit->many), "Number", qint64(number));
}
