// What the player has set out to do.
#pragma once

#include "task.h"

#include <QString>

class IObjectivesRepository {
public:
    virtual ~IObjectivesRepository() = default;
    // Each advances by one.
    virtual Task<> UpdateObjective(QString id) = 0;
    virtual Task<> UpdateSubObjective(QString objectiveId, QString subId) = 0;
};
