/*
 * Turns the server's collection of fixed-price players into listings and puts them in the state,
 * then sells from them. Loading and renewing both end in Fill, which replaces the whole list.
 * Buying goes through Signings, which is handed the request to send and what to do once it is
 * paid.
 */
#include "market/BuyNowRepository.h"

#include "LostAnswer.h"
#include "helpers/HelperNumbers.h"

using HelperInt::Narrow;

Task<std::optional<IBuyNowRepository::Listings>> BuyNowRepository::GetPlayers(QString clubId) {
    Log.Info("BuyNow - GetPlayers() - ClubID: " + clubId);
    try {
        // The answer is awaited before Fill begins, so a failed request leaves the old list and
        // its reset time in place.
        co_return Fill((co_await service.GetPlayers(clubId)).value());
    } catch (const std::exception& failure) {
        Log.Error(QString("The buy-now list can't be had: %1").arg(failure.what()));
    }
    co_return std::nullopt;
}

Task<IBuyNowRepository::Listings> BuyNowRepository::ResetBuyNow() {
    try {
        // EvenIfLost gets a callable and not a task, since a task stands for one request and the
        // callable can make another.
        co_return Fill(co_await EvenIfLost<ServerTypes::BuyNowCollection>([this] { return service.ResetBuyNow(); }));
    } catch (const std::exception& failure) {
        Log.Error(QString("The buy-now list can't be renewed: %1").arg(failure.what()));
        throw;
    }
}

IBuyNowRepository::Listings BuyNowRepository::Fill(const ServerTypes::BuyNowCollection& collection) {
    Listings listings;
    for (const auto& [id, item] : collection.listings) {
        Player named;  // by the data pack, if it knows him
        // The id has to be set before ApplyDataPackData, which gets nothing else to find him by.
        named.DataPackPlayerId = Narrow(item.PlayerDataId);
        playerState.ApplyDataPackData(named);

        auto listing = std::make_shared<BuyNowListing>();
        listing->ListingID = id;
        listing->PlayerDataId = Narrow(item.PlayerDataId);
        listing->InceptionType = Narrow(item.InceptionType);
        listing->Status = item.Purchased ? BuyNowStatus::Owned : BuyNowStatus::Unowned;
        listing->FreeCurrencyPrice = item.PurchasePriceCash;
        listing->PremiumCurrencyPrice = item.PurchasePriceCredits;
        listing->Age = Narrow(item.Age);
        listing->CountryID = item.Nationality;
        listing->Position = Narrow(item.Position);
        listing->Rating = static_cast<float>(item.Rating);
        listing->Value = Narrow(item.Value);
        listing->PlayerPotential = static_cast<float>(item.Potential);
        listing->Forename = named.Forename;
        listing->Surname = named.Surname;
        listing->PhotoFileName = named.PhotoFileName;
        listings.push_back(std::move(listing));
    }
    // Cleared first, so the new list replaces the old one. An empty collection empties the list
    // too, and still sets the next reset time.
    state.ResetListingsData();
    state.SetListings(FromUnixSeconds(collection.nextResetTimestamp), listings);
    return listings;
}

Task<std::shared_ptr<Player>> BuyNowRepository::BuyPlayer(QString listingID, int creditsCost, int cashCost) {
    try {
        // Costs takes credits before cash, and both are ints, so a swap would compile: 5 credits
        // and 200 cash must arrive as {5, 200}.
        const auto id = co_await signings.Sign(
            listingID, {creditsCost, cashCost}, [this, listingID] { return Send(listingID); },
            [this, listingID] {
                // Runs as soon as he is paid for, so the listing is marked even if a later step of
                // Sign fails.
                state.BuyPlayer(listingID);
                objectives.UpdateAchievementWithStat("buyNowPlayerSigned", 1);
                economy.RefreshWallet().Detach();
            });
        // No purchase took place and nothing was refused, so the list needn't be loaded again.
        if (!id) co_return nullptr;
        players.GetPlayerInjuries(*id).Detach();
        co_return playerState.GetPlayerByID(*id);
    } catch (const std::exception& failure) {
        Log.Error(QString("The player can't be bought: %1").arg(failure.what()));
    }
    // Stands after the handler because co_await isn't allowed inside a catch. GetPlayers deals
    // with its own failures, so the result stays null.
    co_await GetPlayers(user.GetUserId());  // without him, if another manager was quicker
    co_return nullptr;
}

Task<int> BuyNowRepository::Send(QString listingID) { co_return (co_await service.Buy(listingID)).value().Id; }
