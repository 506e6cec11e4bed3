// What the player has set out to do, and what it pays.
#pragma once

#include "events.h"
#include "task.h"

#include <QString>

class IObjectivesRepository {
public:
    virtual ~IObjectivesRepository() = default;

    // After each change of the objectives, once the state holds it.
    Events<> OnObjectivesPopulated;
    void RemoveAllListeners() { OnObjectivesPopulated.Complete(); }

    // Each advances by one. A part moves its objective on as well; one that the state doesn't know is left alone.
    virtual Task<> UpdateObjective(QString id) = 0;
    virtual Task<> UpdateSubObjective(QString objectiveId, QString subId) = 0;
    // A refused claim fails.
    virtual Task<> ClaimObjective(QString id) = 0;
    virtual Task<> ClaimSubObjective(QString id, QString subId) = 0;
    // Advances all that this statistic moves on, by one whatever the increment. Nobody waits for it.
    virtual void UpdateAchievementWithStat(const QString& stat, int increment) = 0;
    virtual Task<> Refresh() = 0;
};
