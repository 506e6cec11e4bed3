// From the start of the process to the first screen, with the local server started in it, beside an empty window: on an
// empty data folder, and with the club that a player comes back to every day.
#include "newcomer.h"
#include "progress/IStreaksRepository.h"
#include "ratio.h"

#include <QGuiApplication>
#include <QProcess>
#include <QQmlApplicationEngine>
#include <QQuickWindow>
#include <QTemporaryDir>

static void Run(const QString& program, const QStringList& arguments) {
    QProcess process;
    process.start(program, arguments);
    if (!process.waitForFinished() || process.exitCode() != 0) qFatal("%s failed", qPrintable(program));
}

static void Itself(const QStringList& arguments) { Run(QCoreApplication::applicationFilePath(), arguments); }
static void EmptyWindow() { Itself({"--empty-window"}); }

static void FirstStart(benchmark::State& state) {
    const auto start = [] {
        const QTemporaryDir folder;
        Run(GAME, {"--check", "--data", folder.path() + "/new"});
    };
    CompareTimes(state, start, EmptyWindow);
}
BENCHMARK(FirstStart)->Iterations(10)->Unit(benchmark::kMillisecond);

static void SecondStart(benchmark::State& state) {
    const QTemporaryDir folder;
    Itself({"--found", folder.path()});
    CompareTimes(state, [&] { Run(GAME, {"--check", "--data", folder.path()}); }, EmptyWindow);
}
BENCHMARK(SecondStart)->Iterations(10)->Unit(benchmark::kMillisecond);

int main(int argc, char** argv) {
    QGuiApplication app(argc, argv);
    if (const auto found = app.arguments().indexOf("--found"); found > 0) {
        Game game({.folder = DataFolder{app.arguments().value(found + 1)}});
        if (!EnterGame(game)) return 1;
        // The day's reward is taken, so that nothing stands before the club.
        Await(game.loop, game.root->Get<IStreaksRepository>().ClaimStreak("daily_login"));
        return 0;
    }
    if (app.arguments().contains("--empty-window")) {
        QQmlApplicationEngine engine;
        engine.loadData("import QtQuick\nWindow { width: 1280; height: 720; visible: true }");
        QObject::connect(qobject_cast<QQuickWindow*>(engine.rootObjects().value(0)), &QQuickWindow::frameSwapped, &app,
                         &QCoreApplication::quit, Qt::QueuedConnection);
        return app.exec();
    }
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
