#include "Game.h"
#include "NavigationMessages.h"
#include "Navigator.h"
#include "ScreenContainers.h"
#include "device/IDeviceFacts.h"
#include "log.h"
#include "log_file.h"

#include <unistd.h>
#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QLibraryInfo>
#include <QLoggingCategory>
#include <QScreen>
#include <QSocketNotifier>
#include <QStandardPaths>
#include <csignal>

// Nobody needs a display to read what the program is and takes.
static bool OnlyTells(const QString& argument) {
    return QStringList{"-h", "--help", "--help-all", "-v", "--version"}.contains(argument);
}

// Where there is none, Qt would end by a crash and advise to install the game again.
static bool HasDisplay() {
    const QDir plugins(QLibraryInfo::path(QLibraryInfo::PluginsPath) + "/platforms");
    return qEnvironmentVariableIsSet("DISPLAY") || qEnvironmentVariableIsSet("QT_QPA_PLATFORM") ||
           (qEnvironmentVariableIsSet("WAYLAND_DISPLAY") && !plugins.entryList({"libqwayland*"}).isEmpty());
}

// Beside Wayland there is X, where a window tells when it is minimised and comes back when a message is pressed. Qt
// would also complain of a missing plugin for Wayland.
static std::unique_ptr<QCoreApplication> OpenDisplay(int& argc, char** argv) {
    const bool isMine = qEnvironmentVariableIsSet("DISPLAY") && !qEnvironmentVariableIsSet("QT_QPA_PLATFORM");
    if (isMine) qputenv("QT_QPA_PLATFORM", "xcb;wayland");
    auto app = std::make_unique<QGuiApplication>(argc, argv);
    if (isMine) qunsetenv("QT_QPA_PLATFORM");  // the browser that the game opens chooses for itself
    return app;
}

// Where there is no graphics card, the processor draws. Qt's own painter does it several times as fast as a card that
// is played by software, and only where something has changed.
static void ChooseRenderer() {
    if (qEnvironmentVariableIsEmpty("QT_QUICK_BACKEND") && LinuxDevice().Read().gpuType.isEmpty())
        QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
}

// With the sounds Qt 6.8 loads what plays films. That would look for hardware that helps, and tell the terminal of each
// that isn't there.
static void DoWithoutFilms() {
    for (const char* way : {"QT_FFMPEG_DECODING_HW_DEVICE_TYPES", "QT_FFMPEG_ENCODING_HW_DEVICE_TYPES"})
        qputenv(way, ",");
    QLoggingCategory::setFilterRules("qt.multimedia.ffmpeg.info=false");
}

// Ctrl+C and the end of the desktop's session close the game as its window does, which writes down what it remembers.
// Who asks once more doesn't wait for that. Nobody is there to answer what a window may ask before it closes.
static int asking[2];
static void Ask(int signal) {
    std::signal(signal, SIG_DFL);
    [[maybe_unused]] const auto told = write(asking[1], "", 1);
}
static void CloseWhenAsked() {
    if (pipe(asking) != 0) return;
    QObject::connect(new QSocketNotifier(asking[0], QSocketNotifier::Read, qApp), &QSocketNotifier::activated, qApp,
                     [] { QCoreApplication::exit(); });
    for (const int signal : {SIGHUP, SIGINT, SIGTERM})
        if (std::signal(signal, Ask) == SIG_IGN) std::signal(signal, SIG_IGN);  // as under nohup
}

// The game that is played reads its pages ahead, which tests don't: each has to load here as well.
template <class ID> static Task<> LoadAll(PreloadedAssetLoader* pages) {
    for (const auto id : EnumValues<ID>())
        if (pages->Has(EnumName(id))) co_await pages->LoadAsync(EnumName(id));
}

static Task<> EndWithEveryPage(PreloadedAssetLoader* pages) {
    int result = 0;
    try {
        co_await LoadAll<UIConstants::ScreenViewID>(pages);
        co_await LoadAll<UIConstants::ModalViewID>(pages);
        co_await LoadAll<UIConstants::TabViewID>(pages);
    } catch (const std::exception& failure) {
        Log.Error(QString("A page can't be loaded: %1").arg(failure.what()));
        result = 1;
    }
    QCoreApplication::exit(result);
}

int main(int argc, char** argv) {
    const bool tells = std::any_of(argv + 1, argv + argc, OnlyTells);
    if (!tells && !HasDisplay()) {
        std::fputs(
            "Goalward opens a window, and there is no display here: DISPLAY isn't set.\n"
            "Wayland does as well, once the package qt6-wayland is installed.\n",
            stderr);
        return 1;
    }
    const auto app = tells ? std::make_unique<QCoreApplication>(argc, argv) : OpenDisplay(argc, argv);
    QCoreApplication::setApplicationName("Goalward");
    QCoreApplication::setApplicationVersion(GOALWARD_VERSION);

    QCommandLineParser options;
    options.setApplicationDescription("Found a football club and run it.");
    options.addHelpOption();
    options.addVersionOption();
    options.addOptions({{"data", "Keep the club and its world in this folder.", "folder",
                         QStandardPaths::writableLocation(QStandardPaths::AppLocalDataLocation)},
                        {"server", "Play in the world of another game, whose log tells its address.", "address"},
                        {"key", "What that server expects from the game, if not the usual.", "key", LocalServerKey},
                        {"day", "Play in a world of its own, whose days take so many minutes.", "minutes", "1440"},
                        {"check", "Open the first screen and end; 1 if it can't be reached."},
                        {"check-pages", "The same, but load all other pages before the end."}});
    options.process(*app);
    // Of a name with a blank and no quotes only the first word reaches its option, and another club would open.
    if (!options.positionalArguments().isEmpty() || options.value("data").isEmpty()) {
        std::fputs("Goalward takes only options, such as --data \"my club\"; --help lists them\n", stderr);
        return 1;
    }
    const int day = options.value("day").toInt();
    if (day < 1) {
        std::fputs("--day takes whole minutes, such as --day 10\n", stderr);
        return 1;
    }

    CloseWhenAsked();
    ChooseRenderer();
    DoWithoutFilms();
    DataFolder folder{options.value("data")};
    // A world keeps the days that it began with. In another's world the folder tells who plays.
    if (options.isSet("day") && !options.isSet("data") && !options.isSet("server"))
        folder.path += QString("/day-%1").arg(day);
    const LogFile log(folder.File("goalward.log"));
    Game game({.folder = folder,
               .server = options.value("server"),
               .serverKey = options.value("key"),
               .day = std::chrono::minutes(day)});
    // Where the window and its frame would reach beyond the screen, it takes all the room there is.
    const QSize room = game.window.screen()->availableSize();
    if (room.width() < 1300 || room.height() < 780) game.window.showMaximized();
    Subscriptions checking;
    if (options.isSet("check") || options.isSet("check-pages")) {
        checking += game.Started.Subscribe([&](bool opened) {
            if (!opened || !options.isSet("check-pages")) return QCoreApplication::exit(opened ? 0 : 1);
            EndWithEveryPage(&game.root->Get<PreloadedAssetLoader>()).Detach();
        });
        // Nobody is there to answer what greets a player before it.
        checking += game.root->Get<Broker<AfterModalPushEvent>>().Subscribe(
            [&](const auto&) { game.root->Get<Navigator>().CloseAllModals(); });
    }
    return app->exec();
}
