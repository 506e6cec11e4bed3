/*
 * Reads, buys from and renews the buy-now list, with one remote call for each.
 */
#include "buynow/BuyNowService.h"

#include "Replies.h"

using ServerTypes::BuyNowCollection;
using ServerTypes::PurchasedPlayer;

Task<std::optional<BuyNowCollection>> BuyNowService::GetPlayers(QString clubId) {
    if (IsMissing(clubId, "Club ID null.")) co_return std::nullopt;
    // The id isn't sent; it only decides whether to ask at all. Without a connection this fails,
    // whereas Buy gives nothing.
    co_return co_await Read<BuyNowCollection>(rpc.RpcAsync("rpc_get_buy_now_collection"));
}

Task<std::optional<PurchasedPlayer>> BuyNowService::Buy(QString listingId) {
    if (IsMissing(listingId, "Listing ID is invalid.")) co_return std::nullopt;
    co_return co_await ReadIfAny<PurchasedPlayer>(
        rpc.RpcAsync("rpc_purchase_buy_now_listing", Payload("listingId", listingId)));
}

Task<BuyNowCollection> BuyNowService::ResetBuyNow() {
    return Read<BuyNowCollection>(rpc.RpcAsync("rpc_reset_buy_now_collection"));
}
