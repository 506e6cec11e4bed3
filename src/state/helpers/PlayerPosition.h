// The positions that a player can play, as flags: his positions are all those of his single ones.
#pragma once

#include <QString>

namespace Helpers {

enum class PlayerPosition : int {
    GK = 1,
    DL = 2,
    DC = 4,
    DR = 8,
    DML = 16,
    DMC = 32,
    DMR = 64,
    ML = 128,
    MC = 256,
    MR = 512,
    AML = 1024,
    AMC = 2048,
    AMR = 4096,
    FL = 8192,
    FC = 16384,
    FR = 32768,

    DM = DML | DMC | DMR,
    AM = AML | AMC | AMR,
    Def = DL | DC | DR,
    Mid = ML | MC | MR,
    Fwd = FL | FC | FR,
    AnyDef = Def | DM,
    AnyMid = DM | Mid | AM,
    Left = DL | DML | ML | AML | FL,
    Centre = DC | DMC | MC | AMC | FC,
    Right = DR | DMR | MR | AMR | FR,
    ANY = -1  // also what an unknown code stands for
};
constexpr PlayerPosition operator|(PlayerPosition a, PlayerPosition b) { return PlayerPosition(int(a) | int(b)); }
constexpr PlayerPosition operator&(PlayerPosition a, PlayerPosition b) { return PlayerPosition(int(a) & int(b)); }
// Whether he plays at least one of the wanted ones.
constexpr bool Plays(PlayerPosition positions, PlayerPosition wanted) {
    return (positions & wanted) != PlayerPosition();
}

// "DMC"; exactly as written here.
PlayerPosition StringToPosition(const QString& code);
// Combinations other than DM and AM have no code.
QString PositionToString(PlayerPosition position);
// The key of a position's name, "pos-dmc". Combinations other than DM and AM have none: "N/A".
QString PositionToLocalizationString(PlayerPosition position);

}  // namespace Helpers
