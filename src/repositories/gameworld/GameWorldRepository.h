/*
 * Declares the implementation of IGameWorldRepository that joins the game world service with the
 * shared states and with the club, user, league and tournament repositories. It owns none of them:
 * they are all held by reference. The public coroutines answer for one club id at a time, while
 * the private helpers split the work into taking over a server answer and loading what belongs to
 * the club.
 */
#pragma once

#include "clubs/ClubState.h"
#include "clubs/IClubRepository.h"
#include "fixtures/FixtureState.h"
#include "gameworld/IGameWorldRepository.h"
#include "leagues/GameWorldService.h"
#include "leagues/ILeagueRepository.h"
#include "leagues/ITournamentRepository.h"
#include "leagues/LeagueState.h"
#include "preferences.h"
#include "settings/MetaState.h"
#include "user/IUserRepository.h"

class GameWorldRepository : public IGameWorldRepository, public TaskOwner {
public:
    /* The object keeps plain references to its arguments, so whoever builds it must keep them
       alive for longer than the repository and its running tasks. */
    GameWorldRepository(IGameWorldService& service, FixtureState& fixtures, TournamentState& tournaments,
                        LeagueState& leagues, ClubState& clubs, MetaState& meta, IClubRepository& clubRepository,
                        IUserRepository& userRepository, ILeagueRepository& leagueRepository,
                        ITournamentRepository& tournamentRepository, Preferences& preferences);

    Task<> RegisterUserAndClub(QString managerName, QString clubName, QString userId, GameServices::Badge badge,
                               GameServices::Kit homeKit, GameServices::Kit awayKit,
                               std::shared_ptr<InventoryItem> homeKitItem, std::shared_ptr<InventoryItem> awayKitItem,
                               std::shared_ptr<InventoryItem> badgeItem, ServerTypes::Stadium stadium) override;
    Task<> InitialiseClub(QString clubId) override;
    void CalculateMatchDay() override;
    Task<Club> JoinCoreGameWorld(QString clubId) override;
    Task<Club> GetClubGameWorld(QString clubId) override;
    Task<Club> GetClubCompetitions(QString clubId) override;
    Task<Club> GetOrJoinGameWorld(QString clubId) override;
    Task<> GetSeasonStatus(int seasonId, QString clubId) override;
    void FinishSeason() override;

private:
    /* Plain functions rather than tasks: they finish before they return, so they can borrow their
       arguments by reference. The optional lets a caller hand on an answer that lacks the part in
       question. */
    Club PlaceInGameWorld(const std::optional<ServerTypes::GameWorld>& from, const QString& clubId);
    Club SetCompetitions(const std::optional<ServerTypes::Competitions>& from, const QString& clubId);
    /* Tasks take the club and the ids by value, because a reference could dangle once the caller
       has gone on. */
    Task<> LoadCompetitions(Club club);
    Task<> LoadPlayers(QString clubId);
    Task<> LoadLeagueFixtures(int league);

    IGameWorldService& service;
    FixtureState& fixtures;
    TournamentState& tournaments;
    LeagueState& leagues;
    ClubState& clubs;
    MetaState& meta;
    IClubRepository& clubRepository;
    IUserRepository& userRepository;
    ILeagueRepository& leagueRepository;
    ITournamentRepository& tournamentRepository;
    Preferences& preferences;
};
