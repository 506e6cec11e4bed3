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
        const auto* goods = page.property("goods").value<QQuickItem*>();
        const QPoint start(800, way.y() < 0 ? 650 : 150), aside(way.y() / 2, way.x() / 2);
        QTest::mousePress(&window, Qt::LeftButton, {}, start);
        for (int step = 1; step <= 10; ++step) QTest::mouseMove(&window, start + way * step / 10);
        for (int step = 1; step <= 10; ++step) QTest::mouseMove(&window, start + way + aside * step / 10);
        QTest::mouseRelease(&window, Qt::LeftButton, {}, start + way + aside);
        WAIT_UNTIL(loop, page.property("current").toInt() == shelf);
        QCOMPARE(goods->property("contentX").toReal() > 0, along);
    }
};
TEST_CLASS(ShelvesTest);
#include "ShelvesTest.moc"
