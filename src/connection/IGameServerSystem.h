// Who is signed in on the game server, shared by everything that calls it.
#pragma once

#include "IGameServerClient.h"

class IGameServerSystem {
public:
    virtual ~IGameServerSystem() = default;
    virtual IGameServerClient& Client() = 0;

    // The session that calls are made with. Without one this fails like a call that the server refuses.
    virtual const Session& CurrentSession() const = 0;
    virtual void SetSession(const Session& session) = 0;
    // Whoever keeps the session's token elsewhere takes the new one.
    Events<const Session&> SessionChanged;

    virtual bool IsInitialized() const = 0;
    // Takes up the session that this device remembers.
    virtual Task<> Initialize() = 0;
    // Reads the account again.
    virtual Task<> Refresh() = 0;
    virtual const Wire::Account& Account() const = 0;
    Events<> Changed;
};
