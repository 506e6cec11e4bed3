// Objectives, achievements and the season pass: what there is to do, how far each player is, and what it pays.
#pragma once

#include "calls/Calls.h"

void AddAchievements(Calls& calls);

// Brings the player forward in the season pass.
void EarnExperience(World& world, const QString& user, int quantity);
// Whoever has earned something and didn't fetch it in time is paid when the next period begins.
void PayWhatWaits(World& world);
