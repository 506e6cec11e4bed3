/*
 * Sends real mouse, touch and key events to widgets in a window and reads back what they did. Most
 * tests write a small page in QML whose handlers note each signal in a property of the root, such
 * as a count of taps or a text, and compare that property afterwards. The engine and its texts
 * serve all tests, while init and cleanup give each test a window of its own. Where a widget moves
 * over time, the test steps frames or waits before it compares.
 */
#include "PageEngine.h"
#include "TextTable.h"
#include "test_window.h"
#include "testing.h"

// The widgets that a player touches, with finger and keyboard.
class InputsTest : public QObject {
    Q_OBJECT

    TextTable texts;
    // Takes the texts by reference, so it must stay declared after them; members are built in this
    // order and destroyed in the reverse one.
    PageEngine engine{texts};
    std::unique_ptr<TestWindow> window;

    QQuickItem& Show(const QByteArray& qml) { return window->Show(engine, qml); }
    void Drag(QPoint from, QPoint to) {
        QTest::mousePress(window.get(), Qt::LeftButton, {}, from);
        // Ten moves in between, as a single jump is no drag to most widgets; the tenth lands
        // exactly on the end.
        for (int step = 1; step <= 10; ++step) QTest::mouseMove(window.get(), from + (to - from) * step / 10);
        QTest::mouseRelease(window.get(), Qt::LeftButton, {}, to);
    }

private slots:
    void init() { window = std::make_unique<TestWindow>(); }
    void cleanup() { window.reset(); }

    void aBusyButtonTakesNoSecondTap() {
        auto& page = Show(R"(Item { property int taps: 0; property bool allowed: true
            ActionButton { id: buy; objectName: "buy"; text: "Buy"; focus: true; enabled: parent.allowed
                onClicked: { ++parent.taps; busy = true } } })");
        // The first press counts and makes the button busy; the second press and the Return key
        // must then leave the count at 1.
        window->Press("buy");
        window->Press("buy");
        auto* buy = window->Find("buy");
        buy->forceActiveFocus();
        QTest::keyClick(window.get(), Qt::Key_Return);
        QCOMPARE(page.property("taps").toInt(), 1);
        buy->setProperty("busy", false);
        buy->forceActiveFocus();
        QTest::keyClick(window.get(), Qt::Key_Return);
        QCOMPARE(page.property("taps").toInt(), 2);
        // The second tap has made it busy again. With that undone, only the binding to allowed can
        // disable the button, which also proves that being busy has not overwritten this binding.
        buy->setProperty("busy", false);
        page.setProperty("allowed", false);
        QVERIFY(!buy->isEnabled());
    }

    void aHeldKeyPressesOnce() {
        auto& page = Show(R"(Item { property string taps
            ActionButton { objectName: "buy"; onClicked: parent.taps += "b" }
            Chip { objectName: "keepers"; checkable: true; onToggled: parent.taps += "k" }
            Toggle { objectName: "music"; onToggled: parent.taps += "m" } })");
        for (const auto& [name, key] :
             {std::pair("buy", Qt::Key_Return), std::pair("buy", Qt::Key_Space), std::pair("keepers", Qt::Key_Return),
              std::pair("music", Qt::Key_Return), std::pair("music", Qt::Key_Space)}) {
            window->Find(name)->forceActiveFocus();
            // Events are made by hand because QTest::keyClick cannot mark a key as repeating.
            const auto send = [&](QEvent::Type type, bool again) {
                QKeyEvent event(type, key, {}, {}, again);
                QCoreApplication::sendEvent(window.get(), &event);
            };
            send(QEvent::KeyPress, false);
            // A held key arrives as pairs of release and press, both marked as repeats. Whoever
            // acts on a release without looking at the mark would count four taps here instead of
            // one.
            for (int time = 0; time < 3; ++time) send(QEvent::KeyRelease, true), send(QEvent::KeyPress, true);
            send(QEvent::KeyRelease, false);
        }
        QCOMPARE(page.property("taps").toString(), "bbkmm");
    }

    void aFingerAtTheEdgeOfAListTapsItsRow() {
        auto& page = Show(R"(InfiniteScroll { id: list; property int taps: 0; model: 100
            delegate: ThornvaleButton { width: 1280; height: 60; onClicked: ++list.taps } })");
        const std::unique_ptr<QPointingDevice> finger(QTest::createTouchDevice());
        // Three pixels from the right end of rows that are 1280 wide, where a scroll bar could
        // take the touch. The height 400 lies in the seventh row, from 360 to 420.
        const QPoint edge(1277, 400);
        // The sequence is sent when the temporary object dies at the end of the statement, so
        // press and release arrive as two events.
        QTest::touchEvent(window.get(), finger.get()).press(0, edge);
        QTest::touchEvent(window.get(), finger.get()).release(0, edge);
        QCOMPARE(page.property("taps").toInt(), 1);
        QCOMPARE(page.property("contentY").toReal(), 0);
    }

    void aPressedButtonShrinksAndIsWholeWhenDisabled() {
        MainLoop loop;
        auto& button = Show(R"(ThornvaleButton { text: "Press"; scaleOnPress: true })");
        QTest::mousePress(window.get(), Qt::LeftButton, {}, QPoint(50, 50));
        WAIT_UNTIL(loop, button.scale() == 0.95);
        // The mouse is still down here. The full size must be back at once, since no frame is
        // stepped before the comparison.
        button.setEnabled(false);
        QCOMPARE(button.scale(), 1);
    }

    void theHandlesOfARangeKeepTheirDistance() {
        auto& page = Show(R"(Item { property string range
            MinMaxSlider { objectName: "age"; width: 416; from: 16; to: 40; onMoved: (low, high) => parent.range = low + "-" + high } })");
        const int y = window->Centre("age").y() + 10;
        // The low handle is drawn almost to the other end but stops at 30, ten below the high one.
        // The next drag pulls the high handle towards the low one, and it may not come nearer
        // either.
        Drag({8, y}, {400, y});
        QCOMPARE(page.property("range").toString(), "30-40");
        Drag({408, y}, {100, y});
        QCOMPARE(page.property("range").toString(), "30-40");
        // With the ends at x 8 and 408, 24 years take 400 pixels, so the low handle at 30 stands
        // at 8 + 14 * 400 / 24 = 241.
        Drag({241, y}, {8, y});
        QCOMPARE(page.property("range").toString(), "16-40");
    }

    void aCarouselStaysAtItsCardInAnyWidth() {
        auto& page = Show("CarouselView { model: 3; delegate: CarouselCell {} }");
        for (const int card : {0, 1}) {
            page.setProperty("currentIndex", card);
            for (const int width : {600, 300, 600, 300}) {
                page.setWidth(width);
                QTest::qWait(50);
            }
            QCOMPARE(page.property("currentIndex").toInt(), card);
            // The last width is 300 and a cell takes 210, which leaves (300 - 210) / 2 = 45 on
            // each side: card 0 rests at -45, card 1 at 165.
            QCOMPARE(page.property("contentX").toReal(), card * 210 - 45);  // in the middle
        }
    }

    void aCarouselFollowsTheHand() {
        auto& page = Show("CarouselView { cellWidth: width * 0.66; model: 4; delegate: CarouselCell {} }");
        page.setWidth(717);
        QTest::qWait(50);
        const double start = page.property("contentX").toReal();
        QPoint hand(700, 100);
        QTest::mousePress(window.get(), Qt::LeftButton, {}, hand);
        // The last move goes to 405, as the loop ends when the hand reaches 400: the list sees 295
        // pixels of travel.
        for (; hand.x() > 400; hand.rx() -= 5) QTest::mouseMove(window.get(), hand);
        const double way = page.property("contentX").toReal() - start;
        // Measured before the release, after which the carousel may settle on a card. The list may
        // lose a little at the start of the drag, but less than 45 of the 295 pixels.
        QVERIFY2(way > 250 && way < 300, qPrintable(QString::number(way)));
        QTest::mouseRelease(window.get(), Qt::LeftButton, {}, hand);
    }

    void aDropdownTellsWhatWasPicked() {
        auto& page = Show(R"(Item { property string picked
            Dropdown { objectName: "cup"; entries: ["A", "B", "A", "C"]; onPicked: (index, text) => parent.picked = index + text } })");
        auto* cup = window->Find("cup");
        const auto set = [&](const QString& text) {
            // A QML function without declared types takes its arguments as QVariant, so the text
            // must be wrapped for the call to be found.
            QMetaObject::invokeMethod(cup, "set", Q_ARG(QVariant, text));
            return cup->property("currentIndex").toInt();
        };
        QCOMPARE(set("C"), 3);
        QCOMPARE(set(""), 3);
        // An unknown text selects the first entry. The keys below start from there: Space opens,
        // Down goes to entry 1 and Return picks it, which gives "1B".
        QCOMPARE(set("Z"), 0);
        cup->forceActiveFocus();
        QTest::keyClick(window.get(), Qt::Key_Space);
        QTest::keyClick(window.get(), Qt::Key_Down);
        QTest::keyClick(window.get(), Qt::Key_Return);
        QCOMPARE(page.property("picked").toString(), "1B");
    }

    void severalMayBePicked() {
        auto& page = Show(R"(Item { property string told
            MultiSelectionDropdown { objectName: "posts"; text: "Positions"; entries: ["GK", "DEF"]; allOn: true
                onOptionSelected: (index, text, isOn) => parent.told += index + text + isOn + " " } })");
        window->Press("posts");
        // Header and entries are 52 apart, so the second entry lies two steps below the centre of
        // the header. Both clicks need the list to stay open after the first.
        const QPoint second = window->Centre("posts") + QPoint(0, 2 * 52);
        QTest::mouseClick(window.get(), Qt::LeftButton, {}, second);
        QTest::mouseClick(window.get(), Qt::LeftButton, {}, second);
        QCOMPARE(page.property("told").toString(), "1DEFfalse 1DEFtrue ");
    }

    void sharesRoomAmongWhatIsVisible() {
        Show(
            R"(AnchoredLayoutGroup { Item { objectName: "a" } Item { id: b; objectName: "b" } Item { objectName: "c" } })");
        const auto band = [this](const char* name) {
            const auto* item = window->Find(name);
            return QString("%1+%2").arg(qRound(item->x())).arg(qRound(item->width()));
        };
        // Three items share 1280 less two gaps of 64: (1280 - 128) / 3 = 384. With one hidden, a
        // single gap is left: (1280 - 64) / 2 = 608, and the second starts at 672.
        QCOMPARE(band("a") + " " + band("b") + " " + band("c"), "0+384 448+384 896+384");
        window->Find("b")->setVisible(false);
        QCOMPARE(band("a") + " " + band("c"), "0+608 672+608");
    }

    void longerNewsPassesToItsEnd() {
        MainLoop loop;
        Show(R"(Item { NewsTicker { objectName: "news"; width: 1280; speed: 6000; headlines: ["Kick-off"] } })");
        // The headlines change after the ticker was made with a short one. A way still measured by
        // "Kick-off" would end long before -1000.
        window->Find("news")->setProperty("headlines", QStringList(30, "Half-time"));
        WAIT_UNTIL(loop, window->Find("headlines")->x() < -1000);
    }

    void roundsHalvesToTheEvenNeighbour() {
        auto& bar = Show("StatProgressBar { function say(value) { return whole(value) } }");
        // Math.round would give 3 for 2.5 and 1 for 0.5, so these two values tell the rules apart.
        for (const auto& [value, whole] :
             {std::pair(2.5, 2), std::pair(3.5, 4), std::pair(0.4, 0), std::pair(0.5, 0)}) {
            QVariant result;
            QMetaObject::invokeMethod(&bar, "say", Q_RETURN_ARG(QVariant, result), Q_ARG(QVariant, value));
            QCOMPARE(result.toInt(), whole);
        }
    }
};

TEST_CLASS(InputsTest);
#include "InputsTest.moc"
