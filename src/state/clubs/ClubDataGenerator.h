// Sample clubs, for demonstrations and tests.
#pragma once

#include "clubs/ClubData.h"
#include "players/PlayerDataGenerator.h"

struct Fixture;

class ClubDataGenerator {
public:
    struct Tactics {
        int FormationID = 0;
        std::vector<QString> Lineup;
        QString Instructions, PlayerRoles, CaptainID, FormationGrid;
    };
    using PlayerIds = std::vector<int>;

    ClubDataGenerator(RandomSource& random, const Clock& clock) : random(random), clock(clock), names(random, clock) {}

    // Filed under "0", "1", "2" and so on.
    ReactiveSerialisableDictionary<QString, std::shared_ptr<ClubData>> CreateRandomClubs(int count);
    // Without an id it gets one.
    std::shared_ptr<ClubData> CreateRandomClub(const QString& clubId = {});
    QString GetRandomStadiumName();
    QString CreateRandomID() { return NewId(); }
    int CreateRandomIntID() { return GuidHash(NewId()); }
    PlayerIds CreateRandomPlayerArray(int count);
    // The given players come first; made-up ones fill the other places.
    std::shared_ptr<Squad> CreateRandomSquad(const PlayerIds& playerIds = {});
    ReactiveSerialisableCollection<std::shared_ptr<LineupPlayer>> CreateRandomLineup(const PlayerIds& playerIds = {});
    Statistics CreateRandomStatistics() { return {}; }
    Performance CreateRandomPerformance();
    Competitions CreateRandomCompetitions();
    std::vector<std::shared_ptr<Fixture>> CreateRandomFixtures(int count);
    std::shared_ptr<Fixture> CreateRandomFixture();
    Tactics CreateRandomTactics();
    PlayerType CreateRandomPlayerType() { return static_cast<PlayerType>(random.Int(0, 3)); }
    PlayerAvailability CreateRandomPlayerAvailability() { return static_cast<PlayerAvailability>(random.Int(0, 4)); }
    // Of the next or the last few years.
    Moment CreateRandomFutureDateTime();
    std::shared_ptr<Player> CreateRandomPlayer();

private:
    RandomSource& random;
    const Clock& clock;
    PlayerDataGenerator names;
};
