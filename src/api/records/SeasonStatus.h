// How far a season has come. The state keeps it with each club, and needs none of the other records of competitions.
#pragma once

#include "enum_names.h"

namespace ServerTypes {
NAMED_ENUM(SeasonStatus, int, Scheduled = 1, InProgress, Completed);
}
