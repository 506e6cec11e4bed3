// Who is signed in on the game server, shared by everything that calls it.
#pragma once

#include "IGameServerClient.h"

class IGameServerSystem {
public:
    virtual ~IGameServerSystem() = default;
    virtual IGameServerClient& Client() = 0;
    // The current session. Without one this fails, as any call would.
    virtual const Session& CurrentSession() const = 0;
    virtual bool HasSession() const = 0;
    virtual void SetSession(const Session& session) = 0;

    virtual bool IsInitialized() const = 0;
    // Takes up the session that the device remembers, unless there is a current one.
    virtual Task<> Initialize() = 0;
    // Reads the account again.
    virtual Task<> Refresh() = 0;
    virtual const Wire::Account& Account() const = 0;

    Events<> Changed;
    // The session was renewed or replaced: whoever keeps its token takes the new one.
    Events<const Session&> SessionChanged;
};
