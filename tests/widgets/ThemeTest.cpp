/*
 * Checks two promises of the Theme by running small pieces of QML against it: that the colours it
 * derives from two club colours contrast enough, and that opening another page does not change its
 * fit. The first check runs once for each pair of colours, in an engine of its own, and collects
 * the failing combinations in a string that has to be empty. The second counts change signals on a
 * shown page.
 */
#include "test_window.h"
#include "testing.h"

#include <QQmlComponent>

// Whatever two colours a club has, every text can be read.
class ThemeTest : public QObject {
    Q_OBJECT

private slots:
    void textsCanBeRead_data() {
        QTest::addColumn<QStringList>("club");
        // First and second colour of a club. Among them are pairs that hardly differ, pairs with
        // white or black, and pairs of two strong colours.
        const char* clubs[][2] = {
            {"#0f5843", "#f6b3c3"}, {"#20407f", "#f4d35e"}, {"#8c1d2f", "#ffffff"}, {"#d1232a", "#ffffff"},
            {"#f2b705", "#1b1b1b"}, {"#ffffff", "#d1232a"}, {"#7cc4ee", "#7a1f3d"}, {"#ffffff", "#111111"},
            {"#ff6a13", "#1b2a52"}, {"#5a2d82", "#9fd356"}, {"#1b2a52", "#7a1f3d"}, {"#ffd800", "#0a7a3b"},
            {"#ffffff", "#f6d000"}, {"#a0a0a0", "#b0b0b0"}, {"#111111", "#e31b23"}, {"#00ff00", "#ff00ff"}};
        for (const auto& club : clubs) QTest::addRow("%s %s", club[0], club[1]) << QStringList{club[0], club[1]};
    }
    void textsCanBeRead() {
        QFETCH(QStringList, club);
        QQmlEngine engine;
        engine.addImportPath("qrc:/");
        QQmlComponent component(&engine);
        // The binding first sets both club colours and then compares the names, text before
        // background, so the contrasts are those of this club. The pairs below 4.5 are joined into
        // the result, which makes a failure name them.
        component.setData(R"(
            import QtQml
            import Goalward.Widgets
            QtObject {
                property var club
                readonly property string unreadable: {
                    Theme.clubFirst = club[0]
                    Theme.clubSecond = club[1]
                    return ["ink paper", "ink card", "ink spotTint", "ink spotTint2", "inkSoft paper", "inkSoft card", "inkSoft rule",
                            "spotText paper", "spotText card", "spotText spotTint", "spotInk spot", "spotInk spotDeep", "second spot", "secondInk second",
                            "blackInk ink", "paper ink", "cautionInk caution", "stopInk stop"]
                        .filter(pair => Theme.contrast(Theme[pair.split(" ")[0]], Theme[pair.split(" ")[1]]) < 4.5).join(", ")
                }
            })",
                          QUrl("qrc:/test.qml"));
        // The club is set before the bindings are evaluated, as they read club[0] at once. The
        // caller owns the created object, and being declared after the engine it is destroyed
        // before it.
        const std::unique_ptr<QObject> pairs(component.createWithInitialProperties({{"club", club}}));
        QVERIFY2(pairs, qPrintable(component.errorString()));
        QCOMPARE(pairs->property("unreadable").toString(), "");
    }
    // Every text of every open page would be laid out anew.
    void aPageThatComesChangesNoSize() {
        QQmlEngine engine;
        engine.addImportPath(":/");
        TestWindow window;
        auto& room = window.Show(engine, R"(Page {
            id: room
            property int changes: 0
            function open() { next.createObject(null).parent = room }
            Component { id: next; Page {} }
            Connections { target: Theme; function onFitChanged() { ++room.changes } } })");
        // Showing the first page may itself change the fit, so counting starts after that. The
        // next page is created without a parent and then placed in the room, and neither step may
        // send fitChanged.
        room.setProperty("changes", 0);
        QVERIFY(QMetaObject::invokeMethod(&room, "open"));
        QCOMPARE(room.property("changes").toInt(), 0);
    }
};

TEST_CLASS(ThemeTest);
#include "ThemeTest.moc"
