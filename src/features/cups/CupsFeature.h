// The domestic cup and the champions cup: ladder, groups, fixtures and leaders.
#pragma once

#include "scope.h"

void RegisterCups(Scope& root);
