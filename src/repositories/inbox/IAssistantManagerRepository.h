// The assistant manager's inbox.
#pragma once

#include "task.h"

class IAssistantManagerRepository {
public:
    virtual ~IAssistantManagerRepository() = default;
    // Fills the inbox anew with what the server has kept. Messages about players who have to be loaded come later.
    virtual Task<> Get() = 0;
    // Adds what the server has kept since.
    virtual Task<> CatchUp() = 0;
    // Some of them are still on their way.
    virtual bool IsAwaitingMessages() const = 0;
};
