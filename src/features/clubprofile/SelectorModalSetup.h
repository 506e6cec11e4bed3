// What a picker of one thing out of several is opened with: the things, the one that is chosen, and who hears of the
// choice.
#pragma once

#include "economy/InventoryState.h"
#include "parameters/ViewData.h"

enum class SelectorMode { BadgeSelection, HomeKitSelection, AwayKitSelection, StadiumSeatSelection };

template <class T> struct SelectorModalSetup {
    using Opens = Views<UIConstants::ModalViewID::ClubKitPickerModal, UIConstants::ModalViewID::ClubLogoPickerModal>;

    std::optional<SelectorMode> selectorMode;
    std::vector<T> options;
    int currentChoice = 0;
    std::vector<int> disabledChoices = {};  // they can't be chosen
    std::function<void(int index)> choiceIndexCallback = {};
};
