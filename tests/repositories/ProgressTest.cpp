/*
 * Follows what a player earns from the server through the repositories into the game's own copies:
 * ObjectivesState, SeasonPassState, StreakState, EventLeaderboardsState and the balance read by
 * Cash. Objectives and streaks have to be loaded with Refresh or PopulateStreak before progress
 * can be made, and progress comes before a claim. Amounts are compared with the balance from
 * before, so a reward paid twice or not at all shows up. Where days pass, the clock is moved and
 * the player signs in again, because the old session has run out.
 */
#include "Career.h"
#include "economy/IEconomyRepository.h"
#include "messages/ClubMessages.h"
#include "messages/MoneyMessages.h"
#include "messages/TickMessages.h"
#include "objectives/IObjectivesRepository.h"
#include "objectives/ObjectivesState.h"
#include "progress/EventLeaderboardsState.h"
#include "progress/IEventLeaderboardsRepository.h"
#include "progress/ISeasonPassRepository.h"
#include "progress/IStreaksRepository.h"
#include "progress/SeasonPassState.h"
#include "progress/StreakState.h"
#include "user/IUserRepository.h"
#include "world/World.h"

using Shown = IStreaksRepository::DailyLoginShowState;

// What a player earns by playing, from a real game server.
class ProgressTest : public QObject {
    Q_OBJECT

    std::unique_ptr<Career> ada;

    int Cash() const { return ada->users.GetCurrencyAmount(GWDConstants::CurrencyType::cash); }

private slots:
    void init() {
        ada = std::make_unique<Career>();
        // Resolved for its side effect. It has to exist before the refresh, or the wallet that
        // comes in wouldn't be copied and Cash would have nothing to go by.
        ada->Get<IUserRepository>();  // copies the wallet
        ada->Wait(ada->Get<IEconomySystem>().RefreshWallet());
    }
    void cleanup() { ada.reset(); }

    void anObjectiveCompletesAndPays() {
        auto& objectives = ada->Get<IObjectivesRepository>();
        const auto& state = ada->Get<ObjectivesState>();
        QStringList completed;
        int rewards = 0;
        const auto hearing = ada->Get<Broker<ObjectiveCompletedEvent>>().Subscribe(
            [&](const auto& event) { completed << event.Title << event.Message; });
        const auto seeing = ada->Get<Broker<RewardsClaimedEvent>>().Subscribe([&](const auto&) { ++rewards; });
        ada->Wait(objectives.Refresh());
        const auto starting = state.GetObjectiveByID("complete_starting_objectives");
        const auto formation = starting->GetSubObjectiveByID("change_formation");
        QCOMPARE(starting->MaxProgressCount.Get(), 8);
        QCOMPARE(FailureOf(ada->loop, objectives.ClaimSubObjective(starting->ID, formation->ID)), "Reward is null");

        // On a slow line the second change is made before the first is answered.
        const auto change = [&] { return objectives.UpdateSubObjective(starting->ID, formation->ID); };
        // Two changes at once, a third afterwards and a part that doesn't exist must add up to one
        // completion: one event, progress 1 of 8 and one unclaimed reward.
        ada->Wait(All(change(), change()));
        ada->Wait(change());
        ada->Wait(objectives.UpdateSubObjective(starting->ID, "tie_the_laces"));
        QCOMPARE(completed, QStringList({"Objective completed", "A shape of your own"}));
        QCOMPARE(starting->CurrentProgressCount.Get(), 1);
        QCOMPARE(state.GetData().UnclaimedCount[ObjectiveType::Once]->Get(), 1);

        const int cash = Cash();
        ada->Wait(objectives.ClaimSubObjective(starting->ID, formation->ID));
        QCOMPARE(Cash(), cash + 50'000);
        QCOMPARE(rewards, 1);
        QVERIFY(formation->Claimed);
        QCOMPARE(state.GetData().UnclaimedCount[ObjectiveType::Once]->Get(), 0);

        // One statistic moves on whatever counts it.
        objectives.UpdateAchievementWithStat("liveMatchesJoined", 1);
        const auto count = [&](const char* id, const char* part) {
            const auto objective = state.GetObjectiveByID(id);
            return part ? objective->GetSubObjectiveByID(part)->CurrentProgressCount.Get()
                        : objective->CurrentProgressCount.Get();
        };
        WAIT_UNTIL(ada->loop, count("ever_present", nullptr) == 1 &&
                                  count("daily_objectives", "daily_live_match") == 1 &&
                                  count("weekly_objectives", "weekly_live_matches") == 1);
    }

    // Also while the game stays open.
    void aDaysTaskIsToldEachDay() {
        auto& objectives = ada->Get<IObjectivesRepository>();
        int told = 0;
        const auto hearing = ada->Get<Broker<ObjectiveCompletedEvent>>().Subscribe([&](const auto&) { ++told; });
        ada->Wait(objectives.Refresh());
        for (int day = 0; day < 2; ++day) {
            // Adds 0 days in the first round and 1 in the second, so the second round falls on the
            // next day without another Refresh.
            ada->server.SetClock(ada->Get<Clock>().Now() + std::chrono::days(day));
            ada->game.SignIn();  // the last session is long over
            for (int time = 0; time < 2; ++time)
                ada->Wait(objectives.UpdateSubObjective("daily_objectives", "daily_team_training"));
            QCOMPARE(told, day + 1);
        }
    }

    void experienceClimbsTheSeasonPass() {
        ada->Wait(ada->Get<IObjectivesRepository>().Refresh());
        const auto& state = ada->Get<SeasonPassState>();
        const auto& pass = state.GetData();
        QCOMPARE(pass.seasonPasses[0]->Levels.Count(), 20);
        QCOMPARE(pass.nextLevelXp.Get(), 120);
        auto& repository = ada->Get<ISeasonPassRepository>();
        const auto stands = [&] {
            return QList<int>{pass.currentXp, pass.level, pass.previousLevelXp, pass.nextLevelXp};
        };
        // One point below the first threshold. The message on the stream then adds its quantity,
        // 119 + 1 = 120, and reaching the threshold exactly is enough for level 1.
        repository.SetUserXp(119);
        QCOMPARE(stands(), (QList<int>{119, 0, 0, 120}));
        ada->Get<Broker<StreamEvent>>().Publish({50, R"({"opCode":1,"payload":{"quantity":1}})", ""});
        QCOMPARE(stands(), (QList<int>{120, 1, 120, 260}));
        QCOMPARE(state.GetUnclaimedItemsCountForFree(), 1);
        // An objective that moves doesn't take it back.
        ada->Wait(
            ada->Get<IObjectivesRepository>().UpdateSubObjective("complete_starting_objectives", "change_formation"));
        QCOMPARE(stands(), (QList<int>{120, 1, 120, 260}));
        QCOMPARE(state.GetUnclaimedItemsCountForFree(), 1);
        ada->Get<Broker<StreamEvent>>().Publish({50, R"({"id":"an auction"})", ""});
        repository.Debug_AddXpToUser(1'000'000);
        // mid(1) leaves out the points themselves. On the last level, 20, there is no next
        // threshold, so both ends show 6200.
        QCOMPARE(stands().mid(1), (QList<int>{20, 6200, 6200}));
        QCOMPARE(state.GetUnclaimedItemsCountForFree(), 16);
        // 1,000,120 - 2,000,000 would be negative; points stop at 0, and level and unclaimed items
        // fall back with them.
        repository.Debug_AddXpToUser(-2'000'000);
        QCOMPARE(stands(), (QList<int>{0, 0, 0, 120}));
        QCOMPARE(state.GetUnclaimedItemsCountForFree(), 0);
    }

    // The server has paid, but the game waits for the answer in vain.
    void aLostAnswerPaysOnce() {
        const auto lose = [this](const char* call) { ada->server.DelayNext(std::chrono::seconds(60), call); };
        auto& objectives = ada->Get<IObjectivesRepository>();
        ada->Wait(objectives.Refresh());
        ada->Wait(objectives.UpdateSubObjective("complete_starting_objectives", "change_formation"));
        const int cash = Cash();
        lose("achievements/claim");
        ada->Wait(objectives.ClaimSubObjective("complete_starting_objectives", "change_formation"));
        // The claim can end before the balance is in, so this waits. The sum must be exactly one
        // reward, as a repeated request that paid again would give 100,000.
        WAIT_UNTIL(ada->loop, Cash() == cash + 50'000);

        auto& streaks = ada->Get<IStreaksRepository>();
        ada->Wait(streaks.PopulateStreak("daily_login"));
        ada->Wait(streaks.CalculateProgress("daily_login"));
        lose("streaks/claim");
        ada->Wait(streaks.ClaimStreak("daily_login"));
        QCOMPARE(Cash(), cash + 100'000);
    }

    // Whatever the game can't fetch afterwards.
    void whatIsPaidShowsInTheBalance() {
        const int cash = Cash();
        // The purchase itself goes through; what fails is a request for the store, which must not
        // keep the 250,000 from showing.
        ada->server.RefuseNext(500, "closed", "economy/store");
        ada->Wait(ada->Get<IEconomyRepository>().BuyProduct("pack_cash_250000", ""));
        QCOMPARE(Cash(), cash + 250'000);

        auto& streaks = ada->Get<IStreaksRepository>();
        ada->Wait(streaks.PopulateStreak("daily_login"));
        ada->Wait(streaks.CalculateProgress("daily_login"));
        ada->server.RefuseNext(500, "closed", "streaks/list");
        ada->Wait(streaks.ClaimStreak("daily_login"));
        QCOMPARE(Cash(), cash + 300'000);
    }

    // The game may stay open over midnight.
    void aNewDayBringsItsTasks() {
        auto& objectives = ada->Get<IObjectivesRepository>();
        ada->Wait(objectives.Refresh());
        ada->Wait(objectives.UpdateSubObjective("daily_objectives", "daily_team_training"));
        const auto daily = ada->Get<ObjectivesState>().GetObjectiveByID("daily_objectives");
        QCOMPARE(daily->CountUnclaimed(), 1);
        const int cash = Cash();
        ada->server.SetClock(daily->EndDate);
        ada->game.SignIn();  // the last session is long over
        // The game's own copy of the end date is set to its present time, so that the tick finds
        // the day over.
        daily->EndDate.DateTime = ada->Get<Clock>().Now();
        ada->Get<Broker<TickMinuteEvent>>().Publish({});
        // Nobody claims here: the reward left over from the old day, 30,000, is paid out as the
        // day turns.
        WAIT_UNTIL(ada->loop, daily->CountUnclaimed() == 0 && Cash() == cash + 30'000);
    }

    void aDayCountsByThePlayersCalendar_data() {
        QTest::addColumn<QByteArray>("zone");
        QTest::newRow("west") << QByteArray("America/Los_Angeles");
        QTest::newRow("at home") << QByteArray("UTC");
        QTest::newRow("east") << QByteArray("Asia/Tokyo");
    }
    void aDayCountsByThePlayersCalendar() {
        QFETCH(QByteArray, zone);
        const auto moveTo = [](const QByteArray& to) { qputenv("TZ", to), tzset(); };
        // The old zone is captured before the next line changes it. The guard puts it back on any
        // way out, as a failing QCOMPARE returns from the middle of the test.
        const auto home = qScopeGuard([=, from = qgetenv("TZ")] { moveTo(from); });
        moveTo(zone);
        auto& streaks = ada->Get<IStreaksRepository>();
        ada->Wait(streaks.PopulateStreak("daily_login"));
        const auto login = ada->Get<StreakState>().GetStreakByType(StreakType::DailyLogin);
        // No clock change falls into the days after it in these zones, so 49 hours later is one
        // o'clock, two days on.
        const auto midnight = QDateTime(QDate(2027, 3, 10), QTime(), QTimeZone(zone));
        // Plays at so many minutes after that midnight.
        const auto play = [&](int minutes) {
            const Moment now = FromUnixSeconds(midnight.addSecs(minutes * 60).toSecsSinceEpoch());
            ada->server.SetClock(now);
            ada->game.SignIn();  // the last session is long over
            return ada->Wait(streaks.CalculateProgress("daily_login", now));
        };
        // The first visit at ten to midnight opens the streak. Nine minutes later is the same day,
        // so there is nothing to show again, though the reward can still be claimed.
        QCOMPARE(play(-10), Shown::Show);
        QCOMPARE(play(-1), Shown::Skip);
        QVERIFY(login->CanClaim);
        const int cash = Cash();
        ada->Wait(streaks.ClaimStreak("daily_login"));
        QCOMPARE(Cash(), cash + 50'000);
        QVERIFY(login->Rewards[0]->Claimed && !login->CanClaim);

        // Just eleven minutes after the first visit, but past midnight in the player's zone, so it
        // counts as day two.
        QCOMPARE(play(1), Shown::Show);
        QCOMPARE(login->CurrentCount.Get(), 2);
        QVERIFY(login->CanClaim);
        QCOMPARE(play(23 * 60), Shown::Skip);
        QCOMPARE(play(49 * 60), Shown::Show);  // a day was missed
        QCOMPARE(login->CurrentCount.Get(), 1);
        // Shortens the world's day to ten minutes. The next visit is ten minutes later on the same
        // calendar day and yet counts as a new one.
        ada->game.clock.day = std::chrono::minutes(10);
        QCOMPARE(play(49 * 60 + 10), Shown::Show);  // the world's own day has passed
    }

    void anEventRanksItsPlayers() {
        auto& boards = ada->Get<IEventLeaderboardsRepository>();
        const auto board = ada->Wait(boards.GetLeaderboardByID("leaderboard_1"));
        ada->server.SetFeature("DebugTabsEnabled", true);
        QVERIFY(!ada->Wait(boards.SubmitLeaderboardScore("leaderboard_1", 3, 0)));  // who hasn't joined doesn't score
        // Rerolling puts the player on the board, after which the same score is accepted. It
        // returns the board fetched before, so later changes can be read through board.
        QCOMPARE(ada->Wait(boards.RerollLeaderboard("leaderboard_1")), board);
        QVERIFY(ada->Wait(boards.SubmitLeaderboardScore("leaderboard_1", 3, 0)));
        ada->Wait(boards.Debug_FillLeaderboard("leaderboard_1"));
        ada->Wait(boards.UpdateLeaderboard("leaderboard_1"));
        QCOMPARE(ada->Get<EventLeaderboardsState>().GetData().leaderboards.Count(), 1);
        QVERIFY(board->scores.Count() > 1 && !board->rewardTiers.IsEmpty());
        QVERIFY(EventLeaderboardsState::GetRank(*board, ada->User()) > 0);
        // An unknown id gives an empty result instead of an error.
        QVERIFY(!ada->Wait(boards.GetLeaderboardByID("leaderboard_of_dreams")));
    }
};
TEST_CLASS(ProgressTest);
#include "ProgressTest.moc"
