// What a club and its manager have achieved.
#pragma once

#include "reactive.h"

struct CompetitionSummary {
    Reactive<int> GamesPlayed, GamesDrawn, GamesLost, GamesWon, GoalsConceded, GoalsScored, GoalDifference, Points,
        Position, LeagueID, ClubID, Division, seasonID, GameWorldID;
    Reactive<QString> Form;  // W, D and L, - for a match to come
    Reactive<bool> InCup;
    Reactive<int> HighestStageReached, CupID, TotalAssists, TotalInjuries, CleanSheet, TotalYellowCards, TotalRedCards;
    Reactive<float> AverageRating;

    template <class V> void Fields(V& v) {
        v("GamesPlayed", GamesPlayed), v("GamesDrawn", GamesDrawn), v("GamesLost", GamesLost), v("GamesWon", GamesWon),
            v("GoalsConceded", GoalsConceded), v("GoalsScored", GoalsScored), v("GoalDifference", GoalDifference),
            v("Points", Points), v("Position", Position), v("LeagueID", LeagueID), v("ClubID", ClubID),
            v("Division", Division), v("seasonID", seasonID), v("GameWorldID", GameWorldID), v("Form", Form),
            v("InCup", InCup), v("HighestStageReached", HighestStageReached), v("CupID", CupID),
            v("TotalAssists", TotalAssists), v("TotalInjuries", TotalInjuries), v("CleanSheet", CleanSheet),
            v("TotalYellowCards", TotalYellowCards), v("TotalRedCards", TotalRedCards),
            v("AverageRating", AverageRating);
    }
};

struct ClubManagerStats {
    Reactive<int> Wins, Draws, Losses, NumLeagueTitles, NumDomesticCups, NumChampionsCups, GoalsScored, GoalsConceded,
        LongestWinningStreak, CurrentWinningStreak, LongestLosingStreak, CurrentLosingStreak, BiggestWin, BiggestLoss,
        HighestAttendance;
    Reactive<float> WinPercentage;
    Reactive<int> XP;

    template <class V> void Fields(V& v) {
        v("Wins", Wins), v("Draws", Draws), v("Losses", Losses), v("NumLeagueTitles", NumLeagueTitles),
            v("NumDomesticCups", NumDomesticCups), v("NumChampionsCups", NumChampionsCups),
            v("GoalsScored", GoalsScored), v("GoalsConceded", GoalsConceded),
            v("LongestWinningStreak", LongestWinningStreak), v("CurrentWinningStreak", CurrentWinningStreak),
            v("LongestLosingStreak", LongestLosingStreak), v("CurrentLosingStreak", CurrentLosingStreak),
            v("BiggestWin", BiggestWin), v("BiggestLoss", BiggestLoss), v("HighestAttendance", HighestAttendance),
            v("WinPercentage", WinPercentage), v("XP", XP);
    }
};

// A competition that the club doesn't play in, or that isn't known yet, has no summary.
struct ClubSummary {
    Reactive<std::shared_ptr<ClubManagerStats>> ManagerStats;
    Reactive<std::shared_ptr<CompetitionSummary>> DomesticLeague, DomesticCup, ChampionsCup;

    // Over all three competitions.
    int OverallWins() const { return Sum(&CompetitionSummary::GamesWon); }
    int OverallDraws() const { return Sum(&CompetitionSummary::GamesDrawn); }
    int OverallLosses() const { return Sum(&CompetitionSummary::GamesLost); }
    int OverallGoals() const { return Sum(&CompetitionSummary::GoalsScored); }
    int OverallAssists() const { return Sum(&CompetitionSummary::TotalAssists); }
    float OverallWinPercentage() const;  // 0 without games

    template <class V> void Fields(V& v) {
        v("ManagerStats", ManagerStats), v("DomesticLeague", DomesticLeague), v("DomesticCup", DomesticCup),
            v("ChampionsCup", ChampionsCup);
    }

private:
    int Sum(Reactive<int> CompetitionSummary::* figure) const;
};

struct ClubHistoryStatInt {
    Reactive<int> playerId, statValue;

    template <class V> void Fields(V& v) { v("playerId", playerId), v("statValue", statValue); }
};
struct ClubHistoryStatFloat {
    Reactive<int> playerId;
    Reactive<float> statValue;

    template <class V> void Fields(V& v) { v("playerId", playerId), v("statValue", statValue); }
};

// The players of one season.
struct ClubSeasonSummary {
    ClubHistoryStatInt mostGoals, mostAssists;
    ClubHistoryStatFloat bestPerformer, worstPerformer;

    template <class V> void Fields(V& v) {
        v("mostGoals", mostGoals), v("mostAssists", mostAssists), v("bestPerformer", bestPerformer),
            v("worstPerformer", worstPerformer);
    }
};
