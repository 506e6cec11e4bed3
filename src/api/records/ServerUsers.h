// Users on the wire, and the cosmetics that they chose.
#pragma once

#include "fields.h"
#include "json.h"

namespace ServerTypes {

// A new member must be added to FIELDS as well, or it stays at its default and never reaches the
// wire.
struct User {
    QString userId, displayName, authId, name, email, nationality, language, locale;
    std::vector<QString> trophies;
    bool acceptedTerms = false;
    QString createTime, badgeId, homeKitId, awayKitId;
    bool premiumBattlePassOwner = false;
    FIELDS(userId, displayName, authId, name, email, nationality, language, locale, trophies, acceptedTerms, createTime,
           badgeId, homeKitId, awayKitId, premiumBattlePassOwner)
};

struct HydratedUser {
    // Optional, so that a missing user can be told from one whose texts are all empty.
    std::optional<User> user;
    FIELDS(user)
};

struct HydratedUsers {
    // Each entry can itself be empty: a list of three may hold only two users, so check every one
    // before use.
    std::vector<HydratedUser> users;
    FIELDS(users)
};

struct UserMetaData {
    QString awayKitId, badgeId, homeKitId, clubName;
    bool premiumBattlePass = false;
    FIELDS(awayKitId, badgeId, homeKitId, clubName, premiumBattlePass)
};

struct HydratedUserMetadata {
    // Empty when there is no metadata, which differs from metadata without a chosen kit.
    std::optional<UserMetaData> metadata;
    FIELDS(metadata)
};

// What the player agreed to, and on which device.
struct TermsPayload {
    QString appVersion;
    bool marketingAccepted = false;
    QString deviceOS, deviceType;
    bool acceptedTerms = false;
    QString advertisingId;  // null without one
    FIELDS(appVersion, marketingAccepted, deviceOS, deviceType, acceptedTerms, advertisingId)
};

}  // namespace ServerTypes
