// Writes the server's leaderboards into the state's.
#pragma once

#include "MetaGame.h"
#include "progress/EventLeaderboardsState.h"

class EventLeaderboardDataMapper {
public:
    explicit EventLeaderboardDataMapper(EventLeaderboardsState& state) : state(state) {}

    // What the server leaves out stays as it was.
    std::shared_ptr<EventLeaderboard> Populate(const MetaGame::EventLeaderboard& from);

private:
    EventLeaderboardsState& state;
};
