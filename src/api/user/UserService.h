// The signed-in player's account, name and colours, and what the players of the other clubs chose.
#pragma once

#include "IRPCService.h"
#include "ServerUsers.h"

class IUserService {
public:
    virtual ~IUserService() = default;
    // "ok", or why not. Nothing without a connection, or without a user id, where nothing is sent.
    virtual Task<std::optional<QString>> SaveUsername(QString userId, QString username, QString displayName,
                                                      QString avatarUrl, QString langTag, QString location,
                                                      QString timezone) = 0;
    virtual Task<> Delete() = 0;
    virtual Task<std::optional<Wire::Users>> GetUserFromGameServer(QString id) = 0;
    virtual Task<std::optional<Wire::Users>> GetUsersFromGameServer(std::vector<QString> ids) = 0;

    // "success", or why not. An empty id leaves what the server has.
    virtual Task<QString> SetUserCosmetics(QString homeKitId, QString awayKitId, QString badgeKitId) = 0;
    // Nothing after a refusal or without a connection.
    virtual Task<std::optional<ServerTypes::HydratedUserMetadata>> GetUserCosmetics(QString userId) = 0;

    // A refusal only goes to the log, since it would leave a new player without a club.
    virtual Task<> SaveTermsAndConditions(bool acceptedTerms, QString advertisingId, bool marketingAccepted) = 0;

    // Gifts for development. The server decides how much.
    virtual Task<> Debug_AddCash() = 0;
    virtual Task<> Debug_AddCredits() = 0;
    virtual Task<> Debug_AddFitnessBoost() = 0;
    virtual Task<> Debug_AddMoraleBoost() = 0;
    virtual Task<> Debug_AddInjuryBoost() = 0;
    virtual Task<> Debug_AddSuspensionBoost() = 0;
};

class UserService : public IUserService, public TaskOwner {
public:
    explicit UserService(IRPCService& rpc) : rpc(rpc) {}
    Task<std::optional<QString>> SaveUsername(QString userId, QString username, QString displayName, QString avatarUrl,
                                              QString langTag, QString location, QString timezone) override;
    Task<> Delete() override { return rpc.DeleteAccount(); }
    Task<std::optional<Wire::Users>> GetUserFromGameServer(QString id) override;
    Task<std::optional<Wire::Users>> GetUsersFromGameServer(std::vector<QString> ids) override;
    Task<QString> SetUserCosmetics(QString homeKitId, QString awayKitId, QString badgeKitId) override;
    Task<std::optional<ServerTypes::HydratedUserMetadata>> GetUserCosmetics(QString userId) override;
    Task<> SaveTermsAndConditions(bool acceptedTerms, QString advertisingId, bool marketingAccepted) override;
    Task<> Debug_AddCash() override { return Send("debug_rpc_grant_cash"); }
    Task<> Debug_AddCredits() override { return Send("debug_rpc_grant_credits"); }
    Task<> Debug_AddFitnessBoost() override { return Send("debug_rpc_grant_fitness_boosts"); }
    Task<> Debug_AddMoraleBoost() override { return Send("debug_rpc_grant_morale_boosts"); }
    Task<> Debug_AddInjuryBoost() override { return Send("debug_rpc_grant_injury_boosts"); }
    Task<> Debug_AddSuspensionBoost() override { return Send("debug_rpc_grant_disciplinary_boosts"); }

private:
    Task<> Send(const char* id) { return WithoutResult(rpc.RpcAsync(id)); }

    IRPCService& rpc;
};
