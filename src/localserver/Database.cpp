/*
 * Opens the world's SQLite file for this process alone, runs statements on it and turns their
 * errors into exceptions. Statements are prepared once and kept by their text. A Transaction that
 * is left without Commit is rolled back.
 */
#include "Database.h"

#include "log.h"
#include "random.h"

#include <QSqlError>

// Qt keeps connections by name for the whole process, so each needs its own.
Database::Connection::Connection() : name(NewId()), database(QSqlDatabase::addDatabase("QSQLITE", name)) {}
Database::Connection::~Connection() {
    // The handle must be let go first, since Qt wants no user left when a connection is removed.
    database = {};
    QSqlDatabase::removeDatabase(name);
}

Database::Database(const QString& path) {
    connection.database.setDatabaseName(path);
    connection.database.setConnectOptions("QSQLITE_BUSY_TIMEOUT=1000");  // for who is just closing it
    if (!connection.database.open()) throw DatabaseError(connection.database.lastError().text().toStdString());
    Run("PRAGMA locking_mode = EXCLUSIVE");
    Run("PRAGMA journal_mode = WAL");
    Run("PRAGMA synchronous = FULL");  // what was answered outlives a power cut as well
    Run("PRAGMA foreign_keys = ON");
}

[[noreturn]] static void Fail(const QSqlQuery& query, Sql sql) {
    const auto error = query.lastError();
    const std::string why = error.text().toStdString() + " in " + sql.text;
    constexpr int busy = 5;  // in the lowest byte, for whatever reason
    // SQLite's extended codes keep the plain one in the low byte: 261 % 256 = 5.
    if (error.nativeErrorCode().toInt() % 256 == busy) throw DatabaseInUse(why);
    throw DatabaseError(why);
}

// The query returned is the kept one: read its rows before the same text runs again.
QSqlQuery& Database::Execute(Sql sql, std::initializer_list<QVariant> values) {
    auto found = prepared.find(sql.text);
    if (found == prepared.end()) {
        QSqlQuery query(connection.database);
        query.setForwardOnly(true);
        if (!query.prepare(sql.text)) Fail(query, sql);
        found = prepared.emplace(sql.text, std::move(query)).first;
    }
    auto& query = found->second;
    int place = 0;
    for (const auto& value : values) query.bindValue(place++, value);
    if (!query.exec()) Fail(query, sql);
    return query;
}

void Transaction::Commit() {
    db.Run("COMMIT");
    // Reached only if COMMIT went through; otherwise the destructor still rolls back.
    open = false;
}

Transaction::~Transaction() {
    if (!open) return;
    // An exception must not leave a destructor.
    try {
        db.Run("ROLLBACK");
    } catch (const DatabaseError& error) {  // a full disk ends the transaction by itself
        Log.Error(QString("The world's last change was not taken back: %1").arg(error.what()));
    }
}
