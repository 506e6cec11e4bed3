/*
 * Weighs player and club state in time and in memory. A shared fixture makes players and fills a
 * PlayerState with them. The timed cases hand two workloads to CompareTimes, one set against the
 * other, while the memory case compares the heap's counts before and after filling. Sizes are set
 * so that only the property in question differs, such as how many entries a look-up has to search.
 */
#include "clubs/ClubState.h"
#include "numbers.h"
#include "players/PlayerDataGenerator.h"
#include "players/PlayerState.h"
#include "ratio.h"

#include <malloc.h>

namespace {

// The generator takes random and clock, and the state takes clock and loop, so those three are
// declared first: they are built before their users and destroyed after them.
struct Squads {
    SetClock clock{FromUnixSeconds(1798000000)};
    MainLoop loop;
    RandomSource random{1};
    PlayerDataGenerator generator{random, clock};
    PlayerState state{clock, loop};

    std::shared_ptr<Player> Make(int id) {
        auto player = generator.CreateRandomPlayer(1, "8a6e0804-2bd0-4672-b79d-d97027f9071a");
        player->PlayerInstanceId = player->DataPackPlayerId = id;
        // Filed under the player's own id, so making the same id again replaces the entry instead
        // of adding one.
        state.PlayerDataPackData[id] = {id, player->Forename, player->Surname, "https://pictures.example/1.png"};
        return player;
    }
    void Fill(int count) {
        for (int id = 0; id < count; ++id) state.AddPlayer(Make(id));
    }
};

// As they come from the server.
QByteArray Download(int count) {
    std::vector<ServerTypes::Player> players(count);
    RandomSource random(1);
    struct Rater {
        RandomSource& random;
        // Draws a whole number and divides it by ten, so 437 becomes 43.7 and ratings lie between
        // 20 and 90.
        void operator()(const char*, float& attribute) { attribute = static_cast<float>(random.Int(200, 900)) / 10; }
    } rate{random};
    for (int id = 0; id < count; ++id) {
        auto& player = players[id];
        player.PlayerInstanceId = player.PlayerDataId = id;
        player.Forename = "Florian";
        player.Surname = "Castellane";
        player.Owner.ClubUuid = player.OwnerId = "8a6e0804-2bd0-4672-b79d-d97027f9071a";
        player.DateOfBirth = "2004-05-17";
        player.Attributes.Fields(rate);
    }
    return ToJsonText(players);
}

// At most 2.
void MergingPlayersToParsingThem(benchmark::State& state) {
    Squads squads;
    squads.Fill(2000);
    std::vector<std::shared_ptr<Player>> news;
    // These carry the ids that Fill has already added, so the timed loop meets known players and
    // not new ones.
    for (int id = 0; id < 2000; ++id) news.push_back(squads.Make(id));
    const auto text = Download(2000);
    CompareTimes(
        state,
        [&] {
            // Each round passes fresh copies, which keeps the objects in news out of the state;
            // the copying counts towards the time.
            for (const auto& player : news) squads.state.AddPlayer(std::make_shared<Player>(*player));
        },
        [&] { benchmark::DoNotOptimize(ParseJson(text)); });
}
BENCHMARK(MergingPlayersToParsingThem);

// uordblks leaves out blocks that malloc maps on their own, so hblkhd is added to catch large
// allocations.
std::size_t BytesInUse() { return mallinfo2().uordblks + mallinfo2().hblkhd; }

// At most 1 for each: 6 KB for a player with eight seasons behind him, 16 MB for a state of 2,000 players.
void MemoryToItsLimits(benchmark::State& state) {
    for (auto _ : state) {
        Squads squads;
        std::vector<std::shared_ptr<Player>> players;
        // Made and dropped before the first count: the data pack entries and the vector's
        // capacity, which clear() keeps, are then in the baseline and not charged to the players.
        for (int id = 0; id < 2000; ++id) players.push_back(squads.Make(id));
        players.clear();
        const auto before = BytesInUse();
        for (int id = 0; id < 2000; ++id) {
            players.push_back(squads.generator.CreateRandomPlayer(1, "8a6e0804-2bd0-4672-b79d-d97027f9071a"));
            players.back()->History = PlayerHistory::RandomHistorySample(squads.random);
            players.back()->PlayerInstanceId = players.back()->DataPackPlayerId = id;
        }
        // Bytes for each player in units of 6 KB: a growth of 12,288,000 bytes over 2,000 players
        // gives exactly 1.
        state.counters["player"] = static_cast<double>(BytesInUse() - before) / 2000 / 6144;
        for (const auto& player : players) squads.state.AddPlayer(player);
        // A look-up before the count, so that memory it may take is included. The baseline is
        // still the first one, so the players themselves count too.
        squads.state.GetPlayerByID(1);
        state.counters["state"] = static_cast<double>(BytesInUse() - before) / (16 << 20);
    }
}
BENCHMARK(MemoryToItsLimits)->Iterations(1);

// About 1: as many look-ups among 10,000 as among 100.
void FindingPlayersAmongManyToFew(benchmark::State& state) {
    Squads few, many;
    few.Fill(100);
    many.Fill(10000);
    const auto find = [](const Squads& squads, int step) {
        for (int id = 0; id < 100; ++id) benchmark::DoNotOptimize(squads.state.GetPlayerByID(id * step));
    };
    // Both sides make 100 look-ups: ids 0, 100, 200 up to 9,900 among the many, 0 to 99 among the
    // few.
    CompareTimes(state, [&] { find(many, 100); }, [&] { find(few, 1); });
}
BENCHMARK(FindingPlayersAmongManyToFew);

void FindingClubsAmongManyToFew(benchmark::State& state) {
    const SetClock clock(FromUnixSeconds(0));
    ClubState few(clock), many(clock);
    std::vector<QString> ids(10000);
    std::ranges::generate(ids, NewId);
    for (const auto& id : ids) many.GetClubByID(id, true);
    // Keeps the first 100 ids, which many also holds. The look-up below reads this list by
    // reference, so both sides search for the same clubs.
    ids.resize(100);
    for (const auto& id : ids) few.GetClubByID(id, true);
    const auto find = [&](ClubState& clubs) {
        for (const auto& id : ids) benchmark::DoNotOptimize(clubs.GetClubByID(id));
    };
    CompareTimes(state, [&] { find(many); }, [&] { find(few); });
}
BENCHMARK(FindingClubsAmongManyToFew);

}  // namespace
