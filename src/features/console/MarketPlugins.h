// The transfer market without its waits.
#pragma once

#include "TSIngameDebugConsole.h"
#include "core/IIDCPlugin.h"
#include "market/AuctionState.h"
#include "market/BuyNowState.h"
#include "market/IAuctionsRepository.h"
#include "market/IBuyNowRepository.h"
#include "market/IScoutingRepository.h"
#include "market/ISpotlightRepository.h"
#include "user/UserState.h"

class AuctionsPlugin : public IIDCPlugin, public TaskOwner {
public:
    static constexpr char key[] = "AuctionsPlugin";
    AuctionsPlugin(IAuctionsRepository& auctions, AuctionState& state, const UserState& user)
        : auctions(auctions), state(state), user(user) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    Task<> ClaimAll();
    Task<> ClaimCreated();  // what the player has sold, or nobody wanted
    Task<> ClaimBids();     // whom he has won
    std::vector<QString> Claimable(bool created) const;

    IAuctionsRepository& auctions;
    AuctionState& state;
    const UserState& user;
};

class BuyNowPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "BuyNowPlugin";
    BuyNowPlugin(IBuyNowRepository& buyNow, ISpotlightRepository& spotlight, BuyNowState& state)
        : buyNow(buyNow), spotlight(spotlight), state(state) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    IBuyNowRepository& buyNow;
    ISpotlightRepository& spotlight;
    BuyNowState& state;
};

class ScoutingPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "ScoutingPlugin";
    explicit ScoutingPlugin(IScoutingRepository& scouting) : scouting(scouting) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    IScoutingRepository& scouting;
};
