// The file in which the world lives.
//
//   for (const auto& [line, sum] : db.Rows<QString, qint64>("SELECT line, amount FROM cash_book WHERE user = ?", id))
//
// Moments are kept in milliseconds, and records, lists and maps as JSON.
#pragma once

#include "json.h"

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
    template <class... Given> int Run(Sql sql, const Given&... given) {
        auto& query = Execute(sql, {ToVariant(given)...});
        const int changed = query.numRowsAffected();
        query.finish();
        return changed;
    }
    template <class... Columns, class... Given>
    std::vector<std::tuple<Columns...>> Rows(Sql sql, const Given&... given) {
        std::vector<std::tuple<Columns...>> rows;
        auto& query = Execute(sql, {ToVariant(given)...});
        while (query.next()) rows.push_back(ReadRow<Columns...>(query, std::index_sequence_for<Columns...>()));
        query.finish();
        return rows;
    }
    // A value for each row: that of its one column, or a record whose members stand in the order of the columns.
    template <class T, class... Columns, class... Given> std::vector<T> Values(Sql sql, const Given&... given) {
        if constexpr (sizeof...(Columns) == 0) {
            return Values<T, T>(sql, given...);
        } else {
            std::vector<T> all;
            for (auto& row : Rows<Columns...>(sql, given...)) all.push_back(std::make_from_tuple<T>(std::move(row)));
            return all;
        }
    }
    // Of the first row, if there is any.
    template <class... Columns, class... Given>
    std::optional<std::tuple<Columns...>> Row(Sql sql, const Given&... given) {
        return First(Rows<Columns...>(sql, given...));
    }
    template <class T, class... Columns, class... Given> std::optional<T> Value(Sql sql, const Given&... given) {
        return First(Values<T, Columns...>(sql, given...));
    }

private:
    template <class T> static std::optional<T> First(std::vector<T> all) {
        return all.empty() ? std::nullopt : std::optional(std::move(all.front()));
    }
    template <class T>
    static constexpr bool isPlain = std::is_arithmetic_v<T> || std::is_constructible_v<QVariant, const T&>;
    template <class T> static QVariant ToVariant(const T& value) {
        if constexpr (std::is_same_v<T, Moment>)
            return qint64(value.time_since_epoch().count());
        else if constexpr (std::is_same_v<T, QString>)
            return value.isNull() ? QString("") : value;
        else if constexpr (std::is_same_v<T, float>)
            return double(value);  // the driver would write it as text
        else if constexpr (std::is_enum_v<T>)
            return int(value);
        else if constexpr (isPlain<T>)
            return value;
        else
            return QString(ToJsonText(value));
    }
    template <class Column> static Column Read(const QVariant& value) {
        if constexpr (std::is_same_v<Column, Moment>)
            return Moment(Span(value.toLongLong()));
        else if constexpr (std::is_enum_v<Column>)
            return Column(value.toInt());
        else if constexpr (isPlain<Column>)
            return value.value<Column>();
        else
            return FromJsonText<Column>(value.toByteArray());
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
