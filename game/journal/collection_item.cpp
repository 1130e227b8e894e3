/*
 * Answers whether a world's souvenirs are all unlocked, and looks up its pictures by name for a
 * callback.
 */
#include "game/journal/collection_item.h"

#include <algorithm>

#include "engine/draw/sprite.h"

namespace voyage {

void CollectionItem::Describe(Members& members) {
    members.Field("m_CityPicture", m_CityPicture);
    members.Field("m_ItemsInfo", m_ItemsInfo);
}

bool CollectionItem::AllItemUnlocked() const {
    // True for a world without souvenirs as well.
    return std::all_of(m_ItemsInfo.begin(), m_ItemsInfo.end(), [](const ItemInfo& item) { return item.m_IsUnlocked; });
}

void CollectionItem::Load(LOADED_SPRITE i_Kind, const Callback<Sprite, int>& i_Ready, int i_Index) const {
    std::string name = m_CityPicture;
    // The city picture needs no position, so i_Index isn't checked for it and is handed on as
    // given, -1 by default.
    if (i_Kind != LOADED_SPRITE::CityPicture) {
        if (i_Index < 0 || i_Index >= static_cast<int>(m_ItemsInfo.size()))
            return;
        const ItemInfo& item = m_ItemsInfo[i_Index];
        name = i_Kind == LOADED_SPRITE::CollectionItemPassport ? item.m_ItemPassport : item.m_ItemWorldSelector;
    }
    // A name that yields no sprite ends here without calling i_Ready.
    if (const Sprite picture = Sprite::Named(name))
        i_Ready(picture, i_Index);
}

}  // namespace voyage
