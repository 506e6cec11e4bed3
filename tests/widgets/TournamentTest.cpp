/*
 * Builds knockout ladders with a TournamentBuilder and checks them in two ways. One test reads the
 * rounds, ties and winner that the builder offers, while it is handed fixtures, updates and data
 * that does not fit. The other shows the ladder in a window and moves it by call and by drag,
 * waiting in a main loop until the glide has come to rest. Rounds are numbered from 1 in the data
 * that is handed over, but from 0 in the shown list.
 */
#include "PageEngine.h"
#include "TextTable.h"
#include "TournamentBuilder.h"
#include "test_window.h"
#include "testing.h"

// A cup as its screen hands it over: what is known, and the ladder that is drawn from it.
class TournamentTest : public QObject {
    Q_OBJECT

    TextTable texts;
    // Shared by the builders of both tests, each of which is a local and ends before it.
    Clock clock;

    // Names serve as team ids as well, so a test can compare either. The user's club is "own" in
    // each tie, whether it plays in it or not.
    static TournamentFixtureData Tie(int id, const char* home, const char* away) {
        TournamentFixtureData tie;
        tie.fixtureID = id;
        tie.team1ID = tie.team1Name = home;
        tie.team2ID = tie.team2Name = away;
        tie.usersClubID = "own";
        return tie;
    }

private slots:
    void fillsALadder() {
        const LogRecorder log;
        TournamentBuilder cup(texts, clock);
        cup.Build(TournamentSize::_64);
        // 64 teams halve six times down to one winner, and the first of these rounds has 32 ties.
        QCOMPARE(cup.rounds.shown.value().size(), 6);
        QCOMPARE(cup.rounds.shown.value()[0]->ties.shown.value().size(), 32);

        auto final = Tie(7, "own", "rival");
        cup.Build(TournamentSize::_4, {{1, {1, "", {Tie(5, "own", "a"), Tie(6, "b", "rival")}}}});
        // Round 2 was not handed over, yet it exists and has its name. Its tie is not known so
        // far, so neither 7 nor -1 finds a fixture.
        QCOMPARE(cup.rounds.shown.value()[1]->name.value(), "Final");
        QVERIFY(!cup.GetFixtureDataByID(7) && !cup.GetFixtureDataByID(-1));
        cup.RefreshDataAndDisplay({{2, {2, "", {final}}}});
        // This pointer is kept across the updates below, which change the properties of the same
        // shown tie and do not replace it.
        const auto* shown = cup.rounds.shown.value()[1]->ties.shown.value()[0];
        QCOMPARE(shown->home.value().toMap()["name"], "own");
        final.score = {1, 1};
        final.penaltiesScore = {4, 5};
        final.penalties = true;
        final.status = TournamentMatchStatus::Playing;
        // The penalties already stand at 4 to 5, but no winner is named while the match is being
        // played.
        cup.UpdateFixture(7, final);
        QCOMPARE(cup.winner.value(), "");
        final.status = TournamentMatchStatus::Finished;
        cup.UpdateFixture(7, final);
        // After 1 to 1 the penalties decide. The sides count from 0, so 1 is the away team,
        // "rival".
        QCOMPARE(shown->won.value(), 1);
        QCOMPARE(cup.winner.value(), "rival");
        QVERIFY(!final.DidUserWin());

        // Round 2 of a cup of four has room for one tie, so two are reported.
        cup.RefreshDataAndDisplay({{2, {2, "", {final, final}}}});
        QVERIFY(log.Has("Passed data round 2 fixture data is larger than the round accepts"));
        // Four teams make two rounds. Data for a third is refused and the build does not count as
        // complete.
        cup.Build(TournamentSize::_4, {{1, {}}, {2, {}}, {3, {}}});
        QVERIFY(log.Has("Passed Data is larger than current tournament"));
        QVERIFY(!cup.IsBuildingComplete());
    }

    // Never beyond the last round but one.
    void goesToARound() {
        MainLoop loop;
        PageEngine engine(texts);
        TournamentBuilder cup(texts, clock);
        // Declared after the engine and the cup, so the window goes first. The page in it holds a
        // plain pointer to the cup.
        TestWindow window;
        cup.Build(TournamentSize::_64, {{1, {1, "", {Tie(1, "a", "b"), Tie(2, "c", "own")}}}});
        auto& page = window.Show(engine, "CupLadder { anchors.fill: parent }");
        page.setProperty("ladder", QVariant::fromValue(&cup));
        window.resize(900, 420);
        // Rounded to hundredths, so a glide that ends a hair beside a whole round still compares
        // equal to it.
        const auto at = [&] { return std::round(100 * page.property("at").toDouble()) / 100; };
        // The ladder is laid out anew after the resize, and positions mean nothing before that.
        WAIT_UNTIL(loop, page.property("tall").toDouble() > 1000);
        // Of the six rounds, 0 to 5, the furthest that can be gone to is 4, so 9 is cut down to
        // that.
        cup.SnapToSpecificIndex(9, true);
        WAIT_UNTIL(loop, at() == page.property("last").toInt());
        QVERIFY(at() <= 4);

        // A thumb moves it sideways by whole rounds, and up and down.
        const auto drag = [&](QPoint by, int held = 0) {
            const QPoint from(600, 300);
            QTest::mousePress(&window, Qt::LeftButton, {}, from);
            for (int i = 1; i <= 10; ++i) QTest::mouseMove(&window, from + by * i / 10, 15);
            QElapsedTimer time;
            time.start();
            // Keeps the finger still for that many milliseconds while the loop runs, so the speed
            // of the movement is gone at release.
            WaitUntil(loop, [&] { return time.hasExpired(held); });
            QTest::mouseRelease(&window, Qt::LeftButton, {}, from + by, 15);
        };
        cup.SnapToSpecificIndex(0, true);
        WAIT_UNTIL(loop, at() == 0);
        drag({-250, 0});
        WAIT_UNTIL(loop, at() == 1);
        // Held for a while, it comes to rest at the nearest round.
        drag({-100, 0}, 600);
        WAIT_UNTIL(loop, at() == 1);
        // Counts polls of the condition, not milliseconds.
        int rest = 0;  // a ladder that still glides goes on sideways
        WAIT_UNTIL(loop, ++rest > 300);
        const double share = page.property("share").toDouble();
        drag({0, -200});
        WAIT_UNTIL(loop, page.property("share").toDouble() > share);
    }
};
TEST_CLASS(TournamentTest);
#include "TournamentTest.moc"
