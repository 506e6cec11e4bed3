// What everybody took home from his own training.
#pragma once

#include "IndividualTrainingScreenViewModel.h"
#include "Rows.h"

// Lists the trained players with their gains, and offers to boost them, to open the facilities or
// to train again. The rows are both what the page shows and who goes next time.
class IndividualTrainingScreen_ReportViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(IndividualTrainingPlayerSlot, trained)
    SHOWN(int, places)
    SHOWN(int, capacity)
    SHOWN(bool, isRunning)
    SHOWN(QString, again)

public:
    IndividualTrainingScreen_ReportViewModel(BaseTabView& view, IndividualTraining& training, TrainingGround& ground,
                                             const TrainingState& state, const TrainingDrillsState& drills);
    Task<> OnShown(IndividualTrainingTabParams params);

    Q_INVOKABLE void boost(IndividualTrainingPlayerSlot* slot);
    Q_INVOKABLE void build() { ground.OpenFacilities(); }
    Q_INVOKABLE void trainAgain() { TrainAgain().Detach(); }

private:
    // Replaces all rows rather than adding to them, so a second run leaves nothing of the first.
    void RefreshSlots(const std::vector<TrainedPlayer>& report);
    Task<> TrainAgain();

    IndividualTraining& training;
    TrainingGround& ground;
    const TrainingDrillsState& drills;
};
