/*
 * Passes screen views and events to the analytics service, and on request to the attribution
 * service too, and logs them. Events without a name are dropped before either service hears of
 * them. Initialize takes the user from the current session, so a session has to exist by then.
 */
#include "analytics/AnalyticsHandler.h"

static const QString tag = "##Analytics  ";

void AnalyticsHandler::Initialize() {
    const QString& user = gameServer.CurrentSession().UserId();
    Log.Info("AnalyticsHandler.Initialize() - UserID: " + user);
    service.SetUser(user);
    service.SetCrashReportUser(user);
}

void AnalyticsHandler::LogScreenEvent(const QString& screenName, bool attribution) {
    service.LogScreenView(screenName);
    Log.Debug(tag + "EventName: screen_viewed -  Parameter - " + screenName);
    if (attribution) attributionService.SendEvent("showScreen", QStringList{screenName});
}

void AnalyticsHandler::LogEvent(const QString& eventName, const QString& parameterName, const QString& parameterValue,
                                bool attribution) {
    if (eventName.isEmpty()) return;
    service.LogEvent(eventName, {{parameterName, parameterValue}});
    // The pair travels as a list of two, the name first and then the value.
    if (attribution) attributionService.SendEvent(eventName, QStringList{parameterName, parameterValue});
    Log.Debug(QString("%1EventName: %2 - Parameter: {%3 = %4} ").arg(tag, eventName, parameterName, parameterValue));
}

// The second argument is ignored: neither the services nor the log receive it.
void AnalyticsHandler::LogEvent(const QString& eventName, const QString&, const EventParameters& parameters,
                                bool attribution) {
    if (eventName.isEmpty()) return;
    service.LogEvent(eventName, parameters);
    if (attribution) attributionService.SendEvent(eventName, parameters);
    Log.Info(QString("%1EventName: %2 - Parameters: %3").arg(tag, eventName, DictToString(parameters)));
}

QString AnalyticsHandler::DictToString(const EventParameters& parameters) {
    QString text;
    // Values are turned into text by QVariant, so an empty one leaves a blank after the equals
    // sign.
    for (const auto& [name, value] : parameters) text += QString("{ %1 = %2 } ").arg(name, value.toString());
    return text;
}
