/*
 * Compares the running version with the minimum that a live flag holds and throws UpdateRequired
 * when it is lower. The store links from the same flag go into the shared settings.
 */
#include "AppUpdateService.h"

#include <QCoreApplication>
#include <array>

namespace {

struct MinAppVersion {
    QString Android, iOS, AndroidStore, iOSStore;
    template <class V> void Fields(V& v) {
        v("Android", Android), v("iOS", iOS), v("AndroidStore", AndroidStore), v("iOSStore", iOSStore);
    }
};

struct MinAppVersionEnv {
    MinAppVersion dev, staging, prod;
    template <class V> void Fields(V& v) { v("dev", dev), v("staging", staging), v("prod", prod); }
};

// Fills the array from the left: "1.10" becomes {1, 10, -1, -1}. Text such as "5", "1.x" or "1.-2"
// throws invalid_argument, which callers can tell from UpdateRequired.
std::array<int, 4> ParseVersion(const QString& text) {
    std::array<int, 4> version{-1, -1, -1, -1};  // a missing number counts less than 0
    const QStringList parts = text.split('.');
    bool valid = parts.size() >= 2 && parts.size() <= 4;
    for (qsizetype i = 0; valid && i < parts.size(); ++i) {
        version[i] = parts[i].toInt(&valid);
        valid = valid && version[i] >= 0;
    }
    if (!valid) throw std::invalid_argument("no version: \"" + text.toStdString() + "\"");
    return version;
}

// A server may lead the player to the web, not to what lies on his machine.
QString WebLink(const QString& link) { return link.startsWith("https://") ? link : QString(); }

}  // namespace

void AppUpdateService::IsMinVersionGreater(const QString& minVersion, const QString& appVersion) {
    // Arrays compare number by number from the left, so 10 beats 9 where text would not. Equal
    // versions pass.
    if (ParseVersion(minVersion) > ParseVersion(appVersion))
        throw UpdateRequired("Update Available. Please update the app from the store.");
}

Task<> AppUpdateService::AppUpdateRequired(QString flagName) {
    const auto flag = co_await liveOps.GetFlag(flagName);
    // Without a flag or a value there is no minimum, and the links stay as they were.
    if (!flag || flag->Value.isEmpty()) co_return;
    const auto wanted = FromJsonText<MinAppVersionEnv>(flag->Value.toUtf8()).prod;
    // The links are stored before the check, since its exception would skip them just when an
    // update is needed.
    settings.appStoreLink = WebLink(wanted.iOSStore);
    settings.googlePlayLink = WebLink(wanted.AndroidStore);
    IsMinVersionGreater(wanted.Android, QCoreApplication::applicationVersion());
}
