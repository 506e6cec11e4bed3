// A REST API that notes what is sent, and answers as it is told.
#pragma once

#include "http/IHTTPService.h"
#include "testing.h"

class FakeRest : public IHTTPService {
public:
    QStringList sent;  // "GET /clubs/7/stats?seasonId=2"
    QByteArray reply = R"({"data":{}})";
    bool refuses = false;

private:
    Task<QByteArray> Send(QByteArray method, QString uri, HttpQuery query, QByteArray body) override {
        QStringList pairs;
        for (const auto& [key, value] : query) pairs += key + "=" + value;
        sent += (method + " " + uri + (pairs.isEmpty() ? "" : "?") + pairs.join('&') + " " + body).trimmed();
        if (refuses) throw ForbiddenException(uri);
        co_return reply;
    }
};
