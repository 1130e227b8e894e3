#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "game/journal/item_info.h"

namespace voyage {

class Sprite;

/// The pictures and souvenirs of a world.
class CollectionItem : public Record {
public:
    static constexpr int MAX_ITEMS = 6;
    enum class LOADED_SPRITE { CityPicture, CollectionItemPassport, ColelctionItemWorldSelector };

    void Describe(Members& members) override;

    bool AllItemUnlocked() const;
    /// Hands over the picture of the city, or of the souvenir at that position, with the position. Whoever asked hears
    /// nothing when there is none. The engine drops pictures that nobody shows, so there is nothing to unload.
    void Load(LOADED_SPRITE i_Kind, const Callback<Sprite, int>& i_Ready, int i_Index = -1) const;

    std::string m_CityPicture;
    std::vector<ItemInfo> m_ItemsInfo;
};

}  // namespace voyage
