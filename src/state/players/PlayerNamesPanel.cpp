/*
 * Clears and adds rows of names, and registers what the panel's presenter needs in its scope.
 */
#include "players/PlayerNamesPanel.h"

#include "log.h"

namespace PlayerNamesPanel {

void PlayersService::UpdateState(const PlayerState&) const {
    EngineLog.Info("<color=lime>Update PlayerState!</color>");
}

// Removes from the end, so the first row keeps its place; an empty container stays empty.
void PlayerNamesPanelView::ClearContainer() {
    while (Container.Count() > 1) Container.RemoveAt(Container.Count() - 1);
}

std::shared_ptr<PlayerListItem> PlayerNamesTestView::InstantiatePrefab() {
    auto row = std::make_shared<PlayerListItem>(rowTemplate);
    // The list and the caller share this row, so what the caller fills in shows in the list.
    PlayerListItems.Add(row);
    return row;
}

void PlayerNamesPanelLifetime(Scope& scope, PlayerNamesPanelView& view, PlayerState& playersState,
                              StateManager& stateManager) {
    scope.EntryPoint<PlayerNamesPanelPresenter>();
    scope.Instance(view);
    scope.Instance(playersState);
    scope.Instance(stateManager);
}

}  // namespace PlayerNamesPanel
