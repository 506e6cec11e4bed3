/*
 * Checks the ground that the states stand on, using a small tally in place of real game data:
 * resetting by the StateManager, the history of copies, saving and loading records, dates as
 * dictionary keys, and the registry that hands a record to its handler. Several tests count log
 * messages as well as values, because a refused load or registration is reported through the log
 * and not by an exception.
 */
#include "core/DependencyRegistry.h"
#include "core/SerializableDateTime.h"
#include "core/StateFiles.h"
#include "core/StateManager.h"
#include "testing.h"

namespace {

struct TallyData : BaseData {
    Reactive<int> Goals;
    // Held by pointer so that the history test can tell a deep copy from one that shares its parts
    // with the live data.
    std::shared_ptr<Reactive<int>> Shared = std::make_shared<Reactive<int>>();
    FIELDS(Saving, Goals, Shared)
};
struct Tally : State<TallyData> {
    void ResetData() override { data.Goals = 0; }
};
struct Kept : Tally {
    // The flag alone sets this type apart from Tally: ResetData is inherited and would zero the
    // goals if the launch reset called it.
    Kept() { resetOnGameLaunch = false; }
};

}  // namespace

class StatesTest : public QObject {
    Q_OBJECT

private slots:
    void theLaunchEmptiesWhatIsNotToBeKept() {
        const LogRecorder log;
        const auto scope = Scope::Root();
        scope->Single<StateManager>();
        RegisterStates<Tally, Kept>(*scope);
        auto& states = scope->Get<StateManager>();
        QCOMPARE(states.GetState<Kept>(), &scope->Get<Kept>());
        // The lookup goes by the registered type, so asking for the common base finds nothing,
        // although both states derive from it.
        QCOMPARE(states.GetState<BaseState>(), nullptr);
        scope->Get<Tally>().GetData().Goals = scope->Get<Kept>().GetData().Goals = 3;
        states.ResetAllStateData();
        QCOMPARE(scope->Get<Tally>().GetData().Goals.Get(), 0);
        QCOMPARE(scope->Get<Kept>().GetData().Goals.Get(), 3);
        QCOMPARE(log.Count("Every States Data Has Been Wiped"), 1);
    }
    void theHistoryHoldsTheNewestCopies() {
        Tally tally;
        int told = 0;
        const auto listening = tally.OnStateChanged.Subscribe([&](auto&) { ++told; });
        for (int goals = 1; goals <= 6; ++goals) {
            // Six changes go into a history of five, so the copy with 1 goal drops out and the
            // front holds 2. Shared is written through its pointer; if the copies shared it, the
            // front would read 6.
            tally.GetData().Goals = goals;
            *tally.GetData().Shared = goals;
            tally.NotifyChange();
        }
        QCOMPARE(told, 6);
        QCOMPARE(tally.GetDataHistory().size(), 5u);
        QCOMPARE(tally.GetDataHistory().front().Goals.Get(), 2);
        QCOMPARE(tally.GetDataHistory().front().Shared->Get(), 2);
    }
    void recordsGoToFilesAndBack() {
        const LogRecorder log;
        const QTemporaryDir home;
        const DataFolder folder{home.path()};
        TallyData written, read;
        // A missing file makes Load return false with a message, but it does not count as an
        // error: the single error counted below comes from the malformed record.
        QVERIFY(!Load(folder, "Tally", read) && log.Has("File does not exits!"));
        written.Goals = 4;
        WriteToFile(folder, "Tally", written);
        QVERIFY(Load(folder, "Tally", read));
        QCOMPARE(read.Goals.Get(), 4);
        // Goals is valid here and Shared is not. That read still holds 4 afterwards, and not 7,
        // shows that a failed load leaves the target untouched instead of half filled.
        ReplaceFile(folder.File("Tally"), R"({"Goals":{"value":7},"Shared":[]})");
        QVERIFY(!Load(folder, "Tally", read));
        QCOMPARE(log.Count(LogLevel::Error), 1);
        QCOMPARE(read.Goals.Get(), 4);
    }
    void datesAreKeysOfTheirOwnAndTravelAsText() {
        using Key = std::shared_ptr<SerializableDateTime>;
        const Moment kickOff = FromUnixSeconds(1766430000);
        ReactiveSerialisableDictionary<Key, int> fixtures;
        fixtures.Add(std::make_shared<SerializableDateTime>(kickOff), 1);
        // Both keys hold the same moment but are separate objects, so the second Add neither
        // clashes nor replaces. The two entries and their order have to survive the JSON as well.
        fixtures.Add(std::make_shared<SerializableDateTime>(kickOff), 2);
        const auto copy = FromJson<decltype(fixtures)>(ToJson(fixtures));
        QCOMPARE(copy.Values(), (std::vector{1, 2}));
        QCOMPARE(Moment(*copy.Keys()[1]), kickOff);
        // Text that is no date reads as noMoment instead of failing.
        QCOMPARE(Moment(FromJsonText<SerializableDateTime>(R"({"_dateTime":"next week"})")), noMoment);
    }
    void theRegistryCallsTheFirstHandlerOfARecordsOwnType() {
        const LogRecorder log;
        RegistryBase registry(Log);
        QStringList heard;
        const auto handler = [&](const char* name) {
            return [&heard, name](Dependency<QString>& view) {
                // The any_cast needs the exact type, and the literal "?" passed below is held as
                // const char*. The parts join to "a page?".
                heard << name + view.asset + std::any_cast<const char*>(view.data);
            };
        };
        registry.RegisterDependencies<Dependency<QString>>(handler("a "));
        // A second handler for the same type is refused with an error, and the first one stays in
        // charge.
        registry.RegisterDependencies<Dependency<QString>>(handler("b "));
        QCOMPARE(log.Count(LogLevel::Error), 1);
        QString page = "page";
        registry.ResolveDependencies(page, nullptr, "?");
        QCOMPARE(heard, QStringList{"a page?"});
        registry.UnregisterDependencies<Dependency<QString>>();
        registry.ResolveDependencies(page, nullptr, "?");
        QCOMPARE(heard.size(), 1);
        QVERIFY(log.Texts().last().startsWith("Cant find dependency for type Dependency<QString>"));
    }
};
TEST_CLASS(StatesTest);
#include "StatesTest.moc"
