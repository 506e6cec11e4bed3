// Runs actions one at a time with a pause between them, and timed actions when their moment has come.
#pragma once

#include "main_loop.h"
#include "moment.h"
#include "one_at_a_time.h"
#include "ordered_map.h"

#include <QString>
#include <deque>

// An action that fails is logged, and the others go on.
class EventBuffer : public TaskOwner {
public:
    using Action = std::function<void()>;
    struct EventBufferAction {
        Action action;
        Moment time;
    };

    EventBuffer(MainLoop& loop, const Clock& clock) : loop(loop), clock(clock) {}

    void AddEvent(Action action);
    // Replaces the timed action with the same id.
    void AddTimeEvent(const QString& id, Moment time, Action action);
    void RemoveTimeEventWithID(const QString& id) { timeEventsDict.erase(id); }
    const OrderedMap<QString, EventBufferAction>& TimeEventsDict() const { return timeEventsDict; }

    // Between two actions, and between two looks at the clock.
    std::chrono::duration<double> TimeInterval{0.01};

private:
    Task<> HandleEvents();
    Task<> HandleTimeEvents();

    MainLoop& loop;
    const Clock& clock;
    std::deque<Action> eventsQueue;
    OrderedMap<QString, EventBufferAction> timeEventsDict;
    Reactive<bool> isHandlingEvents, isHandlingTimeEvents;
};
