/*
 * Builds a report from the player's words and facts read at the moment of sending, and posts it as
 * JSON with the current session. The play time is cut to whole seconds: 75.9 is sent as "75".
 */
#include "feedback/FeedbackService.h"

#include <QCoreApplication>
#include <QLocale>
#include <QSysInfo>

Task<> FeedbackService::Send(QString title, QString summary) {
    const Wire::FeedbackReport report{
        title,
        summary,
        {{"Application",
          {{"Name", QCoreApplication::applicationName()}, {"Version", QCoreApplication::applicationVersion()}}},
         {"System",
          {{"OS", QSysInfo::prettyProductName()},
           {"Processor", QSysInfo::currentCpuArchitecture()},
           {"Language", QLocale::system().name()}}},
         {"Play time", {{"Seconds", QString::number(qint64(loop.Time()))}}}}};
    co_await gameServer.Client().Post(gameServer.CurrentSession(), "/feedback", ToJsonText(report));
}
