#include "MarketPlugins.h"

#include "clubs/ClubData.h"

void AuctionsPlugin::Register(TSIngameDebugConsole& console) {
    static constexpr char category[] = "Auction";
    console.AddButton("Refresh", [this] { auctions.RefreshAsync().Detach(); }, category);
    console.AddButton("ClaimAll", [this] { ClaimAll().Detach(); }, category);
    console.AddButton("ClaimCreated", [this] { ClaimCreated().Detach(); }, category);
    console.AddButton("ClaimActive", [this] { ClaimBids().Detach(); }, category);
    console.AddButton("ClaimBids", [this] { ClaimBids().Detach(); }, category);
}

Task<> AuctionsPlugin::ClaimAll() {
    co_await ClaimCreated();
    co_await ClaimBids();
}

// A claimed auction leaves the state, so they are counted first.
std::vector<QString> AuctionsPlugin::Claimable(bool created) const {
    std::vector<QString> ids;
    for (const auto& listing : state.GetData().AllAuctions.Values())
        if (listing->CanClaim && listing->IsUserSeller(user.GetUserId()) == created) ids.push_back(listing->ListingID);
    return ids;
}

static void Tell(const QString& id) { EngineLog.Debug("<color=lime>Claim " + id + "</color>"); }

Task<> AuctionsPlugin::ClaimCreated() {
    for (const QString& id : Claimable(true)) {
        Tell(id);
        co_await auctions.ClaimCreatedAsync(id);
    }
}

Task<> AuctionsPlugin::ClaimBids() {
    for (const QString& id : Claimable(false)) {
        Tell(id);
        co_await auctions.ClaimBidAsync(id);
    }
}

void BuyNowPlugin::Register(TSIngameDebugConsole& console) {
    static constexpr char category[] = "Transfers";
    console.AddButton("Generate BuyNow Listings", [this] { buyNow.ResetBuyNow().Detach(); }, category);
    console.AddButton("Clear BuyNow Listings", [this] { state.ClearListings(); }, category);
    console.AddButton("Clear Spotlight Listings", [this] { spotlight.ResetPlayers().Detach(); }, category);
}

void ScoutingPlugin::Register(TSIngameDebugConsole& console) {
    console.AddButton("Reset Scouting", [this] { scouting.ResetScouting().Detach(); }, "Scouting");
}
