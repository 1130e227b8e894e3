#pragma once

#include <filesystem>
#include <initializer_list>
#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/data/json.h"

struct sqlite3;

namespace voyage {

/// Why a database that may be whole doesn't work. A damaged one is `DamagedData`.
enum class DatabaseTrouble { DISK_FULL, READ_ONLY, IN_USE, OTHER };

struct DatabaseError : std::runtime_error {
    DatabaseTrouble m_Trouble;
    DatabaseError(DatabaseTrouble trouble, const std::string& reason)
        : std::runtime_error(reason), m_Trouble(trouble) {}
};

/// The server's file, readable by its owner only. Lives as long as the server; one thread at a time may use it.
class Database {
public:
    /// This and all else throws `DatabaseError` or `DamagedData`.
    explicit Database(const std::filesystem::path& file);
    /// Makes no tables. SQLite may write all the same: what a crash has left half done is taken back first.
    static Database OpenAsItIs(const std::filesystem::path& file);

    /// Whether SQLite finds nothing wrong with the file. Throws `DatabaseError` when it can't look.
    static bool IsSound(const std::filesystem::path& file);
    /// Writes all of it into one file that needs no journal.
    void CopyTo(const std::filesystem::path& file);
    /// Leaves nothing of deleted rows in the file and its journal. Outside of transactions; a failure is only logged.
    void Scrub();

    using Row = std::vector<Json>;
    /// Runs one statement, with the values in place of its question marks.
    std::vector<Row> Run(const char* statement, std::initializer_list<Json> values = {});
    /// Of the rows for which the condition holds, the oldest go when there are more than so many.
    void KeepNewest(int most, const std::string& table, const std::string& condition,
                    std::initializer_list<Json> values = {});
    /// How many rows the last statement changed.
    int ChangedRows() const;

    /// What other programs do with the file. SQLite refuses a change to whoever has read before another wrote.
    enum class Others { MAY_WRITE, WAIT };

    /// Either all changes made during its life are kept, or none: unless `Keep` was called they go with it.
    class Transaction {
    public:
        explicit Transaction(Database& database, Others others = Others::MAY_WRITE);
        ~Transaction();
        void Keep();

    private:
        Database& m_Database;
        bool m_IsOpen = true;
    };

private:
    Database(const std::filesystem::path& file, int openFlags);
    [[noreturn]] void Fail(int state) const;
    void CopyTo(Database& copy) const;

    std::filesystem::path m_Path;
    std::unique_ptr<sqlite3, int (*)(sqlite3*)> m_File;
};

}  // namespace voyage
