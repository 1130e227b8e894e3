/*
 * Holds the values as one JSON object in memory and writes it back whole. The file is read once,
 * in the constructor; after that the getters and setters touch only memory. Setters raise
 * m_HasChanged when they alter something, and Flush does nothing without it. The destructor
 * flushes a last time.
 */
#include "engine/data/preferences.h"

#include "engine/base/damaged_data.h"
#include "engine/base/log.h"
#include "engine/data/files.h"

namespace voyage {

Preferences::Preferences(std::filesystem::path file) : m_File(std::move(file)) {
    Files::ReadSound(m_File, [this](const std::string& text) {
        auto values = Json::Parse(text);
        if (!values || !values->IsObject())
            throw DamagedData("it is no JSON object");
        // Comes after the checks, so a text that fails them leaves the empty object in place.
        m_Values = std::move(*values);
    });
}

Preferences::~Preferences() {
    // Flush can throw, which a destructor must not let out.
    Guarded("writing preferences", [this] { Flush(); });
}

std::vector<std::string> Preferences::Keys() const {
    std::vector<std::string> keys;
    for (const JsonMember& value : m_Values.Members())
        keys.push_back(value.m_Name);
    return keys;
}

std::string Preferences::GetText(std::string_view key, std::string_view otherwise) const {
    return m_Values[key].AsText(otherwise);
}

std::int32_t Preferences::GetInt(std::string_view key, std::int32_t otherwise) const {
    return m_Values[key].AsInt(otherwise);
}

void Preferences::Set(std::string_view key, Json value) {
    const Json* old = m_Values.Find(key);
    // Setting an equal value costs no write to the disk.
    if (old && *old == value)
        return;
    m_Values.Set(key, std::move(value));
    m_HasChanged = true;
}

void Preferences::Rename(std::string_view key, std::string_view newKey) {
    Set(newKey, Json(m_Values[key]));
    Remove(key);
}

void Preferences::Remove(std::string_view key) {
    // Asked before the removal, after which the key would be gone either way.
    m_HasChanged = m_HasChanged || Has(key);
    m_Values.Remove(key);
}

void Preferences::RemoveAll() {
    m_HasChanged = m_HasChanged || m_Values.Count() > 0;
    m_Values = Json::Object();
}

void Preferences::Flush() {
    if (!m_HasChanged)
        return;
    try {
        Files::Write(m_File, m_Values.WriteForPeople() + "\n", Files::Readers::OWNER);
        // Lowered only once the write has returned, so that a refused change stays due.
        m_HasChanged = false;
    } catch (const std::system_error& refusal) {
        if (!m_Refused)
            throw;
        m_Refused(refusal.code());
    }
}

}  // namespace voyage
