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
    // The same in the open game, for who is at home and not in the middle of something. Whoever leaves before the
    // ticket comes, or is led away from it by a message, has it all the same: tomorrow it would be gone.
    Task<> BeginDay();
    // Whoever comes home has it at once: with short days he is hardly ever there when a minute ends.
    Task<> ComeHome();

private:
    // That isn't counted yet. One whose ticket was refused waits for the next start.
    bool IsNewDay() const;

    IStreaksRepository& repository;
    StreakState& streaks;
    const GlobalSettingsScriptable& settings;
    Navigator& navigator;
    MainLoop& loop;
    const Clock& clock;
    qint64 asked = 0;  // for which day, last
};
