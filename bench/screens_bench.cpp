/*
 * Measures the navigator with screens of a realistic size: opening one again, changing one that is
 * covered, and the memory that modals leave behind. Game composes a scope with the state and the
 * screens, and gives both screens and the modal the same page of 25 x 8 = 200 texts. Showing
 * something is a task that needs the event queue and the loop to be turned, so each benchmark
 * passes it to Time, which steps until it is done.
 */
#include "States.h"
#include "ratio.h"
#include "registration.h"

#include <malloc.h>
#include <QGuiApplication>
#include <QTemporaryDir>

using namespace UIConstants;

namespace {

// As a class with Q_OBJECT in a .cpp file, it needs the .moc that is included at the very end.
class PageModel : public BaseScreenViewModel {
    Q_OBJECT
    SHOWN(QString, cash)

public:
    explicit PageModel(BaseScreenView& view) : BaseScreenViewModel(view) {}
};
class DialogueModel : public BaseModalViewModel {
public:
    explicit DialogueModel(BaseModalView& view) : BaseModalViewModel(view) {}
};

// Fills the place of the analytics that the screens' registration may ask for, and does nothing,
// so that no logging is timed.
struct NoAnalytics : IAnalyticsHandler {
    void Initialize() override {}
    void LogScreenEvent(const QString&, bool) override {}
    void LogEvent(const QString&, const QString&, const QString&, bool) override {}
    void LogEvent(const QString&, const QString&, const EventParameters&, bool) override {}
};

// A game whose views are as large as a squad's table.
class Game {
public:
    Game() {
        ReplaceFile(folder.path() + "/Page.qml", R"(
            import QtQuick
            Rectangle {
                required property var viewModel
                Column {
                    Repeater {
                        model: 25
                        Row { Repeater { model: 8; Text { text: "Cell " + index } } }
                    }
                }
            })");
        root->Instance(data);
        root->Instance(loop);
        root->Single<Preferences>();
        root->Single<Localizer, ILocalizer>();
        RegisterState(*root);
        root->Single<NoAnalytics, IAnalyticsHandler>();
        RegisterScreens(*root);
        // Made only now, because it is built from the scope and everything above has to be
        // registered by then.
        canvas = std::make_unique<Canvas>(*root);
        // Given without the .qml ending that the file itself has.
        const QString page = "file://" + folder.path() + "/Page";
        auto& registry = root->Get<UIRegistry>();
        registry.SetCurrentLifetimeScope(root);
        registry.RegisterDependency<PageModel>(ScreenViewID::SquadScreen, page);
        registry.RegisterDependency<PageModel>(ScreenViewID::LeagueScreen, page);
        registry.RegisterModalDependencyWithData<DialogueModel>(ModalViewID::SettingsModal, page);
        Navigation().SetCurrentLifetimeScope(root);
    }
    Navigator& Navigation() { return root->Get<Navigator>(); }
    // How long it takes until the task is done, in seconds.
    double Time(Task<> task) {
        // Steps without a pause, so the time has no sleep in it. A task that doesn't finish would
        // keep this from returning.
        const auto start = std::chrono::steady_clock::now();
        while (!task.IsDone()) Step();
        return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
    }
    void Step() {
        QCoreApplication::processEvents();
        // No event loop is running here, and processEvents alone doesn't carry out deleteLater in
        // that case. Without this line closed views would stay in memory and spoil the count after
        // the modals.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        loop.Step();
    }

    QTemporaryDir folder;
    DataFolder data{folder.path()};
    MainLoop loop;
    std::shared_ptr<Scope> root = Scope::Root();
    // Declared last, so that it is destroyed before the scope that it was built from.
    std::unique_ptr<Canvas> canvas;
};

// At most 0.2.
void OpeningAScreenAgainToOpeningItFirst(benchmark::State& state) {
    double first = std::numeric_limits<double>::max(), again = first;
    for (auto _ : state) {
        // A new game each round, or the first opening would be a first one only once.
        Game game;
        auto& navigator = game.Navigation();
        first = std::min(first, game.Time(navigator.ShowScreen(ScreenViewID::SquadScreen)));
        // Covers the squad's screen, so that showing it again has something to do.
        game.Time(navigator.ShowScreen(ScreenViewID::LeagueScreen));
        again = std::min(again, game.Time(navigator.ShowScreen(ScreenViewID::SquadScreen)));
    }
    state.counters["ratio"] = again / first;
}
BENCHMARK(OpeningAScreenAgainToOpeningItFirst);

// At most 0.1: a change of what a screen shows while another one covers it, to one that is seen.
void ChangesBelowAScreenToSeenOnes(benchmark::State& state) {
    Game game;
    auto& navigator = game.Navigation();
    game.Time(navigator.ShowScreen(ScreenViewID::SquadScreen));
    Reactive<int> money{0};
    // The cast isn't checked. It holds because the squad's screen is on top by now and was
    // registered with PageModel. From here on, each write to money concerns the text that this
    // model shows.
    static_cast<PageModel*>(navigator.GetTopScreen()->viewModel)->cash.setBinding([&] {
        return QString::number(money.value());
    });
    const auto change = [&] {
        const auto start = std::chrono::steady_clock::now();
        for (int i = 0; i < 200'000; ++i) money = i;
        return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
    };
    // Has to be taken before the next screen covers this one.
    const double seen = change();
    game.Time(navigator.ShowScreen(ScreenViewID::LeagueScreen));
    // Starts from the seen time and only gets smaller, so the ratio is 1 at most.
    double covered = seen;
    for (auto _ : state) covered = std::min(covered, change());
    state.counters["ratio"] = covered / seen;
}
BENCHMARK(ChangesBelowAScreenToSeenOnes);

// 1: the memory in use after 1,000 pushes and pops, to that before.
void MemoryAfterAThousandModals(benchmark::State& state) {
    Game game;
    auto& navigator = game.Navigation();
    const auto openAndClose = [&](int times) {
        // Each modal has to be gone, and nothing may be loading, before the next one opens.
        // Otherwise they would overlap and the count would include some that are still open.
        for (; times > 0; --times) {
            game.Time(navigator.ShowModal(ModalViewID::SettingsModal));
            navigator.CloseTopModal();
            while (navigator.GetModalCount() || navigator.IsLoadingScreenOrModal()) game.Step();
        }
        // One more step, for deletions that the last one may have left in the queue.
        game.Step();
        // The bytes that malloc has handed out and not got back. Free memory that it keeps for
        // itself isn't in this number.
        return static_cast<double>(mallinfo2().uordblks);
    };
    // The first 50 are there to fill what is created once and then kept, so that only a growth
    // with each modal shows in the ratio.
    const double before = openAndClose(50);
    double after = before;
    for (auto _ : state) after = openAndClose(1000);
    state.counters["ratio"] = after / before;
}
BENCHMARK(MemoryAfterAThousandModals)->Iterations(1);

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication app(argc, argv);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
#include "screens_bench.moc"
