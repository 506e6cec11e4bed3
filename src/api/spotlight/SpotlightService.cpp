/*
 * Fetches the players on special offer and buys them, by remote call except for the full records,
 * which come over HTTP. GetPlayers and Buy first check their id and end with nothing, before any
 * request, when it is missing.
 */
#include "spotlight/SpotlightService.h"

#include "Replies.h"
#include "RestReplies.h"

using ServerTypes::HydratedQueryPlayer;
using ServerTypes::Player;
using ServerTypes::SpotlightCollection;

Task<std::optional<SpotlightCollection>> SpotlightService::GetPlayers(QString clubId) {
    if (IsMissing(clubId, "Club ID null.")) co_return std::nullopt;
    // The club's id only decides whether to ask and is not sent.
    co_return co_await Read<SpotlightCollection>(rpc.RpcAsync("rpc_get_user_spotlight"));
}

Task<std::vector<HydratedQueryPlayer>> SpotlightService::GetSpotlightPlayers(
    std::vector<ServerTypes::PlayerQueryParam> players) {
    const ServerTypes::PlayerQuery query{players};
    // Awaited here so that query lives in the coroutine until the reply is in.
    co_return co_await Needed(DataOf(http.Post<std::vector<HydratedQueryPlayer>>("/v2/templates/query", query)));
}

Task<std::optional<Player>> SpotlightService::Buy(QString listingId) {
    if (IsMissing(listingId, "Listing ID is invalid.")) co_return std::nullopt;
    co_return co_await ReadIfAny<Player>(
        rpc.RpcAsync("rpc_purchase_spotlight_player", Payload("listingId", listingId)));
}

Task<SpotlightCollection> SpotlightService::ResetSpotlight() {
    return Read<SpotlightCollection>(rpc.RpcAsync("debug_force_refresh_user_spotlight"));
}
