// What a player can do: 35 attributes from 0 to 100.
#pragma once

#include "core/GWDConstants.h"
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
    // Adds to each attribute what the changes hold for it.
    void Apply(const PlayerAttributes& changes);

    template <class V>
    void Fields(V& v) {
        v("GkSavingPenalties", GkSavingPenalties), v("Leadership", Leadership), v("Positioning", Positioning),
            v("Dribbling", Dribbling), v("Determination", Determination), v("AerialAbility", AerialAbility),
            v("GkShotStopping", GkShotStopping), v("Tackling", Tackling), v("Passing", Passing), v("Control", Control),
            v("Penalties", Penalties), v("Pace", Pace), v("WorkRate", WorkRate), v("Volleying", Volleying),
            v("Freekicks", Freekicks), v("Movement", Movement), v("Aggression", Aggression),
            v("GkCommandOfArea", GkCommandOfArea), v("Flair", Flair), v("LongThrows", LongThrows),
            v("Crossing", Crossing), v("Marking", Marking), v("Concentration", Concentration),
            v("Creativity", Creativity), v("Stamina", Stamina), v("GkDistribution", GkDistribution),
            v("Longshots", Longshots), v("LongPassing", LongPassing), v("Composure", Composure),
            v("GkOneOnOnes", GkOneOnOnes), v("GkPositioning", GkPositioning), v("Corners", Corners),
            v("GkHandling", GkHandling), v("Finishing", Finishing), v("Strength", Strength);
    }
};
