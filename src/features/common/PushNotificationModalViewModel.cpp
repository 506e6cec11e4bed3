/*
 * Asks for permission to send notifications, logs the outcome and closes the modal unless the
 * player has just refused.
 */
#include "PushNotificationModalViewModel.h"

#include "one_at_a_time.h"

Task<> PushNotificationModalViewModel::Allow() {
    if (asking) co_return;
    const Raised flag(asking);
    analytics.LogEvent("allowPushNotification", "click", "prompt");
    // Where no request can be made, the present permission is reported instead, and the modal
    // closes whatever it is.
    if (!notifications.CanAskForPermission()) {
        Report(notifications.HasPermission(), "push-notifications-permission-denied-enabled-from-phone");
        close();
        co_return;
    }
    const bool allowed = co_await notifications.RequestAuthorization();
    Report(allowed, "push-notifications-permission-denied");
    if (allowed) close();
}

void PushNotificationModalViewModel::Report(bool allowed, const char* otherwise) {
    analytics.LogEvent("allowPushNotification", "allow", allowed ? "true" : "false");
    if (!allowed) navigator.Toast(texts.LocalizeAsync(otherwise));
}
