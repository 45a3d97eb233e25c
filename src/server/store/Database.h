#pragma once

#include "core/Bytes.h"
#include "core/Date.h"

#include <cstdint>
#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <tuple>
#include <unordered_map>
#include <variant>
#include <vector>

struct sqlite3;
struct sqlite3_stmt;

namespace Server {

// The text of an SQL statement. It can only be made from a string literal, so nothing that a client has sent can become
// part of a statement. Values are passed separately, for the "?" in the text.
struct Sql {
    consteval Sql(const char* text) : Text(text) {}
    const char* Text;
};

// The value of one column. Enumerations, booleans and dates are stored as integers.
class SqlValue {
public:
    using Content = std::variant<std::monostate, std::int64_t, double, std::string, Bytes>;

    SqlValue() = default;
    template <class T>
        requires std::is_integral_v<T> || std::is_enum_v<T>
    SqlValue(T number) : _content(static_cast<std::int64_t>(number))
    {
    }
    SqlValue(double number) : _content(number) {}
    SqlValue(Date date) : _content(date.Ticks()) {}
    SqlValue(std::string text) : _content(std::move(text)) {}
    SqlValue(std::string_view text) : _content(std::string(text)) {}
    SqlValue(const char* text) : _content(std::string(text)) {}
    SqlValue(Bytes bytes) : _content(std::move(bytes)) {}

    const Content& Get() const { return _content; }

    // Returns the value as a T. NULL becomes the zero value of T. Any other value of a wrong type throws.
    template <class T> T As() const
    {
        if (_content.index() == 0)
            return T{};
        if constexpr (std::is_same_v<T, Date>)
            return Date::FromTicks(std::get<std::int64_t>(_content));
        else if constexpr (std::is_integral_v<T> || std::is_enum_v<T>)
            return static_cast<T>(std::get<std::int64_t>(_content));
        else
            return std::get<T>(_content);
    }

private:
    Content _content;
};

// A SQLite database. When SQLite reports an error, the functions throw a StoreError.
//
//   store.Run("INSERT INTO likes VALUES (?, ?)", {from, to});
//   auto count = store.Find<int>("SELECT count(*) FROM likes WHERE target = ?", {userId});
//   for (auto [from, at] : store.Select<std::int64_t, Date>("SELECT sender, at FROM likes")) …
class Database {
public:
    using Row = std::vector<SqlValue>;

    // The file name ":memory:" gives a database that is never written to disk.
    explicit Database(const std::filesystem::path& file);
    Database(const Database&) = delete;
    ~Database();

    // Reads the whole database, and throws if it is damaged.
    void CheckIntegrity();

    // Moves all that was committed from the write-ahead log into the database's own file, so that a copy of that file
    // alone is a complete backup. Must not be called within a transaction.
    void Checkpoint();

    // Runs any number of statements that take no values, such as those that create tables.
    void RunScript(Sql script);

    // Returns the number of rows that the statement changed.
    int Run(Sql sql, const Row& values = {});

    // Returns the row id of the new row.
    std::int64_t Insert(Sql sql, const Row& values = {});

    template <class... Columns> std::vector<std::tuple<Columns...>> Select(Sql sql, const Row& values = {})
    {
        std::vector<std::tuple<Columns...>> tuples;
        for (const Row& row : Query(sql, values)) {
            std::size_t column = 0;
            tuples.push_back(std::tuple<Columns...>{row.at(column++).As<Columns>()...});
        }
        return tuples;
    }

    template <class T> std::optional<T> Find(Sql sql, const Row& values = {})
    {
        const auto rows = Query(sql, values);
        return rows.empty() ? std::nullopt : std::optional(rows.front().at(0).As<T>());
    }

private:
    friend class Transaction;

    std::vector<Row> Query(Sql sql, const Row& values);
    sqlite3_stmt* Prepare(Sql sql);
    void Check(int result, std::string_view doing) const;

    std::unique_ptr<sqlite3, int (*)(sqlite3*)> _connection;
    std::unordered_map<const char*, sqlite3_stmt*> _statements;
};

// All changes to the database during this object's lifetime are undone at its end, unless Commit() was called.
class Transaction {
public:
    explicit Transaction(Database& store);
    Transaction(const Transaction&) = delete;
    ~Transaction();

    void Commit();

private:
    Database& _store;
};

} // namespace Server
