// Sends the scouts, keeps their report in the state and signs whom they found.
#pragma once

#include "market/IScoutingRepository.h"
#include "market/ScoutingState.h"
#include "market/Signings.h"
#include "objectives/IObjectivesRepository.h"
#include "scouting/ScoutingService.h"

// Ties the scouting service to ScoutingState, from which callers get a pointer to the list itself
// and not a copy. Whoever keeps that pointer sees the next report in its place. Purchases share
// Signings with the fixed-price market.
class ScoutingRepository : public IScoutingRepository, public TaskOwner {
public:
    ScoutingRepository(IScoutingService& service, ScoutingState& state, Signings& signings,
                       IObjectivesRepository& objectives, IEconomyRepository& economy)
        : service(service), state(state), signings(signings), objectives(objectives), economy(economy) {}

    Task<const Results*> SendScouts(ServerTypes::SendScoutsPayload payload) override;
    Task<const Results*> GetScoutingResults() override;
    Task<bool> PurchaseScoutedPlayer(QString listingID, int cashCost, int creditsCost) override;
    Task<> ResetScouting() override;

private:
    Task<const Results*> Fill(Task<ServerTypes::ScoutingReport> asked);
    // Told apart from the purchase below by its arguments; "again" marks a repeat after a lost
    // answer.
    Task<ServerTypes::ScoutingReport> Send(ServerTypes::SendScoutsPayload payload, bool again);
    Task<int> Send(QString listingID);
    // Called from within Sign before the player joins the club, so an exception here would keep
    // him out of it.
    void Paid(const QString& listingID);

    IScoutingService& service;
    ScoutingState& state;
    Signings& signings;
    IObjectivesRepository& objectives;
    IEconomyRepository& economy;
};
