/*
 * Tests two services with a signed-in player and a clock that is set by hand. The first test
 * checks how long the application may be paused before it starts afresh, the second what boosts
 * cost, before and after the server's flags are read.
 */
#include "SignedIn.h"
#include "application/ApplicationService.h"
#include "monetisation/MonetisationService.h"

using namespace std::chrono_literals;

class ApplicationTest : public QObject {
    Q_OBJECT

private slots:
    void startAfreshAfterALongTimeAway() {
        SetClock clock(FromUnixSeconds(1'800'000'000));
        SignedIn player;
        // Put into the scope before the services are fetched, so that they can be given this
        // clock.
        player.scope.Instance<Clock>(clock);
        auto& phone = player.Get<ApplicationSignals>();
        auto& application = player.Get<IApplicationService>();
        QStringList scenes;
        const auto resets = application.Resetting.Subscribe([&] { scenes += "reset"; });
        const auto changes = player.Get<Broker<RequestSceneChangeEvent>>().Subscribe(
            [&](auto& request) { scenes += request.newSceneName; });
        player.Wait(player.Get<IRPCService>().Connect());

        phone.Pause.Raise(false);  // nobody was away yet
        phone.Pause.Raise(true);
        // Exactly ten minutes is still short enough; the second pause is one second longer and
        // resets.
        clock.now += 10min;
        phone.Pause.Raise(false);
        // Gives a reset that was wrongly begun the chance to show before the checks.
        player.loop.Step();
        QVERIFY(player.Get<IRPCService>().GetSocket());
        QVERIFY(scenes.isEmpty());

        phone.Pause.Raise(true);
        clock.now += 10min + 1s;
        phone.Pause.Raise(false);
        WAIT_UNTIL(player.loop, !scenes.isEmpty());
        QVERIFY(!player.Get<IRPCService>().GetSocket());
        // The order counts: Resetting is raised before the scene change is requested.
        QCOMPARE(scenes, (QStringList{"reset", "InitialScene"}));
    }

    void countTheBoostsThatHeal() {
        const Moment now = FromUnixSeconds(1'800'000'000);
        SetClock clock(now);
        SignedIn player;
        player.scope.Instance<Clock>(clock);
        auto& boosts = player.Get<IMonetisationService>();
        // A step of 0.1 restores 10 of 100: 95 needs one, 89.5 lacks 10.5 and needs two, and 100
        // and 120 need none.
        QCOMPARE(boosts.CalculateFullMinorBoostCost({95, 89.5f, 100, 120}, 100, 0.1f), 1 + 2);
        QCOMPARE(boosts.CalculateFullMinorBoostCost(70, 100, 0.1f), 3);
        // A boost covers 24 hours and a part counts as a whole: 25h takes two, 24h and 30min one
        // each, and what is over takes none.
        const std::vector<Moment> injuries{now + 25h, now + 24h, now + 30min, now, now - 1h};
        QCOMPARE(boosts.CalculateFullMajorBoostCost(injuries, noMoment, 24), 2 + 1 + 1);
        QCOMPARE(boosts.CalculateFullMajorBoostCost(now, now - 25h, 24), 2);
        QCOMPARE(boosts.CalculateFullMajorBoostCost({-3, 0, 0.5f, 24.5f}, 24), 1 + 2);

        player.server.SetFlag("MonetisationMinorBoostIncrease", "0.2");
        player.server.SetFlag("MonetisationMajorBoostIncrease", "none");
        const LogRecorder log;
        player.Wait(boosts.InitialiseValues());
        QCOMPARE(log.Count(LogLevel::Error), 1);
        // The flag goes before the argument: at 0.2 the missing 30 take two steps of 20 instead of
        // three of 10.
        QCOMPARE(boosts.CalculateFullMinorBoostCost(70, 100, 0.1f), 2);
        // "none" is no number, which accounts for the one error, and the value passed in still
        // holds.
        QCOMPARE(boosts.GetMajorBoostImpact(24), 24.f);
    }
};
TEST_CLASS(ApplicationTest);
#include "ApplicationTest.moc"
