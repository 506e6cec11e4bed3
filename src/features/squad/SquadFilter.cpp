#include "SquadFilter.h"

#include "PositionHelpers.h"

double ContractDaysLeft(const Player& player, Moment now) {
    if (!player.Contract || player.Contract->ContractExpiresAt.Get() == noMoment) return 0;
    const std::chrono::duration<double> left = player.Contract->ContractExpiresAt.Get() - now;
    return std::max(0.0, left.count() / (24 * 3600));
}

bool Passes(const SquadFilterParams& filter, const Player& player, Moment now) {
    const auto within = [](const MinMax& range, double value) { return value >= range.min && value <= range.max; };
    return filter.positions.at(static_cast<std::size_t>(PositionHelpers::GetPlayerBasicPosition(player.Position))) &&
           within(filter.rating, player.Rating) && within(filter.age, player.Age) &&
           within(filter.condition, player.GetFitness()) && within(filter.morale, player.GetMorale()) &&
           within(filter.contract, ContractDaysLeft(player, now));
}
