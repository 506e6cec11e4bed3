// Plays the game's sounds on this device.
#pragma once

#include "IAudio.h"

class DeviceAudio : public IAudio {
public:
    std::unique_ptr<IAudioSource> NewSource() override;
};
