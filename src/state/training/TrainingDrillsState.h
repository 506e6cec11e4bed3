// The drills that the club can train with.
#pragma once

#include "core/BaseState.h"
#include "training/TrainingDrill.h"

struct TrainingDrillsStateData : BaseData {
    ReactiveSerialisableCollection<std::shared_ptr<::TrainingDrills>> Training;
    ReactiveSerialisableDictionary<TrainingDrillType, std::shared_ptr<TrainingDrill>> Drills;  // samples
    Reactive<std::shared_ptr<::TrainingDrills>> TrainingDrills;  // what the server offers, none before the first fetch

    FIELDS(Saving, Training, Drills, TrainingDrills)
};

class TrainingDrillsState : public State<TrainingDrillsStateData> {
public:
    std::shared_ptr<TrainingDrills> GetTrainingDrills() const { return data.TrainingDrills; }
    // The set that is current already notifies nobody: its own values have told of their changes.
    void SetDrills(std::shared_ptr<TrainingDrills> drills) { data.TrainingDrills = std::move(drills); }
    // The first one of that type, or none.
    std::shared_ptr<TrainingDrill> GetDrillByType(TrainingDrillType type) const;
    std::vector<std::shared_ptr<TrainingDrill>> GetTrainingDrillsByType(TrainingType category) const;
    void ClearTraining() { data.Training.Clear(); }
    // For development: sample drills instead of the server's.
    void GenerateDrills();

    void ResetData() override;
};
