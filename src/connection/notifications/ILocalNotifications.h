// Notifications that this device raises at a set time, also while the game is closed.
#pragma once

#include "events.h"
#include "moment.h"

#include <QString>

// Where the player finds the game's notifications among the settings of a phone.
struct NotificationChannel {
    QString groupId, groupName, id, name, description;
};

struct LocalNotification {
    int id = 0;  // a pending one with the same id is replaced
    QString title, text;
    Moment time;
    QString picture;  // a file, or nothing
    QString intent;   // comes back when the player opens the game with it
    template <class V> void Fields(V& v) {
        v("id", id), v("title", title), v("text", text), v("time", time), v("picture", picture), v("intent", intent);
    }
};

class ILocalNotifications {
public:
    virtual ~ILocalNotifications() = default;
    virtual void RegisterChannel(const NotificationChannel& channel) = 0;
    virtual void Send(LocalNotification notification) = 0;
    virtual void Cancel(int id) = 0;  // pending or shown

    // The intent of the notification with which the player opened the game, handed out once.
    virtual std::optional<QString> TakeOpened() = 0;
    Events<> Opened;  // one was tapped while the game runs
};
