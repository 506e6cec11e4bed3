// Keeps the auctions that concern the player in the state, and buys and sells there. Bids of others are written into
// their listings as the server streams them, and so is the end of each when its time has come.
#pragma once

#include "analytics.h"
#include "auctions/AuctionService.h"
#include "clubs/IClubRepository.h"
#include "device/VibrationService.h"
#include "economy/IEconomyRepository.h"
#include "economy/IInventoryRepository.h"
#include "economy/Paying.h"
#include "inbox/AssistantManagerDataMapper.h"
#include "market/AuctionMessages.h"
#include "market/AuctionsDataMapper.h"
#include "market/EventBuffer.h"
#include "market/IAuctionsRepository.h"
#include "messages/MoneyMessages.h"
#include "messages/ServerMessages.h"
#include "messages/TickMessages.h"
#include "one_at_a_time.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerState.h"
#include "settings/ApplicationSettingsState.h"

// Declares the market between managers as one object that the service, the state and the message
// channels meet in. Refreshing, subscribing and claiming everything pass straight on to the
// service, while the other calls share the private helpers below. Between calls it remembers two
// sets of auction ids, so that work still waiting for the server can be told from work that is
// free to start. Service, state, neighbours and channels are held by reference and must outlive
// it.
class AuctionsRepository : public IAuctionsRepository, public Payer {
public:
    // The repositories around it, which bring up to date what an auction changes.
    struct Neighbours {
        IPlayerRepository& players;
        IInventoryRepository& inventory;
        IEconomyRepository& economy;
        IClubRepository& clubs;
        AssistantManagerDataMapper& inbox;
    };
    // What it hears, and what it tells.
    struct Channels {
        const Broker<StreamEvent>& streams;
        const Broker<NotificationMessage>& notifications;
        const Broker<TickSecondEvent>& seconds;
        const Broker<BidReceivedEvent>& bidReceived;
        const Broker<RewardsClaimedEvent>& rewardsClaimed;
    };
    AuctionsRepository(IAuctionService& service, AuctionState& state, const UserState& user,
                       const PlayerState& playerState, const Neighbours& neighbours, const Channels& channels,
                       PackOffers& offers, EventBuffer& events, VibrationService& vibration,
                       const ApplicationSettingsState& settings, IAnalyticsHandler& analytics, ILocalizer& texts,
                       MainLoop& loop, const Clock& clock);

    Task<> RpcCreate(int playerId, int auctionStartingValue, QString templateId) override;
    Task<> RefreshAsync() override { return service.RefreshAsync(); }
    Task<std::optional<MetaGame::Auction>> CreateAsync(QString templateId, QString conditionId,
                                                       std::vector<QString> instanceIds, qint64 startTime) override;
    Task<> ListAsync(QString query, std::vector<QString> sortCriteria, int limit) override;
    Task<> ListCreatedAsync(int limit) override;
    Task<> ListBidsAsync(int limit) override;
    Task<> ListAllAsync() override;
    Task<> CancelAsync(QString auctionId) override;
    Task<> ClaimBidAsync(QString auctionId) override;
    Task<> ClaimCreatedAsync(QString auctionId) override;
    Task<> RelistAsync(QString auctionId) override;
    Task<> BidAsync(QString auctionId) override;
    Task<> FollowAsync(std::vector<QString> ids) override;
    Task<> Subscribe() override { return service.Subscribe(); }
    void BidReceived(const StreamType::StreamAuctionData& streamAuctionData) override;

    // Returns nothing to wait for: the task is detached, so the caller can't learn here when the
    // claims are through or whether they failed. It isn't part of IAuctionsRepository, so a caller
    // needs this class itself.
    void ClaimAllAsync() { service.ClaimAllAsync().Detach(); }
    void CancelAllVibrations();

private:
    using Listing = std::shared_ptr<AuctionListing>;

    void Take(const MetaGame::Auction& auction, const QString& listId);
    void PopulateAuctionsInState(const MetaGame::Auctions& auctions, const char* listId);
    // The list id is a bare pointer, and a task that suspends keeps the pointer but not the text.
    // Pass a string literal or something else that lives as long as the task.
    Task<> TakeOwn(MetaGame::Auctions listed, const char* listId);
    Task<MetaGame::Auctions> Follow(std::vector<QString> ids);
    void Remove(const QString& id);
    void EndWhatIsOver();
    // The listing comes by value: the shared pointer keeps it alive while the task waits, even if
    // the state drops it meanwhile.
    Task<> End(Listing listing);
    Task<> Bid(Listing listing, QString version);
    // The list argument has to be a method that takes a limit alone, which ListCreatedAsync and
    // ListBidsAsync do. ListAsync, with its query and criteria, doesn't fit.
    Task<> Ensure(std::function<Task<>()> send, Task<> (AuctionsRepository::*list)(int), std::function<bool()> isDone);
    Task<> Close(QString id, Task<MetaGame::AuctionResult> (IAuctionService::*how)(QString),
                 Task<> (AuctionsRepository::*list)(int));
    Task<Price> Lacking(Listing listing);
    // Answers at once from the listing it is given, whereas Lacking is a task that has to be
    // awaited.
    Price PriceOf(const AuctionListing& listing) const;
    Task<> ReloadSquad();
    void Tell(const QString& titleKey, const QString& textKey, const Player& player);

    IAuctionService& service;
    AuctionState& state;
    const UserState& user;
    const PlayerState& playerState;
    // A reference to the struct, not a copy of it: a temporary passed to the constructor would be
    // gone before the first use. The same holds for the channels.
    const Neighbours& neighbours;
    const Channels& channels;
    EventBuffer& events;
    VibrationService& vibration;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
    AuctionsDataMapper mapper;
    std::set<QString> underWay;  // auctions that wait for the answer to a bid or a claim
    std::set<QString> ending;    // whose end the server has yet to confirm
    // Declared last and therefore destroyed first, while the mapper and the sets above still
    // exist.
    Subscription stream, hearing, ticking;
};
