#include "progress/ProgressRepositories.h"

#include "progress/SeasonPassRepository.h"
#include "scope.h"

void RegisterProgressRepositories(Scope& root) { root.Single<SeasonPassRepository, ISeasonPassRepository>(); }
