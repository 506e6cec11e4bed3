// What the player does day after day, and what it earns.
#pragma once

#include "core/BaseState.h"
#include "core/GWDConstants.h"
#include "fields.h"

enum class StreakType { DailyLogin };

struct StreakReward {
    Reactive<bool> Claimed;
    Reactive<int> Count;  // the streak from which it is paid
    Reactive<GWDConstants::CurrencyType> CurrencyType;
    Reactive<int> CurrencyAmount;

    FIELDS(Claimed, Count, CurrencyType, CurrencyAmount)
};

struct Streak {
    Reactive<QString> ID, Name, Description;
    Reactive<qint64> CurrentCount, MaxCount;
    Reactive<::StreakType> StreakType;
    ReactiveSerialisableCollection<std::shared_ptr<StreakReward>> Rewards;
    Reactive<bool> CanClaim;
    Reactive<Moment> LastUpdateTime = noMoment, LastClaimTime = noMoment;

    FIELDS(ID, Name, Description, CurrentCount, MaxCount, StreakType, Rewards, CanClaim, LastUpdateTime, LastClaimTime)
};

struct StreakStateData : BaseData {
    ReactiveSerialisableCollection<std::shared_ptr<Streak>> Streaks;

    void AddStreak(const std::shared_ptr<Streak>& streak) {
        if (streak) Streaks.Add(streak);
    }

    FIELDS(Saving, Streaks)
};

class StreakState : public State<StreakStateData> {
public:
    void ResetData() override { data.Streaks.Clear(); }
    // The first one of this type, or nothing.
    std::shared_ptr<Streak> GetStreakByType(StreakType type) const;
};
