// Sample drills, for development.
#pragma once

#include "training/TrainingDrill.h"

namespace TrainingDrillsDataGenerator {

std::shared_ptr<TrainingDrill> GenerateDrill(TrainingDrillType type, TrainingType category,
                                             const std::vector<GWDConstants::PlayerAttributeType>& attributes);
// Keyed by the type itself, one entry for each sample row.
ReactiveSerialisableDictionary<TrainingDrillType, std::shared_ptr<TrainingDrill>> GenerateDrills();
// Keyed by the type's name; its drills carry DrillType, so searches by type work.
std::shared_ptr<TrainingDrills> GenerateTrainingDrills();

}  // namespace TrainingDrillsDataGenerator
