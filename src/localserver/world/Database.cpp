#include "world/Database.h"

#include "files.h"
#include "log.h"
#include "random.h"

#include <QSqlError>

Database::Connection::Connection() : name(NewId()), database(QSqlDatabase::addDatabase("QSQLITE", name)) {}
Database::Connection::~Connection() {
    database = {};
    QSqlDatabase::removeDatabase(name);
}

// SQLite's own numbers: the lower byte tells the kind.
[[noreturn]] static void Fail(const QSqlError& error, const char* during) {
    const std::string what = error.text().toStdString() + " in " + during;
    switch (error.nativeErrorCode().toInt() & 0xff) {
        case 5:  // busy
            throw DatabaseInUse(what);
        case 8:   // read-only
        case 10:  // can't be read or written
        case 14:  // can't be opened
            throw StorageError("the game can't write to its folder");
        case 11:  // malformed
        case 26:  // no database
            throw DamagedFile();
        case 13:
            throw StorageError("there is no room left on the disk. Make some and try again");
        default:
            throw DatabaseError(what);
    }
}

Database::Database(const QString& path) {
    connection.database.setDatabaseName(path);
    connection.database.setConnectOptions("QSQLITE_BUSY_TIMEOUT=1000");  // for who is just closing it
    if (!connection.database.open()) Fail(connection.database.lastError(), "open");
    QFile::setPermissions(path, ownerOnly);  // and with them those of the journal that SQLite keeps beside it
    Run("PRAGMA locking_mode = EXCLUSIVE");
    // The file alone is the whole world. A write-ahead log would stay beside it after a crash, and then be written into
    // any other copy that is put in its place.
    Run("PRAGMA journal_mode = DELETE");
    Run("PRAGMA synchronous = FULL");  // what was answered outlives a power cut as well
    Run("PRAGMA foreign_keys = ON");
    Run("BEGIN EXCLUSIVE");  // from here on no other process gets in
    Run("COMMIT");
    if (Value<QString>("PRAGMA quick_check(1)") != "ok") throw DamagedFile();
}

QSqlQuery& Database::Execute(Sql sql, std::initializer_list<QVariant> values) {
    auto found = prepared.find(sql.text);
    if (found == prepared.end()) {
        QSqlQuery query(connection.database);
        query.setForwardOnly(true);
        if (!query.prepare(sql.text)) Fail(query.lastError(), sql.text);
        found = prepared.emplace(sql.text, std::move(query)).first;
    }
    auto& query = found->second;
    int place = 0;
    for (const auto& value : values) query.bindValue(place++, value);
    if (!query.exec()) Fail(query.lastError(), sql.text);
    return query;
}

void Transaction::Commit() {
    db.Run("COMMIT");
    open = false;
}

Transaction::~Transaction() {
    if (!open) return;
    try {
        db.Run("ROLLBACK");
    } catch (const DatabaseError& error) {
        // A full disk has ended the transaction by itself.
        if (!std::strstr(error.what(), "no transaction is active"))
            Log.Error(QString("The world's last change was not taken back: %1").arg(error.what()));
    }
}
