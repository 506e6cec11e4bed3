// A speed that has to hold on every machine is a ratio to something known.
#pragma once

#include <benchmark/benchmark.h>
#include <chrono>
#include <limits>

// Runs both in turn and reports how many times as long the first takes. What else the machine does at the moment spoils
// some runs, so the quickest ones count.
template <class Measured, class Known>
void CompareTimes(benchmark::State& state, const Measured& measured, const Known& known) {
    const auto quickest = [](double& best, const auto& work) {
        const auto start = std::chrono::steady_clock::now();
        work();
        best = std::min(best, std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
    };
    double ours = std::numeric_limits<double>::max(), theirs = ours;
    for (auto _ : state) {
        quickest(ours, measured);
        quickest(theirs, known);
    }
    state.counters["ratio"] = ours / theirs;
}
