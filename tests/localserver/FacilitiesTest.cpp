/*
 * Follows facility upgrades from the order to the finished level: paying, waiting, shortening,
 * finishing for credits and being refused. Most of the tests stop the server's clock with
 * SetSpeed(0), so timestamps can be compared exactly and time passes only through SetClock. Get
 * reads one facility back through its own call, which shows the stored state rather than the
 * answer to the last order.
 */
#include "ServerFacilities.h"
#include "ServerFixture.h"

using ServerTypes::Facility;

class FacilitiesTest : public QObject {
    Q_OBJECT
private slots:
    void buildWhatIsPaidFor() {
        ServerFixture game;
        // 500,000 hours are 1,800,000,000 whole seconds, so no fraction is lost when the start is
        // compared in Unix seconds.
        const Moment start(std::chrono::hours(500'000));
        game.server->SetClock(start);
        game.server->SetSpeed(0);
        game.SignIn();

        const auto all = game.Rpc("rpc_get_facilities").As<OrderedMap<QString, Facility>>();
        QCOMPARE(all.size(), std::size_t(20));
        // Read before the order, while the next level is still the one to be paid for.
        const auto price = qint64(all.at("Roof").upgradedProperties->upgradeCostCash);
        const qint64 cash = game.Balance("cash");

        const auto roof = game.Rpc("rpc_upgrade_facility", R"({"facilityName":"Roof"})").As<Facility>();
        QVERIFY(roof.isUpgrading);
        QCOMPARE(qint64(roof.upgradeStartedTimestamp), ToUnixSeconds(start));
        // Whose answer was lost asks again.
        QVERIFY(game.Rpc("rpc_upgrade_facility", R"({"facilityName":"Roof"})").As<Facility>().isUpgrading);
        // Two orders for the roof have been answered by now, but only one is paid.
        QCOMPARE(game.Balance("cash"), cash - price);
        QCOMPARE(game.Rpc("rpc_upgrade_facility", R"({"facilityName":"Floodlights"})").status, 400);  // one at a time

        game.Restart();
        // The clock is stopped again for the new server. The upgrade has to come from the saved
        // world and end exactly on its second: level 0 one second before, level 1 at the timestamp
        // itself.
        game.server->SetSpeed(0);
        game.server->SetClock(FromUnixSeconds(qint64(roof.upgradeCompleteTimestamp)) - std::chrono::seconds(1));
        QCOMPARE(Get(game, "Roof").level, 0);
        game.server->SetClock(FromUnixSeconds(qint64(roof.upgradeCompleteTimestamp)));
        QCOMPARE(Get(game, "Roof").level, 1);
        QVERIFY(!Get(game, "Roof").isUpgrading);
    }

    void finishEarly() {
        ServerFixture game;
        game.SignIn();
        game.server->SetSpeed(0);
        const QByteArray roof = R"({"facilityName":"Roof"})";
        const auto started = game.Rpc("rpc_upgrade_facility", roof).As<Facility>();
        const auto shorter = game.Rpc("rpc_reduce_facility_upgrade_time", roof).As<Facility>();
        QCOMPARE(started.upgradeCompleteTimestamp - shorter.upgradeCompleteTimestamp, 15 * 60.0);
        // Start and end both move back by 900 seconds. The length of the upgrade stays the same,
        // and more of it counts as done.
        QCOMPARE(started.upgradeStartedTimestamp - shorter.upgradeStartedTimestamp, 15 * 60.0);

        const qint64 credits = game.Balance("credits");
        const auto done = game.Rpc("rpc_complete_facility_upgrade_time", roof).As<Facility>();
        QCOMPARE(done.level, 1);
        // The price is the one quoted after the shortening, not the one from the order.
        QCOMPARE(game.Balance("credits"), credits - shorter.instantUpgradeCost);
        // The game asks once more when its own countdown is over.
        QCOMPARE(game.Rpc("rpc_complete_facility_upgrade_time", roof).As<Facility>().level, 1);
        QCOMPARE(game.Balance("credits"), credits - shorter.instantUpgradeCost);
    }

    void hurryOnShortDays() {
        ServerFixture game;
        game.server.reset();
        // A day of 24 minutes runs 60 times as fast as a real one, so an hour's work takes 60 real
        // seconds.
        game.server =
            std::make_unique<LocalServer>(DataFolder{game.folder.filePath("short")}, std::chrono::minutes(24));
        game.SignIn();
        const auto roof = game.Rpc("rpc_upgrade_facility", R"({"facilityName":"Roof"})").As<Facility>();
        QCOMPARE(roof.upgradeCompleteTimestamp - roof.upgradeStartedTimestamp, 60.0);  // an hour of the world's
        QCOMPARE(game.Rpc("debug_rpc_grant_cash").status, 200);  // who shortens the days tries things out
    }

    void refuseWhatCantBePaid() {
        ServerFixture game;
        game.server->SetFeature("DebugTabsEnabled", true);
        game.SignIn();
        const QByteArray stadium = R"({"facilityName":"Stadium_Capacity"})";
        // Credits are granted and each upgrade is finished at once, so cash is the only thing that
        // can run out. The first refusal has to leave both the cash and the stadium as they were.
        for (int level = 1; level < 10; ++level) {
            const qint64 cash = game.Balance("cash");
            const auto answer = game.Rpc("rpc_upgrade_facility", stadium);
            if (answer.status == 200) {
                game.Rpc("debug_rpc_grant_credits");
                game.Rpc("rpc_complete_facility_upgrade_time", stadium);
                continue;
            }
            QCOMPARE(answer.Message(), QString("insufficient currency"));
            QCOMPARE(game.Balance("cash"), cash);
            QVERIFY(!Get(game, "Stadium_Capacity").isUpgrading);
            return;
        }
        QFAIL("the whole stadium was paid from a new club's cash");
    }

private:
    static Facility Get(ServerFixture& game, const char* name) {
        // The answer is a map by name even when a single facility is asked for.
        const auto payload = QString(R"({"facilityName":"%1"})").arg(name).toUtf8();
        return game.Rpc("rpc_get_facility", payload).As<OrderedMap<QString, Facility>>().at(name);
    }
};
TEST_CLASS(FacilitiesTest);
#include "FacilitiesTest.moc"
