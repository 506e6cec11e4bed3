// The founding of a club: opens the first question, and once the club exists leads into the game.
#pragma once

#include "LoadingSpinner.h"
#include "SceneLoader.h"
#include "Welcome.h"
#include "clubs/IClubRepository.h"
#include "gameworld/IGameWorldRepository.h"
#include "messages/ClubMessages.h"
#include "user/UserState.h"

class NewUserEntryPoint : public TaskOwner {
public:
    NewUserEntryPoint(Navigator& navigator, const Broker<ClubCreatedEvent>& clubCreated,
                      const GlobalSettingsScriptable& settings, SceneLoader& scenes, Welcome& welcome,
                      LoadingSpinnerViewModel& spinner, IClubRepository& clubs, IGameWorldRepository& world,
                      const UserState& user)
        : navigator(navigator),
          clubCreated(clubCreated),
          settings(settings),
          scenes(scenes),
          welcome(welcome),
          spinner(spinner),
          clubs(clubs),
          world(world),
          user(user) {}

    void Start();
    void Dispose() { subscription.reset(); }

private:
    Task<> ClubCreatedHandler();
    Task<> FoundClub();

    Navigator& navigator;
    const Broker<ClubCreatedEvent>& clubCreated;
    const GlobalSettingsScriptable& settings;
    SceneLoader& scenes;
    Welcome& welcome;
    LoadingSpinnerViewModel& spinner;
    IClubRepository& clubs;
    IGameWorldRepository& world;
    const UserState& user;
    Subscription subscription;
};
