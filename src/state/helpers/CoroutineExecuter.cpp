/*
 * Awaits the main loop before each action, so the caller gets a task back and the action runs
 * later.
 */
#include "helpers/CoroutineExecuter.h"

using Seconds = std::chrono::duration<double>;

Task<> CoroutineExecuter::Delay(double seconds, std::function<void()> action) {
    co_await loop.Delay(Seconds(seconds));
    action();
}

Task<> CoroutineExecuter::Interval(std::function<double()> seconds, std::function<void()> action,
                                   std::function<bool()> condition) {
    while (true) {
        co_await loop.Delay(Seconds(seconds()));
        // An empty std::function counts as false, so without a condition the round goes straight
        // on.
        if (condition) co_await loop.Until(condition);
        action();
    }
}
