#include "bindings.h"

#include "log.h"

#include <QCoreApplication>
#include <QThread>

namespace {

// The runs of all bindings are numbered. A value knows the last one that has read it, so a binding follows it once,
// however often it reads it.
quint64 runs = 0, runsBefore = 0;  // until now, and until the innermost change
std::vector<Followed::Pointer> differing;

}  // namespace

// An entry in a value's list of readers, which stays where it is.
struct Followed::Link {
    Link(Followed& value, Binding& reader) : reader(reader), next(value.readers), here(&value.readers) {
        if (next) next->here = &next;
        *here = this;
    }
    Link(const Link&) = delete;
    ~Link() {
        if (next) next->here = here;
        *here = next;
    }
    Binding& reader;
    Link* next;
    Link** here;
};

struct Followed::Binding : boost::intrusive_ref_counter<Binding, boost::thread_unsafe_counter> {
    using Pointer = boost::intrusive_ptr<Binding>;
    enum State { Current, Doubtful, Stale };
    struct Source {
        Followed::Pointer value;
        std::unique_ptr<Link> link;
        quint64 readBefore = 0;  // the last run that had read it when this one came to it
    };
    static std::vector<Pointer> marked;

    Binding(Followed& value, Compute compute, std::source_location place)
        : value(value), compute(std::move(compute)), place(place) {}

    static void MarkReaders(const Followed& value, State state) {
        for (const Link* link = value.readers; link; link = link->next) {
            auto& reader = link->reader;
            if (reader.isRunning && value.readIn < reader.run) continue;  // it hasn't come to it yet
            if (reader.state == Current) marked.emplace_back(&reader);
            reader.state = std::max(reader.state, state);
        }
    }
    void Update() {
        if (state == Current || isUpdating) return;
        const Pointer self(this);
        isUpdating = true;
        while (state != Current) {
            // In their order, as the first ones may decide what it reads next.
            for (std::size_t i = 0; state == Doubtful && i < reads.size(); ++i)
                if (const auto& source = reads[i].value->binding) source->Update();
            if (state == Stale)
                Run();
            else
                state = Current;
        }
        isUpdating = false;
    }
    void Run() {
        state = Current;
        // One run for each change is enough, unless the binding changes what it has read. Then it runs again until
        // nothing differs, ten times at most.
        repeats = run > runsBefore ? repeats + 1 : 0;
        if (repeats > 10) return GoesRound();
        run = ++runs;
        next = 0;
        isRunning = true;
        Binding* const outer = std::exchange(running, this);
        bool differs = false;
        try {
            differs = value.IsSeen() && compute(holds);
        } catch (...) {
            Complain("failed: " + Describe(std::current_exception()));
        }
        running = outer;
        isRunning = false;
        if (outer || settling > 1)  // another one goes on reading
            for (std::size_t i = 0; i < next; ++i) reads[i].value->readIn = reads[i].readBefore;
        reads.resize(next);
        if (!differs || !holds) return;
        if (value.isHeard) {
            value.isUntold = true;
            differing.emplace_back(&value);
        }
        if (value.readers) value.Mark();
    }
    // Mostly it reads the same as in the last run, and nothing is to be done.
    void Follow(Followed& source) {
        if (source.readIn == run || !holds) return;
        if (next == reads.size() || reads[next].value != &source) Relink(source);
        reads[next++].readBefore = std::exchange(source.readIn, run);
    }
    [[gnu::noinline]] void Relink(Followed& source) {
        reads.resize(next);
        reads.push_back({&source, std::make_unique<Link>(source, *this)});
    }
    void End() {
        holds = false;
        state = Current;
        reads.clear();
        next = 0;
    }
    void GoesRound() {
        if (!std::exchange(isKnownToGoRound, true)) Complain("goes round in a circle");
    }
    void Complain(const QString& what) const {
        const QString file = QString(place.file_name()).section('/', -1);
        Log.Error(QString("The binding in %1:%2 %3").arg(file).arg(place.line()).arg(what));
    }

    State state = Stale;
    bool holds = true, isUpdating = false, isRunning = false, isKnownToGoRound = false;
    int repeats = 0;
    quint64 run = 0;
    Followed& value;            // as long as the binding holds
    std::size_t next = 0;       // of them in this run
    std::vector<Source> reads;  // in their order, each once
    const Compute compute;
    const std::source_location place;
};
std::vector<Followed::Binding::Pointer> Followed::Binding::marked;

Followed::Followed() = default;
Followed::~Followed() = default;

bool Followed::IsMainThread() {
    const auto* application = QCoreApplication::instance();
    return !application || application->thread() == QThread::currentThread();
}

void Followed::Read() {
    if (binding && binding == running) return running->GoesRound();
    if (binding) binding->Update();
    if (running) running->Follow(*this);
}

void Followed::Changed() {
    Q_ASSERT(IsMainThread());
    const Pointer self(this);
    if (readers) {
        const auto first = Binding::marked.size();
        Mark();
        Settle(first);
    }
    // What the observers read isn't for a binding that made the change.
    struct Aside {
        Binding* const outer = std::exchange(running, nullptr);
        ~Aside() { running = outer; }
    } aside;
    isUntold = false;
    if (isHeard && !isGone) Tell();
}

// Those that read it have to be computed; what depends on them may turn out to be the same.
void Followed::Mark() {
    auto& marked = Binding::marked;
    auto at = marked.size();
    Binding::MarkReaders(*this, Binding::Stale);
    for (; at < marked.size(); ++at) Binding::MarkReaders(marked[at]->value, Binding::Doubtful);
}

// Computes what is marked from there on, and tells of what differs.
void Followed::Settle(std::size_t firstMarked) {
    auto& marked = Binding::marked;
    const auto firstDiffering = differing.size();
    const auto outerRuns = std::exchange(runsBefore, runs);
    Binding* const outer = std::exchange(running, nullptr);
    ++settling;
    for (auto mark = firstMarked, difference = firstDiffering;;) {
        if (mark < marked.size()) {
            marked[mark++]->Update();
        } else if (difference < differing.size()) {
            const Pointer value = differing[difference++];
            if (!std::exchange(value->isUntold, false) || value->isGone) continue;
            try {
                value->Tell();
            } catch (...) {
                Log.Error("An observer of a bound value failed: " + Describe(std::current_exception()));
            }
        } else {
            break;
        }
    }
    --settling;
    running = outer;
    runsBefore = outerRuns;
    differing.resize(firstDiffering);
    // One by one: what an ended binding held may go with it, and change something once more.
    while (marked.size() > firstMarked) {
        const auto last = std::move(marked.back());
        marked.pop_back();
    }
}

void Followed::Bind(Compute compute, std::source_location place) {
    Unbind();
    binding = new Binding(*this, std::move(compute), place);
    Binding::marked.push_back(binding);
    Settle(Binding::marked.size() - 1);
}

void Followed::Unbind() {
    if (const auto old = std::exchange(binding, nullptr)) old->End();
}

void Followed::End() {
    isGone = true;
    Unbind();
}
