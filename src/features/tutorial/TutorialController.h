// Leads the newcomer on from stage to stage. The server counts the finished ones; the stage that is due opens when its
// view does.
#pragma once

#include "LoadingSpinner.h"
#include "MetaGameSystems.h"
#include "NavigationMessages.h"
#include "Navigator.h"
#include "TutorialsScriptableObject.h"
#include "analytics.h"
#include "fixtures/FixtureState.h"
#include "notifications/NotificationsService.h"
#include "one_at_a_time.h"
#include "preferences.h"
#include "user/UserState.h"

struct TutorialEvents {
    const Broker<AfterScreenPushEvent>& enterScreen;
    const Broker<AfterModalPushEvent>& enterModal;
    const Broker<TabShownTutorialEvent>& enterTab;
};

class TutorialController : public TaskOwner {
public:
    TutorialController(Navigator& navigator, const TutorialEvents& events, TutorialsScriptableObject& tour,
                       ITutorialsSystem& tutorials, LoadingSpinnerViewModel& spinner, IAnalyticsHandler& analytics,
                       INotificationsService& notifications, Preferences& preferences, FixtureState& fixtures,
                       const UserState& user, MainLoop& loop);
    void Dispose();

    // At the start of the game's scene: true when it has opened the view of the stage that is due.
    Task<bool> CheckForPartiallyCompletedTutorial();
    Task<> ClearTutorialHistory();

    // The player has been through a stage, or has closed it before its end.
    void Finish(const Tutorial& stage) { Complete(&stage).Detach(); }
    void Leave() { tour.left = true; }

private:
    using Entered = std::variant<UIConstants::ScreenViewID, UIConstants::ModalViewID, UIConstants::TabViewID>;
    static Entered ViewOf(const Tutorial& stage);
    void Check(Entered view);
    Task<> CheckForTutorial(Entered view);
    Task<const Tutorial*> DueStage();
    const Tutorial* StageAt(int step) const;
    const MetaGame::Tutorial* Record() const;
    Task<> RestartFromPartiallyCompletedStage(const Tutorial* stage);
    int NextMatch() const;  // 0 when there is none
    Task<> ShowModalWithDeps(UIConstants::ModalViewID modal);
    Task<> GetTabContainer(UIConstants::TabViewID tab);
    Task<> CompleteCurrentTutorial();
    Task<> Complete(const Tutorial* stage);

    Navigator& navigator;
    TutorialsScriptableObject& tour;
    ITutorialsSystem& tutorials;
    LoadingSpinnerViewModel& spinner;
    IAnalyticsHandler& analytics;
    INotificationsService& notifications;
    Preferences& preferences;
    FixtureState& fixtures;
    const UserState& user;
    MainLoop& loop;
    Reactive<bool> updatingTutorial, opening;
    Subscriptions listening;
};
