/*
 * Checks that objectives pay out once, that the card as a whole pays at the end, and that the
 * deadline suits the chosen group. Progress is reported through the repository, as the game would
 * do it, and the page is then read and pressed by item names. Each test has a game of its own, so
 * no progress or money is carried over.
 */
#include "../GameAtHand.h"
#include "objectives/IObjectivesRepository.h"
#include "pictures.h"

using GWDConstants::CurrencyType;
using UIConstants::ScreenViewID;

class ObjectivesTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    MainLoop& Loop() { return game->loop; }
    QQuickItem* Find(const char* name) { return game->player.Find(name); }
    void Press(const char* name) { game->player.Press(name); }
    // An item may exist while its page or sheet is still loading; only when both conditions hold
    // can it be pressed.
    bool IsShown(const char* name) { return !game->navigator.IsLoadingScreenOrModal() && Find(name); }
    bool IsClosed() { return !game->navigator.IsLoadingScreenOrModal() && !game->navigator.GetModalCount(); }
    // Needs the page to be shown, because the item isn't checked for null.
    QString First() { return Find("objective-1")->property("text").toString(); }
    void Draw(const char* name) { SavePictures(game->game.window, name); }
    // The way through the reward sheet, the same for one objective and for the whole card.
    void TakeReward() {
        WAIT_UNTIL(Loop(), IsShown("claim"));
        Press("claim");
        WAIT_UNTIL(Loop(), IsClosed());
    }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
    }
    void cleanup() { game.reset(); }

    void payEachOnceAndTheWholeCardAtTheEnd() {
        game->Visit(ScreenViewID::SquadScreen);  // a page with tabs
        game->Visit(ScreenViewID::ObjectivesScreen);
        WAIT_UNTIL(Loop(), IsShown("objective-1"));
        auto& played = game->Get<IObjectivesRepository>();
        // This one step completes "Extra shift", which then moves to the top and can be claimed.
        played.UpdateAchievementWithStat("individualTrainingRun", 1);
        WAIT_UNTIL(Loop(), First() == "Extra shift");
        QCOMPARE(Find("objectives-today")->property("count").toInt(), 1);
        Draw("objectives");
        // Both balances are taken before the first attempt, so a payment made in spite of the
        // refusal would show up below.
        const int cash = game->Balance(CurrencyType::cash), gold = game->Balance(CurrencyType::credits);
        game->server.RefuseNext(500, "the till is closed", "claim");
        Press("claim-objective");
        WAIT_UNTIL(Loop(), game->player.Text("toast").startsWith("The reward was not claimed"));
        // After a refusal the button has to come back, or the reward would be lost to the player.
        WAIT_UNTIL(Loop(), IsClosed() && Find("claim-objective")->isEnabled());
        // Started only now, so the entry found below belongs to the second attempt and not to the
        // refused one.
        const LogRecorder log;
        Press("claim-objective");
        TakeReward();
        QVERIFY(log.Has("ObjectivesScreen - no tab - Achievement Claimed"));
        // Exactly one payment of 30,000 for two presses, of which one was refused.
        QCOMPARE(game->Balance(CurrencyType::cash), cash + 30'000);
        QVERIFY(First() != "Extra shift" && !Find("claim-objective"));

        // With these two done as well, nothing is missing any more and the reward for the whole
        // card opens up.
        for (const char* stat : {"teamTrainingRun", "liveMatchesJoined"}) played.UpdateAchievementWithStat(stat, 1);
        WAIT_UNTIL(Loop(), Find("claim-all")->isEnabled());
        Press("claim-all");
        TakeReward();
        // The card pays 15 credits and its button is disabled afterwards, so it can't be claimed
        // twice.
        QCOMPARE(game->Balance(CurrencyType::credits), gold + 15);
        QVERIFY(!Find("claim-all")->isEnabled());
    }

    void tellHowLongThereIsTime() {
        game->Visit(ScreenViewID::ObjectivesScreen);
        WAIT_UNTIL(Loop(), IsShown("objective-1"));
        const auto deadline = [&](const char* part) { return Find("deadline")->property(part).toString(); };
        QCOMPARE(deadline("title"), QString("Time left"));
        QVERIFY(!deadline("remaining").isEmpty());
        // A season has days left, told in the title alone; the separate remaining time is for the
        // shorter group.
        Press("objectives-this-season");
        WAIT_UNTIL(Loop(), deadline("title").endsWith("d left") && deadline("remaining").isEmpty());
        Press("objectives-first-steps");
        WAIT_UNTIL(Loop(), deadline("title") == "No deadline");
        Draw("objectives-first-steps");
    }

    void canBeCountedOnByTesters() {
        game->Visit(ScreenViewID::AchievementsScreen);
        WAIT_UNTIL(Loop(), IsShown("count-daily_objectives"));
        // One press counts one step, starting from none in a fresh game.
        Press("count-daily_objectives");
        WAIT_UNTIL(Loop(), Find("daily_objectives")->property("done").toInt() == 1);
        Draw("achievements");
    }
};
TEST_CLASS(ObjectivesTest);
#include "ObjectivesTest.moc"
