/*
 * Pins down the edge cases of small helpers for dates, numbers, texts and lists: which way ties
 * round, whether bounds belong to a range, and what happens past the end of a list.
 */
#include "Extensions.h"

#include "testing.h"

class ExtensionsTest : public QObject {
    Q_OBJECT

private slots:
    void dates() {
        // The parsed moment is used without a check, so the text must be a valid time of day.
        const auto time = [](const char* clock) { return *ParseMoment(QString("2026-03-14T%1Z").arg(clock)); };
        const Span quarter = std::chrono::minutes(15);
        // Exactly half of the 15 minutes, 7:30, goes up; a second less goes down. A time that is
        // already on a quarter stays where it is under Ceil.
        QCOMPARE(Extensions::Round(time("10:07:30"), quarter), time("10:15:00"));
        QCOMPARE(Extensions::Round(time("10:07:29"), quarter), time("10:00:00"));
        QCOMPARE(Extensions::Floor(time("10:07:30"), quarter), time("10:00:00"));
        QCOMPARE(Extensions::Ceil(time("10:00:00"), quarter), time("10:00:00"));
        QCOMPARE(Extensions::Ceil(time("10:00:01"), quarter), time("10:15:00"));
        // Weeks change on Sunday, so the first one may be short: here it ends on Saturday, 3
        // January.
        QCOMPARE(Extensions::GetWeekOfYear({2026, 1, 3}), 1);
        QCOMPARE(Extensions::GetWeekOfYear({2026, 1, 4}), 2);  // a Sunday
        QCOMPARE(Extensions::GetWeekOfMonth({2026, 5, 1}), 1);
        // One and a half seconds before the epoch gives -1, not -2: the fraction is cut off
        // towards zero.
        QCOMPARE(Extensions::GetEpochSeconds(Moment(Span(-1500))), -1);
    }
    void numbersAndTexts() {
        // Ties go to the even multiple: 12.5 / 5 is 2.5 and becomes 2, so 10, while 17.5 / 5 is
        // 3.5 and becomes 4, so 20.
        QCOMPARE(Extensions::Round(12.5, 5), 10.0);
        QCOMPARE(Extensions::Round(17.5, 5), 20.0);
        QVERIFY(Extensions::WithinRange(5, 5, 5) && !Extensions::WithinRange(6, 1, 5));
        QCOMPARE(Extensions::FirstLetterToUpperCaseOrConvertNullToEmptyString("goal"), "Goal");
        QCOMPARE(Extensions::CheckForEmoji('A'), QChar('A'));
        QCOMPARE(Extensions::CheckForEmoji('7'), QChar('7'));
        for (const char16_t gone : {u'?', u'\u26BD'}) QCOMPARE(Extensions::CheckForEmoji(gone), QChar());
    }
    void lists() {
        using List = std::vector<QString>;
        List list = {"a", "b", "c", "d"};
        QCOMPARE(Extensions::Splice(list, 1, 2), List({"b", "c"}));
        QCOMPARE(list, List({"a", "d"}));
        // Two elements are left, so taking two from index 1 runs past the end and throws. Slice is
        // lenient and returns what there is.
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, Extensions::Splice(list, 1, 2));
        Extensions::Shuffle(list);
        QCOMPARE(Extensions::Pop(list), "d");
        QCOMPARE(Extensions::Slice(List({"a", "b"}), 1, 5), List({"b"}));
        // The first element for a key stays, in the order of the list.
        QCOMPARE(Extensions::DistinctBy(List({"aa", "ab", "ba"}), [](auto& text) { return text[0]; }),
                 List({"aa", "ba"}));
    }
};

TEST_CLASS(ExtensionsTest);
#include "ExtensionsTest.moc"
