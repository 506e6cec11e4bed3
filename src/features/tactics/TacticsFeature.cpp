/*
 * Registers both tactics handlers as singles in the root scope and ties the tactics screen and
 * modal to their view ids and pages.
 */
#include "TacticsFeature.h"

#include "MetaGameSystems.h"
#include "TacticsModalViewModel.h"
#include "TacticsScreenViewModel.h"
#include "UIRegistry.h"

using UIConstants::ScreenViewID;

void RegisterTactics(Scope& root) {
    root.Single<GameTacticsHandler>();
    root.Single<MatchTacticsHandler>();
    auto& registry = root.Get<UIRegistry>();
    // The screen and its quick player modal both take the component, so it is listed as scoped and
    // not made by either.
    registry.RegisterDependency<TacticsScreenViewModel, Scoped<TacticsComponent>, Scoped<ProfileBoosts>,
                                Scoped<TacticsQuickPlayerModal>>(ScreenViewID::TacticsScreen, "Tactics/TacticsScreen");
    registry.RegisterModalDependencyWithData<TacticsModalViewModel>(UIConstants::ModalViewID::TacticsModal,
                                                                    "Tactics/TacticsModal");
}
