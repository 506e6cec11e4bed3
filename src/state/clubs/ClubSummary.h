// What a club and its manager have achieved.
#pragma once

#include "fields.h"
#include "reactive.h"

// ClubSummary::Sum reaches the whole-number fields through member pointers, so a figure that is to
// be totalled has to stay a Reactive<int>.
struct CompetitionSummary {
    Reactive<int> GamesPlayed, GamesDrawn, GamesLost, GamesWon, GoalsConceded, GoalsScored, GoalDifference, Points,
        Position, LeagueID, ClubID, Division, seasonID, GameWorldID;
    Reactive<QString> Form;  // W, D and L, - for a match to come
    Reactive<bool> InCup;
    Reactive<int> HighestStageReached, CupID, TotalAssists, TotalInjuries, CleanSheet, TotalYellowCards, TotalRedCards;
    Reactive<float> AverageRating;

    // The list repeats the fields declared above, so a new one has to be entered in both places.
    FIELDS(GamesPlayed, GamesDrawn, GamesLost, GamesWon, GoalsConceded, GoalsScored, GoalDifference, Points, Position,
           LeagueID, ClubID, Division, seasonID, GameWorldID, Form, InCup, HighestStageReached, CupID, TotalAssists,
           TotalInjuries, CleanSheet, TotalYellowCards, TotalRedCards, AverageRating)
};

struct ClubManagerStats {
    Reactive<int> Wins, Draws, Losses, NumLeagueTitles, NumDomesticCups, NumChampionsCups, GoalsScored, GoalsConceded,
        LongestWinningStreak, CurrentWinningStreak, LongestLosingStreak, CurrentLosingStreak, BiggestWin, BiggestLoss,
        HighestAttendance;
    // A stored figure. ClubSummary::OverallWinPercentage doesn't read it but works its own out
    // from the competitions, so the two may differ.
    Reactive<float> WinPercentage;
    Reactive<int> XP;

    FIELDS(Wins, Draws, Losses, NumLeagueTitles, NumDomesticCups, NumChampionsCups, GoalsScored, GoalsConceded,
           LongestWinningStreak, CurrentWinningStreak, LongestLosingStreak, CurrentLosingStreak, BiggestWin,
           BiggestLoss, HighestAttendance, WinPercentage, XP)
};

// A competition that the club doesn't play in, or that isn't known yet, has no summary.
struct ClubSummary {
    Reactive<std::shared_ptr<ClubManagerStats>> ManagerStats;
    // Each pointer may be empty, so test it before use. Sum passes over an empty one: 10 wins in
    // the league, 2 in the domestic cup and no champions cup make 12.
    Reactive<std::shared_ptr<CompetitionSummary>> DomesticLeague, DomesticCup, ChampionsCup;

    // Over all three competitions.
    int OverallWins() const { return Sum(&CompetitionSummary::GamesWon); }
    int OverallDraws() const { return Sum(&CompetitionSummary::GamesDrawn); }
    int OverallLosses() const { return Sum(&CompetitionSummary::GamesLost); }
    int OverallGoals() const { return Sum(&CompetitionSummary::GoalsScored); }
    int OverallAssists() const { return Sum(&CompetitionSummary::TotalAssists); }
    float OverallWinPercentage() const;  // 0 without games

    FIELDS(ManagerStats, DomesticLeague, DomesticCup, ChampionsCup)

private:
    // The member pointer lets one loop serve all the totals. Only Reactive<int> fields fit, which
    // leaves AverageRating out; an average couldn't be added up anyway.
    int Sum(Reactive<int> CompetitionSummary::* figure) const;
};

// Differs from ClubHistoryStatFloat only in the type of statValue: goals and assists are whole
// numbers, a performance isn't.
struct ClubHistoryStatInt {
    Reactive<int> playerId, statValue;

    FIELDS(playerId, statValue)
};
struct ClubHistoryStatFloat {
    Reactive<int> playerId;
    Reactive<float> statValue;

    FIELDS(playerId, statValue)
};

// The players of one season.
struct ClubSeasonSummary {
    // Held by value, unlike the competitions of ClubSummary, so there is no empty pointer to test
    // for.
    ClubHistoryStatInt mostGoals, mostAssists;
    ClubHistoryStatFloat bestPerformer, worstPerformer;

    FIELDS(mostGoals, mostAssists, bestPerformer, worstPerformer)
};
