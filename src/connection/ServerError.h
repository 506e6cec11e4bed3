// The game server's refusal of a call, told apart from every other failure.
#pragma once

#include "log.h"

#include <stdexcept>

// Callers compare the message with what the server says, so it reaches them unchanged.
class ServerError : public std::runtime_error {
public:
    explicit ServerError(const QString& message, qint64 statusCode = -1, int grpcStatusCode = -1,
                         std::exception_ptr inner = nullptr)
        : std::runtime_error(message.toStdString()),
          StatusCode(statusCode),
          GrpcStatusCode(grpcStatusCode),
          Inner(std::move(inner)) {}
    QString Message() const { return QString::fromUtf8(what()); }
    bool IsUnauthorized() const { return StatusCode == 401; }

    const qint64 StatusCode;   // of HTTP, -1 when there is none
    const int GrpcStatusCode;  // -1 when there is none
    const std::exception_ptr Inner;
};
