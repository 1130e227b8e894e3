/*
 * Holds what an UnlockableInfo names to the engine and reduces the way it is unlocked to two known
 * sources.
 */
#include "game/journal/unlockable_info.h"

#include "game/core/values/string_extension.h"

namespace voyage {

std::string UnlockableInfo::GetDescription() const {
    // Upper case lets "Quest" match "quest"; other sources give an empty text.
    const std::string source = StringExtension::ToUpper(m_UnlockedDuring);
    return source == "QUEST" || source == "GIFT" ? source : "";
}

void UnlockableInfo::Describe(Members& members) {
    members.Field("m_ID", m_ID);
    members.Field("m_Shown", m_Shown);
    members.Field("m_Unlockable", m_Unlockable);
    members.Field("m_UnlockedDuring", m_UnlockedDuring);
}

}  // namespace voyage
