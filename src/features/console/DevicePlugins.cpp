/*
 * Gives testers a hand in what depends on the device: its performance profile, the language, a
 * trial notification and the saved log. Register sets up the buttons, and their lambdas call into
 * the plugin when pressed. Only DeviceLevelPlugin also works unasked: at each update of the main
 * loop it writes its line to the console.
 */
#include "DevicePlugins.h"

#include "parameters/ModalParams.h"

#include <QDesktopServices>
#include <QUrl>

// The club's grounds are the most that a device has to draw.
QString DeviceLevelPlugin::Performance() const {
    // The screen is tested first, so its ID is asked for only when there is one.
    const bool isAtTheGrounds =
        navigator.GetTopScreen() && navigator.GetTopScreenID() == UIConstants::ScreenViewID::FacilitiesOverviewScreen;
    // The empty text also clears the line at the next update after the switch is turned off or the
    // screen is left.
    if (!device.debugDevicePerformance || !isAtTheGrounds) return {};
    return QString("%1 (%2)").arg(device.deviceModel, EnumName(device.deviceLevel));
}

void DeviceLevelPlugin::Register(TSIngameDebugConsole& console) {
    measuring = loop.Update.Subscribe([this, &console] { console.device = Performance(); });
    // Builds the function for one side of the toggle; perform(true) by itself sets nothing.
    const auto perform = [this](bool shown) { return [this, shown] { device.debugDevicePerformance = shown; }; };
    console.AddToggle("Show Performance Options", perform(true), perform(false), "Device Performance");
    // AUTO takes 0, so the profiles start at 1.
    int index = 0;
    const auto add = [&](const QString& model) {
        // The number is copied into the lambda, so each button keeps its own while the counter
        // moves on.
        console.AddButton(
            model,
            [this, index] {
                // Set before the update, so that the new choice is in place when the device's data
                // is worked out again.
                device.deviceProfileIndex = index;
                device.UpdateAllDeviceData();
            },
            "Device Level");
        ++index;
    };
    add("AUTO");
    for (const auto& profile : device.deviceProfiles)
        if (profile) add(profile->deviceModel);
}

void LocalisationPlugin::Register(TSIngameDebugConsole& console) {
    static constexpr std::pair<const char*, const char*> languages[] = {
        {"English", "en"},    {"Dutch", "nl"},        {"French", "fr"},   {"German", "de"},
        {"Italian", "it"},    {"Port-Braz", "pt-BR"}, {"Spanish", "es"},  {"Thai", "th"},
        {"Indonesian", "id"}, {"Malay", "ms"},        {"Japanese", "ja"}, {"Korean", "ko"}};
    // Copies just the pointer to the code, which is a literal and lives as long as the program.
    for (const auto& [name, code] : languages)
        console.AddButton(name, [this, code = code] { Select(code); }, "Localisation");
}

void LocalisationPlugin::Select(const QString& code) const {
    // A language without texts only leaves a warning in the log, and the present one stays chosen.
    if (!Localizer::AvailableLocales().contains(code)) return Log.Warn("The game has no texts in \"" + code + "\".");
    texts.SelectLocale(code);
}

void NotificationsPlugin::Register(TSIngameDebugConsole& console) {
    console.AddButton("Training_Capacity completed (10s)", [this] { Notify(10); }, "Notifications");
}

void NotificationsPlugin::Notify(int seconds) const {
    static constexpr auto type = LocalNotificationTypes::FACILITY_UPGRADE_COMPLETE;
    const FacilitiesOverviewParams place{GWDConstants::FacilityType::TrainingGround,
                                         GWDConstants::SubFacilityType::Training_Capacity};
    // The intent carries the screen and, as JSON, the facility that is meant, next to the kind of
    // notification by name.
    const NotificationIntent intent{UIConstants::ScreenViewID::FacilitiesOverviewScreen,
                                    {},
                                    ToJson(place),
                                    "[Test] Upgrade Complete",
                                    EnumName(type)};
    notifications.ScheduleNotification(seconds, "[Test] Upgrade Complete", "[Test] Your facility upgrade is complete",
                                       type, intent);
}

void SaveLogsToFilePlugin::Register(TSIngameDebugConsole& console) {
    // The log is collected when the button is pressed, so the file holds what was written until
    // then.
    console.AddButton("Save As", [this, &console] { Save(console.log.GetLogs()); }, "Logs");
}

void SaveLogsToFilePlugin::Save(const QString& logs) const {
    // The time is joined with hyphens because Windows allows no colons in file names. Two saves
    // within one second get the same name.
    const QString path = folder.File(clock.LocalNow().toString("dd-MM-yyyy--HH-mm-ss") + ".txt");
    ReplaceFile(path, logs.toUtf8());
    EngineLog.Info("Logs saved to: " + path);
    // Comes last, as the system's own program for text files can open it only once it is written.
    QDesktopServices::openUrl(QUrl::fromLocalFile(path));
}
