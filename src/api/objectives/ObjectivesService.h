// Progress on objectives and achievements, and what they pay.
#pragma once

#include "MetaGameSystems.h"
#include "economy/Reward.h"

class IObjectivesService {
public:
    virtual ~IObjectivesService() = default;

    Events<IAchievementsSystem&> achievementSystemChanged;

    virtual Task<> UpdateObjective(QString id, int amount) = 0;
    virtual Task<> UpdateSubObjective(QString objectiveId, QString subObjectiveId, int amount) = 0;
    // The reward of an objective or of a part of one; none when the server refuses.
    virtual Task<std::optional<Reward>> ClaimObjective(QString id) = 0;
};

class ObjectivesService : public IObjectivesService, public TaskOwner {
public:
    ObjectivesService(IAchievementsSystem& achievements, IEconomySystem& economy);
    Task<> UpdateObjective(QString id, int amount) override;
    Task<> UpdateSubObjective(QString objectiveId, QString subObjectiveId, int amount) override;
    Task<std::optional<Reward>> ClaimObjective(QString id) override;

private:
    Task<MetaGame::Achievements> Claim(QString id);

    IAchievementsSystem& achievements;
    IEconomySystem& economy;
    Subscription changes;
};
