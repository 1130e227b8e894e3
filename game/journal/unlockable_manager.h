#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/draw/sprite.h"
#include "game/core/managers/singleton.h"
#include "game/journal/unlockable_info.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

class Reward;

/// The catalogue of card backs (decks) and frames: their pictures, and what the balance says of them. Each is numbered
/// by its place in a list of names, the special ones from 1000; `UnlockedData` knows which of them the player owns.
/// The engine drops pictures that nobody shows, so there is nothing to unload. Lives as long as the game.
class UnlockableManager : public Singleton<UnlockableManager> {
public:
    using City = AssetBundleUtility::City;
    static constexpr int SPECIAL_ITEM_OFFSET = 1000;
    /// With this one the table shows the back of each city. Its own picture stands for them everywhere else.
    static constexpr int HOUSE_DECK = 0;

    void LoadAllData();

    bool ContainsDeck(int i_ID) const { return m_Decks.contains(i_ID); }
    bool ContainsFrame(int i_ID) const { return m_Frames.contains(i_ID); }
    // One picture serves at every size: a deck is 72 x 100, a frame 160 x 160 round a portrait of 100. They are empty
    // for a number that the catalogue lacks.
    Sprite LoadDeck(int i_ID) const;
    Sprite LoadFrame(int i_ID) const;
    Sprite GetActiveDeck() const;
    Sprite GetActiveFrame() const;
    /// A heap of coins.
    const Sprite& GetCurrencyIcon() const { return m_LotsOfCurrencyIco; }

    int GetDeckAmount() const { return static_cast<int>(m_DecksName.size()); }
    int GetFrameAmount() const { return static_cast<int>(m_FramesName.size()); }
    int GetSpecialDeckAmount() const { return static_cast<int>(m_SpecialName.size()); }
    int GetSpecialFrameAmount() const { return GetSpecialDeckAmount(); }

    void ClearAllDeckInfo() { m_DecksInfo.clear(); }
    void ClearAllFrameInfo() { m_FramesInfo.clear(); }
    void AddDeckInfo(int i_ID, const UnlockableInfo& i_Info) { m_DecksInfo[i_ID] = i_Info; }
    void AddFrameInfo(int i_ID, const UnlockableInfo& i_Info) { m_FramesInfo[i_ID] = i_Info; }
    /// For developers: the collection lists also the special ones that the balance keeps back.
    void CheatShowAllSpecials();
    /// Of one that the balance doesn't name, it is one that is not shown.
    UnlockableInfo GetDeckInfo(int i_ID) const;
    UnlockableInfo GetFrameInfo(int i_ID) const;
    bool ShouldShowDeck(int i_ID) const { return GetDeckInfo(i_ID).m_Shown; }
    bool ShouldShowFrame(int i_ID) const { return GetFrameInfo(i_ID).m_Shown; }

    /// The first one that quests bring and the player lacks.
    std::optional<int> GetNextDeckFromQuests() const;
    std::optional<int> GetNextFrameFromQuests() const;
    /// Whether the game has that deck or frame. May be asked before there is an instance.
    static bool IsInCatalogue(const Reward& i_Reward);
    /// A deck or frame that the player has already.
    static bool IsOwned(const Reward& i_Reward);

    /// The first city stays.
    void AddDeckUnlockCity(int i_ID, City i_City) { m_DeckUnlockCities.emplace(i_ID, i_City); }
    void AddFrameUnlockCity(int i_ID, City i_City) { m_FrameUnlockCities.emplace(i_ID, i_City); }
    /// The world whose souvenirs bring it, or 0.
    int GetWorldIndexForDeckIndex(int i_ID) const;
    int GetWorldIndexForFrameIndex(int i_ID) const;

    void Describe(Members& members) override;

    std::map<int, UnlockableInfo> m_DecksInfo;
    std::map<int, UnlockableInfo> m_FramesInfo;
    std::map<int, City> m_DeckUnlockCities;
    std::map<int, City> m_FrameUnlockCities;

private:
    std::map<int, Sprite> FindPictures(const std::vector<std::string>& names, const std::string& kind) const;

    Sprite m_LotsOfCurrencyIco;
    std::vector<std::string> m_FramesName;
    std::vector<std::string> m_DecksName;
    std::vector<std::string> m_SpecialName;  ///< each names a deck and a frame
    std::map<int, Sprite> m_Frames;
    std::map<int, Sprite> m_Decks;
};

}  // namespace voyage
