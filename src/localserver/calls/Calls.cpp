#include "calls/Calls.h"

void Call::Listen(const QString& channel) {
    if (!visitor) throw Refusal(400, "this call needs the web socket");
    visitor->channels.insert(channel);
}

void Calls::Add(const char* path, Door door, std::function<QByteArray(Call&)> answer) {
    QString text = path;
    routes.push_back({text.replace(" /", "/").split('/'), door, std::move(answer)});
}

void Calls::Open(World& world) const {
    world.Change([&] {
        for (const Sql table : tables) world.db.Run(table);
        for (const auto& happen : openings) happen(world);
    });
    world.inTime = inTime;
}

const Route* Calls::Find(const QString& method, const QString& path, QStringList& ids) const {
    QStringList parts = (method + path).split('/');
    if (parts.size() > 1 && parts.back().isEmpty()) parts.removeLast();
    const Route* found = nullptr;
    for (const auto& route : routes) {
        if (route.parts.size() != parts.size()) continue;
        QStringList taken;
        bool fits = true;
        for (int i = 0; fits && i < parts.size(); ++i) {
            if (route.parts[i].startsWith('{'))
                taken << QUrl::fromPercentEncoding(parts[i].toUtf8());
            else
                fits = route.parts[i] == parts[i];
        }
        if (!fits || (found && taken.size() >= ids.size())) continue;
        found = &route;
        ids = taken;
    }
    return found;
}
