// What a training run did to one player.
#pragma once

#include "fields.h"
#include "reactive.h"

#include <QString>
#include <memory>

struct Injury;
struct PlayerAttributes;

struct PlayerTeamTrainingResult {
    Reactive<int> PlayerID;
    Reactive<float> Rating;  // after the run
    Reactive<float> RatingIncrease, FitnessReduction;
    std::shared_ptr<Injury> InjuryStatus;          // if there was one
    std::shared_ptr<PlayerAttributes> Attributes;  // the change of each

    QString ToString() const;
    FIELDS(PlayerID, Rating, RatingIncrease, FitnessReduction, InjuryStatus, Attributes)
};

struct PlayerIndividualTrainingResult {
    Reactive<int> PlayerID;
    Reactive<float> Rating;  // after the drill
    Reactive<float> FitnessReduction;
    std::shared_ptr<Injury> InjuryStatus;          // if there was one
    std::shared_ptr<PlayerAttributes> Attributes;  // the change of each, not its new value

    QString ToString() const;
    FIELDS(PlayerID, Rating, FitnessReduction, InjuryStatus, Attributes)
};
