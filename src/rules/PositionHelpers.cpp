/*
 * Takes position masks apart, in which each of sixteen positions has one bit, and sorts players
 * and roles into coarser classes. Single positions come from testing a mask against every bit in
 * turn, and the text of a mask is built from that list. The basic position is worked out in one
 * place, on which both its letter and its mask rest. Nothing here keeps state, so calls may come
 * in any order.
 */
#include "PositionHelpers.h"

#include "TacticsRules.h"
#include "helpers/Helpers.h"

using Helpers::PlayerPosition;

namespace PositionConstants {

std::vector<PlayerPosition> GetPlayersEligiblePositions(int multiPosition) {
    std::vector<PlayerPosition> positions;
    for (const int position : GetAllPlayerPositions())
        if (multiPosition & position) positions.push_back(PlayerPosition(position));
    return positions;
}

// One common bit is enough for a group, so a player can be in several. The wide defensive
// midfielders DMR and DML belong to the defence groups, DMC to the midfield centre.
std::vector<int> GetMultiPosMask(int multiPosition) {
    std::vector<int> groups;
    for (const int group : {int(PlayerPosition::GK), DefenceRightMask, int(PlayerPosition::DC), DefenceLeftMask,
                            MidfieldRightMask, MidfieldCentreMask, MidfieldLeftMask, ForwardCentreMask})
        if (multiPosition & group) groups.push_back(group);
    return groups;
}

// The numbers have gaps, such as from 2 to 10, so they are listed and cannot be counted through.
std::vector<std::uint8_t> GetAllPlayerDescriptions() {
    return {1, 2, 10, 11, 12, 13, 14, 20, 21, 22, 23, 24, 25, 27, 28, 29, 40, 41, 42, 43, 44};
}

// From 1 << 0 to 1 << 15. This order is also that of the eligible positions and of the codes in a
// position text.
std::array<int, 16> GetAllPlayerPositions() {
    std::array<int, 16> positions;
    for (int i = 0; i < 16; ++i) positions[i] = 1 << i;
    return positions;
}

}  // namespace PositionConstants

namespace PositionHelpers {

using namespace PositionConstants;

// The order of the tests is the rule: the first that fits wins. Whatever fits none of them counts
// as a forward.
int GetPlayerBasicPosition(int position) {
    const auto positions = PlayerPosition(position);
    if (Plays(positions, PlayerPosition::GK)) return BasicPositionKeeper;
    if (Plays(positions, PlayerPosition::AnyDef)) return BasicPositionDefender;
    return Plays(positions, PlayerPosition::AnyMid) ? BasicPositionMidfielder : BasicPositionForward;
}

QString GetBasicPositionAnalyticString(int position) {
    static constexpr const char* names[] = {"GK", "D", "M", "F"};
    return names[GetPlayerBasicPosition(position)];
}

int GetPlayerBasicPositionMask(int position) {
    const int basic = GetPlayerBasicPosition(position);
    // outfieldPos has no entry for the keeper, hence the shift by one: a midfielder is 2 and takes
    // outfieldPos[1].
    return basic == BasicPositionKeeper ? int(PlayerPosition::GK) : outfieldPos[basic - 1];
}

PlayerMainRole IsPlayerAttackingDefendingOrBoth(int description) {
    switch (TacticsRules::PlayerRoles(description)) {
        using enum TacticsRules::PlayerRoles;
        case KEEPER:
            return PlayerMainRole::GoalKeeper;
        case BOX_TO_BOX:
            return PlayerMainRole::Both;
        case WIDE_MID:
        case WINGER:
        case ADV_PLAYMAKER:
            return PlayerMainRole::Attack;
        default:
            // Roles without a case are split by number, TARGET_MAN and above being attackers. A
            // number that is no role gets an answer too.
            return description >= int(TARGET_MAN) ? PlayerMainRole::Attack : PlayerMainRole::Defensive;
    }
}

QColor GetDonutFillColour(float fill) {
    // Widened so that the limits are compared as doubles: 0.4f is slightly more than 0.4 and 0.7f
    // slightly less than 0.7, so both are still brown.
    const double value = fill;
    return Helpers::HexToColour(value < 0.4 ? "9C0003" : value > 0.4 && value < 0.7 ? "9C6100" : "009C01");
}

QString GetPlayerPositionString(int position, bool acronym) {
    QStringList codes;
    for (const auto single : GetPlayersEligiblePositions(position)) codes << Helpers::PositionToString(single);
    // value(0) gives an empty text for a mask without positions, where an index would be out of
    // range.
    return acronym ? codes.value(0) : codes.join('/');
}

}  // namespace PositionHelpers
