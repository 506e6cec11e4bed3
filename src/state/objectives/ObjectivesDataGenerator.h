// Sample objectives, for demonstrations and tests.
#pragma once

#include "objectives/Objective.h"
#include "random.h"

class ObjectivesDataGenerator {
public:
    ObjectivesDataGenerator(RandomSource& random, const Clock& clock) : random(random), clock(clock) {}

    // childCount is also the maximum progress; with 0 the objective has no parts and is completed
    // from the start.
    std::shared_ptr<Objective> CreateNewObjective(ObjectiveType kind, int childCount);
    std::shared_ptr<SubObjective> CreateSubObjective(ObjectiveType kind);
    std::vector<std::shared_ptr<Objective>> CreateOneTimeObjectivesList(int count);

private:
    std::shared_ptr<Objective> Create(ObjectiveType kind, int maximum);
    Moment GetDateTimeForObjectiveType(ObjectiveType kind) const;

    // Both are references, so the random source and the clock must outlive the generator.
    RandomSource& random;
    const Clock& clock;
};
