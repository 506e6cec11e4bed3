#include "Game.h"

#include "Scopes.h"

#include <QQmlComponent>

Game::Game(GameOptions given) : options(std::move(given)) {
    if (QCoreApplication::applicationVersion().isEmpty()) QCoreApplication::setApplicationVersion(GOALWARD_VERSION);
    // The world opens on its own thread while the window does.
    if (options.server.isEmpty()) server = std::make_unique<LocalServer>(options.folder, options.day);
    root->Instance(options.folder);
    root->Instance(loop);
    root->Instance(address);
    RegisterGame(*root);
    canvas = std::make_unique<Canvas>(*root);
    canvas->modals.backdropTemplate = "Widgets/Veil";
    root->Get<UIRegistry>().SetCurrentLifetimeScope(root);
    root->Get<Navigator>().SetCurrentLifetimeScope(root);

    root->Start();
    goingBack = backKey.Pressed.Subscribe([this] { GoBack(); });
    sceneChanges = root->Get<Broker<RequestSceneChangeEvent>>().Subscribe([this](const auto& event) {
        if (event.newSceneName == root->Get<GlobalSettingsScriptable>().initialScene)
            loop.Post([this] { StartAnew(); });
    });

    QSurfaceFormat smooth = window.requestedFormat();
    smooth.setSamples(4);  // for the slanted edges of badges and shirts
    window.setFormat(smooth);
    window.setTitle("Goalward");
    window.resize(1280, 720);
    window.setMinimumSize({667, 375});  // the smallest phone, lying down
    FillParent(canvas->pages, *window.contentItem());
    FillParent(canvas->modals, *window.contentItem());
    startPage = Lay("Game/StartPage", root->Get<StartUp>());
    spinner = Lay("Screens/LoadingSpinnerView", root->Get<LoadingSpinnerViewModel>());
    window.show();
    frames = std::make_unique<FrameSource>(loop);
    // The window is there before the work begins.
    auto& start = root->Get<StartUp>();
    start.reachServer = [this] { return ReachServer(); };
    loop.Post([&start] { start.load(); });
}

Game::~Game() {
    EndTasks();
    frames.reset();
    spinner.reset();
    startPage.reset();
    canvas.reset();
    root.reset();
}

std::unique_ptr<QQuickItem> Game::Lay(const QString& name, QObject& viewModel) {
    QQmlComponent page(&root->Get<PageEngine>(), "qrc:/Goalward/" + name + ".qml");
    if (!page.isReady()) throw std::runtime_error(page.errorString().toStdString());
    const QVariantMap properties{{"viewModel", QVariant::fromValue(&viewModel)}};
    std::unique_ptr<QQuickItem> layer(qobject_cast<QQuickItem*>(page.createWithInitialProperties(properties)));
    FillParent(*layer, *window.contentItem());
    return layer;
}

void Game::GoBack() {
    if (!root->Get<StartUp>().open) return;
    auto& navigator = root->Get<Navigator>();
    if (!navigator.GetModalCount()) return navigator.GoToPrevious(false, StartUp::firstScreen);
    const auto forced = root->Get<GlobalSettingsScriptable>().GetForcedModalsKeys();
    if (!std::ranges::count(forced, EnumName(navigator.GetTopModalID()))) navigator.CloseTopModal();
}

// After a long time in the background, what the game shows is out of date.
void Game::StartAnew() {
    root->Get<Navigator>().ResetNavigator(true);
    root->Get<StartUp>().load();
}

Task<> Game::ReachServer() {
    if (!options.server.isEmpty()) {
        const QUrl http(options.server);
        QUrl socket(http);
        socket.setScheme(http.scheme() == "https" ? "wss" : "ws");
        address = {http, socket, options.serverKey.toUtf8()};
        co_return;
    }
    if (!server) server = std::make_unique<LocalServer>(options.folder, options.day);
    co_await loop.Until([this] { return server->IsReady(); });
    try {
        const ServerAddress& local = server->Address();
        address = {local.http, local.socket, local.key.toUtf8()};
    } catch (...) {
        server.reset();  // the next try starts another one
        throw;
    }
}
