// Keeps the news coming while the game runs, and fills the names into a piece of news when somebody first shows it.
#pragma once

#include "clubs/ClubState.h"
#include "fixtures/FixtureState.h"
#include "inbox/NewsFeedItemDataMapper.h"
#include "leagues/ILeagueRepository.h"
#include "leagues/ITournamentRepository.h"
#include "leagues/LeagueState.h"
#include "messages/ServerMessages.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerState.h"
#include "user/UserState.h"

#include <map>

class NewsFeedHandler : public TaskOwner {
public:
    NewsFeedHandler(NewsFeedState& feed, const Broker<StreamEvent>& stream, NewsFeedItemDataMapper& mapper,
                    PlayerState& players, IPlayerRepository& playerRepository, ClubState& clubs,
                    IClubRepository& clubRepository, UserState& users, const FixtureState& fixtures,
                    ILeagueRepository& leagues, ITournamentRepository& tournaments)
        : feed(feed),
          stream(stream),
          mapper(mapper),
          players(players),
          playerRepository(playerRepository),
          clubs(clubs),
          clubRepository(clubRepository),
          users(users),
          fixtures(fixtures),
          leagues(leagues),
          tournaments(tournaments) {}

    // From now on; a second call changes nothing.
    void Subscribe();
    void Dispose() { subscription.reset(); }
    // No news tells of managers who came while nobody listened, as during a match. False when nobody did.
    Task<bool> FindNewManagers();
    // Fails when a name can't be loaded, and then tries again the next time. Who shows it meanwhile waits for the same.
    Task<> ResolveNewsFeedMessage(std::shared_ptr<NewsFeedMessage> message);

private:
    Task<> FillInNames(std::shared_ptr<NewsFeedMessage> message);
    Task<> PopulateNewsItem(QString payload);
    Task<> RenewCompetitions();
    Task<QString> NameOfPlayer(int id);
    Task<QString> NameOfClub(QString id);
    Task<QString> NameOfUser(QString id, QString clubId);

    NewsFeedState& feed;
    const Broker<StreamEvent>& stream;
    NewsFeedItemDataMapper& mapper;
    PlayerState& players;
    IPlayerRepository& playerRepository;
    ClubState& clubs;
    IClubRepository& clubRepository;
    UserState& users;
    const FixtureState& fixtures;
    ILeagueRepository& leagues;
    ITournamentRepository& tournaments;
    Subscription subscription;
    std::map<std::shared_ptr<NewsFeedMessage>, Task<>> resolving;
};
