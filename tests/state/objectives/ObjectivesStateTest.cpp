/*
 * Checks the counters, progress and samples of objectives. Objectives with optional parts are
 * added to the state, moved on or claimed by id, and the tests read the counters per type and the
 * totals. A counter of unclaimed rewards does not follow a claim until it is recounted. The
 * generator is run with a seeded random source and a fixed clock to check that its samples agree
 * with themselves.
 */
#include "objectives/ObjectivesState.h"

#include "objectives/ObjectivesDataGenerator.h"
#include "testing.h"

namespace {

// Completed follows from the numbers: 2 of 2 is finished, 1 of 2 is not.
std::shared_ptr<SubObjective> Part(const char* id, int progress, int maximum) {
    const auto part = std::make_shared<SubObjective>();
    part->ID = QString(id);
    part->CurrentProgressCount = progress;
    part->MaxProgressCount = maximum;
    part->Completed = progress == maximum;
    return part;
}
// Completed comes from the objective's own progress and takes no notice of the parts, so a
// finished objective can hold an unfinished part, as "done" does below.
std::shared_ptr<Objective> Make(const char* id, ObjectiveType type, int progress, int maximum,
                                std::vector<std::shared_ptr<SubObjective>> parts = {}) {
    const auto objective = std::make_shared<Objective>();
    objective->ID = QString(id);
    objective->ObjectiveType = type;
    objective->CurrentProgressCount = progress;
    objective->MaxProgressCount = maximum;
    objective->Completed = progress == maximum;
    objective->SubObjectives.AddRange(parts);
    return objective;
}

}  // namespace

class ObjectivesStateTest : public QObject {
    Q_OBJECT

private slots:
    void countsWhatRemainsAndWhatWaits() {
        ObjectivesState state;
        int daily = -1;
        const auto watching =
            state.GetData().UnclaimedCount[ObjectiveType::Daily]->Subscribe([&](int n) { daily = n; });
        state.GetData().AddObjectives({
            Make("whole", ObjectiveType::Daily, 1, 1),
            Make("parts", ObjectiveType::Daily, 1, 3, {Part("a", 2, 2), Part("b", 0, 2), Part("c", 1, 2)}),
            Make("honour", ObjectiveType::Achievement, 0, 1),
            Make("pass", ObjectiveType::SeasonPassFree, 0, 1),
            Make("done", ObjectiveType::Once, 1, 1, {Part("d", 0, 1)}),
        });
        // "whole" is finished, and "parts" has one finished part, a, which makes two daily rewards
        // waiting.
        QCOMPARE(daily, 2);
        QCOMPARE(state.GetTotalUnclaimedCount(), 2);
        // The finished Once objective is missing from the total of 2 above, but it brings the
        // number of rewards to 3.
        QCOMPARE(state.CountRewards(), 3);
        QCOMPARE(state.GetTotalIncompleteCount(), 2);
        QCOMPARE(state.GetData().IncompleteCount[ObjectiveType::Achievement]->Get(), 1);
        // The season pass objective is unfinished too, yet its type is not counted.
        QCOMPARE(state.GetData().IncompleteCount[ObjectiveType::SeasonPassFree]->Get(), 0);

        state.ClaimObjective("whole");
        state.ClaimSubObjective("parts", "a");
        QCOMPARE(daily, 2);
        // Both claims left the counter at 2. This call counts again and finds nothing waiting.
        state.GetData().SetUnclaimedCount(ObjectiveType::Daily);
        QCOMPARE(daily, 0);

        state.UpdateObjective("honour");
        state.ResetData();
        QCOMPARE(state.GetTotalIncompleteCount(), 0);
        // The subscription dates from before the reset, so it hears this 1 only if ResetData kept
        // the counter object.
        state.GetData().AddObjective(Make("next", ObjectiveType::Daily, 1, 1));
        QCOMPARE(daily, 1);
    }
    void aFinishedPartMovesTheWholeOnButNotBeyondItsEnd() {
        const LogRecorder log;
        ObjectivesState state;
        const auto objective = Make("o", ObjectiveType::Weekly, 0, 2, {Part("a", 1, 2)});
        state.GetData().AddObjective(objective);
        // One step takes the part from 1 to 2 of 2. That finishes it and moves the objective from
        // 0 to 1 of 2, hence the 0.5 below.
        state.UpdateSubObjective("o", "a");
        QCOMPARE(objective->CurrentProgressCount.Get(), 1);
        QCOMPARE(objective->GetProgressFloat(), 0.5f);
        state.UpdateSubObjective("o", "a");
        // If all three calls counted, the objective would stand at 3; it stops at its maximum of
        // 2.
        state.UpdateSubObjective("o", "a");
        QCOMPARE(objective->CurrentProgressCount.Get(), 2);
        QVERIFY(objective->Completed);
        // Going on at the end is not an error, whereas the unknown ids that follow are logged.
        QCOMPARE(log.Count(LogLevel::Error), 0);
        state.UpdateSubObjective("o", "x");
        state.UpdateObjective("x");
        state.ClaimObjective("x");
        QVERIFY(log.Has("Sub Objective not found, Objective ID: o SubID: x") && log.Has("Objective not found ID: x") &&
                log.Has("No Objective with ID: x"));
    }
    void withoutATargetABarIsEmptyOrFull() {
        // With no target there is nothing to divide by, so Completed alone decides between 0 and
        // 1.
        Objective objective;
        QCOMPARE(objective.GetProgressFloat(), 0.f);
        objective.Completed = true;
        QCOMPARE(objective.GetProgressFloat(), 1.f);
    }
    void samplesAreConsistent() {
        // The fixed seed gives the same fifty samples on every run.
        RandomSource random(7);
        const SetClock clock(FromUnixSeconds(0));
        ObjectivesDataGenerator generator(random, clock);
        for (int i = 0; i < 50; ++i) {
            const auto objective = generator.CreateNewObjective(ObjectiveType::Weekly, 3);
            QCOMPARE(Moment(objective->EndDate), clock.now + std::chrono::days(7));
            int done = 0;
            for (const auto& part : objective->SubObjectives) {
                QVERIFY(part->MaxProgressCount >= 1 && part->CurrentProgressCount <= part->MaxProgressCount);
                // A bool adds 0 or 1, so this counts the finished parts, which must equal the
                // objective's own progress.
                done += part->Completed;
            }
            QCOMPARE(objective->CurrentProgressCount.Get(), done);
        }
    }
};
TEST_CLASS(ObjectivesStateTest);
#include "ObjectivesStateTest.moc"
