/*
 * Tests reactive values, which are either assigned or bound to a function and then follow whatever
 * that function has read. Graph builds random networks of them and changes them, even in the
 * middle of a computation, and the test compares each value with one computed plainly from the
 * same inputs. Other slots check by worked numbers that a binding runs no more often than needed,
 * that it survives what happens to it while it runs, and that circles come to an end. Shelf offers
 * such values to a QML page, which reads and writes them.
 */
#include "random.h"
#include "reactive_map.h"
#include "shown.h"
#include "testing.h"

#include <QQmlComponent>
#include <QQmlEngine>

namespace {

// Values that read some of those before them. Each stands in a reactive pointer, so that it can be replaced.
struct Graph {
    // computed counts how often the binding has run and heard is what the observer was told last.
    // The observer is declared last and therefore destroyed first, before the value that it
    // listens to.
    struct Node {
        Reactive<int> value;
        std::vector<int> reads;  // none where the value is assigned
        int computed = 0, heard = 0;
        Subscription observer;
    };
    // All choices come from this one source, so a seed that fails gives the same graph and the
    // same changes again.
    RandomSource random;
    std::vector<Reactive<std::shared_ptr<Node>>> nodes{30};
    int meanwhile = 0;  // changes that bindings and observers still make themselves

    explicit Graph(int seed) : random(seed) {
        for (int i = 0; i < static_cast<int>(nodes.size()); ++i) Replace(i);
    }
    // What it has read decides what it reads next.
    template <class Read> static int Compute(const std::vector<int>& reads, Read read) {
        // The limit is worked out anew at each step, between 2 and 8. From 1, a first read of 4
        // gives 7 and a limit of 2; a first read of 6 gives 9 and a limit of 4. So a changed value
        // can add reads or take them away.
        int sum = 1;
        for (std::size_t i = 0; i < reads.size() && i < 2 + sum % 7U; ++i) sum = (sum * 3 + read(reads[i])) % 50;
        return sum;
    }
    void Bind(Node& node, int place) {
        node.reads.clear();
        // Draws only from the places before its own, so no circle can arise; a place may be drawn
        // twice. Place 0 has nothing before it and keeps an empty list.
        for (int i = random.Int(0, 12); place > 0 && i >= 0; --i) node.reads.push_back(random.Int(0, place));
        // The node is held by reference, as the binding lives in the node's own value. A shared
        // pointer here would keep the node alive for good.
        node.value.setBinding([this, &node] {
            ++node.computed;
            // Works on a copy of the list: reading another node may run its binding, and that may
            // bind or assign this node and so clear the list in the middle of the loop.
            const int sum = Compute(std::vector(node.reads), [&](int place) { return nodes[place]->value.value(); });
            ChangeMeanwhile();
            return sum;
        });
    }
    void Assign(Node& node) {
        node.reads.clear();
        node.value = random.Int(0, 50);
    }
    void Replace(int place) {
        const auto node = std::make_shared<Node>();
        if (random.Chance(0.3))
            Assign(*node);
        else
            Bind(*node, place);
        node->observer = node->value.Subscribe([this, node = node.get()](int now) {
            node->heard = now;
            ChangeMeanwhile();
        });
        // Comes last, when the value and its observer are in place, because this assignment sets
        // off everything that reads the node standing here.
        nodes[place] = node;
    }
    void Change() {
        // Of ten draws one replaces the node, one binds it and one assigns it. The other seven
        // assign it too if it has no reads, and otherwise change nothing.
        const int place = random.Int(0, static_cast<int>(nodes.size())), what = random.Int(0, 10);
        // A pointer of its own keeps the node alive even if a change made meanwhile puts another
        // in its place.
        const auto node = nodes[place].value();
        if (what == 0)
            Replace(place);
        else if (what == 1)
            Bind(*node, place);
        else if (what == 2 || node->reads.empty())
            Assign(*node);
    }
    void ChangeMeanwhile() {
        // Counts down before it changes anything, since Change can lead back here; so the nested
        // changes come to an end.
        if (meanwhile > 0 && random.Chance(0.3)) --meanwhile, Change();
    }
};

class Shelf : public QObject {
    Q_OBJECT
    SHOWN(int, a)
    SHOWN(int, b)
    SHOWN(int, c)
    SHOWN(int, d)
    SHOWN(int, e)
    SHOWN(int, f)
    SHOWN(int, g)
};

}  // namespace

class BindingsTest : public QObject {
    Q_OBJECT

private slots:
    void theyFollowAnyNumberOfValues() {
        struct Player {
            Reactive<int> goals = 1;
        };
        std::vector<Reactive<int>> before(5);
        ReactiveDictionary<int, std::shared_ptr<Player>> players;
        Reactive<int> factor = 1, sum;
        sum.setBinding([&] {
            int all = 0;
            for (const auto& other : before) all += other;
            for (const auto& [id, player] : players) all += player->goals;
            return all * factor;
        });
        // Each player has one goal, so the sum is their number times the factor, which goes to and
        // fro between 2 and 1. With the first player it is 1, then 2; with the second 4, then 2.
        for (int i = 1; i <= 1000; ++i) {
            players.Add(i, std::make_shared<Player>());
            QCOMPARE(sum.value(), i * factor);
            factor = 1 + i % 2;
            QCOMPARE(sum.value(), i * factor);
        }
        players[1]->goals = 3;
        // Only the five zeros of before are left to add up.
        players.Clear();
        QCOMPARE(sum.value(), 0);
    }
    // Each value reads two of those before it: without order, the last would be computed a million times.
    void eachIsComputedOnce() {
        std::vector<Reactive<int>> values(30);
        int computed = 0;
        for (std::size_t i = 2; i < values.size(); ++i)
            values[i].setBinding([&, i] { return ++computed, (values[i - 1] + values[i - 2]) % 1000; });
        // Setting the bindings up has run them already; just what follows the next change is to be
        // counted.
        computed = 0;
        values[1] = 1;
        // All but the first two are bound, and each of those 28 may run once.
        QCOMPARE(computed, 28);
        // These are Fibonacci's numbers: the one at place 29 is 514229, of which the remainder by
        // 1000 is left.
        QCOMPARE(values.back().value(), 229);
    }
    void theyHoldWhatTheyWouldComputeAnew() {
        for (int seed = 0; seed < 20; ++seed) {
            Graph graph(seed);
            for (int change = 0; change < 200; ++change) {
                for (const auto& node : graph.nodes) node->computed = 0;
                // Seeds that are odd allow five changes in the middle of computations, even ones
                // none. Only without them can a binding be held to a single run, which is why the
                // last check lets odd seeds pass.
                graph.meanwhile = seed % 2 * 5;
                graph.Change();
                // Has to be back at 0 before anything is compared, or reading a value could still
                // change the graph.
                graph.meanwhile = 0;
                std::vector<int> expected;
                // Goes from the first place to the last. A node reads only places before its own,
                // so all that it needs is in expected already.
                for (const auto& node : graph.nodes) {
                    const int value = node->value;
                    expected.push_back(node->reads.empty() ? value : Graph::Compute(node->reads, [&](int place) {
                        return expected[place];
                    }));
                    QCOMPARE(value, expected.back());
                    QCOMPARE(node->heard, value);
                    QVERIFY(seed % 2 || node->computed <= 1);
                }
            }
        }
    }
    void anythingMayHappenMeanwhile() {
        // The three stand behind pointers so that each can be destroyed while the sum is being
        // computed.
        struct Scene {
            std::unique_ptr<Reactive<int>> source = std::make_unique<Reactive<int>>(1);
            std::unique_ptr<Reactive<int>> sum = std::make_unique<Reactive<int>>();
            std::unique_ptr<Reactive<int>> twice = std::make_unique<Reactive<int>>();
            Reactive<int> other = 10;
        };
        // Undisturbed, the source's change from 1 to 2 takes the sum from 11 to 12 and its double
        // from 22 to 24. Where the sum is destroyed or fails, the double stays at 22. A source of
        // 3 gives (3 + 10) * 2 = 26, and another summand of 20 gives (2 + 20) * 2 = 44. The -1
        // stands for a reader that is gone.
        const std::tuple<const char*, void (*)(Scene&), int> cases[] = {
            {"it is destroyed", [](Scene& on) { on.sum.reset(); }, 22},
            {"its source is destroyed", [](Scene& on) { on.source.reset(); }, 24},
            {"its reader is destroyed", [](Scene& on) { on.twice.reset(); }, -1},
            {"it is bound anew", [](Scene& on) { on.sum->setBinding([&] { return on.other * 2; }); }, 40},
            {"it is assigned", [](Scene& on) { *on.sum = 7; }, 14},
            {"what it has read changes", [](Scene& on) { *on.source = 3; }, 26},
            {"what it will read changes", [](Scene& on) { on.other = 20; }, 44},
            {"it fails", [](Scene&) { throw std::runtime_error("no sum"); }, 22},
        };
        const LogRecorder log;
        for (const auto& [name, happen, expected] : cases) {
            Scene on;
            on.sum->setBinding([&on, happen = happen, happened = false]() mutable {
                const int read = *on.source;
                // Strikes after the source has been read and before the other value is, and only
                // once, so that a run caused by the event doesn't cause it again.
                if (read == 2 && !std::exchange(happened, true)) happen(on);
                return read + on.other;
            });
            on.twice->setBinding([&] { return on.sum ? 2 * *on.sum : 0; });
            // In one case the source is destroyed while its own assignment is still under way, so
            // nothing may use this reference afterwards.
            Reactive<int>& source = *on.source;
            source = 2;
            QVERIFY2((on.twice ? on.twice->value() : -1) == expected, name);
        }
        QCOMPARE(log.Texts().filter("no sum").size(), 1);
    }
    void circlesEnd() {
        const LogRecorder log;
        Reactive<int> start, own, one, other;
        own.setBinding([&] { return start + own + 1; });
        one.setBinding([&] { return start + other + 1; });
        other.setBinding([&] { return one + 1; });
        for (int i = 1; i < 10; ++i) start = i;
        QCOMPARE(log.Count("goes round in a circle"), 3);  // each binding says so once
        // An assignment ends the binding and with it the circle: what remains is 9 + 0 + 1.
        other = 0;
        QCOMPARE(one.value(), 10);
    }
    // With plain Qt properties the width would crash, as it comes to read more while one of them changes.
    void pagesFollowAndWriteWhatIsShown() {
        Shelf shelf;
        QQmlEngine engine;
        QQmlComponent component(&engine);
        component.setData(R"(import QtQuick
            Item {
                required property var shelf
                width: shelf.a + shelf.b + shelf.c + shelf.d + (shelf.e ? shelf.e + shelf.f + shelf.g : 0)
                function write() { shelf.f = 20 }
            })",
                          {});
        const std::unique_ptr<QObject> page(
            component.createWithInitialProperties({{"shelf", QVariant::fromValue<QObject*>(&shelf)}}));
        QVERIFY2(page, qPrintable(component.errorString()));
        // At first the page doesn't read f and g, as e is 0. Once e is 1 it does: with a at 0, f
        // is 1 and the width 1 + 1 + 3 = 5. With a at 1, f is 2 and the width 1 + 1 + 2 + 3 = 7.
        shelf.f.setBinding([&] { return shelf.a + 1; });
        shelf.g = 3;
        shelf.e = 1;
        QCOMPARE(page->property("width").toInt(), 5);
        shelf.a = 1;
        QCOMPARE(page->property("width").toInt(), 7);
        // Writing from the page ends the binding of f as well. It stays at 20 when a becomes 2,
        // which gives 2 + 1 + 20 + 3 = 26; still bound, it would be 3 and the width 9.
        QMetaObject::invokeMethod(page.get(), "write");
        shelf.a = 2;
        QCOMPARE(page->property("width").toInt(), 26);
    }
};
TEST_CLASS(BindingsTest);
#include "BindingsTest.moc"
