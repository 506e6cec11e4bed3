/*
 * Fetches one file per call through a Transfer, which lives in the coroutine and aborts the reply
 * when that ends, be it by a result, an exception or its own end.
 */
#include "Downloads.h"

#include "Transfer.h"

#include <QUrl>

namespace {

constexpr int patience = 30000;  // milliseconds without a byte

std::runtime_error Failure(const QString& address, const QString& why) {
    return std::runtime_error((address + " " + why).toStdString());
}

}  // namespace

Task<QByteArray> Downloads::Get(QString address, qint64 largest) {
    // An address with a server of its own stays as it is, and "/a.png" gets the game server's.
    QNetworkRequest request{server.address.resolved(QUrl(address))};
    // Addresses come from other players, too: none may lead to the files of this device.
    if (!request.url().scheme().startsWith("http")) throw Failure(address, "is no web address");
    request.setTransferTimeout(patience);
    const Transfer transfer(network, request);
    const auto limit = [end = transfer.finished, address, largest](qint64 done, qint64 total) {
        // The total is -1 while the length is unknown, so the bytes received count too. A file
        // announced with 9437184 bytes fails against 8388608 at the first report.
        if (std::max(done, total) <= largest) return;
        end.Fail(std::make_exception_ptr(Failure(address, QString("is larger than %1 MB").arg(largest >> 20))));
    };
    QObject::connect(transfer.reply, &QNetworkReply::downloadProgress, transfer.reply, limit, Qt::QueuedConnection);
    co_await transfer.finished;
    // The transfer counts as finished after a network error as well, so the reply has to be asked.
    if (transfer.reply->error() != QNetworkReply::NoError)
        throw Failure(address, "can't be fetched: " + transfer.reply->errorString());
    co_return transfer.reply->readAll();
}
