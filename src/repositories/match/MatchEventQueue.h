// What happens in a match, shown one after the other: while an event has its highlight, the next ones wait.
#pragma once

#include "MatchMessages.h"
#include "main_loop.h"
#include "match/MatchState.h"

#include <deque>

class MatchEventQueue : public TaskOwner {
public:
    using Events = std::vector<ServerTypes::MatchEventWrapper>;

    MatchEventQueue(MatchState& match, MainLoop& loop) : data(match.GetData()), loop(loop) {}

    void Add(const Events& events);
    // Two of a line-up, who also change places in what is still to be shown.
    void SwapPlaces(bool isHome, int one, int other);
    void AddHistory(const Events& events);  // at once, without highlights
    // Another match begins, or the whole history comes, which has them too.
    void Drop();

private:
    Task<> Show();

    MatchStateData& data;
    MainLoop& loop;
    std::deque<ServerTypes::MatchEventWrapper> waiting;
    TaskBag showing;
};
