/*
 * Grabs the window's picture and looks at single pixels to prove that a clipped list paints
 * nothing above or below itself.
 */
#include "DrawnInside.h"
#include "test_window.h"
#include "testing.h"

class DrawnInsideTest : public QObject {
    Q_OBJECT

private slots:
    // Tests draw as a machine without a graphics card does.
    void whatIsScrolledAwayIsNotDrawnBesideItsList() {
        QQmlEngine engine;
        engine.addImportPath(":/");
        TestWindow window;
        const DrawnInside inside(window);
        window.Show(engine, R"(Rectangle { Flickable { objectName: "list"; y: 100; width: 100; height: 100; clip: true
            Column { Repeater { model: 5; Badge { size: 100; field: "red"; edge: "red" } } } } })");
        const auto drawn = [&](int y) { return window.grabWindow().pixelColor(50, y) == QColor("red"); };
        QVERIFY(!drawn(50) && drawn(150) && !drawn(250));
        // Five badges of 100 make 500, so from contentY 200 they would cover y -100 to 400:
        // without clipping both 50 and 250 turn red.
        window.Find("list")->setProperty("contentY", 200);
        QVERIFY(!drawn(50) && drawn(150) && !drawn(250));
    }
};
TEST_CLASS(DrawnInsideTest);
#include "DrawnInsideTest.moc"
