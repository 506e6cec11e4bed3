#include "MatchMessages.h"
#include "ServerCompetitions.h"
#include "WorldFixture.h"

using namespace ServerTypes;
using std::chrono::seconds;

namespace {
// The game's end of a live match.
class Stand {
public:
    Stand(WorldFixture& game, const QByteArray& call, const QByteArray& payload) : socket(game, game.token) {
        if (!socket.Next().Ready) throw std::runtime_error("no socket");
        id = FromJsonText<OrderedMap<QString, QString>>(ToJsonText(game.Rpc(call, payload).body)).at("matchId");
        Wire::Envelope join;
        join.MatchJoin = {id};
        joined = socket.Ask(ToJsonText(join)).Match.value();
    }
    template <class Message> void Say(OpCode code, const Message& message) {
        Wire::Envelope envelope;
        envelope.MatchData = {id, qint64(code), message.ToJson(), {}};
        socket.socket.sendTextMessage(ToJsonText(envelope));
    }
    // Passes over all others until the message comes.
    template <class Message> Message Wait(OpCode code) {
        for (;;) {
            const auto next = socket.Next();
            if (next.StreamData || next.Notification) continue;
            if (!next.MatchData) throw std::runtime_error("the match fell silent");
            heard.push_back(OpCode(next.MatchData->OpCode));
            if (heard.back() == code) return Message::Parse(next.MatchData->Data.toUtf8());
        }
    }

    SocketFixture socket;
    QString id;
    Wire::Match joined;
    std::vector<OpCode> heard;
};
}  // namespace

class LiveMatchTest : public QObject {
    Q_OBJECT
private slots:
    void manageAMatch() {
        WorldFixture game;
        const QString club = game.FoundClub();
        const auto fixture = game.Read<SummaryFixtures>("/api/clubs/" + club + "/fixtures/summary").Next.value();
        const QByteArray payload = "{\"fixtureId\":" + QByteArray::number(fixture.ID) + "}";
        QCOMPARE(game.Rpc("rpcJoinMatch", payload).status, 400);  // too early
        game.TravelTo(fixture.DateTime - seconds(50));
        game.server->SetSpeed(200);

        Stand stand(game, "rpcJoinMatch", payload);
        const auto start = stand.Wait<StartMessage>(OpCode::START);
        const bool home = start.homeTeamUID == club;
        const auto& squad = home ? start.matchData.home : start.matchData.away;
        QCOMPARE(squad.Lineup.size(), std::size_t(16));
        for (const auto& [id] : squad.Lineup)
            QCOMPARE(std::ranges::count(squad.players, id, &Player::PlayerInstanceId), 1);
        QVERIFY(stand.Wait<CountdownMessage>(OpCode::COUNTDOWN_TO_KICKOFF).countdownTicks > 0);
        QCOMPARE(stand.Wait<UpdateMessage>(OpCode::UPDATE).matchEvents.at(0).matchEvent.cat,
                 MatchEventCategory::CAT_EVENT_START);

        stand.Say(OpCode::TACTIC_LINEUP, SubMessage{{}, 7, 13});
        auto change = stand.Wait<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE);
        QVERIFY(change.sucess);
        QCOMPARE(change.subsRemaining.value(), 4);
        stand.Say(OpCode::TACTIC_LINEUP, SubMessage{{}, 6, 13});  // he has left for good
        QVERIFY(!stand.Wait<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE).sucess);
        stand.Say(OpCode::TACTIC_INSTRUCTION, InstructionMessage{{}, "mentality", "Attacking"});
        QVERIFY(stand.Wait<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE).sucess);

        stand.Say(OpCode::TACTICS_PAUSE_REQUEST, TacticsPauseRequestMessage{{}, club});
        QCOMPARE(stand.Wait<TacticsPauseResponseMessage>(OpCode::TACTICS_PAUSE_RESPONSE).pausesRemaining.value(), 3);
        QCOMPARE(stand.Wait<TacticsPauseMessage>(OpCode::TACTICS_PAUSE_TICK).clubId, club);

        // Who comes later, or again, learns everything so far.
        Stand late(game, "rpcJoinMatch", payload);
        const auto now = late.Wait<StartMessage>(OpCode::START);
        const auto& changed = home ? now.matchData.home : now.matchData.away;
        QCOMPARE(changed.Lineup[7].PlayerInstanceId, squad.Lineup[13].PlayerInstanceId);
        QCOMPARE(home ? now.homeSubsRemaining : now.awaySubsRemaining, 4);
        QVERIFY(late.Wait<UpdateMessage>(OpCode::ALL_UPDATES).matchEvents.size() >= 2);
        QCOMPARE(late.Wait<StatsMessage>(OpCode::STATS_ALL).stats.size(), std::size_t(2));

        stand.Wait<HalfTimeMessage>(OpCode::HALF_TIME);
        const auto done = stand.Wait<DoneMessage>(OpCode::DONE);
        QCOMPARE(ReportSaveStatus(done.reportSaveStatus), ReportSaveStatus::SAVED);
        const auto last = std::ranges::find(stand.heard.rbegin(), stand.heard.rend(), OpCode::UPDATE);
        QVERIFY(std::find(stand.heard.rbegin(), last, OpCode::HALF_TIME) == last);

        const auto match = game.Read<HydratedMatch>(QString("/api/matches/%1").arg(fixture.ID)).Match.value();
        const auto& team = home ? match.HomeTeam : match.AwayTeam;
        QCOMPARE(team->Mentality, QString("Attacking"));
        QCOMPARE(game.Rpc("rpcJoinMatch", payload).Message(), QString("this match is over"));
    }

    void goOnAfterACrash() {
        WorldFixture game;
        const QString club = game.FoundClub();
        const auto fixture = game.Read<SummaryFixtures>("/api/clubs/" + club + "/fixtures/summary").Next.value();
        game.server->SetSpeed(0);
        game.server->SetClock(fixture.DateTime + seconds(30));
        {
            Stand stand(game, "rpcJoinMatch", "{\"fixtureId\":" + QByteArray::number(fixture.ID) + "}");
            stand.Say(OpCode::TACTIC_FORMATION, FormationMessage{{}, "3-4-3"});
            QVERIFY(stand.Wait<TacticsResponseMessage>(OpCode::TACTIC_CHANGE_COMPLETE).sucess);
        }
        game.Restart();
        game.server->SetClock(fixture.DateTime + std::chrono::minutes(10));
        const auto match = game.Read<HydratedMatch>(QString("/api/matches/%1").arg(fixture.ID)).Match.value();
        QCOMPARE((match.HomeTeam->ClubId == club ? match.HomeTeam : match.AwayTeam)->Formation, QString("3-4-3"));
    }
};
TEST_CLASS(LiveMatchTest);
#include "LiveMatchTest.moc"
