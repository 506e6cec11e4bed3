// What the system tells of the device.
#pragma once

#include "enum_names.h"

struct DeviceProfileData {
    QString deviceModel, deviceOS;
    int ramMB = 0;
    QString cpuType;
    float cpuSpeedMHz = 0;
    int cpuCores = 0;
    QString gpuType;
    int gpuMemoryMB = 0;
    int screenWidth = 0, screenHeight = 0;  // in pixels
};

NAMED_ENUM(BatteryStatus, int, Unknown, Charging, Discharging, Full);

// What a camera or round corners take from the window's sides, in its pixels.
struct SafeArea {
    int left = 0, right = 0;
};

class IDeviceFacts {
public:
    virtual ~IDeviceFacts() = default;
    virtual DeviceProfileData Read() = 0;
    virtual SafeArea GetSafeArea() { return {}; }
    virtual float BatteryLevel() = 0;  // from 0 to 1
    virtual BatteryStatus GetBatteryStatus() = 0;
};

class LinuxDevice : public IDeviceFacts {
public:
    DeviceProfileData Read() override;
    float BatteryLevel() override;
    BatteryStatus GetBatteryStatus() override;
};
