#include "TutorialCallback.h"

#include "Navigator.h"
#include "SquadTabs.h"
#include "TacticsScreenViewModel.h"

static SquadScreen_SquadViewModel* SquadTabOf(const Navigator& navigator) {
    const auto* tab = navigator.GetTopTab();
    return tab ? qobject_cast<SquadScreen_SquadViewModel*>(tab->viewModel) : nullptr;
}

static TacticsScreenViewModel* BoardOf(const Navigator& navigator) {
    const auto* screen = navigator.GetTopScreen();
    return screen ? qobject_cast<TacticsScreenViewModel*>(screen->viewModel) : nullptr;
}

bool SquadTutorialCallback::OnBegin(Navigator& navigator) const {
    auto* squad = SquadTabOf(navigator);
    if (squad) squad->HighlightWorstPlayers();
    return squad != nullptr;
}

void SquadTutorialCallback::OnEnd(Navigator& navigator) const {
    if (auto* squad = SquadTabOf(navigator)) squad->DeHighlightWorstPlayers();
}

bool TacticsTutorialCallback::OnBegin(Navigator& navigator) const {
    auto* tactics = BoardOf(navigator);
    if (tactics) tactics->Tutorial_SwapPlayers_Setup();
    return tactics != nullptr;
}

void TacticsTutorialCallback::OnEnd(Navigator& navigator) const {
    if (auto* tactics = BoardOf(navigator)) tactics->Tutorial_SwapPlayers_CleanUp();
}
