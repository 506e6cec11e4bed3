// The running application, as the player's system treats it.
#pragma once

#include "events.h"

#include <QObject>

class ApplicationSignals {
public:
    ApplicationSignals();

    Events<bool> Focus;  // the game has the player's attention
    Events<bool> Pause;  // a phone has put the game away, where it draws nothing and may be ended
    Events<> Quit;

    bool HasFocus() const { return focused; }
    void Follow(Qt::ApplicationState state);

private:
    QObject receiver;
    bool focused = false, paused = false;
};
