// The device that the game runs on.
#pragma once

#include "files.h"

struct Device {
    explicit Device(const DataFolder& folder);

    // Made up at the first start and kept beside the game's files, so that it says nothing about the machine.
    QString uniqueId;
};
