/*
 * Translates between positions and their short codes by searching one table in both directions, so
 * a pair added there works for reading, writing and text keys alike.
 */
#include "helpers/PlayerPosition.h"

namespace Helpers {

static constexpr std::pair<const char*, PlayerPosition> codes[] = {
    {"GK", PlayerPosition::GK},   {"DL", PlayerPosition::DL},   {"DC", PlayerPosition::DC},
    {"DR", PlayerPosition::DR},   {"DML", PlayerPosition::DML}, {"DMC", PlayerPosition::DMC},
    {"DMR", PlayerPosition::DMR}, {"DM", PlayerPosition::DM},   {"ML", PlayerPosition::ML},
    {"MC", PlayerPosition::MC},   {"MR", PlayerPosition::MR},   {"AML", PlayerPosition::AML},
    {"AMC", PlayerPosition::AMC}, {"AMR", PlayerPosition::AMR}, {"AM", PlayerPosition::AM},
    {"FL", PlayerPosition::FL},   {"FC", PlayerPosition::FC},   {"FR", PlayerPosition::FR},
};

PlayerPosition StringToPosition(const QString& code) {
    for (const auto& [known, position] : codes)
        if (code == known) return position;
    // ANY is -1 and has every bit set, so Plays() accepts an unknown code for whatever positions
    // are wanted.
    return PlayerPosition::ANY;
}

QString PositionToString(PlayerPosition position) {
    for (const auto& [code, known] : codes)
        if (position == known) return code;
    return "";
}

QString PositionToLocalizationString(PlayerPosition position) {
    const QString code = PositionToString(position);
    // An empty code marks a combination without a row, such as Def or Left.
    return code.isEmpty() ? "N/A" : "pos-" + code.toLower();
}

}  // namespace Helpers
