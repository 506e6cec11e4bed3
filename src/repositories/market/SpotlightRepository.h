// Brings the featured players into the state, and signs them.
#pragma once

#include "MetaGameSystems.h"
#include "market/ISpotlightRepository.h"
#include "market/Signings.h"
#include "market/SpotlightState.h"
#include "players/PlayerState.h"
#include "spotlight/SpotlightService.h"

// Keeps no listings itself: what it loads goes into SpotlightState, and the two getters that don't
// wait read from there. They therefore show the result of the last load that succeeded, and of
// purchases since.
class SpotlightRepository : public ISpotlightRepository, public TaskOwner {
public:
    SpotlightRepository(ISpotlightService& service, SpotlightState& state, PlayerState& players, Signings& signings,
                        IEconomySystem& economy, const UserState& user)
        : service(service), state(state), players(players), signings(signings), economy(economy), user(user) {}

    Task<std::shared_ptr<Player>> BuyPlayer(QString listingID, int creditCost) override;
    std::shared_ptr<SpotlightListing> GetListingByID(const QString& id) override { return state.GetListingByID(id); }
    // The club makes no difference here: the listings in the state are returned whole, whatever id
    // is passed.
    Listings GetListingsByClubID(const QString&) override { return state.GetData().Listings.list(); }
    Task<std::optional<Listings>> GetPlayers(QString clubId) override;
    Task<std::optional<Listings>> ResetPlayers() override;

private:
    Task<int> Send(QString listingID);
    Task<std::optional<Listings>> FillIfAny(Task<ServerTypes::SpotlightCollection> asked);
    // Takes the collection by value because the coroutine still reads it after waiting for the
    // players.
    Task<Listings> Fill(ServerTypes::SpotlightCollection collection);

    ISpotlightService& service;
    SpotlightState& state;
    PlayerState& players;
    Signings& signings;
    IEconomySystem& economy;
    const UserState& user;
};
