/*
 * Drives a Table both by direct calls and by mouse and key events on a QML page that shows it,
 * then checks the table's rows, the page's properties and the callbacks. A test starts with a new
 * table, engine and window; it either talks to the table alone or puts it on a page, draws, and
 * acts at points worked out from the row height. Rows come from short texts such as "a|30", whose
 * first part is also the row's id, so expected results read as lists of ids. Callbacks write into
 * a shared list of events, and are unsubscribed before the objects go.
 */
#include "Table.h"

#include "PageEngine.h"
#include "TextTable.h"
#include "reactive.h"
#include "test_window.h"
#include "testing.h"

namespace {
// Splits at the first bar: "a|30" gives the cells "a" and "30" and the id "a", while "7" gives the
// id "7" and an empty second cell. A leading dash marks a sub header and stays part of its id and
// first cell.
TableRows Rows(const QStringList& texts) {
    TableRows rows;
    for (const QString& text : texts) {
        rows.push_back(TableRowData::CreateRow({text.section('|', 0, 0), text.section('|', 1)}));
        rows.back()->id = text.section('|', 0, 0);
        rows.back()->isSubHeader = text.startsWith('-');
    }
    return rows;
}

QStringList Ids(const TableRows& rows) {
    QStringList ids;
    for (const auto& row : rows) ids << row->id;
    return ids;
}

// The id of a row equals the position it was made at, from 0 to count - 1, so an id found later
// tells where the row came from. The second cells are empty.
TableRows Numbered(int count) {
    QStringList ids;
    for (int i = 0; i < count; ++i) ids << QString::number(i);
    return Rows(ids);
}
}  // namespace

class TableTest : public QObject {
    Q_OBJECT

    std::unique_ptr<Table> table;
    // Handed to each engine, so it is declared before the engine and outlives it.
    TextTable texts;
    std::unique_ptr<PageEngine> engine;
    std::unique_ptr<TestWindow> window;
    QQuickItem* list = nullptr;
    // Subscriptions of the running test. Several of their callbacks refer to locals of the test
    // method, so they must not be called after cleanup.
    Subscriptions heard;
    QStringList events;

    // The table on a page, in rows of 60 pixels and two columns of the same width.
    void Show(TableRows rows, int startingIndex = 0) {
        // The rows and the starting index are in the table before the page exists, so the page is
        // built on a filled table. Without animation a test can read positions after a Draw
        // instead of waiting.
        table->Init(std::move(rows), startingIndex);
        table->SetAnimationStyle(Table::None);
        auto& page = window->Show(*engine, R"(DataTable {
            objectName: "table"; longPressDuration: 0.05; scrollAmountOnDrag: 20; rowStyle.rowHeight: 60
            TableColumnStyles {} TableColumnStyles {}
        })",
                                  {{"table", QVariant::fromValue(table.get())}});
        list = page.property("list").value<QQuickItem*>();
        window->Draw();
    }
    // Centre line of a row, counted in places from the top of the list's content, as a point in
    // the scene. Taking contentY off makes it follow scrolling: unscrolled, Cell(2, 1) is x 840
    // and y 150 within the list. The steps of 60 and 640 must match the row height and column
    // width set up by Show.
    QPoint Cell(int place, int column) const {
        return list->mapToScene(QPointF(200 + 640 * column, 60 * place + 30 - list->property("contentY").toReal()))
            .toPoint();
    }
    // Moves in 20 small steps, so the page sees a drag that grows and not one leap. Multiplying
    // before dividing makes the last step end exactly at start + way, where the button is
    // released.
    void Swipe(QPoint start, QPoint way) {
        QTest::mousePress(window.get(), Qt::LeftButton, {}, start);
        for (int step = 1; step <= 20; ++step) QTest::mouseMove(window.get(), start + way * step / 20);
        QTest::mouseRelease(window.get(), Qt::LeftButton, {}, start + way);
    }
    // Walks the item tree depth first and skips hidden children with all that is below them. An
    // item without a text property adds an empty string, so callers should look for a text with
    // contains and not compare the whole list.
    static QStringList Texts(const QQuickItem& item) {
        QStringList texts{item.property("text").toString()};
        for (const auto* child : item.childItems())
            if (child->isVisible()) texts += Texts(*child);
        return texts;
    }
    // Looks 5 pixels below the visible top, inside a row and not on its edge, in the content
    // coordinates that itemAt expects. Gives an empty string if no row is there. The delegate's
    // index is a place in the list, which RowAt turns into the row's data.
    QString IdOnTop() const {
        QQuickItem* row = nullptr;
        QMetaObject::invokeMethod(list, "itemAt", Q_RETURN_ARG(QQuickItem*, row), Q_ARG(qreal, 5),
                                  Q_ARG(qreal, list->property("contentY").toReal() + 5));
        return row ? table->RowAt(row->property("index").toInt())->id : QString();
    }

private slots:
    // Qt Test calls this before each test method, and before each data row of a method that has
    // them, so no test inherits a table or events from the one before.
    void init() {
        table = std::make_unique<Table>();
        engine = std::make_unique<PageEngine>(texts);
        window = std::make_unique<TestWindow>();
        events.clear();
    }
    // The order matters. Closing the window takes rows off the page and would call OnRowRemoved,
    // whose callback may refer to locals that ended with the test, so the listeners go first. The
    // items of the page then go before their engine, and the table, to which the page was given a
    // plain pointer, goes last.
    void cleanup() {
        heard.Clear();
        window.reset();
        engine.reset();
        table.reset();
    }

    // A lone comma counts as the decimal separator and the signs around the number are ignored,
    // hence 1.5 for the money. As a minus is dropped, no number read is negative, which leaves -1
    // free to mean that there is none. A hundred sevens are beyond the range of a float and give
    // -1 too.
    void readsTheNumberInAText_data() {
        QTest::addColumn<QString>("text");
        QTest::addColumn<float>("value");
        QTest::newRow("money") << "£1,5M" << 1.5f;
        QTest::newRow("sign is dropped") << "-3" << 3.f;
        QTest::newRow("two separators") << "1,234,567" << -1.f;
        QTest::newRow("words") << "Expired" << -1.f;
        QTest::newRow("endless") << QString(100, '7') << -1.f;
    }
    void readsTheNumberInAText() {
        QFETCH(QString, text);
        QTEST(SortValue(TableCellData(text)), "value");
    }

    void sortsWithinSections() {
        // Headers and sub headers keep their places and the rows between them are sorted by
        // themselves, so f and g never mix with a to e.
        auto rows = Rows({"titles", "a|2", "b|10", "c|x", "d|Å", "e|10", "-sub", "f|3", "g|1", "-end"});
        rows[0]->isHeader = true;
        // An explicit sortOrder outranks the text: a sorts as 99 and not as 2, which puts it
        // before the tens when descending.
        rows[1]->cells[1].sortOrder = 99;
        // Descending puts numbers before texts, and ascending turns that round. b and e are both
        // 10 and keep their given order in both directions, so the sort has to be stable and
        // cannot be a plain reversal of the other one.
        QCOMPARE(Ids(SortedByColumn(rows, 1, true)),
                 QStringList({"titles", "a", "b", "e", "c", "d", "-sub", "f", "g", "-end"}));
        QCOMPARE(Ids(SortedByColumn(rows, 1, false)),
                 QStringList({"titles", "d", "c", "b", "e", "a", "-sub", "g", "f", "-end"}));
    }

    void anEmptyTableSaysSoAndWorksLater() {
        LogRecorder log;
        heard += table->OnInitComplete.Subscribe([this] { events << "complete"; });
        QVERIFY(table->IsWaiting());
        // An empty collection ends the waiting but does not count as initialised: a message is
        // logged and OnInitComplete stays silent until a later Init brings rows.
        table->Init({});
        QVERIFY(!table->IsWaiting() && table->IsEmpty() && !table->IsInit());
        QVERIFY(log.Has("Collection list must not be zero. Call Init again to show table."));
        QVERIFY(events.isEmpty());
        table->Init(Rows({"1"}));
        QVERIFY(!table->IsEmpty() && table->IsInit());
        QCOMPARE(events, QStringList("complete"));
    }

    void removesByIdAndByPosition() {
        table->Init(Rows({"7", "07", "abc", "", "8", "9"}));
        // Ids are compared as numbers, so 7 takes both "7" and "07". Texts that are no number
        // match nothing, and neither does the empty id.
        table->RemoveID({7});
        QCOMPARE(Ids(table->Collection()), QStringList({"abc", "", "8", "9"}));
        table->SortColumn(0, true);
        // Positions refer to the sorted collection 9, 8, abc, "" as it stands before the call.
        // Both are taken from that same state: removing 0 first and then counting anew would leave
        // no position 3.
        table->RemoveIndex({0, 3});
        QCOMPARE(Ids(table->Collection()), QStringList({"8", "abc"}));
    }

    void pressingTitlesSortsByTurns() {
        table->hasHeader = table->isSortable = true;
        Show(Rows({"Name|Age", "a|30", "b|20", "c|25"}));
        // The title row is part of the collection but not of the rows that the page counts, so
        // four rows give three.
        QCOMPARE(table->rowCount(), 3);
        heard += table->OnHeaderCellPress.Subscribe(
            [this](auto& row, auto& cell) { events << cell.text + (row.sortedDescending ? " down" : " up"); });
        const auto press = [this](int column) {
            QTest::mouseClick(window.get(), Qt::LeftButton, {}, QPoint(200 + 640 * column, 15));
        };
        // The first press sorts descending and the next one ascending, even though it is on
        // another column: the direction belongs to the table and not to the column. The names then
        // run c, b, a, and the ages 20, 25, 30 run b, c, a.
        press(0);
        QCOMPARE(Ids(table->Collection()), QStringList({"Name", "c", "b", "a"}));
        press(1);
        QCOMPARE(Ids(table->Collection()), QStringList({"Name", "b", "c", "a"}));
        QCOMPARE(events, QStringList({"Name down", "Age up"}));
        // A changed collection is sorted by the column and direction last pressed. By ascending
        // age that is b 20, d 22, a 30, with the titles still on top.
        table->ChangeCollection(Rows({"Name|Age", "d|22", "a|30", "b|20"}));
        QCOMPARE(Ids(table->Collection()), QStringList({"Name", "b", "d", "a"}));
    }

    void pressesCellsAndLeavesDisabledRowsAlone() {
        Show(Numbered(20));
        heard += table->OnCellPress.Subscribe(
            [this](auto& row, auto& cell) { events << row.id + "/" + QString::number(cell.index); });
        QTest::mouseClick(window.get(), Qt::LeftButton, {}, Cell(2, 1));
        // A disabled row swallows the click: no event for row 3 is expected below.
        table->GetRowByID("3")->Disable(true);
        QTest::mouseClick(window.get(), Qt::LeftButton, {}, Cell(3, 0));
        list->forceActiveFocus();
        // The tap on row 2 has not moved the place of the keys. Down goes from place 0 to 1, and
        // Return presses the first cell there, which is heard as "1/0".
        QTest::keyClick(window.get(), Qt::Key_Down);
        QTest::keyClick(window.get(), Qt::Key_Return);
        QCOMPARE(events, QStringList({"2/1", "1/0"}));
    }

    void aDoubleTapIsNotForTheRowThatComesAfter() {
        MainLoop loop;
        Show(Numbered(20));
        heard += table->OnCellPress.Subscribe([this](auto& row, auto&) {
            events << row.id;
            // Changes the collection from within the press callback, which the table has to
            // survive. After the first tap row 3 lies at place 2, right under the finger.
            TableRows rows = table->Collection();
            std::swap(rows[2], rows[3]);
            table->ChangeCollection(std::move(rows));
        });
        const auto tap = [&] { QTest::mouseClick(window.get(), Qt::LeftButton, {}, Cell(2, 1)); };
        tap();
        window->Draw();
        tap();
        QCOMPARE(events, QStringList("2"));
        // The condition taps again on each poll, until enough time has passed for a tap to count
        // as a new one. That tap belongs to the row now at the place, so "3" is heard.
        WAIT_UNTIL(loop, (tap(), events.size() == 2));
        QCOMPARE(events, QStringList({"2", "3"}));
    }

    void aSwipeAcrossARowIsNoPress() {
        Show(Numbered(20));
        heard += table->OnCellPress.Subscribe([this](auto& row, auto&) { events << row.id; });
        // Height 150 is the middle of the row at place 2, and the swipe stays in that row from
        // press to release. The distance alone must tell it from a press.
        Swipe({300, 150}, {400, 0});
        QCOMPARE(events, QStringList());
    }

    // The name stays, the deciding column comes first, and a swipe brings the others back.
    void columnsWithoutRoomComeByTurns() {
        table->Init(Rows({"a|1", "b|2"}));
        auto& page = window->Show(*engine, R"(Item {
            readonly property string shown: columns.spans.reduce((all, span, i) => all + (span.width ? i : ""), "")
            readonly property real end: columns.spans.reduce((end, span) => Math.max(end, span.x + span.width), 0)
            property alias table: columns.table
            DataTable {
                id: columns
                height: parent.height
                width: 500
                TableColumnStyles { width: 300; horizontalAlignment: Text.AlignLeft }
                TableColumnStyles { width: 150 }
                TableColumnStyles { width: 200 }
                TableColumnStyles { width: 100; strong: true }
            }
        })",
                                  {{"table", QVariant::fromValue(table.get())}});
        heard += table->OnCellPress.Subscribe([this](auto& row, auto&) { events << row.id; });
        const auto turn = [&](int way) {
            Swipe({250, 20}, {way, 0});
            return page.property("shown").toString();
        };
        // The spans left out have the width 0 and do not appear in shown. Columns 0, 1 and 3 ask
        // for 300 + 150 + 100 = 550, and are fitted so that the last one ends at 500.
        QCOMPARE(page.property("shown"), "013");
        QCOMPARE(page.property("end").toReal(), 500);
        // Column 2 has its turn beside the name: 300 + 200 fills the 500 exactly. Another swipe
        // the same way finds no further columns and changes nothing, and one back restores the
        // first set.
        QCOMPARE(turn(-150), "02");
        QCOMPARE(turn(-150), "02");
        QCOMPARE(turn(150), "013");
        QCOMPARE(events, QStringList());
    }

    void subHeadersShowAllTheirCells() {
        auto rows = Rows({"a|1", "-Defence|79", "b|2"});
        rows[1]->isSubHeader = true;
        Show(rows);
        const auto texts = Texts(*list);
        QVERIFY(texts.contains("-Defence") && texts.contains("79"));
        heard += table->OnCellPress.Subscribe([this](auto& row, auto&) { events << row.id; });
        // Calls pressCell for each place directly, without the mouse. The sub header at place 1
        // stays silent although it shows its cells like other rows.
        for (const int place : {0, 1, 2}) table->pressCell(place, 0);
        QCOMPARE(events, QStringList({"a", "b"}));
    }

    // On a page that scrolls as a whole, below other things.
    void canBeAsHighAsItsRows() {
        table->Init(Numbered(40));
        auto& page = window->Show(*engine, R"(Flickable {
            property alias table: rows.table
            contentHeight: rows.height
            DataTable { id: rows; grows: true; width: parent.width; rowStyle.rowHeight: 60; TableColumnStyles {} }
        })",
                                  {{"table", QVariant::fromValue(table.get())}});
        window->Draw();
        // With grows the table takes the height of all its rows, 40 * 60 = 2400, and leaves the
        // scrolling to the Flickable around it.
        QCOMPARE(page.property("contentHeight").toReal(), 40 * 60);
        Swipe({300, 500}, {0, -300});
        QVERIFY(page.property("contentY").toReal() > 0);
    }

    // Each filling is followed by one leaving, and what a row listens to ends with it.
    void rowsComeAndGo() {
        std::map<int, QString> shown;
        Reactive<int> age = 17;
        heard += table->OnRowFilled.Subscribe([&](TableRow& row) {
            // A place must not be filled again before its row was removed: emplace fails if the
            // index is still in the map.
            QVERIFY(shown.emplace(row.Index(), row.Data()->id).second);
            // The callback holds a reference to the row, so the subscription is put into the row's
            // disposables and ends when the row is emptied. Subscribing also hands over the
            // current value at once, which is why row 500, filled after the change, reads 18
            // below.
            row.disposables += age.Subscribe([&row](int value) { row.GetCell(1).SetText(QString::number(value)); });
        });
        heard += table->OnRowRemoved.Subscribe(
            [&](TableRow& row) { QCOMPARE(shown.extract(row.Index()).mapped(), row.Data()->id); });
        Show(Numbered(1000));
        // Delegates exist for the rows on and around the screen, not for all 1000.
        QVERIFY(!shown.empty() && shown.size() < 40);
        age = 18;
        QCOMPARE(table->GetRowByID("2")->GetCell(1).Text(), "18");

        table->JumpTo(500);
        window->Draw();
        QCOMPARE(IdOnTop(), "500");
        // GetRowByID finds rows that are on the page. After the jump row 2 is still in the
        // collection but has no delegate, so the result is null.
        QVERIFY(!table->GetRowByID("2"));
        QCOMPARE(table->GetRowByID("500")->GetCell(1).Text(), "18");

        auto rows = table->Collection();
        std::ranges::reverse(rows);
        table->SetCollection(rows);
        // A new order of the same rows must reach the places already shown: each filled index now
        // has the id found there in the reversed list.
        for (const auto& [index, id] : shown) QCOMPARE(id, rows[index]->id);
        table->SetCollection(Numbered(3));
        window->Draw();
        QCOMPARE(shown.size(), 3);
        // Taking the table off the page removes its rows one by one. It happens here because
        // shown, which the callbacks refer to, is still alive.
        window->Show(*engine, "Item {}");
        QVERIFY(shown.empty());
    }

    void hiddenRowsMakeRoom() {
        auto rows = Numbered(100);
        Show(rows);
        table->JumpTo(50);
        // The table shares these row objects with the local list, so the flags are set on its own
        // rows. It takes notice when UpdateVisible is called.
        for (int i = 0; i < 100; ++i) rows[i]->isHidden = i == 20 || i == 51;
        table->UpdateVisible();
        window->Draw();
        QCOMPARE(table->rowCount(), 98);
        // After the jump to 50 both 51 and 52 would be on screen. The hidden one has no row, and
        // 52 has moved up into its place.
        QVERIFY(!table->GetRowByID("51") && table->GetRowByID("52"));
        for (const auto& row : rows) row->isHidden = false;
        table->UpdateVisible();
        window->Draw();
        QCOMPARE(table->rowCount(), 100);
        QVERIFY(table->GetRowByID("51"));
    }

    void aListKeepsItsPlaceWhenARowGoes() {
        heard += table->OnCollectionChanged.Subscribe([this] { events << "changed"; });
        Show(Numbered(200));
        list->setProperty("contentY", 40 * 60);  // as a finger moves it
        window->Draw();
        // Row 150 lies far below the view, which starts at row 40. The content must not jump, and
        // the change is told once. Show, which fills the table first, does not count as a change.
        table->RemoveID({150});
        window->Draw();
        QCOMPARE(list->property("contentY").toReal(), 40 * 60);
        QCOMPARE(events, QStringList("changed"));
    }

    void theLastShownRowCanHaveAStyleOfItsOwn() {
        auto rows = Numbered(8);
        rows[1]->isHidden = true;
        table->Init(rows);
        auto& page = window->Show(*engine, R"(DataTable {
            rowStyle.rowHeight: 60
            rowStyleOverrides: TableRowStylesOverride { index: -1; style: TableRowStyles { rowHeight: 90 } }
            TableColumnStyles {}
        })",
                                  {{"table", QVariant::fromValue(table.get())}});
        window->Draw();
        // The index -1 means the last row that is shown, not the last of a fixed count. One of the
        // eight is hidden, so six rows of 60 and one of 90 make 450.
        QCOMPARE(page.property("list").value<QQuickItem*>()->property("contentHeight").toReal(), 6 * 60 + 90);
    }

    void opensAtItsStartingRow() {
        heard += table->OnCollectionChanged.Subscribe([this] { events << "changed"; });
        table->hasHeader = true;
        Show(Numbered(100), 40);
        // The starting index counts in the whole collection, titles included: row 0 became the
        // titles, and row 40 is still the one on top.
        QCOMPARE(IdOnTop(), "40");
        QCOMPARE(table->Titles(), QStringList({"0", ""}));
        table->SetCollection(Numbered(90));
        window->Draw();
        // A shorter collection that still contains the top row leaves the view where it was.
        QCOMPARE(IdOnTop(), "40");
        QCOMPARE(events, QStringList("changed"));
        table->JumpTo(500);  // there are fewer: to the last
        window->Draw();
        QVERIFY(table->GetRowByID("89"));
    }

    void carriesARow() {
        MainLoop loop;
        table->DragAndDrop = true;
        Show(Numbered(30));
        const auto note = [this](const QString& what) {
            // The inner lambda copies the word, as it is stored in a subscription and outlives the
            // call that made it.
            return [this, what](auto& a, auto& b) { events << what + " " + a.id + ">" + b.id; };
        };
        heard += table->OnCellPointerEnter.Subscribe(note("over"));
        heard += table->OnCellDrop.Subscribe(note("dropped"));
        // A squad says of each row that it fills whether he is free, also of the one under the finger.
        heard += table->OnRowFilled.Subscribe([](TableRow& row) { row.Disable(false); });
        QTest::mousePress(window.get(), Qt::LeftButton, {}, Cell(1, 0));
        // The long press is timed, so the loop has to run before the row is picked up. Moving
        // earlier would be a swipe.
        WAIT_UNTIL(loop, table->CarriedPlace() == 1);
        QTest::mouseMove(window.get(), Cell(3, 0));
        // The carried row is greyed out and the one under the finger is lit. Neither may be lost
        // when a row is filled and the callback above calls Disable(false).
        QVERIFY(table->GetRowByID("1")->IsGreyedOut() && table->GetRowByID("3")->IsHighlighted());
        QTest::mouseMove(window.get(), Cell(4, 0));
        QTest::mouseRelease(window.get(), Qt::LeftButton, {}, Cell(4, 0));
        QCOMPARE(events, QStringList({"over 1>3", "over 1>4", "dropped 1>4"}));
        QVERIFY(!table->GetRowByID("1")->IsGreyedOut() && !table->GetRowByID("4")->IsHighlighted());
        QCOMPARE(table->CarriedPlace(), -1);
        // While a row is carried the finger must not scroll the list as well.
        QCOMPARE(list->property("contentY").toReal(), 0);
    }

    // A squad would change a player for himself.
    void aRowThatIsNotMovedIsNotDropped() {
        MainLoop loop;
        table->DragAndDrop = true;
        Show(Numbered(20));
        heard += table->OnCellDrop.Subscribe([this](auto& row, auto&) { events << row.id; });
        QTest::mousePress(window.get(), Qt::LeftButton, {}, Cell(2, 0));
        WAIT_UNTIL(loop, table->CarriedPlace() == 2);
        QTest::mouseRelease(window.get(), Qt::LeftButton, {}, Cell(2, 0));
        QCOMPARE(events, QStringList());
    }

    // The finger keeps the row also after its place has left the screen.
    void aCarriedRowScrollsTheList() {
        MainLoop loop;
        table->DragAndDrop = true;
        Show(Numbered(200));
        QString lit;
        heard += table->OnCellPointerEnter.Subscribe([&lit](auto&, auto& target) { lit = target.id; });
        heard +=
            table->OnCellDrop.Subscribe([this](auto& carried, auto& target) { events << carried.id << target.id; });
        QTest::mousePress(window.get(), Qt::LeftButton, {}, Cell(1, 0));
        WAIT_UNTIL(loop, table->CarriedPlace() == 1);
        const QPoint edge(300, 700);
        QTest::mouseMove(window.get(), edge);
        // The finger rests near the lower edge and the list has to go on by itself, with a frame
        // drawn at each poll. At 1500 more than 25 rows have passed, so the row at place 1 is long
        // out of sight.
        WAIT_UNTIL(loop, (window->Draw(), list->property("contentY").toReal() > 1500));
        QTest::mouseRelease(window.get(), Qt::LeftButton, {}, edge);
        // The target is the row last entered while the list moved below the still finger, and the
        // carried row is still known by its id.
        QCOMPARE(events, QStringList({"1", lit}));
    }

    // Released without a move, the next swipe scrolls again.
    void aLongPressAloneLeavesNothingBehind() {
        MainLoop loop;
        table->DragAndDrop = true;
        Show(Numbered(200));
        QTest::mousePress(window.get(), Qt::LeftButton, {}, Cell(5, 0));
        WAIT_UNTIL(loop, table->CarriedPlace() == 5);
        QTest::mouseRelease(window.get(), Qt::LeftButton, {}, Cell(5, 0));
        // The release clears the carried place. If it stayed set, the swipe below would carry the
        // row and not scroll.
        QCOMPARE(table->CarriedPlace(), -1);
        Swipe(Cell(5, 0), {0, -200});
        QVERIFY(list->property("contentY").toReal() > 0);
    }

    void aPullBeyondTheTopIsToldOnRelease() {
        heard += table->OnPull.Subscribe(
            [this](Table::Direction direction) { events << (direction == Table::Top ? "top" : "bottom"); });
        Show(Numbered(100));
        const auto pull = [this](int way) { Swipe({300, 100}, {0, way}); };
        // A pull of 120 is too short to be told.
        pull(120);
        QVERIFY(events.isEmpty());
        // Brings the list back to its top, so the second pull starts from rest and is measured by
        // itself.
        table->JumpTo(0);
        window->Draw();
        pull(500);
        QCOMPARE(events, QStringList("top"));
    }

    void contentLeavesARowBeforeItFollowsToTheNext() {
        table->Init(Rows({"1|a", "2|b"}));
        table->SetAnimationStyle(Table::None);
        const auto& page = window->Show(*engine, R"(DataTable {
            id: list
            property string heard
            TableColumnStyles {}
            TableColumnStyles {
                content: BaseCellComponent {
                    id: piece
                    onTextChanged: list.heard += rowID + "=" + text + " "
                    Connections { target: piece.cell; function onExited() { list.heard += "exit " } }
                }
            }
        })",
                                        {{"table", QVariant::fromValue(table.get())}});
        // Row 2 moves up into the place of row 1, so the content there gets new data. It has to
        // hear exited while it still belongs to the old row. The text is noted with the id at that
        // moment, so an id that came too late would show as "1=b".
        table->SetCollection(Rows({"2|b"}));
        window->Draw();
        QVERIFY2(page.property("heard").toString().endsWith("exit 2=b "),
                 qPrintable(page.property("heard").toString()));
    }

    void warnsOfACellThatIsNotThere() {
        LogRecorder log;
        Show(Rows({"a|1"}));
        // An index out of range falls back to cell 0 with a message, so the caller still gets a
        // cell.
        QCOMPARE(table->GetRowByID("a")->GetCell(7).Text(), "a");
        QVERIFY(log.Has("Cell index out of range. Tried to get cell with index 7. Using index 0 instead."));
    }

    // The page may close while the table lives on, and the other way round.
    void eitherMayGoFirst() {
        Show(Numbered(50));
        // The new table is made before the old one is destroyed, so the page loses the table it
        // was given while it is still open. The other order is the one that cleanup takes.
        table = std::make_unique<Table>();
        window->Draw();
        QVERIFY(list->isVisible());
    }
};

TEST_CLASS(TableTest);
#include "TableTest.moc"
