/*
 * Holds the one socket to the game server together with what is needed to renew its session, and
 * offers the game's calls on top. Public calls pass through Send and its Outcome, while events of
 * the client and the network reach the private coroutines. The collaborators are held by reference
 * and must outlive the service.
 */
#pragma once

#include "IAuthenticator.h"
#include "IGameServerSystem.h"
#include "IRPCService.h"
#include "SessionStore.h"
#include "messages/ServerMessages.h"

// How the connection tells the player that he has to act.
class IErrorNotice {
public:
    virtual ~IErrorNotice() = default;
    virtual void Show(const QString& text) = 0;
};

class RPCService : public IRPCService, public TaskOwner {
public:
    RPCService(IGameServerSystem& gameServerSystem, IAuthenticator& authenticator, SessionStore& store,
               const Clock& clock, IErrorNotice& notice, Broker<ApiResponseExceptionEvent>& apiResponseExceptionPub,
               Broker<NotificationMessage>& notificationMessagePublisher, Broker<StreamEvent>& streamEventPublisher,
               const Broker<WifiConnectionStatusChanged>& connection);

    // Null before the first opening and after a Disconnect, and even a socket that is there may be
    // closed. It changes with the session, so fetch it anew rather than keep it.
    std::shared_ptr<IGameServerSocket> GetSocket() const override { return socket; }
    Task<> Connect() override;
    Task<> Disconnect() override;
    Task<> DeleteAccount() override;
    Task<std::optional<RpcReply>> RpcAsync(QString id, QByteArray payload) override;
    Task<std::optional<RpcReply>> SocketRpcAsync(QString id, QByteArray payload) override;
    Task<std::optional<Wire::Users>> GetUsersAsync(std::vector<QString> ids) override;
    Task<std::optional<QString>> UpdateUsersAsync(QString username, QString displayName, QString avatarUrl,
                                                  QString langTag, QString location, QString timezone) override;

private:
    // What came of a call: its result or its failure, a ServerError that was told of already, and neither without a
    // connection.
    template <class T> struct Outcome {
        std::optional<T> result;
        std::exception_ptr failure;
    };
    // Takes a function and not a task, because a task runs once and the call may have to be made
    // twice.
    template <class T> Task<Outcome<T>> Send(std::function<Task<T>()> call);
    static std::optional<RpcReply> ReplyOf(const QString& id, const Outcome<QByteArray>& outcome);
    Task<QByteArray> SendOverSocket(QString id, QByteArray payload);
    Task<QString> Update(Wire::AccountUpdate update);
    void HandleApiResponseException(const ServerError& error);

    Task<> ReAuthenticate();
    void AskForRestart();
    Task<bool> Open();
    Task<> OpenAgain();
    void Listen(IGameServerSocket& to);
    Task<> HandleRefresh();

    IGameServerSystem& gameServerSystem;
    IAuthenticator& authenticator;
    SessionStore& store;
    const Clock& clock;
    IErrorNotice& notice;
    Broker<ApiResponseExceptionEvent>& apiResponseExceptionPub;
    Broker<NotificationMessage>& notificationMessagePublisher;
    Broker<StreamEvent>& streamEventPublisher;

    // Shared, since a call waiting for its reply holds on to its socket while this member moves to
    // the next.
    std::shared_ptr<IGameServerSocket> socket;
    // The first is never reset; the second falls whenever a socket opens.
    bool wasOpen = false, askedForRestart = false;
    Subscriptions listening;  // to the socket
    // Declared last and so destroyed first, before the members that their handlers use.
    Subscription refreshing, losing, returning;
};
