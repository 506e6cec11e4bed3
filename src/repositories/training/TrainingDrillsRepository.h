// Offers the drills, sends players to them, and tells beforehand what would come of it.
#pragma once

#include "objectives/IObjectivesRepository.h"
#include "players/PlayerState.h"
#include "training/ITrainingDrillsRepository.h"
#include "training/TrainingDataMappers.h"
#include "training/TrainingDrillsService.h"

// A run of training writes to the players, the day's training data and the objectives; a
// simulation writes to none of them. The collaborators are held by reference and must outlive the
// repository.
class TrainingDrillsRepository : public ITrainingDrillsRepository, public TaskOwner {
public:
    TrainingDrillsRepository(ITrainingDrillsService& service, TrainingDrillsState& state, TrainingState& trainings,
                             PlayerState& players, IObjectivesRepository& objectives, const Clock& clock)
        : service(service),
          state(state),
          trainings(trainings),
          players(players),
          objectives(objectives),
          clock(clock) {}

    Task<> GetDrills() override;
    Task<> RunIndividualTraining(ServerTypes::IndividualTrainingPayload payload) override;
    Task<std::shared_ptr<PlayerIndividualTrainingResult>> SimulateIndividualTraining(int playerId, QString drillId,
                                                                                     bool boosted) override;

private:
    // Writes to the log and changes nothing; meant for a run that the server has refused.
    void LogWhoCantTrain(const ServerTypes::IndividualTrainingPayload& payload) const;

    ITrainingDrillsService& service;
    TrainingDrillsState& state;
    // Takes the closing of the drills. TrainingRepository::GetTrainingData reads that mark and
    // keeps it until the reset time changes.
    TrainingState& trainings;
    PlayerState& players;
    IObjectivesRepository& objectives;
    // Dates the injuries in the results.
    const Clock& clock;
};
