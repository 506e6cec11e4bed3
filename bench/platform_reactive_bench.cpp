// One write to a reactive value with 0, 1 and 10 observers, beside a plain QProperty, and one that many bindings
// follow.
#include "ratio.h"
#include "reactive.h"

#include <QProperty>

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

namespace {

template <class Value> struct Sums {
    Value first;
    std::vector<Value> others = std::vector<Value>(1003), sums = std::vector<Value>(1000);

    Sums() {
        for (int i = 0; i < 1000; ++i)
            sums[i].setBinding([this, i] {
                return first.value() + others[i].value() + others[i + 1].value() + others[i + 2].value();
            });
    }
    void Change() {
        for (int i = 0; i < 100; ++i) first = first.value() + 1;
    }
};

}  // namespace

// At most 1: a change that reaches 1,000 bindings, to the same with Qt's own.
static void ManyBindingsToQts(benchmark::State& state) {
    Sums<Reactive<int>> ours;
    Sums<QProperty<int>> theirs;
    CompareTimes(state, [&] { ours.Change(); }, [&] { theirs.Change(); });
}
BENCHMARK(ManyBindingsToQts);
