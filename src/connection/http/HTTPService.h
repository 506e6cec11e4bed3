#pragma once

#include "IHTTPService.h"
#include "WebRequest.h"

struct HTTPServiceSettings {
    QString baseURL;  // such as https://play.goalward.example/api
};

class HTTPService : public IHTTPService, public TaskOwner {
public:
    HTTPService(WebRequest& webRequest, const HTTPServiceSettings& settings)
        : webRequest(webRequest), baseURL(settings.baseURL) {}

protected:
    Task<QByteArray> Send(QByteArray method, QString uri, HttpQuery query, QByteArray body) override;

private:
    WebRequest& webRequest;
    const QString baseURL;
};
