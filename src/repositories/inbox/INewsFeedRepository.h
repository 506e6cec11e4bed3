// The news of the player's league.
#pragma once

#include "task.h"

class INewsFeedRepository {
public:
    virtual ~INewsFeedRepository() = default;
    // Fills the feed anew. From then on the server sends what is new.
    virtual Task<> Get() = 0;
};
