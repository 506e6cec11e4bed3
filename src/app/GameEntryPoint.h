// The game's own scene, after the start, after a founding and after each match: brings it up to date, opens the first
// screen, and keeps the squad in step with the server from then on.
#pragma once

#include "DataPackChoice.h"
#include "FixtureTicker.h"
#include "IRPCService.h"
#include "LoadingSpinner.h"
#include "MatchPreparationService.h"
#include "MetaGameSystems.h"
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

class GameEntryPoint : public TaskOwner {
public:
    GameEntryPoint(Navigator& navigator, const UserState& user, ITimerService& timers, IRPCService& rpc,
                   LoadingSpinnerViewModel& spinner, IObjectivesRepository& objectives,
                   IAssistantManagerRepository& inbox, INewsFeedRepository& news, IAnalyticsHandler& analytics,
                   IClubRepository& clubs, IPlayerRepository& players, ILocalizer& texts,
                   const PreloadedAssetLoader& pages, const Broker<UpdateSquadEvent>& updateSquad,
                   FixtureTicker& ticker, MatchPreparationService& preparation, NewsFeedHandler& newsFeed,
                   TutorialController& tutorial, const TutorialsScriptableObject& tour,
                   const ScreenContainers& containers, IEconomySystem& economy, const DataPackChoice& dataPacks,
                   Welcome& welcome, const Broker<TickMinuteEvent>& minutes);

    void Start() { Run().Detach(); }
    void Dispose();

private:
    class Step;
    Task<> Run();
    Task<> ShowFirstScreen();
    std::vector<Task<>> PopulateRepositories();
    Task<> GetNews();
    Task<> InitializeNewsFeed();
    Task<> JoinUpdates();
    Task<> CatchUp();
    void FollowTheDays();
    void LogLeaving(const char* event, const char* count, const IPlayerRepository::Players& players);
    void OnUpdateSquad(const UpdateSquadEvent& event);
    Task<> ReloadSquad(bool thenShowClub);

    Navigator& navigator;
    const UserState& user;
    ITimerService& timers;
    IRPCService& rpc;
    LoadingSpinnerViewModel& spinner;
    IObjectivesRepository& objectives;
    IAssistantManagerRepository& inbox;
    INewsFeedRepository& news;
    IAnalyticsHandler& analytics;
    IClubRepository& clubs;
    IPlayerRepository& players;
    ILocalizer& texts;
    const PreloadedAssetLoader& pages;
    const Broker<UpdateSquadEvent>& updateSquad;
    FixtureTicker& ticker;
    MatchPreparationService& preparation;
    NewsFeedHandler& newsFeed;
    TutorialController& tutorial;
    const TutorialsScriptableObject& tour;
    const ScreenContainers& containers;
    IEconomySystem& economy;
    const DataPackChoice& dataPacks;
    Welcome& welcome;
    const Broker<TickMinuteEvent>& minutes;
    Subscriptions subscriptions;
    TaskBag catchingUp;
};
