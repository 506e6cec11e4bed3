/*
 * Tests players against a filter, and tells whether a filter differs from one that lets everybody
 * through.
 */
#include "SquadFilter.h"

#include "PositionHelpers.h"
#include "numbers.h"

double ContractDaysLeft(const Player& player, const Clock& clock) {
    return std::max(0.0, clock.InDays(player.GetContractEnd() - clock.Now()));
}

// By the figures that the manager reads in the table.
bool Passes(const SquadFilterParams& filter, const Player& player, const Clock& clock) {
    // Both ends belong to the range. A rating of 74.9 counts as 74 and fails a minimum of 75,
    // while a fitness of 74.6 counts as 75 and passes it.
    const auto within = [](const MinMax& range, double value) { return value >= range.min && value <= range.max; };
    return filter.positions.at(static_cast<std::size_t>(PositionHelpers::GetPlayerBasicPosition(player.Position))) &&
           within(filter.rating, std::floor(player.Rating)) && within(filter.age, player.Age) &&
           within(filter.condition, RoundHalfEven(player.GetFitness())) &&
           within(filter.morale, RoundHalfEven(player.GetMorale())) &&
           within(filter.contract, std::floor(ContractDaysLeft(player, clock)));
}

bool Narrows(const SquadFilterParams& filter) {
    const SquadFilterParams all;
    // A default upper bound stands for no limit, and that of the rating serves for all five
    // ranges. The attribute groups don't count as narrowing.
    const auto narrows = [&](const MinMax& range) { return range.min > 0 || range.max < all.rating.max; };
    return filter.positions != all.positions || narrows(filter.rating) || narrows(filter.age) ||
           narrows(filter.contract) || narrows(filter.condition) || narrows(filter.morale);
}
