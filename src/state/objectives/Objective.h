// One objective: how far the player is, and what it pays.
#pragma once

#include "core/GWDConstants.h"
#include "core/SerializableDateTime.h"
#include "fields.h"
#include "reactive_list.h"

NAMED_ENUM(ObjectiveType, int, Daily = 0, Weekly = 1, Seasonal = 2, Once = 3, Achievement = 4, SeasonPassFree = 5,
           SeasonPassPremium = 6, DailyLogin = 7);

struct ObjectiveReward {
    Reactive<GWDConstants::CurrencyType> CurrencyType;
    Reactive<int> CurrencyAmount;

    FIELDS(CurrencyType, CurrencyAmount)
};

// What objectives and their parts have in common.
struct ObjectiveProgress {
    Reactive<QString> ID, Title, Description, Category, Difficulty;
    Reactive<QString> transNameKey, transDescriptionKey, transDifficultyKey;
    Reactive<QString> Stat;  // the game's statistic that moves it on
    ReactiveSerialisableCollection<std::shared_ptr<ObjectiveReward>> Reward;
    Reactive<int> CurrentProgressCount, MaxProgressCount;
    Reactive<bool> Completed, Claimed;

    // From 0 to 1, for a bar.
    float GetProgressFloat() const;
    // One step further, but not beyond the end.
    void Advance();
    bool IsUnclaimed() const { return Completed && !Claimed; }
};

struct SubObjective : ObjectiveProgress {
    FIELDS(ID, Title, Description, Category, Reward, Completed, Difficulty, Claimed, CurrentProgressCount,
           MaxProgressCount, Stat, transNameKey, transDescriptionKey, transDifficultyKey)
};

struct Objective : ObjectiveProgress {
    Reactive<::ObjectiveType> ObjectiveType;
    ReactiveSerialisableCollection<std::shared_ptr<SubObjective>> SubObjectives;
    SerializableDateTime EndDate;

    std::shared_ptr<SubObjective> GetSubObjectiveByID(const QString& id) const;
    // The tasks that remain: its parts, or itself.
    int CountIncomplete() const;
    int CountUnclaimed() const;

    FIELDS(ID, Title, Category, Description, ObjectiveType, CurrentProgressCount, MaxProgressCount, Completed, Claimed,
           Difficulty, Reward, SubObjectives, EndDate, Stat, transNameKey, transDescriptionKey, transDifficultyKey)
};
