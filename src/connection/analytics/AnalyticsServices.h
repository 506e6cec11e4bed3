// The outside services that learn how the game is used.
#pragma once

#include "analytics.h"
#include "files.h"

#include <QFile>

class IAnalyticsService {
public:
    virtual ~IAnalyticsService() = default;
    virtual void SetUser(const QString& userId) = 0;
    virtual void SetCrashReportUser(const QString& userId) = 0;
    virtual void LogScreenView(const QString& screenName) = 0;
    virtual void LogEvent(const QString& eventName, const EventParameters& parameters) = 0;
};

// Learns what brought a player to the game and kept him in it.
class IAttributionService {
public:
    virtual ~IAttributionService() = default;
    virtual void SendEvent(const QString& eventName, const QStringList& arguments) = 0;
    virtual void SendEvent(const QString& eventName, const EventParameters& parameters) = 0;
    // Without it nothing is told, and nothing shared with others. It is off at first.
    virtual void SetTracking(bool allowed) = 0;
    virtual void SetCustomUserId(const QString& id) = 0;
};

// Stands in for both where there is none: a line of JSON for each event, in a file of the data folder that starts anew
// once it is large.
class AnalyticsFile : public IAnalyticsService, public IAttributionService {
public:
    explicit AnalyticsFile(const DataFolder& folder);

    void SetUser(const QString& userId) override { Write("user", {{"id", userId}}); }
    void SetCrashReportUser(const QString& userId) override { Write("crashReportUser", {{"id", userId}}); }
    void LogScreenView(const QString& screenName) override { Write("screenView", {{"screen", screenName}}); }
    void LogEvent(const QString& eventName, const EventParameters& parameters) override {
        Write(eventName, parameters);
    }
    void SendEvent(const QString& eventName, const QStringList& arguments) override;
    void SendEvent(const QString& eventName, const EventParameters& parameters) override;
    void SetTracking(bool allowed) override { tracking = allowed; }
    void SetCustomUserId(const QString& id) override { SendEvent("customUser", EventParameters{{"id", id}}); }

private:
    void Write(const QString& eventName, const EventParameters& parameters, bool attribution = false);

    bool tracking = false;

    QFile file;
};
