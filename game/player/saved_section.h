#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "engine/data/json.h"

namespace voyage {

class DateTime;

/// Reads an object of the save document, or its text, which is how old documents hold their sections. Members that are
/// missing leave a value as it was. Whatever cannot be read throws, so that a damaged save is never taken for an empty
/// one and written over.
class SavedSection {
public:
    explicit SavedSection(const Json& i_Section);
    SavedSection(const SavedSection&) = delete;

    const Json* Find(std::string_view i_Name) const { return m_Object->Find(i_Name); }
    /// The members whose names begin like this.
    Json FindAll(std::string_view i_Prefix) const;
    void Read(std::string_view i_Name, int& o_Value) const;
    void Read(std::string_view i_Name, std::int64_t& o_Value) const;
    void Read(std::string_view i_Name, float& o_Value) const;
    void Read(std::string_view i_Name, bool& o_Value) const;
    void Read(std::string_view i_Name, std::string& o_Value) const;  ///< a none is an empty text
    void Read(std::string_view i_Name, DateTime& o_Value) const;
    /// Of a list whose members are called "Gift0", "Gift1": the numbers that are there and below the stored count,
    /// rising.
    std::vector<int> Places(std::string_view i_Prefix, std::string_view i_CountName) const;

private:
    template <class T>
    void Convert(std::string_view name, T (Json::*as)(T) const, T& value) const;

    std::optional<Json> m_Parsed;
    const Json* m_Object;
};

}  // namespace voyage
