#include "Services.h"

#include "facilities/FacilitiesService.h"
#include "scope.h"

void RegisterServices(Scope& root) { root.Single<FacilitiesService, IFacilitiesService>(); }
