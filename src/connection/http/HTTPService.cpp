/*
 * Sends the calls of IHTTPService through WebRequest and turns failed ones into the
 * HTTPExceptions. Send first deals with a 401 by having the session renewed; what remains goes to
 * HandleResponseError, which picks the exception by status. For 400 and 404 the server's envelope
 * is read to give the exception its details.
 */
#include "HTTPService.h"

namespace {

// A refusal whose text is no envelope reaches the caller as well, in the words of the connection.
template <class Exception> [[noreturn]] void Refuse(const WebRequestFailedException& error) {
    using Response = typename Exception::Response;
    // Empty or unreadable text gives nothing here. An envelope with neither data nor message is
    // replaced as well, so the exception has words to show.
    auto response = WebRequestJsonSerialiser().Deserialise<Response>(error.Text);
    if (!response || (!response->Data && response->Message.isEmpty())) {
        response.emplace();
        response->Message = error.Error;
    }
    throw Exception(*response);
}

// Call it only from within a catch block: the bare throw passes on the exception being handled,
// such as one with status 0 when no connection came about.
[[noreturn]] void HandleResponseError(const WebRequestFailedException& error) {
    const QString& url = error.Request->Url;
    switch (error.ResponseCode) {
        case 400:
            Refuse<InvalidRequestException>(error);
        case 401:
            throw UnauthorisedException(url);
        case 403:
            throw ForbiddenException(url);
        case 404:
            Refuse<NotFoundException>(error);
        case 429:
            throw RateLimitException(url);
        case 500:
            throw InternalServerException(url);
        case 502:
            throw BadGatewayException(url);
        default:
            throw;
    }
}

// "/body/name" gives "name". For a missing property the path ends at the object that lacks it, so
// "/body" with missingProperty "name" gives "name" too.
QString PropertyOf(const ValidationError& error) {
    const QString last = error.InstancePath.section('/', -1);
    const auto* missing = error.Params.Find("missingProperty");
    return last == "body" && missing ? FromJson<QString>(*missing) : last;
}

QString MessageOf(const InvalidRequestException::Errors& errors) {
    QString message;
    for (const auto& [property, messages] : errors) message += property + " : " + messages.join(",") + "\n";
    return message;
}

}  // namespace

// The base class is built before the members, so the message comes from the parameter and not from
// validationErrors.
InvalidRequestException::InvalidRequestException(const Response& response, const Errors& errors)
    : HTTPException(MessageOf(errors)), serverResponse(response), validationErrors(errors) {}

InvalidRequestException::Errors InvalidRequestException::ErrorsOf(const Response& response) {
    if (!response.Data) return {{"Invalid request", {response.Message}}};
    Errors errors;
    // Several errors of one property are gathered in one list.
    for (const auto& error : *response.Data) errors[PropertyOf(error)] += error.Message;
    return errors;
}

NotFoundException::NotFoundException(const Response& response)
    : HTTPException(response.Data && !response.Data->Error.isNull() ? response.Data->Error : response.Message),
      serverResponse(response) {}

HTTPService::HTTPService(WebRequest& webRequest, const GameServerSettings& server, IGameServerSystem& gameServer)
    : webRequest(webRequest),
      server(server),
      gameServer(gameServer),
      sessions(gameServer.SessionChanged.Subscribe([this](const Session& next) {
          session = next;
          this->webRequest.AddGlobalAuthToken(next.Token());
      })) {}

Task<QByteArray> HTTPService::Send(QByteArray method, QString uri, HttpQuery query, QByteArray body) {
    // The path of server.address is replaced: "/v2/squads" always goes to /api/v2/squads.
    const QString url = server.address.resolved(QUrl("/api")).toString() + uri;
    for (bool renewed = false;; renewed = true) {
        // A copy, since the member may change during the wait: the session to renew is the one
        // this request was sent with.
        const auto used = session;
        QString refused;
        try {
            if (method == "GET") co_return co_await webRequest.Get(url, query);
            // Delete keeps no response, so its text is empty and the caller gets no envelope.
            if (method == "DELETE") co_return co_await webRequest.Delete(url);
            co_return co_await webRequest.Send({.Method = method, .Url = url, .Body = body});
        } catch (const WebRequestFailedException& error) {
            // Only a first 401 with a session goes on to the renewal, so a request is sent twice
            // at most.
            if (renewed || !used || error.ResponseCode != 401) HandleResponseError(error);
            refused = error.Request->Url;
        }
        // The renewal stands outside the handler above because co_await isn't allowed in one;
        // refused carries the url out of it.
        try {
            co_await gameServer.Client().Renewed(*used);
        } catch (const ServerError&) {
            throw UnauthorisedException(refused);
        }
    }
}
