#include "Game.h"

#include "GameClock.h"
#include "InitialEntryPoint.h"
#include "LastClub.h"
#include "Scopes.h"
#include "log.h"
#include "world/Database.h"

#include <QIcon>
#include <QQmlComponent>
#include <QTimer>

// The start doesn't wait for frames: its steps follow each other quicker. Nothing moves before the first screen, and
// each frame that the window draws holds them up, so it draws few. Once somebody has to answer something, or a slow
// server keeps the player waiting anyway, there is no hurry.
class Hurry : public QObject {
public:
    Hurry(MainLoop& loop, QQuickWindow& window, std::function<bool()> isOver, std::function<bool()> isAsked)
        : QObject(&window), loop(loop), window(window), isOver(std::move(isOver)), isAsked(std::move(isAsked)) {
        next.setSingleShot(true);  // there may be a nested event loop, such as a dialogue's
        next.setTimerType(Qt::PreciseTimer);
        later.setSingleShot(true);
        connect(&next, &QTimer::timeout, this, &Hurry::Step);
        connect(&later, &QTimer::timeout, &window, &QQuickWindow::requestUpdate);
        window.installEventFilter(this);
        sinceBegin.start();
        sinceStep.start();
        next.start(0);
    }

private:
    static constexpr int Pause = 250, Patience = 3000;  // ms between two frames, and until the hurry is over

    bool TakesItsTime() const { return isOver() || isAsked() || sinceBegin.elapsed() > Patience; }
    void Step() {
        loop.Step(std::min(double(sinceStep.nsecsElapsed()) / 1e9, 0.25));
        sinceStep.restart();
        if (!isOver()) return next.start(TakesItsTime() ? 16 : 4);
        window.requestUpdate();  // it may have held one back
        deleteLater();
    }
    bool eventFilter(QObject*, QEvent* event) override {
        if (event->type() != QEvent::UpdateRequest) return false;
        if (TakesItsTime() || !sinceFrame.isValid() || sinceFrame.elapsed() >= Pause) {
            sinceFrame.start();
            return false;
        }
        if (!later.isActive()) later.start(Pause - static_cast<int>(sinceFrame.elapsed()));
        return true;
    }

    MainLoop& loop;
    QQuickWindow& window;
    const std::function<bool()> isOver, isAsked;
    QTimer next, later;
    QElapsedTimer sinceBegin, sinceStep, sinceFrame;
};

// What the player sees next is read while the server opens its world.
static void ReadAhead(PreloadedAssetLoader& pages, bool hasClub) {
    using enum UIConstants::ScreenViewID;
    if (!hasClub) return pages.LoadAsync(EnumName(ClubCreationManagerNameScreen)).Detach();
    pages.AddObject("GameFrame", "Frame/GameFrame");
    for (const QString& page : {QString("GameFrame"), EnumName(ClubOverviewScreen)}) pages.LoadAsync(page).Detach();
}

Game::Game(GameOptions given) : options(std::move(given)) {
    if (QCoreApplication::applicationVersion().isEmpty()) QCoreApplication::setApplicationVersion(GOALWARD_VERSION);
    // The world opens on its own thread while the window does.
    if (options.server.isEmpty()) server = std::make_unique<LocalServer>(options.folder, options.day);
    QSurfaceFormat smooth = window.requestedFormat();
    smooth.setSamples(4);  // for the slanted edges of badges and shirts
    window.setFormat(smooth);
    window.setTitle("Goalward");
    window.setIcon(QIcon(":/icon.png"));
    window.resize(1280, 720);
    window.setMinimumSize({667, 375});  // the smallest phone, lying down
    Compose();
    goingBack = backKey.Pressed.Subscribe([this] { GoBack(); });
    window.show();
    new Hurry(
        loop, window, [this] { return frames != nullptr; },
        [this] { return root->Get<Navigator>().GetModalCount() > 0; });
}

Game::~Game() {
    EndTasks();
    frames.reset();
    Dismantle();
}

void Game::Compose() {
    root = Scope::Root();
    root->Instance(options.folder);
    root->Instance(loop);
    root->Instance(address);
    root->Instance<IServerHost>(*this);
    RegisterGame(*root);
    canvas = std::make_unique<Canvas>(*root);
    canvas->modals.backdropTemplate = "Widgets/Veil";
    FillParent(canvas->pages, *window.contentItem());
    FillParent(canvas->modals, *window.contentItem());
    console = std::make_unique<ConsoleWindow>(*root, *window.contentItem());
    AddScenes(*root);
    auto& settings = root->Get<GlobalSettingsScriptable>();
    root->Get<Scenes>().active = settings.initialScene;
    run += root->Get<SceneLoader>().Loaded.Subscribe([this](auto& name, auto& scope) { OnSceneLoaded(name, scope); });
    run += root->Get<Broker<AfterScreenPushEvent>>().Subscribe([this](auto&) { TellStarted(true); });
    run += root->Get<Broker<RequestSceneChangeEvent>>().Subscribe([this, &settings](const auto& event) {
        if (event.newSceneName == settings.initialScene) loop.Post([this] { StartAnew(); });
    });
    // The window is there before the work begins.
    loop.Post([this] { root->Start(); });
}

void Game::Dismantle() {
    run.Clear();
    EndStart();
    console.reset();
    frame.reset();
    canvas.reset();
    root->Get<SceneLoader>().EndAll();
    root.reset();
}

// After a long time in the background what the game shows is out of date, and a deleted account has nothing to show.
void Game::StartAnew() {
    Dismantle();
    started = false;
    Compose();
}

void Game::OnSceneLoaded(const QString& name, Scope& scope) {
    const auto& settings = root->Get<GlobalSettingsScriptable>();
    frame.reset();
    if (name == settings.gameScene) frame = std::make_unique<GameFrame>(scope, *window.contentItem(), canvas->pages);
    if (name != settings.loadingScene) return;
    start = scope.shared_from_this();
    auto& viewModel = start->Get<InitialEntryPoint>();
    run += viewModel.Ended.Subscribe([this](auto) { TellStarted(false); });
    QQmlComponent page(&root->Get<PageEngine>(), QUrl("qrc:/Goalward/Game/StartPage.qml"));
    const QVariantMap club = LastClub::Remembered(root->Get<Preferences>());
    const QVariantMap properties{{"viewModel", QVariant::fromValue(&viewModel)}, {"club", club}};
    startPage = Lay(page, properties, *window.contentItem());
    startPage->stackBefore(&canvas->modals);
    ReadAhead(root->Get<PreloadedAssetLoader>(), !club.isEmpty());
}

void Game::EndStart() {
    startPage.reset();
    start.reset();
}

void Game::TellStarted(bool opened) {
    started = opened;
    if (!frames) frames = std::make_unique<FrameSource>(loop);
    if (opened) loop.Post([this] { EndStart(); });
    Started.Raise(opened);
}

// The key does what the arrow in the bar does. Where there is no bar, the screen knows what it means.
void Game::GoBack() {
    if (console->Close()) return;
    auto& navigator = root->Get<Navigator>();
    // The next scene is still on its way.
    if (!started || !navigator.GetTopScreen() || root->Get<LoadingSpinnerViewModel>().departing) return;
    if (const auto* modal = navigator.modalContainer.TopLasting()) {
        const auto forced = root->Get<GlobalSettingsScriptable>().GetForcedModalsKeys();
        if (!std::ranges::count(forced, modal->identifier)) navigator.CloseModal(*modal);
    } else if (frame) {
        frame->GoBack();
    } else {
        root->Get<Broker<BackButtonOverrideEvent>>().Publish({});
    }
}

Task<> Game::Reach() {
    if (!options.server.isEmpty()) {
        const QUrl http = QUrl::fromUserInput(options.server);  // also "localhost:4000"
        QUrl socket(http);
        socket.setScheme(http.scheme() == "https" ? "wss" : "ws");
        EngineLog.Info("baseURL: " + http.toDisplayString());
        address = {http, socket, options.serverKey.toUtf8()};
        co_return;
    }
    if (!server) server = std::make_unique<LocalServer>(options.folder, options.day);
    co_await loop.Until([this] { return server->IsReady(); });
    try {
        const ServerAddress& local = server->Address();
        address = {local.http, local.socket, local.key.toUtf8()};
        root->Get<GameClock>().Follow(server->Ahead());
    } catch (const DatabaseInUse& why) {
        server.reset();
        throw AlreadyOpen(why.what());
    } catch (const DamagedFile& why) {
        server.reset();
        throw DamagedWorld(why.what());
    } catch (...) {
        server.reset();  // the next try starts another one
        throw;
    }
}

void Game::BeginNewWorld() { LocalServer::SetAside(options.folder); }
