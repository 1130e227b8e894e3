#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/member_list.h"

namespace voyage {

/// A value somewhere inside a component.
struct MemberValue {
    const ValueType* m_Type;
    void* m_Value;
};

/// Follows a path such as `m_Title`, `m_Total.m_Title`, `m_Stars[2]`, `m_Buttons[Coins]`; makes lists as long as it
/// needs.
std::optional<MemberValue> FindValue(const MemberList& members, std::string_view path);
/// In the first of several that has it.
std::optional<MemberValue> FindValue(const std::vector<MemberList>& owners, std::string_view path);

/// Writes a value of content, by the member's type. Not for references. Answers what is wrong, or nothing.
std::string WriteValue(const MemberValue& target, const std::string& text);

}  // namespace voyage
