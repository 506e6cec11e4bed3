/*
 * Times the way of a whole match's events from JSON text through the parser into the event queue,
 * starting from an emptied state each time.
 */
#include "match/MatchEventQueue.h"

#include <benchmark/benchmark.h>

using namespace ServerTypes;

namespace {

// Who joins in the last minute gets all 2,000 events at once, within a frame: at most 16 ms.
void JoiningLate(benchmark::State& state) {
    UpdateMessage history;
    // The second number runs from 0 to 90, as 1999 / 22 is 90.
    for (int i = 0; i < 2000; ++i)
        history.matchEvents.push_back({{i % 2, i / 22, {i % 11, 3}, MatchEventCategory::CAT_EVENT_GENERALPLAY1},
                                       Highlight{HighlightType::GOAL, i, 5}});
    const auto json = history.ToJson();
    MainLoop loop;
    MatchState match;
    MatchEventQueue queue(match, loop);
    const auto shown = match.GetData().MatchEvents.ObserveAdd().Subscribe(
        [](int, const Matchevent& event) { benchmark::DoNotOptimize(event.Time); });
    for (auto _ : state) {
        // Without these two, the events of earlier rounds would pile up.
        queue.Drop();
        match.GetData().MatchEvents.Clear();
        queue.AddHistory(UpdateMessage::Parse(json).matchEvents);
    }
}
BENCHMARK(JoiningLate)->Unit(benchmark::kMillisecond);

}  // namespace
