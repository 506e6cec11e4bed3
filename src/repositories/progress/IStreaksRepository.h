// What the player does day after day. There is one streak: "daily_login".
#pragma once

#include "moment.h"
#include "task.h"

class IStreaksRepository {
public:
    enum class DailyLoginShowState { Show, Skip };

    virtual ~IStreaksRepository() = default;
    virtual Task<> Refresh() = 0;  // the state keeps what it has
    // Each of these ends with the streak in the state.
    virtual Task<> PopulateStreak(QString id) = 0;
    virtual Task<> ClaimStreak(QString id) = 0;
    virtual Task<> ResetStreak(QString id) = 0;
    virtual Task<> UpdateStreak(QString id) = 0;
    // Counts the player's day of this moment, or of now; skips one that was counted. After a missed day the streak
    // starts anew.
    virtual Task<DailyLoginShowState> CalculateProgress(QString id, Moment dateTime = noMoment) = 0;
};
