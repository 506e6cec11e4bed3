// The game's own checks of what a player types.
#pragma once

#include "Validation.h"

#include <QStringList>

namespace RuleExtensions {

// The words that ProfanityCheck refuses, as a JSON list in Base64. The first list that can be read serves the whole
// run.
void InitializeProfanityList(const QString& base64EncodedJson);

// No word between blanks, punctuation and brackets is on the list.
Check<QString> ProfanityCheck();
// Letters with their signs, digits and blanks only.
Check<QString> SpecialCharacterCheck();
Check<QStringList> ListMustBeInRange(int min, int max);

}  // namespace RuleExtensions
