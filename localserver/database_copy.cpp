#include "localserver/database_copy.h"

#include <stdexcept>

#include "engine/base/log.h"
#include "engine/data/files.h"
#include "localserver/database.h"

namespace voyage {
namespace {

namespace fs = std::filesystem;

constexpr std::chrono::seconds BETWEEN_RENEWALS(20);

bool HasContent(const fs::path& file) {
    return fs::exists(file) && fs::file_size(file) > 0;
}

bool IsUsable(const fs::path& file) {
    return HasContent(file) && Database::IsSound(file);
}

}  // namespace

DatabaseCopy::DatabaseCopy(const fs::path& database, fs::path copy) : m_File(std::move(copy)) {
    if (IsUsable(database))
        return;
    if (IsUsable(m_File)) {
        for (const char* ending : {"", "-wal", "-shm"})  // its journal would damage the copy
            Files::SetAside(database.string() + ending);
        Files::Write(database, Files::Read(m_File).value(), Files::Readers::OWNER);
        Log::Warning(database.string() + " was missing or damaged; its copy takes its place");
    } else if (HasContent(database)) {
        throw std::runtime_error(database.string() + " is damaged, and there is no sound copy of it");
    } else {
        Files::SetAside(m_File);
    }
}

void DatabaseCopy::Renew(Database& database) {
    if (m_File.empty())
        return;
    m_NextRenewal = std::chrono::steady_clock::now() + BETWEEN_RENEWALS;
    try {
        const fs::path fresh = m_File.string() + ".unchecked";
        database.CopyTo(fresh);
        if (!Database::IsSound(fresh))
            throw std::runtime_error("the new one is damaged");
        fs::rename(fresh, m_File);
    } catch (const std::exception& error) {
        Log::Warning(m_File.string() + " is not renewed: " + error.what());
    }
}

void DatabaseCopy::RenewIfOld(Database& database) {
    if (std::chrono::steady_clock::now() >= m_NextRenewal)
        Renew(database);
}

}  // namespace voyage
