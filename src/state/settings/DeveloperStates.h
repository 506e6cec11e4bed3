// Two states for development: values to try gameplay with, and where the player is.
#pragma once

#include "ViewIds.h"
#include "core/BaseState.h"

// Each Expose... flag says whether the value after it counts.
struct GameplayData : BaseData {
    Reactive<bool> ExposeAdvertsEveryMatches;
    Reactive<int> AdvertsEveryMatches;
    Reactive<bool> ExposeFacilityUpgradeCost;
    Reactive<int> FacilityUpgradeCost;
    Reactive<bool> ExposePlayerTrainingCost;
    Reactive<int> PlayerTrainingCost;

    FIELDS(Saving, ExposeAdvertsEveryMatches, AdvertsEveryMatches, ExposeFacilityUpgradeCost, FacilityUpgradeCost,
           ExposePlayerTrainingCost, PlayerTrainingCost)
};
class GameplayState : public State<GameplayData> {
public:
    void ResetData() override { data = {}; }
};

struct NavigationStateData : BaseData {
    Reactive<UIConstants::ScreenViewID> CurrentScreenID = UIConstants::ScreenViewID::TestScreen;
    Reactive<UIConstants::ModalViewID> CurrentModalID = UIConstants::ModalViewID::TestModal;

    FIELDS(Saving, CurrentScreenID, CurrentModalID)
};
class NavigationState : public State<NavigationStateData> {
public:
    void ResetData() override { data = {}; }
};
