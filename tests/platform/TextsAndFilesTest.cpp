/*
 * Checks number formats, named arguments, the clock's time zone, and the files that hold
 * preferences and logs. The file tests work in temporary folders of their own and look at
 * contents, size and permissions on disk. Two tests change the state of the whole process, the
 * time zone and the file size limit, and restore it through scope guards even if a check fails.
 */
#include "localizer.h"
#include "log_file.h"
#include "moment.h"
#include "numbers.h"
#include "preferences.h"
#include "testing.h"

#include <sys/resource.h>
#include <csignal>

class TextsAndFilesTest : public QObject {
    Q_OBJECT

private slots:
    void numbersReadAsThePlayerExpects() {
        const QLocale english(QLocale::English), german(QLocale::German);
        // 1.125 is exact in binary, so this is a true half and goes up to 1.13, unlike
        // RoundHalfEven, which takes 2.5 to 2. ShortText also drops trailing zeros and the minus
        // sign of a rounded zero.
        QCOMPARE(ShortText(1.125, 2, english), "1.13");
        QCOMPARE(ShortText(1.5, 2, german), "1,5");
        QCOMPARE(ShortText(-0.001, 2, english), "0");
        QCOMPARE(GroupedText(1234567, 0, english), "1,234,567");
        QCOMPARE(FixedText(1234.5, 2, german), "1234,50");
        QCOMPARE(RoundHalfEven(2.5), 2.0);
        QCOMPARE(RoundHalfEven(3.5), 4.0);
    }
    void namedArgumentsAreFilledIn() {
        // A value that looks like a placeholder is not filled in again, and unknown names and an
        // unclosed brace stay as they are.
        QCOMPARE(FillIn("{n} of {total}, {other}{", {{"n", 3}, {"total", "{n}"}}), "3 of {n}, {other}{");
        // The hosts stay the hosts: without marks, two such names would change places around the score.
        QCOMPARE(FillIn("{home} {goals}:0", {{"home", QString("\u0627\u062a")}, {"goals", 2}}),
                 QString("\u2068\u0627\u062a\u2069 2:0"));
    }
    void theClockFollowsTheDeviceToAnotherZone() {
        // Captures the old value before it is changed. A null value means the variable was not
        // set, so it is removed again and not set to an empty text.
        const auto restored = qScopeGuard([zone = qgetenv("TZ")] {
            zone.isNull() ? qunsetenv("TZ") : qputenv("TZ", zone);
            tzset();
        });
        qputenv("TZ", "Europe/London"), tzset();
        const Clock clock;
        // The clock already exists when the zone changes, so it must not keep the one it started
        // with. Second 0 is 09:00 in Tokyo.
        qputenv("TZ", "Asia/Tokyo"), tzset();
        QCOMPARE(clock.ToLocal(FromUnixSeconds(0)).time().hour(), 9);
    }
    void preferencesSurviveARestartForTheirOwnerAlone() {
        const QTemporaryDir folder;
        // The folder "new" does not exist yet; storing the first preference has to create it.
        const DataFolder data{folder.path() + "/new"};
        {
            Preferences preferences(data);
            preferences.Set("AuthToken", "secret");
            preferences.Set("SFX", 1);
            preferences.Set("gone", "x");
            preferences.Delete("gone");
        }
        const Preferences again(data);
        QCOMPARE(again.GetText("AuthToken"), "secret");
        QCOMPARE(again.GetInt("SFX"), 1);
        // A text that is no number gives the fallback passed in.
        QCOMPARE(again.GetInt("AuthToken", -1), -1);
        QVERIFY(!again.Has("gone"));
        const auto others = QFile::ReadGroup | QFile::ReadOther;
        QVERIFY(!(QFile::permissions(data.File("preferences.json")) & others));
        ReplaceFile(data.File("preferences.json"), "{broken");
        const LogRecorder log;
        // A broken file counts as empty and logs one error instead of throwing.
        QCOMPARE(Preferences(data).GetInt("SFX"), 0);
        QCOMPARE(log.Count(LogLevel::Error), 1);
    }
    void aFullDiskLeavesWhatWasThere() {
        const QTemporaryDir folder;
        const QString path = folder.filePath("kept");
        ReplaceFile(path, "old");
        // Writing beyond the limit raises this signal, which would end the process by default.
        // Ignored, it lets the write fail with an error.
        std::signal(SIGXFSZ, SIG_IGN);
        rlimit usual;
        getrlimit(RLIMIT_FSIZE, &usual);
        // The hard limit is kept, since an ordinary process could not raise it again afterwards.
        const rlimit none{0, usual.rlim_max};
        setrlimit(RLIMIT_FSIZE, &none);
        const auto restored = qScopeGuard([&] { setrlimit(RLIMIT_FSIZE, &usual); });
        QVERIFY_THROWS_EXCEPTION(FileError, ReplaceFile(path, "new"));
        QCOMPARE(ReadFile(path), "old");
    }
    void theLogFileStaysSmall() {
        const QTemporaryDir folder;
        const QString path = folder.path() + "/new/game.log";
        const LogFile file(path);
        // 50 lines of 100,000 characters make 5 million, more than both files may hold together,
        // so the oldest lines must be dropped.
        for (int i = 0; i < 50; ++i) Log.Info(QString(100'000, 'x'));
        Log.Info("the end");
        QVERIFY(ReadFile(path).endsWith(" [Info] Goalward: the end\n"));
        QVERIFY(QFileInfo(path).size() < 2'200'000 && QFileInfo(path + ".older").size() < 2'200'000);
        QVERIFY(!(QFile::permissions(path) & (QFile::ReadGroup | QFile::ReadOther)));
    }
    void noNameLeadsOutOfTheDataFolder() {
        const DataFolder data{"/data"};
        // Going up is allowed as long as the result stays inside: "a/../b.png" folds to "b.png",
        // whereas "a/../../x" climbs one step too far.
        QCOMPARE(data.File("a/../b.png"), "/data/b.png");
        for (const char* name : {"../x", "/etc/x", "a/../../x", "", ".."})
            QVERIFY_THROWS_EXCEPTION(FileError, data.File(name));
    }
};
TEST_CLASS(TextsAndFilesTest);
#include "TextsAndFilesTest.moc"
