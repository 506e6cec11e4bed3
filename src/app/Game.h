// The whole game in one window: its scope, its start, and the game server beside it.
#pragma once

#include "BackKey.h"
#include "GameServerSettings.h"
#include "LocalServer.h"
#include "StartUp.h"
#include "registration.h"

#include <QQuickWindow>

struct GameOptions {
    DataFolder folder;
    QString server = {};  // the address of another game server; without it a local one is started
    QString serverKey = {};
    Span day = std::chrono::hours(24);  // how long a day of the local world takes
};

class Game : public TaskOwner {
public:
    explicit Game(GameOptions options);
    ~Game();

    std::unique_ptr<LocalServer> server;  // none when the game plays in another one's world
    MainLoop loop;
    // They go in the reverse order: a view's scope lies below the root scope.
    std::shared_ptr<Scope> root = Scope::Root();
    QQuickWindow window;

private:
    Task<> ReachServer();
    // A page over the whole window, above those before it.
    std::unique_ptr<QQuickItem> Lay(const QString& name, QObject& viewModel);
    void GoBack();
    void StartAnew();

    GameOptions options;
    GameServerSettings address;
    std::unique_ptr<Canvas> canvas;
    std::unique_ptr<QQuickItem> startPage, spinner;
    BackKey backKey{window};
    Subscription goingBack, sceneChanges;
    std::unique_ptr<FrameSource> frames;
};
