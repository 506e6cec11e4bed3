// A transfer over the network that ends with its object.
#pragma once

#include "task.h"

#include <QNetworkReply>

class Transfer {
public:
    // A request with a body is sent once, even if the connection breaks on the way: the server may have done already
    // what it asks for.
    Transfer(QNetworkAccessManager& network, const QNetworkRequest& request, const QByteArray& method = "GET",
             std::optional<QByteArray> body = {});
    Transfer(const Transfer&) = delete;
    ~Transfer();

    int Status() const { return reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt(); }

    QNetworkReply* const reply;
    const Answer<> finished;
};
