// Small pieces of the game's vocabulary that many screens share. Positions and countries have headers of their own.
#pragma once

#include "ViewIds.h"
#include "core/GWDConstants.h"

#include <QColor>

namespace Helpers {

// Where a player stands on the tactics screen.
enum class TacticsUsage { LINEUP, SUB, SQUAD, ROLES };

// Three letters; the name or number of what has none.
QString AbbreviatePlayerAttribute(GWDConstants::PlayerAttributeType type);
// Null for NotDefined. Fails with std::out_of_range for a value that is no member.
QString GetAttributeLocalizationKey(GWDConstants::PlayerAttributeType type);
QString GetCompetitionTypeLocalizationString(GWDConstants::CompetitionType competition);

// 1st, 2nd, 3rd, 11th
QString AppendToPosition(int leaguePosition);
// Parts words at their capitals: "LongShots" reads "Long Shots".
QString FormatName(QString name, const QString& toRemove);
// "#RRGGBB" or "RRGGBBAA", the hash may be missing. White, and a line in the log, for what is no colour.
QColor HexToColour(const QString& hex);

// The keys of their titles; empty where there is none.
QString GetScreenTitle(UIConstants::ScreenViewID screen);
QString GetModalTitle(UIConstants::ModalViewID modal);
QString GetTabTitle(UIConstants::TabViewID tab);

}  // namespace Helpers
