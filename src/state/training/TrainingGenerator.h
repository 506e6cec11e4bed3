// Sample reports of team training, for the developer console.
#pragma once

#include "log.h"
#include "moment.h"
#include "random.h"
#include "training/TrainingState.h"

class TrainingGenerator {
public:
    TrainingGenerator(RandomSource& random, const Clock& clock) : random(random), clock(clock) {}

    TrainingState::Report GenerateReport(const std::vector<int>& playerIDs, const Logger& logger);

private:
    RandomSource& random;
    const Clock& clock;
};
