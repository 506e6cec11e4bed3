// Local notifications for a desktop, which keeps none for a closed game: they are raised while it runs in the
// background, or else with its next start.
#pragma once

#include "ILocalNotifications.h"
#include "SystemNotices.h"
#include "application.h"
#include "main_loop.h"
#include "preferences.h"

class DesktopNotifications : public ILocalNotifications, public TaskOwner {
public:
    DesktopNotifications(MainLoop& loop, const Clock& clock, const ApplicationSignals& application,
                         Preferences& preferences, SystemNotices& notices);

    void RegisterChannel(const NotificationChannel&) override {}
    void Send(LocalNotification notification) override;
    void Cancel(int id) override;
    std::optional<QString> TakeOpened() override { return std::exchange(opened, std::nullopt); }

private:
    Task<> RaiseWhenDue();
    void Raise(const LocalNotification& notification);
    void Restore();
    void Remember();

    MainLoop& loop;
    const Clock& clock;
    const ApplicationSignals& application;
    Preferences& preferences;
    SystemNotices& notices;
    std::vector<LocalNotification> pending;
    std::optional<QString> opened;
};
