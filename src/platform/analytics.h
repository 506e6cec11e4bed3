// What the game tells about its use.
#pragma once

#include "ordered_map.h"

#include <QString>
#include <QVariant>

using EventParameters = OrderedMap<QString, QVariant>;

class IAnalyticsHandler {
public:
    virtual ~IAnalyticsHandler() = default;
    virtual void Initialize() = 0;
    // With the flag set, the attribution service hears of it as well. An event without a name is nothing.
    virtual void LogScreenEvent(const QString& screenName, bool attribution = false) = 0;
    virtual void LogEvent(const QString& eventName, const QString& parameterName, const QString& parameterValue,
                          bool attribution = false) = 0;
    virtual void LogEvent(const QString& eventName, const QString& ignored, const EventParameters& parameters,
                          bool attribution = false) = 0;
};
