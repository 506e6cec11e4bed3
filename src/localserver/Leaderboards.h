// Timed events: who joins plays against a cohort of other managers for points until the event is over.
#pragma once

#include "Calls.h"

void AddLeaderboards(Calls& calls);

// Whoever takes part in the event gets the points of a match.
void ScoreInEvent(Call& call, const QString& event, int points);
