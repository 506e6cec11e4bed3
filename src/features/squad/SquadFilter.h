// Who of a squad is looked for.
#pragma once

#include "moment.h"
#include "parameters/SquadParams.h"
#include "players/Player.h"

// Until his contract ends; 0 for one that is over.
double ContractDaysLeft(const Player& player, const Clock& clock);
bool Passes(const SquadFilterParams& filter, const Player& player, const Clock& clock);
bool Narrows(const SquadFilterParams& filter);

// The bounds of one figure, chosen on a span whose ends stand for everything beyond them.
struct MinMaxFilter {
    int min, max;
    MinMax chosen = {min, max};

    MinMax Range() const { return {chosen.min <= min ? 0 : chosen.min, chosen.max >= max ? 999999999 : chosen.max}; }
    void SetValues(const MinMax& range) { chosen = {std::max(min, range.min), std::min(max, range.max)}; }
};
