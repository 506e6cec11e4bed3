// Lets the device vibrate, once or again and again.
#pragma once

#include "main_loop.h"
#include "one_at_a_time.h"

class IVibrator {
public:
    virtual ~IVibrator() = default;
    virtual void Vibrate() = 0;
};

// A desktop can't shake: its windows ask for the player's attention instead.
class WindowAlert : public IVibrator {
public:
    void Vibrate() override;
};

class VibrationService : public TaskOwner {
public:
    VibrationService(MainLoop& loop, IVibrator& vibrator) : loop(loop), vibrator(vibrator) {}

    bool CanVibrate = true;  // muted, an interval goes on in silence

    void Vibrate();
    // The first one at once. While an interval runs, another one is not started.
    void StartInterval(int milliseconds) { Repeat(std::chrono::milliseconds(milliseconds)).Detach(); }
    void StopInterval();
    bool IsIntervalActive() const { return isIntervalActive; }

private:
    Task<> Repeat(std::chrono::milliseconds interval);

    MainLoop& loop;
    IVibrator& vibrator;
    bool isIntervalActive = false, isFinished = true;
    Turns starts;
};
