// The file in which the world lives.
//
//   for (const auto& [currency, amount] : db.Rows<QString, qint64>("SELECT currency, amount FROM wallet WHERE user =
//   ?", id))
#pragma once

#include "moment.h"

#include <QSqlDatabase>
#include <QSqlQuery>
#include <QVariant>
#include <stdexcept>
#include <unordered_map>
#include <vector>

struct DatabaseError : std::runtime_error {
    using std::runtime_error::runtime_error;
};
// What the player can do something about, in words for him.
struct StorageError : DatabaseError {
    using DatabaseError::DatabaseError;
};
struct DamagedFile : StorageError {
    DamagedFile() : StorageError("the file of your world is damaged") {}
};

// Another process has the file open.
struct DatabaseInUse : DatabaseError {
    using DatabaseError::DatabaseError;
};

// A statement is written in the program, never put together from what somebody sent: only a literal compiles.
struct Sql {
    consteval Sql(const char* text) : text(text) {}
    const char* text;
};

// Lives on one thread, and keeps other processes out of its file.
class Database {
public:
    explicit Database(const QString& path);

    // Gives the number of rows that it changed.
    template <class... Values> int Run(Sql sql, const Values&... values) {
        auto& query = Execute(sql, {ToVariant(values)...});
        const int changed = query.numRowsAffected();
        query.finish();
        return changed;
    }
    template <class... Columns, class... Values>
    std::vector<std::tuple<Columns...>> Rows(Sql sql, const Values&... values) {
        std::vector<std::tuple<Columns...>> rows;
        auto& query = Execute(sql, {ToVariant(values)...});
        while (query.next()) rows.push_back(ReadRow<Columns...>(query, std::index_sequence_for<Columns...>()));
        query.finish();
        return rows;
    }
    // The first row, if there is any.
    template <class... Columns, class... Values>
    std::optional<std::tuple<Columns...>> Row(Sql sql, const Values&... values) {
        auto rows = Rows<Columns...>(sql, values...);
        return rows.empty() ? std::nullopt : std::optional(std::move(rows.front()));
    }
    template <class Column, class... Values> std::optional<Column> Value(Sql sql, const Values&... values) {
        auto row = Row<Column>(sql, values...);
        return row ? std::optional(std::move(std::get<0>(*row))) : std::nullopt;
    }

private:
    template <class T> static QVariant ToVariant(const T& value) {
        if constexpr (std::is_same_v<T, Moment>)
            return qint64(value.time_since_epoch().count());
        else if constexpr (std::is_same_v<T, QString>)
            return value.isNull() ? QString("") : value;
        else if constexpr (std::is_same_v<T, float>)
            return double(value);  // the driver would write it as text
        else
            return QVariant(value);
    }
    template <class Column> static Column Read(const QVariant& value) {
        if constexpr (std::is_same_v<Column, Moment>)
            return Moment(Span(value.toLongLong()));
        else
            return value.value<Column>();
    }
    template <class... Columns, std::size_t... at>
    static std::tuple<Columns...> ReadRow(const QSqlQuery& query, std::index_sequence<at...>) {
        return {Read<Columns>(query.value(static_cast<int>(at)))...};
    }
    QSqlQuery& Execute(Sql sql, std::initializer_list<QVariant> values);

    struct Connection {
        Connection();
        ~Connection();
        const QString name;  // by which Qt finds it
        QSqlDatabase database;
    };
    Connection connection;
    std::unordered_map<const char*, QSqlQuery> prepared;
};

// What happens between its start and Commit happens as a whole, and without Commit not at all.
class Transaction {
public:
    explicit Transaction(Database& db) : db(db) { db.Run("BEGIN"); }
    Transaction(const Transaction&) = delete;
    ~Transaction();
    void Commit();

private:
    Database& db;
    bool open = true;
};
