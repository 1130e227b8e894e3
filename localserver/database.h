#pragma once

#include <filesystem>
#include <initializer_list>
#include <memory>
#include <vector>

#include "engine/data/json.h"

struct sqlite3;

namespace voyage {

/// The server's file, readable by its owner only. Lives as long as the server; one thread at a time may use it.
class Database {
public:
    explicit Database(const std::filesystem::path& file);

    /// Whether SQLite finds nothing wrong with the file, which stays as it is.
    static bool IsSound(const std::filesystem::path& file);
    /// Writes all of it into one file that needs no journal. Throws std::runtime_error.
    void CopyTo(const std::filesystem::path& file);
    /// Leaves nothing of deleted rows in the file and its journal. Outside of transactions; a failure is only logged.
    void Scrub();

    using Row = std::vector<Json>;
    /// Runs one statement, with the values in place of its question marks. Throws std::runtime_error.
    std::vector<Row> Run(const char* statement, std::initializer_list<Json> values = {});
    /// How many rows the last statement changed.
    int ChangedRows() const;

    /// Either all changes made during its life are kept, or none: unless `Keep` was called they go with it.
    class Transaction {
    public:
        explicit Transaction(Database& database);
        ~Transaction();
        void Keep();

    private:
        Database& m_Database;
        bool m_IsOpen = true;
    };

private:
    Database(const std::filesystem::path& file, int openFlags);

    std::filesystem::path m_Path;
    std::unique_ptr<sqlite3, int (*)(sqlite3*)> m_File;
};

}  // namespace voyage
