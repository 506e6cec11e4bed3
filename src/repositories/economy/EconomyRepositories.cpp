#include "economy/EconomyRepositories.h"

#include "economy/EconomyRepository.h"
#include "scope.h"

void RegisterEconomyRepositories(Scope& root) { root.Single<EconomyRepository, IEconomyRepository>(); }
