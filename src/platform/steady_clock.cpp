/*
 * Shows the machine's time, scaled by the speed and corrected against the last reading, which
 * every call to Read replaces.
 */
#include "steady_clock.h"

Moment SteadyClock::ByMachine() const {
    const std::chrono::duration<double, std::milli> passed = Clock::Now() - realStart;
    return shownStart + std::chrono::duration_cast<Span>(passed * speed);
}

SteadyClock::Reading SteadyClock::Read() const {
    const Moment machine = ByMachine();
    // Shown 100 and the machine put back to 60 gives 100 again; at 65 it gives 105.
    last.shown = machine >= last.shown ? machine : last.shown + std::max(Span(0), machine - last.machine);
    last.machine = machine;
    return last;
}

void SteadyClock::Set(Moment now) {
    shownStart = now;
    last = {now, now};
    realStart = Clock::Now();
}

void SteadyClock::SetSpeed(double times) {
    // The time so far is reckoned at the old speed, so this comes before the new one is set.
    shownStart = ByMachine();
    realStart = Clock::Now();
    speed = times;
}
