// The scenes of the game: the start, the founding of a club, the game itself and a match. Whoever loads them says so
// here.
#pragma once

#include "reactive.h"

#include <QString>

struct Scenes {
    Reactive<QString> active;  // by the names in GlobalSettingsScriptable
};
