/*
 * Runs the music as a state machine that Step moves on at the end of each frame. The player's
 * switch and the active scene ask for music or silence, and Step carries out the fades. Near the
 * end of a track it fades out, takes the next one and fades in again. Initialize comes first,
 * since it loads the first clip and subscribes to all of these.
 */
#include "AudioManager.h"

static constexpr const char* tracks[] = {"music-terrace", "music-floodlight"};
static constexpr double fadeTime = 2;  // seconds

// The track begins as the last one, so that the first ChangeTrack wraps round to the start: (1 +
// 1) % 2 = 0.
AudioManager::AudioManager(MainLoop& loop, IAudio& audio, ApplicationSettingsState& settings, Scenes& scenes,
                           const GlobalSettingsScriptable& globalSettings)
    : loop(loop),
      settings(settings),
      scenes(scenes),
      globalSettings(globalSettings),
      music(audio.NewSource()),
      track(std::size(tracks) - 1) {}

void AudioManager::Initialize() {
    following.Clear();  // the game may start anew in the same run
    ChangeTrack();
    following += settings.GetData().MusicEnabled.Subscribe([this](bool enabled) { FollowSwitch(enabled); });
    following += scenes.active.Subscribe([this](const QString&) { FollowScene(); });
    following += loop.FrameEnd.Subscribe([this] { Step(); });
}

void AudioManager::FollowSwitch(bool enabled) {
    if (!enabled)
        StopMusic(true);
    else if (IsInMatch())
        StopMusic(false);
    else
        PlayMusic(true);
}

void AudioManager::FollowScene() {
    if (IsInMatch()) {
        StopMusic(false);
    } else if (state != MusicState::Playing && settings.GetData().MusicEnabled) {
        PlayMusic(false);
    }
}

void AudioManager::PlayMusic(bool immediate) {
    // Out of silence the fade begins at 0. During a fade out it begins at the volume reached, so
    // that there is no jump.
    SetVolume(immediate ? 1 : state == MusicState::Stopped ? 0 : volume);
    state = immediate ? MusicState::Playing : MusicState::FadingIn;
    changesTrack = paused = false;
    music->Play();
}

void AudioManager::StopMusic(bool immediate) {
    if (state == MusicState::Stopped) return;
    changesTrack = false;
    if (!immediate) {
        state = MusicState::FadingOut;
        return;
    }
    // The source is only paused and elapsed is kept, so the next PlayMusic goes on at the same
    // place in the track.
    state = MusicState::Stopped;
    music->Pause();
    SetVolume(1);
}

void AudioManager::PauseMusic(bool pause) {
    if (state == MusicState::Stopped || paused == pause) return;
    paused = pause;
    SetVolume(pause ? 0 : 1);
    if (pause)
        music->Pause();
    else
        music->Play();
}

void AudioManager::ChangeTrack() {
    track = (track + 1) % std::size(tracks);
    music->SetClip(tracks[track]);
    elapsed = 0;
}

void AudioManager::SetVolume(double now) {
    volume = std::clamp(now, 0.0, 1.0);
    music->SetVolume(volume);
}

void AudioManager::Step() {
    if (state == MusicState::Stopped || paused) return;
    elapsed += loop.FrameTime();
    // A frame of 0.02 seconds moves the volume by 0.01, which makes 100 such frames for a whole
    // fade.
    const double change = loop.FrameTime() / fadeTime;
    if (state == MusicState::FadingIn) {
        SetVolume(volume + change);
        // The comparison is exact because SetVolume clamps to 1.
        if (volume == 1) state = MusicState::Playing;
    } else if (state == MusicState::FadingOut) {
        SetVolume(volume - change);
        if (volume > 0) return;
        state = MusicState::Stopped;
        music->Stop();
        elapsed = 0;
        if (!changesTrack) return;
        ChangeTrack();
        PlayMusic(false);
    } else if (elapsed > music->Length() - fadeTime) {
        StopMusic(false);
        // Has to follow StopMusic, which clears it; the other way round the music would fade out
        // and not come back.
        changesTrack = true;
    }
}
