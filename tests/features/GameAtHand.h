// The whole game in its window, and the game server behind it in the test's hands.
#pragma once

#include "Game.h"
#include "MetaGameSystems.h"
#include "Navigator.h"
#include "facilities/FacilitiesState.h"
#include "newcomer.h"
#include "pictures.h"
#include "test_window.h"
#include "testing.h"
#include "user/UserState.h"
#include "world/World.h"

class GameAtHand {
public:
    GameAtHand() {
        player.wait = [this](const auto& holds) { return WaitUntil(loop, holds, Pace::AsInLife); };
    }

    // Until the first screen is there, with a club that has just been founded, unless the test wants to see the start.
    void Open() {
        if (!EnterGame(game)) qFatal("the game doesn't open");
    }
    template <class... Data> void Visit(UIConstants::ScreenViewID screen, Data... data) {
        Await(loop, navigator.ShowScreen(screen, std::any(data)...));
    }
    // The tab on top, once it is there.
    template <class Tab> Tab& Top(UIConstants::TabViewID id) {
        const auto& views = Get<Navigator>();  // each start has its own
        if (!WaitUntil(loop, [&] {
                return views.GetTopTabID() == id && views.GetTopTab()->viewModel && !views.IsLoadingTab();
            }))
            qFatal("the tab doesn't open");
        return *qobject_cast<Tab*>(views.GetTopTab()->viewModel);
    }
    // The same for a sheet. A message may lie over it until it passes.
    template <class Sheet> Sheet& Top(UIConstants::ModalViewID id) {
        const auto& views = Get<Navigator>();
        if (!WaitUntil(loop, [&] { return views.GetTopModalID() == id && !views.IsLoadingScreenOrModal(); }))
            qFatal("the sheet doesn't open");
        return *qobject_cast<Sheet*>(views.GetTopModal()->viewModel);
    }
    // Once no page is on its way that could take its place.
    void Press(const QString& name) {
        if (!WaitUntil(loop, [&] {
                const auto* item = player.Find(name);
                return item && item->isEnabled() && !IsLoading();
            }))
            qFatal("nothing to press: %s", qPrintable(name));
        player.Press(name);
    }
    // Once that is heard: a message that just opens takes every tap.
    void GoBack() {
        auto& views = Get<Navigator>();
        WaitUntil(loop, [&] { return !views.IsLoadingScreen(); });
        views.GoToPrevious(true, UIConstants::ScreenViewID::ClubOverviewScreen);
    }
    bool IsLoading() {
        const auto& views = Get<Navigator>();
        return views.IsLoadingTab() || views.IsLoadingScreenOrModal() || Get<LoadingSpinnerViewModel>().visible;
    }
    // When everything has come.
    void Draw(const QString& name) {
        int calm = 0;
        WaitUntil(loop, [&] { return (calm = Get<LoadingSpinnerViewModel>().visible ? 0 : calm + 1) > 60; });
        SavePictures(game.window, name);
    }

    // What costs the club cash.
    void Build() {
        if (!player.Find("build-Attacking_Training_Ground")) {
            Visit(UIConstants::ScreenViewID::FacilitiesOverviewScreen);
            WaitUntil(loop, [this] { return player.Find("TrainingGround") != nullptr; });
            player.Press("TrainingGround");
        }
        player.Press("build-Attacking_Training_Ground");
    }
    bool IsBuilding() {
        return Get<FacilitiesState>().CheckForUpgradeInProgress(GWDConstants::FacilityType::TrainingGround).has_value();
    }

    template <class T> T& Get() { return game.root->Get<T>(); }

    // On the server, and in the game as soon as it looks.
    void SetBalance(const char* currency, qint64 amount) {
        server.Change([&](World& world) {
            world.db.Run("UPDATE wallet SET amount = ? WHERE currency = ?", amount, QString(currency));
        });
        Await(loop, Get<IEconomySystem>().RefreshWallet());
    }
    int Balance(GWDConstants::CurrencyType currency) { return Get<UserState>().GetCurrencyAmount(currency); }

    // The assistant manager's notes lie over what a test presses, unless it is about them.
    bool showsNotes = false;

    LogRecorder log;
    QTemporaryDir folder;
    Game game{{.folder = DataFolder{folder.path()}}};
    MainLoop& loop = game.loop;
    LocalServer& server = *game.server;
    Navigator& navigator = Get<Navigator>();
    Person player{game.window};

private:
    Subscription tidying = game.loop.LateUpdate.Subscribe([this] {
        player.TimePasses();
        const auto scene = game.root ? game.root->Get<Navigator>().CurrentLifetimeScope() : nullptr;
        if (!showsNotes && scene && scene->Has(typeid(AssistantManagerNotificationHandlerViewModel)))
            DismissNotes(*scene);
    });
};
