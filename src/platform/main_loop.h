// The main loop: what happens in each frame, and everything that waits for one.
#pragma once

#include "events.h"
#include "task.h"

#include <chrono>
#include <mutex>

// In each frame, after the window's input: posted work, updates, waits that are over, late updates, waits for the end
// of the frame; then the window draws. A paused loop advances nothing and catches nothing up afterwards.
class MainLoop {
public:
    MainLoop() = default;
    MainLoop(const MainLoop&) = delete;

    Events<> Update, LateUpdate, FrameEnd;

    // Game time in seconds since the start, and the length of the current frame.
    double Time() const { return time; }
    double FrameTime() const { return frameTime; }
    int FrameCount() const { return frame; }

    // Each is awaited at once: a wait that nobody holds any longer is dropped.
    [[nodiscard]] Answer<> NextFrame() { return Frames(1); }
    [[nodiscard]] Answer<> Frames(int count);
    [[nodiscard]] Answer<> EndOfFrame();
    [[nodiscard]] Answer<> Delay(std::chrono::duration<double> gameTime);
    // Tested once a frame, first in the next one.
    [[nodiscard]] Answer<> Until(std::function<bool()> holds);

    // Runs the work at the next update, first in, first out. Any thread may post.
    void Post(std::function<void()> work);

    int targetFrameRate = 60;  // steps a second

    void Pause() { paused = true; }
    void Resume() { paused = false; }

    // One frame. The window's frame source calls it, a test steps by hand.
    void Step(double seconds = 1.0 / 60);

private:
    struct Wait {
        std::function<bool()> over;
        std::weak_ptr<TaskResult<void>> waiter;
    };
    static void Run(const std::function<void()>& step);
    static void Finish(std::vector<Wait>& waits);
    Answer<> Add(std::vector<Wait>& waits, std::function<bool()> over);

    std::vector<Wait> waits, endWaits;
    std::mutex guard;
    std::vector<std::function<void()>> posted;
    double time = 0, frameTime = 0;
    int frame = 0;
    bool paused = false;
};

// What a page has drawn of a row that is gone lives on for a moment, and follows what it shows. Qt may crash when that
// changes meanwhile. So it goes before any work that may change something.
void DeleteWhatHasGone();

// Steps the loop as often as its targetFrameRate says, also while the window has nothing to draw.
class FrameSource {
public:
    explicit FrameSource(MainLoop& loop);
    ~FrameSource();

private:
    class Ticker;
    std::unique_ptr<Ticker> ticker;
};

// What a waiter gets when the time was up.
struct TimedOut : std::exception {
    const char* what() const noexcept override { return "timed out"; }
};

// The task's result if it comes in time; the task itself goes on. The loop has to outlive the wait.
template <class T> Task<T> Within(MainLoop* loop, std::chrono::duration<double> limit, Task<T> task) {
    const double end = loop->Time() + limit.count();
    co_await loop->Until([task, loop, end] { return task.IsDone() || loop->Time() >= end; });
    if (!task.IsDone()) throw TimedOut();
    co_return co_await task;
}
