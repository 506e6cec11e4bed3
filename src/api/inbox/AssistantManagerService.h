// What the server has kept for the player's inbox.
#pragma once

#include "IGameServerSystem.h"

class IAssistantManagerService {
public:
    virtual ~IAssistantManagerService() = default;
    virtual Task<Wire::Notifications> GetExistingNotifications() = 0;
};

class AssistantManagerService : public IAssistantManagerService {
public:
    explicit AssistantManagerService(IGameServerSystem& gameServer) : gameServer(gameServer) {}
    Task<Wire::Notifications> GetExistingNotifications() override {
        // The session is asked for at each call and not kept here, so a request goes out with the
        // one that is current then.
        return gameServer.Client().ListNotifications(gameServer.CurrentSession(), 15);
    }

private:
    // Not owned: it has to outlive this service.
    IGameServerSystem& gameServer;
};
