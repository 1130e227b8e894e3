#pragma once

#include <chrono>
#include <filesystem>

namespace voyage {

class Database;

/// A second file that holds the database as it was a moment ago, and takes its place when it is lost. Only a copy that
/// has passed the check replaces the last one. Without a path for the copy none is kept. Lives as long as the server.
class DatabaseCopy {
public:
    /// Brings the database back when it is missing or damaged; a damaged one is set aside. Throws std::runtime_error,
    /// which names the file, when it is damaged and no copy helps, and when a full disk or the like hides its state.
    DatabaseCopy(const std::filesystem::path& database, std::filesystem::path copy);

    /// Brings back the saves that are damaged here and sound in the copy.
    void MendSaves(Database& database) const;
    /// Outside of transactions. A failure is only logged: the database itself still works.
    void Renew(Database& database);
    void RenewIfOld(Database& database);

private:
    std::filesystem::path m_File;
    std::chrono::steady_clock::time_point m_NextRenewal;
};

}  // namespace voyage
