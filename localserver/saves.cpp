#include "localserver/saves.h"

#include "localserver/database.h"

namespace voyage {

std::optional<Saves::Save> Saves::Find(const std::string& user) const {
    const auto rows = m_Database.Run("SELECT data, device FROM saves WHERE user = ?", {user});
    if (rows.empty())
        return {};
    return Save{Json::Parse(rows[0][0].AsText()).value_or(Json()), rows[0][1].AsText()};
}

void Saves::Store(const std::string& user, const Save& save) {
    m_Database.Run(
        "INSERT INTO saves (user, device, data) VALUES (?, ?, ?) "
        "ON CONFLICT (user) DO UPDATE SET device = excluded.device, data = excluded.data",
        {user, save.m_Device, save.m_Data.Write()});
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
