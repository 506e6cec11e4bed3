/*
 * Keeps lists of leading players short: an entry is appended first, and a list that then exceeds
 * five is sorted by amount and cut to the best five.
 */
#include "clubs/CompetitionStatistics.h"

static std::vector<CompetitionStatistics::Entry> BestFirst(std::vector<CompetitionStatistics::Entry> entries) {
    // Equal amounts keep their order, so in a tie for fifth place the earlier entry stays and the
    // newcomer drops out.
    std::ranges::stable_sort(entries, std::greater(), [](auto& entry) { return entry->Amount.Get(); });
    return entries;
}

std::shared_ptr<CompetitionStatistic> CompetitionStatistic::CreateStatistic(int playerId, float amount) {
    return std::make_shared<CompetitionStatistic>(CompetitionStatistic{playerId, amount});
}

void CompetitionStatistics::Add(Leaders& leaders, const Entry& entry) {
    leaders.Add(entry);
    if (leaders.Count() <= 5) return;
    auto best = BestFirst(leaders.list());
    best.resize(5);
    leaders = Leaders(std::move(best));
}

void CompetitionStatistics::SortStatsDescending() {
    for (Leaders* leaders : {&MostGoals, &MostAssists, &HighestRating}) *leaders = Leaders(BestFirst(leaders->list()));
}

CompetitionStatistics CompetitionStatistics::CreateDummyStatistics(int playerId) {
    CompetitionStatistics statistics;
    for (int amount = 5; amount >= 1; --amount) {
        // One entry is shared by all three lists, so changing its Amount through one of them shows
        // in the others.
        const auto entry = CompetitionStatistic::CreateStatistic(playerId, static_cast<float>(amount));
        statistics.AddGoalScorerStat(entry);
        statistics.AddAssistStat(entry);
        statistics.AddRatingStat(entry);
    }
    return statistics;
}
