/*
 * Sends one HTTP request to the game server and ends in the body or in a failure: ServerError for
 * a status from 400 up, ConnectionError when no proper answer came, TimedOut after 30 seconds.
 */
#include "ServerLink.h"

#include "Wire.h"
#include "http/Transfer.h"

using namespace std::chrono_literals;

namespace {

// A 502 with a web page as its body doesn't parse, so its message becomes "The game server
// answered with status 502."
[[noreturn]] void Refuse(int status, const QByteArray& body) {
    Wire::Error error;
    try {
        error = FromJsonText<Wire::Error>(body);
    } catch (const JsonError&) {
        // Not every refusal comes from the game server itself.
    }
    if (error.Message.isEmpty()) error.Message = QString("The game server answered with status %1.").arg(status);
    throw ServerError(error.Message, status, error.Code);
}

}  // namespace

Task<> ServerLink::GiveUp(Answer<> finished) {
    co_await loop.Delay(30s);
    finished.Fail(std::make_exception_ptr(TimedOut()));
}

Task<QByteArray> ServerLink::Send(QByteArray verb, QString path, Header credentials, QByteArray body) {
    QNetworkRequest request(settings.address.resolved(QUrl(path)));
    request.setRawHeader(credentials.name, credentials.value);
    // A 302 is not followed but comes back as it is, and the check of the status below turns it
    // down.
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
    const bool hasBody = verb != "GET";
    if (hasBody) request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json");
    const Transfer transfer(network, request, verb, hasBody ? std::optional(std::move(body)) : std::nullopt);
    TaskBag limit;
    GiveUp(transfer.finished).Detach(limit);
    co_await transfer.finished;

    const int status = transfer.Status();
    // Has to come before the look at error(), since Qt reports such a status as an error too, and
    // the server's message would be lost.
    if (status >= 400) Refuse(status, transfer.reply->readAll());
    if (transfer.reply->error() != QNetworkReply::NoError)
        throw ConnectionError(transfer.reply->errorString().toStdString());
    // Somebody else has answered, such as the login page of a hotel's network.
    if (status < 200 || status >= 300)
        throw ConnectionError("the answer leads elsewhere, with status " + std::to_string(status));
    co_return transfer.reply->readAll();
}
