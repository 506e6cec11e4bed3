/*
 * Keeps the world's time and runs each change as a database transaction. Change first lets due
 * events happen, each in a transaction of its own, then what was asked for. Commit stores the time
 * with what was written and sends the pushes last.
 */
#include "World.h"

#include "log.h"

#include <QDir>

Moment WorldClock::ByMachine() const {
    const std::chrono::duration<double, std::milli> passed = Clock::Now() - realStart;
    return worldStart + std::chrono::duration_cast<Span>(passed * speed);
}

void WorldClock::Set(Moment now) {
    worldStart = latest = now;
    realStart = Clock::Now();
}

void WorldClock::SetSpeed(double times) {
    // Must be read at the old speed, before the other two change, or the world's time would jump.
    worldStart = ByMachine();
    realStart = Clock::Now();
    speed = times;
}

// The folder has to exist before db, built from this path, opens the file.
static QString Made(const DataFolder& folder) {
    QDir().mkpath(folder.path);
    return folder.File("world.sqlite");
}

World::World(const DataFolder& folder) : db(Made(folder)) {
    db.Run("CREATE TABLE IF NOT EXISTS clock (only_row INTEGER PRIMARY KEY CHECK (only_row = 1), now INTEGER)");
    if (const auto last = db.Value<Moment>("SELECT now FROM clock")) clock.WaitUntil(*last);
}

void World::Change(const std::function<void()>& happen) {
    // Read once, so due events and the request share the same moment.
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
    const auto changes = [&] { return db.Value<qint64>("SELECT total_changes()"); };
    const auto before = changes();
    happen();
    // Calls that only read leave the clock's row alone.
    if (changes() != before) db.Run("INSERT OR REPLACE INTO clock VALUES (1, ?)", now);
    transaction.Commit();
    // Only after the commit, so nobody hears of something that was undone.
    for (const auto& push : std::exchange(pushes, {})) tell(push);
}
