/*
 * Reads a league's fixtures, standings and statistics from the REST server. The two lists arrive
 * inside a wrapper and are taken out of it, while the statistics are the reply's data itself.
 */
#include "leagues/LeagueService.h"

#include "RestReplies.h"

using namespace ServerTypes;

// The common start of the paths: league 12 gives "/leagues/12", to which GetLeagueFixtures adds
// "/fixtures".
static QString PathOf(int leagueId) { return "/leagues/" + QString::number(leagueId); }

Task<std::vector<Fixture>> LeagueService::GetLeagueFixtures(int leagueId) {
    return PartOf(http.Get<HydratedFixtures>(PathOf(leagueId) + "/fixtures"), &HydratedFixtures::Fixtures);
}

Task<std::vector<LeagueStanding>> LeagueService::GetLeagueStandings(int leagueId) {
    return PartOf(http.Get<HydratedLeagueStandings>(PathOf(leagueId) + "/standings"),
                  &HydratedLeagueStandings::Standings);
}

Task<std::optional<CompetitionLeagueStats>> LeagueService::GetLeagueStats(int leagueID) {
    return DataOf(http.Get<CompetitionLeagueStats>(PathOf(leagueID) + "/statistics/summary"));
}
