// A club's last matches as FormMarks shows them: "WLWD-", a dash for one that is still to come.
#pragma once

#include "clubs/Competitions.h"

#include <QString>

// Bindings follow it.
inline QString FormText(const FormResults& form) {
    QString text;
    for (const auto result : form) text += QLatin1Char("-WDL"[std::clamp(static_cast<int>(result) + 1, 0, 3)]);
    return text;
}
