#include "Transfer.h"

#include "main_loop.h"
#include "moment.h"

#include <QNetworkAccessManager>

namespace {

constexpr qint64 largestReply = 128 << 20;  // bytes; an endless one stops there until its time is up

// Qt sends a request again when the connection breaks before the reply, unless it can't read the body a second time.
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

// A connection that is kept may have died without a word, as while the computer slept: after a pause a new one is made.
// Leaving the old ones ends whatever is still on its way.
void LeaveOldConnections(QNetworkAccessManager& network) {
    static constexpr char lastUse[] = "lastUse";
    const Moment now = Clock().Now(), before = network.property(lastUse).value<Moment>();
    network.setProperty(lastUse, QVariant::fromValue(now));
    if (now - before < std::chrono::seconds(30)) return;
    if (std::ranges::none_of(network.findChildren<QNetworkReply*>(), &QNetworkReply::isRunning))
        network.clearConnectionCache();
}

QNetworkReply* Send(QNetworkAccessManager& network, QNetworkRequest request, const QByteArray& method,
                    std::optional<QByteArray> body) {
    LeaveOldConnections(network);
    if (!body) return network.sendCustomRequest(request, method);
    request.setHeader(QNetworkRequest::ContentLengthHeader, body->size());
    request.setAttribute(QNetworkRequest::DoNotBufferUploadDataAttribute, true);
    auto* single = new SingleBody(std::move(*body));
    auto* reply = network.sendCustomRequest(request, method, single);
    single->setParent(reply);
    return reply;
}

}  // namespace

Transfer::Transfer(QNetworkAccessManager& network, const QNetworkRequest& request, const QByteArray& method,
                   std::optional<QByteArray> body)
    : reply(Send(network, request, method, std::move(body))) {
    reply->setReadBufferSize(largestReply);
    // Queued, so that the waiter never goes on inside the network's own work.
    const auto end = [finished = finished] {
        DeleteWhatHasGone();
        finished.Give();
    };
    QObject::connect(reply, &QNetworkReply::finished, reply, end, Qt::QueuedConnection);
}

Transfer::~Transfer() {
    reply->abort();
    reply->deleteLater();
}
