// The game's clock. It agrees with the world that is played in, also when the device's own is put back.
#pragma once

#include "steady_clock.h"

class GameClock : public SteadyClock {
public:
    // That world is so far ahead of the device's clock.
    void Follow(Span ahead) {
        const Moment device = Clock::Now();
        GoOn({device + ahead, device});
    }
    // The time in that world, told in answer to a question asked at that moment.
    void Heed(Moment told, Moment asked) {
        constexpr std::chrono::seconds trifle{1};
        if (told < asked - trifle || told > Now() + trifle) Set(told);
    }
};
