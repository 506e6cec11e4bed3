/*
 * Plays swipes and keys on scrolling views that lie inside each other and checks which of them
 * answers. The pages keep a pointer to an inner view in a property of the root, filled as the
 * delegates are completed, so that the test can read its position. Swipes are sent in small mouse
 * moves after the window has been drawn once. Results that need an animation are awaited by
 * stepping frames, the others are compared at once.
 */
#include "PageEngine.h"
#include "TextTable.h"
#include "test_window.h"
#include "testing.h"

// One shelf fills the window, and its goods run on to the right.
class ShelvesTest : public QObject {
    Q_OBJECT

private slots:
    void aSwipeGoesTheWayItBegan_data() {
        QTest::addColumn<QPoint>("way");
        QTest::addColumn<int>("shelf");
        QTest::addColumn<bool>("along");
        // The way is the first leg of the swipe; along says whether the goods of the first shelf
        // have moved.
        QTest::newRow("along the goods, then up") << QPoint(-300, 0) << 0 << true;
        QTest::newRow("up, then aside") << QPoint(0, -500) << 1 << false;
        QTest::newRow("down from the first") << QPoint(0, 300) << 0 << false;
    }
    void aSwipeGoesTheWayItBegan() {
        QFETCH(QPoint, way);
        QFETCH(int, shelf);
        QFETCH(bool, along);
        MainLoop loop;
        TextTable texts;
        PageEngine engine(texts);
        TestWindow window;
        auto& page = window.Show(engine, R"(Shelves {
            id: shop
            property ListView goods
            shelves: ["Gold", "Cash", "Boosts"].map(name => ({ icon: "cash", name: name }))
            delegate: ListView {
                width: ListView.view.width; height: ListView.view.height
                orientation: ListView.Horizontal
                model: 30
                delegate: Item { width: 200; height: 100 }
                Component.onCompleted: if (!shop.goods) shop.goods = this
            }
        })");
        window.Draw();
        // Each shelf has its own list of goods, but the delegate fills the property only while it
        // is empty, so this stays the first list that was completed.
        const auto* goods = page.property("goods").value<QQuickItem*>();
        // The second leg turns off at a right angle with half the length: (0, -500) is followed by
        // (-250, 0). A swipe upwards starts low, at 650, to have room for its 500 pixels.
        const QPoint start(800, way.y() < 0 ? 650 : 150), aside(way.y() / 2, way.x() / 2);
        QTest::mousePress(&window, Qt::LeftButton, {}, start);
        for (int step = 1; step <= 10; ++step) QTest::mouseMove(&window, start + way * step / 10);
        // The press is still held, so this leg belongs to the same gesture. The view that took the
        // first leg must keep it: goods already moving do not change the shelf, and a turning
        // shelf does not move its goods.
        for (int step = 1; step <= 10; ++step) QTest::mouseMove(&window, start + way + aside * step / 10);
        QTest::mouseRelease(&window, Qt::LeftButton, {}, start + way + aside);
        WAIT_UNTIL(loop, page.property("current").toInt() == shelf);
        QCOMPARE(goods->property("contentX").toReal() > 0, along);
    }

    // However far he has drawn it.
    void whoStopsComesBack() {
        MainLoop loop;
        TextTable texts;
        PageEngine engine(texts);
        TestWindow window;
        auto& page = window.Show(engine, R"(VerticalSnapScroll {
            id: shelves
            property ListView pages
            property int frames
            model: 3
            delegate: Item {
                width: ListView.view.width; height: ListView.view.height
                Component.onCompleted: shelves.pages = ListView.view
            }
            FrameAnimation { running: true; onTriggered: ++shelves.frames }
        })");
        window.Draw();
        const QPoint start(800, 700);
        QTest::mousePress(&window, Qt::LeftButton, {}, start);
        for (int step = 1; step <= 10; ++step) QTest::mouseMove(&window, start - QPoint(0, 60 * step));
        const auto* pages = page.property("pages").value<QQuickItem*>();
        // The page has been drawn more than half away, so its position alone would favour the next
        // one.
        QVERIFY(pages->property("contentY").toReal() > 400);
        // Holds the finger still until five more frames have passed, counted by the
        // FrameAnimation, so that the release carries no speed from the drag.
        const int rest = page.property("frames").toInt() + 4;
        WAIT_UNTIL(loop, page.property("frames").toInt() > rest);
        // Lets go exactly where the last move ended; another position would count as a new
        // movement.
        QTest::mouseRelease(&window, Qt::LeftButton, {}, start - QPoint(0, 600));
        WAIT_UNTIL(loop, pages->property("contentY").toReal() == 0);
        QCOMPARE(page.property("currentIndex").toInt(), 0);
    }

    void aPageTurnsToTheKeyboard() {
        MainLoop loop;
        TextTable texts;
        PageEngine engine(texts);
        TestWindow window;
        auto& page = window.Show(engine, R"(Shelves {
            shelves: ["Gold", "Cash"].map(name => ({ icon: "cash", name: name }))
            delegate: Item {
                required property int index
                width: ListView.view.width; height: ListView.view.height
                ActionButton { text: "Buy"; objectName: "buy-" + parent.index }
            }
        })");
        window.requestActivate();
        // An item gets active focus only in an active window, so without this wait tabTo could
        // fail for no fault of the page.
        WAIT_UNTIL(loop, window.isActive());
        // Presses Tab until the named button has the focus, at most six times, so that a button
        // out of reach ends in a failed check and not in an endless loop.
        const auto tabTo = [&](const char* name) {
            for (int press = 0; press < 6 && !window.Find(name)->hasActiveFocus(); ++press)
                QTest::keyClick(&window, Qt::Key_Tab);
            return window.Find(name)->hasActiveFocus();
        };
        QVERIFY(tabTo("buy-0"));
        QCOMPARE(page.property("current").toInt(), 0);
        // This button stands on the second shelf. Reaching it by Tab must turn the page as well,
        // or the focus would be out of sight.
        QVERIFY(tabTo("buy-1"));
        QCOMPARE(page.property("current").toInt(), 1);
    }

    // A long list on a page that turns aside.
    void aListScrollsAndItsPageTurns() {
        MainLoop loop;
        TextTable texts;
        PageEngine engine(texts);
        TestWindow window;
        auto& page = window.Show(engine, R"(HorizontalSnapScroll {
            id: sheets
            property Flickable first
            model: 2
            delegate: Flickable {
                width: ListView.view.width; height: ListView.view.height
                contentHeight: 3000
                boundsBehavior: Flickable.StopAtBounds
                Component.onCompleted: if (!sheets.first) sheets.first = this
            }
        })");
        window.Draw();
        const auto swipe = [&](QPoint way) {
            const QPoint start(900, 600);
            QTest::mousePress(&window, Qt::LeftButton, {}, start);
            for (int step = 1; step <= 10; ++step) QTest::mouseMove(&window, start + way * step / 10);
            QTest::mouseRelease(&window, Qt::LeftButton, {}, start + way);
        };
        // Slanted, but mostly upwards: the inner list takes it, and the page must not turn
        // although the finger also went 60 to the left.
        swipe({-60, -300});
        const auto* list = page.property("first").value<QQuickItem*>();
        QVERIFY(list->property("contentY").toReal() > 0);
        QVERIFY(page.property("canScrollRight").toBool() && !page.property("canScrollLeft").toBool());
        // A press on a list that still glides would stop it and be taken by it, so the second
        // swipe has to wait for rest.
        WAIT_UNTIL(loop, !list->property("moving").toBool());
        // Now mostly sideways, past the list that scrolled before. The second page is the last of
        // two, so afterwards the way on is closed and the way back is open.
        swipe({-400, -60});
        QCOMPARE(page.property("currentIndex").toInt(), 1);
        QVERIFY(!page.property("canScrollRight").toBool() && page.property("canScrollLeft").toBool());
    }
};
TEST_CLASS(ShelvesTest);
#include "ShelvesTest.moc"
