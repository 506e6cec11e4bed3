/*
 * Measures what a frame costs while a player is dragged over the tactics board. A handler with
 * thirty made-up players feeds a TacticsComponent, which a QML editor shows in a window driven by
 * a render control. Mouse events are sent straight to that window, and after each one the events
 * are processed and the layout is polished by hand. Nothing is drawn, so the figures cover input,
 * bindings and layout only.
 */
#include "FormationData.h"
#include "PageEngine.h"
#include "TacticsComponent.h"
#include "helpers/Helpers.h"

#include <benchmark/benchmark.h>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQuickRenderControl>

namespace {

// Gives back the key as the text. The using line keeps the base's other overloads visible, which
// the override would hide.
struct Keys : ILocalizer {
    using ILocalizer::LocalizeAsync;
    QString LocalizeAsync(const QString& key, const TextArguments&) override { return key; }
};

// A squad of thirty that may be put anywhere.
struct Squad : ITacticsHandler {
    Squad() {
        for (int i = 0; i < 30; ++i) {
            auto player = std::make_shared<TacticsHandlerPlayer>();
            player->PlayerId = i + 1;
            player->Surname = "Player " + QString::number(i);
            // One bit for each player, starting over after sixteen: i = 3 gives 8, i = 15 gives
            // 32768 and i = 16 gives 1 again.
            player->Position = player->MultiPosition = 1 << i % 16;
            players.push_back(player);
            // The first sixteen, ids 1 to 16, form the line-up; the other fourteen are only in the
            // squad.
            if (i < 16) lineup.push_back(i + 1);
        }
    }
    Task<Players> PopulatePlayers() override { co_return players; }
    std::vector<int> GetLineUp() const override { return lineup; }
    const Roles& GetRoles() const override { return roles; }
    QString GetFormation() const override { return "4-4-2"; }
    ServerTypes::Tactics GetInstructions() const override { return {}; }
    Task<> OnLineUpChange(int, int, int, int) override { co_return; }
    Task<> OnRoleChange(TacticsInstructionRole, int) override { co_return; }
    Task<> OnInstructionsChange(TacticsInstructionType, QString) override { co_return; }
    Task<> OnFormationChange(int) override { co_return; }
    void OnError(const QString&) override {}
    bool ValidateLineup() override { return true; }
    bool CheckPositionsCanSwap(QString&, int, int, TacticsUsage, TacticsUsage, bool, bool, bool, bool) override {
        return true;
    }
    Players players;
    std::vector<int> lineup;
    Roles roles;
};

// The board in a window that nobody sees.
class Board {
public:
    Board() {
        tactics.SetTacticsHandler(squad, false);
        tactics.OnShown().Detach();
        window.resize(1280, 720);
        window.contentItem()->setSize({1280, 720});
        QQmlComponent component(&engine);
        component.setData("import Goalward.Tactics\nTacticsEditor {}", QUrl("qrc:/bench.qml"));
        // A mistake in the QML ends the program here with its message, before a null editor could
        // be used.
        if (!component.isReady()) qFatal("%s", qPrintable(component.errorString()));
        editor.reset(qobject_cast<QQuickItem*>(
            component.createWithInitialProperties({{"tactics", QVariant::fromValue(&tactics)}})));
        editor->setParentItem(window.contentItem());
        editor->setSize({1280, 720});
        Frame();
    }
    // Ends the tasks while the squad and the editor still exist, since members are destroyed only
    // after this body.
    ~Board() { tactics.EndTasks(); }
    void Point(QEvent::Type what, QPointF at) {
        // Sent, not posted, so the handlers have run when this returns. One point serves as local,
        // scene and global position.
        QMouseEvent event(what, at, at, at, Qt::LeftButton, Qt::LeftButton, {});
        QCoreApplication::sendEvent(&window, &event);
    }
    // Events come first, since they may change items that the polish then has to lay out.
    void Frame() {
        QCoreApplication::processEvents();
        control.polishItems();
    }

    Keys texts;
    PageEngine engine{texts};
    Squad squad;
    TacticsComponent tactics{texts};
    QQuickRenderControl control;
    QQuickWindow window{&control};
    // Declared last and so destroyed first, before the window, the component and the engine it
    // depends on.
    std::unique_ptr<QQuickItem> editor;
};

// At most 0.25 of a frame: what each frame costs while a player is carried over the whole pitch.
void CarryingAPlayerToAFrame(benchmark::State& state) {
    Board board;
    // Tied to the window size and the 4-4-2 formation above: if either changes, this point may no
    // longer hit a player.
    const QPointF start(747, 234);  // a forward
    double slowest = 0, all = 0;
    int frames = 0;
    for (auto _ : state) {
        board.Point(QEvent::MouseButtonPress, start);
        for (int i = 0; i <= 90; ++i) {
            const auto before = std::chrono::steady_clock::now();
            // Goes right from x = 80 to 800 in steps of 8 while y swings between 60 and 540, about
            // three and a half waves in 91 moves.
            board.Point(QEvent::MouseMove, {80.0 + 8 * i, 300 + 240 * std::sin(i / 4.0)});
            board.Frame();
            // In frames of a 60th of a second: 5 ms gives 0.3.
            const double took = std::chrono::duration<double>(std::chrono::steady_clock::now() - before).count() * 60;
            slowest = std::max(slowest, took);
            all += took;
            ++frames;
        }
        board.Point(QEvent::MouseButtonRelease, {80, 10});
        board.Frame();
    }
    // The mean over all moves; pressing and releasing are left out of it and of the slowest move.
    state.counters["ratio"] = all / frames;
    state.counters["slowest"] = slowest;
}
BENCHMARK(CarryingAPlayerToAFrame)->Iterations(20);

}  // namespace

int main(int argc, char** argv) {
    // Windows and QML need the application object first. It also removes the arguments Qt knows
    // before the benchmark library reads the rest.
    QGuiApplication app(argc, argv);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
