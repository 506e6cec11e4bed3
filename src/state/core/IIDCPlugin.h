// A part of the game that adds buttons of its own to the developer console.
#pragma once

class TSIngameDebugConsole;

class IIDCPlugin {
public:
    virtual ~IIDCPlugin() = default;
    // Called once there is a console.
    virtual void Register(TSIngameDebugConsole& console) = 0;
};
