/*
 * Checks the lookups behind the tactics screens: titles of instructions, places on the pitch with
 * their roles and marking priorities, and what the bits of a position mask mean. Most are tables,
 * so the tests pick typical entries along with the edges. Inputs outside a table differ in effect:
 * some throw, others give an empty text or a fallback, and callers have to know which.
 */
#include "TacticsRules.h"

#include "PositionHelpers.h"
#include "testing.h"

using namespace TacticsRules;
using Helpers::PlayerPosition;

class TacticsRulesTest : public QObject {
    Q_OBJECT

private slots:
    void titlesOfInstructions() {
        using enum InstructionType;
        // A kind without titles, like the last one here, gives an empty key. A kind that has
        // titles throws for a value outside its list, as the two checks after the loop show.
        const std::tuple<InstructionType, int, const char*> cases[] = {{Tackle, 5, "inst-tacklingstyle-5"},
                                                                       {CounterAttack, 0, "yes"},
                                                                       {CounterAttack, 1, "no"},
                                                                       {SweeperKeeper, 1, "no"},
                                                                       {Workrate, 2, "inst-tempoid-2"},
                                                                       {CreativeStyle, 3, "tactical-option-bold"},
                                                                       {Backline, 3, "intensity-high"},
                                                                       {InstructionType(18), 1, ""}};
        for (const auto& [kind, value, key] : cases) QCOMPARE(GetTitleKey(kind, value), key);
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, GetTitleKey(Tackle, 1));
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, GetTitleKey(CounterAttack, 2));
    }
    void placesAndWhoMattersThere() {
        // Cells are {column, row}. Column 6 is the last one, so {7, 0} throws further down.
        const std::pair<Cell, TacticalPos> cases[] = {{{3, 0}, TacticalPos::GK},
                                                      {{0, 2}, TacticalPos::DLR},
                                                      {{3, 4}, TacticalPos::DM},
                                                      {{6, 6}, TacticalPos::AMLR},
                                                      {{2, 9}, TacticalPos::FC}};
        for (const auto& [cell, position] : cases) QCOMPARE(GetTacticalPosFromPosition(cell), position);
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, GetFormationPosition({7, 0}));
        // The order of the arguments counts: DC with FC is TOP, while FC with DC is NONE.
        QCOMPARE(GetMarkingPosPriority(TacticalPos::DC, TacticalPos::FC), PosPriority::TOP);
        QCOMPARE(GetMarkingPosPriority(TacticalPos::DM, TacticalPos::AM), PosPriority::EXTREME);
        QCOMPARE(GetMarkingPosPriority(TacticalPos::FC, TacticalPos::DC), PosPriority::NONE);
        QCOMPARE(GetMarkingPosPriority(TacticalPos::GK, TacticalPos::FC), PosPriority::NONE);
        QCOMPARE(GetRoleThreat(TacticalPos::MLR), 0.7f);
        QCOMPARE(GetRoleThreat(TacticalPos::GK), 0);
        QCOMPARE(AvailableRoles(TacticalPos::MC).size(), 5);
        // The order within the list is part of what is checked, since entries are read by index.
        QCOMPARE(AvailableRoles(TacticalPos::MC)[0], PlayerRoles::GENERAL_MID);
        QCOMPARE(AvailableRoles(TacticalPos::FLR)[2], PlayerRoles::WINGER);
        QCOMPARE(GetRoleSpriteName(PlayerRoles::WIDE_FORWARD), "WideForward");
        // A role without a sprite of its own gives an empty name and doesn't throw.
        QCOMPARE(GetRoleSpriteName(PlayerRoles::FULL_BACK), "");
    }
    void whatAPositionMaskSays() {
        using namespace PositionHelpers;
        const std::vector positions = {PlayerPosition::GK, PlayerPosition::MR, PlayerPosition::FC};
        // Four bits give three positions: a bit that has no position is passed over without an
        // error.
        QCOMPARE(PositionConstants::GetPlayersEligiblePositions(1 + 512 + 16384 + 65536), positions);
        // Each position widens to a group that contains it: 8 becomes 72 = 8 + 64, and 256 becomes
        // 2336 = 32 + 256 + 2048. The three bits of 57344 = 8192 + 16384 + 32768 likewise give
        // three groups, the last being all three together.
        QCOMPARE(PositionConstants::GetMultiPosMask(8 + 256), std::vector({72, 2336}));
        QCOMPARE(PositionConstants::GetMultiPosMask(57344), std::vector({37440, 9360, 57344}));
        // With bits from two groups the one further back decides, so 1 + 4 is 0. An empty mask
        // isn't refused but falls into the last group, 3.
        for (const auto& [mask, basic] : {std::pair(1 + 4, 0), {32, 1}, {256, 2}, {16384, 3}, {0, 3}})
            QCOMPARE(GetPlayerBasicPosition(mask), basic);
        // The mask covers the basic position and not the bit itself: 64 counts as a defender, and
        // 14 = 2 + 4 + 8 doesn't contain it.
        QCOMPARE(GetPlayerBasicPositionMask(64), 14);
        QCOMPARE(GetBasicPositionAnalyticString(2048), "M");
        QCOMPARE(GetPlayerPositionString(8 + 64, false), "DR/DMR");
        using enum PositionConstants::PlayerMainRole;
        // Leanings don't follow the numbering: 27 is Attack, 29 is Defensive and 44 is Attack
        // again, so a range check can't replace the lookup.
        for (const auto& [role, leaning] :
             {std::pair(1, GoalKeeper), {2, Defensive}, {22, Both}, {27, Attack}, {29, Defensive}, {44, Attack}})
            QCOMPARE(IsPlayerAttackingDefendingOrBoth(role), leaning);
        QCOMPARE(GetDonutFillColour(0.39f), QColor("#9C0003"));
        // As a float, 0.7 is about 0.69999999, so it stays below a bound of 0.7 held as a double
        // and gets the middle colour.
        QCOMPARE(GetDonutFillColour(0.7f), QColor("#9C6100"));  // which is a little less
        QCOMPARE(GetDonutFillColour(0.75f), QColor("#009C01"));
    }
};

TEST_CLASS(TacticsRulesTest);
#include "TacticsRulesTest.moc"
