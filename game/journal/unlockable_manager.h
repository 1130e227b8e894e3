#pragma once

#include <map>

#include "engine/draw/sprite.h"
#include "game/core/managers/singleton.h"
#include "game/journal/unlockable_info.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

/// Card backs and frames to be unlocked. There is only the standard back yet, and no frame. What the balance says of
/// the others is kept for them.
class UnlockableManager : public Singleton<UnlockableManager> {
public:
    using City = AssetBundleUtility::City;

    struct Decks {
        Sprite m_SmallSprite;  ///< as it lies on the table
    };

    static constexpr int SPECIAL_ITEM_OFFSET = 1000;

    void LoadAllData() {}
    /// Without pictures while the player has none of his own.
    Decks GetActiveDeck() const { return {}; }
    int GetDeckAmount() const { return 0; }
    int GetFrameAmount() const { return 0; }
    int GetSpecialDeckAmount() const { return 0; }
    int GetSpecialFrameAmount() const { return 0; }

    void ClearAllDeckInfo() { m_DecksInfo.clear(); }
    void ClearAllFrameInfo() { m_FramesInfo.clear(); }
    void AddDeckInfo(int i_ID, const UnlockableInfo& i_Info) { m_DecksInfo[i_ID] = i_Info; }
    void AddFrameInfo(int i_ID, const UnlockableInfo& i_Info) { m_FramesInfo[i_ID] = i_Info; }
    /// The first city stays.
    void AddDeckUnlockCity(int i_ID, City i_City) { m_DeckUnlockCities.emplace(i_ID, i_City); }
    void AddFrameUnlockCity(int i_ID, City i_City) { m_FrameUnlockCities.emplace(i_ID, i_City); }

    std::map<int, UnlockableInfo> m_DecksInfo;
    std::map<int, UnlockableInfo> m_FramesInfo;
    std::map<int, City> m_DeckUnlockCities;
    std::map<int, City> m_FrameUnlockCities;
};

}  // namespace voyage
