/*
 * Sets a binding over club, facility, player or fixture state, checks the first answer, then
 * changes that state and expects the new answer without binding again. The first check shows that
 * the later value comes from the change and was not there from the start. The clock stands still,
 * so the contract answer does not depend on the day of the run.
 */
#include "clubs/ClubState.h"
#include "facilities/FacilitiesState.h"
#include "fixtures/Fixture.h"
#include "fixtures/Match.h"
#include "players/Player.h"
#include "testing.h"

// A text is bound and never refreshed, so everything that it reads has to tell of its changes.
class BindingsTest : public QObject {
    Q_OBJECT

    SetClock clock{FromUnixSeconds(1'800'000'000)};
    LogRecorder log;

private slots:
    void theyFollowAFacilityThatArrives() {
        FacilitiesState state;
        Reactive<int> level;
        // No stadium exists when this first runs, so the binding has to depend on the list of
        // facilities and not only on the level of one that it found.
        level.setBinding([&] { return state.GetFacilityLevel(GWDConstants::FacilityType::Stadium); });
        QCOMPARE(level.value(), 0);
        const auto stadium = std::make_shared<Facility>();
        stadium->FacilityType = GWDConstants::FacilityType::Stadium;
        stadium->Level = 4;
        state.AddFacility(stadium);
        QCOMPARE(level.value(), 4);
    }
    void theyFollowAnInstruction() {
        ClubState clubs(clock);
        clubs.GetClubByID("club", true);
        clubs.SetSquad(std::make_shared<Squad>(), "club");
        Reactive<QString> tempo;
        tempo.setBinding([&] { return clubs.GetInstruction("club", TacticsInstructionType::tempo); });
        QCOMPARE(tempo.value(), "");
        clubs.SetInstruction("club", TacticsInstructionType::tempo, "fast");
        QCOMPARE(tempo.value(), "fast");
    }
    void theyFollowAContract() {
        Player player;
        Reactive<bool> isFree;
        isFree.setBinding([&] { return player.IsOutOfContract(clock.Now()); });
        QVERIFY(isFree.value());
        // A default-made contract is enough to turn the answer at this clock's time.
        player.Contract.emplace();
        QVERIFY(!isFree.value());
    }
    void theyFollowWhatIsLoadedOfAMatch() {
        Fixture fixture;
        Reactive<bool> hasFinances, hasReports;
        hasFinances.setBinding([&] { return fixture.HasMatchFinances(); });
        hasReports.setBinding([&] { return fixture.HasPreviousMatchReports(); });
        QVERIFY(!hasFinances.value() && !hasReports.value());
        fixture.MatchFinances = std::make_shared<MatchFinances>();
        QVERIFY(hasFinances.value());
        fixture.Match = std::make_shared<Match>();
        // The binding first ran while Match was null, so it has to follow the new pointer and then
        // the sides added inside it.
        for (const bool home : {true, false}) fixture.Match->AddPreviousMatchData(std::make_shared<MatchTeam>(), home);
        QVERIFY(hasReports.value());
    }
};
TEST_CLASS(BindingsTest);
#include "BindingsTest.moc"
