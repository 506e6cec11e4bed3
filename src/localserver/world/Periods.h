// The stretches of time after which something starts anew: days of the world, by which everything in it is counted.
#pragma once

#include "world/World.h"

enum class Every { Never, Day, Week, Season };

struct Period {
    Moment start{}, end{};  // both 0 for what never starts anew
};

// A usual day begins at midnight in UTC and a week on Monday. A season of objectives and of the season pass has four
// weeks; that of the leagues has its own length.
inline Period PeriodOf(const World& world, Every every, Moment then) {
    if (every == Every::Never) return {};
    const Span length = world.day * (every == Every::Day ? 1 : every == Every::Week ? 7 : 28);
    const Moment monday(world.day * -24);  // days are counted from a Thursday
    const Moment start = then - (then - monday) % length;
    return {start, start + length};
}
inline Period PeriodOf(const World& world, Every every) { return PeriodOf(world, every, world.now); }
