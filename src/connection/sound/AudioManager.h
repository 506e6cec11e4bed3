// The music: one track after the other outside a match, as long as the player wants it.
#pragma once

#include "IAudio.h"
#include "Scenes.h"
#include "main_loop.h"
#include "settings/ApplicationSettingsState.h"
#include "settings/GlobalSettings.h"

enum class MusicState { Playing, FadingIn, FadingOut, Stopped };

class AudioManager {
public:
    AudioManager(MainLoop& loop, IAudio& audio, ApplicationSettingsState& settings, Scenes& scenes,
                 const GlobalSettingsScriptable& globalSettings);

    // From now on the music follows the player's switch and the scene.
    void Initialize();

    // At once or within two seconds. Each takes the place of a change that is under way.
    void PlayMusic(bool immediate);
    void StopMusic(bool immediate);
    // While something else is to be heard.
    void PauseMusic(bool pause);
    void ChangeTrack();

    MusicState State() const { return state; }

private:
    void FollowSwitch(bool enabled);
    void FollowScene();
    void Step();
    void SetVolume(double now);
    bool IsInMatch() const { return scenes.active.Get() == globalSettings.matchScene; }

    MainLoop& loop;
    ApplicationSettingsState& settings;
    Scenes& scenes;
    const GlobalSettingsScriptable& globalSettings;

    const std::unique_ptr<IAudioSource> music;
    std::size_t track;
    MusicState state = MusicState::Stopped;
    bool paused = false, changesTrack = false;
    double volume = 1, elapsed = 0;  // seconds of the track
    Subscriptions following;
};
