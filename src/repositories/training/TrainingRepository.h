// Trains the team, and keeps the report of it.
#pragma once

#include "objectives/IObjectivesRepository.h"
#include "players/PlayerState.h"
#include "training/ITrainingRepository.h"
#include "training/TrainingDataMappers.h"
#include "training/TrainingService.h"

// Players and report get the same results from one run, so the two agree. The collaborators are
// held by reference and must outlive the repository.
class TrainingRepository : public ITrainingRepository, public TaskOwner {
public:
    TrainingRepository(ITrainingService& service, TrainingState& state, PlayerState& players,
                       IObjectivesRepository& objectives, const Clock& clock)
        : service(service), state(state), players(players), objectives(objectives), clock(clock) {}

    Task<> RunTeamTraining(ServerTypes::TeamTrainingPayload payload) override;
    Task<> GetTrainingData() override;

private:
    ITrainingService& service;
    // Holds the team's report and the day's training data, including the mark that
    // TrainingDrillsRepository sets when the drills close.
    TrainingState& state;
    PlayerState& players;
    IObjectivesRepository& objectives;
    const Clock& clock;
};
