#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/data/date.h"
#include "engine/data/json.h"
#include "game/player/saved_section.h"

namespace voyage {

/// Writes the members of a quest or event into an object of the save document, or reads them from one. A record lists
/// its members once, for both directions. A member that is missing keeps its value.
class QuestFields {
public:
    /// For writing.
    QuestFields() = default;
    /// For reading an object, or its text, of a document of that version.
    QuestFields(const Json& saved, int version) : m_Saved(std::in_place, saved), m_Version(version) {}

    bool IsReading() const { return m_Saved.has_value(); }
    int Version() const { return m_Version; }
    const Json& Written() const { return m_Written; }

    /// Null when it is missing, and while writing.
    const Json* Find(std::string_view key) const { return m_Saved ? m_Saved->Find(key) : nullptr; }
    void Write(std::string_view key, Json value) { m_Written.Set(key, std::move(value)); }

    /// A number, switch, text, or an enumeration by its number.
    template <class T>
    void Keep(std::string_view key, T& value) {
        if constexpr (std::is_enum_v<T>) {
            int number = static_cast<int>(value);
            Keep(key, number);
            value = static_cast<T>(number);
        } else if (m_Saved) {
            m_Saved->Read(key, value);
        } else {
            Write(key, value);
        }
    }
    void KeepPacked(std::string_view key, DateTime& date);
    /// In whole seconds. What cannot be read is now.
    void KeepAsText(std::string_view key, DateTime& date);
    /// What cannot be read is no time at all.
    void KeepAsText(std::string_view key, TimeSpan& span);

    // A list is its count, and a member for each item whose key ends with the position.
    void WriteList(std::string_view countKey, const std::string& itemKey, const std::vector<Json>& items);
    /// Without those that are missing.
    std::vector<Json> ReadList(std::string_view countKey, const std::string& itemKey);

private:
    std::optional<SavedSection> m_Saved;
    int m_Version = 2;
    Json m_Written = Json::Object();
};

}  // namespace voyage
