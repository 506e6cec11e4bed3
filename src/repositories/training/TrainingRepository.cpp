#include "training/TrainingRepository.h"

#include "log.h"

Task<> TrainingRepository::RunTeamTraining(ServerTypes::TeamTrainingPayload payload) {
    ServerTypes::RunTrainingResponse response;
    try {
        response = co_await service.RunTeamTraining(payload);
    } catch (const std::exception& error) {
        Log.Error(error.what());
        throw;
    }
    if (!response.Message.isEmpty()) {
        Log.Error(response.Message);
        co_return;
    }
    const auto results = TeamTrainingResultDataMapper{clock}.Populate(response);
    players.ApplyTrainingResults(results);
    state.SetTeamReport(results);
    objectives.UpdateSubObjective("complete_starting_objectives", "setup_team_training").Detach();
    objectives.UpdateAchievementWithStat("teamTrainingRun", 1);
}

Task<> TrainingRepository::GetTrainingData() {
    const auto response = co_await service.GetTrainingData();
    if (!response.Message.isEmpty()) {
        Log.Error(response.Message);
        co_return;
    }
    // Players may always be sent to their drills: the server tells when these are over for today.
    state.SetTrainingData({.NextResetTimestamp = response.NextResetTimestamp,
                           .TotalIndividualTrainingSlots = response.TotalIndividualTrainingSlots,
                           .HasTrainedTeam = response.HasTrainedTeam,
                           .HasTrainedIndividual = false});
}
