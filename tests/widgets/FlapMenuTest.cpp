/*
 * Checks where a menu pinned to one edge lies while shown and where a toggle takes it. Each data
 * row names an edge and both positions; the test builds the menu from that name, compares the
 * first position at once and steps frames until the second is reached.
 */
#include "PageEngine.h"
#include "TextTable.h"
#include "test_window.h"
#include "testing.h"

class FlapMenuTest : public QObject {
    Q_OBJECT
private slots:
    void liesAgainstItsEdgeOrBeyondIt_data() {
        QTest::addColumn<QByteArray>("edge");
        QTest::addColumn<QPointF>("shown");
        QTest::addColumn<QPointF>("hidden");
        // The panel is 200 by 1800 on a screen of 1000 by 2000 and centred along its edge: (2000 -
        // 1800) / 2 = 100, (1000 - 200) / 2 = 400. Hidden, it has moved by its own width or
        // height.
        QTest::newRow("left") << QByteArray("Left") << QPointF(0, 100) << QPointF(-200, 100);
        QTest::newRow("right") << QByteArray("Right") << QPointF(800, 100) << QPointF(1000, 100);
        QTest::newRow("top") << QByteArray("Top") << QPointF(400, 0) << QPointF(400, -1800);
        QTest::newRow("bottom") << QByteArray("Bottom") << QPointF(400, 200) << QPointF(400, 2000);
    }
    void liesAgainstItsEdgeOrBeyondIt() {
        QFETCH(QByteArray, edge);
        QFETCH(QPointF, shown);
        QFETCH(QPointF, hidden);
        TextTable texts;
        PageEngine engine(texts);
        TestWindow window;
        auto& screen = window.Show(engine,
                                   "import Goalward.Gallery\nItem { width: 1000; height: 2000; "
                                   "FlapMenu { lerpTime: 0.01; pinDirection: FlapMenu.PinDirection." +
                                       edge + " } }");
        screen.setSize({1000, 2000});
        auto* panel = screen.childItems().at(0);
        QCOMPARE(panel->size(), QSizeF(200, 1800));
        QCOMPARE(panel->position(), shown);
        QMetaObject::invokeMethod(panel, "toggle");
        MainLoop loop;
        WAIT_UNTIL(loop, panel->position() == hidden);
    }
};
TEST_CLASS(FlapMenuTest);
#include "FlapMenuTest.moc"
