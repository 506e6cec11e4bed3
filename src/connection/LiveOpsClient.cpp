/*
 * Sends live-ops requests as JSON through the game server's client. Each call goes through Ask,
 * which adds the operation to the path and passes back the raw reply.
 */
#include "LiveOpsClient.h"

Task<QByteArray> LiveOpsClient::Ask(const char* operation, QByteArray request) {
    // Reads the session anew for each call, so a renewed one is used from the next call on.
    co_return co_await gameServer.Client().Post(gameServer.CurrentSession(), QString("/liveops/") + operation, request);
}

Task<> LiveOpsClient::Authenticate(OrderedMap<QString, QString> defaultProperties,
                                   OrderedMap<QString, QString> customProperties) {
    // The last value is recompute, which is left off here.
    co_await Ask("authenticate", ToJsonText(Wire::Properties{defaultProperties, customProperties, false}));
}

Task<std::vector<Wire::Flag>> LiveOpsClient::GetFlags(std::vector<QString> names) {
    co_return FromJsonText<Wire::Flags>(co_await Ask("flags", ToJsonText(Wire::FlagQuery{names}))).List;
}

Task<std::optional<Wire::Flag>> LiveOpsClient::GetFlag(QString name) {
    const auto flags = co_await GetFlags({name});
    // An empty list means that the server knows no such flag.
    if (flags.empty()) co_return std::nullopt;
    co_return flags.front();
}

Task<> LiveOpsClient::UpdateProperties(OrderedMap<QString, QString> defaultProperties,
                                       OrderedMap<QString, QString> customProperties, bool recompute) {
    co_await Ask("properties", ToJsonText(Wire::Properties{defaultProperties, customProperties, recompute}));
}
