/*
 * Puts the tour's settings and modal into the root scope, and its events and controller into the
 * scope of a game.
 */
#include "TutorialFeature.h"

#include "TutorialModalViewModel.h"
#include "UIRegistry.h"

void RegisterTutorial(Scope& root) {
    root.Single<TutorialsScriptableObject>();
    root.Get<UIRegistry>().RegisterModalDependencyWithData<TutorialModalViewModel>(
        UIConstants::ModalViewID::TutorialModal, "Tutorial/TutorialModal");
}

void RegisterTutorialOfGame(Scope& game) {
    game.Single<TutorialEvents>();
    game.EntryPoint<TutorialController>();
}
