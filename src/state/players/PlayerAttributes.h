// What a player can do: 35 attributes from 0 to 100.
#pragma once

#include "core/GWDConstants.h"
#include "fields.h"
#include "reactive.h"

struct PlayerAttributes {
    Reactive<float> GkSavingPenalties, Leadership, Positioning, Dribbling, Determination, AerialAbility, GkShotStopping,
        Tackling, Passing, Control, Penalties, Pace, WorkRate, Volleying, Freekicks, Movement, Aggression,
        GkCommandOfArea, Flair, LongThrows, Crossing, Marking, Concentration, Creativity, Stamina, GkDistribution,
        Longshots, LongPassing, Composure, GkOneOnOnes, GkPositioning, Corners, GkHandling, Finishing, Strength;

    // Fails with std::out_of_range for a type that names no attribute.
    Reactive<float>& GetAttributeByType(GWDConstants::PlayerAttributeType type);
    const Reactive<float>& GetAttributeByType(GWDConstants::PlayerAttributeType type) const;
    // The mean of a group, without its fraction unless asked for. Fails with std::out_of_range for an unknown group.
    float GetGroupingRating(GWDConstants::AttributeGroupType group, bool includeRemainder) const;
    std::vector<Reactive<float>*> All();  // in the order of their declaration
    void Add(PlayerAttributes changes);

    FIELDS(GkSavingPenalties, Leadership, Positioning, Dribbling, Determination, AerialAbility, GkShotStopping,
           Tackling, Passing, Control, Penalties, Pace, WorkRate, Volleying, Freekicks, Movement, Aggression,
           GkCommandOfArea, Flair, LongThrows, Crossing, Marking, Concentration, Creativity, Stamina, GkDistribution,
           Longshots, LongPassing, Composure, GkOneOnOnes, GkPositioning, Corners, GkHandling, Finishing, Strength)
};
