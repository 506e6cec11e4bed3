#include "Database.h"

#include "log.h"
#include "random.h"

#include <QSqlError>

Database::Connection::Connection() : name(NewId()), database(QSqlDatabase::addDatabase("QSQLITE", name)) {}
Database::Connection::~Connection() {
    database = {};
    QSqlDatabase::removeDatabase(name);
}

Database::Database(const QString& path) {
    connection.database.setDatabaseName(path);
    if (!connection.database.open()) throw DatabaseError(connection.database.lastError().text().toStdString());
    Run("PRAGMA locking_mode = EXCLUSIVE");
    Run("PRAGMA journal_mode = WAL");
    Run("PRAGMA synchronous = FULL");  // what was answered outlives a power cut as well
    Run("PRAGMA foreign_keys = ON");
}

QSqlQuery& Database::Execute(Sql sql, std::initializer_list<QVariant> values) {
    auto found = prepared.find(sql.text);
    if (found == prepared.end()) {
        QSqlQuery query(connection.database);
        query.setForwardOnly(true);
        if (!query.prepare(sql.text)) throw DatabaseError(query.lastError().text().toStdString() + " in " + sql.text);
        found = prepared.emplace(sql.text, std::move(query)).first;
    }
    auto& query = found->second;
    int place = 0;
    for (const auto& value : values) query.bindValue(place++, value);
    if (!query.exec()) throw DatabaseError(query.lastError().text().toStdString() + " in " + sql.text);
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
    } catch (const DatabaseError& error) {  // a full disk ends the transaction by itself
        Log.Error(QString("The world's last change was not taken back: %1").arg(error.what()));
    }
}
