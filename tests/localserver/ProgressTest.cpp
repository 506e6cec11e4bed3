/*
 * Tests the progress features of a local server through its HTTP calls: objectives, the season
 * pass, login streaks and event leaderboards. Each test starts a server of its own and signs in
 * before it asks for anything. Time passes only when a test moves the server's clock, which is how
 * a day or an event comes to its end. An accepted call gives 200 and a refused one 400 or 403, so
 * most tests try the same call before and after the step that should allow it. Balances are read
 * around a claim to see what it paid.
 */
#include "WorldFixture.h"
#include "clubs/Clubs.h"
#include "prizes/Achievements.h"
#include "season/Leagues.h"

using namespace MetaGame;

class ProgressTest : public QObject {
    Q_OBJECT
private slots:
    // A step can be claimed only once it is done, and the whole objective only once all its steps
    // are.
    void reachAnObjective() {
        ServerFixture game;
        game.SignIn();
        const char* starting = "complete_starting_objectives";
        // List gives back a temporary, so the steps are copied and stay valid through the later
        // requests.
        const auto steps = List(game).at(starting).SubAchievements;
        const auto first = steps.begin()->first;
        QCOMPARE(Claim(game, first).status, 400);
        for (const auto& [id, step] : steps) {
            // The objective is tried before each step is done, so it is still refused when only
            // the last one is missing.
            QCOMPARE(Claim(game, starting).status, 400);
            QCOMPARE(Update(game, {starting, id}, 1).status, 200);
        }
        // Read after all steps are done and just before the claim, so the difference is the reward
        // of this one step.
        const qint64 cash = game.Balance("cash");
        const auto claimed = Claim(game, first).As<Achievements>().ById.at(starting).SubAchievements.at(first);
        QVERIFY(claimed.ClaimTimeSec > 0);
        QCOMPARE(game.Balance("cash"), cash + claimed.Reward.value().Currencies.at("cash").toLongLong());
        QCOMPARE(Claim(game, first).status, 400);
        QCOMPARE(Claim(game, starting).status, 200);
    }

    void startAnewEachDay() {
        ServerFixture game;
        game.server->SetClock(FromUnixSeconds(1'800'057'000));  // half past nine in the evening
        game.SignIn();
        // The path names the objective first and its step second. The step done also raises the
        // count of the objective, here from 0 to 1.
        QCOMPARE(Update(game, {"daily_objectives", "daily_live_match"}, 1).status, 200);
        QCOMPARE(List(game).at("daily_objectives").Count, 1);
        // A path without a step counts on the objective itself, from 1 to 2.
        QCOMPARE(Update(game, {"daily_objectives"}, 1).status, 200);
        QCOMPARE(List(game).at("daily_objectives").Count, 2);
        QCOMPARE(Claim(game, "daily_team_training").status, 200);
        const auto end = List(game).at("daily_objectives").ExpiryTimeSec;
        // Read after the claim above, so what that has paid is already in both balances and can't
        // be taken for the payment at the end of the day.
        const qint64 drinks = game.Balance("boost_minor"), cash = game.Balance("cash");
        // The day is over at the very second of its expiry, not one later.
        game.server->SetClock(FromUnixSeconds(end));
        QCOMPARE(List(game).at("daily_objectives").Count, 0);
        // Only what was earned and never fetched is paid now.
        QCOMPARE(game.Balance("boost_minor"), drinks + 2);
        QCOMPARE(game.Balance("cash"), cash);
    }

    void climbTheSeasonPass() {
        ServerFixture game;
        game.SignIn();
        SocketFixture socket(game, game.token);
        // The greeting has to be taken first, since Next gives the oldest message and the check
        // below expects the experience.
        QVERIFY(socket.Next().Ready);
        // Nobody can raise his own level by a call. Experience comes from within the world, as in
        // the next step.
        QCOMPARE(Update(game, {"bp_single", "bp_single_1"}, 100).status, 403);
        game.server->Change([&](World& world) { EarnExperience(world, game.user, 130); });
        QCOMPARE(socket.Next().StreamData.value().Data, QString(R"({"opCode":1,"payload":{"quantity":130}})"));
        const auto levels = List(game).at("bp_single").SubAchievements;
        // All levels count the same 130, but each stops at its own maximum: level 1 is full, while
        // level 20 shows the whole 130.
        QCOMPARE(levels.at("bp_single_1").Count, levels.at("bp_single_1").MaxCount);
        QCOMPARE(levels.at("bp_single_20").Count, 130);
        QCOMPARE(Claim(game, "bp_single_1").status, 200);
        QCOMPARE(Claim(game, "bp_single_2").status, 400);
    }

    // A streak grows by one a day, starts again after the seventh, and pays once for each day.
    void comeBackEveryDay() {
        ServerFixture game;
        game.SignIn();
        const QByteArray day = R"({"amounts":{"daily_login":1}})", ids = R"({"ids":["daily_login"]})";
        QCOMPARE(game.Post("/meta/streaks/claim", ids).status, 400);
        const auto today = std::chrono::system_clock::now();
        for (int count = 1; count <= 8; ++count) {
            game.server->SetClock(std::chrono::floor<Span>(today) + std::chrono::days(count));
            game.SignIn();
            const auto streak = game.Post("/meta/streaks/update", day).As<Streaks>().ById.at("daily_login");
            // Days 1 to 7 give 1 to 7, and day 8 gives 1 again.
            QCOMPARE(streak.Count, count > 7 ? 1 : count);
            QVERIFY(streak.CanClaim);
            // A second update on the same day changes nothing.
            QCOMPARE(game.Post("/meta/streaks/update", day).As<Streaks>().ById.at("daily_login").Count, streak.Count);
            const auto claimed = game.Post("/meta/streaks/claim", ids).As<Streaks>().ById.at("daily_login");
            // The claimed rewards are those of the running streak: three on day 3, and one again
            // on day 8.
            QCOMPARE(claimed.ClaimedRewards.size(), std::size_t(streak.Count));
            QCOMPARE(game.Post("/meta/streaks/claim", ids).status, 400);
        }
        // A reset lets the same day count anew, from 0 to 1, but doesn't let it pay twice.
        QCOMPARE(game.Post("/meta/streaks/reset", ids).As<Streaks>().ById.at("daily_login").Count, 0);
        QCOMPARE(game.Post("/meta/streaks/update", day).As<Streaks>().ById.at("daily_login").Count, 1);
        QCOMPARE(game.Post("/meta/streaks/claim", ids).status, 400);  // today has paid

        // What is claimed after midnight was yesterday's, and today pays as well.
        int days = 8;
        // Goes on to the next day and signs in again. The first call leads to day 9, as the loop
        // has ended on day 8.
        const auto sleep = [&] {
            game.server->SetClock(std::chrono::floor<Span>(today) + std::chrono::days(++days));
            game.SignIn();
        };
        sleep();
        // Day 9 is counted but not claimed, which leaves a reward open over midnight.
        QCOMPARE(game.Post("/meta/streaks/update", day).As<Streaks>().ById.at("daily_login").Count, 2);
        sleep();
        // Claimed on day 10 before its update, so this pays for day 9. The update then opens the
        // reward of day 10, and the third claim finds nothing left.
        QCOMPARE(game.Post("/meta/streaks/claim", ids).status, 200);
        QCOMPARE(game.Post("/meta/streaks/update", day).As<Streaks>().ById.at("daily_login").Count, 3);
        QCOMPARE(game.Post("/meta/streaks/claim", ids).status, 200);
        QCOMPARE(game.Post("/meta/streaks/claim", ids).status, 400);
    }

    // A newcomer meets clubs that he can beat, not the first division.
    void anEventIsForEquals() {
        WorldFixture game;
        game.FoundClub();
        const auto scores =
            game.Post("/meta/leaderboards/roll", ToJsonText(ById{"leaderboard_1"})).As<EventLeaderboard>().Scores;
        QCOMPARE(scores->size(), std::size_t(16));
        game.server->Change([&](World& world) {
            for (const auto& score : *scores) {
                const int club = FindClub(world, score.Id).value();
                // A higher tier is a lower division. The club must have a league at all, or there
                // is no competition to look at.
                QVERIFY(CompetitionOf(world, 1, Contest::League, club)->tier >= 9);
            }
        });
    }

    // Friends meet in an event, and see the same, also when one of them plays in the next one already.
    void playAnEventWithFriends() {
        WorldFixture game;
        const auto id = ToJsonText(ById{"leaderboard_1"});
        // The ranks by id, as whoever is signed in at the moment sees them.
        const auto ranks = [&] {
            const auto board = game.Post("/meta/leaderboards/get", id).As<EventLeaderboard>();
            std::map<QString, qint64> all;
            for (const auto& score : *board.Scores) all[score.Id] = score.Rank;
            return all;
        };
        const QString ada = game.FoundClub();
        game.Post("/meta/leaderboards/roll", id).As<EventLeaderboard>();
        // From here on all calls are the friend's, until the next sign-in.
        const QString ben = game.SignIn("friend");
        // He sees her in the event before he has founded a club or joined.
        QVERIFY(ranks().contains(ada));
        game.Rest<json::value>("POST", "/api/users/" + ben + "/clubs", WorldFixture::Founding());
        const auto end = game.Post("/meta/leaderboards/roll", id).As<EventLeaderboard>().EndTimeSec;
        game.server->SetClock(FromUnixSeconds(end));
        game.SignIn("friend");
        const auto result = ranks();
        QVERIFY(result.size() == 16 && result.contains(ada) && result.contains(ben));
        // He moves on to the next event, while she has yet to look at the result of the last one.
        game.Post("/meta/leaderboards/roll", id).As<EventLeaderboard>();
        game.SignIn();
        // She must still get the finished event, with the same ranks that he saw.
        QCOMPARE(ranks(), result);
    }

    void winAnEvent() {
        ServerFixture game;
        game.SignIn();
        const auto id = ToJsonText(ById{"leaderboard_1"});
        // Only for calls that must succeed, since As throws on any status but 200. Refusals are
        // checked with Post.
        const auto board = [&](const char* call, const QByteArray& body) {
            return game.Post(QString("/meta/leaderboards/") + call, body).As<EventLeaderboard>();
        };
        // Before joining there are the 15 rivals alone; roll adds the user as the sixteenth.
        QCOMPARE(board("get", id).Scores->size(), std::size_t(15));
        QCOMPARE(board("roll", id).Scores->size(), std::size_t(16));
        // Nobody changes his rivals or his score.
        const auto score = ToJsonText(LeaderboardUpdate{"leaderboard_1", 100, 0, ""});
        QCOMPARE(game.Post("/meta/leaderboards/roll", id).status, 403);
        QCOMPARE(game.Post("/meta/leaderboards/update", score).status, 403);
        // With this feature on, a score can be set by a call, which was refused just before.
        game.server->SetFeature("DebugTabsEnabled", true);
        const auto played = board("update", score);
        QCOMPARE(played.Scores->at(0).Id, game.user);
        QVERIFY(played.IsActive && !played.CanClaim);
        QCOMPARE(game.Post("/meta/leaderboards/claim", id).status, 400);

        game.server->SetClock(FromUnixSeconds(played.EndTimeSec));
        QCOMPARE(game.SignIn(), played.Scores->at(0).Id);
        const auto over = board("get", id);
        QVERIFY(!over.IsActive && over.CanClaim && over.CanRoll);
        // No rival may pass the user's 100 by the end, or the first place and its reward would be
        // lost.
        for (const auto& rival : *over.Scores) QVERIFY(rival.NumScores > 0 && rival.Score <= 100);
        const qint64 credits = game.Balance("credits");
        const auto reward = board("claim", id).Reward.value();
        QCOMPARE(game.Balance("credits"), credits + reward.Currencies.at("credits").toLongLong());
        QCOMPARE(game.Post("/meta/leaderboards/claim", id).status, 400);
        // Once the reward is claimed, the next event can begin.
        QVERIFY(board("roll", id).IsActive);
    }

private:
    static OrderedMap<QString, Achievement> List(ServerFixture& game) {
        return game.Post("/meta/achievements/list").As<Achievements>().ById;
    }
    // The ids are a path from the objective down to its step.
    static ServerFixture::Reply Update(ServerFixture& game, std::vector<QString> ids, qint64 amount) {
        return game.Post("/meta/achievements/update", ToJsonText(AchievementUpdate{std::move(ids), amount}));
    }
    static ServerFixture::Reply Claim(ServerFixture& game, const QString& id) {
        return game.Post("/meta/achievements/claim", ToJsonText(AchievementClaim{{id}, false, {}}));
    }
};
// The class is declared in a source file, so the output of moc is included after it, where the
// class is complete.
TEST_CLASS(ProgressTest);
#include "ProgressTest.moc"
