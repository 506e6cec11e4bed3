/*
 * Checks that a Scope builds objects from what their constructors ask for, shares them with child
 * scopes and destroys them in a fitting order. The test types write their construction, calls and
 * destruction to one global list, which init empties before each test.
 */
#include "scope.h"
#include "testing.h"

namespace {

QStringList events;

struct IEngine {
    virtual ~IEngine() = default;
};
struct Engine : IEngine {
    Engine() { events << "engine"; }
    ~Engine() override { events << "~engine"; }
};
struct Car {
    explicit Car(IEngine& engine, const Scope&) : engine(engine) { events << "car"; }
    ~Car() { events << "~car"; }
    void Start() { events << "start"; }
    void Tick() { events << "tick"; }
    IEngine& engine;
};
// Hen and Egg need each other, so neither can be built first; Get must throw instead of recursing
// without end.
struct Egg;
struct Hen {
    explicit Hen(Egg&) {}
};
struct Egg {
    explicit Egg(Hen&) {}
};

}  // namespace

class ScopeTest : public QObject {
    Q_OBJECT

private slots:
    void init() { events.clear(); }
    void servesInterfacesAndOutlivesItsChildren() {
        auto root = Scope::Root();
        // Registered under both types, so a Car asking for IEngine gets the very object that
        // Get<Engine> returns.
        root->Single<Engine, IEngine>();
        auto child = root->Child();
        child->Single<Car>();
        QCOMPARE(&child->Get<Car>().engine, &root->Get<Engine>());
        // The child still needs the engine, so dropping the root destroys nothing yet. Later the
        // car goes before the engine it refers to.
        root.reset();
        QCOMPARE(events, (QStringList{"engine", "car"}));
        child.reset();
        QCOMPARE(events, (QStringList{"engine", "car", "~car", "~engine"}));
    }
    void entryPointsStartAndTick() {
        MainLoop loop;
        auto root = Scope::Root();
        root->Instance(loop);
        root->EntryPoint<Car>();
        // Registered after Car but built before it, because Car needs an IEngine.
        root->EntryPoint<Engine, IEngine>();
        root->Start();
        loop.Step();
        // After End the second step brings no further tick.
        root->End();
        loop.Step();
        QCOMPARE(events, (QStringList{"engine", "car", "start", "tick"}));
    }
    void saysWhatIsMissing() {
        auto root = Scope::Root();
        root->Single<Car>();
        try {
            root->Get<Car>();
            QFAIL("built from nothing");
        } catch (const ScopeError& error) {
            QVERIFY(QString(error.what()).contains("IEngine, asked for by"));
        }
        root->Single<Hen>();
        root->Single<Egg>();
        QVERIFY_THROWS_EXCEPTION(ScopeError, root->Get<Hen>());
    }
};
TEST_CLASS(ScopeTest);
#include "ScopeTest.moc"
