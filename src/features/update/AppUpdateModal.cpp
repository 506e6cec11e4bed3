/*
 * Logs the store link from the settings, then hands it to the desktop to open.
 */
#include "AppUpdateModal.h"

#include "log.h"

#include <QDesktopServices>

void AppUpdateModal::onClick() {
    EngineLog.Info("Opening Google Play Store: " + settings.googlePlayLink);
    QDesktopServices::openUrl(settings.googlePlayLink);
}
