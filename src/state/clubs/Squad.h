// A club's squad: who plays where and who has which role. Fixtures and live matches hold squads of this form too.
#pragma once

#include "ServerClubs.h"
#include "enum_names.h"
#include "fields.h"
#include "reactive_list.h"

NAMED_ENUM(TacticsInstructionRole, int, NONE = 0, CAPTAIN = 1, PEN_TAKER = 2, FK_LEFT = 3, FK_RIGHT = 4,
           CORNER_LEFT = 5, CORNER_RIGHT = 6);
NAMED_ENUM(TacticsInstructionType, int, tackling = 0, passingStyle = 1, tempo = 2, mentality = 3, attacking = 4,
           pressing = 5);

struct LineupPlayer {
    Reactive<int> PlayerInstanceId;
    Reactive<int>
        Position;  // the slot, not a place on the pitch: 0 the goalkeeper, up to 10 starters, then substitutes

    FIELDS(PlayerInstanceId, Position)
};

// Player instance ids; -1 while nobody has the role.
struct Roles {
    Reactive<int> Captain = -1, PenaltyTaker = -1, FreeKicksLeft = -1, FreeKicksRight = -1, CornersLeft = -1,
                  CornersRight = -1;

    // The holder of its player; nothing, and a line in the log, for what is no role.
    static Reactive<int> Roles::* Find(TacticsInstructionRole role);
    int Of(TacticsInstructionRole role) const;  // -1 for what is no role

    FIELDS(Captain, PenaltyTaker, FreeKicksLeft, FreeKicksRight, CornersLeft, CornersRight)
};

// Empty, and a line in the log, for what is no instruction.
const QString& InstructionOf(const ServerTypes::Tactics& tactics, TacticsInstructionType type);
void SetInstruction(Reactive<ServerTypes::Tactics>& tactics, TacticsInstructionType type, const QString& instruction);

// What the last check of the line-up found wrong.
struct Validation {
    std::vector<int> outOfContractPlayerIDs;
    bool isGKValid = true;
    std::vector<int> invalidPlayers;       // nobody knows them
    std::vector<int> duplicatePlayerIDs;   // two instances of one footballer
    std::vector<int> inEligiblePlayerIDs;  // injured or suspended

    bool IsLineupValid() const {
        return isGKValid && invalidPlayers.empty() && inEligiblePlayerIDs.empty() && duplicatePlayerIDs.empty() &&
               outOfContractPlayerIDs.empty();
    }

    FIELDS(outOfContractPlayerIDs, isGKValid, invalidPlayers, duplicatePlayerIDs, inEligiblePlayerIDs)
};

struct Squad {
    QString ClubId;
    Reactive<QString> Formation;  // 4-4-2
    Reactive<ServerTypes::Tactics> Tactics;
    Reactive<ServerTypes::AvgRating> AvgRating;
    ReactiveSerialisableCollection<std::shared_ptr<LineupPlayer>> Lineup;
    ::Roles Roles;
    ::Validation Validation;

    bool IsCaptain(int playerId) const { return Roles.Captain == playerId; }
    bool IsInLineup(int playerId) const;
    std::vector<int> GetLineUpPlayerIDs() const;
    // By slot; entries of one slot keep their order.
    std::vector<std::shared_ptr<LineupPlayer>> GetSlots() const;
    // By slot, from the goalkeeper on. Whoever observes a slot goes on hearing of it.
    void SetLineup(const std::vector<int>& playerIds);

    // What doesn't exist is logged, reads as -1 or empty, and can't be changed.
    bool HasSlot(int slot) const;
    int GetPlayerAt(int slot) const;
    int GetSlotOf(int playerId) const;
    void SetPlayerAt(int slot, int playerId);
    int GetRolePlayer(TacticsInstructionRole role) const { return Roles.Of(role); }
    void SetRole(TacticsInstructionRole role, int playerId);
    QString GetInstruction(TacticsInstructionType type) const { return InstructionOf(Tactics, type); }
    void SetInstruction(TacticsInstructionType type, const QString& instruction) {
        ::SetInstruction(Tactics, type, instruction);
    }

    FIELDS(ClubId, Formation, Tactics, AvgRating, Lineup, Roles, Validation)
};
