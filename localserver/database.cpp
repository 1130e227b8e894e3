/*
 * Wraps one SQLite connection: opens the file, brings its tables up to date, runs statements with
 * Json values, and copies, checks and scrubs the file. Run is the way for nearly all statements,
 * and passes failures to Fail, which throws DamagedData for a damaged file and DatabaseError for
 * other trouble. A Transaction rolls back when it ends, unless Keep was called. The public
 * constructor prepares a file for use, while OpenAsItIs leaves its tables and rights alone.
 */
#include "localserver/database.h"

#include <mutex>
#include <new>
#include <utility>

#include <sqlite3.h>
#include <unistd.h>

#include "engine/base/damaged_data.h"
#include "engine/base/log.h"
#include "engine/data/files.h"
#include "localserver/sqlite_disk.h"

namespace voyage {
namespace {

// These run at each start. For a table that exists already its line does nothing, so a column
// added here would be missing in older files; it belongs in LATER_COLUMNS.
constexpr const char* TABLES[] = {
    "CREATE TABLE IF NOT EXISTS users (id TEXT PRIMARY KEY, guest_key TEXT UNIQUE, social_id TEXT UNIQUE)",
    "CREATE TABLE IF NOT EXISTS logins (token TEXT PRIMARY KEY, user TEXT, device TEXT, expires INTEGER, "
    "is_profile INTEGER)",
    "CREATE TABLE IF NOT EXISTS playing_devices (user TEXT PRIMARY KEY, device TEXT)",
    "CREATE TABLE IF NOT EXISTS answers (user TEXT, operation TEXT, time INTEGER, answer TEXT, "
    "PRIMARY KEY (user, operation))",
    "DROP TABLE IF EXISTS tokens",  // in their place every game gets itself new logins
    "CREATE TABLE IF NOT EXISTS saves (user TEXT PRIMARY KEY, device TEXT, data TEXT, replaced TEXT)",
    "CREATE TABLE IF NOT EXISTS events (number INTEGER PRIMARY KEY, id TEXT UNIQUE, user TEXT, "
    "sender TEXT, sender_kind TEXT, expires INTEGER, data TEXT, is_consumed INTEGER DEFAULT 0)",
    "CREATE INDEX IF NOT EXISTS events_of_player ON events (user)",
    "CREATE TABLE IF NOT EXISTS reports (number INTEGER PRIMARY KEY, user TEXT, time INTEGER, kind TEXT, content TEXT)",
    "CREATE TABLE IF NOT EXISTS devices (user TEXT, device TEXT, PRIMARY KEY (user, device))",
    "CREATE TABLE IF NOT EXISTS letters (number INTEGER PRIMARY KEY, user TEXT, id TEXT, time INTEGER, "
    "is_answer INTEGER, is_read INTEGER, text TEXT, UNIQUE (user, id))",
    "CREATE TABLE IF NOT EXISTS support_metadata (user TEXT PRIMARY KEY, data TEXT)",
    "CREATE TABLE IF NOT EXISTS nonces (nonce TEXT PRIMARY KEY)",
    "CREATE TABLE IF NOT EXISTS application_tokens (token TEXT PRIMARY KEY, expires INTEGER)",
    "CREATE TABLE IF NOT EXISTS consents (user TEXT PRIMARY KEY, time INTEGER, identifiers TEXT)",
    "CREATE TABLE IF NOT EXISTS claims (user TEXT PRIMARY KEY, code TEXT UNIQUE, expires INTEGER)",
    "CREATE TABLE IF NOT EXISTS push_tokens (user TEXT, platform TEXT, token TEXT, PRIMARY KEY (user, platform))",
    "CREATE TABLE IF NOT EXISTS erased_profiles (id INTEGER PRIMARY KEY)"};

/// They came later, so older files lack them.
constexpr std::pair<const char*, const char*> LATER_COLUMNS[] = {
    {"saves", "checksum"}, {"saves", "seen"}, {"users", "former_key"}};

/// Older versions know no checksums, and may come back to this file.
constexpr const char* FORGET_CHECKSUM =
    "CREATE TRIGGER IF NOT EXISTS forget_checksum AFTER UPDATE OF data ON saves "
    "WHEN NEW.data IS NOT OLD.data AND NEW.checksum IS OLD.checksum "
    "BEGIN UPDATE saves SET checksum = NULL WHERE user = NEW.user; END";

// With less than this 1 MiB left, a failure that SQLite doesn't explain is put down to a full
// disk.
constexpr std::uintmax_t LEAST_SPACE = 1 << 20;

DatabaseTrouble TroubleOf(int state, const std::filesystem::path& folder) {
    switch (state) {
        case SQLITE_FULL:
            return DatabaseTrouble::DISK_FULL;
        case SQLITE_READONLY:
            return DatabaseTrouble::READ_ONLY;
        case SQLITE_BUSY:
        case SQLITE_LOCKED:
            return DatabaseTrouble::IN_USE;
    }
    // Of the files that it needs beside the database, SQLite only says that they cannot be made.
    if (access(folder.c_str(), W_OK) != 0)
        return DatabaseTrouble::READ_ONLY;
    std::error_code error;
    // If the space can't be read, the library reports the largest number, so the disk doesn't
    // count as full.
    const bool isFull = std::filesystem::space(folder, error).available < LEAST_SPACE;
    return isFull ? DatabaseTrouble::DISK_FULL : DatabaseTrouble::OTHER;
}

std::string WordsFor(DatabaseTrouble trouble, const char* otherwise) {
    switch (trouble) {
        case DatabaseTrouble::DISK_FULL:
            return "the disk is full";
        case DatabaseTrouble::READ_ONLY:
            return "the folder is read-only";
        case DatabaseTrouble::IN_USE:
            return "another program uses it";
        default:
            return otherwise;
    }
}

int Bind(sqlite3_stmt* statement, int place, const Json& value) {
    // A place without a value is NULL to SQLite.
    if (value.IsNone())
        return SQLITE_OK;
    // All that is neither empty nor text is stored as a whole number, so lists and objects must be
    // written to text first.
    if (!value.IsText())
        return sqlite3_bind_int64(statement, place, value.AsLong());
    const std::string text = value.AsText();
    // SQLITE_TRANSIENT makes SQLite copy the text, which is gone when this returns, before the
    // statement runs.
    return sqlite3_bind_text(statement, place, text.data(), static_cast<int>(text.size()), SQLITE_TRANSIENT);
}

Json Read(sqlite3_stmt* statement, int column) {
    switch (sqlite3_column_type(statement, column)) {
        case SQLITE_INTEGER:
            return std::int64_t{sqlite3_column_int64(statement, column)};
        case SQLITE_NULL:
            return {};
        default: {
            const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
            // NULL has its own case above, so a missing text here means that memory ran out.
            if (!text)
                throw std::bad_alloc();
            // The size is asked for after the text, because reading the text may convert the value
            // and change its length.
            return std::string(text, static_cast<std::size_t>(sqlite3_column_bytes(statement, column)));
        }
    }
}

/// Makes the file when it is missing.
const std::filesystem::path& ForOwnerOnly(const std::filesystem::path& file) {
    constexpr auto FOR_OWNER = std::filesystem::perms::owner_read | std::filesystem::perms::owner_write;
    // The file is made before SQLite opens it, so that it is never readable by others, not even
    // for a moment. SQLite takes an empty file for an empty database.
    if (!std::filesystem::exists(file))
        Files::Write(file, "", Files::Readers::OWNER);
    if (std::filesystem::status(file).permissions() != FOR_OWNER)
        std::filesystem::permissions(file, FOR_OWNER);
    return file;
}

}  // namespace

Database::Database(const std::filesystem::path& file, int openFlags) : m_Path(file), m_File(nullptr, sqlite3_close) {
    static std::once_flag isTaught;
    std::call_once(isTaught, TeachSqliteDiskTroubles);
    sqlite3* opened = nullptr;
    const int state = sqlite3_open_v2(file.c_str(), &opened, openFlags, nullptr);
    // SQLite mostly hands out a connection even when opening fails. It is owned before Fail, which
    // reads the message from it, and is closed when the constructor throws.
    m_File.reset(opened);
    if (state != SQLITE_OK)
        Fail(state);
    // Waits up to five seconds for a lock of another connection before the call fails as in use.
    sqlite3_busy_timeout(opened, 5000);
}

void Database::Fail(int state) const {
    // An extended code holds the plain one in its lowest byte: SQLITE_IOERR_READ is 266, and 266 &
    // 0xFF is 10, SQLITE_IOERR.
    const int kind = state & 0xFF;  // the rest are details
    if (kind == SQLITE_CORRUPT || kind == SQLITE_NOTADB)
        throw DamagedData(m_Path.string() + " is damaged");
    // The "." is for a file named without a folder: its parent path is empty, and becomes the
    // current folder.
    const DatabaseTrouble trouble = TroubleOf(kind, m_Path.parent_path() / ".");
    const bool isKnown = sqlite3_errcode(m_File.get()) == kind;  // else it happened in a copy
    const char* reason = isKnown ? sqlite3_errmsg(m_File.get()) : sqlite3_errstr(kind);
    throw DatabaseError(trouble, m_Path.string() + " can't be used: " + WordsFor(trouble, reason));
}

Database::Database(const std::filesystem::path& file) : Database(ForOwnerOnly(file), SQLITE_OPEN_READWRITE) {
    // Must come before the transaction, as SQLite can't switch to WAL within one.
    Run("PRAGMA journal_mode = WAL");
    Transaction tables(*this);
    for (const char* table : TABLES)
        Run(table);
    // SQLite has no "IF NOT EXISTS" for columns, and adding one twice is an error, so the table is
    // asked first. Rows that exist already get NULL.
    for (const auto& [table, column] : LATER_COLUMNS)
        if (Run("SELECT 1 FROM pragma_table_info(?) WHERE name = ?", {table, column}).empty())
            Run(("ALTER TABLE " + std::string(table) + " ADD COLUMN " + column + " TEXT").c_str());
    // Whenever data changes while the checksum stays as it was, the trigger clears the checksum,
    // so that an old one never stands beside new data. Whoever writes both in one statement keeps
    // the new one.
    Run(FORGET_CHECKSUM);
    tables.Keep();
}

Database Database::OpenAsItIs(const std::filesystem::path& file) {
    // Without the flag to create, a missing file is an error here.
    Database database(file, SQLITE_OPEN_READWRITE);
    // Else the log would be written into a file that may be damaged.
    sqlite3_db_config(database.m_File.get(), SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
    return database;
}

bool Database::IsSound(const std::filesystem::path& file) {
    try {
        // The check takes a page that can't be read for a damaged one. In memory there is none.
        Database copy(":memory:", SQLITE_OPEN_READWRITE);
        // Only damage makes the answer false. Other trouble, such as a lock or missing rights, is
        // thrown on, so that a sound file isn't taken for a damaged one.
        OpenAsItIs(file).CopyTo(copy);
        return copy.Run("PRAGMA integrity_check(1)").at(0).at(0).AsText() == "ok";
    } catch (const DamagedData&) {
        return false;
    }
}

void Database::CopyTo(Database& copy) const {
    sqlite3_backup* backup = sqlite3_backup_init(copy.m_File.get(), "main", m_File.get(), "main");
    // -1 copies all pages in one step. If the backup couldn't begin there is nothing to step, and
    // finishing a null one does nothing.
    const int state = backup ? sqlite3_backup_step(backup, -1) : SQLITE_ERROR;
    sqlite3_backup_finish(backup);
    if (state != SQLITE_DONE)
        Fail(state);
}

void Database::CopyTo(const std::filesystem::path& file) {
    std::filesystem::remove(file);
    Database copy(ForOwnerOnly(file), SQLITE_OPEN_READWRITE);
    CopyTo(copy);
    // The copy has taken over the WAL mode of its source. This turns it back, so that the copy is
    // one file, with no log beside it.
    copy.Run("PRAGMA journal_mode = DELETE");
}

void Database::Scrub() {
    try {
        // Deleted rows can linger in free pages and in the log. VACUUM rebuilds the file without
        // them, and the checkpoint then empties the log. No transaction may be open.
        Run("VACUUM");
        Run("PRAGMA wal_checkpoint(TRUNCATE)");
    } catch (const std::exception& error) {
        // The deletion itself is committed by now, so a failure here is only logged and doesn't
        // fail the call.
        Log::Warning(error.what());
    }
}

std::vector<Database::Row> Database::Run(const char* text, std::initializer_list<Json> values) {
    sqlite3_stmt* prepared = nullptr;
    // Only the first statement of the text is prepared, so each needs its own call.
    int state = sqlite3_prepare_v2(m_File.get(), text, -1, &prepared, nullptr);
    if (state != SQLITE_OK)
        Fail(state);
    const std::unique_ptr<sqlite3_stmt, decltype(&sqlite3_finalize)> statement(prepared, sqlite3_finalize);
    int place = 0;
    // SQLite counts places from 1. Places for which no value is given stay NULL.
    for (const Json& value : values)
        if ((state = Bind(prepared, ++place, value)) != SQLITE_OK)
            Fail(state);
    std::vector<Row> rows;
    while ((state = sqlite3_step(prepared)) == SQLITE_ROW) {
        Row& row = rows.emplace_back();
        for (int column = 0; column < sqlite3_column_count(prepared); ++column)
            row.push_back(Read(prepared, column));
    }
    if (state != SQLITE_DONE)
        Fail(state);
    return rows;
}

void Database::KeepNewest(int most, const std::string& table, const std::string& condition,
                          std::initializer_list<Json> values) {
    // Table and condition become part of the SQL, so they must be fixed texts of the program, with
    // what a player sent only among the values. The condition stands in the statement twice, hence
    // "?1" in place of "?", and one with OR needs parentheses, since more is added with AND.
    const std::string rows = " FROM " + table + " WHERE " + condition;
    // The highest rowid is the newest: with room for 2 of the rows 3, 5 and 9, row 3 is deleted.
    const std::string newest = "SELECT rowid" + rows + " ORDER BY rowid DESC LIMIT " + std::to_string(most);
    Run(("DELETE" + rows + " AND rowid NOT IN (" + newest + ")").c_str(), values);
}

int Database::ChangedRows() const {
    // Counts the rows of the last INSERT, UPDATE or DELETE, without those that a trigger changed,
    // so ask right after it.
    return sqlite3_changes(m_File.get());
}

Database::Transaction::Transaction(Database& database, Others others) : m_Database(database) {
    // IMMEDIATE takes the right to write at once, and waits for it; a plain BEGIN asks only at the
    // first write, when it may fail. SQLite doesn't nest transactions, so a second one on the same
    // connection throws.
    m_Database.Run(others == Others::WAIT ? "BEGIN IMMEDIATE" : "BEGIN");
}

Database::Transaction::~Transaction() {
    // Not through Run, which could throw from a destructor.
    if (m_IsOpen)
        sqlite3_exec(m_Database.m_File.get(), "ROLLBACK", nullptr, nullptr, nullptr);
}

void Database::Transaction::Keep() {
    // If this throws, the transaction still counts as open, and the destructor rolls it back.
    m_Database.Run("COMMIT");
    m_IsOpen = false;
}

}  // namespace voyage
