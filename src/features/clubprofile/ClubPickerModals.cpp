/*
 * Runs the picker modals for badges and kits. OnShown takes a setup with the options, the blocked
 * indices and a callback, turns the items into drawable looks and settles on a starting choice.
 * The subclasses supply the looks and the title, while confirming reports an index to the callback
 * and closes the modal.
 */
#include "ClubPickerModals.h"

#include "log.h"

Task<> BaseSelectionModalViewModel::OnShown(SelectorModalSetup<std::shared_ptr<InventoryItem>> setup) {
    if (!setup.selectorMode) {
        Log.Error("Selection Setup is null");
        co_return;
    }
    ShowTitle(*setup.selectorMode);
    if (!setup.choiceIndexCallback) {
        Log.Error("Choice callback is null");
        co_return;
    }
    // Stored after both checks, so a modal with an incomplete setup has no new callback and
    // confirming can't report a choice from it.
    onConfirm = setup.choiceIndexCallback;
    QVariantList looks;
    for (const auto& item : setup.options) looks << Look(item->id);
    options = looks;
    const QList<int> disabled(setup.disabledChoices.begin(), setup.disabledChoices.end());
    disabledChoices = disabled;
    // Whatever is chosen can be confirmed: the first one on offer stands in for one that isn't.
    int choice = setup.currentChoice;
    // With three options, the first one blocked and a current choice of 3, meaning none was found,
    // the loop passes 0 and stops at 1.
    if (choice < 0 || choice >= looks.size() || disabled.contains(choice))
        for (choice = 0; disabled.contains(choice);) ++choice;
    currentSelectionIndex = choice;
}

void BaseSelectionModalViewModel::confirm(int index) {
    // The index comes from the page, so it is checked again here. An unfit one is dropped, and the
    // modal closes all the same.
    if (onConfirm && index >= 0 && index < options.value().size() && !disabledChoices.value().contains(index))
        onConfirm(index);
    close();
}

void ClubLogoPickerModalViewModel::ShowTitle(SelectorMode) {
    title.setBinding([this] { return texts.LocalizeAsync("creationscreen-pick-club-logo"); });
}

void ClubKitPickerModalViewModel::ShowTitle(SelectorMode mode) {
    const bool home = mode == SelectorMode::HomeKitSelection;
    title.setBinding(
        [this, home] { return texts.LocalizeAsync(home ? "pick-your-clubs-home-kit" : "pick-your-clubs-away-kit"); });
    // The blocked kit is the one worn on the other occasion, so the picker for the home kit labels
    // it as the away kit and the other way round.
    disabledText.setBinding(
        [this, home] { return texts.LocalizeAsync(home ? "club-profile-away-kit" : "club-profile-home-kit"); });
}
