// This device remembers how far the player has read a box, or everything in it would count as unread at each start.
#pragma once

#include "inbox/MessageBox.h"
#include "preferences.h"

template <class Message>
[[nodiscard]] Subscription RememberSeen(MessageBox<Message>& box, Preferences& preferences, const char* key) {
    if (preferences.Has(key)) box.SeenUntil = Moment(Span(preferences.GetText(key).toLongLong()));
    return box.SeenUntil.Subscribe(
        [&preferences, key](Moment seen) { preferences.Set(key, QString::number(seen.time_since_epoch().count())); });
}
