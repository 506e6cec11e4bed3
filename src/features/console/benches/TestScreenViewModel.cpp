/*
 * Runs a list of made-up players through messages. Add and removePlayer only publish; the
 * subscriptions made in OnShown change playerList, which owns the players, and listPaginator,
 * which is given bare pointers to them. Meanwhile ChangePlayers gives them new figures once a
 * second if shouldChange is set.
 */
#include "TestScreenViewModel.h"

#include "TestModals.h"

TestScreenViewModel::TestScreenViewModel(BaseScreenView& view, DebugSpawnBar& bar, MainLoop& loop, Navigator& navigator,
                                         const Scenes& scenes, const GlobalSettingsScriptable& settings,
                                         const Broker<AddPlayerEvent>& added, const Broker<RemovePlayerEvent>& removed)
    : TestBenchViewModel(view, bar),
      loop(loop),
      navigator(navigator),
      scenes(scenes),
      settings(settings),
      added(added),
      removed(removed) {}

Task<> TestScreenViewModel::OnCreated() {
    // The loop in ChangePlayers has no end, so awaiting it here would keep OnCreated from
    // finishing.
    ChangePlayers().Detach();
    co_return;
}

Task<> TestScreenViewModel::ChangePlayers() {
    for (;;) {
        // The wait comes before the check, so the loop also rests for a second between checks
        // while shouldChange is off.
        co_await loop.Delay(std::chrono::seconds(1));
        if (!shouldChange) continue;
        for (const auto& player : playerList) {
            player->age = random.Int(18, 35);
            player->rating = random.Int(30, 99);
            player->condition = random.Int(1, 100);
            player->value = RandomValue();
        }
    }
}

Task<> TestScreenViewModel::OnShown() {
    view.CreateSubscription(added, [this](const auto& event) {
        playerList.push_back(event.toAdd);
        listPaginator.Add(QVariant::fromValue(event.toAdd.get()));
    });
    view.CreateSubscription(removed, [this](const auto& event) {
        // removePlayer publishes null when the list is empty.
        if (!event.toRemove) return;
        // The paginator lets go of the bare pointer before playerList gives up its share in the
        // player.
        listPaginator.Remove(QVariant::fromValue(event.toRemove.get()));
        std::erase(playerList, event.toRemove);
    });
    co_return;
}

// One decimal is kept: 45.67 becomes "£45.7 M".
QString TestScreenViewModel::RandomValue() { return QString("£%1 M").arg(random.Real(1.1, 100.1), 0, 'f', 1); }

void TestScreenViewModel::Add(const QString& name) {
    auto player = std::make_shared<TestPlayer>();
    player->name = name;
    player->rating = random.Int(10, 100);
    player->age = random.Int(16, 35);
    player->condition = random.Int(1, 100);
    player->value = RandomValue();
    added.Publish({player});
}

void TestScreenViewModel::add10Player() {
    const QStringList all{settings.initialScene, settings.loadingScene, settings.clubCreationScene, settings.gameScene,
                          settings.matchScene};
    // The number is the active scene's place in the list above, so players made in gameScene read
    // "Scene 3". A scene that isn't listed gives -1.
    for (int i = 0; i < 10; ++i) Add(QString("Player - %1 - Scene %2").arg(i).arg(all.indexOf(scenes.active.Get())));
}

void TestScreenViewModel::removePlayer() { removed.Publish({playerList.empty() ? nullptr : playerList.back()}); }

void TestScreenViewModel::remove10Player() {
    for (int i = 0; i < 10; ++i) removePlayer();
}

void TestScreenViewModel::select(TestPlayer* player) {
    // Looks up the owner of the bare pointer that the view hands over. The modal then shares the
    // player and can go on showing it after its removal from the list. A pointer that isn't in the
    // list opens nothing.
    const auto found = std::ranges::find(playerList, player, &std::shared_ptr<TestPlayer>::get);
    if (found == playerList.end()) return;
    navigator.ShowModal(UIConstants::ModalViewID::TestModal, TestModalParams{*found}).Detach();
}
