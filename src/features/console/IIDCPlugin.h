// A part of the game that testers may reach into. It adds its buttons to the console.
#pragma once

#include "TSIngameDebugConsole.h"

class IIDCPlugin {
public:
    virtual ~IIDCPlugin() = default;
    virtual void Register(TSIngameDebugConsole& console) = 0;
};
