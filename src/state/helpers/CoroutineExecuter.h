// Runs actions later, or again and again, for code that outlives every scene. Detach what it returns into a TaskBag to
// stop it from there.
#pragma once

#include "main_loop.h"

class CoroutineExecuter : public TaskOwner {
public:
    explicit CoroutineExecuter(MainLoop& loop) : loop(loop) {}

    Task<> Delay(double seconds, std::function<void()> action);
    // Each round waits its time, then for the condition if there is one. The time is asked for anew in each.
    Task<> Interval(std::function<double()> seconds, std::function<void()> action,
                    std::function<bool()> condition = {});

private:
    MainLoop& loop;
};
