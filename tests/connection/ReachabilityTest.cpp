/*
 * Checks what the game makes of its connection: the grade that ConnectionHandler draws from the
 * last echoes, and what it tells and opens when the connection is lost or comes back. Most of it
 * runs on a Phone, whose fake network a test changes between stretches of game time while
 * subscriptions collect what the brokers publish. GameServerPing is tried by itself against a
 * WebServer.
 */
#include "Phone.h"
#include "WebServer.h"
#include "reachability/ConnectionHandler.h"
#include "reachability/GameServerPing.h"

using UIConstants::ConnectionType;

class ReachabilityTest : public QObject {
    Q_OBJECT
private slots:
    // The rows sit at the edges of the grades: an average of 60 is still level 3, 61 is level 2,
    // and 91 is level 1.
    void gradeTheLastEchoes_data() {
        QTest::addColumn<QList<int>>("echoes");  // -1 fails
        QTest::addColumn<int>("average");
        QTest::addColumn<int>("level");
        QTest::newRow("good") << QList{30} << 30 << 4;
        QTest::newRow("decent") << QList{60} << 60 << 3;
        QTest::newRow("moderate") << QList{61} << 61 << 2;
        QTest::newRow("bad") << QList{91} << 91 << 1;
        // The average is taken over the echoes that came: (40 + 50) / 2 = 45.
        QTest::newRow("a failed one doesn't count") << QList{-1, 40, 50} << 45 << 3;
        // With nothing to average the result is -1, which stands for no connection and not for a
        // very quick one.
        QTest::newRow("all failed") << QList{-1, -1, -1} << -1 << 0;
        // Only three are remembered. The 900 has dropped out, which leaves (10 + 20 + 30) / 3 =
        // 20.
        QTest::newRow("the last three") << QList{900, 10, 20, 30} << 20 << 4;
    }
    void gradeTheLastEchoes() {
        QFETCH(QList<int>, echoes);
        QFETCH(int, average);
        QFETCH(int, level);
        Phone phone;
        auto& connection = phone.Get<ConnectionHandler>();
        auto told = ConnectionType::NoConnection;
        const auto listening = phone.Get<Broker<WifiConnectionStatusChanged>>().Subscribe(
            [&](auto& status) { told = status.connectionLevel; });
        for (const int echo : echoes) {
            phone.network.echo = echo < 0 ? std::nullopt : std::optional(echo);
            Await(phone.loop, connection.SyncPing());
        }
        QCOMPARE(connection.GetAveragePing(), average);
        QCOMPARE(static_cast<int>(told), level);
    }

    // Each row cuts the connection when given true and mends it when given false.
    void aLostConnectionIsToldAndMended_data() {
        QTest::addColumn<std::function<void(FakeNetwork&, bool)>>("cut");
        using Cut = std::function<void(FakeNetwork&, bool)>;
        QTest::newRow("no network") << Cut([](FakeNetwork& network, bool is) {
            network.reachability = is ? Reachability::None : Reachability::CarrierData;
        });
        QTest::newRow("no echo") << Cut(
            [](FakeNetwork& network, bool is) { network.echo = is ? std::nullopt : std::optional(9); });
        // The ping neither fails nor returns, so the handler has to give up waiting by itself for
        // the loss to be told.
        QTest::newRow("a late echo") << Cut([](FakeNetwork& network, bool is) { network.answers = !is; });
    }
    void aLostConnectionIsToldAndMended() {
        using Cut = std::function<void(FakeNetwork&, bool)>;
        // QFETCH is a macro, and the comma within the full type would split its arguments, hence
        // the short name.
        QFETCH(Cut, cut);
        Phone phone;
        auto& connection = phone.Get<ConnectionHandler>();
        QStringList told;
        Subscriptions listening;
        listening += phone.Get<Broker<InternetConnectionLost>>().Subscribe([&](auto&) { told += "lost"; });
        listening += phone.Get<Broker<InternetConnectionFound>>().Subscribe([&](auto&) { told += "found"; });
        connection.StartInternetStatusUpdate();
        // Starting twice must leave one watch running, or the loss would be told twice.
        connection.StartInternetStatusUpdate();
        phone.Run(4);
        // A connection that was good from the start isn't announced; found is told only after a
        // loss.
        QVERIFY(told.isEmpty());

        cut(phone.network, true);
        phone.Run(12);
        QCOMPARE(told, QStringList("lost"));
        QCOMPARE(phone.Opened(), QStringList("ReconnectionModal"));
        QVERIFY(!connection.isInternetAvailable);
        // The modal must come back while the connection is still lost, but the loss isn't told
        // again.
        phone.Get<Navigator>().CloseAllModals();  // as when the scene changes
        phone.Run(12);
        QCOMPARE(told, QStringList("lost"));
        QCOMPARE(phone.Opened(), QStringList("ReconnectionModal"));

        cut(phone.network, false);
        phone.Run(8);
        QCOMPARE(told, QStringList({"lost", "found"}));
        // The club is reloaded once, when the connection is back, and the modal closes without the
        // player's help.
        QCOMPARE(phone.club.calls, QStringList("reload"));
        QCOMPARE(phone.Get<Navigator>().GetModalCount(), 0);
    }

    void theGameServerAnswers() {
        MainLoop loop;
        GameServerSettings address;
        const auto ping = MakeOwner<GameServerPing>(address);
        {
            const WebServer server;
            // The ping was made before there was an address, so it has to read the settings when
            // it is called.
            address.address = server.Address();
            // Next door, also when the game is busy meanwhile.
            const auto echo = ping->Ping();
            // Blocks this thread with the echo on its way. The 200 milliseconds must not be
            // counted, which the limit of 100 below would show.
            QThread::msleep(200);
            const auto milliseconds = Await(loop, echo);
            QVERIFY(milliseconds && *milliseconds < 100);
        }
        // The server went away at the end of the block above, and a ping without an answer gives
        // nullopt.
        QVERIFY(!Await(loop, ping->Ping()));
        QVERIFY(ping->InternetReachability() == Reachability::LocalNetwork);
    }
    // The average of the last pings still calls the connection good when the game has told that it is lost.
    void aLostConnectionLooksLost() {
        Phone phone;
        QStringList told;
        Subscriptions listening;
        listening += phone.Get<Broker<WifiConnectionStatusChanged>>().Subscribe(
            [&](auto& now) { told << EnumName(now.connectionLevel); });
        // Forgets the grades told before the loss, so that only those from then on are judged.
        listening += phone.Get<Broker<InternetConnectionLost>>().Subscribe([&](auto&) { told.clear(); });
        phone.Get<ConnectionHandler>().StartInternetStatusUpdate();
        phone.Run(10);
        phone.network.echo = std::nullopt;
        phone.Run(14);
        QVERIFY2(!told.contains("GoodConnection"), qPrintable(told.join(' ')));
    }
};
TEST_CLASS(ReachabilityTest);
#include "ReachabilityTest.moc"
