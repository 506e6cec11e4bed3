// A gateway that notes what is sent, and answers as it is told.
#pragma once

#include "IRPCService.h"
#include "ServerError.h"
#include "testing.h"

class FakeGateway : public IRPCService, public TaskOwner {
public:
    QStringList sent;  // "rpc_get_facility {...}", with "socket " before it where it went that way
    QByteArray reply = "{}";
    QString refusal;  // of every call while it is set
    bool connected = true;

    std::shared_ptr<IGameServerSocket> GetSocket() const override { return nullptr; }
    Task<> Connect() override { co_return; }
    Task<> Disconnect() override {
        sent += "disconnect";
        Refuse();
        co_return;
    }
    Task<> DeleteAccount() override { co_return; }
    Task<std::optional<RpcReply>> RpcAsync(QString id, QByteArray payload) override { return Answer(id, payload); }
    Task<std::optional<RpcReply>> SocketRpcAsync(QString id, QByteArray payload) override {
        return Answer("socket " + id, payload);
    }
    Task<std::optional<Wire::Users>> GetUsersAsync(std::vector<QString>) override { co_return std::nullopt; }
    Task<std::optional<QString>> UpdateUsersAsync(QString, QString, QString, QString, QString, QString) override {
        co_return "ok";
    }

private:
    void Refuse() const {
        if (!refusal.isEmpty()) throw ServerError(refusal, 400);
    }
    Task<std::optional<RpcReply>> Answer(QString id, QByteArray payload) {
        sent += payload.isEmpty() ? id : id + " " + payload;
        Refuse();
        if (!connected) co_return std::nullopt;
        co_return RpcReply{id, reply};
    }
};
