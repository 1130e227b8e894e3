#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/members.h"

namespace voyage {

/// A table of the balance that has one record for each tier of levels, in the form of its file.
template <class T>
struct TierTable : Record {
    struct Tier : Record {
        std::string m_Tier;
        T m_Value;

        void Describe(Members& members) override {
            members.Field("m_Tier", m_Tier);
            members.Field(T::TABLE_MEMBER, m_Value);
        }
    };

    /// Null when there is none under exactly this name. Of several, the last one counts.
    const T* Find(std::string_view tier) const {
        for (auto i = m_Tiers.rbegin(); i != m_Tiers.rend(); ++i)
            if (i->m_Tier == tier)
                return &i->m_Value;
        return nullptr;
    }
    void Describe(Members& members) override { members.Field("m_Tiers", m_Tiers); }

    std::vector<Tier> m_Tiers;
};

}  // namespace voyage
