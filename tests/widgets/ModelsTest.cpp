/*
 * Tests the logic under the widgets without any window: countdown texts, a panel's subscriptions,
 * a timer, a paged list and an input box. Each test drives its object by direct calls and reads
 * its values. Time comes from a clock that the test moves itself, so nothing waits.
 */
#include "BaseComponentViewModel.h"
#include "CountdownTimer.h"
#include "InputBox.h"
#include "ListPaginator.h"
#include "TextTable.h"
#include "reactive.h"
#include "testing.h"

namespace {
struct Panel : BaseComponentViewModel {
    explicit Panel(Reactive<int>& value) : value(value) {}
    void OnShow() override {
        // The subscription passes on the current value at once and then each change, until it is
        // disposed.
        CreateSubscription(value, [this](int now) { shown = now; });
    }
    Reactive<int>& value;
    int shown = 0;
};
}  // namespace

// The rules behind the smaller widgets.
class ModelsTest : public QObject {
    Q_OBJECT

private slots:
    void writesWhatIsLeft_data() {
        QTest::addColumn<double>("seconds");
        QTest::addColumn<QString>("text");
        QTest::addColumn<QString>("digits");
        // Below a minute the digits are seconds and milliseconds, so 9.5 gives "09:500"; time that
        // has run out counts as zero.
        QTest::newRow("hours") << 3725. << "1h 2m 5s" << "01:02:05";
        QTest::newRow("nothing") << -3. << "0h 0m 0s" << "00:000";
        QTest::newRow("seconds") << 9.5 << "0h 0m 9s" << "09:500";
        // 183845 = 2 * 86400 + 3 * 3600 + 4 * 60 + 5. From a day on the text drops the seconds,
        // while the digits keep them.
        QTest::newRow("days") << 183845. << "2d 3h 4m " << "2d 03:04:05";
        QTest::newRow("a week") << 604800. << "1w 0d 0h " << "1w  00:00:00";
        QTest::newRow("more") << 788645. << "1w 2d 3h " << "1w 2d 03:04:05";
    }
    void writesWhatIsLeft() {
        QFETCH(double, seconds);
        TextTable texts;
        QTEST(CountdownText(seconds, texts), "text");
        QTEST(CountdownDigits(seconds, texts), "digits");
    }

    void aPanelCanBeShownAgain() {
        Reactive<int> value = 1;
        Panel panel(value);
        panel.OnShow();
        // Ends the subscriptions but leaves the panel fit for another OnShow, so the 2 below goes
        // unheard and the 3 is heard.
        panel.disposables.Dispose();
        value = 2;
        QCOMPARE(panel.shown, 1);
        panel.OnShow();
        value = 3;
        QCOMPARE(panel.shown, 3);
        panel.Dispose();
        value = 4;
        QCOMPARE(panel.shown, 3);
    }

    void countsDownAlsoInTheBackground() {
        MainLoop loop;
        SetClock clock(FromUnixSeconds(1000));
        TextTable texts;
        CountdownTimer timer(loop, clock, texts);
        timer.StartCountdown(FromUnixSeconds(1060));
        const auto pass = [&](int seconds) {
            clock.now += std::chrono::seconds(seconds);
            loop.Step();
        };
        pass(1);
        QCOMPARE(timer.digits.value(), "00:00:59");
        timer.Pause();
        pass(20);
        timer.Resume();
        // The 20 seconds of the pause do not count: 60 - 1 - 49 = 10 are left, though the clock is
        // already past the first end.
        pass(49);
        QCOMPARE(timer.digits.value(), "10:000");
        QVERIFY(timer.isLastSeconds);
        pass(3600);
        QCOMPARE(timer.digits.value(), "00:000");
        QVERIFY(!timer.IsCountdownActive());
    }

    void showsAPageAtATime() {
        ListPaginator list;
        const auto shown = [&] {
            QStringList texts;
            for (int row = 0; row < list.rowCount(); ++row)
                texts << list.data(list.index(row), Qt::UserRole).toString();
            return texts.join("");
        };
        list.SetMaxEntriesPerPage(2);
        QVERIFY(list.TotalPages() == 0 && !list.HasNext() && !list.HasPrevious());
        list.Initialise({"a", "b", "c", "d"});
        list.next();
        // There are two pages, so the second call has nowhere to go and must stay on "cd".
        list.next();
        QCOMPARE(shown(), "cd");
        list.Add("e");
        QVERIFY(list.HasNext());
        list.Remove("a");
        // Without "a" the rest moves up: page 1 of b, c, d, e holds "de". When "e" and "d" go too,
        // that page no longer exists and the list falls back to page 0.
        QCOMPARE(shown(), "de");
        list.Remove("e");
        list.Remove("d");
        QCOMPARE(shown(), "bc");
        QCOMPARE(list.Page(), 0);
    }

    void savesOnlyWhatIsGood() {
        LogRecorder log;
        InputBox box;
        QStringList saved;
        const auto heard = box.OnSave.Subscribe([&](const QString& text) { saved << text; });
        box.ShowWithText("Jo");
        box.save();
        QVERIFY(log.Has("Validation is not setup!"));
        box.validate = [](const QString& text) { return text.size() < 3 ? "name-too-short" : ""; };
        // The rule returns the key of an error, or an empty text when the input is good. "Jo" has
        // two letters, so the box stays open and nothing is saved.
        box.save();
        QCOMPARE(box.errorKey.value(), "name-too-short");
        QVERIFY(box.isShown && saved.isEmpty());
        box.text = "Joe";
        box.save();
        QVERIFY(!box.isShown && box.errorKey.value().isEmpty());
        QCOMPARE(saved, QStringList("Joe"));
    }
};

TEST_CLASS(ModelsTest);
#include "ModelsTest.moc"
