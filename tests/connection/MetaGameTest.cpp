/*
 * Plays the online side of the game against a LocalServer: shop, inventory, achievements, streaks,
 * event leaderboards, tutorials and flags. A new Game is signed in and its systems are initialized
 * before each test, and it is dropped afterwards, while the server and both folders serve all
 * tests. A test asks a system for a change, waits for the task on the game's loop and then reads
 * the state the system keeps. Some tests hold back or refuse chosen answers, to check that this
 * state stays right when answers come late or not at all.
 */
#include "GameFixture.h"
#include "ILiveOpsClient.h"
#include "MetaGameClient.h"

class MetaGameTest : public QObject {
    Q_OBJECT

    QTemporaryDir world, phone;
    // The server's data lies in world, which is declared above it, so the folder is there before
    // the server and is removed after it.
    LocalServer server{DataFolder{world.path()}};
    std::unique_ptr<Game> game;

    template <class System> System& Get() { return game->scope->Get<System>(); }
    // Runs the task on the current game's loop, so it works only between init and cleanup.
    template <class T> T Wait(Task<T> task) { return Await(game->loop, std::move(task)); }

private slots:
    // Qt Test calls this before each test function and cleanup after it. The sign-in comes before
    // the systems are initialized.
    void init() {
        game = std::make_unique<Game>(phone.path(), server.Address());
        game->SignIn();
        Wait(Get<MetaGameSystems>().Initialize());
    }
    // The scope goes with the game, so no reference from Get may be kept beyond its test.
    void cleanup() { game.reset(); }

    void buyInTheShop() {
        auto& economy = Get<IEconomySystem>();
        auto& inventory = Get<IInventorySystem>();
        QVERIFY(economy.IsInitialized());
        QVERIFY(!economy.GetStoreItems().empty());
        qint64 credits = economy.GetWallet().at("credits");
        // From here on credits changes only when Changed is raised, so the check of the price
        // tests the event as well as the wallet.
        const auto watching = economy.Changed.Subscribe([&] { credits = economy.GetWallet().at("credits"); });

        const auto bought = Wait(economy.PurchaseStoreItem("bundle_kickoff"));
        QCOMPARE(bought.Reward->Currencies.at("cash"), "1000000");
        // The purchase alone does not change the wallet known here: credits still holds the old
        // amount, and the 120 are missing only after Refresh.
        const qint64 before = credits;
        Wait(economy.Refresh());
        QCOMPARE(before - credits, 120);
        QVERIFY_THROWS_EXCEPTION(ServerError, Wait(economy.PurchaseStoreItem("bundle_deadline")));

        const auto kits = Wait(inventory.GetCatalogue("cosmetics_kits")).size();
        QVERIFY(kits > 0 && Wait(inventory.GetCatalogue()).size() > kits);
        Wait(inventory.GrantItems({{"kit_default_1", 1}}));
        // The granted kit must be among the items without a refresh in between.
        QVERIFY(std::ranges::any_of(inventory.GetItems(), [](auto& item) { return item.Id == "kit_default_1"; }));
    }

    // Two questions are on their way, and the first one's answer comes last.
    void anOlderAnswerChangesNothing() {
        auto& economy = Get<IEconomySystem>();
        // Holds the first wallet answer for half a second, so that it comes in after the purchase
        // and after the answer to the second question.
        server.DelayNext(std::chrono::milliseconds(500), "economy/wallet");
        const auto older = economy.RefreshWallet();
        Wait(economy.PurchaseStoreItem("bundle_kickoff"));
        const qint64 before = economy.GetWallet().at("credits");
        Wait(economy.RefreshWallet());
        QCOMPARE(before - economy.GetWallet().at("credits"), 120);
        Wait(older);
        // The same check as before, now that the older answer is in. Had it been taken over, the
        // wallet could be back at the amount from before the purchase.
        QCOMPARE(before - economy.GetWallet().at("credits"), 120);

        // Each of two steps is told with all others of its objective.
        auto& achievements = Get<IAchievementsSystem>();
        // Counts one step of the starting objective on by one; the path names the objective first
        // and then the step.
        const auto take = [&](const char* step) {
            return achievements.UpdateAchievements({"complete_starting_objectives", step}, 1);
        };
        server.DelayNext(std::chrono::milliseconds(500), "achievements/update");
        const auto first = take("change_starting_11");
        // Waiting for the wallet runs the loop and gives the first update time to reach the server
        // and take the delay, before the second one is sent.
        Wait(economy.RefreshWallet());
        Wait(take("setup_team_training"));
        Wait(first);
        // The answer to the first update comes last and may not know of the second step. Taken
        // over whole, it could set setup_team_training back to 0.
        const auto& steps = achievements.GetAchievements().at("complete_starting_objectives").SubAchievements;
        QVERIFY(steps.at("change_starting_11").Count == 1 && steps.at("setup_team_training").Count == 1);

        // What is paid is paid, also where the others can't be told just then.
        server.DelayNext(std::chrono::milliseconds(500), "achievements/claim");
        const auto claim = achievements.ClaimAchievements({"change_starting_11"});
        Wait(economy.RefreshWallet());
        Wait(take("change_formation"));
        // Only the list is refused, not the claim. The claim must still return its one objective
        // instead of failing with the list.
        server.RefuseNext(500, "busy", "achievements/list");
        QCOMPARE(Wait(claim).ById.size(), 1u);
    }

    void reachAnObjective() {
        auto& achievements = Get<IAchievementsSystem>();
        // Looks the step up anew and returns a copy, so each check sees the present state and
        // holds no reference into a map that an update may replace.
        const auto step = [&] {
            const auto& starting = achievements.GetAchievements().at("complete_starting_objectives");
            return starting.SubAchievements.at("change_formation");
        };
        int changes = 0;
        const auto watching = achievements.Changed.Subscribe([&] { ++changes; });
        Wait(achievements.UpdateAchievements({"complete_starting_objectives", "change_formation"}, 1));
        QCOMPARE(step().Count, 1);
        const auto claimed = Wait(achievements.ClaimAchievements({"change_formation"}));
        const auto& reached = claimed.ById.at("complete_starting_objectives").SubAchievements.at("change_formation");
        QCOMPARE(reached.Reward->Currencies.at("cash"), "50000");
        QVERIFY(step().ClaimTimeSec > 0);
        // One change for the update and one for the claim.
        QCOMPARE(changes, 2);
        QCOMPARE(achievements.GetAvailableAchievements("once", false).size(), 1u);
        QVERIFY(achievements.GetAvailableAchievements("daily", false).empty());
    }

    void comeBackEveryDay() {
        auto& streaks = Get<IStreaksSystem>();
        Wait(streaks.UpdateStreaks({{"daily_login", 1}}));
        QCOMPARE(streaks.GetStreaks().at("daily_login").Count, 1);
        Wait(streaks.ClaimStreaks({"daily_login"}));
        // The claim uses up the reward but leaves the streak in place; the reset then sets its
        // count to 0.
        QVERIFY(!streaks.GetStreaks().at("daily_login").CanClaim);
        Wait(streaks.ResetStreaks({"daily_login"}));
        QCOMPARE(streaks.GetStreaks().at("daily_login").Count, 0);
    }

    void playAnEvent() {
        auto& events = Get<IEventLeaderboardsSystem>();
        const QString id = "leaderboard_1";
        QCOMPARE(Wait(events.GetEventLeaderboard(id)).Id, id);
        Wait(events.RollEventLeaderboard(id));
        server.SetFeature("DebugTabsEnabled", true);
        Wait(events.UpdateEventLeaderboard(id, 3, 0, ""));
        Wait(events.DebugFill(id, 16));
        const auto board = Wait(events.DebugRandomScores({.Id = id, .Min = 0, .Max = 100}));
        // DebugFill(id, 16) has to leave 16 scores on the board in all: the player's own update
        // before it must not make them 17.
        QCOMPARE(board.Scores->size(), 16u);
        QVERIFY_THROWS_EXCEPTION(ServerError, Wait(events.ClaimEventLeaderboard(id)));  // it is not over yet
    }

    void learnTheGame() {
        auto& tutorials = Get<ITutorialsSystem>();
        Wait(tutorials.UpdateTutorial("Onboarding", 8));
        QVERIFY(tutorials.GetTutorials().at("Onboarding").IsCompleted());
        Wait(tutorials.ResetTutorials({"Onboarding"}));
        // The reset keeps the entry and sets it to 0; at would throw if the tutorial were gone.
        QCOMPARE(tutorials.GetTutorials().at("Onboarding").Current, 0);
    }

    void readFlags() {
        auto& liveOps = Get<ILiveOpsClient>();
        Wait(liveOps.Authenticate({{"language", "en"}}, {{"isProduction", "true"}}));
        Wait(liveOps.UpdateProperties({{"language", "pt"}}, {}, true));
        const auto flags = Wait(liveOps.GetFlags({"MonetisationMinorBoostIncrease", "MonetisationMajorBoostIncrease"}));
        QCOMPARE(flags.size(), 2u);
        // Values come as text, also where they are numbers.
        QCOMPARE(flags.at(1).Value, "24");
        // An unknown name is no error: the optional is just empty.
        QVERIFY(!Wait(liveOps.GetFlag("Unheard")));
    }
};
TEST_CLASS(MetaGameTest);
#include "MetaGameTest.moc"
