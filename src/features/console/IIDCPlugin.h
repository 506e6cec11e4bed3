// A part of the game that testers may reach into. It adds its buttons to the console.
#pragma once

#include "TSIngameDebugConsole.h"
#include "core/IIDCPlugin.h"
