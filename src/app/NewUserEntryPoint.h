// The founding of a club: opens the wizard where the player left it, and once the club exists leads into the game.
#pragma once

#include "FoundingStage.h"
#include "LoadingSpinner.h"
#include "SceneLoader.h"
#include "Welcome.h"
#include "messages/ClubMessages.h"

class NewUserEntryPoint : public TaskOwner {
public:
    NewUserEntryPoint(Navigator& navigator, const Broker<ClubCreatedEvent>& clubCreated,
                      const GlobalSettingsScriptable& settings, SceneLoader& scenes, Welcome& welcome,
                      LoadingSpinnerViewModel& spinner, Founding& founding, FoundingStage& stage)
        : navigator(navigator),
          clubCreated(clubCreated),
          settings(settings),
          scenes(scenes),
          welcome(welcome),
          spinner(spinner),
          founding(founding),
          stage(stage) {}

    void Start();
    void Dispose() { subscription.reset(); }

private:
    Task<> ClubCreatedHandler();

    Navigator& navigator;
    const Broker<ClubCreatedEvent>& clubCreated;
    const GlobalSettingsScriptable& settings;
    SceneLoader& scenes;
    Welcome& welcome;
    LoadingSpinnerViewModel& spinner;
    Founding& founding;
    FoundingStage& stage;
    Subscription subscription;
};
