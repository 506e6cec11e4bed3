/*
 * Plays a whole match over a live socket, breaks it off at awkward moments, and opens and closes
 * the socket without a match. Bench prepares a club whose fixture is about to kick off, collects
 * what the server sends and lets a test wait for one kind of message. The server's clock and speed
 * are set by hand, so the test decides how far the match has gone before it speaks. Join has to
 * come before Say, which sends under the id that Join has stored.
 */
#include "Manager.h"
#include "match/MatchService.h"
#include "season/LiveMatch.h"
#include "world/World.h"

using namespace ServerTypes;
using std::chrono::hours;
using std::chrono::seconds;

namespace {

// A manager whose next match is about to begin.
class Bench : public Manager {
public:
    Bench() {
        Found("Hollin Ferry");
        Wait(clubs.InitialiseSquad(User()));
        // Has to be known before the change below, which moves all fixtures but this one to a day
        // after it.
        fixture = Wait(fixtures.GetClubsNextFixture(User(), 0)).value();
        server.Change([this](World& world) {  // everybody else plays another day
            world.db.Run("UPDATE fixtures SET kickoff = ? WHERE id <> ?", fixture.DateTime + hours(24), fixture.ID);
            // The first minutes bring something in every run.
            using enum MatchEventCategory;
            StageMatch(world, fixture.ID, {{0, 1, {4}, CAT_EVENT_BOOKED}, {1, 2, {4}, CAT_EVENT_BOOKED}});
        });
        // Ten seconds are left to join before the kickoff.
        server.SetClock(fixture.DateTime - seconds(10));
    }
    void Join() { id = Wait(match.GetAndJoinMatch(fixture.ID, false, 0, false)).value().Id; }
    // Passes over all others until the message comes.
    template <class Message> Message Hear(OpCode code) {
        // Messages are used up from the front and the ones passed over are gone, so a test must
        // ask for them in the order they arrive. If none comes in time, the exception names the
        // one that was missing.
        for (;;) {
            if (!WaitUntil(loop, [&] { return !heard.empty(); }))
                throw std::runtime_error("the match fell silent before " + EnumName(code).toStdString());
            // A copy, because the erase below destroys the entry in the list.
            const auto next = heard.front();
            heard.erase(heard.begin());
            if (OpCode(next.OpCode) == code) return Message::Parse(next.Data.toUtf8());
        }
    }
    template <class Message> void Say(OpCode code, const Message& message) {
        Wait(match.SendMatchStateMessage(id, code, message));
    }

    Fixture fixture;
    QString id;
    IMatchService& match = Get<IMatchService>();
    std::vector<Wire::MatchData> heard;
    // Declared after heard, so it goes first when the Bench is taken down and no message can reach
    // a list that is gone. It listens before the constructor's body runs.
    Subscription listening = match.ReceivedMatchState.Subscribe([this](auto& message) { heard.push_back(message); });
};

}  // namespace

class MatchTest : public QObject {
    Q_OBJECT

private slots:
    void followAMatchFromStartToReport() {
        const LogRecorder log;
        Bench ada;
        ada.server.SetSpeed(0);  // step by step, or the match is over before all is said on a busy machine
        ada.Join();
        const auto start = ada.Hear<StartMessage>(OpCode::START);
        // The club may be on either side, and both the line-up now and the report later are picked
        // by this.
        const bool home = start.homeTeamUID == ada.User();
        const auto& squad = home ? start.matchData.home : start.matchData.away;
        ada.server.SetClock(ada.fixture.DateTime + seconds(10));
        QVERIFY(!ada.Hear<UpdateMessage>(OpCode::UPDATE).matchEvents.empty());
        QVERIFY(ada.Hear<UpdateMessage>(OpCode::UPDATE).currentMatchTime >= 1);

        // Slots of the line-up and not player ids: 7 goes off and 13 comes on.
        ada.Say(OpCode::TACTIC_LINEUP, SubMessage{{}, 7, 13});
        QCOMPARE(ada.Hear<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE).subsRemaining.value(), 4);
        QVERIFY(log.Has(R"(SendMatchStateMessage() - TACTIC_LINEUP: {"playerOff":7,"playerOn":13})"));
        ada.Say(OpCode::TACTICS_PAUSE_REQUEST, TacticsPauseRequestMessage{{}, ada.User()});
        QVERIFY(ada.Hear<TacticsPauseResponseMessage>(OpCode::TACTICS_PAUSE_RESPONSE).success);
        // The pause was granted, so moving the clock on must bring ticks of the pause in the name
        // of the club that asked for it.
        ada.server.SetClock(ada.fixture.DateTime + seconds(60));
        QCOMPARE(ada.Hear<TacticsPauseMessage>(OpCode::TACTICS_PAUSE_TICK).clubId, ada.User());

        // The connection breaks, and the game comes back to all that it has missed.
        ada.server.DropSockets();
        WAIT_UNTIL(ada.loop, !ada.match.IsConnected());
        // Drops what came over the old socket, so that the messages below can only stem from the
        // new one.
        ada.heard.clear();
        ada.Join();
        // The substitution and the pause are done, so the rest may run quickly.
        ada.server.SetSpeed(200);
        QVERIFY(!ada.Hear<UpdateMessage>(OpCode::ALL_UPDATES).matchEvents.empty());
        QVERIFY(ada.Hear<DoneMessage>(OpCode::DONE).saveResult);
        ada.Wait(ada.match.LeaveMatch(ada.id));
        ada.Wait(ada.match.Disconnect());

        const auto report = ada.Wait(ada.fixtures.GetMatchByID(ada.fixture.ID)).value();
        const auto& team = (home ? report.HomeTeam : report.AwayTeam).value();
        QCOMPARE(team.ClubId, ada.User());
        // The man from slot 13 of the line-up sent at the start. His history must show that he
        // came on.
        const int substitute = squad.Lineup[13].PlayerInstanceId;
        QCOMPARE(ada.Wait(ada.players.GetHistory(substitute, true)).at(0).SubAppearances, 1);
        QCOMPARE(ada.Wait(ada.fixtures.GetClubsPreviousFixture(ada.User(), 0)).value().ID, ada.fixture.ID);
        QCOMPARE(ada.Wait(ada.clubs.GetPerformanceSummary(ada.User())).value().DomesticLeague.value().GamesPlayed, 1);
        QVERIFY(ada.Wait(ada.clubs.GetClubsSeasonSummary(ada.User(), 1)).value().SeasonSummary);
        QCOMPARE(ada.Wait(ada.players.GetDevelopmentEvents(ada.User(), ada.fixture.ID)).MatchId, ada.fixture.ID);
    }

    void closeTheGameInMidMatch_data() {
        QTest::addColumn<int>("frames");
        for (const int frames : {0, 3, 30}) QTest::addRow("after %d frames", frames) << frames;
    }
    void closeTheGameInMidMatch() {
        QFETCH(int, frames);
        const LogRecorder log;
        Bench ada;
        ada.match.GetAndJoinMatch(ada.fixture.ID, false, 0, false).Detach();
        QVERIFY(WaitUntil(ada.loop, [&] { return frames-- == 0; }));
        // Sent without a match id, since the join may not have been answered yet. This call, the
        // join and the disconnect are left running when the Bench goes, and the test passes if
        // that ends well.
        ada.match.SendMatchStateMessage("", OpCode::TACTIC_FORMATION, FormationMessage{{}, "3-4-3"}).Detach();
        ada.match.Disconnect().Detach();
    }

    void aSocketOfItsOwn() {
        const LogRecorder log;
        SignedIn player;
        auto& match = player.Get<IMatchService>();
        QStringList heard;
        const auto opening = match.Connected.Subscribe([&] { heard += "open"; });
        const auto closing = match.Closed.Subscribe([&] { heard += "closed"; });
        // There is no socket yet, so leaving and disconnecting must end quietly, with two warnings
        // between them.
        player.Wait(match.LeaveMatch("m"));
        player.Wait(match.Disconnect());
        QCOMPARE(log.Count(LogLevel::Warn), 2);

        player.Wait(match.Connect(5, true, 15));
        QVERIFY(match.IsConnected());
        QStringList late;
        const auto listening = match.Closed.Subscribe([&] { late += "closed"; });
        // A second Connect on an open socket leaves it as it is, so heard gets no further "open".
        player.Wait(match.Connect(5, true, 15));
        QVERIFY(log.Has("Socket is already connected or connecting."));
        player.server.DropSockets();
        WAIT_UNTIL(player.loop, !match.IsConnected());
        // After a dropped connection leaving still ends normally and is logged.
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
        // First socket opened and dropped, second opened, third opened while the second closes,
        // third closed. The second's end is not told, or there would be another "closed" in the
        // middle.
        QCOMPARE(heard.join(" "), "open closed open open closed");
        // Subscribed during the first connection, this one hears of its end and not of the last
        // one's.
        QCOMPARE(late.join(" "), "closed");
    }
};
TEST_CLASS(MatchTest);
#include "MatchTest.moc"
