/*
 * Walks the states in the order of their registration, to reset them or to find one by type.
 */
#include "core/StateManager.h"

#include "log.h"

void StateManager::ResetAllStateData() const {
    // Calling state() builds a state that nobody has needed yet, so a reset brings each listed one
    // into being.
    for (const auto& [type, state] : states)
        if (state().resetOnGameLaunch) state().ResetData();
    EngineLog.Info("Every States Data Has Been Wiped");
}

BaseState* StateManager::Find(std::type_index wanted) const {
    // The type is compared first, so a search builds no state but the one it finds.
    for (const auto& [type, state] : states)
        if (type == wanted) return &state();
    return nullptr;
}
