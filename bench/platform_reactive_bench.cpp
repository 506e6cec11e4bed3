// One write to a reactive value with 0, 1 and 10 observers, beside a plain QProperty.
#include "reactive.h"

#include <benchmark/benchmark.h>

static void PlainProperty(benchmark::State& state) {
    QProperty<int> value;
    int next = 0;
    for (auto _ : state) value = ++next;
}
BENCHMARK(PlainProperty);

static void ReactiveWrite(benchmark::State& state) {
    Reactive<int> value;
    qint64 heard = 0;
    Subscriptions observers;
    for (int i = 0; i < state.range(0); ++i) observers += value.Subscribe([&](int v) { heard += v; });
    int next = 0;
    for (auto _ : state) value = ++next;
    benchmark::DoNotOptimize(heard);
}
BENCHMARK(ReactiveWrite)->Arg(0)->Arg(1)->Arg(10);
