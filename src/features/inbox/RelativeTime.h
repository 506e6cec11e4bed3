// How long ago the assistant manager wrote: "now", "12 min", "3 wk".
#pragma once

#include "localizer.h"
#include "moment.h"

QString GetRelativeTime(ILocalizer& texts, Span elapsed);
