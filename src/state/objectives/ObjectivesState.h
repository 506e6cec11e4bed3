// The player's objectives: daily, weekly, seasonal and one-time tasks, achievements and the tasks of daily logins.
#pragma once

#include "core/BaseState.h"
#include "objectives/Objective.h"

struct ObjectivesStateData : BaseData {
    using Counts = ReactiveSerialisableDictionary<ObjectiveType, std::shared_ptr<Reactive<int>>>;

    ObjectivesStateData();

    ReactiveSerialisableCollection<std::shared_ptr<Objective>> Objectives;
    // Each type has its counter from the start: how many tasks remain, and how many rewards wait.
    Counts IncompleteCount, UnclaimedCount;

    void AddObjective(std::shared_ptr<Objective> objective) { AddObjectives({std::move(objective)}); }
    void AddObjectives(const std::vector<std::shared_ptr<Objective>>& objectives);
    // Whoever changes objectives in place counts them again.
    void RefreshIncompleteCount();
    void SetUnclaimedCount(ObjectiveType type);
    void Recount(ObjectiveType type);  // both
    void Reset();

    FIELDS(Saving, Objectives, IncompleteCount, UnclaimedCount)
};

struct ObjectiveClaimedEvent {
    QString ID;
};

class ObjectivesState : public State<ObjectivesStateData> {
public:
    std::shared_ptr<Objective> GetObjectiveByID(const QString& id) const;
    // Of daily, weekly, seasonal and one-time tasks.
    int GetTotalIncompleteCount() const;
    int GetTotalUnclaimedCount() const;
    // All rewards that can be claimed: an objective with parts pays as well, once they are done.
    int CountRewards(ObjectiveType type) const;
    int CountRewards() const;  // of the same types

    // What the server does as well, done here at once.
    void UpdateObjective(const QString& id);
    void UpdateSubObjective(const QString& id, const QString& subID);
    void Completed(const QString& id);
    void ClaimObjective(const QString& id);
    void ClaimSubObjective(const QString& id, const QString& subId);

    void ResetData() override { data.Reset(); }

private:
    std::shared_ptr<Objective> Find(const QString& id, const char* complaint) const;
};
