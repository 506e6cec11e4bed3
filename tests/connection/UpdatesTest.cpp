/*
 * Tests the timer's ticks, the check of the app's version against a flag, and the way from the
 * update panel to the store. Most tests make a Phone of their own and turn its loop by hand or
 * through Await. The version check is judged by the text of the exception it throws and by the
 * link it leaves in the settings. The application version belongs to the whole process, so a test
 * that depends on it sets it first.
 */
#include "AppUpdateModal.h"
#include "Phone.h"
#include "settings/GlobalSettings.h"
#include "updates/AppUpdateService.h"
#include "updates/TimerService.h"

#include <QDesktopServices>

class UpdatesTest : public QObject {
    Q_OBJECT

public slots:
    // QDesktopServices calls this by name, so it has to be a slot that takes a QUrl. Qt Test looks
    // for tests among the private slots, so a public one isn't run as a test.
    void open(const QUrl& url) { store = url; }

private:
    QUrl store;

private slots:
    void theMetronomeTicks() {
        Phone phone;
        int frames = 0, seconds = 0, minutes = 0;
        Subscriptions listening;
        listening += phone.Get<Broker<TickMillisecondEvent>>().Subscribe([&](auto&) { ++frames; });
        listening += phone.Get<Broker<TickSecondEvent>>().Subscribe([&](auto&) {
            ++seconds;
            // Thrown at each second, after counting: the other listeners must still get their
            // ticks.
            throw std::runtime_error("a listener's own trouble");
        });
        listening += phone.Get<Broker<TickMinuteEvent>>().Subscribe([&](auto&) { ++minutes; });
        auto& timer = phone.Get<ITimerService>();
        timer.Init();
        // Init sends the first tick itself, before the loop has made a step.
        QCOMPARE(frames, 1);
        QCOMPARE(seconds, 1);
        // A second Init must neither tick nor start a second clock: 1 + 610 steps make the 611
        // frames below.
        timer.Init();
        for (int i = 0; i < 610; ++i) phone.loop.Step(0.1);
        QCOMPARE(frames, 611);
        // 610 steps of 0.1 are 61 seconds; the range leaves room for ticks that come late.
        QVERIFY(seconds >= 55 && seconds <= 62);
        QCOMPARE(minutes, 1);
        phone.loop.Pause();
        // A step made during the pause isn't counted or made up for, so one step after it gives
        // 612.
        phone.loop.Step(1000);
        phone.loop.Resume();
        phone.loop.Step(0.1);
        QCOMPARE(frames, 612);
    }

    void anOldVersionIsStopped_data() {
        QTest::addColumn<QString>("minimum");
        QTest::addColumn<QString>("application");
        QTest::addColumn<QString>("failure");
        const QString update = "Update Available. Please update the app from the store.";
        QTest::newRow("same") << "1.2.3" << "1.2.3" << "";
        QTest::newRow("older") << "1.2.3" << "1.2.2" << update;
        // The parts are compared as numbers: 9 is less than 10, though "1.9" sorts after "1.10" as
        // text.
        QTest::newRow("numbers") << "1.10" << "1.9" << update;
        // A part that is absent counts as less than 0, so 1.2 is older than 1.2.0 but not the
        // other way round.
        QTest::newRow("shorter") << "1.2.0" << "1.2" << update;
        QTest::newRow("longer") << "1.2" << "1.2.0" << "";
        QTest::newRow("one number") << "2" << "1.2" << "no version: \"2\"";
        QTest::newRow("none") << "" << "1.2" << "no version: \"\"";
    }
    void anOldVersionIsStopped() {
        QFETCH(QString, minimum);
        QFETCH(QString, application);
        QFETCH(QString, failure);
        Phone phone;
        QCoreApplication::setApplicationVersion(application);
        const QString flag = R"({"prod":{"Android":"%1","AndroidStore":"https://store.example"}})";
        phone.liveOps.flag = {"MinAppVersion", flag.arg(minimum)};
        QString told;
        try {
            Await(phone.loop, phone.Get<IAppUpdateService>().AppUpdateRequired("MinAppVersion"));
        } catch (const std::exception& error) {
            told = error.what();
        }
        QCOMPARE(told, failure);
        // The link must be there in each row, also when the check has thrown, since the player
        // needs it then.
        QCOMPARE(phone.Get<GlobalSettingsScriptable>().googlePlayLink, "https://store.example");
    }
    void withoutAFlagEveryVersionServes() {
        Phone phone;
        Await(phone.loop, phone.Get<IAppUpdateService>().AppUpdateRequired("MinAppVersion"));
        // First there was no flag, now there is one with an empty value. An exception from either
        // call would fail the test.
        phone.liveOps.flag = {"MinAppVersion", ""};
        Await(phone.loop, phone.Get<IAppUpdateService>().AppUpdateRequired("MinAppVersion"));
        QCOMPARE(phone.Get<GlobalSettingsScriptable>().googlePlayLink, QString());
    }

    void noServerLeadsToThisDevice() {
        Phone phone;
        // The version is just high enough, so only the link is judged here: it isn't a web address
        // and must not be kept.
        QCoreApplication::setApplicationVersion("1.2");
        const QString flag = R"({"prod":{"Android":"1.2","AndroidStore":"%1"}})";
        phone.liveOps.flag = {"MinAppVersion", flag.arg("file:///etc/passwd")};
        Await(phone.loop, phone.Get<IAppUpdateService>().AppUpdateRequired("MinAppVersion"));
        QCOMPARE(phone.Get<GlobalSettingsScriptable>().googlePlayLink, QString());
    }

    void thePanelLeadsToTheStore() {
        GlobalSettingsScriptable settings;
        settings.googlePlayLink = "https://store.example/goalward";
        const LogRecorder log;
        QDesktopServices::setUrlHandler("https", this, "open");
        AppUpdateModal(settings).onClick();
        // Taken back before the comparison, because a failed QCOMPARE returns at once and would
        // leave a handler that points to this object.
        QDesktopServices::unsetUrlHandler("https");
        QCOMPARE(store, QUrl(settings.googlePlayLink));
    }
};
TEST_CLASS(UpdatesTest);
#include "UpdatesTest.moc"
