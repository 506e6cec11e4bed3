/*
 * Checks the training state: looking up drills, replacing the team's report, and costs worked out
 * from multipliers. Drills come either from a set handed in or from the state's own generator.
 * Reports come from a generator given a seeded random source and a clock that stands still, so a
 * run can be repeated exactly.
 */
#include "players/PlayerStatus.h"
#include "testing.h"
#include "training/TrainingDrillsState.h"
#include "training/TrainingGenerator.h"

class TrainingTest : public QObject {
    Q_OBJECT

private slots:
    void findsDrillsInTheOrderOfTheSet() {
        TrainingDrillsState state;
        QVERIFY(!state.GetDrillByType(TrainingDrillType::Gym));
        QVERIFY(state.GetTrainingDrillsByType(TrainingType::Physical).empty());
        const auto set = std::make_shared<TrainingDrills>();
        // Both drills fit the same search, and z goes in first: the lookup by type has to follow
        // the order of adding, not of the ids.
        for (const char* id : {"z", "a"}) {
            const auto drill = std::make_shared<TrainingDrill>();
            drill->DrillType = TrainingDrillType::Gym;
            drill->Category = TrainingType::Physical;
            set->Drills.Add(id, drill);
        }
        int told = 0;
        const auto watching = state.GetData().TrainingDrills.Subscribe([&](auto&) { ++told; });
        state.SetDrills(set);
        state.SetDrills(set);
        QCOMPARE(told, 2);
        QCOMPARE(state.GetDrillByType(TrainingDrillType::Gym), set->Drills["z"]);
        QCOMPARE(state.GetTrainingDrillsByType(TrainingType::Physical).size(), 2u);
        state.ResetData();
        // The reset tells observers once more, so they learn that the set has gone.
        QCOMPARE(told, 3);
        QVERIFY(!state.GetTrainingDrills());
        state.GenerateDrills();
        QCOMPARE(state.GetData().Drills.Count(), 32);
        QVERIFY(state.GetDrillByType(TrainingDrillType::VideoAnalysis));
    }
    void aReportReplacesTheOneBefore() {
        const LogRecorder log;
        RandomSource random(3);
        const SetClock clock(FromUnixSeconds(0));
        TrainingState state;
        QCOMPARE(state.GetData().TrainingData.TotalIndividualTrainingSlots.Get(), 0);
        std::vector<int> ids(200);
        // The ids run from 1 to 200, so the last report shows that their order is kept.
        std::iota(ids.begin(), ids.end(), 1);
        state.SetTeamReport(TrainingGenerator(random, clock).GenerateReport(ids, Log));
        const auto report = state.GetTeamReport();
        QCOMPARE(report.size(), 200u);
        QCOMPARE(report.back()->PlayerID.Get(), 200);
        const int injured = state.GetTeamReportInjuryCount();
        // The limits are wide, so that the test doesn't hang on the exact number of injuries; the
        // log must name as many as the state counts.
        QVERIFY(injured > 0 && injured < 100);
        QCOMPARE(log.Count("Injured:MinorCut"), injured);
        report[0]->InjuryStatus = std::make_shared<Injury>();  // long over
        // The new list takes the place of the 200 reports. Its one injury has run out, and the
        // count goes by injuries still running, not by whether one is attached.
        state.SetTeamReport({report[0]});
        QCOMPARE(state.GetTeamReportInjuryCount(), 0);
        state.CloseDrills(86400);
        state.ResetData();
        QVERIFY(state.GetTeamReport().empty());
        QVERIFY(!state.GetData().TrainingData.HasTrainedIndividual);  // the next club may train
    }
    void costsFollowTheRest() {
        TrainingState state;
        state.GetData().TeamTrainingFitnessCostMultiplier = state.GetData().TeamTrainingInjuryChanceMultiplier = 10;
        // Both results fit 10 × x - 2, so the cost can fall below zero. The injury chance runs the
        // other way, from 10 down to 0.
        QCOMPARE(state.GetTeamFitnessCost(0), -2.);
        QCOMPARE(state.GetTeamFitnessCost(1), 8.);
        QCOMPARE(state.GetTeamInjuryChance(0), 10.);
        QCOMPARE(state.GetTeamInjuryChance(1), 0.);
    }
};
TEST_CLASS(TrainingTest);
#include "TrainingTest.moc"
