// Turns the server's achievements into objectives.
#pragma once

#include "MetaGame.h"
#include "objectives/ObjectivesState.h"

class ObjectivesDataMapper {
public:
    ObjectivesDataMapper(ObjectivesState& state, const Clock& clock) : state(state), clock(clock) {}

    // Brings the state's objective up to date, or adds it. None, and a line in the log, for a category that the game
    // doesn't know.
    std::shared_ptr<Objective> Populate(const MetaGame::Achievement& achievement);
    static void PopulateSubAchievement(const MetaGame::SubAchievement& from, SubObjective& to);

private:
    ObjectivesState& state;
    const Clock& clock;
};
