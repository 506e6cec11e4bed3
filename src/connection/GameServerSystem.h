#pragma once

#include "IGameServerSystem.h"
#include "SessionStore.h"

// With this device's own id. The server makes an account for a new one if it is asked to.
Task<Session> SignInWithDevice(IGameServerClient& client, const SessionStore& store, bool create);

class GameServerSystem : public IGameServerSystem, public TaskOwner {
public:
    GameServerSystem(IGameServerClient& client, SessionStore& store, const Clock& clock);

    IGameServerClient& Client() override { return client; }
    const Session& CurrentSession() const override;
    void SetSession(const Session& next) override;
    bool IsInitialized() const override { return initialized; }
    Task<> Initialize() override;
    Task<> Refresh() override;
    const Wire::Account& Account() const override { return account; }

private:
    Task<Session> RestoreSession();

    IGameServerClient& client;
    SessionStore& store;
    const Clock& clock;
    std::optional<Session> session;
    Wire::Account account;
    bool initialized = false;
    Subscription renewals;
};
