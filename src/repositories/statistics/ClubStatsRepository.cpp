/*
 * Writes a manager's career figures from the server's reply into the summary of a club that the
 * club state holds. The club is looked up first, so an unknown one is logged and passed over even
 * when the figures are missing too. For a known club, missing figures throw before its record is
 * touched.
 */
#include "statistics/ClubStatsRepository.h"

#include "helpers/HelperNumbers.h"
#include "log.h"

ClubSummary* ClubStatsDataMapper::Populate(const std::optional<ServerTypes::ManagerStats>& from,
                                           const QString& clubId) {
    const auto club = clubs.GetClubByID(clubId);
    if (!club) {
        Log.Error("Failed to get club with id: " + clubId);
        return nullptr;
    }
    if (!from) throw std::runtime_error("there are no statistics of this manager");
    auto& holder = club->ClubSummary.ManagerStats;
    // The record is made once and refilled afterwards, so whoever holds it sees the new figures.
    if (!holder.Get()) holder = std::make_shared<ClubManagerStats>();
    auto& stats = *holder.Get();
    stats.Wins = from->wins;
    stats.Losses = from->losses;
    stats.Draws = from->draws;
    stats.NumLeagueTitles = from->numLeagueTitles;
    stats.NumDomesticCups = from->numDomesticCups;
    stats.NumChampionsCups = from->numChampionsCups;
    stats.GoalsScored = from->goalsScored;
    stats.GoalsConceded = from->goalsConceded;
    stats.LongestWinningStreak = from->longestWinningStreak;
    stats.CurrentWinningStreak = from->currentWinningStreak;
    stats.LongestLosingStreak = from->longestLosingStreak;
    stats.CurrentLosingStreak = from->currentLosingStreak;
    stats.BiggestWin = from->biggestWin;
    stats.BiggestLoss = from->biggestLoss;
    stats.HighestAttendance = from->highestAttendance;
    // The server sends a fraction, the summary holds a percentage: 0.5 becomes 50.
    stats.WinPercentage = HelperFloats::Round(from->winPercentage * 100);
    stats.XP = from->xp;
    return &club->ClubSummary;
}
