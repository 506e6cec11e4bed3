/*
 * Rates line-ups and clubs and fetches their summaries. The ratings gather players from the state,
 * leave out ids that it can't resolve, and average them or let the player repository pick the
 * best. The two summaries come from the server and go through their mappers, and a failed request
 * ends in the log.
 */
#include "clubs/ClubRepository.h"

#include "helpers/HelperNumbers.h"
#include "helpers/PlayerPosition.h"
#include "log.h"

// The first area that a player's position belongs to counts; nothing for none.
static std::optional<PositionRatingArea> AreaOf(const Player& player) {
    using enum Helpers::PlayerPosition;
    const auto position = Helpers::PlayerPosition(player.Position.Get());
    if (Plays(position, GK | AnyDef)) return PositionRatingArea::Defence;
    if (Plays(position, AnyMid)) return PositionRatingArea::Midfield;
    if (Plays(position, Fwd)) return PositionRatingArea::Attack;
    return std::nullopt;
}

static float Average(const std::vector<float>& ratings) {
    // An empty list gives 0 here, since 0 divided by 0 would not be a number.
    return ratings.empty() ? 0
                           : std::accumulate(ratings.begin(), ratings.end(), 0.f) / static_cast<float>(ratings.size());
}

std::vector<int> ClubRepository::GetKeyPlayers(const QString& clubID) {
    std::vector<PlayerPtr> found;
    if (const auto squad = clubs.GetSquads(clubID))
        for (const int id : squad->GetLineUpPlayerIDs()) {
            if (const auto player = players.GetPlayerByID(id))
                found.push_back(player);
            else
                Log.Error(QString("Failed to find player with ID: %1").arg(id));
        }
    std::vector<int> best;
    for (const auto& player : playerRepository.GetBestPlayer(found, 3)) best.push_back(player->PlayerInstanceId);
    // One line is logged for each missing place: two players found give one line, none gives
    // three. The result can therefore be shorter than three.
    for (auto i = best.size(); i < 3; ++i) Log.Error("All players list was less than expected");
    return best;
}

float ClubRepository::GetOverallPositionRatingForLineup(PositionRatingArea area, const QString& clubID) {
    if (!clubs.HasClub(clubID)) {
        Log.Error("Club is null");
        return 0;
    }
    std::vector<float> ratings;
    // A position without an area compares unequal to every area, so such a player doesn't count.
    for (const auto& player : GetLineup(clubID))
        if (player && AreaOf(*player) == area) ratings.push_back(player->Rating);
    return ratings.empty() ? std::numeric_limits<float>::quiet_NaN() : Average(ratings);
}

int ClubRepository::GetAverageRating(const QString& clubID) {
    const auto club = clubs.GetClubByID(clubID);
    if (!club) return 0;
    std::vector<float> ratings;
    for (const auto& player : GetLineup(clubID))
        if (player) ratings.push_back(player->Rating);
    // Unknown players don't count in the divisor: ratings of 70, 75 and 80 with a fourth slot
    // unresolved give 225 / 3 = 75. With nobody known the average is 0.
    const int average = HelperFloats::RoundToInt(Average(ratings));
    club->Statistics.TeamAverageRating = static_cast<float>(average);
    return average;
}

std::shared_ptr<Player> ClubRepository::GetClubsBestPlayer(const QString& clubId) {
    // Looks at all the club's players, not just the line-up. The result is null when none of them
    // is known.
    std::vector<PlayerPtr> all;
    if (const auto club = clubs.GetClubByID(clubId))
        for (const int id : club->AllPlayers)
            if (const auto player = players.GetPlayerByID(id)) all.push_back(player);
    const auto best = playerRepository.GetBestPlayer(all, 1);
    return best.empty() ? nullptr : best.front();
}

Task<> ClubRepository::GetPerformanceSummary(QString clubId) {
    try {
        const auto summary = co_await service.GetPerformanceSummary(clubId);
        clubSummaryDataMapper.Populate(summary.value(), clubId);
    } catch (const std::exception&) {
        Log.Error("Failed To Get Club Performance Summary");
    }
}

Task<> ClubRepository::GetClubsSeasonSummary(QString clubId) {
    const auto club = clubs.GetClubByID(clubId);
    // The season number comes from the club's record, so without it there is nothing to ask for.
    if (!club) co_return Log.Error("Club is null when fetching season summary");
    try {
        const auto summary = co_await service.GetClubsSeasonSummary(clubId, club->SeasonNumber);
        clubSeasonSummaryDataMapper.Populate(summary.value(), clubId);
    } catch (const std::exception&) {
        Log.Error("Failed To Get Club Season Summary");
    }
}
