/*
 * Builds gallery pages from small pieces of QML and hands the windows to SavePicture, mostly from
 * data tables that name a page and the colours of a club. Both tables feed the same Draw, which
 * makes a new engine and window for each row and saves one picture per size. Two tests stand
 * apart: one searches a page for texts that were cut short, the other holds a row with the mouse
 * while its picture is taken.
 */
#include "PageEngine.h"
#include "SampleSquad.h"
#include "TextTable.h"
#include "pictures.h"
#include "test_window.h"
#include "testing.h"

// Draws every page of the gallery. Whether it looks right is for people to say.
class GalleryTest : public QObject {
    Q_OBJECT

    void Draw(const QList<QSize>& sizes) {
        // Reads the row of whichever test is running, so every data function that leads here must
        // have the columns page and club.
        QFETCH(QByteArray, page);
        QFETCH(QByteArray, club);
        TextTable texts;
        PageEngine engine(texts);
        TestWindow window;
        // The colours are set by an item shown before the page, in the same engine, so the page is
        // created with them. A row without two colours split by a space fails the length check and
        // leaves the theme as it is.
        window.Show(engine, "Item { Component.onCompleted: { const club = '" + club + R"('.split(' ')
            if (club.length > 1) { Theme.clubFirst = club[0]; Theme.clubSecond = club[1] } } })");
        window.Show(engine, "import Goalward.Gallery\n" + page);
        // The row's tag goes along as the name of the picture, so a new row needs a tag that
        // neither table has yet.
        for (const QSize size : sizes) SavePicture(window, QTest::currentDataTag(), size);
    }

private slots:
    // Qt Test calls the function with the ending _data first and then runs the test of the same
    // name once for each row.
    void draws_data() {
        QTest::addColumn<QByteArray>("page");
        QTest::addColumn<QByteArray>("club");
        QTest::newRow("pieces") << QByteArray("Pieces {}") << QByteArray();
        QTest::newRow("inputs") << QByteArray("Inputs {}") << QByteArray();
        QTest::newRow("inputs-choosing") << QByteArray("Inputs { choosing: true }") << QByteArray();
        QTest::newRow("inputs-asking") << QByteArray("Inputs { asking: true }") << QByteArray();
        QTest::newRow("players") << QByteArray("Players {}") << QByteArray();
        QTest::newRow("players-carrying") << QByteArray("Players { carrying: true }") << QByteArray();
        QTest::newRow("squad") << QByteArray("Squad {}") << QByteArray();
        QTest::newRow("squad-scrolled") << QByteArray("Squad { startingRow: 150 }") << QByteArray();
        QTest::newRow("squad-marked") << QByteArray("Squad { marked: true }") << QByteArray();
        QTest::newRow("squad-empty") << QByteArray("Squad { players: 0 }") << QByteArray();
        QTest::newRow("squad-waiting") << QByteArray("Squad { waiting: true }") << QByteArray();
        QTest::newRow("motion") << QByteArray("Motion {}") << QByteArray();
        QTest::newRow("chrome") << QByteArray("Chrome {}") << QByteArray();
        QTest::newRow("chrome-menu") << QByteArray("Chrome { menuOpen: true }") << QByteArray();
        QTest::newRow("facility") << QByteArray("FacilityTestToggles {}") << QByteArray();
        QTest::newRow("state-faker") << QByteArray("AppStateFaker {}") << QByteArray();
        QTest::newRow("squad-yellow-black") << QByteArray("Squad {}") << QByteArray("#f2b705 #1b1b1b");
        QTest::newRow("players-red-white") << QByteArray("Players {}") << QByteArray("#c8202f #ffffff");
        QTest::newRow("pieces-sky-claret") << QByteArray("Pieces {}") << QByteArray("#7cc4ee #7a1f3d");
        QTest::newRow("gallery") << QByteArray("Gallery {}") << QByteArray();
    }
    void draws() { Draw({{1280, 720}, {2400, 1080}, {900, 420}}); }
    void drawsWithTheLongestNames_data() {
        QTest::addColumn<QByteArray>("page");
        QTest::addColumn<QByteArray>("club");
        QTest::newRow("cards") << QByteArray("Cards {}") << QByteArray("#f2b705 #1b1b1b");
        QTest::newRow("deals") << QByteArray("Deals {}") << QByteArray("#ffffff #c8202f");
        QTest::newRow("matches") << QByteArray("Matches {}") << QByteArray();
        QTest::newRow("live") << QByteArray("Live {}") << QByteArray();
        QTest::newRow("live-goal") << QByteArray("Live { beat: 2 }") << QByteArray();
        QTest::newRow("pitches") << QByteArray("Pitches {}") << QByteArray("#7cc4ee #7a1f3d");
        QTest::newRow("cups") << QByteArray("Cups {}") << QByteArray("#111111 #e31b23");
        QTest::newRow("grounds") << QByteArray("Grounds {}") << QByteArray("#c8202f #ffffff");
        QTest::newRow("covers") << QByteArray("Covers {}") << QByteArray("#f2b705 #1b1b1b");
        // The kind goes into both the tag and the page: "kits" gives the tag sheets-kits and the
        // page Sheets { kind: 'kits' }.
        for (const char* kind : {"settings", "question", "kits", "names", "player", "match"})
            QTest::addRow("sheets-%s", kind) << QByteArray("Sheets { kind: '") + kind + "' }" << QByteArray();
    }
    void drawsWithTheLongestNames() { Draw({{1280, 720}, {900, 420}}); }
    void aHundredIsNotCut() {
        TextTable texts;
        PageEngine engine(texts);
        TestWindow window;
        // The function cut walks down all children and joins the texts that are truncated, so a
        // failure names what did not fit. It runs through Qt.callLater, once the page is complete
        // and control is back in the event loop.
        const auto& page = window.Show(engine, R"(Column {
            function cut(item) { return (item.truncated ? item.text : "") + Array.from(item.children).map(cut).join("") }
            property string found
            Component.onCompleted: Qt.callLater(() => found = "found " + cut(this))
            AttributeRow { width: 300; name: "Pace"; value: 100 }
            RatingChip { rating: 100 }
            PitchMan { rating: 100 }
            PitchMan { mark: 10 }
            PlayerMarker { rating: 100 }
            PlayerPicture { width: 120; height: 160; rating: 100 }
        })");
        // The word "found" tells a finished search without a hit from one that has not run yet,
        // when the property is still empty. Therefore the comparison has to be repeated until it
        // holds.
        QTRY_COMPARE(page.property("found"), "found ");
    }
    void drawsACarriedRow() {
        MainLoop loop;
        TextTable texts;
        PageEngine engine(texts);
        TestWindow window;
        const auto& page = window.Show(engine, "import Goalward.Gallery\nSquad {}");
        const auto* table = page.findChild<SampleSquad*>()->GetTable();
        QTest::mousePress(&window, Qt::LeftButton, {}, QPoint(300, 180));
        // The press alone does not yet carry the row. Moving before the table reports a carried
        // place could give a picture without a row in hand.
        WAIT_UNTIL(loop, table->CarriedPlace() >= 0);
        QTest::mouseMove(&window, QPoint(420, 360));
        SavePicture(window, "squad-carrying");
        QTest::mouseRelease(&window, Qt::LeftButton, {}, QPoint(420, 360));
        // The release happens where the last move ended, so the two pictures differ by the drop
        // and not by another movement.
        SavePicture(window, "squad-dropped");
    }
};

TEST_CLASS(GalleryTest);
#include "GalleryTest.moc"
