#include "SignedIn.h"
#include "match/MatchService.h"

class MatchTest : public QObject {
    Q_OBJECT

private slots:
    void aSocketOfItsOwn() {
        const LogRecorder log;
        SignedIn player;
        auto& match = player.Get<IMatchService>();
        QStringList heard;
        const auto opening = match.Connected.Subscribe([&] { heard += "open"; });
        const auto closing = match.Closed.Subscribe([&] { heard += "closed"; });
        player.Wait(match.LeaveMatch("m"));
        player.Wait(match.Disconnect());
        QCOMPARE(log.Count(LogLevel::Warn), 2);

        player.Wait(match.Connect(5, true, 15));
        QVERIFY(match.IsConnected());
        QStringList late;
        const auto listening = match.Closed.Subscribe([&] { late += "closed"; });
        player.Wait(match.Connect(5, true, 15));
        QVERIFY(log.Has("Socket is already connected or connecting."));
        player.server.DropSockets();
        WAIT_UNTIL(player.loop, !match.IsConnected());
        player.Wait(match.LeaveMatch("m"));
        QVERIFY(log.Has("Match Left: m"));

        // The next socket opens while the last one still closes.
        player.Wait(match.Connect(5, true, 15));
        const auto leaving = match.Disconnect();
        player.Wait(match.Connect(5, true, 15));
        player.Wait(leaving);
        QVERIFY(match.IsConnected());
        player.Wait(match.Disconnect());
        QVERIFY(!match.IsConnected());
        QCOMPARE(heard.join(" "), "open closed open open closed");
        QCOMPARE(late.join(" "), "closed");
    }
};
TEST_CLASS(MatchTest);
#include "MatchTest.moc"
