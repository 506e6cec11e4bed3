/*
 * Checks that texts, dates and numbers appear in the chosen language, and that bindings and
 * callbacks are renewed when it changes. A Localizer works on Preferences, which keep their values
 * in a file of the temporary folder, so a choice outlives both objects. The formatting functions
 * called without a locale follow the global language, so the tests share state that has to be
 * reset between them.
 */
#include "localizer.h"

#include "numbers.h"
#include "testing.h"

class LocalizerTest : public QObject {
    Q_OBJECT

    QTemporaryDir folder;
    // Must stay below folder, because members are initialised in the order of their declaration
    // and this one asks folder for its path.
    const DataFolder data{folder.path()};
    const QString key = "no-internet-connection", english = "No connection to the game server",
                  german = "Keine Verbindung zum Spielserver";

private slots:
    // Qt Test runs this after each test function and each data row. Without it a stored "de" or a
    // changed default locale would reach the next test.
    void cleanup() {
        QFile::remove(data.File("preferences.json"));
        QLocale::setDefault(QLocale("en"));
    }

    void everyTextFollowsTheLanguageAtOnce() {
        Preferences preferences(data);
        Localizer texts(preferences);
        Reactive<QString> bound, day;
        bound.setBinding([&] { return texts.LocalizeAsync(key); });
        QString written, ended, date;
        auto ending = texts.Localize([&](const QString& text) { ended = text; }, key);
        // The callback runs at once with the current text, so written is already English before
        // any language is selected.
        const auto listening = texts.Localize([&](const QString& text) { written = text; }, key);
        day.setBinding([&] { return texts.LocalizeAsync("", QDateTime({2024, 3, 1}, {}), DateFormat::LongOrdinal); });
        QCOMPARE(written, english);
        QCOMPARE(day.value(), "Friday 1st March");
        // Ends this subscription before the language changes, so ended keeps the English text
        // while written turns German.
        ending.reset();
        texts.SelectLocale("de");
        QCOMPARE(bound.value(), german);
        QCOMPARE(written, german);
        QCOMPARE(ended, english);
        QCOMPARE(day.value(), "Freitag 1er März");
        // An unknown locale changes nothing: the texts stay German.
        texts.SelectLocale("xx");
        QCOMPARE(written, german);
    }
    void thePlayersChoiceIsRemembered() {
        Preferences preferences(data);
        Localizer(preferences).SelectLocale("de");
        // The first Preferences object is still alive here, so the choice must have reached the
        // file by now and not wait for that object's destructor.
        Preferences again(data);
        QCOMPARE(Localizer(again).LocalizeAsync(key), german);
        // An unknown stored locale gives English texts, but the stored value itself is not
        // overwritten.
        again.Set("SelectedLocale", "xx");
        QCOMPARE(Localizer(again).LocalizeAsync(key), english);
        QCOMPARE(again.GetText("SelectedLocale"), "xx");
    }
    void aMissingTextIsSeenAndLogged() {
        Preferences preferences(data);
        Localizer texts(preferences);
        const LogRecorder log;
        // A missing key comes back between hash marks, so it stands out on the screen, and is
        // logged with the key and the locale. The recorder has to exist before the lookup.
        QCOMPARE(texts.LocalizeAsync("nothing", "n", 1), "##nothing##");
        QVERIFY(log.Has("Localization error: Entry is null for key=nothing, locale=en"));
    }
    void datesReadAsInTheLanguage_data() {
        QTest::addColumn<QString>("locale");
        QTest::addColumn<int>("format");
        QTest::addColumn<QDateTime>("date");
        QTest::addColumn<QString>("text");
        const QDateTime first({2024, 3, 1}, {18, 30}), third({2024, 12, 3}, {6, 5}), twelfth({2024, 3, 12}, {0, 0});
        const auto row = [](const char* locale, DateFormat format, const QDateTime& date, const char* text) {
            // The values must be streamed in the order of the columns above. The format goes in as
            // an int because its column was declared so, and is cast back in the test.
            QTest::addRow("%s %s", locale, text) << locale << int(format) << date << text;
        };
        row("en", DateFormat::LongDate, first, "Friday March 01st 2024");
        row("en", DateFormat::ShortDate, first, "01/03/2024");
        row("en", DateFormat::MediumDate, first, "Mar 01 2024");
        row("en", DateFormat::MediumOrdinal, twelfth, "Tue 12th Mar");
        row("en", DateFormat::LongOrdinal, third, "Tuesday 3rd December");
        // 18:30 becomes 06:30 PM in English, while the German row below keeps 18:30 for the same
        // format.
        row("en", DateFormat::HoursMins12Hour, first, "06:30 PM");
        row("en", DateFormat::HoursMins24Hour, first, "18:30");
        row("de", DateFormat::HoursMins12Hour, first, "18:30");
        row("de", DateFormat::LongOrdinal, third, "Dienstag 3ter Dezember");
        row("id", DateFormat::MediumDate, third, "Des 03 2024");
        row("id", DateFormat::LongOrdinal, third, "Selasa 3 ke-3 Desember");
    }
    void datesReadAsInTheLanguage() {
        QFETCH(QString, locale);
        QFETCH(int, format);
        QFETCH(QDateTime, date);
        QFETCH(QString, text);
        QLocale::setDefault(QLocale(locale));
        QCOMPARE(FormatDateTime(date, DateFormat(format)), text);
    }
    void countdownsCountInHours() {
        const QDateTime now({2024, 3, 1}, {}, QTimeZone::utc());
        const auto until = [&](int seconds) {
            return FormatDateTime(now.addSecs(seconds), DateFormat::Countdown, now);
        };
        // Days are folded into hours: 2 * 24 + 3 gives 51. Hours may grow to three digits, as in
        // the next line.
        QCOMPARE(until(((2 * 24 + 3) * 60 + 4) * 60 + 5), "51:04:05");
        QCOMPARE(until(100 * 3600), "100:00:00");
        // -3661 seconds are one hour, one minute and one second past the end, and each part
        // carries its own minus sign.
        QCOMPARE(until(-3661), "-01:-01:-01");
    }
    void numbersReadAsInTheLanguage() {
        const auto ordinals = [](std::initializer_list<int> numbers) {
            QStringList texts;
            for (const int number : numbers) texts << FormatNumber(number, NumberFormat::Ordinal);
            return texts.join(' ');
        };
        // 11, 12, 13 and 111 take "th" in spite of their last digit, while 21 and 102 follow
        // theirs. A negative number takes "th" too.
        QCOMPARE(ordinals({1, 2, 3, 4, 10, 11, 12, 13, 21, 102, 111, -1}),
                 "1st 2nd 3rd 4th 10th 11th 12th 13th 21st 102nd 111th -1th");
        // Ten is still spelt out; 11 and 0 stay digits.
        QCOMPARE(FormatNumber(10, NumberFormat::Cardinal), "ten");
        QCOMPARE(FormatNumber(11, NumberFormat::Cardinal), "11");
        QCOMPARE(FormatNumber(0, NumberFormat::Cardinal), "0");
        QLocale::setDefault(QLocale("de"));
        QCOMPARE(ordinals({3}), "3.");
        QCOMPARE(FormatNumber(5, NumberFormat::Cardinal), "fünf");
        QLocale::setDefault(QLocale("fr"));
        QCOMPARE(ordinals({3}), "3");
    }
    void boundNumbersFollowTheLanguage() {
        // GroupedText gets no locale here, so the binding has to depend on the culture itself.
        // SetCulture makes it run again, and 1,234.5 becomes 1.234,5.
        SetCulture(QLocale("en"));
        Reactive<QString> text;
        text.setBinding([] { return GroupedText(1234.5, 1); });
        QCOMPARE(text.value(), "1,234.5");
        SetCulture(QLocale("de"));
        QCOMPARE(text.value(), "1.234,5");
    }
};
TEST_CLASS(LocalizerTest);
#include "LocalizerTest.moc"
