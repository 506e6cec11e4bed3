// One exchange over HTTP: what is asked for, and what came of it.
#pragma once

#include "ordered_map.h"

#include <QByteArray>
#include <QString>
#include <optional>
#include <stdexcept>

using HttpHeaders = OrderedMap<QString, QString>;
// The names and values behind the question mark, in their order.
using HttpQuery = std::vector<std::pair<QString, QString>>;

struct HttpRequest {
    enum class Result { InProgress, Success, ConnectionError, ProtocolError, DataProcessingError, Cancelled, Timeout };

    QByteArray Method;
    QString Url;
    std::optional<QByteArray> Body = {};
    bool KeepsResponse = true;
    bool SendsToken = true;  // the "Authorization" header, which is for our own servers only
    HttpHeaders Headers = {};

    Result Outcome = Result::InProgress;
    qint64 ResponseCode = 0;  // 0 when no response came
    QString Error = {};       // empty on success
    std::optional<QByteArray> Text = {};
    HttpHeaders ResponseHeaders = {};
};

// The exchange ended without the reply that was asked for: no connection, or a status of 400 and above.
class WebRequestFailedException : public std::runtime_error {
public:
    explicit WebRequestFailedException(std::shared_ptr<const HttpRequest> request);

    std::shared_ptr<const HttpRequest> Request;
    HttpRequest::Result Result;
    QString Error;
    QByteArray Text;  // the response's body
    qint64 ResponseCode;
    HttpHeaders ResponseHeaders;
};

// An exchange failed, for whoever shows it. A reply that can't be read has no request.
struct WebRequestError {
    std::shared_ptr<const HttpRequest> req;
    QString reason;
    HttpRequest::Result result = HttpRequest::Result::InProgress;
};
