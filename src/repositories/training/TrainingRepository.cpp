/*
 * Runs the team's training and loads what may still be trained today. A run applies its results to
 * the players, then files the same results as the team's report and counts towards the objectives.
 * Failures and refusals are logged and thrown before that, so they leave players and report
 * untouched.
 */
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
        throw std::runtime_error(response.Message.toStdString());
    }
    const auto results = TeamTrainingResultDataMapper{clock}.Populate(response);
    players.ApplyTrainingResults(results);
    state.SetTeamReport(results);
    objectives.UpdateSubObjective("complete_starting_objectives", "setup_team_training").Detach();
    objectives.UpdateAchievementWithStat("teamTrainingRun", 1);
}

// A refusal is just logged here, and the data known so far stays.
Task<> TrainingRepository::GetTrainingData() {
    const auto response = co_await service.GetTrainingData();
    if (!response.Message.isEmpty()) {
        Log.Error(response.Message);
        co_return;
    }
    // Players may be sent to their drills until an answer to that says that they have trained: it holds for the day.
    const auto& known = state.GetData().TrainingData;
    // The same reset time means the same day, so the mark is kept; a new time opens the drills
    // again. It must be worked out before SetTrainingData, since known refers to the data being
    // replaced.
    const bool closed = known.HasTrainedIndividual && known.NextResetTimestamp == response.NextResetTimestamp;
    state.SetTrainingData({.NextResetTimestamp = response.NextResetTimestamp,
                           .TotalIndividualTrainingSlots = response.TotalIndividualTrainingSlots,
                           .HasTrainedTeam = response.HasTrainedTeam,
                           .HasTrainedIndividual = closed});
}
