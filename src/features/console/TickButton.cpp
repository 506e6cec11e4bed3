#include "TickButton.h"

#include "log.h"

void TickButton::Setup(Variant kind, const QString& text, int speeds, bool typed) {
    variant = kind;
    label = text;
    tickSpeedMax = std::clamp(speeds, 0, 6);
    useInput = typed;
    interval = "3";
}

// The function may take this button away, and itself with it. What it can't do now, such as without a club, it tells
// in the log.
static void Call(std::function<void()> action) {
    try {
        if (action) action();
    } catch (const std::exception& why) {
        Log.Error(why.what());
    }
}

void TickButton::press() {
    emit pressed();
    if (variant == Toggle) {
        isOn = !isOn;
        Call(isOn ? OnOn : OnOff);
    } else {
        if (variant == Button) emit blinked(0.2);
        if (variant == Tick) TickFaster();
        Call(OnPressed);
    }
}

// Up to the highest speed, and then to a stop. Each press begins the wait anew.
void TickButton::TickFaster() {
    ticking.Clear();
    tickSpeed = (tickSpeed + 1) % (tickSpeedMax + 1);
    if (tickSpeed > 0) Repeat(&loop, this, Seconds()).Detach(ticking);
}

double TickButton::Seconds() const {
    if (useInput) {
        bool isNumber = false;
        const double typed = interval.value().toDouble(&isNumber);
        return isNumber ? typed : 1;
    }
    static constexpr double seconds[] = {2, 1, 0.5, 0.25, 0.125, 0.1};
    return seconds[tickSpeed - 1];
}

Task<> TickButton::Repeat(MainLoop* loop, QPointer<TickButton> button, double seconds) {
    for (;;) {
        co_await loop->Delay(std::chrono::duration<double>(seconds));
        Call(button->OnTick);
        if (!button) co_return;
        emit button->blinked(seconds);
    }
}
