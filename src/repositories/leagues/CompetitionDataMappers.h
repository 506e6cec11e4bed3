// Turn what the server tells of a competition into the records of the state. They store nothing.
#pragma once

#include "ServerCompetitions.h"
#include "leagues/LeagueState.h"

// One letter a match: W, D, L, or - for one to come.
FormResults ConvertStringToFormCollection(const QString& form);

struct LeagueStandingDataMapper {
    static std::vector<std::shared_ptr<LeagueStandingData>> Populate(
        const std::vector<ServerTypes::LeagueStanding>& from);
};

struct CompetitionStatsDataMapper {
    // From a league's or a cup's: they differ only in the competition that each entry names.
    template <class Stats> static std::shared_ptr<CompetitionStatistics> Populate(const Stats& from) {
        const auto entry = [](const ServerTypes::CompetitionPlayerStats& player, auto amount) {
            return CompetitionStatistic::CreateStatistic(player.PlayerInstanceId, static_cast<float>(amount));
        };
        const auto to = std::make_shared<CompetitionStatistics>();
        for (const auto& player : from.Goals) to->AddGoalScorerStat(entry(player, player.GoalsScored));
        for (const auto& player : from.Assists) to->AddAssistStat(entry(player, player.Assists));
        for (const auto& player : from.Ratings) to->AddRatingStat(entry(player, player.AveragePerformance));
        return to;
    }
};
