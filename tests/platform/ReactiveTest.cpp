/*
 * Checks which events reactive lists and maps send and in what order, and that bindings and
 * observers stay right when values change in the middle of a notification. Heard turns events into
 * short texts in one list, so a test can compare a whole sequence, and Take empties that list for
 * the next comparison. Subscriptions live as long as their handles, which is why the tests keep
 * these in locals or in a Subscriptions bag.
 */
#include "reactive_list.h"
#include "reactive_map.h"
#include "testing.h"

namespace {

// Every event of a list or map as a text, in its order.
template <class Container> struct Heard {
    // Declared before the subscriptions, so it is destroyed after them and no observer can write
    // to a dead list. The observers capture this, so the object must stay where it was built.
    QStringList events;
    Subscriptions all;

    explicit Heard(Container& from) {
        // The second callback hears the end of the source, which Dispose brings about.
        all += from.ObserveReset().Subscribe([this] { events << "reset"; }, [this] { events << "over"; });
        all += from.ObserveCountChanged([this](int count) { events << QString("count %1").arg(count); });
    }
    QStringList Take() { return std::exchange(events, {}); }
};
struct HeardList : Heard<ReactiveSerialisableCollection<int>> {
    explicit HeardList(ReactiveSerialisableCollection<int>& list) : Heard(list) {
        // The base class has subscribed to the count before this, yet "add" is heard before
        // "count": the container sets the order of its events.
        all += list.ObserveAdd().Subscribe([this](int i, int v) { events << QString("add %1 %2").arg(i).arg(v); });
        all +=
            list.ObserveRemove().Subscribe([this](int i, int v) { events << QString("remove %1 %2").arg(i).arg(v); });
        all += list.ObserveReplace().Subscribe(
            [this](int i, int old, int v) { events << QString("replace %1 %2 %3").arg(i).arg(old).arg(v); });
        all += list.ObserveMove().Subscribe(
            [this](int from, int to, int v) { events << QString("move %1 %2 %3").arg(from).arg(to).arg(v); });
    }
};

}  // namespace

class ReactiveTest : public QObject {
    Q_OBJECT

private slots:
    void aListTellsEachChangeInItsOrder() {
        ReactiveSerialisableCollection<int> list{1, 2, 3};
        HeardList heard(list);
        list.Add(4);
        QCOMPARE(heard.Take(), (QStringList{"add 3 4", "count 4"}));
        list.Add(9, 0);  // told as a replacement of the element that follows it
        QCOMPARE(heard.Take(), (QStringList{"replace 0 1 9"}));
        QCOMPARE(list.list(), (std::vector{9, 1, 2, 3, 4}));
        // Setting an equal value is told all the same. The move then takes the 9 to the end,
        // giving 1, 2, 3, 4, 9, so Remove(2) looks for the value 2 and finds it at index 1.
        list.Set(1, 1);
        list.Move(0, 4);
        QVERIFY(list.Remove(2) && !list.Remove(77));
        QCOMPARE(heard.Take(), (QStringList{"replace 1 1 1", "move 0 4 9", "remove 1 2", "count 4"}));
        // The list has four elements, so 5 and 6 lie outside. Both calls must fail before anything
        // is told, as the next Take shows.
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, list.Set(5, 0));
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, list.Add(0, 6));
        // Edit and the Clear after it tell one reset between them, and no count.
        list.Edit([](auto& elements) { elements.clear(); });
        list.Clear();
        QCOMPARE(heard.Take(), QStringList{"reset"});
        list.Dispose();
        // A second Dispose is harmless, and "over" is heard once. The Add after it reaches none of
        // the earlier observers, but new ones can subscribe.
        list.Dispose();
        list.Add(1);
        QCOMPARE(heard.Take(), QStringList{"over"});
        HeardList again(list);
        list.Clear();
        QCOMPARE(again.Take(), (QStringList{"reset", "count 0"}));
    }
    void aPlainListTellsAnInsertionAsAnAddition() {
        // The same insertion that ReactiveSerialisableCollection tells as a replacement arrives
        // here as an addition at index 0.
        ReactiveCollection<int> list{1};
        int at = -1;
        const auto added = list.ObserveAdd().Subscribe([&](int index, int) { at = index; });
        list.Add(5, 0);
        QCOMPARE(at, 0);
    }
    void aMapTellsEachChangeAndKeepsItsOrder() {
        ReactiveSerialisableDictionary<QString, int> map;
        Heard heard(map);
        heard.all +=
            map.ObserveAdd().Subscribe([&](const QString& k, int v) { heard.events << k + QString::number(v); });
        heard.all += map.ObserveReplace().Subscribe(
            [&](const QString& k, int old, int v) { heard.events << QString("%1 %2>%3").arg(k).arg(old).arg(v); });
        heard.all += map.ObserveRemove().Subscribe([&](const QString& k, int) {
            heard.events << "-" + k;
            map.Remove("d");  // meanwhile
        });
        for (const char* key : {"c", "a", "d", "b"}) map.Set(key, 1);
        heard.Take();
        map.Set("a", 1);
        // A key that is already there makes Add throw and tell nothing, whereas Set replaces.
        QVERIFY_THROWS_EXCEPTION(std::invalid_argument, map.Add("a", 3));
        // Removing c runs the observer, which removes d in the midst of it. So "-d" and "count 2"
        // are heard before the "count 3" that belongs to c. RemoveAll must then cope with d being
        // gone, and goes on to a.
        map.RemoveAll([](const QString& key, int) { return key != "b"; });
        QCOMPARE(heard.Take(), (QStringList{"a 1>1", "-c", "-d", "count 2", "count 3", "-a", "count 1"}));
        QCOMPARE(map.Keys(), std::vector<QString>{"b"});
    }
    void largeMapsFindTheirEntriesAfterRemovals() {
        OrderedMap<int, int> map;
        for (int i = 0; i < 100; ++i) map.Set(i, i);
        QVERIFY(map.erase(50) && !map.contains(50));
        // A key set again after its removal goes to the end, not to its old place.
        map.Set(50, 5);
        // The lookup is made in a copy, so whatever a map uses to find its entries must be right
        // there too.
        const auto copy = map;
        QCOMPARE(copy.at(50), 5);
        QCOMPARE(std::prev(copy.end())->first, 50);
    }
    void bindingsFollowLists() {
        ReactiveSerialisableCollection<int> list;
        Reactive<int> count;
        count.setBinding([&] { return list.Count(); });
        list.Add(1);
        QCOMPARE(count.value(), 1);
    }
    void bindingsFollowWhatTheyReadThroughAChangeableReference() {
        ReactiveSerialisableCollection<int> list{1};
        ReactiveSerialisableDictionary<QString, int> map;
        Reactive<int> first;
        Reactive<bool> known;
        // The list is not const, so this calls the operator that allows changes. It has to count
        // as a read as well, or the binding would miss the Set below.
        first.setBinding([&] { return list[0]; });
        // The key does not exist yet: a search that finds nothing must still make the binding
        // follow the map.
        known.setBinding([&] { return map.Find("a") != nullptr; });
        list.Set(0, 2);
        map.Add("a", 1);
        QCOMPARE(first.value(), 2);
        QVERIFY(known.value());
    }
    void silenceHoldsForItsOwnTimeAlone() {
        Reactive<int> goals = 2;
        ReactiveCollection<int> minutes{12, 40};
        QStringList heard;
        Reactive<QString> shown;
        shown.setBinding([&] { return QString("%1 of %2").arg(goals.Get()).arg(minutes.Count()); });
        const auto a = goals.Subscribe([&](int now) { heard << QString::number(now); });
        const auto b = minutes.ObserveReset().Subscribe([&] { heard << "reset"; });
        {
            // Lasts to the end of the block. What changes meanwhile is neither told nor made up
            // for afterwards, so shown stays "2 of 2" although goals is 0 and minutes is empty.
            const Silence silence;
            goals = 0;
            minutes.Clear();
        }
        QCOMPARE(heard, QStringList("2"));
        QCOMPARE(shown.value(), "2 of 2");
        // The next change outside the silence runs the whole binding again, which now sees the
        // emptied list too: "1 of 0".
        goals = 1;
        QCOMPARE(heard, (QStringList{"2", "1"}));
        QCOMPARE(shown.value(), "1 of 0");
    }
    void nobodySeesHalfOfWhatIsAssigned() {
        ReactiveSerialisableCollection<int> list{1, 2};
        HeardList heard(list);
        Reactive<int> last;
        last.setBinding([&] { return list[1]; });  // throws while there are fewer
        const auto watching = last.Subscribe([](int) {});
        // The assignment is told as a reset and single additions, though the binding must not run
        // while there are fewer than two elements, or list[1] would throw.
        list = {3, 4};
        QCOMPARE(last.value(), 4);
        QCOMPARE(heard.Take(), (QStringList{"reset", "count 0", "add 0 3", "count 1", "add 1 4", "count 2"}));
        ReactiveSerialisableDictionary<QString, int> map;
        map.Add("a", 1);
        int fewest = 2;
        // Asks the map itself instead of taking the count it is told. An observer called halfway
        // through the assignment would find 0 or 1 entries and lower fewest.
        const auto counting = map.ObserveCountChanged([&](int) { fewest = std::min(fewest, map.Count()); });
        map = ReactiveSerialisableDictionary(OrderedMap<QString, int>{{"b", 2}, {"c", 3}});
        QCOMPARE(fewest, 2);
    }
    void elementsMayBeAddedAndSetAgain() {
        const QString text = "a text on the heap, longer than any small buffer";
        ReactiveCollection<QString> list{text};
        // The argument refers to an element of the list that is growing. Add must not read it
        // after the elements have moved to larger storage.
        for (int i = 0; i < 10; ++i) list.Add(list[0]);
        QCOMPARE(list[10], text);
        ReactiveDictionary<QString, QString> map;
        map.Add("a", text);
        QString heard;
        const auto replaced = map.ObserveReplace().Subscribe([&](auto&, auto&, const QString& now) { heard = now; });
        map.Set("a", map["a"]);  // tells that something inside has changed
        QCOMPARE(heard, text);
    }
    void observersMayDoAnythingMeanwhile() {
        Reactive<QString> value = QString("a text on the heap, longer than any small buffer");
        auto record = std::make_unique<Reactive<int>>(1);
        Subscriptions bag;
        int heard = 0;
        bag += value.Subscribe([&](const QString& text) {
            ++heard;
            if (text != "go") return;
            // The running observer loses its own subscription here, so the assignment below is no
            // longer heard and the count stays at 2.
            bag.Clear();  // ends this observer as well
            value = QString("and again");
        });
        value = QString("go");
        QCOMPARE(heard, 2);
        const auto a = record->Subscribe([&](int v) {
            // Destroys the value while it is telling its observers. The second one must not be
            // called any more: heard went from 2 to 3 when it subscribed and stays there.
            if (v == 2) record.reset();
        });
        const auto b = record->Subscribe([&](int) { ++heard; });
        *record = 2;
        QCOMPARE(heard, 3);
        bag.Dispose();
        // A bag that was disposed of ends whatever is added to it. The observer still gets its
        // first call on subscribing, which makes 4, and then nothing.
        bag += value.Subscribe([&](const QString&) { ++heard; });
        value = QString("unheard");
        QCOMPARE(heard, 4);
    }
    void anObserverKeepsWhatItWasToldWhileItWrites() {
        Reactive<QString> value;
        QStringList heard;
        const auto following = value.Subscribe([&](const QString& text) {
            // The inner assignment notifies this observer again before the outer call goes on, so
            // "second" is listed before "first". The outer text must still read "first", although
            // the value has changed beneath it.
            if (text == "first") value = QString("second");
            heard << text;
        });
        value = QString("first");
        QCOMPARE(heard, (QStringList{"", "second", "first"}));
    }
};
TEST_CLASS(ReactiveTest);
#include "ReactiveTest.moc"
