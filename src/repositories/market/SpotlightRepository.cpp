/*
 * Turns the spotlight service's answers into listings, stores them in the shared state and carries
 * out the purchase of a listed player. Loading and resetting both go through FillIfAny, which
 * turns a failure into nullopt, and then Fill, which asks a second time for the players' data
 * before it touches the state. A purchase goes through Signings with Send as its request; if that
 * throws, the listings are loaded again and the caller gets null.
 */
#include "market/SpotlightRepository.h"

#include "RestReplies.h"
#include "players/PlayerConverter.h"

// He is no club's yet, and at his best.
static std::shared_ptr<Player> Featured(const ServerTypes::HydratedQueryPlayer& from) {
    auto player = std::make_shared<Player>();
    PlayerConverter::CopyCard(from, *player);
    player->PlayerInstanceId = -1;
    player->OwnerId = QString("");
    player->PlayerPotential = from.Potential;
    if (from.Attributes) player->Attributes = PlayerConverter::Convert(*from.Attributes);
    player->Statuses.Status.Fitness = player->Statuses.Status.Morale = 100;
    return player;
}

Task<std::optional<ISpotlightRepository::Listings>> SpotlightRepository::GetPlayers(QString clubId) {
    Log.Info("Spotlight - GetPlayers() - ClubID: " + clubId);
    return FillIfAny(Needed(service.GetPlayers(clubId)));
}

Task<std::optional<ISpotlightRepository::Listings>> SpotlightRepository::ResetPlayers() {
    Log.Info("Spotlight - ResetPlayers()");
    return FillIfAny(service.ResetSpotlight());
}

Task<std::optional<ISpotlightRepository::Listings>> SpotlightRepository::FillIfAny(
    Task<ServerTypes::SpotlightCollection> asked) {
    try {
        // Both waits stand inside the try, so a failure of the first request and one of the second
        // request in Fill end the same way.
        co_return co_await Fill(co_await std::move(asked));
    } catch (const std::exception& failure) {
        Log.Error(failure.what());
    }
    co_return std::nullopt;
}

Task<ISpotlightRepository::Listings> SpotlightRepository::Fill(ServerTypes::SpotlightCollection collection) {
    std::vector<ServerTypes::PlayerQueryParam> query;
    for (const auto& [id, item] : collection.listings) query.push_back({item.playerDataId, item.inceptionType});
    const auto templates = co_await service.GetSpotlightPlayers(query);

    Listings listings;
    for (const auto& [id, item] : collection.listings) {
        auto listing = std::make_shared<SpotlightListing>();
        listing->ListingID = id;
        listing->CollectionID = 1;
        listing->Status = item.purchased ? SpotlightStatus::Owned : SpotlightStatus::Unowned;
        listing->PremiumCurrencyPrice = item.purchasePriceCredits;
        listing->InceptionType = item.inceptionType;
        const auto he =
            std::ranges::find(templates, item.playerDataId, &ServerTypes::HydratedQueryPlayer::PlayerDataId);
        // A listing whose player has no template is still added, with its Player left unset, so
        // whoever reads the listings must allow for that.
        if (he != templates.end()) {
            const auto player = Featured(*he);
            players.ApplyDataPackData(*player);  // the name that he will have in the squad
            listing->Player = player;
        }
        listings.push_back(std::move(listing));
    }
    // The state is replaced only after the last wait, so a failed request leaves the earlier
    // listings as they were.
    state.ResetListingsData();
    state.SetListings(FromUnixSeconds(collection.nextResetTimestamp), listings);
    co_return listings;
}

Task<std::shared_ptr<Player>> SpotlightRepository::BuyPlayer(QString listingID, int creditCost) {
    try {
        const auto id = co_await signings.Sign(
            listingID, {.credits = creditCost}, [this, listingID] { return Send(listingID); },
            [this, listingID] {
                state.BuyPlayer(listingID);
                economy.Refresh().Detach();
            });
        // An empty id gives null without loading the listings again; only a thrown failure gets to
        // the reload below.
        co_return id ? players.GetPlayerByID(*id) : nullptr;
    } catch (const std::exception& failure) {
        Log.Error(QString("The player can't be signed: %1").arg(failure.what()));
    }
    // This stands after the handler because a coroutine can't co_await inside a catch block.
    co_await GetPlayers(user.GetUserId());  // without him, if another manager was quicker
    co_return nullptr;
}

Task<int> SpotlightRepository::Send(QString listingID) {
    co_return (co_await service.Buy(listingID)).value().PlayerInstanceId;
}
