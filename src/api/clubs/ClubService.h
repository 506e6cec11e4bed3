// The clubs on the server: founding and reading them, their squads and their seasons.
#pragma once

#include "IRPCService.h"
#include "ServerClubs.h"
#include "http/IHTTPService.h"

// Reading a club that an empty id names fails, and nothing is sent.
class IClubService {
public:
    virtual ~IClubService() = default;
    virtual Task<std::optional<ServerTypes::Club>> GetClubByID(QString clubId) = 0;
    virtual Task<std::vector<ServerTypes::Club>> GetBulkClubs(std::vector<QString> clubIds) = 0;
    virtual Task<std::vector<ServerTypes::HydratedClub>> GetUsersClubs(QString userId) = 0;
    // Names that the server doesn't take fail as an InvalidRequestException.
    virtual Task<std::optional<ServerTypes::Club>> Register(QString userID, QString name, GameServices::Badge badge,
                                                            GameServices::Kit homeKit, GameServices::Kit awayKit,
                                                            ServerTypes::Stadium stadium) = 0;
    // Lets the server choose a new club's first squad. Until then reading it fails with a NotFoundException.
    virtual Task<ServerTypes::SquadV2> InitialiseSquad(QString clubId) = 0;
    virtual Task<ServerTypes::SquadV2> GetSquad(QString clubId, bool hydrated) = 0;  // hydrated: with its players

    // The squad as the server has stored it; the same one if it doesn't say.
    virtual Task<ServerTypes::SquadV2Base> Save(QString clubId, ServerTypes::SquadV2Base squad) = 0;
    virtual Task<> SaveName(QString clubName) = 0;  // of the signed-in player's club
    virtual Task<> SaveStadium(QString clubId, ServerTypes::Stadium stadium) = 0;
    virtual Task<> DeleteUsersClubs(QString userId) = 0;

    // All players of the club at once, for development.
    virtual Task<> ResetAllFitness(QString clubId) = 0;
    virtual Task<> ResetAllMorale(QString clubId) = 0;
    virtual Task<> ResetAllInjuries(QString clubId) = 0;
    virtual Task<> ResetAllBans(QString clubId) = 0;

    virtual Task<std::optional<ServerTypes::ClubSummary>> GetPerformanceSummary(QString clubId) = 0;
    virtual Task<std::optional<ServerTypes::ClubSeasonSummary>> GetClubsSeasonSummary(QString clubId,
                                                                                      int seasonNumber) = 0;
};

class ClubService : public IClubService, public TaskOwner {
public:
    ClubService(IHTTPService& http, IRPCService& rpc) : http(http), rpc(rpc) {}
    Task<std::optional<ServerTypes::Club>> GetClubByID(QString clubId) override;
    Task<std::vector<ServerTypes::Club>> GetBulkClubs(std::vector<QString> clubIds) override;
    Task<std::vector<ServerTypes::HydratedClub>> GetUsersClubs(QString userId) override;
    Task<std::optional<ServerTypes::Club>> Register(QString userID, QString name, GameServices::Badge badge,
                                                    GameServices::Kit homeKit, GameServices::Kit awayKit,
                                                    ServerTypes::Stadium stadium) override;
    Task<ServerTypes::SquadV2> InitialiseSquad(QString clubId) override;
    Task<ServerTypes::SquadV2> GetSquad(QString clubId, bool hydrated) override;
    Task<ServerTypes::SquadV2Base> Save(QString clubId, ServerTypes::SquadV2Base squad) override;
    Task<> SaveName(QString clubName) override;
    Task<> SaveStadium(QString clubId, ServerTypes::Stadium stadium) override;
    Task<> DeleteUsersClubs(QString userId) override;
    Task<> ResetAllFitness(QString clubId) override { return Reset("/resetFitness", clubId); }
    Task<> ResetAllMorale(QString clubId) override { return Reset("/resetMorale", clubId); }
    Task<> ResetAllInjuries(QString clubId) override { return Reset("/resetInjuries", clubId); }
    Task<> ResetAllBans(QString clubId) override { return Reset("/resetBans", clubId); }
    Task<std::optional<ServerTypes::ClubSummary>> GetPerformanceSummary(QString clubId) override;
    Task<std::optional<ServerTypes::ClubSeasonSummary>> GetClubsSeasonSummary(QString clubId,
                                                                              int seasonNumber) override;

    Task<> Delete(QString clubId);

    // Parts of the squad by themselves. What isn't named stays as it is.
    Task<> SaveLineUp(QString clubId, std::vector<ServerTypes::LineupPlayer> lineup);
    Task<> SaveFormation(QString clubId, QString formation);
    Task<> SaveRole(QString clubId, QString role, int playerId);
    Task<> SaveMultipleRole(QString clubId, std::vector<ServerTypes::RolePatch> rolesToPatch);
    Task<> SaveInstruction(QString clubId, OrderedMap<QString, json::value> tactics);

private:
    Task<> Reset(QString path, QString clubId);
    Task<> PatchSquad(const QString& clubId, const char* key, const json::value& value);

    IHTTPService& http;
    IRPCService& rpc;
};
