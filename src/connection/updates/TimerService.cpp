/*
 * Publishes ticks for milliseconds, seconds and minutes from three endless loops, which StartTimer
 * begins and StopTimer ends.
 */
#include "TimerService.h"

#include "log.h"

using namespace std::chrono_literals;

void DebugTimerService::Init() {
    Log.Info("*** Init DebugTimerService ***");
    StartTimer();
}

void DebugTimerService::StartTimer() {
    if (std::exchange(run, true)) return;
    Repeat(&millisecond, 1ms).Detach();  // no wait is shorter than a frame
    Repeat(&second, 1s).Detach();
    StartMinutes().Detach();
}

void DebugTimerService::StopTimer() {
    // The loops don't look at this flag; clearing it lets StartTimer begin them anew.
    run = false;
    StopTasks();
}

template <class Tick> Task<> DebugTimerService::Repeat(const Broker<Tick>* broker, std::chrono::milliseconds interval) {
    while (true) {
        try {
            broker->Publish({});
        } catch (const std::exception& error) {
            // One listener's failure doesn't stop the clock for all.
            Log.Error(QString("A tick failed: %1").arg(error.what()));
        }
        // The wait follows the tick, so the first one comes at once.
        co_await loop.Delay(interval);
    }
}

Task<> DebugTimerService::StartMinutes() {
    // Unlike the other two, the minutes begin with a wait: their first tick comes after a full
    // minute.
    co_await loop.Delay(1min);
    co_await Repeat(&minute, 1min);
}
