/*
 * Feeds match events into the history one at a time and pauses the match while an event's
 * highlight runs. Add puts events in line and starts Show if it isn't running, while AddHistory
 * goes past the line.
 */
#include "match/MatchEventQueue.h"

void MatchEventQueue::Add(const Events& events) {
    waiting.insert(waiting.end(), events.begin(), events.end());
    // A Show that is already running picks up the new events itself, since it looks at the line
    // again after each one.
    if (showing.IsEmpty()) Show().Detach(showing);
}

// Both entries move as they are, with their player, rating and cards.
void MatchEventQueue::SwapPlaces(bool isHome, int one, int other) {
    auto& lineup = (isHome ? data.HomeTeam : data.AwayTeam).squad.Lineup;
    const auto first = lineup[one], second = lineup[other];
    lineup.Set(one, second);
    lineup.Set(other, first);
    for (auto& [event, highlight] : waiting)
        for (std::size_t code = 0; code < event.Code.size(); ++code) {
            // With places 3 and 11, a waiting 3 becomes 11, an 11 becomes 3, and a 7 stays.
            int& place = event.Code[code];
            if (event.SideOf(code) == (isHome ? 0 : 1)) place = place == one ? other : place == other ? one : place;
        }
}

void MatchEventQueue::AddHistory(const Events& events) {
    if (!events.empty()) data.LatestHighlightTime = 0;
    for (const auto& entry : events) data.MatchEvents.Add(entry.matchEvent);
}

void MatchEventQueue::Drop() {
    waiting.clear();
    showing.Clear();
    // The Show that paused the match may have been waiting out a highlight, so the pause is lifted
    // here.
    data.IsPaused = false;
}

Task<> MatchEventQueue::Show() {
    while (!waiting.empty()) {
        const auto next = waiting.front();
        waiting.pop_front();
        const int length = next.highlight ? next.highlight->highlightTime : 0;
        if (next.highlight) data.IsPaused = true;
        data.LatestHighlightTime = static_cast<float>(length);
        data.MatchEvents.Add(next.matchEvent);
        if (!next.highlight) continue;
        co_await loop.Delay(std::chrono::seconds(length));
        data.IsPaused = false;
    }
}
