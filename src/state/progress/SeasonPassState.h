// The season pass: a ladder of levels that the player climbs with experience, and what they pay.
#pragma once

#include "core/BaseState.h"
#include "fields.h"
#include "objectives/Objective.h"

struct SeasonPassLevel {
    Reactive<QString> ID, Title;
    Reactive<int> Level;  // from 1
    Reactive<QString> Description, Category;
    Reactive<int> CurrentProgressCount;  // the season's experience
    Reactive<int> MaxProgressCount;      // the sum that reaches the level
    Reactive<Moment> EndDate = noMoment;
    Reactive<bool> Claimed, Completed;
    Reactive<bool> IsFree, IsPremium;  // the track that it belongs to
    ReactiveSerialisableCollection<std::shared_ptr<ObjectiveReward>> Reward;

    FIELDS(ID, Title, Level, Description, Category, CurrentProgressCount, MaxProgressCount, EndDate, Claimed, Completed,
           IsFree, IsPremium, Reward)
};

struct SeasonPass {
    Reactive<QString> Id, Title;
    Reactive<int> CurrentLevel;  // how many levels are completed
    Reactive<QString> Description, Category;
    Reactive<int> CurrentProgressCount, MaxProgressCount;
    Reactive<Moment> EndDate = noMoment;
    Reactive<bool> Claimed, Completed;
    Reactive<qint64> ExpireTime;                                              // in Unix seconds
    ReactiveSerialisableCollection<std::shared_ptr<SeasonPassLevel>> Levels;  // by rising MaxProgressCount

    FIELDS(Id, Title, CurrentLevel, Description, Category, CurrentProgressCount, MaxProgressCount, EndDate, Claimed,
           Completed, ExpireTime, Levels)
};

struct SeasonPassStateData : BaseData {
    Reactive<int> currentXp;
    Reactive<int> nextLevelXp, previousLevelXp;  // the sums that reach the levels around it
    Reactive<int> level;                         // how many levels are reached
    ReactiveSerialisableCollection<std::shared_ptr<SeasonPass>> seasonPasses;

    FIELDS(Saving, currentXp, nextLevelXp, previousLevelXp, level, seasonPasses)
};

class SeasonPassState : public State<SeasonPassStateData> {
public:
    // Level and experience stay until the next pass is filled in.
    void ResetData() override { data.seasonPasses.Clear(); }

    void Add(const std::shared_ptr<SeasonPass>& pass);          // unless it is there
    void AddOrUpdate(const std::shared_ptr<SeasonPass>& pass);  // tells of a replacement if it is there
    void Remove(const std::shared_ptr<SeasonPass>& pass) { data.seasonPasses.Remove(pass); }

    std::shared_ptr<SeasonPass> GetSingleSeasonPass() const { return GetSeasonPassById("bp_single"); }
    std::shared_ptr<SeasonPass> GetSeasonPassById(const QString& id) const;
    // Completed levels of the single pass whose reward waits.
    int GetUnclaimedItemsCountForFree() const { return CountUnclaimed(false); }
    int GetUnclaimedItemsCountForPremium() const { return CountUnclaimed(true); }

    // By the first pass; ten days from now while its end isn't known.
    Moment SeasonsEnd(const Clock& clock) const;
    // Of the first pass: the sum that reaches each level; empty without a pass.
    std::vector<int> GetLevelXps() const;
    // -1 without a pass. Once all levels are reached, the next one is the last.
    int GetCurrentXp() const;
    int GetNextLevelXp() const;
    int GetPreviousLevelXp() const;  // of the single pass, if there is one

    // A value below 0 counts as 0.
    void SetSeasonPassLevel(int value) { data.level = std::max(0, value); }
    void SetSeasonPassXp(int value) { data.currentXp = std::max(0, value); }
    void SetSeasonPassNextLevelXp(int value) { data.nextLevelXp = std::max(0, value); }
    void SetSeasonPassPreviousLevelXp(int value) { data.previousLevelXp = std::max(0, value); }

private:
    std::shared_ptr<SeasonPass> First() const;
    std::shared_ptr<SeasonPass> FirstOrLog() const;
    int CountUnclaimed(bool premium) const;
};
