/*
 * Keeps a table from record type to handler: registering fills it, Invoke looks a record up in it,
 * and a duplicate or missing entry is logged, not thrown.
 */
#include "core/DependencyRegistry.h"

static QString NameOf(std::type_index type) { return QString::fromStdString(boost::core::demangle(type.name())); }

void RegistryBase::Register(std::type_index type, Handler handler) {
    if (!registryDelegates.emplace(type, std::move(handler)).second)
        logger.Error("Dependencies already registered for " + NameOf(type));
}

void RegistryBase::Unregister(std::type_index type) {
    if (!registryDelegates.erase(type))
        logger.Error("Attempted to remove unregistered delegate for type " + NameOf(type));
}

void RegistryBase::Invoke(DependencyBase& record) {
    // typeid yields the derived type because DependencyBase has a virtual function. The match is
    // exact; base types aren't tried.
    const auto found = registryDelegates.find(typeid(record));
    if (found == registryDelegates.end())
        return logger.Error("Cant find dependency for type " + NameOf(typeid(record)) +
                            ". Check the type is being registered in the Registry.");
    const Handler handler = found->second;  // it may unregister itself
    handler(record);
}
