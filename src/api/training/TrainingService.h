// The training of the whole team.
#pragma once

#include "IRPCService.h"
#include "ServerTraining.h"

class ITrainingService {
public:
    virtual ~ITrainingService() = default;
    virtual Task<ServerTypes::RunTrainingResponse> RunTeamTraining(ServerTypes::TeamTrainingPayload payload) = 0;
    // What may still be trained. After a refusal its message says why.
    virtual Task<ServerTypes::GetTrainingDataResponse> GetTrainingData() = 0;
    virtual Task<> ResetTeamTraining() = 0;
};

class TrainingService : public ITrainingService, public TaskOwner {
public:
    explicit TrainingService(IRPCService& rpc) : rpc(rpc) {}
    Task<ServerTypes::RunTrainingResponse> RunTeamTraining(ServerTypes::TeamTrainingPayload payload) override;
    Task<ServerTypes::GetTrainingDataResponse> GetTrainingData() override;
    Task<> ResetTeamTraining() override;

private:
    IRPCService& rpc;
};
