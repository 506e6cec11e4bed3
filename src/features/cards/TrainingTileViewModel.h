// The way to the club's training.
#pragma once

#include "BaseComponentViewModel.h"
#include "Navigator.h"

// A tile with a single action: a tap opens the training overview screen through the navigator,
// which is only borrowed and must outlive the tile.
class TrainingTileViewModel : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")

public:
    explicit TrainingTileViewModel(Navigator& navigator) : navigator(navigator) {}
    Q_INVOKABLE void open() {
        navigator.ShowScreen(UIConstants::ScreenViewID::TrainingOverviewScreen_Options).Detach();
    }

private:
    Navigator& navigator;
};
