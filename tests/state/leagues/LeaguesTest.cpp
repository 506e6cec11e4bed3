/*
 * Checks how LeagueState and TournamentState store leagues, divisions and cups by id, and what
 * they answer when an id is unknown. Data is put in through the setters or the sample builders and
 * read back through the getters. Observers and references taken before an update or a reset are
 * used again after it, so the states have to change their collections in place. The static helpers
 * for knockout rounds are tested without any state.
 */
#include "leagues/LeagueState.h"
#include "leagues/TournamentState.h"
#include "testing.h"

class LeaguesTest : public QObject {
    Q_OBJECT

private slots:
    void aNewTableReachesWhoWatchesTheOldOne() {
        LeagueState state;
        state.AddLeague(7, {});
        // No table has -1 rows, so a later 3 shows that the observer was told.
        int rows = -1;
        const auto watching =
            state.GetData().Leagues[7]->LeagueStandings.ObserveCountChanged([&](int count) { rows = count; });
        auto table = LeagueDataGenerator::CreateRandomLeague(3);
        table[2]->ClubID = QString("us");
        table[2]->Position = 5;
        // Adding id 7 again has to fill the table that is being watched. Swapping in a new league
        // object would leave the observer on the old one.
        state.AddLeague(7, table);
        QCOMPARE(rows, 3);
        // The club is in the third of three rows but has Position 5, so the answer comes from the
        // field and not from the row index.
        QCOMPARE(state.GetClubLeaguePosition("us", 7), 5);  // as the server ranks it
        QCOMPARE(state.GetClubLeaguePosition("them", 7), -1);
        QCOMPARE(state.GetClubLeaguePosition("us", 8), -1);
    }
    void unknownLeaguesAndCupsAreLogged() {
        const LogRecorder log;
        LeagueState leagues;
        QVERIFY(leagues.GetLeagueFixtures(4).empty());
        leagues.SetLeagueStatistics(4, {});
        QVERIFY(leagues.GetData().Leagues.IsEmpty());
        // Setting statistics for an unknown league creates nothing, but setting fixtures creates
        // an empty league and stores the ids in it.
        leagues.SetLeagueFixtures(4, {8, 9});
        QCOMPARE(leagues.GetLeagueFixtures(4), (std::vector{8, 9}));
        TournamentState cups;
        QVERIFY(!cups.GetTournamentByID(3));
        cups.SetStatistics(3, {});
        // The whole log is compared, in order. Moving a call above, or adding one that logs,
        // changes this list. The second GetLeagueFixtures adds no line because the league exists
        // by then.
        QCOMPARE(log.Texts(), (QStringList{
                                  "<color=yellow>LeagueStateData does not contain league id <b>4</b></color>",
                                  "Can't set statistics for league id 4.",
                                  "Can't set Fixture IDs for league id 4 as it doesn't exist in LeagueState, creating "
                                  "empty league....",
                                  "No such Tournament ID: 3",
                                  "Can't set statistics for cup id 3.",
                              }));
    }
    void theDivisionsPayByPlace() {
        LeagueState state;
        state.CreateSampleDivisions10();
        // A reference into the state, so the check after ResetData sees the same object emptied.
        const auto& pyramid = state.GetData().divisionMetaData;
        QCOMPARE(pyramid.Divisions.Count(), 10);
        const auto& prizes = pyramid.Divisions[2]->Prizes;
        QCOMPARE(prizes.Count(), 16);
        QCOMPARE(prizes[0]->FreeCurrencyAmount.Get(), 22500.0f);
        QCOMPARE(prizes[15]->PremiumCurrencyAmount.Get(), 0.0f);
        QCOMPARE(pyramid.Rewards.PointsForDraw.Get(), 1);
        state.ResetData();
        QVERIFY(pyramid.Divisions.IsEmpty());
    }
    void aCupReplacesTheOneWithItsId() {
        TournamentState state;
        state.CreateDummyTournaments();
        const auto next = TournamentDataGenerator::CreateDummyChampionsCup(1, 16);
        // The new cup carries the id 1 as well, so the count stays at one and the lookup returns
        // the new pointer.
        state.AddTournament(next);
        QCOMPARE(state.GetData().Tournaments.Count(), 1);
        QCOMPARE(state.GetTournamentByID(1), next);
        QCOMPARE(next->GroupStageLeaguesIds.Count(), 8);
        state.DeleteTournament(*next);
        // The cup is already gone here; deleting an id that is not there must do no harm.
        state.DeleteTournament(1);
        QVERIFY(state.GetData().Tournaments.IsEmpty());
    }
    void aSampleLadderHalvesRoundByRound() {
        const auto ladder = Tournament::CreateDummyKnockoutRounds(32);
        std::vector<int> ties;
        for (const auto& round : ladder) ties.push_back(round->Fixtures.Count());
        QCOMPARE(ties, (std::vector{16, 8, 4, 2, 1}));
        // 32 teams need 16 + 8 + 4 + 2 + 1 = 31 ties, and the final has the last id, 31.
        QCOMPARE(ladder[4]->Fixtures[0]->FixtureID.Get(), 31);
        QVERIFY_THROWS_EXCEPTION(std::invalid_argument, Tournament::CreateDummyKnockoutRounds(0));
    }
    void namesTheRoundsByTheTeamsLeft() {
        using Round = TournamentState::Round;
        // 3 is not a power of two, and 1 and 128 lie outside the named rounds, so all three give
        // NotSet.
        const std::vector<std::pair<int, Round>> rounds = {{2, Round::Final},      {8, Round::QuarterFinals},
                                                           {64, Round::RoundOf64}, {3, Round::NotSet},
                                                           {1, Round::NotSet},     {128, Round::NotSet}};
        for (const auto& [teams, round] : rounds) QVERIFY(TournamentState::SetRoundEnum(teams) == round);
    }
};
TEST_CLASS(LeaguesTest);
#include "LeaguesTest.moc"
