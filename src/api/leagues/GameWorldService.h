// Where a club plays: its game world, the seasons and the cups.
#pragma once

#include "ServerCompetitions.h"
#include "http/IHTTPService.h"

// The calls that give an optional leave it empty when there is nothing to show, so check it before
// use. The seasons come as a plain list instead.
class IGameWorldService {
public:
    virtual ~IGameWorldService() = default;
    virtual Task<std::optional<ServerTypes::Season>> GetSeason(int seasonId) = 0;
    // Empty when the server sends no data as well as when the world has no seasons.
    virtual Task<std::vector<ServerTypes::Season>> GetGameWorldSeasons(QString gameWorldId) = 0;
    // Asks the server to place the club in a world, so unlike the getters it isn't a mere look-up.
    virtual Task<std::optional<ServerTypes::GameWorld>> JoinCoreGameWorld(QString clubId) = 0;
    // Fails with a NotFoundException while the club is in none.
    virtual Task<std::optional<ServerTypes::GameWorld>> GetClubGameWorld(QString clubId) = 0;
    virtual Task<std::optional<ServerTypes::Competitions>> GetClubCompetitions(QString clubId) = 0;
    // Nothing before the draw.
    virtual Task<std::optional<ServerTypes::HydratedTournament>> GetCupLadder(int cupId) = 0;
    // Nothing while the list of groups is empty, so a value that does come holds at least one
    // group.
    virtual Task<std::optional<ServerTypes::HydratedChampionsCupGroupStages>> GetChampionsCupGroups(int cupId) = 0;
    // Takes no id: the path names no particular cup.
    virtual Task<std::optional<ServerTypes::HydratedTopChampionsCup>> GetTopChampionsCup() = 0;
    // For ids under "/cups/". A Champions Cup's id belongs to GetChampionsCupStats, though both
    // give the same type.
    virtual Task<std::optional<ServerTypes::CompetitionCupStats>> GetCupStats(int cupID) = 0;
    virtual Task<std::optional<ServerTypes::CompetitionCupStats>> GetChampionsCupStats(int championsCupID) = 0;
};

// Keeps no answers: each call asks the server anew, so callers who need a value often should hold
// on to it.
class GameWorldService : public IGameWorldService, public TaskOwner {
public:
    explicit GameWorldService(IHTTPService& http) : http(http) {}
    Task<std::optional<ServerTypes::Season>> GetSeason(int seasonId) override;
    Task<std::vector<ServerTypes::Season>> GetGameWorldSeasons(QString gameWorldId) override;
    Task<std::optional<ServerTypes::GameWorld>> JoinCoreGameWorld(QString clubId) override;
    Task<std::optional<ServerTypes::GameWorld>> GetClubGameWorld(QString clubId) override;
    Task<std::optional<ServerTypes::Competitions>> GetClubCompetitions(QString clubId) override;
    Task<std::optional<ServerTypes::HydratedTournament>> GetCupLadder(int cupId) override;
    Task<std::optional<ServerTypes::HydratedChampionsCupGroupStages>> GetChampionsCupGroups(int cupId) override;
    Task<std::optional<ServerTypes::HydratedTopChampionsCup>> GetTopChampionsCup() override;
    Task<std::optional<ServerTypes::CompetitionCupStats>> GetCupStats(int cupID) override;
    Task<std::optional<ServerTypes::CompetitionCupStats>> GetChampionsCupStats(int championsCupID) override;

private:
    // Borrowed, and used by every method here, so it must outlive the service.
    IHTTPService& http;
};
