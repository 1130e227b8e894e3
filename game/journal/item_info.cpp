/*
 * Lists a souvenir's members for the engine, with m_IsUnlocked declared as state and the others as
 * fields.
 */
#include "game/journal/item_info.h"

namespace voyage {

void ItemInfo::Describe(Members& members) {
    members.Field("m_Index", m_Index);
    members.Field("m_UnlockAt", m_UnlockAt);
    members.Field("m_ItemPassport", m_ItemPassport);
    members.Field("m_ItemWorldSelector", m_ItemWorldSelector);
    members.State("m_IsUnlocked", m_IsUnlocked);
}

}  // namespace voyage
