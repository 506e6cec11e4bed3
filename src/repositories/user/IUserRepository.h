// The signed-in player, and the managers of the other clubs.
#pragma once

#include "task.h"

#include <QString>
#include <optional>

namespace ServerTypes {
struct User;
}
struct ClubData;
struct User;

class IUserRepository {
public:
    virtual ~IUserRepository() = default;
    virtual std::shared_ptr<User> PopulateUserState(const ServerTypes::User& user) = 0;
    // "ok", or why not; nothing without a connection.
    virtual Task<std::optional<QString>> SaveUsername(QString userId, QString username, QString displayName,
                                                      QString avatarUrl, QString langTag, QString location,
                                                      QString timezone) = 0;
    // The account on the server, then all that this device knows of the player.
    virtual Task<> Delete() = 0;
    virtual Task<> WipeCurrentUser() = 0;  // only here
    // His club takes its name and colours from it too. Nothing for an id without an account.
    virtual Task<std::shared_ptr<User>> GetUserFromGameServer(QString userID) = 0;

    // An empty id leaves what was chosen before.
    virtual Task<> SetUserCosmetics(QString userId, QString homeKitId, QString awayKitId, QString badgeId) = 0;
    virtual Task<> GetUserCosmetics(QString userId) = 0;  // an empty id: the signed-in player's
    virtual Task<QString> GetBadgeSpriteName(std::shared_ptr<ClubData> clubData) = 0;
    virtual Task<> SaveTermsAndConditions(bool acceptedTerms, QString advertisingId, bool marketingAccepted) = 0;

    // Gifts for development.
    virtual Task<> Debug_AddCash() = 0;
    virtual Task<> Debug_AddCredits() = 0;
    virtual Task<> Debug_AddFitnessBoost() = 0;
    virtual Task<> Debug_AddMoraleBoost() = 0;
    virtual Task<> Debug_AddInjuryBoost() = 0;
    virtual Task<> Debug_AddSuspensionBoost() = 0;

    // The player's balances no longer follow the wallet.
    virtual void Dispose() = 0;
};
