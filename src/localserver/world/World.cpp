#include "world/World.h"

#include "log.h"

#include <QDir>

static constexpr char file[] = "world.sqlite";

static QString Made(const DataFolder& folder) {
    QDir().mkpath(folder.path);
    return folder.File(file);
}

void World::SetAside(const DataFolder& folder) {
    const QString kept = "damaged-" + QDateTime::currentDateTimeUtc().toString("yyyyMMdd-HHmmss-") + file;
    for (const char* part : {"-journal", "-wal", ""}) {
        const QString name = folder.File(file + QString(part));
        if (QFile::exists(name) && !QFile::rename(name, folder.File(kept + part)))
            Log.Error(name + " can't be set aside");  // the next start will find it damaged
    }
}

// Of an older version's world, which has only its plan: 27 rounds a season, three a day.
static std::optional<qint64> PlannedDay(Database& db) {
    if (!db.Value<int>("SELECT 1 FROM pragma_table_info('seasons')")) return std::nullopt;
    return db.Value<qint64>(
        "SELECT 3 * ((SELECT max(kickoff) FROM fixtures) - first) / 26 FROM seasons ORDER BY number DESC LIMIT 1");
}

World::World(const DataFolder& folder, Span day) : db(Made(folder)), day(day) {
    db.Run("CREATE TABLE IF NOT EXISTS clock (only_row INTEGER PRIMARY KEY CHECK (only_row = 1), now INTEGER)");
    if (!db.Value<int>("SELECT 1 FROM pragma_table_info('clock') WHERE name = 'machine'"))
        db.Run("ALTER TABLE clock ADD COLUMN machine INTEGER");
    if (const auto last = db.Row<Moment, Moment>("SELECT now, COALESCE(machine, now) FROM clock"))
        clock.GoOn({std::get<0>(*last), std::get<1>(*last)});
    db.Run("CREATE TABLE IF NOT EXISTS calendar (day INTEGER NOT NULL)");
    const auto kept = db.Value<qint64>("SELECT day FROM calendar");
    this->day = Span(kept ? *kept : PlannedDay(db).value_or(day.count()));
    if (!kept) db.Run("INSERT INTO calendar VALUES (?)", qint64(this->day.count()));
}

void World::Change(const std::function<void()>& happen) {
    now = clock.Now();
    for (const auto& due : inTime) {
        try {
            Commit([&] { due(*this); });
        } catch (...) {  // whoever asks gets an answer all the same
            Log.Error("The world stands still: " + Describe(std::current_exception()));
            failed.insert(due);
            now = clock.Now();  // it may have failed in the middle of an earlier match
            isBehind = false;   // the next try has time until the next beat
        }
    }
    Commit(happen);
}

void World::Commit(const std::function<void()>& happen) {
    pushes.clear();
    const auto matches = live;
    try {
        Transaction transaction(db);
        const auto changes = [&] { return db.Value<qint64>("SELECT total_changes()"); };
        const auto before = changes();
        happen();
        if (changes() != before) {
            const auto reading = clock.Read();
            db.Run("INSERT OR REPLACE INTO clock VALUES (1, ?, ?)", reading.shown, reading.machine);
        }
        transaction.Commit();
    } catch (...) {
        live = matches;  // whichever ended meanwhile has yet to be saved
        throw;
    }
    for (const auto& push : std::exchange(pushes, {})) tell(push);
}
