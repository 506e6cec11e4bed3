#include "ServerLink.h"

#include "Wire.h"

#include <QNetworkReply>

using namespace std::chrono_literals;

namespace {

// A body that can be read only once. Qt sends a request again when the connection breaks before the reply, though the
// server may have done what it asked for: a purchase would be paid twice. Without a second body it can't.
class SingleBody : public QIODevice {
public:
    explicit SingleBody(QByteArray body) : body(std::move(body)) { open(ReadOnly | Unbuffered); }
    bool isSequential() const override { return true; }
    bool reset() override { return false; }
    qint64 bytesAvailable() const override { return body.size() - position; }

protected:
    qint64 readData(char* to, qint64 most) override {
        const qint64 count = std::min<qint64>(most, body.size() - position);
        std::copy_n(body.constData() + position, count, to);
        position += count;
        return count > 0 || most == 0 ? count : -1;
    }
    qint64 writeData(const char*, qint64) override { return -1; }

private:
    QByteArray body;
    qint64 position = 0;
};

// Ends the transfer with its waiter.
struct Transfer {
    explicit Transfer(QNetworkReply* reply) : reply(reply) {
        // Queued, so that the waiter never goes on inside the network's own work.
        QObject::connect(
            reply, &QNetworkReply::finished, reply, [end = finished] { end.Give(); }, Qt::QueuedConnection);
    }
    Transfer(const Transfer&) = delete;
    ~Transfer() {
        reply->abort();
        reply->deleteLater();
    }
    QNetworkReply* const reply;
    const Answer<> finished;
};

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
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
    SingleBody* single = nullptr;
    if (verb != "GET") {
        request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json");
        request.setHeader(QNetworkRequest::ContentLengthHeader, body.size());
        request.setAttribute(QNetworkRequest::DoNotBufferUploadDataAttribute, true);
        single = new SingleBody(std::move(body));
    }
    const Transfer transfer(network.sendCustomRequest(request, verb, single));
    if (single) single->setParent(transfer.reply);
    TaskBag limit;
    GiveUp(transfer.finished).Detach(limit);
    co_await transfer.finished;

    const int status = transfer.reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    if (status >= 400) Refuse(status, transfer.reply->readAll());
    if (transfer.reply->error() != QNetworkReply::NoError)
        throw ConnectionError(transfer.reply->errorString().toStdString());
    co_return transfer.reply->readAll();
}
