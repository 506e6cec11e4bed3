/*
 * Asks the server for players and their injuries, bans, history and match development, and writes
 * most replies through the mappers into the state. Loading the user's own club also notes the time
 * and starts AskUntilWhen, which fetches missing end dates. The minute tick runs LookWhoIsBack,
 * which loads that club again when somebody may have recovered. Some failures end as an empty or
 * substitute result, others are logged and thrown on, so callers have to know which.
 */
#include "players/PlayerRepository.h"

#include "RestReplies.h"
#include "players/PlayerConverter.h"

using Players = IPlayerRepository::Players;

// Each player goes through the state on the way, so even a caller who drops the list has filled
// the state.
Players PlayerRepository::Take(const std::vector<ServerTypes::Player>& from) {
    Players players;
    for (const auto& player : from) players.push_back(PlayerDataMapper{state}.Populate(player));
    return players;
}

Task<std::shared_ptr<Player>> PlayerRepository::GetPlayer(int playerId, QString worldId, bool hydrated) {
    try {
        const auto player = co_await Needed(state.Fresh(
            [this, playerId, worldId, hydrated] { return service.GetPlayer(playerId, worldId, hydrated); }));
        co_return PlayerDataMapper{state}.Populate(player);
    } catch (const std::exception& error) {
        Log.Error(QString("Couldn't get player with ID %1. Exception: %2").arg(playerId).arg(error.what()));
    }
    co_return nullptr;
}

Task<std::shared_ptr<Player>> PlayerRepository::FindPlayer(int playerId) {
    if (auto known = state.GetPlayerByID(playerId)) co_return known;
    // The result is dropped: it is the record made from the reply, while the state may have merged
    // that into an object it already held. A failed request is logged in there and ends here as
    // null.
    co_await GetPlayer(playerId, "vanilla", false);
    co_return state.GetPlayerByID(playerId);
}

Task<std::shared_ptr<Player>> PlayerRepository::GetPlayerTemplate(int playerDataId, int inceptionType) {
    try {
        const auto players = co_await service.GetPlayerTemplate({{playerDataId, inceptionType}});
        // at(0) throws on an empty reply, so a missing template takes the same path as a failed
        // request: logged, then null.
        co_return PlayerDataMapper{state}.Populate(players.at(0));
    } catch (const std::exception& error) {
        Log.Error(
            QString("Couldn't get player template with ID %1. Exception: %2").arg(playerDataId).arg(error.what()));
    }
    co_return nullptr;
}

Task<std::optional<Players>> PlayerRepository::GetBulkPlayerTemplates(std::vector<std::pair<int, int>> payload) {
    std::vector<ServerTypes::PlayerQueryParam> wanted;
    for (const auto& [playerDataId, inceptionType] : payload) wanted.push_back({playerDataId, inceptionType});
    try {
        co_return Take(co_await service.GetPlayerTemplate(std::move(wanted)));
    } catch (const std::exception&) {
        co_return std::nullopt;
    }
}

Task<std::vector<int>> PlayerRepository::GetClubsPlayersIds(QString clubId) {
    std::vector<int> ids;
    for (const auto& player : co_await GetClubsPlayers(clubId)) ids.push_back(player->PlayerInstanceId);
    co_return ids;
}

Task<Players> PlayerRepository::GetClubsPlayers(QString clubId) {
    try {
        auto players =
            Take(co_await Needed(state.Fresh([this, clubId] { return service.GetClubsPlayers(clubId, true); })));
        // Runs for the user's club only. The time is set after a successful reply, so after a
        // failure the next tick may ask again. The follow-up is detached: the caller gets the list
        // without waiting for the end dates.
        if (clubId == user.GetUserId()) {
            lastLook = clock.Now();
            AskUntilWhen(players).Detach();
        }
        co_return players;
    } catch (...) {
        Log.Error("Couldn't get players for club " + clubId + ".");
        throw;
    }
}

// Pages show who can play for as long as they are open: injuries and bans end by themselves, and rest makes fit again.
void PlayerRepository::LookWhoIsBack() {
    const Moment now = clock.Now();
    // A day over 48 is half an hour. Fitness below 100 causes a new load only when that long has
    // passed since the last one, while an injury or ban that has run out does so at the next tick.
    const bool haveRested = now - lastLook >= clock.day / 48;
    const auto isBack = [=](const auto& player) {
        return (haveRested && player->GetFitness() < 100) ||
               (player->IsInjured() && player->GetInjuryExpiration() <= now) ||
               (player->IsSuspended() && player->GetSuspensionExpiration() <= now);
    };
    if (std::ranges::any_of(UsersPlayers(), isBack)) GetClubsPlayers(user.GetUserId()).Detach();
}

// The list tells who is out, but not for how long, and what it costs to bring him back depends on that.
Task<> PlayerRepository::AskUntilWhen(Players players) {
    std::vector<int> injured, suspended;
    for (const auto& player : players) {
        const int id = player->PlayerInstanceId;
        // The list's record says who is out, the state's object may hold an end date from earlier
        // replies. Take has just passed each player to the state, which is why known is used
        // without a check.
        const auto known = state.GetPlayerByID(id);
        if (player->IsInjured() && known->GetInjuryExpiration() <= clock.Now()) injured.push_back(id);
        if (player->IsSuspended() && known->GetSuspensionExpiration() <= clock.Now()) suspended.push_back(id);
    }
    co_await GetPlayersInjuries(injured);
    co_await GetPlayersBans(suspended);
}

Task<Players> PlayerRepository::GetBulkPlayers(std::vector<int> statsPlayerIds) {
    try {
        co_return Take(co_await state.Fresh([this, statsPlayerIds] { return service.GetBulkPlayers(statsPlayerIds); }));
    } catch (...) {
        QStringList ids;
        for (const int id : statsPlayerIds) ids += QString::number(id);
        Log.Error("Couldn't get players for club " + ids.join(", ") + ".");
        throw;
    }
}

Players PlayerRepository::GetBestPlayer(const Players& players, int count) const {
    Players best = players;
    // Stable, so equally rated players keep the order they came in. The sort works on a copy of
    // the list; the players themselves are shared.
    std::ranges::stable_sort(best, std::greater(), [](const auto& player) { return player->Rating.Get(); });
    // Counts that don't fit are cut to what exists: of 3 players, 5 gives 3 and -2 gives none.
    best.resize(std::clamp<std::size_t>(std::max(count, 0), 0, best.size()));
    return best;
}

// Calls for each player who can be read.
template <class From, class Convert, class Add>
static void ForEachReadable(const std::vector<From>& players, int maxCount, Convert convert, Add add) {
    // -1 stands for the whole list; any other negative count reads nobody.
    const int count = maxCount == -1 ? static_cast<int>(players.size()) : maxCount;
    for (int i = 0; i < count; ++i) {
        std::shared_ptr<Player> player;
        try {
            player = convert(players.at(i));
        } catch (const std::exception& error) {
            Log.Error(QString("Error converting player: ") + error.what());
            continue;
        }
        // Outside the try, so an exception from add is not passed over like an unreadable player
        // but ends the whole conversion.
        add(player->PlayerInstanceId, player);
    }
}

IPlayerRepository::PlayersById PlayerRepository::ConvertPlayersToDict(const std::vector<ServerTypes::Player>& players,
                                                                      int maxCount) {
    PlayersById byId;
    ForEachReadable(
        players, maxCount, [&](const auto& player) { return PlayerDataMapper{state}.Populate(player); },
        [&](int id, const auto& player) {
            // The player has been through the state by now; the exception leaves ForEachReadable
            // and gives up only the result.
            if (byId.contains(id)) throw std::invalid_argument("the server names a player twice");
            byId.Set(id, player);
        });
    return byId;
}

IPlayerRepository::PlayersById PlayerRepository::ConvertPlayersToDict(
    const std::vector<ServerTypes::MatchPlayer>& players, int maxCount) {
    PlayersById byId;
    // Players of a match are converted without going through the state, and a repeated id doesn't
    // throw here.
    ForEachReadable(
        players, maxCount, [](const auto& player) { return PlayerConverter::Convert(player); },
        [&](int id, const auto& player) { byId.Set(id, player); });
    return byId;
}

Task<PlayerHistory> PlayerRepository::GetHistory(int playerID) {
    try {
        const auto history = PlayerHistoryDataMapper::Populate(co_await service.GetHistory(playerID, true));
        state.UpdatePlayerHistory(history);
        co_return history;
    } catch (const std::exception&) {
        PlayerHistory unknown;
        // Callers get one blank season carrying the player's id instead of an exception. The state
        // isn't told of it.
        unknown.HistoryData.Add(std::make_shared<PlayerHistoryData>());
        unknown.HistoryData[0]->Id = playerID;
        co_return unknown;
    }
}

Task<std::vector<std::shared_ptr<Injury>>> PlayerRepository::GetPlayerInjuries(int playerID) {
    try {
        const auto injuries = co_await state.Fresh([this, playerID] { return service.GetPlayerInjuries(playerID); });
        const auto player = InjuriesDataMapper{state, clock}.Populate(injuries, playerID);
        // Lands in the catch below, so an unknown player is logged and reported like a failed
        // request.
        if (!player) throw std::runtime_error("the player isn't known");
        // The pointer shares ownership of the whole player but points at the injury inside him, so
        // the player lives as long as it is held, and later writes to his injury show through it.
        co_return std::vector{std::shared_ptr<Injury>(player, &player->Statuses.Status.Injury)};
    } catch (...) {
        Log.Error(QString("Couldn't get injuries for player with ID %1.").arg(playerID));
        throw;
    }
}

Task<OrderedMap<int, std::shared_ptr<Injury>>> PlayerRepository::GetPlayersInjuries(std::vector<int> playerIDs) {
    OrderedMap<int, std::shared_ptr<Injury>> injuries;
    for (const int id : playerIDs)
        for (const auto& injury : co_await GetPlayerInjuries(id))
            if (injury->Expiry.Get() > clock.Now()) injuries.Set(id, injury);
    co_return injuries;
}

Task<std::vector<BanMetaData>> PlayerRepository::GetPlayerBans(int playerID) {
    try {
        const auto bans = co_await state.Fresh([this, playerID] { return service.GetPlayerBan(playerID); });
        co_return BansDataMapper{state, clock}.Populate(bans, playerID);
    } catch (...) {
        Log.Error(QString("Couldn't get bans for players  %1.").arg(playerID));
        throw;
    }
}

Task<std::vector<BanMetaData>> PlayerRepository::GetPlayersBans(std::vector<int> playerIDs) {
    std::vector<BanMetaData> running;
    for (const int id : playerIDs) {
        const auto bans = co_await GetPlayerBans(id);
        // Several may run at once: the one that ends last keeps him out.
        const auto last = std::ranges::max_element(bans, {}, [](const auto& ban) { return ban.ExpiresAt.Get(); });
        // With ends on day 3 and day 5 only the second is kept, and only while it lies ahead. The
        // end iterator means that there were no bans.
        if (last != bans.end() && last->ExpiresAt.Get() > clock.Now()) running.push_back(*last);
    }
    co_return running;
}

Task<std::vector<std::shared_ptr<PlayerDevelopmentDelta>>> PlayerRepository::GetMatchDevelopment(QString clubIDValue,
                                                                                                 int fixtureID) {
    try {
        // Deltas of players whom the state doesn't know are left out, so the result can be shorter
        // than the server's list.
        co_return PlayerDevelopmentDataMapper{state}.Populate(
            co_await service.GetDevelopmentEvents(clubIDValue, fixtureID), fixtureID);
    } catch (...) {
        Log.Error("Couldn't get players for club " + clubIDValue + ".");
        throw;
    }
}
