// Requests over HTTP with the headers that all of them share.
#pragma once

#include "HttpRequest.h"
#include "Serialisers.h"
#include "cancellation.h"
#include "main_loop.h"

#include <QNetworkAccessManager>
#include <QUrl>

// What all WebRequests have in common.
struct WebRequestHooks {
    std::chrono::seconds timeout{30};
    HttpHeaders globalHeaders{{"Content-Type", "application/json"}, {"Accept", "application/json"}};
    HttpHeaders headers;  // an equal name here wins

    Events<const std::shared_ptr<const HttpRequest>&, const QString& /*reason*/, HttpRequest::Result> OnError;
    Events<HttpRequest&> OnPreRequest, OnPostRequest;
    Events<const QString&> OnLog;
};

NAMED_ENUM(SerisaliseMode, int, JSON, Protobuf, BSON);

// Each request is sent once. One without a reply is given up after a while and fails as TimedOut; every other failure
// is a WebRequestFailedException.
class WebRequest : public TaskOwner {
public:
    using Request = std::shared_ptr<HttpRequest>;

    WebRequest(MainLoop& loop, WebRequestHooks& hooks, bool timeLoggingEnabled = false);

    // The verbs give the response's text, Delete gives none.
    Task<QByteArray> Get(QString endPoint, HttpQuery query = {});
    Task<QByteArray> Post(QString endPoint, json::object body);
    Task<QByteArray> Post(QString endPoint, QByteArray body);
    Task<QByteArray> Put(QString endPoint, json::object body);
    Task<QByteArray> Put(QString endPoint, QByteArray body);
    Task<QByteArray> Patch(QString endPoint, json::object body);
    Task<QByteArray> Delete(QString endPoint);
    Task<QByteArray> Send(HttpRequest request);
    // A text that can't be read gives what can be read of it.
    template <class T> std::optional<T> DeserialiseResponse(const QByteArray& text) const {
        return GetSerialiser().Deserialise<T>(text);
    }

    // Cancelling aborts the transfer.
    Task<Request> SendRequest(Request request, Cancellation cancellation);

    void SetGlobalRequestHeader(const QString& key, const QString& value) { hooks.globalHeaders.Set(key, value); }
    void SetRequestHeader(const QString& key, const QString& value) { hooks.headers.Set(key, value); }
    void AddGlobalAuthToken(const QString& token) { SetGlobalRequestHeader("Authorization", "Bearer " + token); }
    HttpHeaders GetRequestHeaders() const;

    void RegisterSerialiser(SerisaliseMode mode, std::shared_ptr<ISerialiser> serialiser);
    const ISerialiser& GetSerialiser(SerisaliseMode mode) const;
    const ISerialiser& GetSerialiser() const { return GetSerialiser(serisaliseMode); }
    void SwitchSerialiserMode(SerisaliseMode mode);

    static bool IsSuccessfulResponseCode(qint64 code) { return code >= 200 && code <= 299; }

    Events<float> OnProgress;  // from 0 to 1

private:
    void PreRequestHook(HttpRequest& request) const;
    Task<> CancelInTime(Cancellation cancellation);
    Task<> Exchange(Request request, Cancellation cancellation);
    void LogRequest(const HttpRequest& request) const;
    void LogResponse(const HttpRequest& request, qint64 milliseconds) const;
    void Log(const QString& text) const { hooks.OnLog.Raise(text); }

    MainLoop& loop;
    WebRequestHooks& hooks;
    const bool timeLoggingEnabled;
    QNetworkAccessManager network;
    OrderedMap<SerisaliseMode, std::shared_ptr<ISerialiser>> serialisers;
    SerisaliseMode serisaliseMode = SerisaliseMode::JSON;
    Subscription serialisionErrors;
};
