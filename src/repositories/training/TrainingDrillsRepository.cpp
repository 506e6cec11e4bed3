/*
 * Fetches the drills, sends players to them and simulates a drill beforehand. A real run passes
 * from the service through the mapper to the players, and then moves the objectives on. A
 * simulation uses the same mapper but hands its result to the caller and leaves the states alone.
 * A reply that carries a message counts as a refusal in both.
 */
#include "training/TrainingDrillsRepository.h"

#include "log.h"

Task<> TrainingDrillsRepository::GetDrills() {
    const auto response = co_await service.GetDrills();
    state.SetDrills(TrainingDrillsDataMapper(state).Populate(response));
}

Task<> TrainingDrillsRepository::RunIndividualTraining(ServerTypes::IndividualTrainingPayload payload) {
    ServerTypes::RunTrainingResponse response;
    try {
        response = co_await service.RunIndividualTraining(payload);
    } catch (const std::exception& error) {
        Log.Error(QString("RunIndividualTraining error: ") + error.what());
        throw;
    }
    // Comes before the check for a refusal, because a refusing answer can also say that the day's
    // individual training is done. The drills are then closed until the reset although this run
    // fails.
    if (const auto& today = response.TrainingFacilityData; today.HasTrainedIndividual)
        trainings.CloseDrills(today.NextResetTimestamp);
    if (!response.Message.isEmpty()) {
        LogWhoCantTrain(payload);
        throw std::runtime_error(response.Message.toStdString());
    }
    players.ApplyIndividualTrainingResults(IndividualTrainingResultDataMapper{clock}.Populate(response));
    // Detached, so the training doesn't wait for the objectives. They are reached after the
    // results have been applied, so a refused run doesn't count.
    objectives.UpdateSubObjective("complete_starting_objectives", "run_individual_training").Detach();
    objectives.UpdateObjective("level_up").Detach();
    objectives.UpdateAchievementWithStat("individualTrainingRun", 1);
}

// Checks the players again on this side to explain a refusal in the log. One player can give
// several lines, and one whom the state doesn't know is passed over.
void TrainingDrillsRepository::LogWhoCantTrain(const ServerTypes::IndividualTrainingPayload& payload) const {
    for (const auto& drill : payload.TrainingDrills) {
        const auto player = players.GetPlayerByID(drill.playerID);
        if (!player) continue;
        const QString name = "Player " + player->GetFullName();
        if (player->IsInjured()) Log.Error(name + " is injured.");
        if (player->IsBanned()) Log.Error(name + " is banned.");
        if (player->GetFitness() <= 0) Log.Error(name + " has no fitness.");
    }
}

Task<std::shared_ptr<PlayerIndividualTrainingResult>> TrainingDrillsRepository::SimulateIndividualTraining(
    int playerId, QString drillId, bool boosted) {
    const auto response = co_await service.SimulateTrainingDrill(playerId, drillId, boosted);
    if (!response || !response->Message.isEmpty())
        throw std::runtime_error(QString("Failed to simulate training drill for player %1 and drill %2: %3")
                                     .arg(QString::number(playerId), drillId, response ? response->Message : QString())
                                     .toStdString());
    const auto results = IndividualTrainingResultDataMapper{clock}.Populate(*response);
    if (results.empty()) {
        const QString complaint =
            QString("No training results found for player %1 and drill %2").arg(QString::number(playerId), drillId);
        Log.Error(complaint);
        throw std::runtime_error(complaint.toStdString());
    }
    // The request names one player, so the first result is taken as his.
    co_return results.front();
}
