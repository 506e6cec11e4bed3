// The sound of the main buttons, for who wants to hear effects. The device preference "SFX" silences it with 1 as well.
#pragma once

#include "IAudio.h"
#include "PageEngine.h"
#include "preferences.h"
#include "settings/ApplicationSettingsState.h"

class PressSound {
public:
    PressSound(PageEngine& pages, IAudio& audio, const Preferences& preferences,
               const ApplicationSettingsState& settings)
        : pages(pages), source(audio.NewSource()) {
        pages.pressSound = [this, &preferences, &settings] {
            return settings.GetData().SfxEnabled && preferences.GetInt("SFX") == 0 && source->PlayOnce("tap");
        };
    }
    ~PressSound() { pages.pressSound = nullptr; }

private:
    PageEngine& pages;
    const std::unique_ptr<IAudioSource> source;
};
