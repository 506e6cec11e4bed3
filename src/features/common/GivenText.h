// A text of a modal: what its opener gives, or else what such modals say, in the player's language.
#pragma once

#include "localizer.h"
#include "shown.h"

inline void WriteGiven(ShownValue<QString>& text, const QString& given, ILocalizer& texts, const char* otherwise) {
    text.setBinding([&texts, given, otherwise] { return given.isEmpty() ? texts.LocalizeAsync(otherwise) : given; });
}
