// What the player's system does with the running game.
#pragma once

struct ApplicationFocusEvent {
    bool HasFocus = false;
};
struct ApplicationPauseEvent {
    bool IsPaused = false;
};
struct ApplicationQuitEvent {};
