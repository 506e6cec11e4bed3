// Filler texts, and what is left of a text without its blanks.
#pragma once

#include "random.h"

namespace HelperStrings {

QString RandomName(RandomSource& random);
QString RandomCity(RandomSource& random);
QString RandomCompany(RandomSource& random);
QString RemoveWhiteSpace(QString text);

}  // namespace HelperStrings
