// What a training run did to one player.
#pragma once

#include "reactive.h"

#include <QString>
#include <memory>

struct Injury;
struct PlayerAttributes;

struct PlayerTeamTrainingResult {
    Reactive<int> PlayerID;
    Reactive<float> Rating;  // after the run
    Reactive<float> RatingIncrease, FitnessReduction;
    std::shared_ptr<Injury> InjuryStatus;  // if there was one

    QString ToString() const;
    template <class V>
    void Fields(V& v) {
        v("PlayerID", PlayerID), v("Rating", Rating), v("RatingIncrease", RatingIncrease),
            v("FitnessReduction", FitnessReduction), v("InjuryStatus", InjuryStatus);
    }
};

struct PlayerIndividualTrainingResult {
    Reactive<int> PlayerID;
    Reactive<float> Rating;  // after the drill
    Reactive<float> FitnessReduction;
    std::shared_ptr<Injury> InjuryStatus;          // if there was one
    std::shared_ptr<PlayerAttributes> Attributes;  // the change of each, not its new value

    QString ToString() const;
    template <class V>
    void Fields(V& v) {
        v("PlayerID", PlayerID), v("Rating", Rating), v("FitnessReduction", FitnessReduction),
            v("InjuryStatus", InjuryStatus), v("Attributes", Attributes);
    }
};
