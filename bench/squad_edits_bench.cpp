/*
 * Measures how long a swap of two players takes to reach a view bound to the line-up. The service
 * beneath the edit has an HTTP side that never answers and an RPC side that returns at once with
 * nothing, so no network time enters the figure. Player and club state are filled once; each round
 * then edits the squad, reads the bound surnames and ends the tasks left over. The quickest round
 * is reported, not the mean.
 */
#include "clubs/SquadEdits.h"
#include "log.h"
#include "players/PlayerDataGenerator.h"
#include "players/PlayerState.h"

#include <benchmark/benchmark.h>

namespace {

// Takes every request and never answers.
struct Silence : IHTTPService, TaskOwner {
    Answer<QByteArray> never;
    Task<QByteArray> Send(QByteArray, QString, HttpQuery, QByteArray) override { co_return co_await never; }
};

struct Offline : IRPCService, TaskOwner {
    std::shared_ptr<IGameServerSocket> GetSocket() const override { return nullptr; }
    Task<> Connect() override { co_return; }
    Task<> Disconnect() override { co_return; }
    Task<> DeleteAccount() override { co_return; }
    Task<std::optional<RpcReply>> RpcAsync(QString, QByteArray) override { co_return std::nullopt; }
    Task<std::optional<RpcReply>> SocketRpcAsync(QString, QByteArray) override { co_return std::nullopt; }
    Task<std::optional<Wire::Users>> GetUsersAsync(std::vector<QString>) override { co_return std::nullopt; }
    Task<std::optional<QString>> UpdateUsersAsync(QString, QString, QString, QString, QString, QString) override {
        co_return std::nullopt;
    }
};

// From the tap until a view of the line-up's names has followed, as a share of one frame at 60 a second: a squad of 40
// among 2,000 known players. At most 0.1.
void SwapToAFrame(benchmark::State& state) {
    const auto silence = Logger::AddOutput([](auto&, auto&) {});
    SetClock clock{FromUnixSeconds(1798000000)};
    MainLoop loop;
    RandomSource random{1};
    PlayerDataGenerator generator{random, clock};
    PlayerState players{clock, loop};
    for (int id = 1; id <= 2000; ++id) {
        auto player = generator.CreateRandomPlayer(1, "ada");
        player->PlayerInstanceId = id;
        players.AddPlayer(player);
    }
    ClubState clubs{clock};
    const auto club = clubs.GetClubByID("ada", true);
    for (int id = 1; id <= 40; ++id) club->AddPlayer(id);
    const auto squad = std::make_shared<Squad>();
    squad->SetLineup({1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16});
    clubs.SetSquad(squad, "ada");
    Reactive<QStringList> shown;
    // The pointer from GetPlayerByID is used unchecked, so every id in the line-up must be known;
    // 1 to 16 are among the 2,000 added above.
    shown.setBinding([&] {
        QStringList names;
        for (const int id : club->GetLineupPlayerIDs()) names += players.GetPlayerByID(id)->Surname;
        return names;
    });

    Silence http;
    Offline rpc;
    ClubService service(http, rpc);
    double quickest = 1;
    for (auto _ : state) {
        SquadEdits edits(service, clubs);
        const auto tap = std::chrono::steady_clock::now();
        edits
            .Make("ada",
                  [](Squad& his) {
                      // Kept before slot 3 is overwritten, or the second half of the swap would
                      // put the same player in both slots.
                      const int starter = his.GetPlayerAt(3);
                      his.SetPlayerAt(3, his.GetPlayerAt(12));
                      his.SetPlayerAt(12, starter);
                  })
            .Detach();
        // The read belongs to the timed span, and DoNotOptimize keeps it from being dropped as
        // unused.
        benchmark::DoNotOptimize(shown.value().size());
        const std::chrono::duration<double> taken = std::chrono::steady_clock::now() - tap;
        quickest = std::min(quickest, taken.count());
        // Tasks may still be waiting for the answer that never comes, so they are ended before
        // edits goes out of scope, from the caller down to HTTP and outside the timed span.
        edits.EndTasks();
        service.EndTasks();
        http.EndTasks();
    }
    // Seconds times 60 are frames: a swap of 0.001 s gives 0.06.
    state.counters["ratio"] = quickest * 60;
}
BENCHMARK(SwapToAFrame);

}  // namespace
