// Users on the wire, and the cosmetics that they chose.
#pragma once

#include "json.h"

namespace ServerTypes {

struct User {
    QString userId, displayName, authId, name, email, nationality, language, locale;
    std::vector<QString> trophies;
    bool acceptedTerms = false;
    QString createTime, badgeId, homeKitId, awayKitId;
    bool premiumBattlePassOwner = false;
    template <class V> void Fields(V& v) {
        v("userId", userId), v("displayName", displayName), v("authId", authId), v("name", name), v("email", email),
            v("nationality", nationality), v("language", language), v("locale", locale), v("trophies", trophies),
            v("acceptedTerms", acceptedTerms), v("createTime", createTime), v("badgeId", badgeId),
            v("homeKitId", homeKitId), v("awayKitId", awayKitId), v("premiumBattlePassOwner", premiumBattlePassOwner);
    }
};

struct HydratedUser {
    std::optional<User> user;
    template <class V> void Fields(V& v) { v("user", user); }
};

struct HydratedUsers {
    std::vector<HydratedUser> users;
    template <class V> void Fields(V& v) { v("users", users); }
};

struct UserMetaData {
    QString awayKitId, badgeId, homeKitId, clubName;
    bool premiumBattlePass = false;
    template <class V> void Fields(V& v) {
        v("awayKitId", awayKitId), v("badgeId", badgeId), v("homeKitId", homeKitId), v("clubName", clubName),
            v("premiumBattlePass", premiumBattlePass);
    }
};

struct HydratedUserMetadata {
    std::optional<UserMetaData> metadata;
    template <class V> void Fields(V& v) { v("metadata", metadata); }
};

// What the player agreed to, and on which device.
struct TermsPayload {
    QString appVersion;
    bool marketingAccepted = false;
    QString deviceOS, deviceType;
    bool acceptedTerms = false;
    QString advertisingId;  // null without one
    template <class V> void Fields(V& v) {
        v("appVersion", appVersion), v("marketingAccepted", marketingAccepted), v("deviceOS", deviceOS),
            v("deviceType", deviceType), v("acceptedTerms", acceptedTerms), v("advertisingId", advertisingId);
    }
};

}  // namespace ServerTypes
