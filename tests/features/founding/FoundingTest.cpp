#include "Game.h"
#include "Navigator.h"
#include "pictures.h"
#include "preferences.h"
#include "test_window.h"
#include "testing.h"
#include "world/World.h"

// A new player's first minute, through the real program.
class FoundingTest : public QObject {
    Q_OBJECT

    std::unique_ptr<LogRecorder> log;
    std::unique_ptr<QTemporaryDir> folder;
    std::unique_ptr<Game> game;
    std::unique_ptr<Person> player;

    void Start() {
        player.reset();
        game.reset();
        game = std::make_unique<Game>(GameOptions{.folder = DataFolder{folder->path()}});
        player = std::make_unique<Person>(game->window);
    }
    // Until the question is asked, and the page can be touched.
    bool IsAsked(const QString& question) {
        return WaitUntil(game->loop, [&] {
            return player->Text("question") == question && !game->root->Get<Navigator>().IsLoadingScreenOrModal();
        });
    }
    void Write(const QString& name) {
        player->Press("name");
        QTest::keySequence(&game->window, QKeySequence::SelectAll);
        QTest::keyClick(&game->window, Qt::Key_Delete);
        for (const QChar letter : name) QTest::keyClick(&game->window, letter.toLatin1());
    }
    void Draw(const char* name) { SavePictures(game->window, name); }
    int Count(Sql rows) {
        int count = 0;
        game->server->Change([&](World& world) { count = world.db.Value<int>(rows).value(); });
        return count;
    }

private slots:
    void init() {
        log = std::make_unique<LogRecorder>();
        folder = std::make_unique<QTemporaryDir>();
    }
    void cleanup() {
        player.reset();
        game.reset();
    }
    void theFirstMinute() {
        Start();
        QVERIFY(IsAsked("Who takes charge?"));
        SavePicture(game->window, "founding-manager-empty");
        // A name that somebody has is refused, and so is one that breaks a rule.
        game->server->Change([](World& world) {
            world.db.Run("INSERT INTO users (id, username, created) VALUES ('rival', 'Ida Brandt', 0)");
        });
        Write("Ida Brandt");
        player->Press("next");
        WAIT_UNTIL(game->loop, player->Text("rule-2") == "Another manager has this name");
        SavePicture(game->window, "founding-manager-taken");
        Write("Ida_B");
        QVERIFY(!player->Find("next")->isEnabled());
        Write("Ida Brandt II");
        Draw("founding-manager");
        player->Press("next");

        QVERIFY(IsAsked("What will they sing?"));
        Write("Tarnmoor");
        Draw("founding-club");
        QTest::keyClick(&game->window, Qt::Key_Return);
        QVERIFY(IsAsked("Choose a badge"));
        player->Press("choice-2");
        Draw("founding-badge");
        player->Press("next");
        QVERIFY(IsAsked("Choose the home shirt"));

        // Closed in the middle, the founding goes on where it was.
        Start();
        QVERIFY(IsAsked("Choose the home shirt"));
        player->Press("choice-4");
        Draw("founding-shirt");
        player->Press("next");
        QVERIFY(IsAsked("There it stands"));
        Draw("founding-summary");
        const auto fact = [&](const char* name) { return player->Find(name)->property("fact").toString(); };
        QCOMPARE(fact("fact-manager"), "Ida Brandt II");
        QCOMPARE(fact("fact-badge"), "Brick");
        QCOMPARE(fact("fact-home"), "Amber");
        QCOMPARE(fact("fact-away"), "Pine");
        // Back to a question and forth again, nothing is lost.
        player->Press("fact-badge");
        QVERIFY(IsAsked("Choose a badge"));
        QTest::keyClick(&game->window, Qt::Key_Escape);
        QVERIFY(IsAsked("What will they sing?"));
        for (const char* question : {"Choose a badge", "Choose the home shirt", "There it stands"}) {
            player->Press("next");
            QVERIFY(IsAsked(question));
        }
        QCOMPARE(fact("fact-badge"), "Brick");
        QCOMPARE(fact("fact-home"), "Amber");
        player->Press("next");
        QVERIFY(IsAsked("One signature to go"));
        Draw("founding-sign");

        // The club is founded, but the rest of the first try fails: the second one goes on from there.
        game->server->RefuseNext(500, "out", "/competitions");
        player->Press("next");
        WAIT_UNTIL(game->loop, player->Find("message") && !game->root->Get<Navigator>().IsLoadingScreenOrModal());
        player->Press("close");
        WAIT_UNTIL(game->loop, !player->Find("message") && player->Find("next")->isEnabled());
        player->Press("next");
        WAIT_UNTIL(game->loop, player->Find("claim"));
        Draw("founding-reward");
        // Nothing can be pressed while the toast about the data pack closes.
        WAIT_UNTIL(game->loop, !game->root->Get<Navigator>().IsLoadingScreenOrModal());
        player->Press("claim");
        WAIT_UNTIL(game->loop, player->Find("season-pass"));
        SavePicture(game->window, "founding-over");
        QCOMPARE(Count("SELECT count(*) FROM terms WHERE accepted = 1"), 1);
        QCOMPARE(Count("SELECT count(*) FROM users WHERE username = 'Ida Brandt II' AND club_name = 'Tarnmoor' AND "
                       "badge = 'badge_default_3' "
                       "AND home_kit = 'kit_default_5' AND away_kit = 'kit_default_1'"),
                 1);
        QCOMPARE(Count("SELECT count(*) FROM streaks WHERE claimed <> 0"), 1);
        // Nobody has agreed to be followed.
        QVERIFY(!game->root->Get<Preferences>().Has("OptedInTracking"));

        // The next start is printed in the club's colours, and asks nothing.
        Start();
        WAIT_UNTIL(game->loop, player->Find("loading"));
        QCOMPARE(player->Text("club-name"), "Tarnmoor");
        SavePicture(game->window, "start-known");
        WAIT_UNTIL(game->loop, player->Find("season-pass"));
    }
};
TEST_CLASS(FoundingTest);
#include "FoundingTest.moc"
