// The outside services that learn how the game is used.
#pragma once

#include "analytics.h"
#include "files.h"
#include "preferences.h"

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
    // Whether the player lets adverts be made to fit him: 3 in the device's preferences is yes, 2 is no.
    static constexpr char OptedInTracking[] = "OptedInTracking";
    static bool IsTrackingOn(const Preferences& preferences) { return preferences.GetInt(OptedInTracking) == 3; }

    // Remembers his choice. Without his consent the service tracks nothing and shares nothing.
    virtual void SetTracking(bool on) = 0;
    virtual ~IAttributionService() = default;
    virtual void SendEvent(const QString& eventName, const QStringList& arguments) = 0;
    virtual void SendEvent(const QString& eventName, const EventParameters& parameters) = 0;
};

// Stands in for both where there is none: a line of JSON for each event, in a file of the data folder that starts anew
// once it is large.
class AnalyticsFile : public IAnalyticsService, public IAttributionService {
public:
    AnalyticsFile(const DataFolder& folder, Preferences& preferences);

    void SetUser(const QString& userId) override { Write("user", {{"id", userId}}); }
    void SetCrashReportUser(const QString& userId) override { Write("crashReportUser", {{"id", userId}}); }
    void LogScreenView(const QString& screenName) override { Write("screenView", {{"screen", screenName}}); }
    void LogEvent(const QString& eventName, const EventParameters& parameters) override {
        Write(eventName, parameters);
    }
    void SetTracking(bool on) override { preferences.Set(OptedInTracking, on ? 3 : 2); }
    void SendEvent(const QString& eventName, const QStringList& arguments) override;
    void SendEvent(const QString& eventName, const EventParameters& parameters) override;

private:
    void Write(const QString& eventName, const EventParameters& parameters, bool attribution = false);

    QFile file;
    Preferences& preferences;
};
