/*
 * Asks the REST server about seasons, game worlds, competitions and cups. Each method builds a
 * path from an id where it needs one, and DataOf or PartOf takes the wanted value out of the
 * reply. The cup ladder and the groups get one more check, because a reply without content counts
 * there as no answer.
 */
#include "leagues/GameWorldService.h"

#include "RestReplies.h"

using namespace ServerTypes;

// The server wraps the season in a HydratedSeason, and just that member is passed on.
Task<std::optional<Season>> GameWorldService::GetSeason(int seasonId) {
    return PartOf(http.Get<HydratedSeason>("/seasons/" + QString::number(seasonId)), &HydratedSeason::Season);
}

Task<std::vector<Season>> GameWorldService::GetGameWorldSeasons(QString gameWorldId) {
    const auto seasons =
        co_await DataOf(http.Get<std::vector<Season>>("/gameworld/" + PathSegment(gameWorldId) + "/seasons"));
    // No data becomes an empty list, so the caller can't tell it from a world without seasons.
    co_return seasons.value_or(std::vector<Season>());
}

// The one call here that posts: the club's id travels in the body and not in the path.
Task<std::optional<GameWorld>> GameWorldService::JoinCoreGameWorld(QString clubId) {
    return DataOf(http.Post<GameWorld>("/gameworld/clubs", {{"clubUuid", ToJson(clubId)}}));
}

Task<std::optional<GameWorld>> GameWorldService::GetClubGameWorld(QString clubId) {
    return DataOf(http.Get<GameWorld>("/gameworld/clubs/" + PathSegment(clubId)));
}

Task<std::optional<Competitions>> GameWorldService::GetClubCompetitions(QString clubId) {
    return DataOf(http.Get<Competitions>("/clubs/" + PathSegment(clubId) + "/competitions"));
}

Task<std::optional<HydratedTournament>> GameWorldService::GetCupLadder(int cupId) {
    auto cup = co_await DataOf(http.Get<HydratedTournament>("/cups/" + QString::number(cupId) + "/ladder"));
    // A cup can exist with no ladders yet. Dropping it here means that a caller who gets a cup can
    // count on at least one ladder.
    if (cup && cup->Ladders.empty()) cup.reset();
    co_return cup;
}

Task<std::optional<HydratedChampionsCupGroupStages>> GameWorldService::GetChampionsCupGroups(int cupId) {
    auto stages = co_await DataOf(
        http.Get<HydratedChampionsCupGroupStages>("/championscups/" + QString::number(cupId) + "/groups"));
    // The same rule for groups: stages that come back with an empty list are dropped.
    if (stages && stages->groups.empty()) stages.reset();
    co_return stages;
}

Task<std::optional<HydratedTopChampionsCup>> GameWorldService::GetTopChampionsCup() {
    return DataOf(http.Get<HydratedTopChampionsCup>("/championscups"));
}

Task<std::optional<CompetitionCupStats>> GameWorldService::GetCupStats(int cupID) {
    return DataOf(http.Get<CompetitionCupStats>("/cups/" + QString::number(cupID) + "/statistics/summary"));
}

Task<std::optional<CompetitionCupStats>> GameWorldService::GetChampionsCupStats(int championsCupID) {
    return DataOf(
        http.Get<CompetitionCupStats>("/championscups/" + QString::number(championsCupID) + "/statistics/summary"));
}
