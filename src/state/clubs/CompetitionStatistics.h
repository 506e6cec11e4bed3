// The players who lead a competition.
#pragma once

#include "fields.h"
#include "reactive_list.h"

struct CompetitionStatistic {
    Reactive<int> PlayerId;
    Reactive<float> Amount;  // goals, assists or the average rating

    static std::shared_ptr<CompetitionStatistic> CreateStatistic(int playerId, float amount);

    FIELDS(PlayerId, Amount)
};

struct CompetitionStatistics {
    using Entry = std::shared_ptr<CompetitionStatistic>;
    using Leaders = ReactiveSerialisableCollection<Entry>;

    Leaders MostAppearances, MostGoals, MostAssists, HighestRating;

    // Up to five stay in the order of their arrival; a sixth leaves the five best, sorted.
    void AddGoalScorerStat(const Entry& entry) { Add(MostGoals, entry); }
    void AddAssistStat(const Entry& entry) { Add(MostAssists, entry); }
    void AddRatingStat(const Entry& entry) { Add(HighestRating, entry); }
    void SortStatsDescending();  // but for MostAppearances

    // Sample data: one player with 5, 4, 3, 2 and 1 of everything.
    static CompetitionStatistics CreateDummyStatistics(int playerId);

    FIELDS(MostAppearances, MostGoals, MostAssists, HighestRating)

private:
    static void Add(Leaders& leaders, const Entry& entry);
};
