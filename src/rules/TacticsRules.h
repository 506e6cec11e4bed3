// The rule book of tactics: instructions to the team, the parts that players can play, and who matters to whom.
#pragma once

#include "helpers/PlayerPosition.h"

#include <array>
#include <cstdint>
#include <vector>

namespace TacticsRules {

enum class InstructionType {
    Tackle,
    Passing,
    Tempo,
    Workrate,
    FormationFluidity,
    BuildUpPlay,
    CounterAttack,
    TimeWasting,
    SweeperKeeper,
    Width,
    Mentality,
    AttackingStyle,
    PressingStyle,
    CreativeStyle,
    Forwards,
    Midfielders,
    Wingers,
    Backline
};

// A side position covers left and right alike.
enum class TacticalPos { UNKNOWN = -1, ALL_ROLES, GK, DC, DLR, DM, DMLR, MC, MLR, AM, AMLR, FC, FLR };

enum class PlayerRoles {
    EMPTY = 0,
    KEEPER = 1,
    MODERN_KEEPER = 2,
    STOPPER = 10,
    GENERAL_DEF = 11,
    BALL_PLAYING_DEF = 12,
    FULL_BACK = 13,
    WING_BACK = 14,
    BALL_WINNING_MID = 20,
    DEEP_LYING_PLAYMAKER = 21,
    BOX_TO_BOX = 22,
    GENERAL_MID = 23,
    PLAYMAKER = 24,
    WIDE_MID = 25,
    WINGER = 27,
    ADV_PLAYMAKER = 28,
    SUPPORT_STRIKER = 29,
    TARGET_MAN = 40,
    FINISHER = 41,
    WIDE_FORWARD = 42,
    DEEP_LYING_FORWARD = 43,
    GENERAL_FORWARD = 44
};

enum class PosPriority { NONE, VERY_LOW, LOW, AVERAGE, HIGH, EXTREME, TOP };

using Cell = std::array<int, 2>;  // column and row, as in the formations; here there are ten rows

// The key of a value's title. Counter attack and sweeper keeper are asked by 0 for yes and 1 for no, all others by
// their value. Fails with std::out_of_range for a value that the kind doesn't have.
QString GetTitleKey(InstructionType kind, int value);

// The first one is what a player does there by himself.
const std::vector<PlayerRoles>& AvailableRoles(TacticalPos position);
QString GetRoleName(PlayerRoles role);
QString GetRoleSpriteName(PlayerRoles role);  // empty for the plain ones
float GetRoleThreat(TacticalPos position);
// How much it matters to a player that this opponent is marked.
PosPriority GetMarkingPosPriority(TacticalPos own, TacticalPos opponent);

// These fail with std::out_of_range for a cell that is none.
Helpers::PlayerPosition GetFormationPosition(const Cell& cell);
TacticalPos GetTacticalPosFromPosition(const Cell& cell);
QString GetFormationPositionName(const Cell& cell);

}  // namespace TacticsRules

namespace InstructionDescriptionStrings {

// Nothing is said about the values yet: null for every kind, and empty for what is none.
QString GetDescriptionKey(TacticsRules::InstructionType kind, int value);

}  // namespace InstructionDescriptionStrings
