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
            Navigator& navigator, MainLoop& loop)
        : repository(repository), streaks(streaks), settings(settings), navigator(navigator), loop(loop) {}

    // Both end when no modal is open any longer.
    Task<> ChooseDataPack();
    // Counts the day. It never fails: a reward can wait, the game can't.
    Task<> CheckStreaks();

private:
    IStreaksRepository& repository;
    StreakState& streaks;
    const GlobalSettingsScriptable& settings;
    Navigator& navigator;
    MainLoop& loop;
};
