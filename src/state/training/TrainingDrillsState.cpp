/*
 * Searches the current set of drills and fills or empties the state. Both searches read
 * data.TrainingDrills and not the samples in data.Drills, and find nothing while no set is there.
 */
#include "training/TrainingDrillsState.h"

#include "training/TrainingDrillsDataGenerator.h"

std::shared_ptr<TrainingDrill> TrainingDrillsState::GetDrillByType(TrainingDrillType type) const {
    if (const auto current = GetTrainingDrills())
        for (const auto& [id, drill] : current->Drills)
            if (drill->DrillType == type) return drill;
    return nullptr;
}

std::vector<std::shared_ptr<TrainingDrill>> TrainingDrillsState::GetTrainingDrillsByType(TrainingType category) const {
    std::vector<std::shared_ptr<TrainingDrill>> drills;
    if (const auto current = GetTrainingDrills())
        for (const auto& [id, drill] : current->Drills)
            if (drill->Category == category) drills.push_back(drill);
    return drills;
}

// Replaces both stores: the samples by type, and the current set that the searches read.
void TrainingDrillsState::GenerateDrills() {
    data.Drills = TrainingDrillsDataGenerator::GenerateDrills();
    SetDrills(TrainingDrillsDataGenerator::GenerateTrainingDrills());
}

void TrainingDrillsState::ResetData() {
    data.Training.Clear();
    data.Drills.Clear();
    data.TrainingDrills = nullptr;
}
