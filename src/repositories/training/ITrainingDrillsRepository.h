// Drills for single players.
#pragma once

#include "task.h"

#include <QString>

namespace ServerTypes {
struct IndividualTrainingPayload;
}
struct PlayerIndividualTrainingResult;

class ITrainingDrillsRepository {
public:
    virtual ~ITrainingDrillsRepository() = default;
    virtual Task<> GetDrills() = 0;  // into the state of the drills
    // A refusal changes nothing and fails with the server's words; the log tells which players can't train.
    virtual Task<> RunIndividualTraining(ServerTypes::IndividualTrainingPayload payload) = 0;
    // What the drill would do to the player. Fails when the server can't tell.
    virtual Task<std::shared_ptr<PlayerIndividualTrainingResult>> SimulateIndividualTraining(int playerId,
                                                                                             QString drillId,
                                                                                             bool boosted) = 0;
};
