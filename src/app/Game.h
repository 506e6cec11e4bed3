// The whole game in one window, and the game server beside it. A run of the game is composed of scopes and the pages
// that show them; starting anew ends them all and composes another run in the same window.
#pragma once

#include "BackKey.h"
#include "ConsoleFeature.h"
#include "DoubleTap.h"
#include "DrawnInside.h"
#include "GameFrame.h"
#include "GameServerSettings.h"
#include "IServerHost.h"
#include "LocalServer.h"
#include "registration.h"

#include <QQuickWindow>

struct GameOptions {
    DataFolder folder;
    QString server = {};  // the address of another game server; without it a local one is started
    QString serverKey = LocalServerKey;
    Span day = std::chrono::hours(24);  // of the local world, if it is new
};

class Game : public IServerHost, public TaskOwner {
public:
    explicit Game(GameOptions options);
    ~Game() override;

    // True with each screen that opens, the first one included. False when the player reads why none does.
    Events<bool> Started;
    bool HasStarted() const { return started; }

    std::unique_ptr<LocalServer> server;  // none when the game plays in another one's world
    MainLoop loop;
    std::shared_ptr<Scope> root;
    QQuickWindow window;

private:
    Task<> Reach() override;
    void BeginNewWorld() override;
    void Compose();
    void Dismantle();
    void StartAnew();
    void OnSceneLoaded(const QString& name, Scope& scope);
    void GoBack();
    void EndStart();
    void TellStarted(bool opened);

    GameOptions options;
    GameServerSettings address;
    std::unique_ptr<Canvas> canvas;
    std::shared_ptr<Scope> start;  // lives until the first screen covers its page
    std::unique_ptr<QQuickItem> startPage;
    std::unique_ptr<GameFrame> frame;  // while the game's own scene is loaded
    std::unique_ptr<ConsoleWindow> console;
    BackKey backKey{window};
    DoubleTap doubleTap{window};
    DrawnInside drawnInside{window};
    Subscription goingBack;
    Subscriptions run;  // what this run tells
    bool started = false;
    std::unique_ptr<FrameSource> frames;
};
