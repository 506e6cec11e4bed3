/*
 * Checks the states that keep a player's progress: the season pass, event leaderboards, sponsors
 * and streaks. The slots start from a fresh state, fill it where needed and ask it for things that
 * are there and things that aren't. What is missing comes back as null, zero or -1, in some cases
 * with a line in the log. Where that line matters, the recorder is made before the state, so that
 * it hears everything.
 */
#include "progress/EventLeaderboardsState.h"
#include "progress/SeasonPassState.h"
#include "progress/SponsorState.h"
#include "progress/StreakState.h"
#include "testing.h"

namespace {

// The sums count from the start of the pass, not from the level before, so the same xp goes into
// each level.
std::shared_ptr<SeasonPass> Pass(const char* id, std::initializer_list<int> sums, int xp) {
    const auto pass = std::make_shared<SeasonPass>();
    pass->Id = QString(id);
    for (const int sum : sums) {
        const auto level = std::make_shared<SeasonPassLevel>();
        level->MaxProgressCount = sum;
        level->CurrentProgressCount = xp;
        pass->Levels.Add(level);
    }
    return pass;
}

}  // namespace

class ProgressTest : public QObject {
    Q_OBJECT

private slots:
    void theLevelsAroundThePlayer_data() {
        QTest::addColumn<int>("level");
        QTest::addColumn<int>("previous");
        QTest::addColumn<int>("next");
        QTest::newRow("none yet") << 0 << 0 << 100;
        // With two levels reached, the sums 100, 250 and 450 put the player between the second and
        // the third. Levels outside 0 to 3 are held to the nearest end, where previous and next
        // may be the same.
        QTest::newRow("second") << 2 << 250 << 450;
        QTest::newRow("all reached") << 3 << 450 << 450;
        QTest::newRow("beyond") << 7 << 450 << 450;
        QTest::newRow("below") << -5 << 0 << 100;
    }
    void theLevelsAroundThePlayer() {
        QFETCH(int, level);
        SeasonPassState state;
        state.Add(Pass("bp_single", {100, 250, 450}, 260));
        state.SetSeasonPassLevel(level);
        QTEST(state.GetPreviousLevelXp(), "previous");
        QTEST(state.GetNextLevelXp(), "next");
        // The xp is that of the pass and doesn't follow the level that was set.
        QCOMPARE(state.GetCurrentXp(), 260);
    }
    void onlyTheSinglePassHasRewardsToClaim() {
        const LogRecorder log;
        SeasonPassState state;
        QCOMPARE(state.GetNextLevelXp(), -1);
        QVERIFY(log.Has("<color=lime>Season Pass is null!</color>"));
        const auto other = Pass("other", {10}, 5), single = Pass("bp_single", {100, 250}, 260);
        // Adding a pass again changes nothing: three calls leave two passes.
        for (const auto& pass : {other, other, single}) state.Add(pass);
        QCOMPARE(state.GetData().seasonPasses.Count(), 2);
        // These are the sums of the pass added first, although bp_single is there as well.
        QCOMPARE(state.GetLevelXps(), std::vector{10});
        for (const auto& pass : {other, single})
            for (const auto& level : pass->Levels) level->Completed = true;
        QCOMPARE(state.GetUnclaimedItemsCountForFree(), 0);  // they pay nothing
        for (const auto& level : single->Levels) level->Reward.Add(std::make_shared<ObjectiveReward>());
        // One completed level is now free and one premium, so each count is 1 until the premium
        // one is claimed.
        single->Levels[1]->IsPremium = true;
        QCOMPARE(state.GetUnclaimedItemsCountForFree(), 1);
        QCOMPARE(state.GetUnclaimedItemsCountForPremium(), 1);
        single->Levels[1]->Claimed = true;
        QCOMPARE(state.GetUnclaimedItemsCountForPremium(), 0);
    }
    void aBoardIsThereWhenItIsAskedFor() {
        EventLeaderboardsState state;
        // Asking for an unknown board creates and keeps it, so the second call has to return the
        // same object.
        const auto board = state.GetLeaderboardById("leaderboard_1");
        QCOMPARE(state.GetLeaderboardById("leaderboard_1"), board);
        // Rank 0 means that the user has no score on the board.
        QCOMPARE(state.GetRankById("leaderboard_1", "me"), 0);
        EventLeaderboardScore score;
        score.id = "me";
        score.rank = 3;
        board->scores.Add(score);
        QCOMPARE(EventLeaderboardsState::GetRank(*board, "me"), 3);

        const auto tier = [](int min, int max, qint64 cash) {
            EventLeaderboardRewardTier made;
            made.rankMin = min;
            made.rankMax = max;
            made.availableRewards.Guaranteed.Currencies = {{"cash", cash}};
            return made;
        };
        // Rank 3 fits both groups, and the one added first wins: 50 from z, not 1 from a, although
        // a sorts before z. Rank 4 fits only the tier from 1 to 10.
        board->rewardTiers.Add("z", {{tier(1, 1, 100), tier(2, 3, 50)}});
        board->rewardTiers.Add("a", {{tier(1, 10, 1)}});
        const auto paid = [&](int rank) {
            const auto rewards = state.GetRewardsForRank("leaderboard_1", rank);
            return rewards ? rewards->Guaranteed.Currencies.at("cash") : -1;
        };
        QCOMPARE(paid(3), 50);
        QCOMPARE(paid(4), 1);
        QCOMPARE(paid(11), -1);
        QCOMPARE(paid(0), -1);
    }
    void sponsorsOutliveALaunch() {
        const LogRecorder log;
        SponsorState state;
        QVERIFY(!state.resetOnGameLaunch);
        QCOMPARE(state.GetSponsorByID(1)->InitialPayout.Count(), 1);
        QVERIFY(state.GetData().LevelsToGetSponsor[0] <= 1);  // a new club can sign one
        QVERIFY(!state.GetSponsorByID(99));
        QVERIFY(log.Has("<color=lime>Could not find sponsor with ID 99 in SponsorState</color>"));
    }
    void streaksAreFoundByType() {
        StreakState state;
        QVERIFY(!state.GetStreakByType(StreakType::DailyLogin));
        const auto streak = std::make_shared<Streak>();
        // A null streak is dropped, which leaves a count of one after two calls.
        state.GetData().AddStreak(nullptr);
        state.GetData().AddStreak(streak);
        QCOMPARE(state.GetData().Streaks.Count(), 1);
        // The type of this streak was left as it was made, so DailyLogin is what a new streak
        // starts with.
        QCOMPARE(state.GetStreakByType(StreakType::DailyLogin), streak);
    }
};
TEST_CLASS(ProgressTest);
#include "ProgressTest.moc"
