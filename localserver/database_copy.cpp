/*
 * Keeps a checked second file of the database and puts it back when the first is missing or
 * damaged. The constructor works on bare files, so it belongs before the database is opened;
 * renewing and mending then go through the open one. Each renewal first mends damaged saves from
 * the last copy, because that copy is replaced afterwards and nothing sound would be left to mend
 * from.
 */
#include "localserver/database_copy.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/log.h"
#include "engine/data/files.h"
#include "localserver/database.h"
#include "localserver/saves.h"

namespace voyage {
namespace {

namespace fs = std::filesystem;

constexpr std::chrono::seconds BETWEEN_RENEWALS(20);

bool HasContent(const fs::path& file) {
    return fs::exists(file) && fs::file_size(file) > 0;
}

/// Once SQLite has taken back the very first change, a file is empty.
bool IsUsable(const fs::path& file) {
    return HasContent(file) && Database::IsSound(file) && HasContent(file);
}

}  // namespace

DatabaseCopy::DatabaseCopy(const fs::path& database, fs::path copy) : m_File(std::move(copy)) {
    if (IsUsable(database))
        return;
    if (IsUsable(m_File)) {
        for (const char* ending : {"", "-wal", "-shm", "-journal"})  // these would damage the copy
            Files::SetAside(database.string() + ending);
        Files::Write(database, Files::Read(m_File).value(), Files::Readers::OWNER);
        Log::Warning(database.string() + " was missing or damaged; its copy takes its place");
    } else if (HasContent(database)) {
        throw std::runtime_error(database.string() + " is damaged, and there is no sound copy of it");
    } else {
        // Here the database is missing or empty and the copy is unusable. The server may start
        // afresh, and what there is of the copy is moved away before a renewal can replace it.
        Files::SetAside(m_File);
    }
}

void DatabaseCopy::MendSaves(Database& database) const {
    Saves saves(database);
    const std::vector<std::string> damaged = saves.FindDamaged();
    // The copy is checked only once a damaged save has turned up, which spares most renewals that
    // work.
    if (damaged.empty() || !IsUsable(m_File))
        return;
    Database copy = Database::OpenAsItIs(m_File);
    const std::vector<std::string> lost = Saves(copy).FindDamaged();
    for (const std::string& user : damaged)
        if (std::ranges::count(lost, user) > 0)
            Log::Warning("the save of " + user + " is damaged, also in " + m_File.string());
        else if (const auto save = Saves(copy).Find(user)) {
            saves.Store(user, *save);
            Log::Warning("the save of " + user + " was damaged, and comes from " + m_File.string());
        }
}

void DatabaseCopy::Renew(Database& database) {
    if (m_File.empty())
        return;
    // Set before the attempt, so that a failed renewal also waits its 20 seconds instead of being
    // tried again at each call.
    m_NextRenewal = std::chrono::steady_clock::now() + BETWEEN_RENEWALS;
    const fs::path fresh = m_File.string() + ".unchecked";
    try {
        MendSaves(database);
        database.CopyTo(fresh);
        if (!Database::IsSound(fresh))
            throw std::runtime_error("the new one is damaged");
        // Both names lie in the same directory, so the rename swaps the files in one step: a crash
        // leaves either the old copy or the new one under this name.
        fs::rename(fresh, m_File);
    } catch (const std::exception& error) {
        Log::Warning(m_File.string() + " is not renewed: " + error.what());
        std::error_code failure;
        fs::remove(fresh, failure);  // it would fill a full disk further
    }
}

void DatabaseCopy::RenewIfOld(Database& database) {
    if (std::chrono::steady_clock::now() >= m_NextRenewal)
        Renew(database);
}

}  // namespace voyage
