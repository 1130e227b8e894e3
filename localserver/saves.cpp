#include "localserver/saves.h"

#include "engine/base/damaged_data.h"
#include "engine/data/bytes.h"
#include "localserver/database.h"

namespace voyage {
namespace {

enum Column { USER, DEVICE, DATA, REPLACED, CHECKSUM };

std::string ChecksumOf(const std::string& text) {
    return ToHex(Md5(text));
}

/// Nothing when it is damaged. The file may be of an older version, whose rows end before the checksum.
std::optional<Json> ReadData(const Database::Row& row) {
    const std::string text = row[DATA].AsText();
    const bool hasChecksum = row.size() > CHECKSUM && !row[CHECKSUM].IsNone();
    return hasChecksum && row[CHECKSUM].AsText() != ChecksumOf(text) ? std::nullopt : Json::Parse(text);
}

}  // namespace

std::optional<Saves::Save> Saves::Find(const std::string& user) const {
    const auto rows = m_Database.Run("SELECT * FROM saves WHERE user = ?", {user});
    if (rows.empty())
        return {};
    auto data = ReadData(rows[0]);
    if (!data)
        throw DamagedData("the save of " + user + " is damaged");
    return Save{std::move(*data), rows[0][DEVICE].AsText()};
}

std::size_t Saves::SizeOf(const std::string& user) const {
    const auto rows = m_Database.Run("SELECT length(CAST(data AS BLOB)) FROM saves WHERE user = ?", {user});
    return rows.empty() ? 0 : static_cast<std::size_t>(rows[0][0].AsLong());
}

std::vector<std::string> Saves::FindDamaged() const {
    std::vector<std::string> users;
    for (const auto& row : m_Database.Run("SELECT * FROM saves"))
        if (!ReadData(row))
            users.push_back(row[USER].AsText());
    return users;
}

void Saves::Store(const std::string& user, const Save& save) {
    const std::string text = save.m_Data.Write();
    m_Database.Run(
        "INSERT INTO saves (user, device, data, checksum) VALUES (?, ?, ?, ?) "
        "ON CONFLICT (user) DO UPDATE SET device = excluded.device, data = excluded.data, checksum = excluded.checksum",
        {user, save.m_Device, text, ChecksumOf(text)});
}

Json Saves::Replaced(const std::string& user) const {
    const auto rows = m_Database.Run("SELECT replaced FROM saves WHERE user = ?", {user});
    return rows.empty() ? Json() : Json::Parse(rows[0][0].AsText()).value_or(Json());
}

void Saves::StoreWhole(const std::string& user, const Save& save) {
    m_Database.Run("UPDATE saves SET replaced = data WHERE user = ?", {user});
    Store(user, save);
}

}  // namespace voyage
