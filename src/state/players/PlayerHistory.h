// What a player has done, one entry for each season with a club.
#pragma once

#include "reactive_list.h"

class RandomSource;

struct PlayerHistoryData {
    Reactive<int> Id, Age, PlayerInstanceId, GoalsScored, GamesWon, GamesLost, GamesDrawn, Appearances, SubAppearances,
        Assists;
    Reactive<double> AverageRating;

    // Sample data: made-up figures that don't fit together.
    static std::shared_ptr<PlayerHistoryData> RandomDataSample(int age, RandomSource& random);

    template <class V>
    void Fields(V& v) {
        v("Id", Id), v("Age", Age), v("PlayerInstanceId", PlayerInstanceId), v("GoalsScored", GoalsScored),
            v("GamesWon", GamesWon), v("GamesLost", GamesLost), v("GamesDrawn", GamesDrawn),
            v("Appearances", Appearances), v("SubAppearances", SubAppearances), v("Assists", Assists),
            v("AverageRating", AverageRating);
    }
};

struct PlayerHistory {
    ReactiveSerialisableCollection<std::shared_ptr<PlayerHistoryData>> HistoryData;

    // Sample data: the seasons from 18 to 25 years.
    static PlayerHistory RandomHistorySample(RandomSource& random);

    template <class V>
    void Fields(V& v) {
        v("HistoryData", HistoryData);
    }
};
