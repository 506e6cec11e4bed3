// A panel on which developers try out lists of players' names. It has no data to show yet.
#pragma once

#include "core/StateManager.h"
#include "players/PlayerState.h"

namespace PlayerNamesPanel {

// A row, with the texts of its labels.
struct PlayerListItem {
    Reactive<QString> Nr, LastName, Age, City;
};
using Rows = ReactiveCollection<std::shared_ptr<PlayerListItem>>;

class PlayersService {
public:
    void UpdateState(const PlayerState& playersState) const;
};

struct PlayerNamesPanelView {
    Rows Container;

    void ClearContainer();  // but for the first row, from which the others are made
};

class PlayerNamesPanelPresenter {
public:
    PlayerNamesPanelPresenter(StateManager& stateManager, PlayerState& state, PlayerNamesPanelView& view)
        : stateManager(stateManager), state(state), view(view) {}

    StateManager& stateManager;
    PlayerState& state;
    PlayerNamesPanelView& view;
};

struct PlayerNamesTestView {
    PlayerListItem rowTemplate;
    Rows PlayerListItems;

    std::shared_ptr<PlayerListItem> InstantiatePrefab();
};

class PlayerNamesTestPresenter {
public:
    PlayerNamesTestPresenter(PlayersService& service, PlayerNamesTestView& view) : service(service), view(view) {}

    PlayersService& service;
    PlayerNamesTestView& view;
};

// What the panel's own scope holds.
void PlayerNamesPanelLifetime(Scope& scope, PlayerNamesPanelView& view, PlayerState& playersState,
                              StateManager& stateManager);

}  // namespace PlayerNamesPanel
