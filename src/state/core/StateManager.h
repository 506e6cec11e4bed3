// The list of all states: finds one by its type and empties them at every launch.
#pragma once

#include "core/BaseState.h"
#include "scope.h"

class StateManager {
public:
    // Each is built when it is first needed.
    void Add(std::type_index type, std::function<BaseState&()> state) { states.emplace_back(type, std::move(state)); }
    // The first one of exactly this type, or nothing.
    template <class T>
    T* GetState() const {
        return static_cast<T*>(Find(typeid(T)));
    }
    // Leaves out those whose resetOnGameLaunch is off.
    void ResetAllStateData() const;

private:
    BaseState* Find(std::type_index type) const;

    std::vector<std::pair<std::type_index, std::function<BaseState&()>>> states;
};

// Has the scope serve these states and its StateManager list them.
template <class... States>
void RegisterStates(Scope& scope) {
    (scope.Single<States>(), ...);
    (scope.Get<StateManager>().Add(typeid(States), [&scope]() -> BaseState& { return scope.Get<States>(); }), ...);
}
