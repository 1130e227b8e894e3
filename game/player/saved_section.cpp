/*
 * Reads typed values by name out of one section of the save document. The constructor settles
 * which object is read, the caller's or one parsed from text, and the Read methods look their
 * members up in it. Numbers and flags go through Convert, which tells an unreadable member from a
 * real zero.
 */
#include "game/player/saved_section.h"

#include <algorithm>
#include <iterator>
#include <stdexcept>

#include "engine/data/date.h"
#include "game/core/values/string_extension.h"

namespace voyage {
namespace {

[[noreturn]] void Fail(std::string_view name) {
    throw std::runtime_error("\"" + std::string(name) + "\" of the saved game cannot be read");
}

}  // namespace

// A section that is already an object is only pointed to, so the caller must keep it alive as long
// as this reader.
SavedSection::SavedSection(const Json& i_Section) : m_Object(&i_Section) {
    if (i_Section.IsText()) {
        m_Parsed = Json::Parse(i_Section.AsText()).value_or(Json());
        // Points into this very reader, which is why it must not be copied.
        m_Object = &*m_Parsed;
    }
    if (!m_Object->IsObject())
        throw std::runtime_error("A section of the saved game cannot be read");
}

Json SavedSection::FindAll(std::string_view i_Prefix) const {
    std::vector<JsonMember> found;
    std::ranges::copy_if(m_Object->Members(), std::back_inserter(found),
                         [&](const JsonMember& member) { return member.m_Name.starts_with(i_Prefix); });
    return Json::ObjectOf(std::move(found));
}

template <class T>
void SavedSection::Convert(std::string_view name, T (Json::*as)(T) const, T& value) const {
    const Json* member = Find(name);
    if (!member)
        return;
    // The conversions report no failure, so each is asked twice with different fallbacks. A stored
    // 5 gives 5 and 5; an unreadable member gives 0 and then 1, and throws. By then the value has
    // already been overwritten.
    value = (member->*as)(T(0));
    if (value != (member->*as)(T(1)))  // it only ever gives what it is to give otherwise
        Fail(name);
}

void SavedSection::Read(std::string_view i_Name, int& o_Value) const {
    Convert(i_Name, &Json::AsInt, o_Value);
}

void SavedSection::Read(std::string_view i_Name, std::int64_t& o_Value) const {
    Convert(i_Name, &Json::AsLong, o_Value);
}

void SavedSection::Read(std::string_view i_Name, float& o_Value) const {
    Convert(i_Name, &Json::AsFloat, o_Value);
}

void SavedSection::Read(std::string_view i_Name, bool& o_Value) const {
    Convert(i_Name, &Json::AsBool, o_Value);
}

void SavedSection::Read(std::string_view i_Name, std::string& o_Value) const {
    if (const Json* member = Find(i_Name)) {
        if (member->IsList() || member->IsObject())
            Fail(i_Name);
        o_Value = member->AsText();
    }
}

void SavedSection::Read(std::string_view i_Name, DateTime& o_Value) const {
    // Without this check a missing date would be unpacked from 0 and replace the value that should
    // stay.
    if (!Find(i_Name))
        return;
    std::int64_t packed = 0;
    Read(i_Name, packed);
    o_Value = DateTime::Unpack(packed);
}

// With prefix "Gift" and a count of 3, "Gift2" and "Gift0" give 0 and 2, while "Gift3" is beyond
// the count. A missing count stays 0 and gives an empty list.
std::vector<int> SavedSection::Places(std::string_view i_Prefix, std::string_view i_CountName) const {
    int count = 0;
    Read(i_CountName, count);
    std::vector<int> places;
    for (const JsonMember& member : m_Object->Members()) {
        if (!member.m_Name.starts_with(i_Prefix))
            continue;
        const std::string number = member.m_Name.substr(i_Prefix.size());
        const int place = StringExtension::ToInt(number).value_or(-1);
        // Comparing with the number written out again refuses other spellings such as "Gift02", so
        // no place is found twice under two names.
        if (place >= 0 && place < count && number == std::to_string(place))
            places.push_back(place);
    }
    std::ranges::sort(places);
    return places;
}

}  // namespace voyage
