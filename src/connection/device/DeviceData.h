// What the game knows of the device that it runs on, and how much it may ask of it.
#pragma once

#include "IDeviceFacts.h"
#include "events.h"
#include "main_loop.h"

#include <optional>

NAMED_ENUM(DeviceLevel, int, Low, Medium, High);

class DeviceData : public DeviceProfileData {
public:
    explicit DeviceData(IDeviceFacts& facts) : facts(facts) {}

    void UpdateAllDeviceData();
    void UpdateDeviceData();
    void UpdateBatteryData();
    void UpdateDeviceLevel() { deviceLevel = CalculateDeviceLevel(); }

    float screenAspect = 0;
    float batteryLevel = 0;
    BatteryStatus batteryStatus = BatteryStatus::Unknown;
    float weightCPU = 1, weightGPU = 1, weightRAM = 1, weightBattery = 1;
    float benchmarkPoints = 0;
    DeviceLevel deviceLevel = DeviceLevel::Low;
    Events<float> OnBatteryLevelChanged;
    Events<BatteryStatus> OnBatteryStatusChanged;

    // For developers: other devices to try the game as. 0 is the real one, and empty places don't count.
    bool debugDevicePerformance = false;
    int deviceProfileIndex = 0;
    std::vector<std::optional<DeviceProfileData>> deviceProfiles = SampleProfiles();

private:
    static std::vector<std::optional<DeviceProfileData>> SampleProfiles();  // one of each level
    DeviceLevel CalculateDeviceLevel();

    IDeviceFacts& facts;
};

// Looks at the battery once a minute while the game's scene runs.
class DeviceDataManager {
public:
    DeviceDataManager(MainLoop& loop, DeviceData& data);
    void Start() { data.UpdateAllDeviceData(); }
    void Tick();

private:
    MainLoop& loop;
    DeviceData& data;
    double untilNextCheck = 0;
    Subscriptions listening;
};
