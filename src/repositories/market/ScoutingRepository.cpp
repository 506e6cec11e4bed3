/*
 * Brings the scouts' report into the state and signs players from it. Sending scouts and asking
 * for the report both end in Fill, which replaces the list and the cool-down together. A purchase
 * runs through Signings, and Paid then marks the result and passes the news on.
 */
#include "market/ScoutingRepository.h"

#include "LostAnswer.h"

Task<const IScoutingRepository::Results*> ScoutingRepository::SendScouts(ServerTypes::SendScoutsPayload payload) {
    // The flag lives in the callable: the first call sends false and leaves true behind, so a
    // repeat knows that it is one. The payload is copied into Send, not moved, because a repeat
    // needs it again.
    return Fill(EvenIfLost<ServerTypes::ScoutingReport>(
        [this, payload, again = false]() mutable { return Send(payload, std::exchange(again, true)); }));
}

Task<const IScoutingRepository::Results*> ScoutingRepository::GetScoutingResults() {
    return Fill(service.GetScoutingResults());
}

// Scouts whose answer was lost may have left: then their report is there.
Task<ServerTypes::ScoutingReport> ScoutingRepository::Send(ServerTypes::SendScoutsPayload payload, bool again) {
    if (again) {
        auto report = co_await service.GetScoutingResults();
        // An empty report is taken to mean that the scouts haven't left, so the request goes out
        // again.
        if (!report.Results.empty()) co_return report;
    }
    co_return co_await service.SendScouts(std::move(payload));
}

Task<const IScoutingRepository::Results*> ScoutingRepository::Fill(Task<ServerTypes::ScoutingReport> asked) {
    ServerTypes::ScoutingReport report;
    try {
        // Awaited inside this try so that a refusal of either request ends the same way: null,
        // with the state untouched. Failures other than ServerError pass on to the caller.
        report = co_await std::move(asked);
    } catch (const ServerError& error) {
        Log.Error("The scouts report nothing: " + error.Message());
        co_return nullptr;
    }
    Results results;
    for (const auto& [id, from] : report.Results) {
        auto result = std::make_shared<ScoutingResult>();
        result->ListingID = id;
        result->PlayerDataID = from.PlayerDataID;
        result->InceptionType = from.InceptionType;
        result->Nationality = from.Nationality;
        result->Rating = static_cast<float>(from.Rating);
        result->Potential = static_cast<float>(from.Potential);
        result->Position = from.Position;
        result->Age = from.Age;
        result->Value = from.Value;
        result->Purchased = from.Purchased;
        result->PurchasePriceCredits = from.PurchasePriceCredits;
        result->PurchasePriceCash = from.PurchasePriceCash;
        results.push_back(std::move(result));
    }
    state.SetPlayers(results);
    state.SetCoolDown(FromUnixSeconds(report.CoolDownExpiry));
    // Points into the state, since the local list ends with this coroutine.
    co_return &state.GetScoutedPlayers();
}

Task<bool> ScoutingRepository::PurchaseScoutedPlayer(QString listingID, int cashCost, int creditsCost) {
    try {
        // The parameters come as cash, then credits, but Costs wants credits first: 200 cash and 5
        // credits become {5, 200}.
        const auto id = co_await signings.Sign(
            listingID, {creditsCost, cashCost}, [this, listingID] { return Send(listingID); },
            [this, listingID] { Paid(listingID); });
        co_return id.has_value();
    } catch (const ServerError& error) {
        Log.Error("The player doesn't sign: " + error.Message());
    }
    // Loaded outside the handler, where co_await is allowed. Its own result doesn't matter here.
    co_await GetScoutingResults();  // without him, if another manager was quicker
    co_return false;
}

Task<int> ScoutingRepository::Send(QString listingID) {
    co_return (co_await service.PurchaseScoutedPlayer(listingID)).value().Id;
}

void ScoutingRepository::Paid(const QString& listingID) {
    // A newer report may have replaced the list while the purchase was awaited, so the listing can
    // be gone.
    if (const auto result = state.GetScoutedPlayerFromListingID(listingID)) result->Purchased = true;
    objectives.UpdateSubObjective("complete_starting_objectives", "sign_scouted_player").Detach();
    objectives.UpdateAchievementWithStat("scoutingPlayerSigned", 1);
    economy.RefreshWallet().Detach();
}

Task<> ScoutingRepository::ResetScouting() {
    co_await service.ResetScouting();
    // Reached after the server has agreed; a failure above leaves the report and the cool-down as
    // they were.
    state.ResetData();
}
