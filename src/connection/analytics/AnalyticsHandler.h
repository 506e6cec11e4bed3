// The one door through which every feature reports what happens in it.
#pragma once

#include "IGameServerSystem.h"
#include "analytics/AnalyticsServices.h"

// Sends what features report to two services, analytics and attribution, and takes the user's id
// from the game server's session. The attribution flag decides for each call whether the second
// service is told.
class AnalyticsHandler : public IAnalyticsHandler {
public:
    AnalyticsHandler(IAnalyticsService& service, IAttributionService& attributionService, IGameServerSystem& gameServer)
        : service(service), attributionService(attributionService), gameServer(gameServer) {}

    void Initialize() override;
    void LogScreenEvent(const QString& screenName, bool attribution) override;
    void LogEvent(const QString& eventName, const QString& parameterName, const QString& parameterValue,
                  bool attribution) override;
    void LogEvent(const QString& eventName, const QString& ignored, const EventParameters& parameters,
                  bool attribution) override;

    // "{ a = 1 } { b = x } "
    static QString DictToString(const EventParameters& parameters);

private:
    // These three are held by reference and not owned, so they must outlive the handler.
    IAnalyticsService& service;
    IAttributionService& attributionService;
    IGameServerSystem& gameServer;
};
