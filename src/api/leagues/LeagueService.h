// A league's fixtures, table and best players.
#pragma once

#include "ServerCompetitions.h"
#include "http/IHTTPService.h"

// Each call takes the league's number, which goes straight into the request's path.
class ILeagueService {
public:
    virtual ~ILeagueService() = default;
    virtual Task<std::vector<ServerTypes::Fixture>> GetLeagueFixtures(int leagueId) = 0;
    // The leader first.
    virtual Task<std::vector<ServerTypes::LeagueStanding>> GetLeagueStandings(int leagueId) = 0;
    // May hold no value, so check it before use; the two calls above give plain lists.
    virtual Task<std::optional<ServerTypes::CompetitionLeagueStats>> GetLeagueStats(int leagueID) = 0;
};

// Holds no state of its own between calls, so asking twice sends two requests.
class LeagueService : public ILeagueService, public TaskOwner {
public:
    explicit LeagueService(IHTTPService& http) : http(http) {}
    Task<std::vector<ServerTypes::Fixture>> GetLeagueFixtures(int leagueId) override;
    Task<std::vector<ServerTypes::LeagueStanding>> GetLeagueStandings(int leagueId) override;
    Task<std::optional<ServerTypes::CompetitionLeagueStats>> GetLeagueStats(int leagueID) override;

private:
    // Borrowed: must outlive the service.
    IHTTPService& http;
};
