/*
 * Times two heavy steps of the local server's world: founding a league, and catching up with a
 * round of matches. Only one call of Change lies between the two readings of the steady clock, and
 * its time is reported by hand, so starting the server and reaching the kickoff stay out of the
 * result.
 */
#include "LocalServer.h"
#include "season/Leagues.h"

#include <benchmark/benchmark.h>
#include <QCoreApplication>
#include <QTemporaryDir>

namespace {

using Timer = std::chrono::steady_clock;
double Seconds(Timer::time_point start) { return std::chrono::duration<double>(Timer::now() - start).count(); }

// At most 2 s.
void FoundingALeague(benchmark::State& state) {
    for (auto _ : state) {
        const QTemporaryDir folder;
        LocalServer server(DataFolder{folder.path()});
        // The address isn't needed. Asking for it here keeps whatever the call has to wait for out
        // of the time.
        server.Address();
        const auto start = Timer::now();
        server.Change([](World& world) { VacantClub(world); });
        state.SetIterationTime(Seconds(start));
    }
}
BENCHMARK(FoundingALeague)->UseManualTime()->Unit(benchmark::kMillisecond);

// All ten divisions, 80 matches, with everything that follows from them. At most 1 s.
void PlayingAMatchDay(benchmark::State& state) {
    const QTemporaryDir folder;
    LocalServer server(DataFolder{folder.path()});
    std::vector<Moment> rounds;
    server.Change([&](World& world) {
        VacantClub(world);
        const int league = CompetitionsOf(world, 1, Contest::League).front().id;
        // Only neighbours are compared, so a kickoff is listed once as long as the fixtures come
        // in its order.
        for (const auto& fixture : FixturesOfCompetition(world, league))
            if (rounds.empty() || rounds.back() != fixture.kickoff) rounds.push_back(fixture.kickoff);
    });
    std::size_t round = 0;
    for (auto _ : state) {
        // What is played in between isn't counted.
        server.SetClock(rounds.at(round));
        server.Change([](World&) {});
        // The change below is empty: what it costs is the world catching up with these six
        // minutes. There have to be at least ten rounds, one for each iteration, or at() throws.
        server.SetClock(rounds.at(round++) + std::chrono::minutes(6));
        const auto start = Timer::now();
        server.Change([](World&) {});
        state.SetIterationTime(Seconds(start));
    }
}
BENCHMARK(PlayingAMatchDay)->UseManualTime()->Iterations(10)->Unit(benchmark::kMillisecond);

}  // namespace

int main(int count, char** arguments) {
    const QCoreApplication application(count, arguments);
    benchmark::Initialize(&count, arguments);
    benchmark::RunSpecifiedBenchmarks();
}
