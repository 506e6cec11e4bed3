/*
 * Handles how players leave a club or stay: sale, renewal of contracts, retirement, expiry and
 * ageing. The server acts first and the state follows once it has agreed. Retirement and expiry
 * share one path, with a Farewell record holding what differs: RetirePlayers and ExpirePlayers
 * collect who is due, SayFarewellToAll reports each through SayFarewell, and ResolveRetiredPlayers
 * closes the round and has the squad updated. The sets retired and expired remember who was
 * reported, so that later rounds leave them out.
 */
#include "Replies.h"
#include "players/PlayerRepository.h"

using GWDConstants::CurrencyType;
using Players = IPlayerRepository::Players;

// The two ways in which a career at a club ends by itself.
struct PlayerRepository::Farewell {
    // This and the next complete the log text "Couldn't ...", for one player and for the whole
    // round.
    const char* deed;
    const char* deeds;
    Task<> (IPlayerService::*report)(int playerID);
    // Points to the repository's own set of ids already reported in this way.
    std::set<int> PlayerRepository::* reported;
    // Writes the end into the player's record: his retirement date or the expiry of his contract.
    void (*mark)(Player& player, Moment end);

    static const Farewell retirement, expiry;
};
const PlayerRepository::Farewell PlayerRepository::Farewell::retirement{
    "retire player", "retire players", &IPlayerService::RetirePlayer, &PlayerRepository::retired,
    [](Player& player, Moment end) { player.RetirementDate = end; }};
const PlayerRepository::Farewell PlayerRepository::Farewell::expiry{
    "expire contract for player", "expire players", &IPlayerService::ExpirePlayerContract, &PlayerRepository::expired,
    [](Player& player, Moment end) {
        // A record without a contract gets an empty one, so that the end has a place to be
        // written.
        if (!player.Contract) player.Contract.emplace();
        player.Contract->ContractExpiresAt = end;
    }};

// The sale stands, whether the wallet can be read afterwards or not.
Task<bool> PlayerRepository::SellPlayer(int playerId) {
    // A refused sale leaves the owner as he was. The wallet is read again in both cases.
    const bool sold = co_await service.SellPlayer(playerId);
    if (const auto player = sold ? state.GetPlayerByID(playerId) : nullptr) player->OwnerId = std::nullopt;
    co_await LogFailure(economy.RefreshWallet());
    co_return sold;
}

Task<Price> PlayerRepository::PriceOfRenewal(int playerId) {
    // A renewal costs the wages of the contract the server offers now, in cash, so the price needs
    // a request of its own.
    co_return Price{CurrencyType::cash, (co_await service.PreviewContract(playerId)).Wages};
}

Task<bool> PlayerRepository::RenewContract(int playerId) {
    // Checked first, so that nothing is asked or paid for a player whose record couldn't take the
    // new contract.
    if (!state.GetPlayerByID(playerId)) {
        Log.Error("Renew contract failed. Player not found in state.");
        co_return false;
    }
    try {
        // The price is handed over as a function, not a figure. Its request thus runs inside this
        // try, and a failed preview ends like a failed renewal.
        const auto contract =
            co_await Pay<ServerTypes::ContractData>([this, playerId] { return PriceOfRenewal(playerId); },
                                                    [this, playerId] { return service.RenewContract(playerId); });
        ContractDataMapper{state}.Populate(contract, playerId);
    } catch (const std::exception& error) {
        // Lack of money just gives false here; other failures are logged and shown as a refusal.
        if (IsShortOfMoney(error)) co_return false;
        Log.Error(QString("Contract renewal exception caught:") + error.what());
        TellRefused("player-profile-contract-failed-error");
        co_return false;
    }
    co_await LogFailure(economy.RefreshWallet());
    co_return true;
}

Task<std::optional<ServerTypes::ContractData>> PlayerRepository::PreviewContract(int playerID) {
    try {
        co_return co_await service.PreviewContract(playerID);
    } catch (const std::exception& error) {
        Log.Error(QString("Couldn't get preview contract for player with ID %1. Exception: %2")
                      .arg(playerID)
                      .arg(error.what()));
    }
    co_return std::nullopt;
}

Players PlayerRepository::UsersPlayers() const {
    // Without a user id there is nobody whose players could be due, and the list is empty.
    return user.HasUserId() ? state.GetPlayersFromUser(user.GetUserId()) : Players();
}
Players PlayerRepository::GetRetiredPlayers() const {
    auto players = UsersPlayers();
    // The time is taken once, so all players are judged by the same moment.
    std::erase_if(players, [now = clock.Now()](const auto& player) { return !player->IsRetired(now); });
    return players;
}
Players PlayerRepository::GetExpiredContractPlayers() const {
    auto players = UsersPlayers();
    std::erase_if(players, [now = clock.Now()](const auto& player) {
        // A player without a contract doesn't count as one whose contract has expired.
        return !player->Contract || !player->IsOutOfContract(now);
    });
    return players;
}

Task<> PlayerRepository::SayFarewell(const Farewell* farewell, int playerID) {
    try {
        // The report comes before any change here. If it fails, the id stays out of the reported
        // set and a later round tries again; if it succeeds, the id goes in even when the state
        // has no such player.
        co_await (service.*farewell->report)(playerID);
    } catch (const std::exception& error) {
        Log.Error(QString("Couldn't %1 with ID %2. Exception: %3").arg(farewell->deed).arg(playerID).arg(error.what()));
        throw;
    }
    (this->*farewell->reported).insert(playerID);
    const auto player = state.GetPlayerByID(playerID);
    if (!player) {
        Log.Error(QString("Player with ID %1 not found.").arg(playerID));
        co_return;
    }
    // A minute back puts the end clearly in the past: at 12:00 it becomes 11:59, so a check at
    // that same moment doesn't hang on how equal times compare.
    farewell->mark(*player, clock.Now() - std::chrono::minutes(1));
    player->OwnerId = std::nullopt;
}

Task<> PlayerRepository::SayFarewellToAll(const Farewell* farewell, Players due) {
    for (const auto& player : due) {
        const int id = player->PlayerInstanceId;
        // The record may still look due after a report, for instance when a download has replaced
        // it; the set keeps it from being reported twice.
        if ((this->*farewell->reported).contains(id)) continue;
        try {
            co_await SayFarewell(farewell, id);
        } catch (const std::exception&) {
            // It is in the log. The others' time is over all the same.
        }
    }
    try {
        // Once for the round, after all reports, whether or not some failed or nobody was due.
        // Expired contracts are settled by the same call.
        co_await ResolveRetiredPlayers(user.GetUserId(), true);
    } catch (const std::exception& error) {
        Log.Error(QString("Couldn't %1. Exception: %2").arg(farewell->deeds, error.what()));
        throw;
    }
}

// A farewell to one player neither looks into the reported set nor resolves the squad; only the
// rounds below do.
Task<> PlayerRepository::RetirePlayer(int playerID) { return SayFarewell(&Farewell::retirement, playerID); }
Task<> PlayerRepository::ExpirePlayerContract(int playerID) { return SayFarewell(&Farewell::expiry, playerID); }
Task<> PlayerRepository::RetirePlayers() { return SayFarewellToAll(&Farewell::retirement, GetRetiredPlayers()); }
Task<> PlayerRepository::ExpirePlayers() { return SayFarewellToAll(&Farewell::expiry, GetExpiredContractPlayers()); }

Task<> PlayerRepository::ResolveRetiredPlayers(QString userId, bool tellSquad) {
    try {
        co_await service.ResolveRetiredPlayers(userId);
    } catch (const std::exception& error) {
        Log.Error("Couldn't resolve retired players for user with ID " + userId + ". Exception: " + error.what());
        throw;
    }
    // The squad hears of it only after the server has finished, since a failure leaves before
    // this. With false no event is sent.
    if (tellSquad) updateSquad.Publish({});
}

Task<> PlayerRepository::AgeRoster(QString clubId) {
    try {
        co_await service.AgeRoster(clubId);
    } catch (...) {
        Log.Error("Couldn't age roster for club " + clubId + ".");
        throw;
    }
    // Reached only when the server has aged the roster; a failure is logged and passed on without
    // an event.
    updateSquad.Publish({});
}
