// Fills the state with the players whom the server tells of, and carries out what a manager decides about their own.
#pragma once

#include "MetaGameSystems.h"
#include "economy/Paying.h"
#include "messages/ClubMessages.h"
#include "messages/TickMessages.h"
#include "monetisation/MonetisationService.h"
#include "objectives/IObjectivesRepository.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerDataMappers.h"
#include "players/PlayerService.h"
#include "user/UserState.h"

#include <set>

// Holds no players itself: the records live in PlayerState, and this class keeps only what it has
// to remember between calls, such as the last look at the user's squad and whom it has reported as
// gone. Subscribing to the minute tick in the constructor makes it refresh that squad without
// being asked.
class PlayerRepository : public IPlayerRepository, public Payer {
public:
    // The references are stored, except the offers, which go to Payer, and the minute broker,
    // which is used only to subscribe. The stored objects must outlive the repository.
    PlayerRepository(IPlayerService& service, PlayerState& state, IEconomySystem& economy,
                     IObjectivesRepository& objectives, const UserState& user, IMonetisationService& monetisation,
                     PackOffers& offers, const Broker<PlayerBoostAppliedEvent>& boostApplied,
                     const Broker<UpdateSquadEvent>& updateSquad, const Clock& clock,
                     const Broker<TickMinuteEvent>& minutes)
        : Payer(offers),
          service(service),
          state(state),
          economy(economy),
          objectives(objectives),
          user(user),
          monetisation(monetisation),
          boostApplied(boostApplied),
          updateSquad(updateSquad),
          clock(clock),
          recovering(minutes.Subscribe([this](const auto&) { LookWhoIsBack(); })) {}

    // PlayerRepository.cpp: who they are and how they are
    Task<std::shared_ptr<Player>> GetPlayer(int playerId, QString worldId, bool hydrated) override;
    // Answers from the state without a request if he is known there, else asks for him first; null
    // if that fails too.
    Task<std::shared_ptr<Player>> FindPlayer(int playerId) override;
    Task<std::shared_ptr<Player>> GetPlayerTemplate(int playerDataId, int inceptionType) override;
    // The pairs are data id and inception type. Failure gives no value, whereas a reply without
    // players gives an empty list.
    Task<std::optional<Players>> GetBulkPlayerTemplates(std::vector<std::pair<int, int>> payload) override;
    Task<std::vector<int>> GetClubsPlayersIds(QString clubId) override;
    Task<Players> GetClubsPlayers(QString clubId) override;
    // Throws when the request fails, after logging the ids.
    Task<Players> GetBulkPlayers(std::vector<int> statsPlayerIds) override;
    Players GetBestPlayer(const Players& players, int count) const override;
    // Takes the whole list when maxCount is -1. Throws if the same player is read twice.
    PlayersById ConvertPlayersToDict(const std::vector<ServerTypes::Player>& players, int maxCount) override;
    PlayersById ConvertPlayersToDict(const std::vector<ServerTypes::MatchPlayer>& players, int maxCount) override;
    // Wraps the record as it is; no request is made.
    ServerTypes::HydratedPlayer HydrateServerPlayer(const ServerTypes::Player& serverPlayer) const override {
        return {serverPlayer};
    }
    Task<PlayerHistory> GetHistory(int playerID) override;
    Task<std::vector<std::shared_ptr<Injury>>> GetPlayerInjuries(int playerID) override;
    // Takes the ids by value because the coroutine still reads them after it has been suspended,
    // when a caller's list may be gone. Only injuries still running are returned.
    Task<OrderedMap<int, std::shared_ptr<Injury>>> GetPlayersInjuries(std::vector<int> playerIDs) override;
    Task<std::vector<BanMetaData>> GetPlayerBans(int playerID) override;
    // Gives at most one ban for each id passed, the one that ends last.
    Task<std::vector<BanMetaData>> GetPlayersBans(std::vector<int> playerIDs) override;
    Task<std::vector<std::shared_ptr<PlayerDevelopmentDelta>>> GetMatchDevelopment(QString clubIDValue,
                                                                                   int fixtureID) override;

    // PlayerBoosts.cpp
    Task<bool> ApplyFitnessBoost(int playerId, int boostAmount) override;
    Task<bool> ApplyMoraleBoost(int playerId, int boostAmount) override;
    Task<bool> ApplyInjuryBoost(int playerId, int boostAmount) override;
    Task<bool> ApplySuspensionBoost(int playerId, int boostAmount) override;
    Task<> ResetPlayersFitness(std::vector<int> playerIds) override;
    Task<> ResetPlayersMorale(std::vector<int> playerIds) override;
    Task<> ResetPlayersInjuries(std::vector<int> playerIds) override;
    Task<> ResetPlayersSuspensions(std::vector<int> playerIds) override;

    // PlayerCareers.cpp: contracts and their end
    Task<bool> SellPlayer(int playerId) override;
    Task<bool> RenewContract(int playerId) override;
    Task<std::optional<ServerTypes::ContractData>> PreviewContract(int playerID) override;
    Players GetRetiredPlayers() const override;
    Players GetExpiredContractPlayers() const override;
    Task<> RetirePlayer(int playerID) override;
    Task<> ExpirePlayerContract(int playerID) override;
    Task<> RetirePlayers() override;
    Task<> ExpirePlayers() override;
    Task<> ResolveRetiredPlayers(QString userId, bool updateSquad) override;
    Task<> AgeRoster(QString clubId) override;

private:
    // Declared only: the methods below take pointers, so the header doesn't need the definition.
    struct Boost;
    struct Farewell;
    using Condition = std::optional<ServerTypes::PlayerStatusUpdateState>;

    Players Take(const std::vector<ServerTypes::Player>& from);
    void LookWhoIsBack();
    // Started without being awaited, so it owns its copy of the list.
    Task<> AskUntilWhen(Players players);
    Task<Condition> Use(const Boost* boost, int playerId, int amount);
    Task<> UseOnAll(const Boost* boost, std::vector<int> playerIds);
    Task<> TellBoosted();
    Task<Price> PriceOfRenewal(int playerId);
    Players UsersPlayers() const;
    Task<> SayFarewell(const Farewell* farewell, int playerID);
    Task<> SayFarewellToAll(const Farewell* farewell, Players due);

    IPlayerService& service;
    PlayerState& state;
    IEconomySystem& economy;
    IObjectivesRepository& objectives;
    const UserState& user;
    IMonetisationService& monetisation;
    const Broker<PlayerBoostAppliedEvent>& boostApplied;
    const Broker<UpdateSquadEvent>& updateSquad;
    const Clock& clock;
    std::set<int> retired, expired;  // whom the server has been told of since the game's start
    // Set by GetClubsPlayers, read by LookWhoIsBack to tell whether there was time to rest.
    Moment lastLook{};               // at the user's players
    // Has to stay last: it is then initialised after the fields that the callback reads, and
    // destroyed before them.
    Subscription recovering;
};
