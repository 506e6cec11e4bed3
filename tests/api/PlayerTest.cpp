/*
 * Drives the game's services against a local server that runs in the test's own process. Each test
 * that plays makes its own SignedIn, so no money, streak or name passes from one test to the next.
 * Calls go through the service interfaces and Wait runs the main loop until they finish, while
 * brokers and LogRecorder show what was published and logged on the way. The server object is the
 * other hand on the world: it refuses requests, moves the clock, drops sockets and switches
 * features between two calls.
 */
#include "SignedIn.h"
#include "auctions/AuctionService.h"
#include "calls/News.h"
#include "economy/EconomyService.h"
#include "inbox/AssistantManagerService.h"
#include "leaderboards/EventLeaderboardService.h"
#include "news/NewsFeedService.h"
#include "objectives/ObjectivesService.h"
#include "streaks/StreaksService.h"
#include "user/UserService.h"

// What a player does besides football, in the world of a real game server.
class PlayerTest : public QObject {
    Q_OBJECT

private slots:
    // Both subscriptions write into one list, so comparing it checks the order too: the product is
    // told before the currency. The refused purchase must add nothing, which is why the list still
    // has two entries at the end.
    void spendMoneyInTheShop() {
        SignedIn player;
        auto& shop = player.Get<IEconomyService>();
        QStringList told;
        const auto items = player.Get<Broker<PurchaseItemEvent>>().Subscribe([&](auto& e) { told += e.productID; });
        const auto money =
            player.Get<Broker<PurchaseCurrencyEvent>>().Subscribe([&](auto& e) { told += EnumName(e.CurrencyType); });

        const auto before = player.Wait(shop.GetWallet());
        player.Wait(shop.BuyProduct("pack_cash_250000", ""));
        QCOMPARE(told, (QStringList{"pack_cash_250000", "cash"}));
        QVERIFY(player.Wait(shop.GetWallet()).at("cash") > before.at("cash"));

        // Made after the purchase that succeeds, so the failure it finds can only come from the
        // second one.
        const LogRecorder log;
        QCOMPARE(FailureOf(player.loop, shop.BuyProduct("pack_cash_20000000", "")), "insufficient currency");
        QVERIFY(log.Has("Product Purchase failed: insufficient currency"));
        QCOMPARE(told.size(), 2);
    }

    // A claim before any progress gives no value and leaves a log line. After one step of progress
    // the same claim succeeds.
    void reachAnObjective() {
        SignedIn player;
        auto& objectives = player.Get<IObjectivesService>();
        int changes = 0;
        const auto watching = objectives.achievementSystemChanged.Subscribe([&](auto&) { ++changes; });

        const LogRecorder log;
        QVERIFY(!player.Wait(objectives.ClaimObjective("change_formation")));
        QVERIFY(log.Has("Failed to Claim : change_formation | "));

        player.Wait(objectives.UpdateSubObjective("complete_starting_objectives", "change_formation", 1));
        QVERIFY(changes > 0);
        // Read just before the claim, as the check below is exact: cash afterwards must be this
        // amount plus the cash in the reward. The reward holds its amounts as text, hence the
        // conversion.
        const qint64 cash = player.game.Cash();
        // What was claimed stays claimed, though the game can't see it for a moment.
        player.server.RefuseNext(500, "no news", "economy/store");
        // Together with the refusal of the store this makes two failed requests during one claim.
        // The claim must still return its reward, and the log must hold "no news" twice, once for
        // each.
        player.server.RefuseNext(500, "no news", "achievements/list");
        const auto reward = player.Wait(objectives.ClaimObjective("change_formation"));
        QCOMPARE(player.game.Cash(), cash + reward.value().Currencies.at("cash").toLongLong());
        QCOMPARE(log.Count("Error: no news"), 2);

        // This objective takes its progress directly, without a sub-objective, and pays in credits
        // instead of cash.
        player.Wait(objectives.UpdateObjective("fortress", 25));
        QCOMPARE(player.Wait(objectives.ClaimObjective("fortress")).value().Currencies.at("credits"), "150");
    }

    // One streak goes through its whole round: an update makes it claimable, the claim uses that
    // up, and a reset brings the count to 0. A streak that isn't known gives an empty result, not
    // one with a count of 0.
    void comeBackTheNextDay() {
        SignedIn player;
        auto& streaks = player.Get<IStreaksService>();
        player.Wait(streaks.UpdateStreak("daily_login"));
        QVERIFY(player.Wait(streaks.GetStreak("daily_login")).value().CanClaim);
        player.Wait(streaks.ClaimStreak("daily_login"));
        QVERIFY(!player.Wait(streaks.GetStreak("daily_login")).value().CanClaim);
        player.Wait(streaks.ResetStreak("daily_login"));
        QCOMPARE(player.Wait(streaks.GetStreak("daily_login")).value().Count, 0);
        QVERIFY(!player.Wait(streaks.GetStreak("hourly_login")));
    }

    void winAnEvent() {
        SignedIn player;
        // Switched on before the debug call that fills the board with scores.
        player.server.SetFeature("DebugTabsEnabled", true);
        auto& events = player.Get<IEventLeaderboardService>();
        player.Wait(events.RerollLeaderboard("leaderboard_1"));
        player.Wait(events.Debug_FillRandomLeaderboardScores("leaderboard_1"));
        player.Wait(events.SubmitLeaderboardScore("leaderboard_1", 100, 0));
        // The second submission is the one kept, since its answer carries the scores and the end
        // time used below. The player has to stand first in it, at index 0, among the random
        // scores.
        const auto played = player.Wait(events.SubmitLeaderboardScore("leaderboard_1", 100, 0)).value();
        QCOMPARE(played.Scores->at(0).Id, player.User());
        const LogRecorder log;
        // The event still runs, so the claim gives nothing and logs exactly one error.
        QVERIFY(!player.Wait(events.ClaimLeaderboardReward("leaderboard_1")));
        QCOMPARE(log.Count(LogLevel::Error), 1);

        // The order counts: the server's clock jumps to the event's end, the player signs in again
        // at that new time, and only then claims. The refused wallet request that follows must not
        // cost him the reward.
        player.server.SetClock(FromUnixSeconds(played.EndTimeSec));
        player.game.SignIn();
        player.server.RefuseNext(500, "no news", "economy/wallet");
        QVERIFY(player.Wait(events.ClaimLeaderboardReward("leaderboard_1")).value().Reward);
    }

    void chooseANameAndColours() {
        SignedIn player;
        auto& user = player.Get<IUserService>();
        player.Wait(user.SaveTermsAndConditions(true, {}, false));
        QCOMPARE(player.Wait(user.SaveUsername(player.User(), "ada", "Ada", "", "en", "", "")).value(), "ok");
        // Without a user ID there is no value at all, whereas the call above answers "ok".
        QVERIFY(!player.Wait(user.SaveUsername("", "bob", "Bob", "", "en", "", "")));
        QCOMPARE(player.Wait(user.GetUserFromGameServer(player.User())).value().List.at(0).Username, "ada");
        QVERIFY(FailureOf(player.loop, user.GetUserFromGameServer("")).contains("id"));

        QCOMPARE(player.Wait(user.SetUserCosmetics("kit_default_2", "", "badge_default_3")), "success");
        // A refused kit comes back as an ordinary answer with another text, so callers have to
        // compare it with "success". That the refusal changes nothing is seen below, where the
        // first kit and badge are still the chosen ones.
        QVERIFY(player.Wait(user.SetUserCosmetics("kit_of_the_king", "", "")) != "success");
        const auto chosen = player.Wait(user.GetUserCosmetics(player.User())).value().metadata.value();
        QCOMPARE(chosen.homeKitId, "kit_default_2");
        QCOMPARE(chosen.badgeId, "badge_default_3");

        const qint64 cash = player.game.Cash();
        player.server.SetFeature("DebugTabsEnabled", true);
        player.Wait(user.Debug_AddCash());
        QVERIFY(player.game.Cash() > cash);
    }

    // The rows end the game at different depths of the same calls: at once, after a few frames and
    // after more.
    void closeTheGameDuringACall_data() {
        QTest::addColumn<int>("frames");
        for (const int frames : {0, 5, 20}) QTest::addRow("after %d frames", frames) << frames;
    }
    void closeTheGameDuringACall() {
        QFETCH(int, frames);
        // Declared before the player, so it is destroyed after him and still records while the
        // game is being closed.
        const LogRecorder log;
        SignedIn player;
        // Nobody waits for these calls. Detach lets them run on their own, so some may still be
        // under way when the player goes out of scope, which is the moment under test.
        player.Get<IEconomyService>().BuyProduct("pack_cash_250000", "").Detach();
        player.Get<IObjectivesService>().ClaimObjective("fortress").Detach();
        player.Get<IEventLeaderboardService>().ClaimLeaderboardReward("leaderboard_1").Detach();
        player.Get<IStreaksService>().UpdateStreak("daily_login").Detach();
        player.Get<IUserService>().SetUserCosmetics("kit_default_2", "", "").Detach();
        player.Get<INewsFeedService>().GetNewsAndSubscribe({"rival"}).Detach();
        player.Get<IAuctionService>().ClaimAllAsync().Detach();
        // Counts the row's number down once per check. With 0 the first check is true and the game
        // closes at once; with 5 it is the sixth.
        QVERIFY(WaitUntil(player.loop, [&] { return frames-- == 0; }));
    }

    // News and bids come over one socket only, and each new one has to ask for them again.
    void hearNewsOnANewSocket() {
        SignedIn player;
        auto& news = player.Get<INewsFeedService>();
        auto& auctions = player.Get<IAuctionService>();
        auto& rpc = player.Get<IRPCService>();
        // These subscriptions are made on the first socket. The test doesn't repeat them after the
        // break, so whatever is heard later shows that the services asked again by themselves.
        QVERIFY(player.Wait(news.GetNewsAndSubscribe({"rival"})).empty());
        player.Wait(auctions.Subscribe());
        QStringList heard;
        const auto listening =
            player.Get<Broker<StreamEvent>>().Subscribe([&](const StreamEvent& event) { heard += event.State; });
        player.server.DropSockets();
        // Without this wait the next call could still find the old socket connected, and nothing
        // would be tested about a new one.
        WAIT_UNTIL(player.loop, !rpc.GetSocket()->IsConnected());
        // A call that needs a socket brings up the new one. Only when it has been answered is the
        // news told, since news sent earlier could pass by unheard.
        player.Wait(rpc.SocketRpcAsync("rpc_join_async_updator"));
        player.server.Change([](World& world) { TellNews(world, "rival", NewsCategory::NewManager, {}); });
        WAIT_UNTIL(player.loop, !heard.isEmpty());
        QVERIFY(heard[0].contains(R"("userID":"rival")"));
        int bids = 0;
        const auto bidding = auctions.OnAuctionsSystemChanged.Subscribe([&](auto&) { ++bids; });
        // Bids are checked by the auction service's own signal, not by the stream broker, and one
        // message must raise it exactly once.
        player.server.SendStream(player.User(), 50, "{}");
        WAIT_UNTIL(player.loop, bids == 1);

        // Sent first and asked for afterwards, so it has to be found among the existing
        // notifications, as the first of them.
        player.server.SendNotification(player.User(), 304, "not sold", "{}");
        QCOMPARE(player.Wait(player.Get<IAssistantManagerService>().GetExistingNotifications()).List.at(0).Code, 304);
    }
};
TEST_CLASS(PlayerTest);
#include "PlayerTest.moc"
