/*
 * Starts a fetch only while none is loading and hands out the stored task, so that callers during
 * a run share it.
 */
#include "Fetching.h"

#include "log.h"
#include "one_at_a_time.h"

Task<> Fetching::Run() {
    if (!loading) {
        running = Fetch();
        running->Detach(tasks);
    }
    return *running;
}

Task<> Fetching::Fetch() {
    const Raised flag(loading);
    failed = false;
    try {
        co_await fetch();
    } catch (const std::exception&) {
        Log.Error(what + " can't be fetched: " + Describe(std::current_exception()));
        failed = true;
    }
}
