// The gateway to the game server's remote procedures, to its account calls and to the socket that the game shares.
#pragma once

#include "IGameServerSocket.h"

struct RpcReply {
    QString Id;
    QByteArray Payload;  // JSON
};

class IRPCService {
public:
    virtual ~IRPCService() = default;

    virtual std::shared_ptr<IGameServerSocket> GetSocket() const = 0;  // none before the first Connect
    // Opens the socket unless it is open or opening. That the server can't be reached is no failure.
    virtual Task<> Connect() = 0;
    virtual Task<> Disconnect() = 0;

    // Fails when the account still exists.
    virtual Task<> DeleteAccount() = 0;

    // No reply means that there was no connection. A refusal is a ServerError; its message is the server's own.
    virtual Task<std::optional<RpcReply>> RpcAsync(QString id, QByteArray payload = {}) = 0;
    virtual Task<std::optional<RpcReply>> SocketRpcAsync(QString id, QByteArray payload = {}) = 0;
    virtual Task<std::optional<Wire::Users>> GetUsersAsync(std::vector<QString> ids) = 0;
    // "ok", the server's refusal, or none without a connection.
    virtual Task<std::optional<QString>> UpdateUsersAsync(QString username, QString displayName, QString avatarUrl,
                                                          QString langTag, QString location, QString timezone) = 0;

    // A new socket is open. News feeds and followed auctions belonged to the last one: whoever needs them joins again.
    Events<> SocketReplaced;
};
