// Drills for single players.
#pragma once

#include "IRPCService.h"
#include "ServerTraining.h"

class ITrainingDrillsService {
public:
    virtual ~ITrainingDrillsService() = default;
    // After a refusal there are no drills and no intensities.
    virtual Task<ServerTypes::TrainingGetDrillsResponse> GetDrills() = 0;
    // What a drill would do to a player, or nothing when the server can't tell.
    virtual Task<std::optional<ServerTypes::RunTrainingResponse>> SimulateTrainingDrill(int playerId, QString drillId,
                                                                                        bool boosted) = 0;
    virtual Task<ServerTypes::RunTrainingResponse> RunIndividualTraining(
        ServerTypes::IndividualTrainingPayload payload) = 0;
    virtual Task<> ResetIndividualTraining() = 0;
};

class TrainingDrillsService : public ITrainingDrillsService, public TaskOwner {
public:
    explicit TrainingDrillsService(IRPCService& rpc) : rpc(rpc) {}
    Task<ServerTypes::TrainingGetDrillsResponse> GetDrills() override;
    Task<std::optional<ServerTypes::RunTrainingResponse>> SimulateTrainingDrill(int playerId, QString drillId,
                                                                                bool boosted) override;
    Task<ServerTypes::RunTrainingResponse> RunIndividualTraining(
        ServerTypes::IndividualTrainingPayload payload) override;
    Task<> ResetIndividualTraining() override;

private:
    IRPCService& rpc;
};
