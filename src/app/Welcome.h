// What the player is asked and given between the start and the game: names for the players of the world, and the day's
// reward.
#pragma once

#include "Navigator.h"
#include "main_loop.h"
#include "progress/IStreaksRepository.h"
#include "progress/StreakState.h"
#include "settings/GlobalSettings.h"

class Welcome : public TaskOwner {
public:
    Welcome(IStreaksRepository& repository, StreakState& streaks, const GlobalSettingsScriptable& settings,
            Navigator& navigator, MainLoop& loop, const Clock& clock)
        : repository(repository),
          streaks(streaks),
          settings(settings),
          navigator(navigator),
          loop(loop),
          clock(clock) {}

    // Both end when no modal is open any longer.
    Task<> ChooseDataPack();
    // Counts the day. It never fails: a reward can wait, the game can't.
    Task<> CheckStreaks();
    // The same in the open game, where a message may lead away from the ticket: tomorrow it would be gone.
    Task<> BeginDay();
    // That isn't counted yet. One whose ticket was refused waits for the next start.
    bool IsNewDay() const;

private:
    IStreaksRepository& repository;
    StreakState& streaks;
    const GlobalSettingsScriptable& settings;
    Navigator& navigator;
    MainLoop& loop;
    const Clock& clock;
    qint64 asked = 0;  // for which day, last
};
