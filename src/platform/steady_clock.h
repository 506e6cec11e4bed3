// A clock that never runs backwards, whatever becomes of the machine's own.
#pragma once

#include "moment.h"

// It tells the machine's time. When that is put back, this one goes on from where it stands, until the machine has
// caught up. It can be set, and run faster than life.
class SteadyClock : public Clock {
public:
    struct Reading {
        Moment shown, machine;
    };
    Moment Now() const override { return Read().shown; }
    Reading Read() const;
    // From the last reading of an earlier run, or of another clock.
    void GoOn(const Reading& from) { last = from; }
    void Set(Moment now);
    void SetSpeed(double times);

private:
    Moment ByMachine() const;
    Moment shownStart = Clock::Now(), realStart = shownStart;
    mutable Reading last;
    double speed = 1;
};
