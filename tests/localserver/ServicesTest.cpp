/*
 * Drives a local server through its HTTP calls and its socket and checks the answers of the
 * smaller services: texts, data packs, news, debug calls, error replies, the length of a day, the
 * clock and flags. Each test slot sets up its own fixture or folder, so nothing passes from one
 * slot to the next. Within a slot the order counts, since later steps build on what earlier ones
 * have stored. Where a state is hard to reach by a call, the test writes it into the world through
 * Change and then asks through the calls again.
 */
#include "ServerCompetitions.h"
#include "ServerDataPacks.h"
#include "TextTable.h"
#include "WorldFixture.h"
#include "calls/News.h"

#include <QImage>

using namespace ServerTypes;

class ServicesTest : public QObject {
    Q_OBJECT
private slots:
    void nameEverything() {
        ServerFixture game;
        game.SignIn();
        const TextTable texts;
        // An absent property passes and so does an empty key; what fails is a key that the table
        // doesn't have, and the failure names it. By default a failing QVERIFY2 leaves just this
        // lambda, so the loops below go on with the next item.
        const auto check = [&](const OrderedMap<QString, QString>& properties) {
            for (const char* property : {"trans-name-key", "trans-desc-key", "trans-diff-key"})
                if (const auto* key = properties.Find(property))
                    QVERIFY2(key->isEmpty() || texts.Has(*key), qPrintable(*key));
        };
        for (const auto& item : game.Post("/meta/economy/store").As<MetaGame::Store>().Items)
            check(item.AdditionalProperties);
        for (const auto& [id, achievement] : game.Post("/meta/achievements/list").As<MetaGame::Achievements>().ById) {
            if (id == "bp_single") continue;  // the season pass counts its levels instead
            check(*achievement.AdditionalProperties);
            for (const auto& [step, sub] : achievement.SubAchievements) check(*sub.AdditionalProperties);
        }
        for (const char* event : {"leaderboard_1", "leaderboard_2", "leaderboard_debug_new"})
            check(game.Post("/meta/leaderboards/get", ToJsonText(MetaGame::ById{event}))
                      .As<MetaGame::EventLeaderboard>()
                      .AdditionalProperties);
    }

    void shareDataPacks() {
        ServerFixture game;
        const auto list = [&] {
            const QByteArray first = R"({"limit":20,"orderby":"desc","userid":"x","start":0})";
            return game.Post("/datapacks/v1/RetrieveDatapackList/", first).As<DataPackMetaResponse>();
        };
        const auto packs = list().datapacks;
        QCOMPARE(packs.size(), std::size_t(3));
        // The list gives whole addresses while the fixture asks its own server, so the path is all
        // that is taken from them.
        const auto players = [&](const DataPackMetaData& pack) {
            return game.Get(QUrl(pack.DataPackURL).path()).As<DataPackRootobject>().PlayerData.value();
        };
        QVERIFY(players(packs[0]).size() > 3840);  // enough for ten divisions
        const auto photo = QUrl(players(packs[1]).at(0).ImageURL).path();
        const auto reply = game.Start("GET", photo);
        // The reply comes in through the event loop; read before it has finished, it would hold a
        // part of the picture or nothing.
        WAIT_UNTIL(game.loop, reply->isFinished());
        QVERIFY(!QImage::fromData(reply->readAll()).isNull());
        // The third pack stands in the list although its address gives 404: a listed pack needn't
        // be one that can be fetched.
        QCOMPARE(game.Get(QUrl(packs[2].DataPackURL).path()).status, 404);

        // The list and the packs above were read before signing in, so they have to be open to
        // everybody.
        game.SignIn();
        const auto upload = [&](const char* address) {
            const auto pack = QString(R"({"name":"Village names","url":"%1","userId":"x"})").arg(address);
            // The verdict on an upload is in the body's Code, not in the status of the HTTP reply.
            return game.Post("/api/uploadDatapack/", pack.toUtf8()).body.at("Code").to_number<int>();
        };
        QCOMPARE(upload("../etc/passwd"), 400);
        QCOMPARE(upload("https://packs.example/village.json"), 200);
        // The word is in lower case while the pack is called "Village names", so the search
        // mustn't mind capitals.
        const QByteArray search = R"({"search":"village","orderby":"desc","userid":"x","limit":20,"start":0})";
        const auto found = game.Post("/datapacks/v1/SearchDatapacks/", search).As<DataPackMetaResponse>();
        // Both uploads bore the same name, so a total of 1 also shows that the refused one wasn't
        // kept.
        QCOMPARE(found.total, 1);
        QCOMPARE(found.datapacks.at(0).DataPackURL, QString("https://packs.example/village.json"));
    }

    void followTheNews() {
        ServerFixture game;
        game.SignIn();
        QCOMPARE(game.Rpc("rpc_join_news_feeds", R"({"users":["club-a"]})").status, 400);  // it needs the socket
        SocketFixture socket(game, game.token);
        QVERIFY(socket.Next().Ready);
        // Puts the news straight into the world, so that no real player has to change hands for
        // it.
        const auto sell = [&](const QString& club) {
            game.server->Change([&](World& world) {
                TellNews(world, club, NewsCategory::PlayerSold, {{"playerId", 7}, {"transferValue", 1500}});
            });
        };
        // Sold before anybody joins, so it must come as the past in the answer to the join. club-b
        // has nothing to tell yet, which leaves one message for the two clubs.
        sell("club-a");
        const auto joined = socket.Rpc("rpc_join_news_feeds", R"({"users":["club-a","club-b"]})").Rpc.value();
        const auto news = ParseJson(joined.Payload.toUtf8()).at("messages").as_array();
        QCOMPARE(news.size(), std::size_t(1));
        // Nobody joined club-c. Though it sells first, the next thing heard has to be the sale of
        // club-b.
        sell("club-c");
        sell("club-b");
        const auto heard = socket.Next().StreamData.value();
        QCOMPARE(heard.Stream.Mode, 40);
        const auto item = ParseJson(heard.Data.toUtf8()).at("message");
        QCOMPARE(item.at("cat").to_number<int>(), 101);
        QVERIFY(item.at("content").at("metadata").at("clubId") == "club-b");

        // Others don't push the club's own past out of its history.
        sell(game.user);
        // Makes the club's own sale older than the fifty that follow. If the forty latest were
        // simply taken, club-d would fill them all; the own item has to be the last of the forty,
        // which leaves at most 39 for club-d.
        game.server->Change([](World& world) { world.db.Run("UPDATE news SET time = 0"); });
        for (int i = 0; i < 50; ++i) sell("club-d");
        const auto users = QString(R"({"users":["club-d","%1"]})").arg(game.user);
        const auto all = socket.Rpc("rpc_join_news_feeds", users).Rpc.value();
        const auto items = ParseJson(all.Payload.toUtf8()).at("messages").as_array();
        QCOMPARE(items.size(), std::size_t(40));
        QCOMPARE(items.back().at("userID").as_string(), game.user.toStdString());

        // Also of those that came at once the latest stands first.
        game.server->Change([](World& world) {
            // Told within one Change. Latest first gives club-e, club-f, club-e, so place 1
            // belongs to club-f; sorted by club, that place would go to club-e.
            for (const char* club : {"club-e", "club-f", "club-e"})
                TellNews(world, club, NewsCategory::PlayerSold, {{"playerId", 7}});
        });
        const auto both = socket.Rpc("rpc_join_news_feeds", R"({"users":["club-e","club-f"]})").Rpc.value();
        QCOMPARE(ParseJson(both.Payload.toUtf8()).at("messages").at(1).at("userID").as_string(), "club-f");
    }

    void keepTestersOut() {
        WorldFixture game;
        game.FoundClub();
        const QByteArray club = Ids({{"clubId", game.user}});
        const QByteArray fixture =
            "{\"fixtureId\":" + QByteArray::number(game.NextMatch().ID) + ",\"startMatchTime\":80}";
        // Makes the same four calls whenever it is run and keeps their statuses. A braced list is
        // evaluated from left to right, so the calls go out in the order in which the results
        // stand.
        const auto answers = [&] {
            return std::vector{game.Rpc("debug_rpc_grant_cash").status, game.Post("/api/resetFitness", club).status,
                               game.Post("/api/fixtures/changetime", fixture).status,
                               game.Rpc("rpcJoinOrCreateMatch", fixture).status};
        };
        // The first three are barred with 403. The fourth isn't barred but turned down as a bad
        // request, until the switch is on and the day is short.
        QCOMPARE(answers(), std::vector({403, 403, 403, 400}));
        game.server->SetFeature("DebugTabsEnabled", true);
        // On a short day matches are short, too.
        game.server->Change([](World& world) { world.day = std::chrono::minutes(10); });
        QCOMPARE(answers(), std::vector({200, 200, 400, 200}));  // a time is missing
    }

    void tellWhatIsWrong() {
        ServerFixture game;
        game.SignIn();
        // The reply has to list two faults for this one payload, so the check can't stop at the
        // first.
        const auto reply = game.Post("/api/users", R"({"authId":"hey"})");
        QCOMPARE(reply.status, 400);
        QCOMPARE(reply.body.at("data").as_array().size(), std::size_t(2));
        QVERIFY(reply.body.at("data").at(0).at("instancePath") == "/body/authId");
        // The query must come back as it was sent, with both fields and in their order; a map by
        // name would keep one of them.
        QVERIFY(game.Get("/echo?field=user&field=manager").body.at("query") == "field=user&field=manager");
    }

    // Contracts, matches and the season's end were planned by them.
    void keepTheDaysOfAWorld() {
        const QTemporaryDir folder;
        // The first round founds the world with a day of ten minutes. The second opens the same
        // folder and asks for 24 hours, but must find ten minutes again: the wish counts for a new
        // world, not for one that exists. Each server is gone at the end of its round, before the
        // next opens the folder.
        for (const Span asked : {Span(std::chrono::minutes(10)), Span(std::chrono::hours(24))}) {
            LocalServer server(DataFolder{folder.path()}, asked);
            server.Change([](World& world) { QCOMPARE(world.day, Span(std::chrono::minutes(10))); });
        }
        WorldFixture older;  // in whose folder only that plan tells of them
        // The day has to be changed before the club is founded, so that the plan made then follows
        // it. Once the calendar table is dropped, the restart must work the ten minutes out from
        // that plan.
        older.server->Change([](World& world) { world.day = std::chrono::minutes(10); });
        older.FoundClub();
        older.server->Change([](World& world) { world.db.Run("DROP TABLE calendar"); });
        older.Restart();
        older.server->Change([](World& world) { QCOMPARE(world.day, Span(std::chrono::minutes(10))); });
    }

    // As when the machine's clock was put back while the game was closed.
    void goOnWhenTheClockIsPutBack() {
        ServerFixture game;
        // Takes the time from the world itself, as the machine's clock is just what it must differ
        // from here.
        const auto now = [&] {
            Moment now;
            game.server->Change([&](World& world) { now = world.now; });
            return now;
        };
        // Five hours ahead of the machine, so that the restart finds a clock that seems to have
        // gone back. It is cut to Span's unit, which a Moment can hold exactly.
        const Moment then = std::chrono::floor<Span>(std::chrono::system_clock::now()) + std::chrono::hours(5);
        game.server->SetClock(then);
        game.SignIn();
        game.Restart();
        const Moment first = now();
        // If the world was left at 17:00 and the machine says 12:00, it has to go on between 17:00
        // and 17:01.
        QVERIFY(first >= then && first < then + std::chrono::minutes(1));
        // Time must also move on from there rather than stand still until the machine has caught
        // up. The macro asks again and again until it does or its time limit is reached.
        QTRY_VERIFY(now() > first);
    }

    void raiseFlags() {
        ServerFixture game;
        game.SignIn();
        // The unknown flag stands in the middle on purpose: it is left out of the answer, and the
        // two others move together in the order asked, the boost at 0 and MinAppVersion at 1.
        const auto query =
            ToJsonText(Wire::FlagQuery{{"MonetisationMajorBoostIncrease", "NoSuchFlag", "MinAppVersion"}});
        auto flags = game.Post("/liveops/flags", query).As<Wire::Flags>().List;
        QCOMPARE(flags.size(), std::size_t(2));
        QCOMPARE(flags[0].Value, QString("24"));
        // The value of a flag is text, and here the text is JSON itself, so it is parsed once
        // more.
        QVERIFY(ParseJson(flags[1].Value.toUtf8()).at("prod").as_object().contains("AndroidStore"));
        game.server->SetFlag("MonetisationMajorBoostIncrease", "12");
        flags = game.Post("/liveops/flags", query).As<Wire::Flags>().List;
        QCOMPARE(flags[0].Value, QString("12"));
    }
};
TEST_CLASS(ServicesTest);
#include "ServicesTest.moc"
