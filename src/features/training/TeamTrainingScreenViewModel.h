// The training of the whole team: what it does today, and what came of it.
#pragma once

#include "Navigator.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "training/TrainingState.h"

// How the screen opens a tab, and the tabs each other.
struct TrainingTabParams {
    using Opens =
        Views<UIConstants::TabViewID::TeamTrainingScreen_Drills, UIConstants::TabViewID::TeamTrainingScreen_Report>;
    UIConstants::TabViewID TabViewID = UIConstants::TabViewID::None;
    std::function<void(TrainingTabParams params)> paramCallback;  // shows the tab that the record names
    std::function<void()> appearanceCallback;
    bool rerunTraining = false;  // the team trains as soon as the tab is there
    TabbedScreenController* TabController = nullptr;
};

class TeamTrainingScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TabbedScreenController, tabs)

public:
    TeamTrainingScreenViewModel(BaseScreenView& view, Navigator& navigator, const TrainingState& state);
    Task<> OnShown(UIConstants::TabViewID openFirstId);

private:
    void HandleTabWithParams(TrainingTabParams params);

    Navigator& navigator;
    const TrainingState& state;
    TabbedScreenController tabs;
};
