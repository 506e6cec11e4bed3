// The device that the game runs on.
#pragma once

#include "preferences.h"

struct Device {
    // The preferences know the id that was played with last, should its own file get lost.
    static constexpr char PrefsId[] = "GameServer.DeviceId";
    Device(const DataFolder& folder, const Preferences& preferences);
    // Fails where the id can't be written down: the next start would make up another one, and nobody would find the
    // club again that was founded under this one.
    void Keep();

    // Made up at the first start and kept beside the game's files, so that it says nothing about the machine.
    QString uniqueId;

private:
    const QString path;
    bool isKept = false;
};
