/*
 * Brings clubs, squads and player lists from the server into the state and keeps them in step
 * after a sale. Replies go through the mappers, and callers get the club's record. A club has to
 * be stored before its squad or player list, because those are attached to the record found by its
 * id. Names and managers are looked up in detached tasks, so a club may be handed out before they
 * have arrived.
 */
#include "clubs/ClubRepository.h"

#include "http/HTTPExceptions.h"
#include "log.h"

ClubRepository::ClubRepository(IClubService& service, IUserRepository& userRepository,
                               IPlayerRepository& playerRepository, IObjectivesRepository& objectives,
                               SquadEdits& edits, ClubState& clubs, PlayerState& players, UserState& users,
                               const InventoryState& inventory, ILocalizer& texts, const Clock& clock)
    : service(service),
      userRepository(userRepository),
      playerRepository(playerRepository),
      objectives(objectives),
      edits(edits),
      clubs(clubs),
      players(players),
      users(users),
      inventory(inventory),
      texts(texts),
      clock(clock),
      clubDataMapper(clubs, clock),
      clubSquadDataMapper(clubs),
      clubSummaryDataMapper(clubs),
      clubSeasonSummaryDataMapper(clubs) {}

// Its name comes when the server has told it. Other managers rename their clubs and change colours, so they are looked
// up each time; until the answer is there, what is known stays.
IClubRepository::Club ClubRepository::Store(const ServerTypes::Club& from) {
    auto club = clubDataMapper.Populate(from);
    // Neither a bot's club nor the user's own needs its manager fetched from the server here.
    if (!club->IsBot && !IsUsersClub(club)) userRepository.GetUserFromGameServer(club->ClubID).Detach();
    GetName(club->ClubID).Detach();
    return club;
}

Task<IClubRepository::Club> ClubRepository::Get(QString id) {
    if (id.isEmpty()) throw std::invalid_argument("id not provided.");
    const auto from = co_await service.GetClubByID(id);
    if (!from) throw std::runtime_error("the server's reply holds no club");
    auto club = Store(*from);
    GetManagerName(club->ClubID).Detach();
    co_return club;
}

Task<std::optional<std::vector<IClubRepository::Club>>> ClubRepository::GetClubs(std::vector<QString> clubIds) {
    Log.Info(QString("GetClubs() - Count: %1").arg(clubIds.size()));
    try {
        std::vector<Club> found;
        // A failure halfway leaves the clubs stored so far in the state, though the caller gets
        // nothing. An empty reply is no failure and gives an empty list.
        for (const auto& club : co_await service.GetBulkClubs(clubIds)) found.push_back(Store(club));
        co_return found;
    } catch (const std::exception&) {
        Log.Error(Describe(std::current_exception()));
    }
    co_return std::nullopt;
}

Task<IClubRepository::Club> ClubRepository::RegisterUserAndClub(QString /*managerName*/, QString clubName,
                                                                QString userId, GameServices::Badge badge,
                                                                GameServices::Kit homeKit, GameServices::Kit awayKit,
                                                                ServerTypes::Stadium stadium) {
    const SavingNow saving(clubs.GetData());
    try {
        const auto founded = co_await service.Register(userId, clubName, badge, homeKit, awayKit, stadium);
        if (!founded) throw std::runtime_error("the server sent no club");
        // The club has to be in the state before its squad is initialised, since InitialiseSquad
        // finds it there by id.
        const auto club = clubDataMapper.Populate(*founded);
        co_await InitialiseSquad(club->ClubID);
        co_return club;
    } catch (const std::exception& error) {
        Log.Error(error.what());
        throw;
    }
}

Task<IClubRepository::Club> ClubRepository::InitialiseSquad(QString clubId) {
    const SavingNow saving(clubs.GetData());
    std::optional<ServerTypes::SquadV2> squad;
    try {
        squad = co_await service.GetSquad(clubId, false);
    } catch (const NotFoundException& error) {
        Log.Error(error.what());
    }
    // An await isn't allowed inside a catch handler, so a missing squad is carried out of it as an
    // empty optional. Exceptions other than NotFoundException pass to the caller.
    if (!squad) {
        co_await service.InitialiseSquad(clubId);
        squad = co_await service.GetSquad(clubId, true);
    }
    StoreSquad(*squad, clubId);
    co_return clubs.GetClubByID(clubId);
}

Task<IClubRepository::Club> ClubRepository::GetSquad(QString clubId, bool hydrated) {
    const auto club = clubs.GetClubByID(clubId);
    if (!club) throw std::runtime_error("Club not found. " + clubId.toStdString());
    try {
        // What the player changes meanwhile is newer than the answer.
        int saved = 0;
        std::optional<ServerTypes::SquadV2> squad;
        do {
            // With 4 saved edits before the request and 5 after it, the reply may lack the fifth
            // and the squad is fetched again. The squads of other clubs are read once.
            saved = edits.Saved();
            squad = co_await service.GetSquad(clubId, hydrated);
        } while (clubId == users.GetUserId() && edits.Saved() != saved);
        StoreSquad(*squad, clubId);
    } catch (const std::exception& error) {
        Log.Error(error.what());
        throw;
    }
    if (club->Squad.Get()) clubs.SetRating(*club->Squad.Get(), clubId);
    co_return club;
}

// SquadEdits is told only about the user's own squad, and only after the new one is in the state.
void ClubRepository::StoreSquad(const ServerTypes::SquadV2& from, const QString& clubId) {
    clubs.SetSquad(clubSquadDataMapper.Populate(from, clubId), clubId);
    if (clubId == users.GetUserId()) edits.SquadWasRead(clubId);
}

Task<std::optional<std::vector<int>>> ClubRepository::GetClubsPlayers(QString clubId) {
    std::vector<int> ids;
    try {
        ids = co_await playerRepository.GetClubsPlayersIds(clubId);
    } catch (const std::exception&) {
        Log.Error("No players found for club " + clubId);
        co_return std::nullopt;
    }
    // The list is changed in place: 1, 2, 3 in the record and 2, 3, 4 from the server drop 1 and
    // add 4. The ids go back to the caller even where the club is unknown.
    if (const auto club = clubs.GetClubByID(clubId)) {
        auto& all = club->AllPlayers;
        // Collected first, as removing from the list while walking through it would upset the
        // loop.
        std::vector<int> gone;
        for (const int id : all)
            if (!std::ranges::count(ids, id)) gone.push_back(id);
        for (const int id : gone) all.Remove(id);
        for (const int id : ids)
            if (!all.Contains(id)) all.Add(id);
        // They play elsewhere now, and their records still name this club.
        if (!gone.empty()) playerRepository.GetBulkPlayers(gone).Detach();
    }
    co_return ids;
}

// False means that the sale itself failed. Once it went through, trouble with the local state
// leads to a reload and still to true.
Task<bool> ClubRepository::SellPlayer(int playerID) {
    if (!co_await playerRepository.SellPlayer(playerID)) {
        Log.Error(QString("Selling of player %1 failed").arg(playerID));
        co_return false;
    }
    const QString clubId = users.GetUserId();
    try {
        clubs.RemovePlayerFromClub(clubId, playerID);
        objectives.UpdateSubObjective("complete_starting_objectives", "sell_player_quick_sell").Detach();
        co_return true;
    } catch (const std::exception&) {
        Log.Error(Describe(std::current_exception()));
    }
    // The server has put somebody else in his place.
    co_await ReloadAfterSale(clubId);
    co_return true;
}

Task<> ClubRepository::ReloadUsersClub() {
    const QString id = users.GetUserId();
    // The club comes first, because the player list is only written into a record that exists.
    co_await Get(id);
    co_await GetClubsPlayers(id);
}

Task<> ClubRepository::ReloadAfterSale(QString clubId) {
    try {
        co_await GetSquad(clubId, false);
        co_await GetClubsPlayers(clubId);
    } catch (const std::exception& error) {
        Log.Error(error.what());  // he is sold all the same
    }
}
