/*
 * Plays simulated matches without a server and checks their statistics, their repeatability and
 * the orders a manager may give. TeamOf builds a side from a division and a group, and Played
 * calls Play until it returns false, after which goals, events or the overview are read. Tests
 * that step in during a match build the MatchSimulation themselves and call Decide between calls
 * of Play. Seeds are fixed, so a failing match can be played again.
 */
#include "season/MatchSimulation.h"
#include "testing.h"

#include <set>

using enum ServerTypes::MatchEventCategory;

// The first team of one of the groups that divisions are made of.
static Side TeamOf(int division, int group) {
    Side side;
    side.squad.Formation = "4-4-2";
    for (int place = 0; place < lineupSize; ++place) {
        // Divisions count from 1 and groups from 0, so TeamOf(1, 0) starts at id 1 and each
        // further group starts squadSize later. Equal arguments give equal sides, which lets tests
        // below match a team with itself.
        const int id = ((division - 1) * groupsOfDivision + group) * squadSize + place + 1;
        side.men[place] = {id, PositionsOf(id), FootballerOf(id).rating, 95, 75};
    }
    return side;
}

static MatchSimulation Played(const Side& home, const Side& away, int seed, bool knockOut = false) {
    MatchSimulation match({home, away, seed, knockOut, {}});
    while (match.Play()) {
    }
    return match;
}

class MatchSimulationTest : public QObject {
    Q_OBJECT
private slots:
    // The game's pitch decides, not the order of the name.
    void drawTheLines() {
        const auto attack = [](const char* formation) {
            std::vector<int> found;
            for (int slot = 0; slot < starters; ++slot)
                if (LineOf(formation, slot) == Line::Attack) found.push_back(slot);
            return found;
        };
        QCOMPARE(attack("4-4-2"), std::vector({9, 10}));
        // Counting through the name would put the lone striker in slot 10, yet the attack is slot
        // 8; in 3-4-2-1 it takes in three men.
        QCOMPARE(attack("4-3-2-1"), std::vector({8}));
        QCOMPARE(attack("3-4-2-1"), std::vector({8, 9, 10}));
        // Out of place as the board says it, too.
        static constexpr int centreBack = 4;
        QCOMPARE(Fit(centreBack, CellOf("4-4-2", 2)), 1.0);
        QVERIFY(Fit(centreBack, CellOf("4-4-2", 1)) < 1);
        QVERIFY(Fit(centreBack, CellOf("4-4-2", 10)) < Fit(centreBack, CellOf("4-4-2", 7)));
    }

    void believableResults() {
        double matches = 0, goals = 0, draws = 0, home = 0, booked = 0, sentOff = 0, changes = 0, unequal = 0,
               better = 0;
        for (int a = 0; a < clubsOfDivision; ++a) {
            for (int b = 0; b < clubsOfDivision; ++b) {
                if (a == b) continue;
                const auto match = Played(TeamOf(5, a), TeamOf(5, b), 1000 * a + b);
                const int difference = match.Goals(0) - match.Goals(1);
                ++matches, goals += match.Goals(0) + match.Goals(1), draws += difference == 0, home += difference > 0;
                // Draws and groups fewer than 8 apart are left out. The lower group number is
                // taken as the better side: with a = 1 and b = 9 a home win counts, with the two
                // reversed an away win.
                if (std::abs(a - b) >= 8 && difference) ++unequal, better += (difference > 0) == (a < b);
                for (const auto& event : match.Events()) {
                    booked += event.cat == CAT_EVENT_BOOKED;
                    changes += event.cat == CAT_EVENT_SUBMADE;
                    sentOff += event.cat == CAT_EVENT_SENTOFF || event.cat == CAT_EVENT_2NDBOOKING;
                }
            }
        }
        // The limits are per match: over 100 matches, 2.2 to 3.2 goals means a total from 220 to
        // 320.
        const auto between = [&](double low, double count, double high) {
            return count >= low * matches && count <= high * matches;
        };
        QVERIFY(between(2.2, goals, 3.2));
        QVERIFY(between(0.18, draws, 0.33));
        QVERIFY(between(0.38, home, 0.55));
        QVERIFY(between(2, booked, 4.5));
        QVERIFY(between(0.05, sentOff, 0.3));
        QVERIFY(between(3, changes, 8));
        QVERIFY(better > 0.58 * unequal && better < 0.9 * unequal);

        int won = 0;
        for (int i = 0; i < 50; ++i) {
            const auto match = Played(TeamOf(10, i % clubsOfDivision), TeamOf(1, i % clubsOfDivision), i);
            won += match.Goals(1) > match.Goals(0);
        }
        QVERIFY(won >= 45);
    }

    void buildingsCount() {
        int ahead[2] = {}, injuries[2] = {};
        for (const bool built : {false, true}) {
            Side home = TeamOf(5, 0);
            // Both sides are the same team and both rounds use the same seeds, so only these two
            // values can cause the differences counted.
            if (built) home.pitch = 1.5, home.prevention = 0.5;
            for (int seed = 0; seed < 200; ++seed) {
                const auto match = Played(home, TeamOf(5, 0), seed);
                ahead[built] += match.Goals(0) - match.Goals(1);
                for (const auto& event : match.Events())
                    injuries[built] += event.cat == CAT_EVENT_INJURED && event.TeamId == 0;
            }
        }
        // Over 200 matches that is more than a tenth of a goal each.
        QVERIFY(ahead[1] > ahead[0] + 20);
        QVERIFY(injuries[1] < injuries[0]);
    }

    void repeatAMatch() {
        const auto play = [](int seed, const Decision& decision) {
            MatchSimulation match({TeamOf(3, 1), TeamOf(3, 2), seed, false, {}});
            // The second look at the minute keeps a decision for minute 0 from being sent at all.
            while (match.Play())
                if (match.Minute() == decision.minute && decision.minute) match.Decide(decision);
            return ToJsonText(match.Overview());
        };
        QCOMPARE(play(7, {}), play(7, {}));
        QVERIFY(play(7, {}) != play(8, {}));
        const Decision attack{30, 0, -1, -1, "mentality", "Very Attacking"};
        QCOMPARE(play(7, attack), play(7, attack));
        QVERIFY(play(7, {}) != play(7, attack));
    }

    void obeyTheManager() {
        MatchSimulation match({TeamOf(3, 1), TeamOf(3, 2), 7, false, {}});
        match.Decide({0, 0, -1, -1, "manager", "here"});
        while (match.Minute() < 10) match.Play();
        // An empty answer means accepted; a refusal gives a text. The change brings number 13 into
        // place 4 and uses up one substitution.
        QCOMPARE(match.Decide({10, 0, 4, 13}), QString());
        QCOMPARE(match.PlaceOf(0, 13), 4);
        QCOMPARE(match.SubstitutionsLeft(0), MatchSimulation::substitutions - 1);
        QCOMPARE(match.Decide({10, 0, 2, 7}), QString());  // two who play swap
        QCOMPARE(match.SubstitutionsLeft(0), MatchSimulation::substitutions - 1);
        QCOMPARE(match.Decide({10, 0, -1, -1, "formation", "4-3-3"}), QString());
        QCOMPARE(match.Decide({10, 0, -1, -1, "passingStyle", "Short"}), QString());
        // Among these are a place swapped with itself, two from beyond the starters, a number out
        // of range, and a formation and a key that don't exist.
        for (const auto& wrong : {Decision{10, 0, 5, 13},
                                  {10, 0, 3, 3},
                                  {10, 0, 12, 14},
                                  {10, 0, 5, 99},
                                  {10, 0, -1, -1, "formation", "9-9-9"},
                                  {10, 0, -1, -1, "referee", "ours"}})
            QVERIFY(!match.Decide(wrong).isEmpty());
        while (match.Play()) {
        }
        const auto stats = match.Overview().TeamStats[0].PlyStats;
        QCOMPARE(stats[4].timefinnish, 10.f);
        QCOMPARE(stats[13].timestart, 10.f);
        QCOMPARE(match.Overview().Subs[0].size(), std::size_t(1));  // the assistant kept out of it
        MatchSimulation again(match.GetScript());                   // as after a crash
        while (again.Play()) {
        }
        // No Decide is called on the second match, so the script has to carry the decisions with
        // their minutes beside the sides and the seed.
        QCOMPARE(ToJsonText(again.Overview()), ToJsonText(match.Overview()));
    }

    void decideOnPenalties() {
        int shootOuts = 0;
        for (int seed = 0; seed < 40; ++seed) {
            const auto match = Played(TeamOf(3, 1), TeamOf(3, 1), seed, true);
            QCOMPARE(match.Events().back().cat, CAT_EVENT_FULLTIME);
            if (match.Goals(0) != match.Goals(1)) continue;
            ++shootOuts;
            // Nobody has a second kick among the first five.
            for (int side : {0, 1}) {
                // Relies on the enumeration placing the kicks of a shoot-out from
                // CAT_EVENT_PENALTY_GOAL on. At most five takers a side are kept, and a set
                // smaller than the list would mean that one came twice.
                std::vector<int> takers;
                for (const auto& event : match.Events())
                    if (event.cat >= CAT_EVENT_PENALTY_GOAL && event.TeamId == side && takers.size() < 5)
                        takers.push_back(event.Code[0]);
                QCOMPARE(std::set(takers.begin(), takers.end()).size(), takers.size());
            }
            QVERIFY(match.Penalties(0) != match.Penalties(1));
        }
        // Keeps the test from passing merely because hardly a match got as far as a shoot-out.
        QVERIFY(shootOuts > 3);
    }
};
TEST_CLASS(MatchSimulationTest);
#include "MatchSimulationTest.moc"
