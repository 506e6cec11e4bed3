// Keeps the daily logins in step with the server, and decides by the player's calendar when a new day has come.
#pragma once

#include "MetaGameSystems.h"
#include "progress/IStreaksRepository.h"
#include "progress/StreakState.h"
#include "streaks/StreaksService.h"

class StreaksRepository : public IStreaksRepository, public TaskOwner {
public:
    StreaksRepository(IStreaksSystem& streaks, IStreaksService& service, StreakState& state, IEconomySystem& economy,
                      const Clock& clock)
        : streaks(streaks), service(service), state(state), economy(economy), clock(clock) {}

    Task<> Refresh() override { return streaks.Refresh(); }
    Task<> PopulateStreak(QString id) override;
    Task<> ClaimStreak(QString id) override;
    Task<> ResetStreak(QString id) override;
    Task<> UpdateStreak(QString id) override;
    Task<DailyLoginShowState> CalculateProgress(QString id, Moment dateTime) override;

private:
    IStreaksSystem& streaks;
    IStreaksService& service;
    StreakState& state;
    IEconomySystem& economy;
    const Clock& clock;
};
