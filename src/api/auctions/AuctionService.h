// The auctions between managers.
#pragma once

#include "IRPCService.h"
#include "MetaGameSystems.h"
#include "ServerMarket.h"

class IAuctionService {
public:
    virtual ~IAuctionService() = default;

    Events<IAuctionsSystem&> OnAuctionsSystemChanged;

    virtual Task<> RpcCreate(ServerTypes::ListPlayerPayload payload) = 0;  // puts a player of the squad up for sale

    // Each makes sure first that the auctions are there and that the socket is open.
    virtual Task<> RefreshAsync() = 0;
    virtual Task<MetaGame::Auctions> ListAsync(QString query, std::vector<QString> sortCriteria, int limit) = 0;
    virtual Task<MetaGame::Auctions> ListCreatedAsync(int limit) = 0;
    virtual Task<MetaGame::Auctions> ListBidsAsync(int limit, QString cursor) = 0;
    // None when the server refuses.
    virtual Task<std::optional<MetaGame::Auction>> CreateAsync(QString templateId, QString conditionId,
                                                               std::vector<QString> instanceIds, qint64 startTime) = 0;
    virtual Task<MetaGame::AuctionResult> CancelAsync(QString auctionId) = 0;
    virtual Task<MetaGame::AuctionResult> ClaimCreatedAsync(QString auctionId) = 0;
    virtual Task<MetaGame::AuctionResult> ClaimBidAsync(QString auctionId) = 0;
    // What the player's last ten auctions have brought, as far as they are over.
    virtual Task<> ClaimAllAsync() = 0;
    // Fails with "auction version mismatch" when another bid came first.
    virtual Task<MetaGame::Auction> BidAsync(QString auctionId, QString version,
                                             OrderedMap<QString, qint64> currencies) = 0;
    // From now on bids on these auctions are told over the socket, once there is a subscription.
    virtual Task<MetaGame::Auctions> FollowAsync(std::vector<QString> ids) = 0;
    virtual Task<> Subscribe() = 0;

    // The game server's own listings, beside the auctions above. It has no list of them to give.
    virtual Task<std::optional<OrderedMap<QString, ServerTypes::AuctionListing>>> GetUpdatedAuctionListings() = 0;
    virtual Task<> CreateListings(int count) = 0;
    virtual Task<> HandleAuctionExpires() = 0;
    virtual Task<> PlaceBid(QString listingId, qint64 bidAmount) = 0;
    virtual Task<> GetListing(QString listingId) = 0;
    virtual Task<> CheckRoomPresence() = 0;  // writes who is there to the log
};

class AuctionService : public IAuctionService, public TaskOwner {
public:
    AuctionService(IRPCService& rpc, IAuctionsSystem& auctions);

    Task<> RpcCreate(ServerTypes::ListPlayerPayload payload) override;
    Task<> RefreshAsync() override;
    Task<MetaGame::Auctions> ListAsync(QString query, std::vector<QString> sortCriteria, int limit) override;
    Task<MetaGame::Auctions> ListCreatedAsync(int limit) override;
    Task<MetaGame::Auctions> ListBidsAsync(int limit, QString cursor) override;
    Task<std::optional<MetaGame::Auction>> CreateAsync(QString templateId, QString conditionId,
                                                       std::vector<QString> instanceIds, qint64 startTime) override;
    Task<MetaGame::AuctionResult> CancelAsync(QString auctionId) override;
    Task<MetaGame::AuctionResult> ClaimCreatedAsync(QString auctionId) override;
    Task<MetaGame::AuctionResult> ClaimBidAsync(QString auctionId) override;
    Task<> ClaimAllAsync() override;
    Task<MetaGame::Auction> BidAsync(QString auctionId, QString version,
                                     OrderedMap<QString, qint64> currencies) override;
    Task<MetaGame::Auctions> FollowAsync(std::vector<QString> ids) override;
    Task<> Subscribe() override;
    Task<std::optional<OrderedMap<QString, ServerTypes::AuctionListing>>> GetUpdatedAuctionListings() override;
    Task<> CreateListings(int count) override;
    Task<> HandleAuctionExpires() override;
    Task<> PlaceBid(QString listingId, qint64 bidAmount) override;
    Task<> GetListing(QString listingId) override;
    Task<> CheckRoomPresence() override;

private:
    Task<> Init();
    std::shared_ptr<IGameServerSocket> Socket() const;

    IRPCService& rpc;
    IAuctionsSystem& auctions;
    bool subscribed = false;
    Subscriptions subscriptions;
};
