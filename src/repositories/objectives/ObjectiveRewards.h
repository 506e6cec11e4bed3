// What achievements promise, as the game shows it.
#pragma once

#include "MetaGame.h"
#include "objectives/Objective.h"

using ObjectiveRewards = ReactiveSerialisableCollection<std::shared_ptr<ObjectiveReward>>;

// One for each currency that is sure to be in them, at its least amount.
ObjectiveRewards RewardsIn(std::initializer_list<const std::optional<MetaGame::AvailableRewards>*> promised);
