// From the start of the process to the first screen, on an empty data folder and with the local server started in it,
// beside an empty window.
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

static void FirstScreen(benchmark::State& state) {
    CompareTimes(
        state,
        [] {
            const QTemporaryDir folder;
            Run(GAME, {"--check", "--data", folder.path() + "/new"});
        },
        [] { Run(QCoreApplication::applicationFilePath(), {"--empty-window"}); });
}
BENCHMARK(FirstScreen)->Iterations(10)->Unit(benchmark::kMillisecond);

int main(int argc, char** argv) {
    QGuiApplication app(argc, argv);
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
