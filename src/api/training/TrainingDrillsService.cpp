/*
 * Lists the drills, and simulates or runs them for single players by remote call. Both
 * SimulateTrainingDrill and RunIndividualTraining wait for ResetIndividualTraining before they
 * send their own request, so an error thrown there stops them.
 */
#include "training/TrainingDrillsService.h"

#include "LostAnswer.h"
#include "Replies.h"

using ServerTypes::RunTrainingResponse;
using ServerTypes::TrainingGetDrillsResponse;

Task<TrainingGetDrillsResponse> TrainingDrillsService::GetDrills() {
    return EmptyIfRefused(Read<TrainingGetDrillsResponse>(rpc.RpcAsync("rpc_get_drills")));
}

Task<std::optional<RunTrainingResponse>> TrainingDrillsService::SimulateTrainingDrill(int playerId, QString drillId,
                                                                                      bool boosted) {
    co_await ResetIndividualTraining();
    const ServerTypes::RunIndividualTrainingRpcPayload drill{{{playerId, drillId}}, boosted};
    auto outcome =
        co_await Read<RunTrainingResponse>(rpc.RpcAsync("rpc_simulate_individual_training", ToJsonText(drill)));
    // Both must be empty to count as nothing: a reply with no results but a message still reaches
    // the caller, who can show the reason.
    if (outcome.TrainingResults.empty() && outcome.Message.isEmpty()) co_return std::nullopt;
    co_return std::move(outcome);
}

Task<RunTrainingResponse> TrainingDrillsService::RunIndividualTraining(ServerTypes::IndividualTrainingPayload payload) {
    co_await ResetIndividualTraining();
    // The request is wrapped in a lambda with its own copy of the payload, so EvenIfLost can start
    // it itself and nothing depends on the caller's record.
    co_return co_await LogRefusal(EvenIfLost<RunTrainingResponse>([this, payload] {
        return Read<RunTrainingResponse>(rpc.RpcAsync("rpc_run_individual_training", ToJsonText(payload)));
    }));
}

Task<> TrainingDrillsService::ResetIndividualTraining() {
    return WithoutResult(rpc.RpcAsync("rpc_reset_individual_training"));
}
