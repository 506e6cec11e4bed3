// The game's clock. It agrees with the world that is played in, also when the machine's own has been put back.
#pragma once

#include "moment.h"

class GameClock : public Clock {
public:
    Moment Now() const override { return Clock::Now() + ahead; }

    Span ahead{0};  // of the machine's clock
};
