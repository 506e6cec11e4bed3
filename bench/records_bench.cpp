/*
 * Compares reading a squad's JSON text into records with merely parsing the same text into JSON
 * values. The text is made once, before the timing, from 25 players whose attributes differ.
 */
#include "ServerSquads.h"
#include "ratio.h"

namespace {

QByteArray SquadText() {
    ServerTypes::SquadV2 squad;
    squad.ClubId = "8a6e0804-2bd0-4672-b79d-d97027f9071a";
    squad.Formation = "4-4-2";
    struct Rater {
        int next = 0;
        // Gives values from 20.0 to 79.9 that are the same in every run: next becomes 17, then
        // 544, so the first two are 21.7 and 74.4.
        void operator()(const char*, float& attribute) { attribute = 20 + (next = (next * 31 + 17) % 600) / 10.0f; }
    } rate;
    for (int id = 1; id <= 25; ++id) {
        ServerTypes::Player player;
        player.PlayerInstanceId = 40000 + id;
        player.PlayerDataId = 900 + id;
        player.Forename = "Florian";
        player.Surname = "Castellane";
        player.Owner.ClubUuid = player.OwnerId = squad.ClubId;
        player.CountryId = "PT";
        player.DateOfBirth = "2004-05-17";
        player.Value = 1250000;
        player.Attributes.Fields(rate);
        squad.players.push_back(player);
        // The first 16 are in the lineup, the other nine only in the squad.
        if (id <= 16) squad.Lineup.push_back({player.PlayerInstanceId});
    }
    return ToJsonText(squad);
}

// At most 2.
void ReadingASquadToParsingIt(benchmark::State& state) {
    const auto text = SquadText();
    CompareTimes(
        state, [&] { benchmark::DoNotOptimize(FromJsonText<ServerTypes::SquadV2>(text)); },
        [&] { benchmark::DoNotOptimize(json::parse({text.data(), static_cast<std::size_t>(text.size())})); });
}
BENCHMARK(ReadingASquadToParsingIt);

}  // namespace

BENCHMARK_MAIN();
