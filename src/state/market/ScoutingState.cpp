/*
 * Keeps a report as a list and as a map that point to the same results, so a purchase marked
 * through one shows in the other. The stored flags are worked out when SetCoolDown runs and don't
 * follow the clock by themselves.
 */
#include "market/ScoutingState.h"

void ScoutingState::ResetData() {
    data.ScoutingResults.Clear();
    data.ScoutingDictionary.Clear();
    SetCoolDown(clock.Now());
}

void ScoutingState::SetPlayers(const Results& results) {
    data.ScoutingResults.Edit([&](auto& known) { known = results; });
    data.ScoutingDictionary.Clear();
    // If a listing id comes twice, the map keeps the later result.
    for (const auto& result : results) data.ScoutingDictionary.Set(result->ListingID, result);
}

void ScoutingState::SetCoolDown(Moment end) {
    data.CoolDownTime = end;
    data.CanScout = end <= clock.Now();
    // Needs the new time stored above, since HasScoutedPlayers reads it.
    data.HasScoutedPlayers = HasScoutedPlayers();
}

void ScoutingState::BuyPlayer(int playerID) {
    // Loops over a copy, so a change to the list meanwhile can't upset it.
    for (const auto& result : Results(GetScoutedPlayers()))
        if (result->PlayerDataID == playerID) result->Purchased = true;
}

bool ScoutingState::HasScoutedPlayers() const {
    return !data.ScoutingResults.IsEmpty() && GetCooldownTime() > clock.Now();
}

std::shared_ptr<ScoutingResult> ScoutingState::GetScoutedPlayerFromListingID(const QString& listingId) const {
    const auto* result = data.ScoutingDictionary.Find(listingId);
    return result ? *result : nullptr;
}
