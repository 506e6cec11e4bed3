// The manager's career in figures.
#pragma once

#include "task.h"

#include <QString>

class IClubStatsRepository {
public:
    virtual ~IClubStatsRepository() = default;
    // The signed-in manager's, into the summary of the club with this id.
    virtual Task<> GetManagerStats(QString id) = 0;
};
