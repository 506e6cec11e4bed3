// The game with a founded club, and players' profiles to open.
#pragma once

#include "../cards/CardsAtHand.h"
#include "market/AuctionState.h"
#include "market/BuyNowState.h"
#include "market/IAuctionsRepository.h"
#include "market/IBuyNowRepository.h"
#include "parameters/SquadParams.h"

using UIConstants::ModalViewID;
using UIConstants::TabViewID;

class ProfileAtHand : public CardsAtHand {
public:
    ProfileAtHand() { server.SetSpeed(0); }

    void Profile(std::any data) { navigator.ShowModal(ModalViewID::PlayerProfileModal, std::move(data)).Detach(); }
    // With the tab that it opens.
    bool Opens(std::any data, TabViewID tab) {
        Profile(std::move(data));
        return Shows(tab);
    }
    bool Shows(TabViewID tab) {
        // Showing the modal is detached, so Profile may return before anything is there. Both
        // conditions count: the right tab on top may still be loading.
        return WaitUntil(loop, [&] { return navigator.GetTopTabID() == tab && !navigator.IsLoadingTab(); });
    }
    void Close() {
        navigator.CloseAllModals();
        WaitUntil(loop, [this] { return navigator.GetModalCount() == 0; });
    }
    // Somebody of a club that the computer runs.
    int Stranger() {
        int id = 0;
        server.Change([&](World& world) {
            // "WHERE club" also leaves out players whose club is null or zero. At least one row
            // must match for value(), and without an ORDER BY no test may count on a certain
            // player.
            id = world.db
                     .Value<int>(
                         "SELECT id FROM players WHERE club AND club NOT IN (SELECT number FROM managed) AND NOT "
                         "on_sale")
                     .value();
        });
        return id;
    }
    std::shared_ptr<AuctionListing> Auction() {
        // The list has to arrive first, because the listing is then read from AuctionState; back()
        // needs at least one there.
        Await(loop, Get<IAuctionsRepository>().ListAsync("active", {}, 10));
        return Get<AuctionState>().GetActiveAuctions().back();
    }
    // Lets the rivals think for a while.
    void Pass(int seconds) {
        Moment now{};
        // Copies the time out first and sets the clock after the change: Pass(30) puts it thirty
        // seconds past world.now.
        server.Change([&](World& world) { now = world.now; });
        server.SetClock(now + std::chrono::seconds(seconds));
    }
};
