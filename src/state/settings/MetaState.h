// The day of the season, and what training is worth.
#pragma once

#include "core/BaseState.h"
#include "training/TrainingDrill.h"

enum class TrainingDrillMultiplierType { DoubleTraining, RewardTraining };

namespace Meta {

// The namespace keeps this type apart from the global TrainingIntensity in TrainingDrill.h, which
// has other fields and also carries its level.
struct TrainingIntensity {
    Reactive<float> FitnessReductionPercentage, InjuryChancePercentage, AttributeDevelopment;

    FIELDS(FitnessReductionPercentage, InjuryChancePercentage, AttributeDevelopment)
};

}  // namespace Meta

struct TrainingDrillMetaData {
    // The values stand in the order of the fields: High costs 10 percent of fitness, brings a 5
    // percent chance of injury and multiplies development by 1.5. Each level of the enum has an
    // entry, which GetIntensityData relies on.
    ReactiveSerialisableDictionary<TrainingIntensityType, Meta::TrainingIntensity> Intensity{
        {{TrainingIntensityType::Low, {2.5f, 1.f, 1.f}},
         {TrainingIntensityType::Medium, {5.f, 2.5f, 1.25f}},
         {TrainingIntensityType::High, {10.f, 5.f, 1.5f}}}};
    ReactiveSerialisableDictionary<TrainingDrillMultiplierType, float> AttributeDevelopmentMultiplier{
        {{TrainingDrillMultiplierType::DoubleTraining, 2.f}, {TrainingDrillMultiplierType::RewardTraining, 2.f}}};

    FIELDS(Intensity, AttributeDevelopmentMultiplier)
};

struct MetaStateData : BaseData {
    // These hold until SetSeasonDay is called; a reset sets both to 0.
    Reactive<int> SeasonCurrentDay = 10, SeasonTotalDays = 20;
    ::TrainingDrillMetaData TrainingDrillMetaData;

    FIELDS(Saving, SeasonCurrentDay, SeasonTotalDays, TrainingDrillMetaData)
};

class MetaState : public State<MetaStateData> {
public:
    // The total first: whoever follows the current day reads both.
    void SetSeasonDay(int current, int total) {
        data.SeasonTotalDays = total;
        data.SeasonCurrentDay = current;
    }
    float GetAttributeDevelopment(float currentAttributeValue, TrainingIntensityType intensity) const {
        // The result scales with the attribute itself: a value of 60 gives 75 at Medium and 90 at
        // High.
        return GetIntensityData(intensity).AttributeDevelopment * currentAttributeValue;
    }
    float GetBonusAttributeDevelopment(float currentAttributeValue, TrainingDrillMultiplierType multiplier) const {
        // Intensity plays no part here: a value of 60 gives 120 with either multiplier.
        return data.TrainingDrillMetaData.AttributeDevelopmentMultiplier[multiplier] * currentAttributeValue;
    }
    const Meta::TrainingIntensity& GetIntensityData(TrainingIntensityType type) const {
        return data.TrainingDrillMetaData.Intensity[type];
    }

    // Only the days are reset; the training tables keep their values. Whoever divides by the total
    // has to expect 0 afterwards.
    void ResetData() override { SetSeasonDay(0, 0); }
};
