// Counts the days on which the player came, and remembers whether today's reward is claimed.
#pragma once

#include "moment.h"
#include "preferences.h"

// Keeps its state in the preferences and asks the clock for the day at each call, so a new day
// needs no reset.
class DailyLoginTracker {
public:
    DailyLoginTracker(Preferences& preferences, const Clock& clock) : preferences(preferences), clock(clock) {}

    void TrackDailyLogin();
    int GetLoginCount() const { return preferences.GetInt(LoginCountKey); }
    bool HasLoggedInToday() const { return preferences.GetText(LastLoginDateKey) == Today(); }
    bool HasClaimedRewardsToday() const { return preferences.GetText(LastClaimDateKey) == Today(); }
    void TrackDailyRewardClaimed();

private:
    static constexpr const char *LastLoginDateKey = "LastLoginDate", *LastClaimDateKey = "LastClaimDate",
                                *LoginCountKey = "DailyLoginCount";
    // ISO text is the same in every language, so a stored day still matches after the language has
    // changed.
    QString Today() const { return clock.Today().toString(Qt::ISODate); }

    // Held by reference, so both must outlive the tracker.
    Preferences& preferences;
    const Clock& clock;
};
