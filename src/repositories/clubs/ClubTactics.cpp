/*
 * Turns each edit of the user's own formation, roles, instructions and line-up into a function on
 * the squad and gives it to SquadEdits through Edit. Nothing here fetches the squad to change it;
 * the function works on whatever squad it is called with. Roles are held by player id and not by
 * slot, so a swap has to move them as well.
 */
#include "clubs/ClubRepository.h"

#include "log.h"

using Role = TacticsInstructionRole;

// Whoever takes a player's place takes his roles too, and keeps his own.
static void UpdatePlayerRolesIfNeeded(Squad& squad, int existingPlayerID, int newPlayerID) {
    if (existingPlayerID <= 0) return;  // nobody stood there
    for (const auto role : EnumValues<Role>())
        if (role != Role::NONE && squad.GetRolePlayer(role) == existingPlayerID) squad.SetRole(role, newPlayerID);
}

Task<> ClubRepository::Edit(SquadEdits::Change change) {
    const auto club = GetUsersClub();
    if (!club) throw std::runtime_error("Club not found.");
    co_await edits.Make(club->ClubID, std::move(change));
}

Task<> ClubRepository::SetFormation(QString formation) {
    if (!GetUsersClub()) co_return Log.Error("Club not found.");
    co_await Edit([formation](Squad& squad) { squad.Formation = formation; });
}

Task<> ClubRepository::SetRole(Role role, int playerID) {
    if (!GetUsersClub()) co_return Log.Error("Club not found.");
    co_await Edit([role, playerID](Squad& squad) { squad.SetRole(role, playerID); });
}

Task<> ClubRepository::SetInstruction(TacticsInstructionType type, QString instruction) {
    if (!GetUsersClub()) co_return Log.Error("Club not found.");
    Log.Info("ClubService.SaveInstruction() " + EnumName(type) + ": " + instruction);
    co_await Edit([type, instruction](Squad& squad) { squad.SetInstruction(type, instruction); });
}

Task<> ClubRepository::SwapWithSquadPlayer(int lineupIndex, int playerID) {
    return Edit([=](Squad& squad) {
        // Roles first, while the slot still names the old player: if 31 is captain in slot 2 and
        // 40 comes in, 40 becomes captain and then takes slot 2.
        UpdatePlayerRolesIfNeeded(squad, squad.GetPlayerAt(lineupIndex), playerID);
        squad.SetPlayerAt(lineupIndex, playerID);
    });
}

Task<> ClubRepository::SwapPlayersInLineUp(int sourceLineUpIndex, int sourcePlayerID, int destinationLineUpIndex,
                                           int destinationPlayerID) {
    return Edit([=](Squad& squad) {
        // Reads the source slot, so it has to come before both writes. Those use the given ids and
        // could stand in either order.
        UpdatePlayerRolesIfNeeded(squad, squad.GetPlayerAt(sourceLineUpIndex), destinationPlayerID);
        squad.SetPlayerAt(destinationLineUpIndex, sourcePlayerID);
        squad.SetPlayerAt(sourceLineUpIndex, destinationPlayerID);
    });
}

QString ClubRepository::ConvertTacticsInstructionRoleToCamelCase(Role role) const {
    // Written out case by case, as the names don't follow from the enumerators: PEN_TAKER becomes
    // penalty_taker. A role without a case gives an empty text.
    switch (role) {
        case Role::CAPTAIN:
            return "captain";
        case Role::PEN_TAKER:
            return "penalty_taker";
        case Role::FK_LEFT:
            return "free_kicks_left";
        case Role::FK_RIGHT:
            return "free_kicks_right";
        case Role::CORNER_LEFT:
            return "corners_left";
        case Role::CORNER_RIGHT:
            return "corners_right";
        default:
            return "";
    }
}
