/*
 * Collects routes and finds the one that fits a request; Open prepares a world for them.
 */
#include "calls/Calls.h"

Visitor& Call::OnSocket() const {
    if (!visitor) throw Refusal(400, "this call needs the web socket");
    return *visitor;
}

void Calls::Add(const char* path, Door door, std::function<QByteArray(Call&)> answer) {
    QString text = path;
    // "GET /api/clubs/{id}" becomes GET, api, clubs, {id}, the same parts that Find gets from
    // method and path.
    routes.push_back({text.replace(" /", "/").split('/'), door, std::move(answer)});
}

void Calls::Open(World& world) const {
    world.Change([&] {
        for (const Sql table : tables) world.db.Run(table);
        for (const auto& happen : openings) happen(world);
    });
    // Set only after the change, so that nothing due runs before its tables exist.
    world.inTime = inTime;
}

const Route* Calls::Find(const QString& method, const QString& path, QString& id) const {
    QStringList parts = (method + path).split('/');
    if (parts.size() > 1 && parts.back().isEmpty()) parts.removeLast();
    const auto fits = [](const QString& part, const QString& asked) { return part == "{id}" || part == asked; };
    const Route* found = nullptr;
    for (const auto& route : routes) {
        if (!std::ranges::equal(route.parts, parts, fits)) continue;
        const auto place = route.parts.indexOf("{id}");
        if (place < 0) return &route;
        found = &route;
        // Decoded after the split, so an encoded slash stays inside the id.
        id = QUrl::fromPercentEncoding(parts[place].toUtf8());
    }
    return found;
}
