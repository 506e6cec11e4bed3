/*
 * Registers ObjectivesRepository with the root scope as what stands behind IObjectivesRepository.
 */
#include "objectives/ObjectivesRepositories.h"

#include "objectives/ObjectivesRepository.h"
#include "scope.h"

void RegisterObjectivesRepositories(Scope& root) { root.Single<ObjectivesRepository, IObjectivesRepository>(); }
