/*
 * Keeps the state's auctions in step with the server and carries out the player's bids, claims,
 * cancellations and relistings. Lists and followed auctions come in through Take, streamed bids
 * through BidReceived, and both end in the mapper; a tick looks for auctions that have run out.
 * Since an answer may be lost, a failed request is judged by a fresh look at the server's data
 * before the error is passed on. The sets underWay and ending hold the ids being worked on, so
 * that the same auction isn't handled twice at once.
 */
#include "market/AuctionsRepository.h"

#include "LostAnswer.h"
#include "Replies.h"
#include "helpers/HelperNumbers.h"

using GWDConstants::CurrencyType;
using HelperInt::Narrow;

static constexpr int outbid = 202;  // the server's word for it

// The server tells both with the player, and each has its readers.
static void SetOnSale(Player& player, bool isOnSale) {
    player.ListedAuction = isOnSale;
    player.Status = isOnSale ? PlayerAvailability::TransferListed : PlayerAvailability::Active;
}

// The three subscriptions capture this, and the one for notifications also holds settings by
// reference, so settings must outlive it. Streamed bids, notices and ticks thus reach the
// repository without a call from outside.
AuctionsRepository::AuctionsRepository(IAuctionService& service, AuctionState& state, const UserState& user,
                                       const PlayerState& playerState, const Neighbours& neighbours,
                                       const Channels& channels, PackOffers& offers, EventBuffer& events,
                                       VibrationService& vibration, const ApplicationSettingsState& settings,
                                       IAnalyticsHandler& analytics, ILocalizer& texts, MainLoop& loop,
                                       const Clock& clock)
    : Payer(offers),
      service(service),
      state(state),
      user(user),
      playerState(playerState),
      neighbours(neighbours),
      channels(channels),
      events(events),
      vibration(vibration),
      analytics(analytics),
      texts(texts),
      loop(loop),
      clock(clock),
      mapper(state, user),
      stream(channels.streams.Subscribe([this](const StreamEvent& event) {
          // State is JSON text, parsed for auction events alone, as the others needn't have this
          // shape.
          if (event.IsAuctionEvent()) BidReceived(FromJsonText<StreamType::StreamAuctionData>(event.State.toUtf8()));
      })),
      hearing(channels.notifications.Subscribe([this, &settings](const auto& told) {
          // Whom the club has sold is gone, also while the money waits for its manager.
          if (told.Code == int(AMMessageCategory::PlayerSoldAuction)) ReloadSquad().Detach();
          if (told.Code != outbid) return;
          // this-> is needed because the constructor's parameter hides the member. The setting is
          // read at each notice, so a change to it counts from the next one.
          this->vibration.CanVibrate = settings.GetData().GlobalAuctionVibrationsEnabled;
          this->vibration.Vibrate();
      })),
      ticking(channels.seconds.Subscribe([this](const auto&) { EndWhatIsOver(); })) {}

// Who no longer leads has his money back.
void AuctionsRepository::Take(const MetaGame::Auction& auction, const QString& listId) {
    // known is the same object that Populate changes, so asking before and after shows the
    // difference. If the player led at 500 and the answer holds another's bid of 550, led is true
    // and leads() is false, and the wallet is loaded. An auction new to the state has no listing
    // yet and loads nothing.
    const auto known = state.GetListingByID(auction.Id);
    const auto leads = [&] { return known && known->IsUserHighestBidder(user.GetUserId()); };
    const bool led = leads();
    mapper.Populate(auction, listId);
    if (led && !leads()) neighbours.economy.RefreshWallet().Detach();
}

// What is over for the player leaves the state, whichever list it came from. What ends next stands first, also when it
// came last.
void AuctionsRepository::PopulateAuctionsInState(const MetaGame::Auctions& auctions, const char* listId) {
    for (const auto& auction : auctions.List) Take(auction, listId);
    auto& all = state.GetData().AllAuctions;
    // A listing whose RewardPlayerInstanceId isn't above 0 goes too, whether it is done or not.
    for (const auto& listing : all.Values())
        if (listing->IsDone() || listing->RewardPlayerInstanceId <= 0) all.Remove(listing->ListingID);
    auto sorted = all.Values();
    // Stable, so auctions with the same end keep their order. Ends of 300, 100 and 200 become 100,
    // 200 and 300, and the map is then refilled in that order within a single Edit.
    std::ranges::stable_sort(sorted, {}, [](const auto& listing) { return listing->EndTimeSec.Get(); });
    all.Edit([&](auto& map) {
        map.clear();
        for (const auto& listing : sorted) map.Set(listing->ListingID, listing);
    });
    state.UpdateAuctionsCount();
}

void AuctionsRepository::Remove(const QString& id) {
    if (state.GetData().AllAuctions.Remove(id)) state.UpdateAuctionsCount();
}

// Runs at each tick. An EndTimeSec of 0 is passed over; without that check it would lie in 1970
// and count as over.
void AuctionsRepository::EndWhatIsOver() {
    for (const auto& listing : state.GetData().AllAuctions.Values())
        if (!listing->HasEnded && listing->EndTimeSec >= 1 && FromUnixSeconds(listing->EndTimeSec) <= clock.Now())
            End(listing).Detach();
}

// Who sells or has bid hears from the server how it ended: a bid at the last moment puts the end off.
Task<> AuctionsRepository::End(Listing listing) {
    // The ticks go on while this waits for the server, and may find the same listing still not
    // ended. IsFirst turns those later calls back.
    const Entered auction(ending, listing->ListingID);
    if (!auction.IsFirst()) co_return;
    listing->CanBid = listing->CanCancel = false;
    const QString id = user.GetUserId();
    // The server is asked until one minute past the end: with an end at 1000, a tick at 1059 asks,
    // and one at 1060 settles it here.
    const bool isAwaited = clock.Now() < FromUnixSeconds(listing->EndTimeSec) + std::chrono::minutes(1);
    if (listing->AuctionListID.Get() == AuctionState::ACTIVE || !isAwaited) {
        // Settled without the server: the seller and the highest bidder may claim, and for others
        // the auction is just over.
        listing->CanClaim = listing->IsUserSeller(id) || listing->IsUserHighestBidder(id);
        listing->HasEnded = true;
        co_return;
    }
    co_await LogFailure(FollowAsync({listing->ListingID}));
    // The auction goes on after all, or the request failed. The wait keeps the id entered, so the
    // next question comes at least two seconds later and not at the next tick.
    if (!listing->HasEnded) co_await loop.Delay(std::chrono::seconds(2));
}

Task<> AuctionsRepository::ListAsync(QString query, std::vector<QString> sortCriteria, int limit) {
    if (sortCriteria.empty()) sortCriteria = {"end_time"};
    PopulateAuctionsInState(co_await service.ListAsync(query, sortCriteria, limit), AuctionState::ACTIVE);
}

static std::vector<QString> IdsOf(const AuctionState::Listings& listings) {
    std::vector<QString> ids;
    for (const auto& listing : listings) ids.push_back(listing->ListingID);
    return ids;
}

Task<> AuctionsRepository::ListCreatedAsync(int limit) {
    co_await TakeOwn(co_await service.ListCreatedAsync(limit), AuctionState::CREATED);
}

Task<> AuctionsRepository::ListBidsAsync(int limit) {
    co_await TakeOwn(co_await service.ListBidsAsync(limit, ""), AuctionState::BID);
}

// What is over, and neither listed nor told to a follower, the server has forgotten: there is nothing left to claim.
Task<> AuctionsRepository::TakeOwn(MetaGame::Auctions listed, const char* listId) {
    PopulateAuctionsInState(listed, listId);
    // Asks about the whole list in the state, including listings that this answer lacks. If Follow
    // throws, the loop below isn't reached and nothing is dropped because of a bad line.
    auto told = (co_await Follow(IdsOf(state.OfList(listId)))).List;
    // Moves the entries out of listed, which is why PopulateAuctionsInState had to read them
    // first.
    std::ranges::move(listed.List, std::back_inserter(told));
    for (const auto& listing : state.OfList(listId)) {
        const QString id = listing->ListingID;
        const bool isOver = FromUnixSeconds(listing->EndTimeSec) <= clock.Now();
        if (isOver && !std::ranges::count(told, id, &MetaGame::Auction::Id)) Remove(id);
    }
}

Task<> AuctionsRepository::ListAllAsync() {
    std::exception_ptr failure;
    try {
        co_await ListAsync("active", {}, 10);
    } catch (...) {
        // Kept for the end: the player's own lists are to be loaded even if this one fails, and a
        // handler can't co_await.
        failure = std::current_exception();
    }
    co_await LogFailure(ListCreatedAsync(50));
    co_await LogFailure(ListBidsAsync(50));
    if (failure) std::rethrow_exception(failure);
}

Task<> AuctionsRepository::FollowAsync(std::vector<QString> ids) { return WithoutResult(Follow(std::move(ids))); }

Task<MetaGame::Auctions> AuctionsRepository::Follow(std::vector<QString> ids) {
    // An id is noted once, and before the request, so it stays noted if that fails.
    auto& followed = state.GetData().FollowedIds;
    for (const auto& id : ids)
        if (!std::ranges::count(followed, id)) followed.push_back(id);
    // What has happened since the list was read.
    const auto told = co_await service.FollowAsync(ids);
    // Auctions that the state doesn't know are left out. The listing's own AuctionListID is passed
    // back in, so following leaves it in its list unless the player turns out to have bid.
    for (const auto& auction : told.List)
        if (const auto listing = state.GetListingByID(auction.Id)) Take(auction, listing->AuctionListID);
    state.UpdateAuctionsCount();
    co_return told;
}

Task<> AuctionsRepository::BidAsync(QString auctionId) {
    const auto listing = state.GetListingByID(auctionId);
    // underWay is shared with claiming and relisting, so a second request for the same auction
    // ends here without a word.
    const Entered auction(underWay, auctionId);
    if (!listing || !auction.IsFirst()) co_return;
    QString complaint;
    try {
        // Copied now, because the stream may change listing->Version while Pay runs, and Bid
        // compares the two.
        const QString version = listing->Version;
        co_await Pay<void>([this, listing] { return Lacking(listing); },
                           [this, listing, version] { return Bid(listing, version); });
    } catch (const ServerError& refusal) {
        // A player who still lacks the money gets no complaint here, and nothing is loaded again.
        if (IsShortOfMoney(refusal)) co_return;
        // Bid throws this same message when it notices the change itself, so both cases lead to
        // one text.
        complaint = refusal.Message() == "auction version mismatch" ? "auctions-another-bid-placed-please-refresh"
                                                                    : "auctions-bid-failed";
    } catch (const std::exception&) {
        complaint = "auctions-bid-failed";
    }
    neighbours.economy.RefreshWallet().Detach();
    // Whether the bid worked or not, the server's view is fetched before the check of who leads.
    co_await LogFailure(FollowAsync({auctionId}));
    // A bid whose answer was lost stands all the same.
    if (!complaint.isEmpty() && !listing->IsUserHighestBidder(user.GetUserId())) co_return TellRefused(complaint);
    // Reached by a bid without complaint, and by one that seemed to fail but leads.
    analytics.LogEvent("auctionBid", "", EventParameters{{"playerId", QString::number(listing->PlayerId())}});
}

// At the price that he saw: others may bid while he buys a pack.
Task<> AuctionsRepository::Bid(Listing listing, QString version) {
    // Worked out afresh at each call, since loading the wallet may change the balance and a
    // streamed bid the price.
    const auto isShort = [&] {
        const auto price = PriceOf(*listing);
        return user.GetCurrencyAmount(price.currency) < price.amount;
    };
    // What the player is known to lack isn't asked for. His last bid may be on its way back to him.
    if (isShort()) co_await LogFailure(neighbours.economy.RefreshWallet());
    // Version before money: if another bid came in during the wait, the listing's prices are no
    // longer those that he saw, and a shortage would be measured against the wrong one.
    if (listing->Version.Get() != version) throw ServerError("auction version mismatch");
    if (isShort()) throw ServerError("insufficient currency");
    const auto changed =
        co_await service.BidAsync(listing->ListingID, version,
                                  {{"cash", listing->NextBidAmountCash}, {"credits", listing->NextBidAmountCredits}});
    // The stream may have told of this bid already, and of the answer to it.
    if (listing->Version.Get() == version)
        mapper.Populate(changed, AuctionState::BID);
    else
        listing->AuctionListID = QString(AuctionState::BID);
    state.UpdateAuctionsCount();
}

Task<Price> AuctionsRepository::Lacking(Listing listing) { co_return PriceOf(*listing); }

// Credits come first; what the server doesn't price stands in no bid's way.
Price AuctionsRepository::PriceOf(const AuctionListing& listing) const {
    // With credits at 100 and 40 in hand this gives the 100 credits, which he lacks. With 100 in
    // hand and cash at 500 it gives the cash, so that a shortage there shows next. Cash at -1
    // gives credits, and if these are -1 too, even a balance of 0 isn't below them.
    const Price credits{CurrencyType::credits, Narrow(listing.NextBidAmountCredits)};
    const Price cash{CurrencyType::cash, Narrow(listing.NextBidAmountCash)};
    return user.GetCurrencyAmount(credits.currency) < credits.amount || cash.amount < 0 ? credits : cash;
}

void AuctionsRepository::BidReceived(const StreamType::StreamAuctionData& streamAuctionData) {
    if (streamAuctionData.Id.isEmpty()) return;
    // Comes before Publish so that listeners find the listing changed. If Apply throws, nothing is
    // published.
    mapper.Apply(streamAuctionData);
    channels.bidReceived.Publish({streamAuctionData.Id});
    // Whoever is outbid has his money back.
    const auto listing = state.GetListingByID(streamAuctionData.Id);
    if (listing && listing->AuctionListID.Get() == AuctionState::BID) neighbours.economy.RefreshWallet().Detach();
}

// Whoever asks again after a lost answer is refused what he has already: the server's list tells whether it is done.
Task<> AuctionsRepository::Ensure(std::function<Task<>()> send, Task<> (AuctionsRepository::*list)(int),
                                  std::function<bool()> isDone) {
    std::exception_ptr failure;
    try {
        co_return co_await EvenIfLost<void>(std::move(send));
    } catch (const std::exception&) {
        failure = std::current_exception();
    }
    // Brings the state up to date, which isDone then looks at. A failure of the list is just
    // logged; if the thing isn't done, the caller gets the error of the request itself.
    co_await LogFailure((this->*list)(50));
    if (!isDone()) std::rethrow_exception(failure);
}

// An auction leaves the state once there is nothing left to do about it.
Task<> AuctionsRepository::Close(QString id, Task<MetaGame::AuctionResult> (IAuctionService::*how)(QString),
                                 Task<> (AuctionsRepository::*list)(int)) {
    // Holding the listing keeps isDone usable after the list request has dropped it from the
    // state. For an id that the state doesn't know, isDone is false and the error goes through.
    const auto listing = state.GetListingByID(id);
    // What others have won is over as well.
    const auto isDone = [listing, own = user.GetUserId()] {
        return listing && listing->IsDone() && (listing->IsUserSeller(own) || listing->IsUserHighestBidder(own));
    };
    co_await Ensure([this, id, how] { return WithoutResult((service.*how)(id)); }, list, isDone);
    // Skipped if Ensure throws, so the listing isn't removed here and the request can be made
    // again.
    Remove(id);
}

Task<> AuctionsRepository::CancelAsync(QString auctionId) {
    // Fetched before Close, which takes the listing out of the state; the player's id is still
    // read from it afterwards.
    const auto listing = state.GetListingByID(auctionId);
    co_await Close(auctionId, &IAuctionService::CancelAsync, &AuctionsRepository::ListCreatedAsync);
    const auto player = listing ? playerState.GetPlayerByID(listing->PlayerId()) : nullptr;
    if (player) SetOnSale(*player, false);
}

Task<> AuctionsRepository::ClaimBidAsync(QString auctionId) {
    const Entered auction(underWay, auctionId);
    if (!auction.IsFirst()) co_return;
    const auto listing = state.GetListingByID(auctionId);
    co_await Close(auctionId, &IAuctionService::ClaimBidAsync, &AuctionsRepository::ListBidsAsync);
    // Without a listing there is no player id and so no reward to show, but the squad is loaded
    // all the same.
    if (listing) {
        const int playerId = listing->PlayerId();
        channels.rewardsClaimed.Publish({RewardsModalParams::ForPlayer(playerId)});
        if (const auto player = playerState.GetPlayerByID(playerId)) SetOnSale(*player, false);
    }
    co_await ReloadSquad();
}

// After a claim, which a failure here doesn't undo.
Task<> AuctionsRepository::ReloadSquad() {
    // Runs on by itself, while the caller waits for the club's list alone.
    neighbours.players.GetClubsPlayers(user.GetUserId()).Detach();
    co_await LogFailure(neighbours.clubs.GetClubsPlayers(user.GetUserId()));
}

Task<> AuctionsRepository::ClaimCreatedAsync(QString auctionId) {
    const Entered auction(underWay, auctionId);
    if (!auction.IsFirst()) co_return;
    const auto listing = state.GetListingByID(auctionId);
    co_await Close(auctionId, &IAuctionService::ClaimCreatedAsync, &AuctionsRepository::ListCreatedAsync);
    if (!listing) co_return;
    neighbours.economy.RefreshWallet().Detach();
    const auto player = co_await neighbours.players.FindPlayer(listing->PlayerId());
    if (player) SetOnSale(*player, false);
    const auto highest = listing->CurrentBid.Get();
    // With bids, the seller is shown the cash of the highest one. Without, an inbox message says
    // that the player has been recalled, provided that he was found.
    if (listing->HasBids() && highest)
        channels.rewardsClaimed.Publish(
            {RewardsModalParams::ForCurrency(Narrow(highest->BidAmountCash), CurrencyType::cash)});
    else if (player)
        Tell("player-recalled", "player-has-been-recalled", *player);
    co_await ReloadSquad();
}

Task<> AuctionsRepository::RelistAsync(QString auctionId) {
    const Entered auction(underWay, auctionId);
    if (!auction.IsFirst()) co_return;
    const auto listing = state.GetListingByID(auctionId);
    // The listing and the player are checked before Close, because afterwards the old auction is
    // gone and the new one couldn't be made without them.
    if (!listing) throw std::runtime_error("the auction isn't in the state");
    const auto player = co_await neighbours.players.FindPlayer(listing->PlayerId());
    if (!player) throw std::runtime_error("the player of the auction isn't known");
    // The old auction is closed by the seller's claim, not by a cancellation. If that throws, no
    // new one is created.
    co_await Close(auctionId, &IAuctionService::ClaimCreatedAsync, &AuctionsRepository::ListCreatedAsync);
    // Off sale in between: should RpcCreate throw, the player stays marked as not listed, since
    // his old auction is closed.
    SetOnSale(*player, false);
    // Nine tenths of the value, rounded down: 1005 gives 904.5 and starts at 904.
    const int startingValue = HelperFloats::FloorToInt(static_cast<float>(player->Value) * 0.9f);
    co_await RpcCreate(listing->PlayerId(), startingValue, "short");
    SetOnSale(*player, true);
    Tell("player-relisted", "player-has-been-relisted", *player);
    neighbours.economy.RefreshWallet().Detach();
}

void AuctionsRepository::Tell(const QString& titleKey, const QString& textKey, const Player& player) {
    // The message is made in the game, with the player's surname in the text and the game's clock
    // for its time.
    neighbours.inbox.ConstructMessage({.title = texts.LocalizeAsync(titleKey),
                                       .description = texts.LocalizeAsync(textKey, "playerName", player.Surname.Get()),
                                       .creationTime = clock.Now()});
}

Task<> AuctionsRepository::RpcCreate(int playerId, int auctionStartingValue, QString templateId) {
    const ServerTypes::ListPlayerPayload wanted{templateId, playerId, auctionStartingValue};
    // Shows that a request whose answer was lost went through: a created auction for this player
    // hasn't ended. Ended ones don't count, or relisting could take the old auction for the new.
    const auto isOnSale = [this, playerId] {
        return std::ranges::any_of(state.GetCreatedAuctions(), [playerId](const auto& listing) {
            return !listing->HasEnded && listing->PlayerId() == playerId;
        });
    };
    co_await Ensure([this, wanted] { return service.RpcCreate(wanted); }, &AuctionsRepository::ListCreatedAsync,
                    isOnSale);
    // The auction exists by now, so a failure to reload is logged and not passed on.
    co_await LogFailure(neighbours.inventory.Refresh());
    co_await LogFailure(ListCreatedAsync(50));  // a bid on it may come at any time
}

Task<std::optional<MetaGame::Auction>> AuctionsRepository::CreateAsync(QString templateId, QString conditionId,
                                                                       std::vector<QString> instanceIds,
                                                                       qint64 startTime) {
    auto created = co_await service.CreateAsync(templateId, conditionId, instanceIds, startTime);
    // The list id is given because the mapper refuses a new listing without one. With no auction
    // in the answer the state stays as it is.
    if (created) mapper.Populate(*created, AuctionState::CREATED);
    co_return created;
}

// Stopping the interval alone would leave the time event "vibrate-start" registered, so that is
// removed as well.
void AuctionsRepository::CancelAllVibrations() {
    vibration.StopInterval();
    events.RemoveTimeEventWithID("vibrate-start");
}
