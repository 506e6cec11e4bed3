// Players who train on their own: their places today, and what came of it.
#pragma once

#include "IndividualTraining.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"

// How the screen opens a tab, and the places hand over to the report.
struct IndividualTrainingTabParams {
    using Opens = Views<UIConstants::TabViewID::IndividualTrainingScreen_Drills,
                        UIConstants::TabViewID::IndividualTrainingScreen_Report>;
    // Who is to get a place, if anybody. All copies share it, as he is asked for once.
    std::shared_ptr<int> PlayerId = std::make_shared<int>(-1);
    std::vector<TrainedPlayer> TrainingDrills;  // of the last run
    TabbedScreenController* TabController = nullptr;
};

class IndividualTrainingScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TabbedScreenController, tabs)

public:
    IndividualTrainingScreenViewModel(BaseScreenView& view, Navigator& navigator);
    Task<> OnShown(int playerId);

private:
    Navigator& navigator;
    TabbedScreenController tabs;
};
