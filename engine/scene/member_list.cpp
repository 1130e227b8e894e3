#include "engine/scene/member_list.h"

#include <algorithm>

namespace voyage {

const Member* MemberList::Find(std::string_view name) const {
    for (const Member& member : m_Members)
        if (member.m_Name == name && member.m_Use != MemberUse::STATE)
            return &member;
    return nullptr;
}

const voyage::Method* MemberList::FindMethod(std::string_view name) const {
    const auto found = std::ranges::find(m_Methods, name, &voyage::Method::m_Name);
    return found == m_Methods.end() ? nullptr : &*found;
}

/// A class may describe a method again that its base has described; the last one holds.
void MemberList::VisitMethod(const voyage::Method& method) {
    const auto earlier = std::ranges::find(m_Methods, std::string_view(method.m_Name), &voyage::Method::m_Name);
    if (earlier == m_Methods.end())
        m_Methods.push_back(method);
    else
        *earlier = method;
}

}  // namespace voyage
