// The shape a player is in, and what keeps him off the pitch.
#pragma once

#include "enum_names.h"
#include "fields.h"
#include "localizer.h"
#include "moment.h"
#include "reactive.h"

NAMED_ENUM(InjurySeverity, int, None = 0, Low = 1, Medium = 2, High = 3);
// The tens digit is the severity.
NAMED_ENUM(InjuryTypes, int, None = 0, MinorCut = 11, MinorContusion = 12, ShoulderDislocation = 13, NeckStrain = 21,
           TornTendon = 22, SimpleFracture = 23, AclTear = 31, CompoundFracture = 32, AchillesRupture = 33);
enum class SuspensionType { Suspended };

// Hours that count as begun: 2:10 are 3. Never below 0.
int HoursLeft(Moment until, Moment now);
// "2 d 5 h", for an injury or a suspension.
QString RemainingText(ILocalizer& localizer, Moment until, Moment now);

struct Injury {
    Reactive<bool> IsInjured;
    Reactive<Moment> Expiry = noMoment;
    Reactive<::InjurySeverity> InjurySeverity;
    Reactive<InjuryTypes> InjuryType;

    // Views follow the flag and read the rest when it changes, so it is written last.
    void Set(bool injured, ::InjurySeverity severity, InjuryTypes type, Moment expiry);
    QString GetInjuryTypeLocKey() const;
    QString GetRemainingText(ILocalizer& localizer, Moment now) const { return RemainingText(localizer, Expiry, now); }

    FIELDS(IsInjured, Expiry, InjurySeverity, InjuryType)
};

struct Suspension {
    Reactive<bool> IsSuspended;
    Reactive<Moment> SuspensionCreateDateTime = noMoment, SuspensionExpiryDateTime = noMoment;

    // As for an injury, the flag last.
    void Set(bool suspended, Moment created, Moment expiry);

    FIELDS(IsSuspended, SuspensionCreateDateTime, SuspensionExpiryDateTime)
};

struct PlayerStatus {
    Reactive<bool> YellowCard, RedCard;
    Reactive<float> Fitness, Morale;  // from 0 to 100
    ::Injury Injury;
    ::Suspension Suspension;

    FIELDS(YellowCard, RedCard, Fitness, Morale, Injury, Suspension)
};

struct PlayerStatuses {
    PlayerStatus Status;

    FIELDS(Status)
};
