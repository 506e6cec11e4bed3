// What a player's position mask says about him.
#pragma once

#include "helpers/PlayerPosition.h"

#include <QColor>
#include <array>
#include <cstdint>
#include <vector>

namespace PositionConstants {

inline constexpr std::uint8_t BasicPositionKeeper = 0, BasicPositionDefender = 1, BasicPositionMidfielder = 2,
                              BasicPositionForward = 3, NumBasicPositions = 4;

using Helpers::PlayerPosition;
inline constexpr int DefensivePosMask = int(PlayerPosition::GK | PlayerPosition::AnyDef),
                     AttackingPosMask = int(PlayerPosition::Mid | PlayerPosition::AM | PlayerPosition::Fwd),
                     DefenceRightMask = int(PlayerPosition::DR | PlayerPosition::DMR),
                     DefenceLeftMask = int(PlayerPosition::DL | PlayerPosition::DML),
                     MidfieldRightMask = int(PlayerPosition::Right) - int(PlayerPosition::DR),
                     MidfieldCentreMask = int(PlayerPosition::DMC | PlayerPosition::MC | PlayerPosition::AMC),
                     MidfieldLeftMask = int(PlayerPosition::Left) - int(PlayerPosition::DL),
                     ForwardCentreMask = int(PlayerPosition::Fwd);
inline constexpr std::array<int, 3> outfieldPos = {int(PlayerPosition::Def), int(PlayerPosition::AnyMid),
                                                   int(PlayerPosition::Fwd)};

enum class PlayerMainRole { Attack, Defensive, Both, GoalKeeper };

// One by one, from the keeper's to the right forward's.
std::vector<PlayerPosition> GetPlayersEligiblePositions(int multiPosition);
// The groups that he belongs to.
std::vector<int> GetMultiPosMask(int multiPosition);
std::vector<std::uint8_t> GetAllPlayerDescriptions();  // the numbers of TacticsRules::PlayerRoles
std::array<int, 16> GetAllPlayerPositions();

}  // namespace PositionConstants

namespace PositionHelpers {

// His deepest position decides: who can also play in goal is a keeper, and a defensive midfielder is a defender.
int GetPlayerBasicPosition(int position);
QString GetBasicPositionAnalyticString(int position);  // GK, D, M or F
int GetPlayerBasicPositionMask(int position);
PositionConstants::PlayerMainRole IsPlayerAttackingDefendingOrBoth(int description);
QColor GetDonutFillColour(float fill);  // red, brown or green, from empty to full
// The codes of his positions, "DR/DMR"; as an acronym only the first one.
QString GetPlayerPositionString(int position, bool acronym);
// Nothing is said about these yet.
inline QString GetPreferredFootString(int) { return ""; }
inline QString GetPlayerDescriptionString(int) { return ""; }

}  // namespace PositionHelpers
