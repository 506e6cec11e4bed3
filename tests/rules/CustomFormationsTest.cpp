/*
 * Checks which moves of a player the formation rules allow, and how the formation follows from the
 * occupied spaces. DrawnPitch builds the whole grid from a list of taken cells; the spaces
 * register with the controller, which counts them to judge a move. An allowed move is answered
 * with an empty text, a refused one with the message for the player.
 */
#include "CustomFormations.h"

#include "testing.h"

#include <deque>

// A pitch with all its spaces, on which a few players stand.
struct DrawnPitch {
    explicit DrawnPitch(std::vector<std::array<int, 2>> taken) {
        for (const auto& cell : CustomFormationController::CustomFormationSpaces())
            spaces.emplace_back(rules).InitSpace(cell, std::ranges::count(taken, cell.pos) > 0);
    }
    // Both cells must be on the pitch, since what FindSpace returns is used without a check.
    // CheckMove only judges, so one pitch serves several questions.
    QString Check(std::array<int, 2> from, std::array<int, 2> to) {
        return rules.CheckMove(*rules.FindSpace(from), *rules.FindSpace(to));
    }
    // Declared before the spaces and so destroyed after them: a space takes itself out of the
    // controller's list when it goes.
    CustomFormationController rules;
    // A deque leaves its elements in place while it grows at the end, so what the controller keeps
    // of earlier spaces stays valid.
    std::deque<TacticsGridSpace> spaces;
};

class CustomFormationsTest : public QObject {
    Q_OBJECT

private slots:
    void whichMovesLeaveATeam() {
        // A full four at the back, two of them in the centre.
        const std::vector<std::array<int, 2>> four = {{0, 2}, {2, 2}, {4, 2}, {6, 2}};
        const auto with = [&](std::vector<std::array<int, 2>> others) {
            others.insert(others.end(), four.begin(), four.end());
            return others;
        };
        DrawnPitch left(with({{5, 5}, {6, 6}, {3, 5}}));
        // {5, 5} and {6, 6} are on the left already, and this move would bring one more.
        QCOMPARE(left.Check({3, 5}, {5, 7}), "<color=red>Invalid!</color> Too Many Players on the Left");
        QCOMPARE(left.Check({6, 6}, {6, 5}), "");  // he was there already
        QCOMPARE(left.Check({6, 6}, {4, 6}), "");  // the middle takes more
        // Five stand in row 5, so a move within row 4 is fine, while stepping from {3, 4} to {0,
        // 5} would make six.
        DrawnPitch row(with({{1, 5}, {2, 5}, {3, 5}, {4, 5}, {5, 5}, {3, 4}}));
        QCOMPARE(row.Check({3, 4}, {2, 4}), "");
        row.spaces[0].occupied = false;  // makes room on the right
        QCOMPARE(row.Check({3, 4}, {0, 5}), "<color=red>Invalid!</color> Too Many Players in a row");
        QCOMPARE(row.Check({2, 2}, {2, 4}), "<color=red>Invalid!</color> Minimum defenders needed:3");
        DrawnPitch back(with({}));
        // The central defenders are at {2, 2} and {4, 2}; this move leaves one. The next takes
        // away a wide defender, and three with two in the centre are enough.
        QCOMPARE(back.Check({2, 2}, {0, 3}), "<color=red>Invalid!</color> At least 2 central defenders required");
        QCOMPARE(back.Check({0, 2}, {3, 5}), "");
    }
    void aMoveChangesTheFormation() {
        DrawnPitch pitch({{0, 2}, {2, 2}, {4, 2}, {6, 2}, {0, 5}, {2, 5}, {4, 5}, {6, 5}, {2, 8}, {4, 8}});
        auto& rules = pitch.rules;
        rules.InitCurrentFormation();
        // 0 is the id of the 4-4-2, not a refusal.
        QCOMPARE(rules.CheckFormationExists(), 0);
        QCOMPARE(rules.GetFormationPositionData(), (std::array{4, 4, 2}));
        QCOMPARE(rules.Move(10, *rules.FindSpace({4, 8}), *rules.FindSpace({3, 6})), "");
        // The forward who drops to {3, 6} still counts in the last number, so the data stays 4, 4,
        // 2, yet no known formation has these places and only one man is left as Forward.
        QCOMPARE(rules.GetFormationPositionData(), (std::array{4, 4, 2}));
        QVERIFY(!rules.CheckFormationExists());
        QVERIFY(rules.FindSpace({4, 8})->TakesDrops() && !rules.FindSpace({3, 6})->TakesDrops());
        QCOMPARE(rules.GetPositionCount(TacticsGridSpace::PositionSection::Forward), 1);
    }
    void closedPitchesAreForgotten() {
        CustomFormationController rules;
        {
            TacticsGridSpace space(rules);
            space.InitSpace({{0, 2}}, true);
            space.InitSpace({{1, 3}}, true);  // keeps the line that it had
            QCOMPARE(rules.GetPositionCount(TacticsGridSpace::PositionSection::Defence), 1);
            QCOMPARE(rules.TacticSpaces.size(), 1);
        }
        QVERIFY(rules.TacticSpaces.empty());
    }
};

TEST_CLASS(CustomFormationsTest);
#include "CustomFormationsTest.moc"
