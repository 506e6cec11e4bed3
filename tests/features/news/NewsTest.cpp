/*
 * Checks the league's news on its way from server or state to the ticker, the news page and the
 * screens to which stories lead. Each test gets a fresh game whose feed has been filled once and
 * then emptied, so that only its own stories appear. Most stories are put straight into the feed's
 * state, which the open page watches. Trouble is made on the server, by dropped sockets, delays
 * and refusals.
 */
#include "../GameAtHand.h"
#include "calls/News.h"
#include "fixtures/FixtureState.h"
#include "fixtures/IFixtureRepository.h"
#include "inbox/INewsFeedRepository.h"
#include "inbox/NewsFeedHandler.h"
#include "inbox/NewsFeedState.h"
#include "leagues/LeagueState.h"
#include "managers/Accounts.h"

using UIConstants::ModalViewID;
using enum UIConstants::ScreenViewID;

// The league's news, from the line on the club's page to what it is about.
class NewsTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    MainLoop& Loop() { return game->loop; }
    // The game's own feed, not a copy: what is added or removed here changes what the page shows.
    NewsFeedStateData& Feed() { return game->Get<NewsFeedState>().GetData(); }
    QString Text(const char* name) { return game->player.Text(name); }
    // Puts a story on top of the feed without the server knowing of it. The generator fills in the
    // rest, while title and club are set to known values. The caller gets the same object that the
    // feed holds and can look at it or remove it later.
    std::shared_ptr<NewsFeedMessage> Print(const char* title, NewsFeedMessageType type) {
        const auto story =
            NewsFeedDataGenerator::CreateRandomMessage(type, NewsFeedMessagePriority::Medium, game->Get<Clock>().Now());
        story->Title = QString(title);
        story->ClubID = game->Get<UserState>().GetUserId();
        Feed().AddMessageToTop(story);
        return story;
    }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
        // The first filling has to be over before the feed is cleared, or its stories would arrive
        // among those of the test.
        WAIT_UNTIL(Loop(), Feed().initialised);
        Feed().ClearMessages();
    }
    // Runs after a failed test too, so no game is left for the next one.
    void cleanup() { game.reset(); }

    // Whoever takes over a club of the league meets the player in its place, also in the cups.
    void aNewManagerIsInTheLeagueAtOnce_data() {
        // Both rows must end alike, whether the change is heard as news or found out after a
        // reconnection.
        QTest::addColumn<bool>("heard");
        QTest::newRow("while the player listens") << true;
        QTest::newRow("while his line was down") << false;
    }
    void aNewManagerIsInTheLeagueAtOnce() {
        QFETCH(bool, heard);
        const QString user = game->Get<UserState>().GetUserId();
        const auto own = game->Get<ClubState>().GetClubByID(user);
        const int league = own->competitions.DomesticLeague.LeagueID;
        const auto next = game->Get<IFixtureRepository>().GetClubsNextFixtureFromState(user);
        // The opponent's ID as the game knows it now. Afterwards it must be gone from fixtures and
        // table alike.
        const QString before = next->GetClubOppositionID(user);
        game->server.Change([&](World& world) {
            const QString rival = NewUser(world, "Carla Moon");
            world.db.Run("UPDATE users SET club_name = 'Moon Rovers' WHERE id = ?", rival);
            // The club keeps its place in the table and its matches and merely gets its new
            // manager's ID. That is why the old ID has to be replaced wherever the game holds it.
            world.db.Run("UPDATE clubs SET id = ? WHERE id = ?", rival, before);
            if (heard) TellNews(world, rival, NewsCategory::NewManager, {{"userId", rival.toStdString()}});
        });
        if (!heard) {
            // The table alone has been fetched, as after a match.
            Await(Loop(), game->Get<ILeagueRepository>().GetLeagueStandings(league));
            // No news was sent in this case, so the reconnection is what makes the game catch up.
            game->server.DropSockets();
        }
        WAIT_UNTIL(Loop(), std::ranges::none_of(game->Get<FixtureState>().GetAllFixtures(),
                                                [&](const auto& fixture) { return fixture->HasClub(before); }));
        QVERIFY(!game->Get<LeagueState>().GetStanding(before, league));
        WAIT_UNTIL(Loop(), Text("fixture").contains("Moon Rovers"));  // also on the page that is open
    }

    void theNewestStoryLeads() {
        using enum NewsFeedMessageType;
        // Printed first and therefore below the second story, since each new one goes on top.
        const auto roof = Print("A roof for Lantern Lane", Facilities);
        // The placeholder is replaced and the markup dropped. The story belongs to the user's
        // club, so its title begins with "Tarnmoor".
        const auto manager = Print("<b>$CLUBNAME$</b> have a new manager", General);
        WAIT_UNTIL(Loop(), game->player.Find("news-ticker"));
        game->player.Press("news-ticker");
        WAIT_UNTIL(Loop(),
                   Text("lead") == "Tarnmoor have a new manager" && Text("story-0") == "A roof for Lantern Lane");
        QVERIFY(!roof->Counted && !manager->Counted);

        // A filter holds for what comes, too.
        game->player.Press("facilities");
        WAIT_UNTIL(Loop(), Text("lead") == "A roof for Lantern Lane");
        // Of another kind than the filter lets through. With the newer story in the lead and the
        // roof at story-0, a story-1 would mean that this one had slipped in.
        Print("Nine goals in seven matches", Players);
        const auto newest = Print("A café in the east stand", Facilities);
        WAIT_UNTIL(Loop(), Text("lead") == newest->Title.Get() && !game->player.Find("story-1"));
        Feed().RemoveMessage(newest);
        WAIT_UNTIL(Loop(), Text("lead") == "A roof for Lantern Lane" && !game->player.Find("story-0"));
        // Also when he comes back from what a story is about.
        game->player.Press("lead");
        WAIT_UNTIL(Loop(), game->navigator.GetTopScreenID() == FacilitiesOverviewScreen);
        // The page is opened again on the way back and has to remember the filter: without it the
        // story of the nine goals would lead.
        game->Press("back");
        WAIT_UNTIL(Loop(), Text("lead") == "A roof for Lantern Lane" && !game->player.Find("story-0"));
        game->player.Press("competitions");
        game->player.Press("notice-action");  // nothing there: back to all
        WAIT_UNTIL(Loop(), Text("lead") == "Nine goals in seven matches" && game->player.Find("story-1"));
        // Three stories are left: the goals lead, the manager is story-0 and the roof is story-1.
        // The last one opens the facilities.
        game->player.Press("story-1");
        WAIT_UNTIL(Loop(), game->navigator.GetTopScreenID() == FacilitiesOverviewScreen);
        QVERIFY(!newest->Counted);
    }

    void aNameThatCannotBeHadCostsOneStory() {
        // No player is set for this story here, so its placeholder can't be filled. The page must
        // leave it out and offer its notice instead of showing a raw title.
        Print("$PLAYERNAME$ changes clubs", NewsFeedMessageType::Transfers);
        game->Visit(NewsFeedScreen);
        WAIT_UNTIL(Loop(), game->log.Has("A story is left out"));
        QVERIFY(!game->player.Find("lead"));
        WAIT_UNTIL(Loop(), game->player.Find("notice-action"));
        Print("The Weekend Cup is drawn", NewsFeedMessageType::Competitions);
        WAIT_UNTIL(Loop(), Text("lead") == "The Weekend Cup is drawn");
    }

    // The ticker and the page show it at the same time.
    void aNameIsAskedForOnce() {
        // Made by hand and never put into the feed, so that the ticker and the page can't ask for
        // the name as well. Only the two calls below count.
        const auto story = std::make_shared<NewsFeedMessage>();
        story->Title = QString("$PLAYERNAME$ changes clubs");
        story->PlayerID = 777;  // of another club
        auto& handler = game->Get<NewsFeedHandler>();
        // Both run at once, so the second starts before the first has its answer. One line in the
        // log shows that they share a single lookup.
        Await(Loop(), All(handler.ResolveNewsFeedMessage(story), handler.ResolveNewsFeedMessage(story)));
        QVERIFY(!story->Title.Get().contains("$"));
        QCOMPARE(game->log.Count("PlayerState DOES NOT contain player ID: 777"), 1);
    }

    // The reader keeps his page while the feed is filled anew.
    void aBreakLeavesThePaperOnTheTable() {
        Print("A roof for Lantern Lane", NewsFeedMessageType::Facilities);
        game->Visit(NewsFeedScreen);
        WAIT_UNTIL(Loop(), Text("lead") == "A roof for Lantern Lane");
        // The delay keeps the feed uninitialised long enough for the page to go blank if it were
        // going to.
        game->server.DelayNext(std::chrono::milliseconds(300), "rpc_join_news_feeds");
        game->server.DropSockets();
        WAIT_UNTIL(Loop(), !Feed().initialised);
        // Ends with whichever comes first, the filled feed or a missing lead. In the latter case
        // the next line fails.
        WAIT_UNTIL(Loop(), Feed().initialised || !game->player.Find("lead"));
        QVERIFY(Feed().initialised);
        // The server never had this story, so the new filling replaces it.
        WAIT_UNTIL(Loop(), Text("lead") != "A roof for Lantern Lane");
    }

    void whatIsNoNewsIsTold() {
        // An event with an empty body must be logged and otherwise passed over.
        game->server.SendStream(game->Get<UserState>().GetUserId(), 40, "{}");
        WAIT_UNTIL(Loop(), game->log.Has("there is no news in the event"));
    }

    void newsThatCannotBeLoadedIsTriedAgain() {
        // The direct call uses up the first refusal and the page the second. The notice's button
        // then meets a server that answers.
        for (int i = 0; i < 2; ++i) game->server.RefuseNext(500, "closed", "rpc_join_news_feeds");
        QVERIFY(!FailureOf(Loop(), game->Get<INewsFeedRepository>().Get()).isEmpty());
        game->Visit(NewsFeedScreen);
        WAIT_UNTIL(Loop(), game->player.Find("notice-action"));
        game->player.Press("notice-action");
        WAIT_UNTIL(Loop(), Feed().initialised && !game->player.Find("notice-action"));
    }
};
TEST_CLASS(NewsTest);
#include "NewsTest.moc"
