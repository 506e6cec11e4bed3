/*
 * Registers the repositories for team and individual training with the scope, each under its
 * interface.
 */
#include "training/TrainingRepositories.h"

#include "scope.h"
#include "training/TrainingDrillsRepository.h"
#include "training/TrainingRepository.h"

void RegisterTrainingRepositories(Scope& root) {
    root.Single<TrainingRepository, ITrainingRepository>();
    root.Single<TrainingDrillsRepository, ITrainingDrillsRepository>();
}
