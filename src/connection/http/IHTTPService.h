// The client of the game's REST API.
#pragma once

#include "HTTPExceptions.h"
#include "HttpRequest.h"
#include "Serialisers.h"
#include "task.h"

// Each call sends one request and gives the server's envelope, or nothing when the reply holds none. A refusal is one
// of the HTTPExceptions. A body is a record, or an object written in place:
//
//   const auto reply = co_await http.Post<SquadV2>("/v2/squads", {{"userId", ToJson(clubId)}});
//   if (reply && reply->Data) ...
class IHTTPService {
public:
    template <class TResponse> using Reply = Task<std::optional<ServerResponse<TResponse>>>;
    virtual ~IHTTPService() = default;

    template <class TResponse> Reply<TResponse> Get(const QString& uri, const HttpQuery& query = {}) {
        return Read<TResponse>(Send("GET", uri, query, {}));
    }
    template <class TResponse> Reply<TResponse> Post(const QString& uri, const json::object& postData) {
        return Read<TResponse>(Send("POST", uri, {}, JsonText(postData)));
    }
    template <class TResponse, class TRequest> Reply<TResponse> Post(const QString& uri, const TRequest& postData) {
        return Read<TResponse>(Send("POST", uri, {}, ToJsonText(postData)));
    }
    template <class TResponse> Reply<TResponse> Patch(const QString& uri, const json::object& postData) {
        return Read<TResponse>(Send("PATCH", uri, {}, JsonText(postData)));
    }
    template <class TResponse> Reply<TResponse> Put(const QString& uri, const json::object& postData) {
        return Read<TResponse>(Send("PUT", uri, {}, JsonText(postData)));
    }
    template <class TResponse, class TRequest> Reply<TResponse> Put(const QString& uri, const TRequest& postData) {
        return Read<TResponse>(Send("PUT", uri, {}, ToJsonText(postData)));
    }
    template <class TResponse> Reply<TResponse> Delete(const QString& uri) {
        return Read<TResponse>(Send("DELETE", uri, {}, {}));
    }

protected:
    // The text of the reply. The uri is the path below the API's address, beginning with a slash.
    virtual Task<QByteArray> Send(QByteArray method, QString uri, HttpQuery query, QByteArray body) = 0;

private:
    template <class TResponse> static Reply<TResponse> Read(Task<QByteArray> text) {
        co_return WebRequestJsonSerialiser().Deserialise<ServerResponse<TResponse>>(co_await std::move(text));
    }
};
