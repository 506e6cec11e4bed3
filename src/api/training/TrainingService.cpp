/*
 * Runs the whole team's training and asks what may still be trained, by remote call, with a reset
 * awaited before each run.
 */
#include "training/TrainingService.h"

#include "LostAnswer.h"
#include "Replies.h"

using ServerTypes::GetTrainingDataResponse;
using ServerTypes::RunTrainingResponse;

Task<RunTrainingResponse> TrainingService::RunTeamTraining(ServerTypes::TeamTrainingPayload payload) {
    co_await ResetTeamTraining();
    co_return co_await LogRefusal(EvenIfLost<RunTrainingResponse>([this, payload] {
        return Read<RunTrainingResponse>(rpc.RpcAsync("rpc_run_team_training", ToJsonText(payload)));
    }));
}

Task<GetTrainingDataResponse> TrainingService::GetTrainingData() {
    return EmptyIfRefused(Read<GetTrainingDataResponse>(rpc.RpcAsync("rpc_get_training_data")));
}

Task<> TrainingService::ResetTeamTraining() {
    // A refused reset becomes an empty result, so RunTeamTraining goes on to send its request all
    // the same.
    return WithoutResult(EmptyIfRefused(rpc.RpcAsync("rpc_reset_team_training")));
}
