/*
 * Gives the game two ways to deal in auctions: through IAuctionsSystem, and through remote calls
 * to the game server by name. The methods of the first kind pass through Init, so the system is
 * initialized and the connection asked for before they use it; the remote calls skip that. Live
 * news needs a socket as well, and the subscribed flag carries the subscription over to the next
 * one.
 */
#include "auctions/AuctionService.h"

#include "Replies.h"

using MetaGame::Auction;
using MetaGame::AuctionResult;
using MetaGame::Auctions;

AuctionService::AuctionService(IRPCService& rpc, IAuctionsSystem& auctions) : rpc(rpc), auctions(auctions) {
    subscriptions += auctions.Changed.Subscribe([this] { OnAuctionsSystemChanged.Raise(this->auctions); });
    // A subscription belongs to one socket, so it is made again on the new one. Before the first
    // successful Subscribe there is nothing to renew.
    subscriptions += rpc.SocketReplaced.Subscribe([this] {
        if (subscribed) Subscribe().Detach();
    });
}

Task<> AuctionService::Init() {
    if (!auctions.IsInitialized()) co_await auctions.Initialize();
    co_await rpc.Connect();
}

std::shared_ptr<IGameServerSocket> AuctionService::Socket() const {
    const auto socket = rpc.GetSocket();
    // Connecting first is no guarantee: the socket can be gone by the time it is fetched, and then
    // the caller gets an error instead of a null pointer.
    if (!socket) throw std::runtime_error("the socket is closed");
    return socket;
}

Task<> AuctionService::RpcCreate(ServerTypes::ListPlayerPayload payload) {
    // Read turns a lost connection into a failure. WithoutResult alone would drop the empty reply,
    // and the sale would look done.
    return WithoutResult(Read<QByteArray>(rpc.RpcAsync("list_player_for_auction", ToJsonText(payload))));
}

Task<> AuctionService::RefreshAsync() {
    co_await Init();
    co_await auctions.Refresh();
}

Task<Auctions> AuctionService::ListAsync(QString query, std::vector<QString> sortCriteria, int limit) {
    co_await Init();
    co_return co_await auctions.List(query, sortCriteria, limit, "");
}

Task<Auctions> AuctionService::ListCreatedAsync(int limit) {
    co_await Init();
    co_return co_await auctions.ListCreated(limit, "");
}

Task<Auctions> AuctionService::ListBidsAsync(int limit, QString cursor) {
    co_await Init();
    co_return co_await auctions.ListBids(limit, cursor);
}

Task<std::optional<Auction>> AuctionService::CreateAsync(QString templateId, QString conditionId,
                                                         std::vector<QString> instanceIds, qint64 startTime) {
    co_await Init();
    // Only a refusal by the server becomes none. Init stands outside the try, so its failures
    // reach the caller, as do errors of other kinds from Create.
    try {
        co_return co_await auctions.Create(templateId, conditionId, instanceIds, startTime);
    } catch (const ServerError& error) {
        EngineLog.Error(error.Message());
    }
    co_return std::nullopt;
}

Task<AuctionResult> AuctionService::CancelAsync(QString auctionId) {
    co_await Init();
    co_return co_await auctions.Cancel(auctionId);
}

Task<AuctionResult> AuctionService::ClaimCreatedAsync(QString auctionId) {
    co_await Init();
    co_return co_await auctions.ClaimCreated(auctionId);
}

Task<AuctionResult> AuctionService::ClaimBidAsync(QString auctionId) {
    co_await Init();
    co_return co_await auctions.ClaimBid(auctionId);
}

Task<> AuctionService::ClaimAllAsync() {
    const auto created = co_await ListCreatedAsync(10);
    // One claim at a time, and a failure ends the loop: if the second and fifth auctions can be
    // claimed and the second claim fails, the fifth isn't tried.
    for (const auto& auction : created.List)
        if (auction.CanClaim) co_await ClaimCreatedAsync(auction.Id);
}

Task<Auction> AuctionService::BidAsync(QString auctionId, QString version, OrderedMap<QString, qint64> currencies) {
    // Init is inside the try here, so a failed connection is logged like a failed bid. Both are
    // thrown on, because the caller has to learn that the bid doesn't stand.
    try {
        co_await Init();
        co_return co_await auctions.Bid(auctionId, version, currencies);
    } catch (const std::exception& error) {
        Log.Error(error.what());
        throw;
    }
}

Task<Auctions> AuctionService::FollowAsync(std::vector<QString> ids) {
    co_await Subscribe();  // also on the socket that comes after this one
    co_return co_await auctions.Follow(Socket(), ids);
}

Task<> AuctionService::Subscribe() {
    co_await Init();
    auctions.Subscribe(Socket());
    // Set last, so a Subscribe that failed isn't repeated by itself when the socket is replaced.
    subscribed = true;
}

Task<std::optional<OrderedMap<QString, ServerTypes::AuctionListing>>> AuctionService::GetUpdatedAuctionListings() {
    EngineLog.Debug("<color=lime>GetUpdatedAuctionListings</color>");
    co_return std::nullopt;
}

Task<> AuctionService::CreateListings(int count) {
    // A count of 5 goes out as {"quantity":5}.
    return WithoutResult(rpc.SocketRpcAsync("rpc_create_num_system_listings", Payload("quantity", count)));
}

Task<> AuctionService::HandleAuctionExpires() {
    return WithoutResult(rpc.SocketRpcAsync("rpc_handle_auction_expiries"));
}

Task<> AuctionService::PlaceBid(QString listingId, qint64 bidAmount) {
    const ServerTypes::PlaceBidPayLoad bid{listingId, bidAmount};
    return WithoutResult(rpc.RpcAsync("rpc_place_bid", ToJsonText(bid)));
}

Task<> AuctionService::GetListing(QString listingId) {
    return WithoutResult(rpc.SocketRpcAsync("rpc_get_listing", Payload("listingId", listingId)));
}

Task<> AuctionService::CheckRoomPresence() {
    Log.Error(co_await Read<QByteArray>(rpc.SocketRpcAsync("rpc_get_auction_room_presences")));
}
