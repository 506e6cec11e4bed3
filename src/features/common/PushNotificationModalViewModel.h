// Offers to tell the player on his phone when something happens.
#pragma once

#include "Navigator.h"
#include "ViewModels.h"
#include "analytics.h"
#include "localizer.h"
#include "notifications/NotificationsService.h"

// QML calls the two invokables; the real work lies in the Allow task, and `asking` stays true
// until that ends, so further taps do nothing. The services are held by reference and have to
// outlive the modal.
class PushNotificationModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, asking)

public:
    PushNotificationModalViewModel(BaseModalView& view, Navigator& navigator, INotificationsService& notifications,
                                   IAnalyticsHandler& analytics, ILocalizer& texts)
        : BaseModalViewModel(view),
          navigator(navigator),
          notifications(notifications),
          analytics(analytics),
          texts(texts) {}

    Q_INVOKABLE void close() { navigator.CloseModal(view); }
    Q_INVOKABLE void allow() { Allow().Detach(); }

private:
    Task<> Allow();
    // Logs either outcome; `otherwise` is the text key of the toast shown on a refusal.
    void Report(bool allowed, const char* otherwise);

    Navigator& navigator;
    INotificationsService& notifications;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
};
