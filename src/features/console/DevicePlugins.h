// What belongs to the device rather than to the club.
#pragma once

#include "Navigator.h"
#include "TSIngameDebugConsole.h"
#include "core/IIDCPlugin.h"
#include "device/DeviceData.h"
#include "localizer.h"
#include "notifications/NotificationsService.h"

// The buttons and the toggle write into the shared DeviceData, and the console's line is built
// from the same object, so a change shows at the next update.
class DeviceLevelPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "DeviceLevelPlugin";
    DeviceLevelPlugin(DeviceData& device, const Navigator& navigator, MainLoop& loop)
        : device(device), navigator(navigator), loop(loop) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    // Gives the model and its level, or an empty text unless the toggle is on and the club's
    // grounds are the top screen.
    QString Performance() const;

    DeviceData& device;
    const Navigator& navigator;
    MainLoop& loop;
    // Its handler uses this plugin and the console, so both must be there as long as it runs.
    Subscription measuring;
};

// The list of languages is fixed; whether the game has texts for one is checked only when it is
// pressed.
class LocalisationPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "LocalisationPlugin";
    explicit LocalisationPlugin(Localizer& texts) : texts(texts) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    // Takes the code, such as "pt-BR", not the name on the button.
    void Select(const QString& code) const;

    Localizer& texts;
};

class NotificationsPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "NotificationsPlugin";
    explicit NotificationsPlugin(INotificationsService& notifications) : notifications(notifications) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    // The seconds are the delay before the notification is due; the method doesn't wait for it.
    void Notify(int seconds) const;

    INotificationsService& notifications;
};

// Keeps the log of a run, and hands it to the system to share.
class SaveLogsToFilePlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "SaveLogsToFilePlugin";
    SaveLogsToFilePlugin(const DataFolder& folder, const Clock& clock) : folder(folder), clock(clock) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    // Names the file after the local time, writes it as UTF-8 into the data folder and then has
    // the system open it.
    void Save(const QString& logs) const;

    const DataFolder& folder;
    const Clock& clock;
};
