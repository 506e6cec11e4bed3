// What services make of the game server's replies, each in a line:
//
//   return Read<ScoutingReport>(rpc.RpcAsync("rpc_get_scouting"));
//   return EmptyIfRefused(Read<ClubFinances>(rpc.RpcAsync("rpc_get_balance_sheet")));
//
// A refusal passes on to the caller in the server's own words, unless the service takes care of it.
#pragma once

#include "IRPCService.h"
#include "ServerError.h"

inline bool IsMissing(const QString& id, const char* complaint) {
    if (id.isEmpty()) Log.Info(complaint);
    return id.isEmpty();
}

using RpcCall = Task<std::optional<RpcReply>>;

// A payload of one field: {"listingId":"L1"}
template <class T> QByteArray Payload(const char* key, const T& value) { return JsonText({{key, ToJson(value)}}); }

// The reply as a record, or as its bare text. Nothing without a connection.
template <class Record> Task<std::optional<Record>> ReadIfAny(RpcCall call) {
    const auto reply = co_await std::move(call);
    if (!reply) co_return std::nullopt;
    if constexpr (std::is_same_v<Record, QByteArray>)
        co_return reply->Payload;
    else
        co_return FromJsonText<Record>(reply->Payload);
}
// The same for who can't do without: it fails when there is no connection.
template <class Record> Task<Record> Read(RpcCall call) {
    auto record = co_await ReadIfAny<Record>(std::move(call));
    if (!record) throw std::runtime_error("the game server can't be reached");
    co_return *std::move(record);
}

template <class T> Task<T> LogRefusal(Task<T> call) {
    try {
        co_return co_await std::move(call);
    } catch (const ServerError& error) {
        Log.Error("Error: " + error.Message());
        throw;
    }
}
// After a refusal the result is empty. A record that has a Message holds the server's words there.
template <class T> Task<T> EmptyIfRefused(Task<T> call) {
    T empty{};
    try {
        co_return co_await LogRefusal(std::move(call));
    } catch (const ServerError& error) {
        if constexpr (requires { empty.Message = error.Message(); }) empty.Message = error.Message();
    }
    co_return empty;
}
template <class T> Task<std::optional<T>> NoneIfRefused(Task<T> call) {
    try {
        co_return co_await std::move(call);
    } catch (const ServerError& error) {
        Log.Error(error.Message());
    }
    co_return std::nullopt;
}
// For what follows a step that can't be taken back: its failure goes to the log and stops nothing.
template <class T> Task<> LogFailure(Task<T> call) {
    try {
        static_cast<void>(co_await std::move(call));
    } catch (const std::exception& error) {
        Log.Error(QString("Error: ") + error.what());
    }
}
