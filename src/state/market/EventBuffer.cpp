/*
 * Drains two stores of actions, a queue and a map of timed ones, each with its own coroutine.
 * Adding an action starts the coroutine if its flag is down; it ends once its store is empty, and
 * the next action starts it again.
 */
#include "market/EventBuffer.h"

#include "log.h"

// Catches everything, since an exception would otherwise end the calling coroutine with actions
// still waiting.
static void Run(const EventBuffer::Action& action) {
    try {
        action();
    } catch (...) {
        EngineLog.Error("[EventBuffer] " + Describe(std::current_exception()));
    }
}

void EventBuffer::AddEvent(Action action) {
    eventsQueue.push_back(std::move(action));
    if (!isHandlingEvents) HandleEvents().Detach();
}

void EventBuffer::AddTimeEvent(const QString& id, Moment time, Action action) {
    timeEventsDict.Set(id, {std::move(action), time});
    EngineLog.Info(QString("[EventBuffer] TimeEventsDict Count: %1 - Current Event Start: %2 (id: %3)")
                       .arg(timeEventsDict.size())
                       .arg(clock.ToLocal(time).toString(Qt::ISODate), id));
    if (!isHandlingTimeEvents) HandleTimeEvents().Detach();
}

Task<> EventBuffer::HandleEvents() {
    const Raised flag(isHandlingEvents);
    while (!eventsQueue.empty()) {
        const Action next = std::move(eventsQueue.front());
        eventsQueue.pop_front();
        Run(next);
        // The pause follows the last action too, with the flag still up, so an action added
        // meanwhile waits its turn instead of starting a second coroutine.
        co_await loop.Delay(TimeInterval);
    }
}

Task<> EventBuffer::HandleTimeEvents() {
    const Raised flag(isHandlingTimeEvents);
    while (!timeEventsDict.empty()) {
        // Taken out before they run, since an action may add and remove others, or itself again.
        std::vector<Action> due;
        for (auto event = timeEventsDict.begin(); event != timeEventsDict.end();) {
            const bool isDue = event->second.time <= clock.Now();
            if (isDue) due.push_back(std::move(event->second.action));
            event = isDue ? timeEventsDict.erase(event) : std::next(event);
        }
        // Actions due at the same look run without a pause between them, and one already taken out
        // runs even if an earlier one removes its id.
        for (const Action& action : due) Run(action);
        co_await loop.Delay(TimeInterval);
    }
}
