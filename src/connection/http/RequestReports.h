// Tells of all requests over HTTP: the log has them, and whoever shows failures hears of each.
#pragma once

#include "WebRequest.h"
#include "log.h"

class RequestReports {
public:
    RequestReports(WebRequestHooks& hooks, const Broker<WebRequestError>& failed)
        : tracing(hooks.OnLog.Subscribe([](const QString& line) { Log.Debug(Beginning(line)); })),
          failing(hooks.OnError.Subscribe([&failed](const auto& request, const QString& reason, auto result) {
              // A newcomer has no club yet, and a session that is over is renewed: that troubles nobody.
              const bool isUsual = request && (request->ResponseCode == 401 || request->ResponseCode == 404);
              const QString text = request && request->Text ? reason + "\n" + Beginning(*request->Text) : reason;
              isUsual ? Log.Info(text) : Log.Error(text);
              failed.Publish({request, reason, result});
          })) {}

private:
    // A squad's reply alone would fill a page of the log.
    static QString Beginning(const QString& text) { return text.left(500); }

    Subscription tracing, failing;
};
