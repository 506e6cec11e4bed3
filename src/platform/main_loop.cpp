#include "main_loop.h"

#include "log.h"

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QTimer>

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

void DeleteWhatHasGone() { QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete); }

void MainLoop::Run(const std::function<void()>& step) {
    DeleteWhatHasGone();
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

// A timer and no animation: as long as one runs, a graphics card draws the window again and again, whether or not
// anything has changed. It doesn't fire in a nested event loop of its own step, such as a dialogue's.
class FrameSource::Ticker : public QTimer {
public:
    explicit Ticker(MainLoop& loop) {
        setTimerType(Qt::PreciseTimer);
        sinceLast.start();
        callOnTimeout([this, &loop] {
            // After a pause or a stall the game goes on from where it was.
            loop.Step(std::min(sinceLast.restart() / 1000.0, 0.25));
            if (const int frame = 1000 / loop.targetFrameRate; frame != interval()) setInterval(frame);
        });
        start(1000 / loop.targetFrameRate);
    }

private:
    QElapsedTimer sinceLast;
};

FrameSource::FrameSource(MainLoop& loop) : ticker(std::make_unique<Ticker>(loop)) {}
FrameSource::~FrameSource() = default;
