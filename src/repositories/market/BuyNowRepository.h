// Brings the list of players at a fixed price into the state, and buys from it.
#pragma once

#include "buynow/BuyNowService.h"
#include "market/BuyNowState.h"
#include "market/IBuyNowRepository.h"
#include "market/Signings.h"
#include "objectives/IObjectivesRepository.h"
#include "players/PlayerState.h"

// Serves the fixed-price list out of BuyNowState: lookups read what is held there and send no
// request, while GetPlayers and ResetBuyNow ask the server and refill it. A lookup made before the
// first load therefore sees just what the state starts with.
class BuyNowRepository : public IBuyNowRepository, public TaskOwner {
public:
    BuyNowRepository(IBuyNowService& service, BuyNowState& state, PlayerState& playerState, IPlayerRepository& players,
                     Signings& signings, IObjectivesRepository& objectives, IEconomyRepository& economy,
                     const UserState& user)
        : service(service),
          state(state),
          playerState(playerState),
          players(players),
          signings(signings),
          objectives(objectives),
          economy(economy),
          user(user) {}

    Task<std::shared_ptr<Player>> BuyPlayer(QString listingID, int creditsCost, int cashCost) override;
    std::shared_ptr<BuyNowListing> GetListingByID(const QString& id) override { return state.GetListingByID(id); }
    Listings GetListingsByClubID(const QString&) override { return state.GetData().Listings.list(); }
    Task<std::optional<Listings>> GetPlayers(QString clubId) override;
    Task<Listings> ResetBuyNow() override;

private:
    // The bare request, which gives the new player's id. Call it through Signings, which guards
    // against a second tap and sees to the money.
    Task<int> Send(QString listingID);
    Listings Fill(const ServerTypes::BuyNowCollection& collection);

    IBuyNowService& service;
    BuyNowState& state;
    PlayerState& playerState;
    IPlayerRepository& players;
    Signings& signings;
    IObjectivesRepository& objectives;
    IEconomyRepository& economy;
    // Gives the club id for loading the list again after a failed purchase.
    const UserState& user;
};
