// Squads on the wire: line-up, formation, roles and instructions.
#pragma once

#include "ServerPlayers.h"

namespace ServerTypes {

// Holds no slot number: the place in the line-up vector is the slot. Sorting the vector or
// removing an entry therefore moves players to other positions.
struct LineupPlayer {
    int PlayerInstanceId = 0;
    template <class V> void Fields(V& v) { v("player_instance_id", PlayerInstanceId); }
};

// Who holds each role, by player instance id.
struct RoleEntry {
    // An id of 0 is the default, so a role that nobody was given reads as 0.
    int Captain = 0, CornersLeft = 0, CornersRight = 0, FreeKicksLeft = 0, FreeKicksRight = 0, PenaltyTaker = 0;
    template <class V> void Fields(V& v) {
        v("captain", Captain), v("corners_left", CornersLeft), v("corners_right", CornersRight),
            v("free_kicks_left", FreeKicksLeft), v("free_kicks_right", FreeKicksRight),
            v("penalty_taker", PenaltyTaker);
    }
};

// Each member is a whole RoleEntry, not one id, so the captain's id is reached as Captain.Captain.
// It is not interchangeable with the RoleEntry that squads hold.
struct Roles {
    RoleEntry Captain, PenaltyTaker, FreeKicksLeft, FreeKicksRight, CornersLeft, CornersRight;
    FIELDS(Captain, PenaltyTaker, FreeKicksLeft, FreeKicksRight, CornersLeft, CornersRight)
};

// Changes one role at a time, and names the role in text instead of having a member for each.
struct RolePatch {
    QString Role;
    int PlayerInstanceId = 0;
    template <class V> void Fields(V& v) { v("role", Role, OmitNull), v("playerInstanceId", PlayerInstanceId); }
};

// What the tactics editor sets, as squads and match teams carry it.
struct Instructions {
    // These start as null strings and are visited without OmitNull, in contrast to Tactics.
    QString Attacking, Backline, CounterAttack, FocusPassing, Marking, Mentality, PassingStyle, PlayOffsideTrap,
        Pressing, Tackling, Tempo;
    template <class V> void Fields(V& v) {
        v("attacking", Attacking), v("backline", Backline), v("counter_attack", CounterAttack),
            v("focus_passing", FocusPassing), v("marking", Marking), v("mentality", Mentality),
            v("passing_style", PassingStyle), v("play_offside_trap", PlayOffsideTrap), v("pressing", Pressing),
            v("tackling", Tackling), v("tempo", Tempo);
    }
};

// The squad as the client saves it.
struct SquadV2Base : Instructions {
    QString Formation;
    std::vector<LineupPlayer> Lineup;  // by slot: 0 to 10 start, 11 to 15 are substitutes
    RoleEntry Roles;
    template <class V> void Fields(V& v) {
        v("formation", Formation), v("lineup", Lineup), v("roles", Roles);
        // Needed because this Fields hides the one in Instructions; without the call the tactics
        // would be left out.
        Instructions::Fields(v);
    }
};

struct SquadV2 : SquadV2Base {
    QString ClubId;
    float DefenseRating = 0, MidRating = 0, AttackRating = 0, OverallRating = 0;
    std::vector<Player> players;  // only in replies that carry them
    template <class V> void Fields(V& v) {
        // This runs down the chain first: formation, line-up and roles, then the instructions, and
        // after them the club's own fields below.
        SquadV2Base::Fields(v);
        v("club_id", ClubId), v("def_rating", DefenseRating), v("mid_rating", MidRating), v("att_rating", AttackRating),
            v("overall_rating", OverallRating), v("players", players, OmitNull);
    }
};

// Has the same eleven settings as Instructions, but under camel case keys such as passingStyle
// instead of passing_style. The types are unrelated, so a new setting has to be added to both and
// copied field by field.
struct Tactics {
    // An empty literal makes a QString that is empty but not null, so a fresh Tactics has no null
    // strings for OmitNull to act on.
    QString Mentality = "", Tempo = "", PassingStyle = "", FocusPassing = "", CounterAttack = "", Attacking = "",
            Pressing = "", PlayOffsideTrap = "", Backline = "", Tackling = "", Marking = "";
    // Qt treats null and empty strings as equal, so two Tactics can compare equal although just
    // one of them holds nulls.
    bool operator==(const Tactics&) const = default;
    template <class V> void Fields(V& v) {
        v("mentality", Mentality, OmitNull), v("tempo", Tempo, OmitNull), v("passingStyle", PassingStyle, OmitNull),
            v("focusPassing", FocusPassing, OmitNull), v("counterAttack", CounterAttack, OmitNull),
            v("attacking", Attacking, OmitNull), v("pressing", Pressing, OmitNull),
            v("playOffsideTrap", PlayOffsideTrap, OmitNull), v("backline", Backline, OmitNull),
            v("tackling", Tackling, OmitNull), v("marking", Marking, OmitNull);
    }
};

}  // namespace ServerTypes
