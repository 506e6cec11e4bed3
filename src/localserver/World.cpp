#include "World.h"

#include "log.h"

#include <QDir>

Moment WorldClock::Now() const {
    const std::chrono::duration<double, std::milli> passed = Clock::Now() - realStart;
    return worldStart + std::chrono::duration_cast<Span>(passed * speed);
}

void WorldClock::Set(Moment now) {
    worldStart = now;
    realStart = Clock::Now();
}

void WorldClock::SetSpeed(double times) {
    Set(Now());
    speed = times;
}

static QString Made(const DataFolder& folder) {
    QDir().mkpath(folder.path);
    return folder.File("world.sqlite");
}

World::World(const DataFolder& folder) : db(Made(folder)) {}

void World::Change(const std::function<void()>& happen) {
    now = clock.Now();
    for (const auto& due : inTime) {
        try {
            Commit([&] { due(*this); });
        } catch (...) {  // whoever asks gets an answer all the same
            Log.Error("The world stands still: " + Describe(std::current_exception()));
        }
    }
    Commit(happen);
}

void World::Commit(const std::function<void()>& happen) {
    pushes.clear();
    Transaction transaction(db);
    happen();
    transaction.Commit();
    for (const auto& push : std::exchange(pushes, {})) tell(push);
}
