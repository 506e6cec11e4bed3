// Whether the player lets the attribution service follow what he does. Until he says so, he doesn't.
#pragma once

#include "IGameServerSystem.h"
#include "analytics/AnalyticsServices.h"
#include "preferences.h"

class TrackingConsent {
public:
    TrackingConsent(Preferences& preferences, IAttributionService& service, const IGameServerSystem& gameServer)
        : preferences(preferences), service(service), gameServer(gameServer) {}

    void Start() { service.SetTracking(IsGiven()); }
    bool IsGiven() const { return preferences.GetInt(choice) == yes; }
    void Set(bool given) {
        preferences.Set(choice, given ? yes : no);
        preferences.Save();
        Start();
    }
    // The service is to know the signed-in account by its id.
    void DetermineTracking() {
        Start();
        service.SetCustomUserId(gameServer.CurrentSession().UserId());
    }

private:
    static constexpr char choice[] = "OptedInTracking";
    static constexpr int no = 2, yes = 3;

    Preferences& preferences;
    IAttributionService& service;
    const IGameServerSystem& gameServer;
};
