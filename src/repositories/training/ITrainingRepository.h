// The training of the whole team.
#pragma once

#include "task.h"

namespace ServerTypes {
struct TeamTrainingPayload;
}

class ITrainingRepository {
public:
    virtual ~ITrainingRepository() = default;
    // The report is in the training state afterwards. Fails with the server's words when it refuses.
    virtual Task<> RunTeamTraining(ServerTypes::TeamTrainingPayload payload) = 0;
    virtual Task<> GetTrainingData() = 0;  // what may still be trained today
};
