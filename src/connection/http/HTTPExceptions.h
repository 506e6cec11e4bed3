// What the game's REST API can answer instead of a result.
#pragma once

#include "ServerResponse.h"

// The base of them all, for callers to whom the kind doesn't matter.
struct HTTPException : std::runtime_error {
    explicit HTTPException(const QString& message) : std::runtime_error(message.toStdString()) {}
};

// Something in the request is not as it must be.
class InvalidRequestException : public HTTPException {
public:
    using Response = ServerResponse<std::vector<ValidationError>>;
    using Errors = OrderedMap<QString, QStringList>;
    explicit InvalidRequestException(const Response& response)
        : InvalidRequestException(response, ErrorsOf(response)) {}

    Response serverResponse;
    Errors validationErrors;  // each property with what is wrong with it

private:
    InvalidRequestException(const Response& response, const Errors& errors);
    static Errors ErrorsOf(const Response& response);
};

struct NotFoundException : HTTPException {
    using Response = ServerResponse<NotFoundError>;
    explicit NotFoundException(const Response& response);
    Response serverResponse;
};

struct UnauthorisedException : HTTPException {
    explicit UnauthorisedException(const QString& url) : HTTPException("Request was not authorised - " + url) {}
};
struct ForbiddenException : HTTPException {
    explicit ForbiddenException(const QString& url) : HTTPException("Request was forbidden - " + url) {}
};
struct RateLimitException : HTTPException {
    explicit RateLimitException(const QString& url)
        : HTTPException("Too many requests sent to server, try again shortly - " + url) {}
};
struct InternalServerException : HTTPException {
    explicit InternalServerException(const QString& url) : HTTPException("Internal server error - " + url) {}
};
struct BadGatewayException : HTTPException {
    explicit BadGatewayException(const QString& url) : HTTPException("Server can not be reached - " + url) {}
};
