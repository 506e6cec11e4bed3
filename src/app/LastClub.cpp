/*
 * Keeps the current club's name, badge and shirts in the preferences as one JSON text, and reads
 * them back under the same key.
 */
#include "LastClub.h"

#include <QJsonDocument>
#include <QJsonObject>

static constexpr char key[] = "lastClub";

void LastClub::Remember() {
    const auto manager = user.GetCurrentUser();
    const QString name = looks.Club(manager->userId)["name"].toString();
    if (name.isEmpty()) return;  // it is on its way
    const QVariantMap club{{"name", name},
                           {"badge", looks.Badge(manager->badgeId)},
                           {"home", looks.Kit(manager->homeKitId)},
                           {"away", looks.Kit(manager->awayKitId)}};
    const auto text = QJsonDocument(QJsonObject::fromVariantMap(club)).toJson(QJsonDocument::Compact);
    // Remember runs at each new screen, so it writes only when something has changed.
    if (preferences.GetText(key) == text) return;
    preferences.Set(key, QString(text));
    preferences.Save();
}

QVariantMap LastClub::Remembered(const Preferences& preferences) {
    // Text that is missing or can't be parsed gives an empty map.
    return QJsonDocument::fromJson(preferences.GetText(key).toUtf8()).object().toVariantMap();
}
