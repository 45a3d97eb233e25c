#include "server/store/Database.h"

#include "server/store/StoreError.h"

#include <cerrno>
#include <sqlite3.h>

namespace Server {

namespace {

struct Binder {
    sqlite3_stmt* statement;
    int place;

    int operator()(std::monostate) const { return sqlite3_bind_null(statement, place); }
    int operator()(std::int64_t number) const { return sqlite3_bind_int64(statement, place, number); }
    int operator()(double number) const { return sqlite3_bind_double(statement, place, number); }
    int operator()(const std::string& text) const
    {
        return sqlite3_bind_text64(statement, place, text.data(), text.size(), SQLITE_STATIC, SQLITE_UTF8);
    }
    int operator()(const Bytes& bytes) const
    {
        // An empty vector may have no address, and SQLite would then store NULL.
        return bytes.empty() ? sqlite3_bind_zeroblob(statement, place, 0)
                             : sqlite3_bind_blob64(statement, place, bytes.data(), bytes.size(), SQLITE_STATIC);
    }
};

// When the disk is full, SQLite may also report a general I/O error. Then only the system's error number tells that the
// disk is full.
StoreError::Causes CauseOf(int result, int systemError)
{
    switch (result) {
    case SQLITE_FULL:
        return StoreError::Causes::DiskFull;
    case SQLITE_IOERR:
        if (systemError == ENOSPC || systemError == EDQUOT)
            return StoreError::Causes::DiskFull;
        [[fallthrough]];
    case SQLITE_READONLY:
    case SQLITE_CANTOPEN:
    case SQLITE_BUSY: // another program holds the write lock
        return StoreError::Causes::CannotWrite;
    case SQLITE_CORRUPT:
    case SQLITE_NOTADB:
        return StoreError::Causes::Damaged;
    default:
        return StoreError::Causes::Statement;
    }
}

SqlValue ReadColumn(sqlite3_stmt* statement, int column)
{
    switch (sqlite3_column_type(statement, column)) {
    case SQLITE_INTEGER:
        return sqlite3_column_int64(statement, column);
    case SQLITE_FLOAT:
        return sqlite3_column_double(statement, column);
    case SQLITE_TEXT: {
        const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
        return std::string(text, sqlite3_column_bytes(statement, column));
    }
    case SQLITE_BLOB: {
        const auto* bytes = static_cast<const std::uint8_t*>(sqlite3_column_blob(statement, column));
        return Bytes(bytes, bytes + sqlite3_column_bytes(statement, column));
    }
    default:
        return {};
    }
}

// Whether the file was a database and has lost its content. SQLite would take an empty file for a new database. But if
// a write-ahead log lies beside the file, the file had content once.
bool WasEmptied(const std::filesystem::path& file)
{
    std::error_code missing;
    return file_size(file, missing) == 0 && std::filesystem::exists(file.string() + "-wal");
}

} // namespace

Database::Database(const std::filesystem::path& file) : _connection(nullptr, sqlite3_close)
{
    if (WasEmptied(file))
        throw StoreError(StoreError::Causes::Damaged, "the file is empty");

    sqlite3* connection = nullptr;
    const int result = sqlite3_open(file.c_str(), &connection);
    _connection.reset(connection);
    Check(result, file.native());

    // With the write-ahead log, a commit survives a crash of the process, and does not have to wait for the disk.
    RunScript("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON;");
}

Database::~Database()
{
    for (const auto& [text, statement] : _statements)
        sqlite3_finalize(statement);
}

void Database::CheckIntegrity()
{
    if (const auto verdict = Find<std::string>("PRAGMA quick_check(1)"); verdict != "ok")
        throw StoreError(StoreError::Causes::Damaged, verdict.value_or(""));
}

void Database::Checkpoint()
{
    Query("PRAGMA wal_checkpoint(TRUNCATE)", {});
}

void Database::RunScript(Sql script)
{
    Check(sqlite3_exec(_connection.get(), script.Text, nullptr, nullptr, nullptr), script.Text);
}

int Database::Run(Sql sql, const Row& values)
{
    Query(sql, values);
    return sqlite3_changes(_connection.get());
}

std::int64_t Database::Insert(Sql sql, const Row& values)
{
    Query(sql, values);
    return sqlite3_last_insert_rowid(_connection.get());
}

std::vector<Database::Row> Database::Query(Sql sql, const Row& values)
{
    sqlite3_stmt* statement = Prepare(sql);
    const std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> resetAfterwards(statement, sqlite3_reset);

    if (std::ssize(values) != sqlite3_bind_parameter_count(statement))
        throw std::logic_error(
            fmt::format("The number of values, {}, does not match the placeholders in: {}", values.size(), sql.Text));
    for (int place = 1; const SqlValue& value : values)
        Check(std::visit(Binder{statement, place++}, value.Get()), sql.Text);

    std::vector<Row> rows;
    int result = SQLITE_OK;
    while ((result = sqlite3_step(statement)) == SQLITE_ROW) {
        Row& row = rows.emplace_back();
        for (int column = 0; column < sqlite3_column_count(statement); ++column)
            row.push_back(ReadColumn(statement, column));
    }
    Check(result, sql.Text);
    return rows;
}

sqlite3_stmt* Database::Prepare(Sql sql)
{
    sqlite3_stmt*& statement = _statements[sql.Text];
    if (!statement)
        Check(sqlite3_prepare_v2(_connection.get(), sql.Text, -1, &statement, nullptr), sql.Text);
    return statement;
}

void Database::Check(int result, std::string_view doing) const
{
    if (result != SQLITE_OK && result != SQLITE_DONE)
        throw StoreError(CauseOf(result, sqlite3_system_errno(_connection.get())),
                         fmt::format("{}: {}", sqlite3_errmsg(_connection.get()), doing));
}

Transaction::Transaction(Database& store) : _store(store)
{
    _store.Run("BEGIN");
}

Transaction::~Transaction()
{
    if (!sqlite3_get_autocommit(_store._connection.get()))
        sqlite3_exec(_store._connection.get(), "ROLLBACK", nullptr, nullptr, nullptr);
}

void Transaction::Commit()
{
    _store.Run("COMMIT");
}

} // namespace Server
