// The game's own scene, after the start, after a founding and after each match: brings it up to date, opens the first
// screen, and keeps the squad in step with the server from then on.
#pragma once

#include "DataPackChoice.h"
#include "FixtureTicker.h"
#include "IRPCService.h"
#include "LoadingSpinner.h"
#include "MatchPreparationService.h"
#include "MetaGameSystems.h"
#include "NavigationMessages.h"
#include "Navigator.h"
#include "ScreenContainers.h"
#include "TutorialController.h"
#include "Welcome.h"
#include "analytics.h"
#include "clubs/IClubRepository.h"
#include "inbox/IAssistantManagerRepository.h"
#include "inbox/INewsFeedRepository.h"
#include "inbox/NewsFeedHandler.h"
#include "localizer.h"
#include "messages/ClubMessages.h"
#include "objectives/IObjectivesRepository.h"
#include "players/IPlayerRepository.h"
#include "updates/TimerService.h"
#include "user/UserState.h"

// Start sets off one long sequence and returns at once. What lasts beyond it are the
// subscriptions, the detached tasks and the bag for catching up, until Dispose ends them.
class GameEntryPoint : public TaskOwner {
public:
    // Holds references only: nothing in it is owned, and each service has to outlive the entry
    // point.
    struct Services {
        Navigator& navigator;
        const ScreenContainers& containers;
        const PreloadedAssetLoader& pages;
        LoadingSpinnerViewModel& spinner;
        ILocalizer& texts;
        IAnalyticsHandler& analytics;
        IRPCService& rpc;
        ITimerService& timers;
        const Broker<TickMinuteEvent>& minutes;
        const Broker<AfterScreenPushEvent>& screenShown;
        const Broker<UpdateSquadEvent>& updateSquad;
        const UserState& user;
        IClubRepository& clubs;
        IPlayerRepository& players;
        IObjectivesRepository& objectives;
        IAssistantManagerRepository& inbox;
        INewsFeedRepository& news;
        NewsFeedHandler& newsFeed;
        IEconomySystem& economy;
        const DataPackChoice& dataPacks;
        FixtureTicker& ticker;
        MatchPreparationService& preparation;
        TutorialController& tutorial;
        const TutorialsScriptableObject& tour;
        Welcome& welcome;
    };
    explicit GameEntryPoint(const Services& services) : on(services) {}

    // The caller gets nothing to wait for, and so doesn't learn from here when the first screen is
    // open.
    void Start() { Run().Detach(); }
    void Dispose();

private:
    Task<> Run();
    Task<> ShowFirstScreen();
    Task<> PopulateRepositories();
    Task<> GetNews();
    Task<> InitializeNewsFeed();
    Task<> JoinUpdates();
    Task<> CatchUp();
    void FollowTheDays();
    void LogLeaving(const char* event, const char* count, const IPlayerRepository::Players& players);
    void OnUpdateSquad(const UpdateSquadEvent& event);
    // True only after the player has confirmed the modal; the quiet reloads leave his screen
    // alone.
    Task<> ReloadSquad(bool thenShowClub);

    // A reference to the caller's struct, not a copy, so the struct itself must live as long as
    // this object.
    const Services& on;
    Subscriptions subscriptions;
    // Kept apart from the other tasks, so that a newer round can replace an older one without
    // touching the rest.
    TaskBag catchingUp;
};
