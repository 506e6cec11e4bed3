// The stretches of time after which something starts anew. All of them begin at midnight in UTC.
#pragma once

#include "moment.h"

enum class Every { Never, Day, Week, Season };

struct Period {
    Moment start{}, end{};  // both 0 for what never starts anew
};

// Weeks begin on Monday; a season has four of them.
inline Period PeriodOf(Every every, Moment now) {
    using namespace std::chrono;
    if (every == Every::Never) return {};
    const auto length = every == Every::Day ? days(1) : every == Every::Week ? days(7) : days(28);
    const auto monday = sys_days(1970y / January / 5);
    const auto start = monday + floor<days>(now - monday) / length * length;
    return {start, start + length};
}
