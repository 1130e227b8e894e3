#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/members.h"

namespace voyage {

/// What one component or record offers, as a list to search.
class MemberList : private Members {
public:
    template <class Described>
    explicit MemberList(Described& described) {
        described.Describe(*this);
    }

    const std::vector<Member>& All() const { return m_Members; }
    const std::vector<voyage::Method>& Methods() const { return m_Methods; }
    /// Only what content may set; null when there is none.
    const Member* Find(std::string_view name) const;
    const voyage::Method* FindMethod(std::string_view name) const;

private:
    void Visit(const Member& member) override { m_Members.push_back(member); }
    void VisitMethod(const voyage::Method& method) override { m_Methods.push_back(method); }

    std::vector<Member> m_Members;
    std::vector<voyage::Method> m_Methods;
};

/// A value somewhere inside a component.
struct MemberValue {
    const ValueType* m_Type;
    void* m_Value;
};

/// Follows a path such as `m_Title`, `m_Total.m_Title`, `m_Stars[2]`; makes lists as long as it needs.
std::optional<MemberValue> FindValue(const MemberList& members, std::string_view path);
/// In the first of several that has it.
std::optional<MemberValue> FindValue(const std::vector<MemberList>& owners, std::string_view path);

/// Writes a value of content, by the member's type. Not for references. Answers what is wrong, or nothing.
std::string WriteValue(const MemberValue& target, const std::string& text);

}  // namespace voyage
