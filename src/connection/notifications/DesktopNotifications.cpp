/*
 * Keeps the list of pending notifications in memory and writes it to the preferences after each
 * change, so that it outlives the game. The constructor reads it back, raises what is overdue and
 * starts the loop that waits for the rest. A notification leaves the list before it is shown, and
 * a tap on it stores its intent for TakeOpened before Opened is raised.
 */
#include "DesktopNotifications.h"

#include "json.h"
#include "log.h"

static constexpr char prefsPending[] = "PendingNotifications";

static QString KeyOf(int id) { return "local-" + QString::number(id); }

DesktopNotifications::DesktopNotifications(MainLoop& loop, const Clock& clock, const ApplicationSignals& application,
                                           Preferences& preferences, SystemNotices& notices)
    : loop(loop), clock(clock), application(application), preferences(preferences), notices(notices) {
    if (preferences.Has(prefsPending)) Restore();
    // What fell due while the game was closed nobody has told yet.
    const auto missed =
        std::ranges::stable_partition(pending, [&](const auto& each) { return each.time > clock.Now(); });
    // The partition moved the overdue ones to the end in their old order, so they can be raised
    // and then cut off as one range.
    for (const auto& notification : missed) Raise(notification);
    pending.erase(missed.begin(), missed.end());
    Remember();
    RaiseWhenDue().Detach();
}

void DesktopNotifications::Restore() {
    try {
        pending = FromJsonText<std::vector<LocalNotification>>(preferences.GetText(prefsPending).toUtf8());
    } catch (const JsonError& error) {
        // The list stays empty here, and the constructor's Remember then overwrites the unreadable
        // text.
        Log.Error(QString("The pending notifications are lost: ") + error.what());
    }
}
void DesktopNotifications::Remember() { preferences.Set(prefsPending, QString::fromUtf8(ToJsonText(pending))); }

void DesktopNotifications::Send(LocalNotification notification) {
    std::erase_if(pending, [&](const auto& other) { return other.id == notification.id; });
    pending.push_back(std::move(notification));
    Remember();
}

void DesktopNotifications::Cancel(int id) {
    std::erase_if(pending, [id](const auto& notification) { return notification.id == id; });
    Remember();
    // Raise shows a notice under the same key, "local-3" for id 3, so one already on the screen
    // closes too.
    notices.Close(KeyOf(id));
}

Task<> DesktopNotifications::RaiseWhenDue() {
    const auto isDue = [this](const LocalNotification& notification) { return notification.time <= clock.Now(); };
    while (true) {
        co_await loop.Until([this, isDue] { return std::ranges::any_of(pending, isDue); });
        const auto due = std::ranges::find_if(pending, isDue);
        // A copy, because erasing ends the iterator and Raise still needs the contents.
        const auto notification = *due;
        pending.erase(due);
        Remember();
        // One that falls due while the game has the focus is used up without a notice.
        if (!application.HasFocus()) Raise(notification);
    }
}

void DesktopNotifications::Raise(const LocalNotification& notification) {
    const auto open = [this, intent = notification.intent] {
        opened = intent;
        Opened.Raise();
    };
    notices.Show({KeyOf(notification.id), notification.title, notification.text, notification.picture, open});
}
