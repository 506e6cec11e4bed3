/*
 * Looks up what an instruction, a position or a role stands for in fixed tables. A cell of the
 * pitch is first turned into a single position, then into a tactical position that no longer tells
 * left from right, and that in turn selects roles, threat and marking priority. Most tables are
 * indexed directly by enum value, so the order of the enums and of the rows must change together.
 * Nothing is altered after it is set up.
 */
#include "TacticsRules.h"

#include "InstructionTables.h"
#include "PositionHelpers.h"

#include <span>
#include <stdexcept>

using Helpers::PlayerPosition;

namespace TacticsRules {

// In the order of the kinds.
static constexpr std::span<const InstructionOption> instructions[] = {
    tacklingStyles,         passingStyles,      tempoStyle,    workrateStyle, formationFluidityStyle,
    BuildUpPlayStyle,       CounterAttackStyle, TimeWasting,   SweeperKeeper, widthStyle,
    mentalityStyle,         attackingStyle,     pressingStyle, creativeStyle, forwardsInstruction,
    midfieldersInstruction, wingersInstruction, backLineStyle};

// A negative kind becomes a huge number in the cast, so the one comparison rejects both ends.
static bool IsKind(InstructionType kind) { return std::size_t(kind) < std::size(instructions); }

// An unknown kind gives an empty key, but an unknown value of a known kind throws.
QString GetTitleKey(InstructionType kind, int value) {
    if (!IsKind(kind)) return "";
    // These two kinds arrive counted from 0 and are moved to the numbers of their tables: a
    // counter attack of 1 becomes 3 and yields "no". Other kinds must come with the table's own
    // number.
    if (kind == InstructionType::CounterAttack) value += CounterAttackOn;
    if (kind == InstructionType::SweeperKeeper) value += SweeperKeeperOn;
    for (const auto& option : instructions[int(kind)])
        if (option.value == value) return option.title;
    throw std::out_of_range("There is no such instruction: " + std::to_string(value));
}

// The lists are built once, at the first call, and live until the program ends, so the reference
// may be kept.
const std::vector<PlayerRoles>& AvailableRoles(TacticalPos position) {
    using enum PlayerRoles;
    // From UNKNOWN to FLR.
    static const std::vector<PlayerRoles> roles[] = {
        {EMPTY},
        {EMPTY},
        {KEEPER, MODERN_KEEPER},
        {GENERAL_DEF, STOPPER, BALL_PLAYING_DEF},
        {FULL_BACK, WING_BACK},
        {BALL_WINNING_MID, DEEP_LYING_PLAYMAKER, BOX_TO_BOX},
        {FULL_BACK, WING_BACK, WIDE_MID},
        {GENERAL_MID, BALL_WINNING_MID, BOX_TO_BOX, PLAYMAKER, ADV_PLAYMAKER},
        {WIDE_MID, WINGER, WING_BACK, PLAYMAKER},
        {ADV_PLAYMAKER, SUPPORT_STRIKER},
        {WINGER, ADV_PLAYMAKER, WIDE_FORWARD},
        {GENERAL_FORWARD, TARGET_MAN, FINISHER, DEEP_LYING_FORWARD},
        {WIDE_FORWARD, GENERAL_FORWARD, WINGER},
    };
    // UNKNOWN is -1 and therefore takes row 0. The index is not checked, so a new position needs
    // its row here at the matching place.
    return roles[int(position) + 1];
}

QString GetRoleName(PlayerRoles role) { return role == PlayerRoles::EMPTY ? "Empty" : "Missing"; }

QString GetRoleSpriteName(PlayerRoles role) {
    switch (role) {
        using enum PlayerRoles;
        case MODERN_KEEPER:
            return "ModernKeeper";
        case STOPPER:
            return "Stopper";
        case BALL_PLAYING_DEF:
            return "BallPlayingDefender";
        case WING_BACK:
            return "Wingback";
        case BALL_WINNING_MID:
            return "BallWinningMid";
        case DEEP_LYING_PLAYMAKER:
            return "DeepLyingPlaymaker";
        case BOX_TO_BOX:
            return "BoxToBox";
        case PLAYMAKER:
            return "Playmaker";
        case WIDE_MID:
            return "WideMid";
        case WINGER:
            return "Winger";
        case ADV_PLAYMAKER:
            return "AdvPlaymaker";
        case SUPPORT_STRIKER:
            return "SupportStriker";
        case TARGET_MAN:
            return "TargetMan";
        case FINISHER:
            return "Finisher";
        case WIDE_FORWARD:
            return "WideForward";
        case DEEP_LYING_FORWARD:
            return "DeepLyingForward";
        // Besides EMPTY this covers the plain roles, such as KEEPER, FULL_BACK and GENERAL_MID,
        // which have no sprite name.
        default:
            return "";
    }
}

// Guards the two tables below, which have ten entries from DC to FLR. It holds only while those
// positions follow each other in the enum.
static bool IsOutfield(TacticalPos position) { return position >= TacticalPos::DC && position <= TacticalPos::FLR; }

// Rises from 0 for a central defender to 1 for the forwards; a keeper or an unknown position also
// gives 0.
float GetRoleThreat(TacticalPos position) {
    static constexpr float threats[] = {0, 0.2f, 0.2f, 0.4f, 0.5f, 0.7f, 0.85f, 0.85f, 1, 1};  // from DC on
    return IsOutfield(position) ? threats[int(position) - int(TacticalPos::DC)] : 0;
}

// Not symmetric: the row is the marking player, the column the opponent. DC against DC reads '1',
// against FLR '5', and subtracting '0' makes the digit the enum's number. The eleventh character
// of each row is the closing zero.
PosPriority GetMarkingPosPriority(TacticalPos own, TacticalPos opponent) {
    // Both from DC on.
    static constexpr char priorities[10][11] = {"1122335465", "1323344546", "0011225443", "0313234544", "0011223344",
                                                "0011223344", "0000002233", "0000002233", "0000002233", "0000002233"};
    if (!IsOutfield(own) || !IsOutfield(opponent)) return PosPriority::NONE;
    const int first = int(TacticalPos::DC);
    return PosPriority(priorities[int(own) - first][int(opponent) - first] - '0');
}

// The flanks widen towards the opponent's goal: in column 1, row 6 is still AMC but row 7 is AMR.
// Row 9 lies beyond the nine rows of a formation and counts like row 8.
PlayerPosition GetFormationPosition(const Cell& cell) {
    using enum PlayerPosition;
    static constexpr PlayerPosition grid[10][7] = {
        {GK, GK, GK, GK, GK, GK, GK},        {DR, DC, DC, DC, DC, DC, DL},        {DR, DC, DC, DC, DC, DC, DL},
        {DMR, DMC, DMC, DMC, DMC, DMC, DML}, {DMR, DMC, DMC, DMC, DMC, DMC, DML}, {MR, MC, MC, MC, MC, MC, ML},
        {AMR, AMC, AMC, AMC, AMC, AMC, AML}, {AMR, AMR, AMC, AMC, AMC, AML, AML}, {FR, FR, FC, FC, FC, FL, FL},
        {FR, FR, FC, FC, FC, FL, FL},
    };
    // The array does not check its indices, so this must come first. A cell holds the column
    // first, the grid takes the row first.
    if (cell[0] < 0 || cell[0] > 6 || cell[1] < 0 || cell[1] > 9) throw std::out_of_range("no cell of the pitch");
    return grid[cell[1]][cell[0]];
}

// Each position in the grid has its case here, with left and right merged. A cell off the pitch
// does not end as UNKNOWN; the exception from GetFormationPosition passes through.
TacticalPos GetTacticalPosFromPosition(const Cell& cell) {
    switch (GetFormationPosition(cell)) {
        using enum PlayerPosition;
        case GK:
            return TacticalPos::GK;
        case DL:
        case DR:
            return TacticalPos::DLR;
        case DC:
            return TacticalPos::DC;
        case DML:
        case DMR:
            return TacticalPos::DMLR;
        case DMC:
            return TacticalPos::DM;
        case ML:
        case MR:
            return TacticalPos::MLR;
        case MC:
            return TacticalPos::MC;
        case AML:
        case AMR:
            return TacticalPos::AMLR;
        case AMC:
            return TacticalPos::AM;
        case FL:
        case FR:
            return TacticalPos::FLR;
        case FC:
            return TacticalPos::FC;
        default:
            return TacticalPos::UNKNOWN;
    }
}

QString GetFormationPositionName(const Cell& cell) {
    // A cell has exactly one position, so the text is a single code without a slash.
    return PositionHelpers::GetPlayerPositionString(int(GetFormationPosition(cell)), false);
}

}  // namespace TacticsRules

QString InstructionDescriptionStrings::GetDescriptionKey(TacticsRules::InstructionType kind, int) {
    return TacticsRules::IsKind(kind) ? QString() : QString("");
}
