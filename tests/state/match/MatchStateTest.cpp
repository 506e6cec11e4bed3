/*
 * Fills a match state with traces of a played match, resets it and checks what is cleared and what
 * stays. The data reference and the subscription on the shots counter are taken before the reset
 * and used after it, so the reset has to work on the same objects.
 */
#include "match/MatchState.h"
#include "testing.h"

class MatchStateTest : public QObject {
    Q_OBJECT

private slots:
    void aNewMatchStartsClean() {
        using Stats = MatchTeamData::MatchStats;
        MatchState state;
        auto& data = state.GetData();
        QCOMPARE(data.HomeTeam.matchStats.Count(), 11);
        int shots = -1;
        const auto watching = data.HomeTeam.matchStats.Find(Stats::Shots)->Subscribe([&](int value) { shots = value; });
        *data.HomeTeam.matchStats.Find(Stats::Shots) = 4;
        data.HomeTeam.lastPossession = 70;
        data.HomeTeam.squad.Lineup.Add(std::make_shared<MatchLineupPlayer>());
        data.MatchEvents.Add({});
        data.Mode = MatchStateData::MatchMode::EventMatch;
        data.UsersRemainingPauses = 2;
        data.PendingLineupChange = PendingLineupChange{true, 3, 12};
        data.AwaitingTacticalChange = true;
        // Kept so that the check below can tell a new fixture from the one just played.
        const auto played = data.Fixture;

        state.ResetData();
        QCOMPARE(shots, 4);  // an open match screen hears of the next match, not of the reset
        // The counter is zeroed without a notification, yet its subscriber stays attached and
        // hears the next value, 1.
        QCOMPARE(data.HomeTeam.matchStats.Find(Stats::Shots)->Get(), 0);
        *data.HomeTeam.matchStats.Find(Stats::Shots) = 1;
        QCOMPARE(shots, 1);
        // Possession goes back to an even 50, not to zero.
        QCOMPARE(data.HomeTeam.lastPossession.Get(), 50.0f);
        QVERIFY(data.HomeTeam.squad.Lineup.IsEmpty() && data.MatchEvents.IsEmpty());
        QVERIFY(data.Fixture && data.Fixture != played);
        // A late answer must find nothing to take back.
        QVERIFY(!data.PendingLineupChange && !data.AwaitingTacticalChange);
        // The mode and the remaining pauses survive the reset.
        QVERIFY(data.Mode == MatchStateData::MatchMode::EventMatch);
        QCOMPARE(data.UsersRemainingPauses.Get(), 2);
    }
};
TEST_CLASS(MatchStateTest);
#include "MatchStateTest.moc"
