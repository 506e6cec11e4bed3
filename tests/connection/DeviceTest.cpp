/*
 * Checks what the game reads from the device and does with it: the rating of its hardware, the
 * battery level, vibration and the flags of countries. Fakes stand in for the hardware, and a test
 * changes their fields between calls to see how the result moves. The battery and vibration tests
 * also need a loop, which they borrow from a simulated phone and move by hand. One test reads the
 * real machine, so it can check ranges but no exact values.
 */
#include "Phone.h"
#include "device/DeviceData.h"
#include "device/VibrationService.h"
#include "helpers/Nationality.h"
#include "icons/CountryFlagResolver.h"
#include "icons/IconsResolver.h"

namespace {

// Each call returns the fields as they are at that moment, so a test can change one and ask again.
struct FakeFacts : IDeviceFacts {
    DeviceProfileData device{"Real", "OS", 6144, "cpu", 2400, 8, "gpu", 3072, 1600, 800};
    float level = 0.5;
    BatteryStatus status = BatteryStatus::Discharging;
    DeviceProfileData Read() override { return device; }
    float BatteryLevel() override { return level; }
    BatteryStatus GetBatteryStatus() override { return status; }
};

struct FakeVibrator : IVibrator {
    int times = 0;
    void Vibrate() override { ++times; }
};

}  // namespace

class DeviceTest : public QObject {
    Q_OBJECT
private slots:
    void theDeviceIsRated() {
        const LogRecorder log;
        FakeFacts facts;
        DeviceData data(facts);
        // Reads all the facts anew each time, so every rating below shows the effect of the change
        // just before it.
        const auto rate = [&] {
            data.UpdateAllDeviceData();
            return EnumName(data.deviceLevel) + " " + QString::number(data.benchmarkPoints);
        };
        QCOMPARE(rate(), "Medium 10.5");
        // 1600 by 800 gives 2.
        QCOMPARE(data.screenAspect, 2.0f);
        facts.status = BatteryStatus::Charging;
        // Charging is worth half a point: 10.5 becomes 11.
        QCOMPARE(rate(), "Medium 11");
        facts.device.ramMB = 12288;
        // Twice the memory, 6144 to 12288, adds one point but not yet a level.
        QCOMPARE(rate(), "Medium 12");
        facts.device.gpuMemoryMB = 4097;
        // One more point for the graphics memory makes 13, and the level changes somewhere above
        // 12.
        QCOMPARE(rate(), "High 13");
        facts.device = {"Poor", "", 4095, "", 1999, 2, "", 2047, 1, 1};
        QCOMPARE(rate(), "Low 5");

        // Index 2 picks the last of three profiles, which replaces the real device's model. Index
        // 3 is past the end, so the real device's data comes back.
        data.deviceProfiles = {std::nullopt, DeviceProfileData(), DeviceProfileData()};
        data.deviceProfiles[2]->deviceModel = "B";
        data.deviceProfileIndex = 2;
        data.UpdateDeviceData();
        QCOMPARE(data.deviceModel, "B");
        data.deviceProfileIndex = 3;
        data.UpdateDeviceData();
        QCOMPARE(data.deviceModel, "Poor");
    }

    void theBatteryIsWatched() {
        Phone phone;
        FakeFacts facts;
        DeviceData data(facts);
        DeviceDataManager manager(phone.loop, data);
        QList<float> levels;
        // Subscribed before Start, so that a level told while starting is heard as well.
        const auto listening = data.OnBatteryLevelChanged.Subscribe([&](float level) { levels += level; });
        manager.Start();
        for (const float level : {0.5005f, 0.4f, 0.3f}) {
            facts.level = level;
            // The loop's time moves by 31 before each Tick, so that every new level has its turn
            // to be looked at.
            phone.loop.Step(31);
            manager.Tick();
        }
        // The tiny change to 0.5005 and the step to 0.4 are not told as such; 0.3 is.
        QCOMPARE(levels, QList({0.5f, 0.3f}));
    }

    void thisMachineIsKnown() {
        LinuxDevice device;
        const auto facts = device.Read();
        QVERIFY(facts.ramMB > 100 && facts.cpuCores > 0 && facts.screenWidth > 0 && !facts.deviceModel.isEmpty());
        QVERIFY(device.BatteryLevel() >= 0 && device.BatteryLevel() <= 1);
    }

    void vibrateAgainAndAgain() {
        Phone phone;
        FakeVibrator vibrator;
        const auto service = MakeOwner<VibrationService>(phone.loop, vibrator);
        service->StartInterval(1000);
        // An interval is already running, so this one is ignored. Had it taken over, 2.5 seconds
        // would give far more than the 3 vibrations expected, at about 0, 1 and 2 seconds.
        service->StartInterval(10);
        phone.Run(2.5);
        QCOMPARE(vibrator.times, 3);
        service->StopInterval();
        service->StartInterval(1000);
        // Starting doesn't vibrate within the call itself; the first one comes when the loop runs.
        QCOMPARE(vibrator.times, 3);
        phone.Run(1);
        QCOMPARE(vibrator.times, 4);
        // Silences an interval that is still running, without stopping it.
        service->CanVibrate = false;
        phone.Run(3);
        QCOMPARE(vibrator.times, 4);
    }

    void everyCountryHasAFlag() {
        const LogRecorder log;
        const CountryFlagResolver flags;
        const auto england = flags.Get("ENG");
        // Case doesn't matter, and Britain's code shares England's flag.
        QCOMPARE(flags.Get("Gbr"), england);
        for (const auto nationality : EnumValues<GWDConstants::Nationality>())
            if (nationality != GWDConstants::Nationality::Unknown)
                QVERIFY(flags.Get(Helpers::NationalityToCountryCode(nationality).toLower()).size() >= 3);
        QCOMPARE(log.Count(LogLevel::Warn), 0);
        // An unknown code gets England's flag too, but with a warning. The count of 0 above proves
        // that no known country got its flag that way.
        QCOMPARE(flags.Get("XYZ"), england);
        QCOMPARE(log.Count(LogLevel::Warn), 1);
    }
};
TEST_CLASS(DeviceTest);
#include "DeviceTest.moc"
