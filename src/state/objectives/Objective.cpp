/*
 * Counts the progress, open tasks and waiting rewards of one objective, which ObjectivesState sums
 * by type.
 */
#include "objectives/Objective.h"

#include "core/lists.h"

float ObjectiveProgress::GetProgressFloat() const {
    // With a maximum of 0 there is nothing to divide by, so the bar is empty or full.
    if (MaxProgressCount == 0) return Completed ? 1 : 0;
    return static_cast<float>(CurrentProgressCount) / static_cast<float>(MaxProgressCount);
}

void ObjectiveProgress::Advance() {
    CurrentProgressCount = std::max(0, std::min(CurrentProgressCount + 1, MaxProgressCount.Get()));
    Completed = CurrentProgressCount == MaxProgressCount;
}

std::shared_ptr<SubObjective> Objective::GetSubObjectiveByID(const QString& id) const {
    return lists::FirstWith(SubObjectives, &SubObjective::ID, id);
}

int Objective::CountIncomplete() const {
    // The objective's own flag comes first: once it is set, unfinished parts no longer count.
    if (Completed) return 0;
    if (SubObjectives.IsEmpty()) return 1;
    return static_cast<int>(std::ranges::count_if(SubObjectives, [](const auto& part) { return !part->Completed; }));
}

int Objective::CountUnclaimed() const {
    // The reward of an objective with parts is left out here; ObjectivesState::CountRewards adds
    // it.
    if (SubObjectives.IsEmpty()) return IsUnclaimed();
    return static_cast<int>(std::ranges::count_if(SubObjectives, [](const auto& part) { return part->IsUnclaimed(); }));
}
