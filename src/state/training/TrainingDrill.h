// The drills that the server offers for training, with what they train and what they cost.
#pragma once

#include "core/GWDConstants.h"
#include "fields.h"
#include "reactive_list.h"
#include "reactive_map.h"

NAMED_ENUM(TrainingType, int, Goalkeeping = 0, Defending = 1, Attacking = 2, Physical = 3);
NAMED_ENUM(TrainingIntensityType, int, Low = 0, Medium = 1, High = 2);
NAMED_ENUM(TrainingDrillType, int, NotDefined = 0, RondoDefensive = 1, RondoAttacking = 2, VideoAnalysis = 3,
           ManManagement = 4, StopTheAttacker = 5, DefendingCrosses = 6, OffsideTrap = 7, Pressing = 8, Heading = 9,
           ShootingTechnique = 10, PenaltyPractice = 11, OneOnOneFinishing = 12, SlalomDribble = 13, CounterAttack = 14,
           PassAndMoveShooting = 15, WingPlay = 16, SetPiecePractice = 17, SwitchOfPlay = 18, OverlapPassing = 19,
           CrossCountry = 20, Sprint = 21, LongRun = 22, ShuttleRuns = 23, WarmUp = 24, Stretching = 25, Gym = 26,
           HurdleJumps = 27, CariocaWithLadders = 28, GK_OneOnOnes = 29, GK_Goalkeeping = 30, GK_PenaltyPractice = 31,
           GK_DefendingCrosses = 32, GK_WarmUp = 33, PiggyInTheMiddle = 34);

// How hard a drill is, with the effects of that level.
struct TrainingIntensity {
    TrainingIntensityType Type = TrainingIntensityType::Low;
    float FitnessReduction = 0, InjuryChance = 0, DevelopmentRate = 0;

    bool operator==(const TrainingIntensity&) const = default;
    FIELDS(Type, FitnessReduction, InjuryChance, DevelopmentRate)
};

// One level as the server defines it.
struct Intensity {
    float FitnessReduction = 0, InjuryChance = 0, DevelopmentRate = 0, RestModifier = 0;

    bool operator==(const Intensity&) const = default;
    FIELDS(FitnessReduction, InjuryChance, DevelopmentRate, RestModifier)
};
struct Intensities {
    Intensity High, Low, Medium;

    bool operator==(const Intensities&) const = default;
    FIELDS(High, Low, Medium)
};

struct TrainingDrill {
    Reactive<QString> ID;  // as the server names it, and its picture
    Reactive<QString> NameKey;
    Reactive<TrainingIntensity> Intensity;
    Reactive<TrainingDrillType> DrillType;
    ReactiveSerialisableCollection<GWDConstants::PlayerAttributeType> AffectedAttributes;
    Reactive<TrainingType> Category;
    Reactive<bool> Goalkeeper;

    FIELDS(ID, NameKey, Intensity, DrillType, AffectedAttributes, Category, Goalkeeper)
};

// What a category of team training trains, and whom.
struct TeamTrainingCategory {
    std::vector<GWDConstants::PlayerAttributeType> AffectedAttributes;
    bool Outfield = false, Goalkeeper = false;

    bool operator==(const TeamTrainingCategory&) const = default;
    FIELDS(AffectedAttributes, Outfield, Goalkeeper)
};
struct TeamTrainingCategories {
    TeamTrainingCategory Attacking, Defending, Goalkeeping, Mental, Midfield, Physical, SetPieces;

    bool operator==(const TeamTrainingCategories&) const = default;
    FIELDS(Attacking, Defending, Goalkeeping, Mental, Midfield, Physical, SetPieces)
};

// One set of drills. Some of its names are misspelled, and stay so for who reads its files.
struct TrainingDrills {
    Reactive<::Intensities> Intensities;
    ReactiveSerialisableDictionary<QString, std::shared_ptr<TrainingDrill>> Drills;  // by their ID
    Reactive<::TeamTrainingCategories> TeamTrainingCategories;
    Reactive<float> BaseDevelopmentRate, TeamTrainingEfficiency, IndividualTrainingEfficiency, TrainingDropOffRate,
        TrainingDropOffPower, BaseTeamTrainingInjuryChange, BaseTeamTraingFitnessLoss, BaseInjuryChange,
        BaseFitnessReduction;

    FIELDS(Intensities, Drills, TeamTrainingCategories, BaseDevelopmentRate, TeamTrainingEfficiency,
           IndividualTrainingEfficiency, TrainingDropOffRate, TrainingDropOffPower, BaseTeamTrainingInjuryChange,
           BaseTeamTraingFitnessLoss, BaseInjuryChange, BaseFitnessReduction)
};
