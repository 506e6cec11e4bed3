/*
 * Compares a stored date with today's before it writes, so a second call on the same day only adds
 * a line to the log.
 */
#include "helpers/DailyLoginTracker.h"

#include "log.h"

void DailyLoginTracker::TrackDailyLogin() {
    if (HasLoggedInToday()) return EngineLog.Info("Already logged in today.");
    // The days need not follow each other: logins on Monday and Thursday make 2.
    const int count = GetLoginCount() + 1;
    preferences.Set(LoginCountKey, count);
    preferences.Set(LastLoginDateKey, Today());
    preferences.Save();
    EngineLog.Info("Daily login count updated: " + QString::number(count));
}

void DailyLoginTracker::TrackDailyRewardClaimed() {
    if (HasClaimedRewardsToday()) return EngineLog.Info("Already claimed reward today.");
    preferences.Set(LastClaimDateKey, Today());
    preferences.Save();
    EngineLog.Info("Daily reward claimed.");
}
