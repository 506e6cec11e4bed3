#pragma once

#include "MetaGameSystems.h"
#include "objectives/IObjectivesRepository.h"

class ObjectivesRepository : public IObjectivesRepository, public TaskOwner {
public:
    explicit ObjectivesRepository(IAchievementsSystem& achievements) : achievements(achievements) {}
    Task<> UpdateObjective(QString id) override { co_await achievements.UpdateAchievements({id}, 1); }
    Task<> UpdateSubObjective(QString objectiveId, QString subId) override {
        co_await achievements.UpdateAchievements({objectiveId, subId}, 1);
    }

private:
    IAchievementsSystem& achievements;
};
