// Sends requests, and shows what comes of them.
#pragma once

#include "DebugSpawnBar.h"
#include "GameServerSettings.h"
#include "http/IHTTPService.h"
#include "http/WebRequest.h"

class APITestScreenViewModel : public TestBenchViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, debugText)

public:
    APITestScreenViewModel(BaseScreenView& view, DebugSpawnBar& bar, IHTTPService& http, WebRequest& requests,
                           WebRequestHooks& hooks, const GameServerSettings& server);

    // "POST" offers a user, every other method is echoed.
    Q_INVOKABLE void send(const QString& method);

private:
    Task<> Echo(QByteArray method);
    Task<> PostUser();
    void Append(const QString& line) { debugText = debugText + line + "\n\n"; }

    IHTTPService& http;
    WebRequest& requests;
    const GameServerSettings& server;
    Subscriptions listening;
};
