// What a player has done, one entry for each season with a club.
#pragma once

#include "fields.h"
#include "reactive_list.h"

class RandomSource;

struct PlayerHistoryData {
    Reactive<int> Id, Age, PlayerInstanceId, GoalsScored, GamesWon, GamesLost, GamesDrawn, Appearances, SubAppearances,
        Assists;
    Reactive<int> Mom, YellowCards, RedCards;  // Mom: how often he was the man of the match
    Reactive<double> AverageRating;
    Reactive<QString> ClubId;  // for which he played

    // Sample data: made-up figures that don't fit together.
    static std::shared_ptr<PlayerHistoryData> RandomDataSample(int age, RandomSource& random);

    FIELDS(Id, Age, PlayerInstanceId, GoalsScored, GamesWon, GamesLost, GamesDrawn, Appearances, SubAppearances,
           Assists, AverageRating, Mom, YellowCards, RedCards, ClubId)
};

struct PlayerHistory {
    ReactiveSerialisableCollection<std::shared_ptr<PlayerHistoryData>> HistoryData;

    // Sample data: the seasons from 18 to 25 years.
    static PlayerHistory RandomHistorySample(RandomSource& random);

    FIELDS(HistoryData)
};
