/*
 * Fetches pages of data packs and uploads new ones over HTTP. Searching and plain listing differ
 * in path and search text but share one helper, which posts the query and gives nothing when the
 * web request fails. An upload goes to an address of its own, and its outcome shrinks to a yes or
 * no.
 */
#include "datapacks/DataPackService.h"

#include "core/GWDConstants.h"

using ServerTypes::DataPackMetaResponse;

Task<std::optional<DataPackMetaResponse>> DataPackService::SearchForDataPack(QString searchText, int paginationStart) {
    return List("v1/SearchDatapacks/", {{"search", ToJson(searchText)},
                                        {"orderby", "desc"},
                                        {"userid", ToJson(settings.userId)},
                                        {"limit", GWDConstants::DataPackFetchLimit},
                                        {"start", paginationStart}});
}

Task<std::optional<DataPackMetaResponse>> DataPackService::GetDataPack(int paginationStart) {
    return List("v1/RetrieveDatapackList/", {{"limit", GWDConstants::DataPackFetchLimit},
                                             {"orderby", "desc"},
                                             {"userid", ToJson(settings.userId)},
                                             {"start", paginationStart}});
}

// The service belongs to others: it never sees the player's token.
Task<std::optional<DataPackMetaResponse>> DataPackService::List(QString path, json::object query) {
    // Each step resolves against the one before: "/datapacks/" and then "v1/SearchDatapacks/" give
    // "/datapacks/v1/SearchDatapacks/" on the game server. Without its closing slash, the
    // service's last segment would be replaced. A service with a host of its own replaces the
    // server's.
    const QUrl address = server.address.resolved(settings.service).resolved(path);
    try {
        const auto page = co_await web.Send(
            {.Method = "POST", .Url = address.toString(), .Body = JsonText(query), .SendsToken = false});
        co_return web.DeserialiseResponse<DataPackMetaResponse>(page);
    } catch (const WebRequestFailedException&) {
        co_return std::nullopt;
    }
}

Task<bool> DataPackService::UploadDataPack(QString urlInput, QString nameInput) {
    const json::object pack{
        {"name", ToJson(nameInput)}, {"url", ToJson(urlInput)}, {"userId", ToJson(settings.userId)}};
    try {
        const auto reply = co_await web.Post(server.address.resolved(settings.upload).toString(), pack);
        // An answer alone isn't enough: a body whose Code is 400 still gives false.
        co_return FromJsonText<DataPackResponse>(reply).Code == 200;
    } catch (const WebRequestFailedException&) {
        co_return false;
    }
}
