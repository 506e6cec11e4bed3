// Keeps what the game knows of the signed-in player and the other managers in step with the server.
#pragma once

#include "MetaGameSystems.h"
#include "ServerUsers.h"
#include "clubs/ClubState.h"
#include "economy/InventoryState.h"
#include "main_loop.h"
#include "user/IUserRepository.h"
#include "user/UserService.h"
#include "user/UserState.h"

#include <QSet>

// Offers asynchronous calls about users and their cosmetics, and holds references to the service,
// the states and the loop it works with. It owns none of these, so they must all outlive it. The
// inventory and the clock are const here: they can be read but not changed. Lookups gather in a
// shared Lookup, while the debug gifts all pass through Grant.
class UserRepository : public IUserRepository, public TaskOwner {
public:
    UserRepository(IUserService& service, UserState& state, ClubState& clubs, const InventoryState& inventory,
                   IEconomySystem& economy, const Clock& clock, MainLoop& loop);

    std::shared_ptr<User> PopulateUserState(const ServerTypes::User& user) override;
    Task<std::optional<QString>> SaveUsername(QString userId, QString username, QString displayName, QString avatarUrl,
                                              QString langTag, QString location, QString timezone) override;
    Task<> Delete() override;
    Task<> WipeCurrentUser() override;
    Task<std::shared_ptr<User>> GetUserFromGameServer(QString userID) override;
    Task<> SetUserCosmetics(QString userId, QString homeKitId, QString awayKitId, QString badgeId) override;
    Task<> GetUserCosmetics(QString userId) override;
    Task<QString> GetBadgeSpriteName(std::shared_ptr<ClubData> clubData) override;
    Task<> SaveTermsAndConditions(bool acceptedTerms, QString advertisingId, bool marketingAccepted) override;
    // The service is called first and Grant receives the task it returns, so what has to follow a
    // gift belongs in Grant and not in each of these methods.
    Task<> Debug_AddCash() override { return Grant(service.Debug_AddCash()); }
    Task<> Debug_AddCredits() override { return Grant(service.Debug_AddCredits()); }
    Task<> Debug_AddFitnessBoost() override { return Grant(service.Debug_AddFitnessBoost()); }
    Task<> Debug_AddMoraleBoost() override { return Grant(service.Debug_AddMoraleBoost()); }
    Task<> Debug_AddInjuryBoost() override { return Grant(service.Debug_AddInjuryBoost()); }
    Task<> Debug_AddSuspensionBoost() override { return Grant(service.Debug_AddSuspensionBoost()); }
    void Dispose() override { wallet.reset(); }

private:
    // Users that are asked for in one frame travel in one request.
    struct Lookup {
        std::vector<QString> ids;
        // Empty until a request is stored, which tells a batch that is still gathering ids from
        // one with a task.
        std::optional<Task<>> request;
        QHash<QString, std::shared_ptr<User>> found;
    };
    // Takes the pointer by value, so the batch stays alive for the callee even when nextLookup
    // moves on to another one.
    Task<> LookUp(std::shared_ptr<Lookup> lookup);
    std::shared_ptr<User> Populate(const Wire::User& account);
    Task<> LoadCosmetics(QString userId);
    Task<> Grant(Task<> gift);

    IUserService& service;
    UserState& state;
    ClubState& clubs;
    const InventoryState& inventory;
    IEconomySystem& economy;
    const Clock& clock;
    MainLoop& loop;
    Subscription wallet;
    // Shared, because callers that joined a batch may still need its results after this member has
    // been replaced.
    std::shared_ptr<Lookup> nextLookup;
    QSet<QString> cosmeticRequests;  // the users whose cosmetics are on their way
};
