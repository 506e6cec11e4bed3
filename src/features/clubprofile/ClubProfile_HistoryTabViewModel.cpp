/*
 * Shows a manager's record with a club: titles, goals, streaks and attendance. The constructor
 * binds the figures to the club and facilities state, and a fetch fills that state, so no result
 * is copied by hand. Figures read as 0 while the statistics are missing, and the known flag tells
 * that apart from a true 0.
 */
#include "ClubProfile_HistoryTabViewModel.h"

#include "numbers.h"
#include "random.h"

ClubProfile_HistoryTabViewModel::ClubProfile_HistoryTabViewModel(BaseTabView& view, ClubState& clubs,
                                                                 const FacilitiesState& facilities,
                                                                 IFacilitiesRepository& facilitiesRepository,
                                                                 IClubRepository& repository,
                                                                 IClubStatsRepository& clubStats)
    : BaseTabViewModel(view),
      clubs(clubs),
      facilities(facilities),
      facilitiesRepository(facilitiesRepository),
      repository(repository),
      clubStats(clubStats) {
    known.setBinding([this] {
        const auto club = Club();
        return club && club->ClubSummary.ManagerStats.Get();
    });
    // Pairs each shown number with its field in the statistics, so that one loop can bind them. A
    // new plain figure needs just another line here.
    const std::pair<ShownValue<int>*, Reactive<int> ClubManagerStats::*> figures[] = {
        {&leagueTitles, &ClubManagerStats::NumLeagueTitles},
        {&domesticCups, &ClubManagerStats::NumDomesticCups},
        {&goalsScored, &ClubManagerStats::GoalsScored},
        {&goalsConceded, &ClubManagerStats::GoalsConceded},
        {&biggestWin, &ClubManagerStats::BiggestWin},
        {&biggestLoss, &ClubManagerStats::BiggestLoss},
        {&longestWinningStreak, &ClubManagerStats::LongestWinningStreak},
        {&longestLosingStreak, &ClubManagerStats::LongestLosingStreak}};
    // The field pointer is captured by value, because the table is gone when the constructor ends.
    for (const auto& [shown, figure] : figures) shown->setBinding([this, figure] { return Figure(figure); });
    championsCups.setBinding([this] {
        const auto club = Club();
        const int won = Figure(&ClubManagerStats::NumChampionsCups);
        // No cups won gives 0 for a club that has a Champions Cup in its summary and -1 for one
        // that hasn't. A club with wins shows their number either way.
        return won > 0 || (club && club->ClubSummary.ChampionsCup) ? won : -1;
    });
    highestAttendance.setBinding([this] {
        const int visitors = Figure(&ClubManagerStats::HighestAttendance);
        // Without a recorded attendance the capacity of the stadium takes its place.
        return visitors < 1 ? this->facilities.GetStadiumCapacity() : GroupedText(visitors);
    });
    // Nobody counts them. A club always fills the same share of its seats.
    averageAttendance.setBinding([this] {
        const auto club = Club();
        // Seeding with the club's hash makes the draw repeatable, so the share between 0.7 and 0.8
        // doesn't jump each time the binding is evaluated.
        const double share = RandomSource(club ? club->Hash : 0).Real(0.7, 0.8);
        const double usual = share * this->facilities.GetStadiumCapacityAsInteger();
        // With a share of 0.75 and 10000 seats the usual crowd is 7500. A record of 8000 leaves it
        // at that; a record of 6000 would be below the average, so 0.75 of 6000, or 4500, is
        // shown.
        const int highest = Figure(&ClubManagerStats::HighestAttendance);
        // Where the stands have outgrown the crowd, it is that share of the largest one.
        return GroupedText(RoundHalfEven(highest < 1 || usual < highest ? usual : share * highest));
    });
}

// The pointer to member picks the field. A missing club or missing statistics give 0, so callers
// needn't check for either.
int ClubProfile_HistoryTabViewModel::Figure(Reactive<int> ClubManagerStats::* figure) const {
    const auto club = Club();
    const auto stats = club ? club->ClubSummary.ManagerStats.Get() : nullptr;
    return stats ? (*stats.*figure).Get() : 0;
}

Task<> ClubProfile_HistoryTabViewModel::OnShown(QString id) {
    // Set before the fetch, which reads the id from this member.
    clubId = id;
    co_await fetching.Run();
}

Task<> ClubProfile_HistoryTabViewModel::Fetch() {
    // Thrown before a request goes out, since without the club there is nothing for the figures to
    // be shown from.
    if (!Club()) throw std::runtime_error("ClubID is not found: id=" + clubId.value().toStdString());
    // The results aren't looked at here; the bindings pick up what the requests leave in the
    // state.
    co_await All(clubStats.GetManagerStats(clubId), repository.GetPerformanceSummary(clubId),
                 facilitiesRepository.GetFacilities());
}
