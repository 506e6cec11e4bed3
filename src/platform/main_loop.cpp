#include "main_loop.h"

#include "log.h"

#include <QAbstractAnimation>
#include <QElapsedTimer>

Answer<> MainLoop::Add(std::vector<Wait>& to, std::function<bool()> over) {
    Answer<> answer;
    to.push_back({std::move(over), answer.Waiter()});
    return answer;
}

Answer<> MainLoop::Frames(int count) {
    return Add(waits, [this, end = frame + std::max(count, 1)] { return frame >= end; });
}

Answer<> MainLoop::EndOfFrame() {
    return Add(endWaits, [] { return true; });
}

Answer<> MainLoop::Delay(std::chrono::duration<double> gameTime) {
    // At least a frame, so that a reply never comes inside the call.
    return Add(waits, [this, end = time + gameTime.count(), now = frame] { return time >= end && frame > now; });
}

Answer<> MainLoop::Until(std::function<bool()> holds) { return Add(waits, std::move(holds)); }

void MainLoop::Post(std::function<void()> work) {
    const std::lock_guard lock(guard);
    posted.push_back(std::move(work));
}

void MainLoop::Run(const std::function<void()>& step) {
    try {
        step();
    } catch (...) {
        Log.Error("A step of the main loop failed: " + Describe(std::current_exception()));
    }
}

// Waits that are added meanwhile are for the next frame.
void MainLoop::Finish(std::vector<Wait>& waits) {
    auto due = std::exchange(waits, {});
    std::vector<Wait> later;
    for (Wait& wait : due) {
        if (wait.waiter.expired()) continue;
        bool over = true;
        Run([&] { over = wait.over(); });
        if (!over) {
            later.push_back(std::move(wait));
        } else if (const auto waiter = wait.waiter.lock()) {
            Run([&] { Answer<>(waiter).Give(); });
        }
    }
    waits.insert(waits.begin(), std::make_move_iterator(later.begin()), std::make_move_iterator(later.end()));
}

void MainLoop::Step(double seconds) {
    if (paused) return;
    frameTime = seconds;
    time += seconds;
    ++frame;
    std::vector<std::function<void()>> work;
    {
        const std::lock_guard lock(guard);
        work.swap(posted);
    }
    for (const auto& step : work) Run(step);
    Run([this] { Update.Raise(); });
    Finish(waits);
    Run([this] { LateUpdate.Raise(); });
    Finish(endWaits);
    Run([this] { FrameEnd.Raise(); });
}

// An animation without an end: it ticks with the frames while there are any, and by a timer otherwise.
class FrameSource::Ticker : public QAbstractAnimation {
public:
    explicit Ticker(MainLoop& loop) : loop(loop) {
        sinceLast.start();
        start();
    }
    int duration() const override { return -1; }

protected:
    // An animation that starts may have all others tick at once. The frame waits until whatever started it is done.
    void updateCurrentTime(int) override {
        if (isDue || (loop.targetFrameRate < 60 && sinceLast.elapsed() < 950 / loop.targetFrameRate)) return;
        isDue = true;
        QMetaObject::invokeMethod(this, [this] { Step(); }, Qt::QueuedConnection);
    }

private:
    void Step() {
        // After a pause or a stall the game goes on from where it was.
        loop.Step(std::min(sinceLast.restart() / 1000.0, 0.25));
        isDue = false;  // not before: there may be a nested event loop, such as a dialogue's
    }

    MainLoop& loop;
    QElapsedTimer sinceLast;
    bool isDue = false;
};

FrameSource::FrameSource(MainLoop& loop) : ticker(std::make_unique<Ticker>(loop)) {}
FrameSource::~FrameSource() = default;
