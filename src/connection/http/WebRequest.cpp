/*
 * Carries out requests over HTTP. The methods named after verbs fill an HttpRequest, and
 * SendRequest takes it through the hooks, starts a time limit and awaits Exchange, which runs the
 * Transfer and lets TakeReply write the outcome into the same object. That object is shared, so
 * hooks and exceptions can hold it after the call. Failures are raised through hooks.OnError and
 * then thrown on to the caller.
 */
#include "WebRequest.h"

#include "Transfer.h"

#include <QElapsedTimer>

namespace {

// Not a WebRequestFailedException: a handler for that one doesn't catch the end of the time limit.
struct RequestCancelled : TimedOut {
    const char* what() const noexcept override { return "The server took too long to answer."; }
};

// Spaces are spared at first and become plus signs afterwards, when a real plus is already %2B: "a
// b+c" gives "a+b%2Bc". The other way round, the new signs would be encoded as well.
QString EscapeUrl(const QString& value) { return QUrl::toPercentEncoding(value, " ()*").replace(' ', '+'); }

// Only the values are escaped; the names go into the address as they are.
QString WithQuery(const QString& endPoint, const HttpQuery& query) {
    QStringList pairs;
    for (const auto& [key, value] : query) pairs += key + "=" + EscapeUrl(value);
    return pairs.isEmpty() ? endPoint : endPoint + "?" + pairs.join("&");
}

// Names of HTTP headers don't depend on case, so "authorization" has to be found too.
bool IsToken(const QString& header) { return header.compare("Authorization", Qt::CaseInsensitive) == 0; }

QNetworkRequest NetworkRequestOf(const HttpRequest& request) {
    QNetworkRequest made{QUrl(request.Url)};
    for (const auto& [name, value] : request.Headers) made.setRawHeader(name.toUtf8(), value.toUtf8());
    // Another server must not see the token.
    if (request.SendsToken)
        made.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::SameOriginRedirectPolicy);
    return made;
}

// Where nobody has told how long the reply is, it ends with the connection, whatever ended that.
bool BreaksOff(const QNetworkReply& reply, const QByteArray& text) {
    if (text.trimmed().isEmpty() || reply.hasRawHeader("Content-Length")) return false;
    boost::system::error_code error;
    json::parse({text.data(), static_cast<std::size_t>(text.size())}, error);
    // Text that stops too early, such as {"a": is incomplete. Text that is no JSON at all, such as
    // hello, gives another error and doesn't count as broken off.
    return error == json::error::incomplete;
}

void TakeReply(HttpRequest& request, const Transfer& transfer) {
    using Result = HttpRequest::Result;
    QNetworkReply& reply = *transfer.reply;
    // Without a response the status is 0, and then no text is taken either.
    request.ResponseCode = transfer.Status();
    if (request.KeepsResponse && request.ResponseCode) request.Text = reply.readAll();
    for (const auto& [name, value] : reply.rawHeaderPairs())
        request.ResponseHeaders.Set(QString::fromUtf8(name), QString::fromUtf8(value));
    // From 300 on, not 400: a redirection that was not followed brings no result, though Qt may
    // report no error for it.
    const bool refused = request.ResponseCode >= 300;
    if (reply.error() != QNetworkReply::NoError)
        request.Error = reply.errorString();
    else if (refused)
        request.Error = QString("The answer leads elsewhere, with status %1.").arg(request.ResponseCode);
    else if (BreaksOff(reply, request.Text.value_or(QByteArray())))
        request.Error = "The answer broke off.";
    // The status decides first, as Qt reports an error for a 404 too: that is a ProtocolError. No
    // connection, or a 200 whose text breaks off, is a ConnectionError.
    request.Outcome = refused                   ? Result::ProtocolError
                      : request.Error.isEmpty() ? Result::Success
                                                : Result::ConnectionError;
}

std::string FullMessage(const HttpRequest& request) {
    const QString text = QString::fromUtf8(request.Text.value_or(QByteArray()));
    return (text.trimmed().isEmpty() ? request.Error : request.Error + "\n" + text).toStdString();
}

}  // namespace

// The base reads the parameter before it is moved into Request. The members after that must read
// Request, as the parameter is empty by then.
WebRequestFailedException::WebRequestFailedException(std::shared_ptr<const HttpRequest> request)
    : std::runtime_error(FullMessage(*request)),
      Request(std::move(request)),
      Result(Request->Outcome),
      Error(Request->Error),
      Text(Request->Text.value_or(QByteArray())),
      ResponseCode(Request->ResponseCode),
      ResponseHeaders(Request->ResponseHeaders) {}

WebRequest::WebRequest(MainLoop& loop, WebRequestHooks& hooks, bool timeLoggingEnabled)
    : loop(loop), hooks(hooks), timeLoggingEnabled(timeLoggingEnabled) {
    RegisterSerialiser(SerisaliseMode::JSON, std::make_shared<WebRequestJsonSerialiser>());
}

void WebRequest::RegisterSerialiser(SerisaliseMode mode, std::shared_ptr<ISerialiser> serialiser) {
    serialisers.Set(mode, std::move(serialiser));
}

const ISerialiser& WebRequest::GetSerialiser(SerisaliseMode mode) const {
    if (const auto* found = serialisers.Find(mode)) return **found;
    throw std::runtime_error(
        QString("Could not find a registered serialiser for the type %1.").arg(EnumName(mode)).toStdString());
}

void WebRequest::SwitchSerialiserMode(SerisaliseMode mode) {
    if (mode == serisaliseMode) return;
    // GetSerialiser throws for a mode that isn't registered, before the subscription or the mode
    // has changed.
    serialisionErrors = GetSerialiser(mode).OnError.Subscribe([this](const QString& message) {
        hooks.OnError.Raise(nullptr, message, HttpRequest::Result::DataProcessingError);
    });
    serisaliseMode = mode;
}

HttpHeaders WebRequest::GetRequestHeaders() const {
    HttpHeaders all = hooks.globalHeaders;
    // Set after the global ones, so that a header of the same name wins over them.
    for (const auto& [name, value] : hooks.headers) all.Set(name, value);
    return all;
}

Task<QByteArray> WebRequest::Get(QString endPoint, HttpQuery query) {
    return Send({.Method = "GET", .Url = WithQuery(endPoint, query)});
}
Task<QByteArray> WebRequest::Post(QString endPoint, json::object body) {
    return Post(std::move(endPoint), JsonText(body));
}
Task<QByteArray> WebRequest::Post(QString endPoint, QByteArray body) {
    return Send({.Method = "POST", .Url = std::move(endPoint), .Body = std::move(body)});
}
Task<QByteArray> WebRequest::Put(QString endPoint, json::object body) {
    return Put(std::move(endPoint), JsonText(body));
}
Task<QByteArray> WebRequest::Put(QString endPoint, QByteArray body) {
    return Send({.Method = "PUT", .Url = std::move(endPoint), .Body = std::move(body)});
}
Task<QByteArray> WebRequest::Patch(QString endPoint, json::object body) {
    return Send({.Method = "PATCH", .Url = std::move(endPoint), .Body = JsonText(body)});
}
Task<QByteArray> WebRequest::Delete(QString endPoint) {
    // The text of a refusal isn't kept either, so a failed DELETE has only the status and Qt's
    // words for it.
    return Send({.Method = "DELETE", .Url = std::move(endPoint), .KeepsResponse = false});
}

Task<QByteArray> WebRequest::Send(HttpRequest request) {
    const auto sent = co_await SendRequest(std::make_shared<HttpRequest>(std::move(request)), Cancellation());
    Log("Request Cleaned Up: " + sent->Method + " " + sent->Url);
    co_return sent->Text.value_or(QByteArray());
}

void WebRequest::PreRequestHook(HttpRequest& request) const {
    // These go over the request's own headers of the same name. OnPreRequest follows once they are
    // all in place.
    for (const auto& [name, value] : GetRequestHeaders())
        if (request.SendsToken || !IsToken(name)) request.Headers.Set(name, value);
    hooks.OnPreRequest.Raise(request);
}

void WebRequest::LogRequest(const HttpRequest& request) const {
    json::object headers;
    for (const auto& [name, value] : request.Headers)
        if (!IsToken(name)) headers[name.toStdString()] = value.toStdString();
    Log("Request: " + request.Method + " " + request.Url);
    Log("Request Headers: " + JsonText(headers));
}

void WebRequest::LogResponse(const HttpRequest& request, qint64 milliseconds) const {
    QString line = "Request Response: " + (request.KeepsResponse ? request.Text.value_or("") : "No response body.");
    if (timeLoggingEnabled) line += QString("\nRequest Time: %1ms").arg(milliseconds);
    Log(line);
}

Task<> WebRequest::CancelInTime(Cancellation cancellation) {
    // The limit is for the whole exchange, however steadily bytes arrive.
    co_await loop.Delay(hooks.timeout);
    cancellation.Cancel();
}

Task<> WebRequest::Exchange(Request request, Cancellation cancellation) {
    // All methods but GET get a body, if only an empty one. Transfer sends a request with a body
    // just once, so a DELETE isn't repeated by Qt after a broken connection.
    const auto body = request->Method == "GET" ? std::nullopt : std::optional(request->Body.value_or(""));
    const Transfer transfer(network, NetworkRequestOf(*request), request->Method, body);
    const auto progress = [this](qint64 done, qint64 total) {
        // The total is -1 while the length is unknown, and no progress is told then. 512 of 2048
        // bytes give 0.25.
        if (total > 0) OnProgress.Raise(static_cast<float>(done) / static_cast<float>(total));
    };
    QObject::connect(transfer.reply, &QNetworkReply::downloadProgress, transfer.reply, progress);
    // Kept in a variable so that it lasts through the wait. When the time is up, the co_await
    // below throws RequestCancelled, TakeReply is skipped, and the Transfer aborts the reply on
    // its way out.
    const auto cancelling =
        cancellation.OnCancel([end = transfer.finished] { end.Fail(std::make_exception_ptr(RequestCancelled())); });
    co_await transfer.finished;
    TakeReply(*request, transfer);
    if (request->Outcome != HttpRequest::Result::Success) throw WebRequestFailedException(request);
}

Task<WebRequest::Request> WebRequest::SendRequest(Request request, Cancellation cancellation) {
    PreRequestHook(*request);
    // The timer runs beside the exchange and is kept in this bag, whose life ends with this call.
    TaskBag limit;
    CancelInTime(cancellation).Detach(limit);
    LogRequest(*request);
    QElapsedTimer stopwatch;
    stopwatch.start();
    try {
        co_await Exchange(request, cancellation);
    } catch (const RequestCancelled& error) {
        // Exchange was left before TakeReply, so the outcome would still be InProgress.
        request->Outcome = HttpRequest::Result::Cancelled;
        hooks.OnError.Raise(request, error.what(), request->Outcome);
        throw;
    } catch (const WebRequestFailedException& error) {
        hooks.OnError.Raise(request, error.Error, error.Result);
        throw;
    }
    // Reached only on success: a failed request has neither a response in the log nor a call of
    // OnPostRequest.
    LogResponse(*request, stopwatch.elapsed());
    hooks.OnPostRequest.Raise(*request);
    co_return request;
}
