// Made-up players whose figures change while they are shown: a list in pages, fed by messages.
#pragma once

#include "DebugSpawnBar.h"
#include "ListPaginator.h"
#include "NavigationMessages.h"
#include "Scenes.h"
#include "random.h"
#include "settings/GlobalSettings.h"

// Gives the view players with observable figures and a screen that adds, removes and changes them.
// Requests from the view become messages, and the screen's own subscriptions to the same brokers
// update the list. The plain test modal shows these player objects too, so a change made in one
// place appears in the other.
struct TestPlayer : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by the test screen")
    SHOWN(QString, name)
    SHOWN(int, rating)
    SHOWN(int, age)
    SHOWN(int, condition)
    SHOWN(QString, value)
};

class TestScreenViewModel : public TestBenchViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, shouldChange)
    SHOWN_PART(ListPaginator, listPaginator)

public:
    TestScreenViewModel(BaseScreenView& view, DebugSpawnBar& bar, MainLoop& loop, Navigator& navigator,
                        const Scenes& scenes, const GlobalSettingsScriptable& settings,
                        const Broker<AddPlayerEvent>& added, const Broker<RemovePlayerEvent>& removed);

    Task<> OnCreated();
    Task<> OnShown();
    Q_INVOKABLE void addPlayer() { Add("Player"); }
    Q_INVOKABLE void add10Player();
    Q_INVOKABLE void removePlayer();
    Q_INVOKABLE void remove10Player();
    Q_INVOKABLE void select(TestPlayer* player);

private:
    // Runs without end, so it is started detached.
    Task<> ChangePlayers();
    void Add(const QString& name);
    QString RandomValue();

    MainLoop& loop;
    Navigator& navigator;
    const Scenes& scenes;
    const GlobalSettingsScriptable& settings;
    // Both used to publish and to subscribe: the screen hears its own messages.
    const Broker<AddPlayerEvent>& added;
    const Broker<RemovePlayerEvent>& removed;
    RandomSource random;
    // Owns the players. They stand in the order in which they were added, and removePlayer takes
    // the last.
    std::vector<std::shared_ptr<TestPlayer>> playerList;
    ListPaginator listPaginator;
};
