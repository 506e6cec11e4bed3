// The sound of the main buttons. The device preference "SFX" silences it with 1.
#pragma once

#include "IAudio.h"
#include "PageEngine.h"
#include "preferences.h"

class PressSound {
public:
    PressSound(PageEngine& pages, IAudio& audio, const Preferences& preferences)
        : pages(pages), source(audio.NewSource()) {
        pages.pressSound = [this, &preferences] {
            const bool wanted = preferences.GetInt("SFX") == 0;
            if (wanted) source->PlayOnce("tap");
            return wanted;
        };
    }
    ~PressSound() { pages.pressSound = nullptr; }

private:
    PageEngine& pages;
    const std::unique_ptr<IAudioSource> source;
};
