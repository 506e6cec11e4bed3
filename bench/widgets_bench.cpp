/*
 * Measures the QML widgets: sorting, scrolling and showing tables, animations, a cup ladder and a
 * live pitch. Each page is built from a QML string in a window driven by a render control, and
 * layout runs only when LayOut is called, so a timed round is a change of properties followed by
 * one layout, with no drawing. Some cases compare two workloads through CompareTimes; the others
 * report plain time for a frame. Animation time comes from a driver that is stepped by hand, not
 * from the clock.
 */
#include "PageEngine.h"
#include "Table.h"
#include "TournamentBuilder.h"
#include "ratio.h"

#include <QAnimationDriver>
#include <QCollator>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQuickRenderControl>

namespace {

struct Keys : ILocalizer {
    using ILocalizer::LocalizeAsync;
    QString LocalizeAsync(const QString& key, const TextArguments&) override { return key; }
};

// Names and numbers that are in no order.
TableRows Rows(int count) {
    TableRows rows;
    rows.reserve(count);
    unsigned seed = 1;
    for (int i = 0; i < count; ++i) {
        // Unsigned arithmetic wraps round by definition. The lowest eight bits are dropped below,
        // as they repeat soonest in such a sequence.
        seed = seed * 1103515245 + 12345;
        auto row = std::make_shared<TableRowData>();
        row->id = QString::number(i);
        QString name;
        // Writes the number in base 26, lowest digit first: the first row has 4310654, which gives
        // "ksglj". Its first number is 106.54 + 1, so 107.54.
        for (unsigned rest = seed >> 8; rest > 0; rest /= 26) name += QChar('a' + rest % 26);
        row->cells.emplace_back(name);
        for (int column = 1; column < 12; ++column)
            row->cells.emplace_back(QString::number((seed >> 8) % 100000 / 100.0 + column));
        rows.push_back(std::move(row));
    }
    return rows;
}

// A page whose layout is done by hand, without drawing it.
class Page {
public:
    explicit Page(const QByteArray& qml, const QVariantMap& properties = {}) {
        window.resize(1280, 720);
        window.contentItem()->setSize({1280, 720});
        QQmlComponent component(&engine);
        component.setData("import QtQuick\nimport Goalward.Widgets\n" + qml, QUrl("qrc:/bench.qml"));
        // Stops with the QML error, as every later line relies on the item.
        if (!component.isReady()) qFatal("%s", qPrintable(component.errorString()));
        item.reset(qobject_cast<QQuickItem*>(component.createWithInitialProperties(properties)));
        item->setParentItem(window.contentItem());
        item->setSize({1280, 720});
        LayOut();
    }
    void LayOut() {
        control.polishItems();
        // No event loop runs during a benchmark, so items released with deleteLater would pile up;
        // they are deleted here and the cost counts towards the layout.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }

    Keys texts;
    PageEngine engine{texts};
    QQuickRenderControl control;
    QQuickWindow window{&control};
    std::unique_ptr<QQuickItem> item;
};

class TablePage {
public:
    void Scroll() {
        const double end = list->property("contentHeight").toDouble() - 700;
        // Goes back to the top before passing the end or 4,000, whichever is nearer, so a long
        // table covers much the same stretch as a short one. With 4,000 as the limit, y climbs by
        // 46 to 3,956 and then returns to 0.
        y = y + 46 > std::min(end, 4000.0) ? 0 : y + 46;
        list->setProperty("contentY", y);
        page.LayOut();
    }

    // Must come before the page, which takes its address; it then also outlives the page.
    Table table;
    Page page{R"(DataTable {
        TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {}
        TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {}
    })",
              {{"table", QVariant::fromValue(&table)}}};
    // Read from the finished item, so it has to stay below page.
    QQuickItem* list = page.item->property("list").value<QQuickItem*>();
    double y = 0;
};

// Keys are sorted as the player's language does, in both.
template <class Key, class Less>
void CompareSorting(benchmark::State& state, const TableRows& rows, int column, std::vector<Key> keys,
                    const Less& less) {
    // The rows are sorted into a result of their own, so each round starts from the same order.
    CompareTimes(
        state, [&] { benchmark::DoNotOptimize(SortedByColumn(rows, column, false)); },
        [&] {
            // Sorting in place would leave the next round with sorted input, so each round works
            // on a copy, and the copying is part of its time.
            auto sorted = keys;
            std::stable_sort(sorted.begin(), sorted.end(), less);
            benchmark::DoNotOptimize(sorted);
        });
}

// At most 3.
void SortingRowsByNumberToSortingNumbers(benchmark::State& state) {
    const auto rows = Rows(10000);
    std::vector<float> numbers;
    // The same SortValue gives the keys in advance, so the plain sort has no text to read as
    // numbers.
    for (const auto& row : rows) numbers.push_back(SortValue(row->cells[1]));
    CompareSorting(state, rows, 1, numbers, std::less());
}
BENCHMARK(SortingRowsByNumberToSortingNumbers);

// At most 3.
void SortingRowsByNameToSortingNames(benchmark::State& state) {
    const auto rows = Rows(10000);
    std::vector<QString> names;
    for (const auto& row : rows) names.push_back(row->cells[0].text);
    const QCollator language;
    CompareSorting(state, rows, 0, names,
                   [&](const QString& a, const QString& b) { return language.compare(a, b) < 0; });
}
BENCHMARK(SortingRowsByNameToSortingNames);

// At most 1.1.
void ScrollingALongTableToAShortOne(benchmark::State& state) {
    TablePage lengthy, brief;
    // Both tables are filled before the timing, which leaves only scrolling to compare.
    lengthy.table.Init(Rows(100000));
    brief.table.Init(Rows(100));
    CompareTimes(state, [&] { lengthy.Scroll(); }, [&] { brief.Scroll(); });
}
BENCHMARK(ScrollingALongTableToAShortOne);

// At most 1.2: a new table on a page, with rows that its screen has ready.
void ShowingALongTableToAShortOne(benchmark::State& state) {
    TablePage page;
    // One set of rows for each round, built ahead of the timing. The copies share their row
    // objects, so 30 sets of 100,000 rows cost pointers and not rows.
    std::vector lengthy(state.max_iterations, Rows(100000)), brief(state.max_iterations, Rows(100));
    std::vector<std::unique_ptr<Table>> shown;
    // Uses up one prepared set a call, so neither side may be called more than max_iterations
    // times: back() needs a set that is left.
    const auto show = [&](std::vector<TableRows>& ready) {
        // Earlier tables stay in shown, so the page never changes away from a freed table and
        // freeing is not timed.
        auto& table = *shown.emplace_back(std::make_unique<Table>());
        table.Init(std::move(ready.back()));
        ready.pop_back();
        page.page.item->setProperty("table", QVariant::fromValue(&table));
        page.page.LayOut();
    };
    CompareTimes(state, [&] { show(lengthy); }, [&] { show(brief); });
}
// The fixed count gives max_iterations a known, small value, which decides how many sets are
// prepared.
BENCHMARK(ShowingALongTableToAShortOne)->Iterations(30);

// Lets animations run without waiting for them.
class Frames : public QAnimationDriver {
public:
    // Installed for as long as the object lives. Declare it before the pages, so that it is
    // removed after they are gone.
    Frames() { install(); }
    ~Frames() override { uninstall(); }
    void Run(Page& page) {
        // A thousand steps of 16 ms are 16 seconds of animation, run as fast as the machine can.
        for (int frame = 0; frame < 1000; ++frame) Step(page);
    }
    void Step(Page& page) {
        // Time moves first, because advance() brings the animations to what elapsed() returns; the
        // layout then picks up what they changed.
        now += 16;
        advance();
        page.LayOut();
    }
    qint64 elapsed() const override { return now; }

private:
    qint64 now = 0;
};

// About 1: what is hidden costs nothing.
void FramesWithAHiddenPageToFramesWithout(benchmark::State& state) {
    Frames frames;
    Page hidden(R"(Item { visible: false
        Repeater { model: 100; Waiting {} }
        Repeater { model: 100; HighlightController { blinking: true } }
        Repeater { model: 10; Rotator {} }
    })"),
        empty("Item {}");
    // One driver serves both sides, and an equal number of steps is run for each page.
    CompareTimes(state, [&] { frames.Run(hidden); }, [&] { frames.Run(empty); });
}
BENCHMARK(FramesWithAHiddenPageToFramesWithout);

// A squad of 60 in the 27 columns that its tabs show between them.
class SquadPage {
public:
    SquadPage() { table.hasHeader = table.isSortable = true; }
    static TableRows Players() {
        // The header takes the first row, in keeping with hasHeader, so the list holds 61 rows for
        // 60 players.
        TableRows rows{TableRowData::CreateRow(QStringList(27, "title"))};
        for (int id = 0; id < 60; ++id) {
            auto row = std::make_shared<TableRowData>();
            row->id = QString::number(id);
            // 37 and 60 share no factor, so the 60 players get 60 different ratings from 40 to 99:
            // id 1 has 77, id 2 has 54.
            const int rating = 40 + id * 37 % 60;
            // The first eight cells follow the order of the eight columns with their own content
            // below, from portrait to contract. The other nineteen are plain numbers, so a change
            // to one list needs the same change in the other.
            row->cells.emplace_back(QVariantMap{{"skin", id % 5}, {"hair", id % 4}, {"cut", id % 8}}, "");
            // Every ninth player is injured, ids 0, 9, 18 and so on to 54, which makes seven.
            row->cells.emplace_back(QVariant(id % 9 ? "" : "injury"), QString("Jannis Penhallow %1").arg(id));
            row->cells.emplace_back(QVariantList{"vertical", "#1c6e7d", "#f2c230", "#1c6e7d"}, "");
            row->cells.emplace_back(QVariant(rating), "", rating);
            row->cells.emplace_back(QVariantList{rating, rating + 9}, "", rating + 9);
            row->cells.emplace_back(QVariant(rating), QString::number(rating));
            row->cells.emplace_back(QVariant(id % 5), "", id % 5);
            row->cells.emplace_back(QVariant(id), QString("%1 d").arg(id), id);
            while (row->cells.size() < 27) row->cells.emplace_back(QString::number(id * 31 % 97));
            rows.push_back(std::move(row));
        }
        return rows;
    }

    Table table;
    Page page{R"(DataTable {
        TableColumnStyles { width: 54; content: PortraitCell {} } TableColumnStyles { width: 250; content: NameCell {} }
        TableColumnStyles { width: 52; content: FlagCell {} } TableColumnStyles { width: 72; content: RatingCell {} }
        TableColumnStyles { width: 112; content: StarsCell {} } TableColumnStyles { width: 84; content: ConditionCell {} }
        TableColumnStyles { width: 70; content: MoraleCell {} } TableColumnStyles { width: 92; content: ContractCell {} }
        TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {}
        TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {}
        TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {}
        TableColumnStyles {} TableColumnStyles {} TableColumnStyles {} TableColumnStyles {}
    })"};
};

// At most 33 ms: two frames from the tap to the squad.
void ShowingASquad(benchmark::State& state) {
    SquadPage squad;
    squad.table.Init(SquadPage::Players());
    for (auto _ : state) {
        // Taking the table away first makes the next line a real change; setting the same pointer
        // again could pass as none. Layout runs once, after both, so a round covers clearing and
        // filling.
        squad.page.item->setProperty("table", QVariant::fromValue<Table*>(nullptr));
        squad.page.item->setProperty("table", QVariant::fromValue(&squad.table));
        squad.page.LayOut();
    }
}
BENCHMARK(ShowingASquad)->Unit(benchmark::kMillisecond);

// At most 16 ms: one frame.
void SortingASquad(benchmark::State& state) {
    SquadPage squad;
    squad.table.Init(SquadPage::Players());
    squad.page.item->setProperty("table", QVariant::fromValue(&squad.table));
    bool descending = false;
    for (auto _ : state) {
        // The direction flips each round, beginning with descending, so there is always a new
        // order to show. Column 3 holds the ratings, which are all different.
        squad.table.SortColumn(3, descending = !descending);
        squad.page.LayOut();
    }
}
BENCHMARK(SortingASquad)->Unit(benchmark::kMillisecond);

// At most 4 ms: a quarter of a frame.
void ScrollingASquad(benchmark::State& state) {
    SquadPage squad;
    squad.table.Init(SquadPage::Players());
    squad.page.item->setProperty("table", QVariant::fromValue(&squad.table));
    // Lays out the rows before the timing, so the first round only scrolls.
    squad.page.LayOut();
    auto* list = squad.page.item->property("list").value<QQuickItem*>();
    double y = 0;
    for (auto _ : state) {
        // Moves 23 at a time and tests the old value, so y reaches 1,817 before it returns to 0.
        y = y > 1800 ? 0 : y + 23;
        list->setProperty("contentY", y);
        squad.page.LayOut();
    }
}
BENCHMARK(ScrollingASquad)->Unit(benchmark::kMillisecond);

// At most 4 ms: a quarter of a frame for a ladder of 64 clubs that follows the finger, ties, badges and lines drawn.
void MovingALadderOf64Clubs(benchmark::State& state) {
    const Clock clock;
    Page page("CupLadder { champions: 'Winner' }");
    // Uses the texts of the page and so must come after it.
    TournamentBuilder cup(page.texts, clock);
    TournamentRounds rounds;
    // Halves the ties each round, 32, 16, 8, 4, 2 and 1, which makes 63 ties in six rounds.
    for (int round = 1, ties = 32; ties > 0; ++round, ties /= 2)
        for (int i = 0; i < ties; ++i) {
            TournamentFixtureData tie;
            // Unique because a round has at most 32 ties: the first runs from 100 to 131 and the
            // final is 600.
            tie.fixtureID = 100 * round + i;
            tie.team1ID = tie.team1Name = QString("Port Sallow %1").arg(i);
            tie.team2ID = tie.team2Name = QString("Hollin Ferry %1").arg(i);
            tie.usersClubID = "Port Sallow 9";
            tie.OnSetBadgeCallback = [i](const QString&) {
                return QVariantMap{{"outline", i % 2 ? "shield" : "round"},
                                   {"pattern", "hoops"},
                                   {"first", "#0f5843"},
                                   {"second", "#f6b3c3"}};
            };
            rounds[round].fixtureData.push_back(tie);
        }
    cup.Build(TournamentSize::_64, rounds);
    page.item->setProperty("ladder", QVariant::fromValue(&cup));
    page.LayOut();
    const auto flickables = page.item->findChildren<QQuickItem*>();
    QQuickItem *board = nullptr, *columns = nullptr;
    for (auto* item : flickables) {
        // A list view is a flickable as well, so it has to be tested first, or it would be taken
        // for the board. If several match, the last one found is used.
        if (item->inherits("QQuickListView"))
            columns = item;
        else if (item->inherits("QQuickFlickable"))
            board = item;
    }
    double way = 0;
    for (auto _ : state) {
        way += 0.02;
        // Sideways and downward positions trace a circle between 0 and 1,200. A turn takes about
        // 314 frames, so 1,000 rounds make a little over three.
        columns->setProperty("contentX", 600 * (1 + std::sin(way)));
        board->setProperty("contentY", 600 * (1 + std::cos(way)));
        page.LayOut();
    }
    // The cup is declared after the page and would otherwise be destroyed first, leaving the item
    // with a ladder that no longer exists.
    page.item.reset();  // before the cup that it shows
}
BENCHMARK(MovingALadderOf64Clubs)->Unit(benchmark::kMillisecond)->Iterations(1000);

// At most 4 ms: every mark and condition of the 22 players changes in each frame.
void AFrameOfALivePitch(benchmark::State& state) {
    Frames frames;
    Page page(R"(LineUps {
        id: pitch
        inks: MatchInks { home: ({ first: "#0f5843", second: "#f6b3c3" }); away: ({ first: "#20407f", second: "#f4d35e" }) }
        property Component man: Component { QtObject {
            property string name: "Papadimitropoulos"
            property int number
            property int column: number % 7
            property int row: number % 9
            property real mark: 6
            property real condition: 100
        } }
        teams: [0, 1].map(() => ({ formation: "4-4-2", bench: [], men: Array.from({ length: 11 }, (_, i) => man.createObject(pitch, { number: i + 1 })) }))
        function play(frame: int) {
            for (const team of teams)
                for (const man of team.men) {
                    man.mark = 4 + (frame + man.number) % 60 / 10
                    man.condition = (frame + 9 * man.number) % 100
                }
        }
    })");
    int frame = 0;
    for (auto _ : state) {
        // Runs the QML function at once and by name, so the name and the int argument must match
        // its declaration. In frame 1 the man with number 1 gets a mark of 4.2 and a condition of
        // 10.
        QMetaObject::invokeMethod(page.item.get(), "play", Q_ARG(int, ++frame));
        // Steps the animations that the new values may have started, then lays out the page.
        frames.Step(page);
    }
}
BENCHMARK(AFrameOfALivePitch)->Unit(benchmark::kMillisecond);

}  // namespace

int main(int argc, char** argv) {
    // Has to exist before the first window and stay until the benchmarks are done, so it lives in
    // main.
    QGuiApplication app(argc, argv);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
