/*
 * Leads a club from registration to a state in which it can play. InitialiseClub() runs the steps
 * in a fixed order: the game world gives the season, the competitions give the ids of league and
 * cups, and LoadCompetitions() fetches standings, fixtures, players and ladders by these ids. The
 * replies are written into the club that ClubState holds, so later steps read there what earlier
 * ones stored. A preference remembers across restarts which season's end the manager has already
 * seen.
 */
#include "gameworld/GameWorldRepository.h"

#include "economy/InventoryState.h"
#include "http/HTTPExceptions.h"
#include "leagues/CompetitionDataMappers.h"
#include "log.h"

using Club = IGameWorldRepository::Club;

static constexpr const char* finishedSeason = "FinishedSeason";
// Club and season together, such as "c1/7", so that another club's record isn't mistaken for this
// one's.
static QString SeasonOf(const ClubData& club, int season) {
    return QString("%1/%2").arg(club.ClubID.Get()).arg(season);
}

GameWorldRepository::GameWorldRepository(IGameWorldService& service, FixtureState& fixtures,
                                         TournamentState& tournaments, LeagueState& leagues, ClubState& clubs,
                                         MetaState& meta, IClubRepository& clubRepository,
                                         IUserRepository& userRepository, ILeagueRepository& leagueRepository,
                                         ITournamentRepository& tournamentRepository, Preferences& preferences)
    : service(service),
      fixtures(fixtures),
      tournaments(tournaments),
      leagues(leagues),
      clubs(clubs),
      meta(meta),
      clubRepository(clubRepository),
      userRepository(userRepository),
      leagueRepository(leagueRepository),
      tournamentRepository(tournamentRepository),
      preferences(preferences) {}

// The three items must not be null, as their ids are read before anything is sent. The cosmetics
// are stored and read back before the club is registered. A failure at any step ends the whole
// chain, and what was sent before it isn't taken back.
Task<> GameWorldRepository::RegisterUserAndClub(QString managerName, QString clubName, QString userId,
                                                GameServices::Badge badge, GameServices::Kit homeKit,
                                                GameServices::Kit awayKit, std::shared_ptr<InventoryItem> homeKitItem,
                                                std::shared_ptr<InventoryItem> awayKitItem,
                                                std::shared_ptr<InventoryItem> badgeItem,
                                                ServerTypes::Stadium stadium) {
    co_await userRepository.SetUserCosmetics(userId, homeKitItem->id, awayKitItem->id, badgeItem->id);
    co_await userRepository.GetUserCosmetics("");
    const auto club =
        co_await clubRepository.RegisterUserAndClub(managerName, clubName, userId, badge, homeKit, awayKit, stadium);
    co_await InitialiseClub(club->ClubID);
}

Task<> GameWorldRepository::InitialiseClub(QString clubId) {
    // Turns a missing club into an exception, so that it takes the same way through logging and
    // rethrowing as a failed request.
    const auto found = [](Club club) {
        if (!club) throw std::runtime_error("the game doesn't know this club");
        return club;
    };
    Club club;
    try {
        club = found(co_await GetOrJoinGameWorld(clubId));
        Log.Info(QString("Club in Game world %1").arg(club->GameworldId.Get()));
    } catch (const std::exception&) {
        Log.Error("No game world found for club after checking existing and attemping to join...");
        throw;
    }
    try {
        club = found(co_await GetClubCompetitions(clubId));
        Log.Info("Club in competitions: " + club->competitions.ToString());
    } catch (const std::exception&) {
        Log.Error("Error getting clubs competitions.");
        throw;
    }
    try {
        co_await LoadCompetitions(club);
    } catch (const std::exception&) {
        Log.Error("Error getting clubs league fixtures or standings.");
        Log.Error(Describe(std::current_exception()));
        throw;
    }
    // Needs the fixtures that LoadCompetitions() has just fetched.
    CalculateMatchDay();
}

Task<> GameWorldRepository::LoadCompetitions(Club club) {
    // Emptied first, so that nothing of an earlier club or season is left among the new data. If
    // loading fails, they stay without it.
    tournaments.ResetData();
    fixtures.ResetData();
    auto& competitions = club->competitions;
    const int league = competitions.DomesticLeague.LeagueID, cup = competitions.DomesticCup.CupID;
    // These requests don't need each other's results, so they are collected and awaited together.
    // A cup id of zero means that there is no ladder to fetch.
    std::vector<Task<>> loading;
    loading.push_back(GetSeasonStatus(club->SeasonId, club->ClubID));
    loading.push_back(LoadPlayers(club->ClubID));
    loading.push_back(WithoutResult(leagueRepository.GetLeagueStandings(league)));
    loading.push_back(LoadLeagueFixtures(league));
    if (cup) loading.push_back(tournamentRepository.GetCupLadder(cup));
    co_await All(std::move(loading));

    // A club outside the Champions Cup gets the top one instead. An empty reply resets it, so that
    // no older cup stays.
    if (!competitions.IsInChampionsCup()) {
        const auto top = co_await tournamentRepository.GetTopChampsCup();
        competitions.TopChampionsCup = top ? *top : TopChampionsCup();
    }
    // Asked only after TopChampionsCup is settled. Where no cup is to be shown, no ladder is
    // fetched.
    const auto [champions, knockout] = competitions.GetShownChampionsCup();
    if (champions) co_await tournamentRepository.GetChampionsCupLadder(champions, knockout);
}

// The repository reports missing players by a false result, which would go unnoticed among the
// tasks awaited together. As an exception it stops the start.
Task<> GameWorldRepository::LoadPlayers(QString clubId) {
    if (!co_await clubRepository.GetClubsPlayers(clubId)) throw std::runtime_error("the club's players aren't there");
}

// Without them the manager would prepare for the wrong match.
Task<> GameWorldRepository::LoadLeagueFixtures(int league) {
    if (!co_await leagueRepository.GetLeagueFixtures(league, true))
        throw std::runtime_error("the league's fixtures aren't there");
}

// A missing season is an error, while an unknown club is passed over. The status is stored before
// the club is asked whether its season has ended. If season 7 of club c1 is still running, a
// record "c1/7" is deleted, but "c1/6" is kept.
Task<> GameWorldRepository::GetSeasonStatus(int seasonId, QString clubId) {
    const auto season = co_await service.GetSeason(seasonId);
    if (!season) throw std::runtime_error("the season isn't there");
    const auto club = clubs.GetClubByID(clubId);
    if (!club) co_return;
    club->SeasonStatus = season->Status;
    if (club->HasClubsSeasonEnded()) co_return;
    // A tester may have gone through its end before it comes. What has been read in another world stays so.
    club->SetUserEndOfSeasonModalFinished(false);
    if (preferences.GetText(finishedSeason) == SeasonOf(*club, seasonId)) preferences.Delete(finishedSeason);
}

// The flag serves the running game. The preference lets PlaceInGameWorld() set it again after a
// restart, and is saved at once.
void GameWorldRepository::FinishSeason() {
    const auto club = clubRepository.GetUsersClub();
    if (!club) return;
    club->SetUserEndOfSeasonModalFinished(true);
    preferences.Set(finishedSeason, SeasonOf(*club, club->SeasonId));
    preferences.Save();
}

// Without a matchday the season day stays as it was.
void GameWorldRepository::CalculateMatchDay() {
    if (const auto day = fixtures.GetMatchday()) meta.SetSeasonDay(day->current, day->total);
}

// Only a NotFoundException leads to joining; other failures go straight to the caller. An empty
// reply or an unknown club gives null without an attempt to join.
Task<Club> GameWorldRepository::GetOrJoinGameWorld(QString clubId) {
    try {
        co_return PlaceInGameWorld(co_await service.GetClubGameWorld(clubId), clubId);
    } catch (const NotFoundException&) {
        Log.Error("Club " + clubId + " is not in a game world, attempting to join core game world...");
    }
    // Stands outside the handler above, because a coroutine can't await inside a catch block.
    try {
        const auto joined = co_await service.JoinCoreGameWorld(clubId);
        Log.Info("Club " + clubId + " joined core game world.");
        co_return PlaceInGameWorld(joined, clubId);
    } catch (const NotFoundException&) {
        Log.Error("Club " + clubId + " couldn't join core game world.");
        throw;
    }
}

Task<Club> GameWorldRepository::JoinCoreGameWorld(QString clubId) {
    // Lives until the coroutine ends, so it spans both the request and the storing of its reply.
    const SavingNow saving(leagues.GetData());
    co_return PlaceInGameWorld(co_await service.JoinCoreGameWorld(clubId), clubId);
}

Task<Club> GameWorldRepository::GetClubGameWorld(QString clubId) {
    co_return PlaceInGameWorld(co_await service.GetClubGameWorld(clubId), clubId);
}

Task<Club> GameWorldRepository::GetClubCompetitions(QString clubId) {
    co_return SetCompetitions(co_await service.GetClubCompetitions(clubId), clubId);
}

// Null if the club is unknown or the reply is empty, and then nothing has been changed.
Club GameWorldRepository::PlaceInGameWorld(const std::optional<ServerTypes::GameWorld>& from, const QString& clubId) {
    const auto club = clubs.GetClubByID(clubId);
    if (!club || !from) return nullptr;
    club->GameworldId = from->GameworldId;
    club->LeagueClubId = from->LeagueClubId;
    // What the record says is of the season before, or nothing after a new start.
    if (club->SeasonId != from->SeasonId)
        club->SetUserEndOfSeasonModalFinished(preferences.GetText(finishedSeason) == SeasonOf(*club, from->SeasonId));
    // Overwritten only now, since the comparison above needs the old season. A club that moves
    // from 7 to 8 has its flag cleared if the record says "c1/7", and set if it says "c1/8".
    club->SeasonId = from->SeasonId;
    club->SeasonNumber = from->Season.SeasonNumber;
    return club;
}

// What the reply lacks, the club doesn't play in (any longer).
Club GameWorldRepository::SetCompetitions(const std::optional<ServerTypes::Competitions>& from, const QString& clubId) {
    const auto club = clubs.GetClubByID(clubId);
    if (!club) {
        Log.Error("UpdateClubWithCompetitions() - Club data not found.");
        return nullptr;
    }
    // An empty reply leaves the competitions as they were, unlike a reply in which single ones are
    // missing.
    if (!from) return nullptr;
    auto& to = club->competitions;
    to.OverallForm = ConvertStringToFormCollection(from->overallForm);
    // A default record stands in for a missing league, and likewise for the cups below, so that
    // ids and form of an earlier season are overwritten.
    const auto league = from->domesticLeague.value_or(ServerTypes::DomesticLeague());
    to.DomesticLeague.LeagueID = league.LeagueId;
    to.DomesticLeague.Division = league.Division;
    to.DomesticLeague.Points = league.Points;
    to.DomesticLeague.Position = league.Position;
    to.DomesticLeague.Form = ConvertStringToFormCollection(league.Form);
    const auto cup = from->domesticCup.value_or(ServerTypes::DomesticCup());
    // LoadCompetitions() decides by this id whether to fetch the cup's ladder.
    to.DomesticCup.CupID = cup.CupId;
    to.DomesticCup.HighestStageReached = cup.HighestStageReached;
    to.DomesticCup.Form = ConvertStringToFormCollection(cup.Form);
    const auto champions = from->championsCup.value_or(ServerTypes::ChampionsCup());
    to.ChampionsCup.ChampionsCupID = champions.championsCupId;
    to.ChampionsCup.CurrentStage = champions.currentStage;
    to.ChampionsCup.GroupID = champions.groupId;
    to.ChampionsCup.KnockoutID = champions.knockoutId;
    to.ChampionsCup.Form = ConvertStringToFormCollection(champions.Form);
    return club;
}
