// The game's metronome: a message for each frame, second and minute while the game runs.
#pragma once

struct TickMillisecondEvent {};
struct TickSecondEvent {};
struct TickMinuteEvent {};
struct TickHourEvent {};  // nobody sends it yet
