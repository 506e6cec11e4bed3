// Timed events: who joins plays against a cohort of other managers for points until the event is over.
#pragma once

#include "calls/Calls.h"

void AddLeaderboards(Calls& calls);

void CheckEvent(const QString& id);  // refuses with 404 what is none
// Whoever takes part in the event gets the points of a match that began before its end. Tells whether they count: they
// don't when the prize has been paid meanwhile.
bool ScoreInEvent(Call& call, const QString& event, int points, Moment began);
