#pragma once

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
    void VisitMethod(const voyage::Method& method) override;

    std::vector<Member> m_Members;
    std::vector<voyage::Method> m_Methods;
};

}  // namespace voyage
