/*
 * Gathers the device's profile and battery state and turns them into a level of low, medium or
 * high. The profile comes from the real device or from a chosen sample. Battery changes are
 * announced through events, and the manager polls for them from its Tick.
 */
#include "DeviceData.h"

#include "log.h"

namespace {

// From 1 to 4: how many of the steps a value reaches.
int Score(double value, double second, double third, double fourth) {
    // Reaching a bound counts: 6144 against 4096, 8193 and 16385 passes one step and scores 2.
    return 1 + (value >= second) + (value >= third) + (value >= fourth);
}

void Tell(const QString& text) { EngineLog.Debug("<color=lime>" + text + "</color>"); }

}  // namespace

std::vector<std::optional<DeviceProfileData>> DeviceData::SampleProfiles() {
    return {DeviceProfileData{"Small phone", "Android 10", 3072, "ARM", 1800, 4, "Mobile", 1024, 1280, 720},
            DeviceProfileData{"Phone", "Android 12", 6144, "ARM", 2400, 8, "Mobile", 4096, 2400, 1080},
            DeviceProfileData{"Large tablet", "Android 14", 16384, "ARM", 3300, 8, "Mobile", 8192, 2960, 1848}};
}

void DeviceData::UpdateAllDeviceData() {
    UpdateDeviceData();
    // The battery is part of the score, so it is read before the level is worked out.
    UpdateBatteryData();
    UpdateDeviceLevel();
}

void DeviceData::UpdateDeviceData() {
    std::vector<DeviceProfileData> present;
    for (const auto& profile : deviceProfiles)
        if (profile) present.push_back(*profile);
    // The index counts from 1 and skips empty places. 0 or a number out of range selects the real
    // device.
    const bool chosen = deviceProfileIndex > 0 && deviceProfileIndex <= std::ssize(present);
    static_cast<DeviceProfileData&>(*this) = chosen ? present[deviceProfileIndex - 1] : facts.Read();
    screenAspect = screenHeight ? static_cast<float>(screenWidth) / static_cast<float>(screenHeight) : 0;
    Tell("Device profile: " + deviceModel + (chosen ? "" : " (Auto)"));
}

void DeviceData::UpdateBatteryData() {
    const float level = facts.BatteryLevel();
    // The difference is taken from the last announced level, so a slow drift still gets reported.
    // The field is already updated when listeners run.
    if (std::abs(level - batteryLevel) > 0.001f) OnBatteryLevelChanged.Raise(batteryLevel = level);
    const BatteryStatus status = facts.GetBatteryStatus();
    if (status != batteryStatus) OnBatteryStatusChanged.Raise(batteryStatus = status);
}

// With weights of 1, 2400 MHz and 8 cores score 2 + 4, 4096 MB of graphics memory 2 and 6144 MB of
// RAM 2. A battery at 50% adds (0.5 - 0.2) / 0.6 = 0.5, which makes 10.5 and a medium level.
DeviceLevel DeviceData::CalculateDeviceLevel() {
    const int cpu = Score(cpuSpeedMHz, 2000, 3000, 4000) + Score(cpuCores, 3, 5, 7);
    const int gpu = Score(gpuMemoryMB, 2048, 4097, 8193), ram = Score(ramMB, 4096, 8193, 16385);
    const float battery =
        batteryStatus == BatteryStatus::Charging ? 1 : std::clamp((batteryLevel - 0.2f) / 0.6f, 0.0f, 1.0f);
    benchmarkPoints = weightCPU * static_cast<float>(cpu) + weightGPU * static_cast<float>(gpu) +
                      weightRAM * static_cast<float>(ram) + weightBattery * battery;
    return benchmarkPoints <= 9 ? DeviceLevel::Low : benchmarkPoints <= 12 ? DeviceLevel::Medium : DeviceLevel::High;
}

DeviceDataManager::DeviceDataManager(MainLoop& loop, DeviceData& data) : loop(loop), data(data) {
    listening += data.OnBatteryLevelChanged.Subscribe(
        [](float level) { Tell(QString("HandleOnBatteryLevelChanged: %1").arg(level)); });
    listening += data.OnBatteryStatusChanged.Subscribe(
        [](BatteryStatus status) { Tell("HandleOnBatteryStatusChanged: " + EnumName(status)); });
}

void DeviceDataManager::Tick() {
    // The countdown starts at 0, so the first tick already checks the battery.
    untilNextCheck -= loop.FrameTime();
    if (untilNextCheck > 0) return;
    data.UpdateBatteryData();
    untilNextCheck = 60;
}
