// Sample players, for demonstrations and tests.
#pragma once

#include "players/Player.h"
#include "random.h"

class PlayerDataGenerator {
public:
    PlayerDataGenerator(RandomSource& random, const Clock& clock) : random(random), clock(clock) {}

    QString GetRandomFirstName();
    QString GetRandomLastName();
    std::shared_ptr<Player> CreateRandomPlayer(int gameWorldID, const QString& ownerID);
    // Filed under today's date and a number: 202612220003.
    ReactiveSerialisableDictionary<QString, std::shared_ptr<Player>> CreateRandomPlayerList(int count);
    Reactive<std::vector<QString>> GenerateRandomTraits() { return {}; }

private:
    RandomSource& random;
    const Clock& clock;
};
