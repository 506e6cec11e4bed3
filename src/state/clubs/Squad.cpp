#include "clubs/Squad.h"

bool Squad::IsInLineup(int playerId) const {
    return std::ranges::any_of(Lineup.list(), [&](auto& slot) { return slot->PlayerInstanceId == playerId; });
}

std::vector<int> Squad::GetLineUpPlayerIDs() const {
    std::vector<int> ids;
    for (const auto& slot : Lineup) ids.push_back(slot->PlayerInstanceId);
    return ids;
}

std::vector<std::shared_ptr<LineupPlayer>> Squad::GetSlots() const {
    auto taken = Lineup.list();
    std::ranges::stable_sort(taken, {}, [](auto& slot) { return slot->Position.Get(); });
    return taken;
}
