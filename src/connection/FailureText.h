// What a player reads of a failure that isn't expected, in his own language where the game knows what it is.
#pragma once

#include "localizer.h"

QString FailureText(const QString& why, ILocalizer& texts);  // in the server's words
QString FailureText(const std::exception& why, ILocalizer& texts);
QString FailureText(const std::exception_ptr& why, ILocalizer& texts);
