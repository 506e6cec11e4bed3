/*
 * Makes up sample histories from random figures, each drawn on its own. Mom, the cards and ClubId
 * are not filled in.
 */
#include "players/PlayerHistory.h"

#include "random.h"

std::shared_ptr<PlayerHistoryData> PlayerHistoryData::RandomDataSample(int age, RandomSource& random) {
    auto season = std::make_shared<PlayerHistoryData>();
    season->Id = random.Int(0, 9999999);
    season->Age = age;
    season->PlayerInstanceId = random.Int(1, 100);
    season->GoalsScored = random.Int(0, 10);
    season->GamesWon = random.Int(0, 50);
    season->GamesLost = random.Int(0, 50);
    season->GamesDrawn = random.Int(0, 20);
    season->Appearances = random.Int(0, 100);
    season->SubAppearances = random.Int(0, 20);
    season->Assists = random.Int(0, 20);
    season->AverageRating = random.Int(0, 100);
    return season;
}

PlayerHistory PlayerHistory::RandomHistorySample(RandomSource& random) {
    PlayerHistory history;
    // Both ends count, so there are eight seasons. Each draws its own PlayerInstanceId, so they
    // needn't name the same player.
    for (int age = 18; age <= 25; ++age) history.HistoryData.Add(PlayerHistoryData::RandomDataSample(age, random));
    return history;
}
