// The game's metronome.
#pragma once

#include "main_loop.h"
#include "messages/TickMessages.h"

class ITimerService {
public:
    virtual ~ITimerService() = default;
    // Whenever the game's scene starts. A metronome that runs already goes on as it is.
    virtual void Init() = 0;
};

class DebugTimerService : public ITimerService, public TaskOwner {
public:
    DebugTimerService(MainLoop& loop, Broker<TickMillisecondEvent>& millisecond, Broker<TickSecondEvent>& second,
                      Broker<TickMinuteEvent>& minute)
        : loop(loop), millisecond(millisecond), second(second), minute(minute) {}

    void Init() override;
    void StartTimer();
    void StopTimer();

private:
    template <class Tick> Task<> Repeat(const Broker<Tick>* broker, std::chrono::milliseconds interval);
    Task<> StartMinutes();

    MainLoop& loop;
    Broker<TickMillisecondEvent>& millisecond;
    Broker<TickSecondEvent>& second;
    Broker<TickMinuteEvent>& minute;
    bool run = false;
};
