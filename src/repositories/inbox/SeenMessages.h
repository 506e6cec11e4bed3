// This device remembers how far the player has read a box, or everything in it would count as unread at each start. In
// a friend's world he is another user, with messages of his own.
#pragma once

#include "inbox/MessageBox.h"
#include "preferences.h"
#include "user/UserState.h"

template <class Message>
[[nodiscard]] Subscription RememberSeen(MessageBox<Message>& box, Preferences& preferences, const QString& name,
                                        const UserState& user) {
    const QString key = name + "-" + user.GetUserId();
    const QString seen = preferences.GetText(key, preferences.GetText(name));  // older games had one for all worlds
    if (!seen.isEmpty()) box.SeenUntil = Moment(Span(seen.toLongLong()));
    return box.SeenUntil.Subscribe(
        [&preferences, key](Moment seen) { preferences.Set(key, QString::number(seen.time_since_epoch().count())); });
}
