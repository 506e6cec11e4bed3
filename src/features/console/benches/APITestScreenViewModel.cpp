/*
 * Sends test requests and gathers what the request hooks report in debugText. send picks one of
 * two coroutines: Echo goes straight through WebRequest, PostUser through the HTTP service, which
 * turns the reply into a typed user. Their replies go to the log.
 */
#include "APITestScreenViewModel.h"

#include "ServerUsers.h"
#include "log.h"

APITestScreenViewModel::APITestScreenViewModel(BaseScreenView& view, DebugSpawnBar& bar, IHTTPService& http,
                                               WebRequest& requests, WebRequestHooks& hooks,
                                               const GameServerSettings& server)
    : TestBenchViewModel(view, bar), http(http), requests(requests), server(server) {
    listening += hooks.OnLog.Subscribe([this](const QString& line) {
        Append(line);
        Log.Info("<color=blue>" + line + "</color>");
    });
    listening += hooks.OnError.Subscribe([this](auto&, const QString& reason, auto) { Append(reason); });
}

// Both coroutines are detached, so send returns to the view without waiting for the reply.
void APITestScreenViewModel::send(const QString& method) {
    (method == "POST" ? PostUser() : Echo(method.toLatin1())).Detach();
}

// Takes method by value, as the temporary made in send is gone by the time the request is
// answered.
Task<> APITestScreenViewModel::Echo(QByteArray method) {
    const QString address = server.address.toString() + "/echo?field=user&field=manager";
    const auto text = co_await requests.Send({.Method = method, .Url = address});
    Log.Info(text);
}

// The server expects more of a user, and says what.
Task<> APITestScreenViewModel::PostUser() {
    try {
        const auto reply = co_await http.Post<ServerTypes::HydratedUser>("/users", {{"authId", "hey"}});
        Log.Info(reply ? QString(ToJsonText(*reply)) : QString());
    } catch (const InvalidRequestException& refused) {
        QString text = "InvalidRequestException - Validation Errors:";
        // One line for each field, such as "name : too short,missing" for two errors.
        for (const auto& [field, errors] : refused.validationErrors) text += '\n' + field + " : " + errors.join(',');
        Append(text);
        Log.Info(text);
    }
}
