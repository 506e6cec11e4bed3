// Calls one handler for each type of record. Views don't go through it: they are found by their ids, in UIRegistry.
#pragma once

#include "log.h"
#include "scope.h"

#include <any>

struct DependencyBase {
    virtual ~DependencyBase() = default;
};

// What a handler gets: the object, the scope that serves it and whatever was handed along.
template <class T> struct Dependency : DependencyBase {
    Dependency(T& asset, std::shared_ptr<Scope> scope, std::any data)
        : asset(asset), scope(std::move(scope)), data(std::move(data)) {}

    T& asset;
    std::shared_ptr<Scope> scope;
    std::any data;
};

class RegistryBase {
public:
    explicit RegistryBase(const Logger& logger) : logger(logger) {}

    // The first handler of a type stays.
    template <class T> void RegisterDependencies(std::function<void(T&)> handler) {
        Register(typeid(T),
                 [handler = std::move(handler)](DependencyBase& record) { handler(static_cast<T&>(record)); });
    }
    template <class T> void UnregisterDependencies() { Unregister(typeid(T)); }
    void UnregisterAllDependencies() { registryDelegates.clear(); }

    // Calls the handler of Dependency<T>, whatever the object derives from T.
    template <class T> void ResolveDependencies(T& asset, std::shared_ptr<Scope> scope, std::any data) {
        Dependency<T> record(asset, std::move(scope), std::move(data));
        Invoke(record);
    }
    void Invoke(DependencyBase& record);

private:
    using Handler = std::function<void(DependencyBase&)>;
    void Register(std::type_index type, Handler handler);
    void Unregister(std::type_index type);

    std::unordered_map<std::type_index, Handler> registryDelegates;
    const Logger& logger;
};
