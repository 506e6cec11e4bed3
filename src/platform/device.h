// The device that the game runs on.
#pragma once

#include "preferences.h"

struct Device {
    // The preferences know the id that was played with last, should its own file get lost.
    static constexpr char PrefsId[] = "GameServer.DeviceId";
    Device(const DataFolder& folder, const Preferences& preferences);

    // Made up at the first start and kept beside the game's files, so that it says nothing about the machine.
    QString uniqueId;
};
