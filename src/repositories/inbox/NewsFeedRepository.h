// Fills the news feed with what happened to the clubs of the player's league.
#pragma once

#include "clubs/ClubState.h"
#include "inbox/INewsFeedRepository.h"
#include "inbox/NewsFeedItemDataMapper.h"
#include "inbox/SeenMessages.h"
#include "leagues/LeagueState.h"
#include "news/NewsFeedService.h"
#include "one_at_a_time.h"
#include "user/UserState.h"

// Subscribes as well as loads: the request that fetches the news also names the clubs whose news
// the server sends from then on.
class NewsFeedRepository : public INewsFeedRepository, public TaskOwner {
public:
    NewsFeedRepository(INewsFeedService& service, NewsFeedState& state, const LeagueState& leagues,
                       const UserState& user, ClubState& clubs, NewsFeedItemDataMapper& mapper,
                       Preferences& preferences)
        : service(service),
          state(state),
          leagues(leagues),
          user(user),
          clubs(clubs),
          mapper(mapper),
          preferences(preferences) {}

    Task<> Get() override;

private:
    // Logs a failure and throws it on, so Get ends before it marks the feed as initialised.
    Task<std::vector<ServerTypes::NewsItem>> Ask(std::vector<QString> clubIds);

    INewsFeedService& service;
    NewsFeedState& state;
    const LeagueState& leagues;
    const UserState& user;
    ClubState& clubs;
    NewsFeedItemDataMapper& mapper;
    Preferences& preferences;
    // Saves the reading position for the current user; Get renews it, since the key contains the
    // user's id.
    Subscription remembering;
    // Lets a Get that was overtaken while waiting drop its answer.
    Turns loads;
};
