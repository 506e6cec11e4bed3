// Passes on as messages what the player's system does with the game, from the first moment on.
#pragma once

#include "application.h"
#include "messages/ApplicationMessages.h"

// Turns the application's focus, pause and quit signals into published events, one for one.
// Nothing is passed on until Start has subscribed, and the signals and brokers are held by
// reference, so they must outlive this object.
class Initializer {
public:
    Initializer(const ApplicationSignals& application, const Broker<ApplicationFocusEvent>& focus,
                const Broker<ApplicationPauseEvent>& pause, const Broker<ApplicationQuitEvent>& quit)
        : application(application), focus(focus), pause(pause), quit(quit) {}

    void Start() {
        // The handlers capture this, so the object must stay in place while subscribed. A second
        // Start would add a second set.
        hooks += application.Focus.Subscribe([this](bool now) { focus.Publish({now}); });
        hooks += application.Pause.Subscribe([this](bool now) { pause.Publish({now}); });
        hooks += application.Quit.Subscribe([this] { quit.Publish({}); });
    }

private:
    const ApplicationSignals& application;
    const Broker<ApplicationFocusEvent>& focus;
    const Broker<ApplicationPauseEvent>& pause;
    const Broker<ApplicationQuitEvent>& quit;
    Subscriptions hooks;
};
