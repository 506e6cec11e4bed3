/*
 * Finds a streak by its type, searching the list from its start.
 */
#include "progress/StreakState.h"

#include "core/lists.h"

std::shared_ptr<Streak> StreakState::GetStreakByType(StreakType type) const {
    return lists::FirstWith(data.Streaks, &Streak::StreakType, type);
}
