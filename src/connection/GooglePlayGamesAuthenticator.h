// Signs the player in with the games platform, and keeps the platform's account and this device's account one.
#pragma once

#include "IAuthenticator.h"
#include "IGameServerSystem.h"
#include "IGamesPlatform.h"
#include "SessionStore.h"
#include "main_loop.h"

class GooglePlayGamesAuthenticator : public IAuthenticator, public TaskOwner {
public:
    GooglePlayGamesAuthenticator(MainLoop& loop, const Clock& clock, const Device& device, SessionStore& store,
                                 IGamesPlatform& platform)
        : loop(loop), clock(clock), device(device), store(store), platform(platform) {}

    Task<std::optional<Session>> Authorizer(IGameServerSystem* gameServerSystem) override;
    Task<std::optional<Session>> Authenticate(IGameServerSystem* gameServerSystem) override;
    Task<> LoginWithProvider() override;

private:
    void ClearAuthenticationTokensIfEnvironmentChanged();
    Task<QString> RequestServerToken();
    Task<Wire::Account> GetAccount(IGameServerClient* client, std::optional<Session> session);

    // With a platform account: this device belongs to it from now on.
    Task<Session> AttemptGoogleAuthentication(IGameServerSystem* gameServerSystem, Session deviceSession,
                                              Wire::Account deviceAccount);
    Task<bool> IsDeviceAlreadyLinked(IGameServerClient* client, Session session);
    Task<> LinkDeviceToAccount(IGameServerClient* client, Session session, Session deviceSession);
    // Without one: the platform's player belongs to this device's account from now on.
    Task<Session> HandleGoogleAuthenticationFailure(IGameServerClient* client, Wire::Account deviceAccount,
                                                    QString reason);
    bool ShouldLinkGoogleAccount(const Wire::Account& account) const;
    Task<> LinkGoogleAccount(IGameServerClient* client, Session session, Wire::Account account, QString reason);
    Task<> UpdateAccountDisplayNameIfNecessary(IGameServerClient* client, Session session, Wire::Account account);

    MainLoop& loop;
    const Clock& clock;
    const Device& device;
    SessionStore& store;
    IGamesPlatform& platform;
    QString token;                       // the platform's, of the last sign-in; empty while the next one is under way
    bool attemptLinkingWithGPG = false;  // the last sign-in gave one
};
