#include "TSIDCService.h"

Subscription TSIDCService::RegisterPlugin(const QString& name, IIDCPlugin& plugin) {
    if (const Entry* old = plugins.Find(name)) Withdraw(name, old->plugin);
    plugins.Set(name, {&plugin, console.Collect([&] { plugin.Register(console); })});
    return {&plugin, [this, name](const IIDCPlugin* gone) { Withdraw(name, gone); }};
}

void TSIDCService::Withdraw(const QString& name, const IIDCPlugin* plugin) {
    const Entry* entry = plugins.Find(name);
    if (!entry || entry->plugin != plugin) return;  // another one has taken its place
    console.Remove(entry->added);
    plugins.erase(name);
}
