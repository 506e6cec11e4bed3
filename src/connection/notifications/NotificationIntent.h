// What a local notification carries: where it leads the player who taps it.
#pragma once

#include "ILocalNotifications.h"
#include "ViewIds.h"
#include "analytics.h"
#include "json.h"

struct NotificationIntent {
    std::optional<UIConstants::ScreenViewID> screenID;
    std::optional<UIConstants::ModalViewID> modalID;
    json::value data;                           // for the screen or modal, which gets it as JSON
    QString notificationTitle, notificationId;  // for analytics
    template <class V> void Fields(V& v) {
        v("screenID", screenID), v("modalID", modalID), v("data", data), v("notificationTitle", notificationTitle),
            v("notificationId", notificationId);
    }

    std::any ViewData() const { return data.is_null() ? std::any() : std::any(data); }
};

// The intent with which the player opened the game, if he did and nobody has acted on it yet. Analytics hear of it.
std::optional<NotificationIntent> TakeOpenedIntent(ILocalNotifications& notifications, IAnalyticsHandler& analytics,
                                                   const Clock& clock);
