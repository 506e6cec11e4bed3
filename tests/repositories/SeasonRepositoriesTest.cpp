/*
 * Plays a club's season through the game world, fixture, league and tournament repositories, and
 * checks what they leave in the shared states. A Season founds a club and joins the world, so its
 * tests start from filled states; later steps move the server's clock, refuse requests or fetch
 * again, and compare with objects kept from before. The remaining tests need no season: they put
 * fixtures straight into the state through FixtureDataMapper and read them back with queries that
 * work from the state. Order matters in the long tests, since each stage builds on what the one
 * before it loaded.
 */
#include "Career.h"
#include "fixtures/FixtureDataMappers.h"
#include "fixtures/IFixtureRepository.h"
#include "gameworld/IGameWorldRepository.h"
#include "leagues/CompetitionDataMappers.h"
#include "leagues/ILeagueRepository.h"
#include "leagues/ITournamentRepository.h"
#include "settings/MetaState.h"
#include "world/World.h"

using GWDConstants::CompetitionType;
using GWDConstants::FixtureStatus;
using Round = TournamentState::Round;

namespace {

// The repositories are members with initialisers, so they are bound before the constructor's body
// runs and world can be used there. The club has to be founded before InitialiseClub, which is
// waited for, so a test begins with the joining finished.
struct Season : Career {
    Season() {
        club = Found("Hollin Ferry");
        Wait(world.InitialiseClub(User()));
    }
    std::shared_ptr<ClubData> club;
    IGameWorldRepository& world = Get<IGameWorldRepository>();
    IFixtureRepository& fixtures = Get<IFixtureRepository>();
    ILeagueRepository& leagues = Get<ILeagueRepository>();
    ITournamentRepository& tournaments = Get<ITournamentRepository>();
};

// Status and competition are plain numbers, which lets a test send values that the enums don't
// have, such as the 9 further down. Everything else keeps its default until the caller fills it
// in.
ServerTypes::Fixture FromServer(int id, int status, int competition) {
    ServerTypes::Fixture fixture;
    fixture.ID = id, fixture.Status = status, fixture.CompetitionType = competition;
    return fixture;
}

}  // namespace

class SeasonRepositoriesTest : public QObject {
    Q_OBJECT

private slots:
    void aClubFindsItsPlaceInTheWorld() {
        Season ada;
        const auto& club = *ada.club;
        auto& competitions = ada.club->competitions;
        QVERIFY(club.GameworldId > 0 && club.SeasonNumber == 1 && club.AllPlayers.Count() > 16);
        QVERIFY(ada.Wait(ada.leagues.GetClubsLeaguePosition(competitions.DomesticLeague.LeagueID, ada.User())) > 0);
        QVERIFY(ada.Get<MetaState>().GetData().SeasonTotalDays > 1);
        // The season has just begun, so there is a next match but no previous one. The pointer is
        // kept, because the match is compared with the previous one after the clock has moved.
        const auto next = ada.fixtures.GetClubsNextFixtureFromState(ada.User());
        QVERIFY(next && next->HasClub(ada.User()));
        QVERIFY(!ada.fixtures.GetClubsPreviousFixtureFromState(ada.User()));

        // A cup that isn't drawn yet, without the club.
        QVERIFY(!competitions.IsInChampionsCup());
        const int top = competitions.TopChampionsCup.ChampionsCupID;
        // The group fixtures are known while the list of knockout rounds is still empty, and that
        // alone makes the round GroupStage, even for a club that isn't in the cup.
        const auto cup = ada.Get<TournamentState>().GetTournamentByID(top);
        QVERIFY(cup && cup->KnockoutRoundFixtures.IsEmpty() && !cup->GroupStageFixtureIds.IsEmpty());
        QCOMPARE(ada.tournaments.GetClubRound(ada.User(), top), Round::GroupStage);

        // An opponent whom the game meets after his fixtures has them all the same.
        const QString rival = next->GetClubOppositionID(ada.User());
        // Dropping the rival makes the next Get build him anew while his fixtures are already in
        // FixtureState, so they have to be tied to the new club as well.
        ada.Get<ClubState>().RemoveClubsByID(rival);
        ada.Wait(ada.clubs.Get(rival));
        QVERIFY(ada.fixtures.GetClubsNextFixtureFromState(rival));

        // Takes the second of the club's next two matches and notes the away side's previous match
        // before any time passes. Once a match has been played, the same call must put a different
        // object there.
        const auto later = ada.Get<FixtureState>().GetNextFixturesFromState(2, ada.User()).at(1);
        ada.Wait(ada.fixtures.GetPreviousMatchData(later->AwayID, later->ID));
        const auto early = later->Match->AwayPreviousMatch.Get();

        // The day after: one match is behind the club, however often one asks.
        ada.server.SetClock(next->DateTimeUTC.Get() + std::chrono::minutes(30));
        ada.server.Change([](World&) {});  // plays all matches before anybody asks
        // Fetches again all fixtures that the state holds, so that the results reach the objects
        // kept in next and later.
        ada.Wait(ada.fixtures.GetBulkFixtures(ada.Get<FixtureState>().GetData().GetFixtureIdsAsArray()));
        ada.Wait(ada.fixtures.GetPreviousMatchData(later->AwayID, later->ID));
        QVERIFY(later->Match->AwayPreviousMatch.Get() != early);
        // Initialising twice must not enter the same result twice: the form still shows one played
        // match, and the rest stay Unplayed.
        for (int i = 0; i < 2; ++i) ada.Wait(ada.world.InitialiseClub(ada.User()));
        QCOMPARE(std::ranges::count_if(competitions.OverallForm.list(),
                                       [](auto result) { return result != GWDConstants::FormResult::Unplayed; }),
                 1);
        const auto last = ada.fixtures.GetClubsPreviousFixtureFromState(ada.User());
        QCOMPARE(last->ID.Get(), next->ID.Get());
        const auto report = ada.Wait(ada.fixtures.GetMatchReportData(last->ID, false));
        QVERIFY(report->HasMatchReports());
        // The player of the match isn't necessarily there when the report's task ends, so the loop
        // runs on until he is.
        WAIT_UNTIL(ada.loop, report->Match->MomPlayer);

        const auto coming = ada.fixtures.GetClubsNextFixtureFromState(ada.User());
        // The previous matches of both sides are loaded, one call for each, before
        // HasPreviousMatchReports is asked.
        ada.Wait(ada.fixtures.GetPreviousMatchData(coming->HomeID, coming->ID));
        ada.Wait(ada.fixtures.GetPreviousMatchData(coming->AwayID, coming->ID));
        QVERIFY(coming->HasPreviousMatchReports());
        const auto& before = *coming->Match->GetOppositionReport(coming->GetClubOppositionID(ada.User()));
        QVERIFY(!before.Squad->Formation.Get().isEmpty() && before.Players.size() > 16);
        // The club may be at home in one match and away in the other, so the side is chosen for
        // each fixture. If it was home last time and is away next, the last HomeTeam is compared
        // with the coming AwayPreviousMatch.
        const auto lineup = [&](const Fixture& fixture, const auto& home, const auto& away) {
            return (fixture.HomeID.Get() == ada.User() ? home : away)->Squad->GetLineUpPlayerIDs();
        };
        QCOMPARE(lineup(*coming, coming->Match->HomePreviousMatch, coming->Match->AwayPreviousMatch),
                 lineup(*last, last->Match->HomeTeam, last->Match->AwayTeam));

        // The same for a club that plays for the champions cup.
        const auto group = ada.Get<LeagueState>().GetData().Leagues[cup->GroupStageLeaguesIds[0]];
        const QString champion = group->LeagueStandings[0]->ClubID;
        ada.Wait(ada.clubs.Get(champion));
        ada.Wait(ada.world.InitialiseClub(champion));
        QVERIFY(ada.Get<ClubState>().GetClubByID(champion)->competitions.IsInChampionsCup());
        QVERIFY(ada.Get<TournamentState>().GetTournamentByID(top));
    }

    // A refusal applies to the next request whose path fits the given text. Two starts fail, at
    // the club and then at its players; the third meets a 404, which isn't a failure but the sign
    // to join the game world.
    void aFailureReachesWhoeverStartsTheGame() {
        const LogRecorder log;
        Season ada;
        ada.server.RefuseNext(500, "out for lunch", "/gameworld/clubs");
        QVERIFY(!FailureOf(ada.loop, ada.world.InitialiseClub(ada.User())).isEmpty());
        // A 500 must end the start before any joining is tried. The recorder is older than the
        // Season, so this also shows that the first start, in the constructor, had no need to
        // join.
        QVERIFY(!log.Has("attempting to join core game world"));
        ada.server.RefuseNext(500, "the players are out as well", "players/hydrated");
        QVERIFY(!FailureOf(ada.loop, ada.world.InitialiseClub(ada.User())).isEmpty());
        ada.server.RefuseNext(404, "who?", "/gameworld/clubs");
        QVERIFY(FailureOf(ada.loop, ada.world.InitialiseClub(ada.User())).isEmpty());
        QVERIFY(log.Has("joined core game world."));
        QVERIFY(!FailureOf(ada.loop, ada.world.InitialiseClub("nobody")).isEmpty());
        // A league without a table is none for the others.
        QVERIFY(!ada.Wait(ada.leagues.GetLeagueStandings(99999)));
        QVERIFY(!FailureOf(ada.loop, ada.leagues.GetClubsLeaguePosition(99999, ada.User())).isEmpty());
    }

    // Qt runs this before the test and then calls the test once for each row. A row holds the
    // number of ties in the cup's single round, the fixture's status, the score, and the round
    // expected for the home and away club; an empty name means that no round applies.
    void howFarAClubHasCome_data() {
        QTest::addColumn<int>("ties");
        QTest::addColumn<int>("status");
        QTest::addColumn<QList<int>>("score");  // home, away, and of a shoot-out
        QTest::addColumn<QString>("home");
        QTest::addColumn<QString>("away");
        // Rounds are named after the clubs left in them, two to a tie: 32 ties are the round of
        // 64, and 4 ties the quarter-final, a name that the winner of a finished tie keeps too.
        QTest::newRow("first round") << 32 << 1 << QList<int>{0, 0} << "64" << "64";
        QTest::newRow("last eight") << 4 << 3 << QList<int>{1, 0} << "quarter-final" << "quarter-final";
        QTest::newRow("no such round") << 3 << 1 << QList<int>{0, 0} << "" << "";
        // With status 2 the 3:0 lead decides nothing and both clubs are in the final. It takes
        // status 3, as in the rows below, to tell winner from runner-up.
        QTest::newRow("before the final") << 1 << 2 << QList<int>{3, 0} << "final" << "final";
        QTest::newRow("after the final") << 1 << 3 << QList<int>{1, 2} << "runner-up" << "winner";
        QTest::newRow("after a shoot-out") << 1 << 3 << QList<int>{1, 1, 4, 3} << "winner" << "runner-up";
        // Level without a shoot-out, neither side has more goals, so neither is the winner.
        QTest::newRow("level") << 1 << 3 << QList<int>{1, 1} << "runner-up" << "runner-up";
    }
    void howFarAClubHasCome() {
        QFETCH(int, ties);
        QFETCH(int, status);
        QFETCH(QList<int>, score);
        QFETCH(QString, home);
        QFETCH(QString, away);
        // Shared by all rows, so fixture 7 is populated again for each of them, and a row's cup
        // must take the place of the cup before it.
        static Career ada;  // nothing is asked of its server
        auto fixture = FromServer(7, status, 2);
        fixture.Penalties = score.size() > 2;
        fixture.HomeTeamScore = score[0], fixture.AwayTeamScore = score[1];
        // Rows without a shoot-out have two numbers; value() then gives 0 where an index would run
        // past the end of the list.
        fixture.HomeTeamPenalties = score.value(2), fixture.AwayTeamPenalties = score.value(3);
        fixture.HomeTeam = {1, "home"}, fixture.AwayTeam = {2, "away"};
        ada.Get<FixtureDataMapper>().Populate(fixture);
        const auto cup = std::make_shared<Tournament>();
        const auto round = std::make_shared<KnockoutRound>();
        for (int tie = 0; tie < ties; ++tie) round->Fixtures.Add(std::make_shared<FixtureRound>());
        // The other ties keep their default fixture ID, so the search for the club's match has to
        // pass over ties without a known fixture.
        round->Fixtures[0]->FixtureID = 7;
        cup->KnockoutRoundFixtures.Add(round);
        ada.Get<TournamentState>().AddTournament(cup);
        // The cup was never given an ID, so it is looked up with 0.
        const auto reached = [&](const char* club) {
            return ada.Get<ITournamentRepository>().GetClubCurrentRoundLocalizationString(club, 0);
        };
        const auto key = [](const QString& name) {
            return name.isEmpty() ? "competitions-not-applicable" : "competitions-round-" + name;
        };
        QCOMPARE(reached("home"), key(home));
        QCOMPARE(reached("away"), key(away));
        // A club found in none of the ties gets the round of 64, however many ties the row has.
        QCOMPARE(reached("nobody"), "competitions-round-64");
    }

    void aPostponedMatchComesNext() {
        Career ada;
        const auto club = ada.Get<ClubState>().GetClubByID("ours", true);
        auto& fixtures = ada.Get<IFixtureRepository>();
        // The time grows with the id, so the ids 1 to 5 are also the order in which the matches
        // are due.
        const auto play = [&](int id, int status, int type = 1) {
            auto fixture = FromServer(id, status, type);
            fixture.HomeTeam = {1, "ours"};
            fixture.DateTime = FromUnixSeconds(id * 1000);
            return ada.Get<FixtureDataMapper>().Populate(fixture);
        };
        const auto first = play(1, 3), postponed = play(2, 1), later = play(3, 3);
        play(4, 3, 2);
        QCOMPARE(fixtures.GetClubsNextFixtureFromState("ours"), postponed);
        // Fixtures 3 and 4 are finished too, but the previous match is the one before the
        // postponed fixture 2, hence fixture 1. Asked for the cup alone, the search finds 4.
        QCOMPARE(fixtures.GetClubsPreviousFixtureFromState("ours"), first);
        QCOMPARE(fixtures.GetClubsPreviousFixtureInCompFromState("ours", CompetitionType::Cup)->ID.Get(), 4);
        // Populating a known id updates the object that is there, so pointers held elsewhere see
        // the new status. With 2 finished, no league match is left to come.
        QCOMPARE(play(2, 3), postponed);
        QVERIFY(!fixtures.GetClubsNextFixtureInCompFromState("ours", CompetitionType::League));
        QCOMPARE(fixtures.GetPreviousFixtureInComp(CompetitionType::League), later);
        const LogRecorder log;
        // Status and competition are both unknown here. The status falls back to Scheduled, and
        // the log gets two entries.
        QCOMPARE(play(5, 9, 9)->FixtureStatus.Get(), FixtureStatus::Scheduled);
        QCOMPARE(log.Count("Default"), 2);
        // The club now lists a fixture that the state doesn't hold. The search must log it and go
        // on to fixture 5 rather than stop or return null.
        club->AddFixture(77, noMoment);
        QCOMPARE(fixtures.GetClubsNextFixtureFromState("ours")->ID.Get(), 5);
        QVERIFY(log.Has("GetClubsNextFixtureFromState() - Fixture ID 77 not found. "));
    }

    // Case doesn't matter, a dash is a match not yet played, and a letter without a meaning is
    // dropped: five characters give four results.
    void formReadsLetterByLetter() {
        using enum GWDConstants::FormResult;
        QCOMPARE(ConvertStringToFormCollection("W-dlx").list(), (std::vector{Win, Unplayed, Draw, Loss}));
    }
};
TEST_CLASS(SeasonRepositoriesTest);
#include "SeasonRepositoriesTest.moc"
