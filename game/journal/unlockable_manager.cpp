/*
 * Answers which picture, balance entry and world belong to the number of a deck or frame. Describe
 * names the lists, LoadAllData turns them into maps of pictures, and the Load methods read those
 * maps, so before that call they give empty pictures. Balance entries and unlock cities come in
 * separately through the Add methods. What the player owns or has chosen is read from the saved
 * game and the player, not kept here.
 */
#include "game/journal/unlockable_manager.h"

#include <algorithm>

#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "game/economy/rewards/reward.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

// An unknown number adds no entry, as operator[] would, and gives T(): an empty Sprite, or an info
// whose m_Shown is false.
template <class T>
T FindOrEmpty(const std::map<int, T>& table, int id) {
    const auto found = table.find(id);
    return found == table.end() ? T() : found->second;
}

// at() throws for a number without a city, so contains() has to come first.
int WorldOf(const std::map<int, AssetBundleUtility::City>& cities, int id) {
    return cities.contains(id) ? AssetBundleUtility::GetIndexFromCity(cities.at(id)) : 0;
}

/// That of a city lies with the city's other pictures.
Sprite PictureOf(const std::string& name, const std::string& kind) {
    // For the name "x" and the kind "deck" this tries "collection/deck_x" first and "x/deck"
    // second.
    const Sprite picture = Sprite::Named("collection/" + kind + "_" + name);
    return picture ? picture : Sprite::Named(name + "/" + kind);
}

// A std::map runs through its keys in ascending order, so the lowest number that isn't owned wins,
// whatever order the entries were added in.
std::optional<int> FirstFromQuests(const std::map<int, UnlockableInfo>& infos, const std::vector<int>& owned) {
    for (const auto& [id, info] : infos)
        if (info.GetDescription() == "QUEST" && std::ranges::count(owned, id) == 0)
            return id;
    return std::nullopt;
}

}  // namespace

void UnlockableManager::Describe(Members& members) {
    members.Field("m_LotsOfCurrencyIco", m_LotsOfCurrencyIco);
    members.Field("m_FramesName", m_FramesName);
    members.Field("m_DecksName", m_DecksName);
    members.Field("m_SpecialName", m_SpecialName);
}

void UnlockableManager::LoadAllData() {
    m_Decks = FindPictures(m_DecksName, "deck");
    m_Frames = FindPictures(m_FramesName, "frame");
}

std::map<int, Sprite> UnlockableManager::FindPictures(const std::vector<std::string>& names,
                                                      const std::string& kind) const {
    std::map<int, Sprite> pictures;
    for (int i = 0; i < std::ssize(names); ++i)
        pictures[i] = PictureOf(names[i], kind);
    // The third special name gets the number 1002, for decks and frames alike. More than 1000
    // ordinary names would run into these numbers and be overwritten here.
    for (int i = 0; i < std::ssize(m_SpecialName); ++i)
        pictures[SPECIAL_ITEM_OFFSET + i] = PictureOf(m_SpecialName[i], kind);
    return pictures;
}

Sprite UnlockableManager::LoadDeck(int i_ID) const {
    return FindOrEmpty(m_Decks, i_ID);
}

Sprite UnlockableManager::LoadFrame(int i_ID) const {
    return FindOrEmpty(m_Frames, i_ID);
}

Sprite UnlockableManager::GetActiveDeck() const {
    return LoadDeck(Player().m_DeckIndex);
}

Sprite UnlockableManager::GetActiveFrame() const {
    return LoadFrame(Player().m_FrameIndex);
}

// Reads the amounts from the manager in the ApplicationLauncher scene instead of the singleton. A
// type other than deck is measured against the frames, so callers should pass one of the two. With
// 12 ordinary and 3 special names, 0 to 11 and 1000 to 1002 are in the catalogue.
bool UnlockableManager::IsInCatalogue(const Reward& i_Reward) {
    const auto* catalogue = Content::Scene("ApplicationLauncher")->GetBelow<UnlockableManager>();
    const bool isDeck = i_Reward.m_RewardType == Reward::REWARD_TYPE::deck;
    const int amount = isDeck ? catalogue->GetDeckAmount() : catalogue->GetFrameAmount();
    const int special = i_Reward.m_Index - SPECIAL_ITEM_OFFSET;
    return (i_Reward.m_Index >= 0 && i_Reward.m_Index < amount) ||
           (special >= 0 && special < catalogue->GetSpecialDeckAmount());
}

UnlockableInfo UnlockableManager::GetDeckInfo(int i_ID) const {
    return FindOrEmpty(m_DecksInfo, i_ID);
}

UnlockableInfo UnlockableManager::GetFrameInfo(int i_ID) const {
    return FindOrEmpty(m_FramesInfo, i_ID);
}

void UnlockableManager::CheatShowAllSpecials() {
    // Pointers are needed so that the maps themselves change, not copies. Entries below 1000 keep
    // their m_Shown, and a special one without an entry doesn't get one.
    for (auto* infos : {&m_DecksInfo, &m_FramesInfo})
        for (auto& [id, info] : *infos)
            info.m_Shown |= id >= SPECIAL_ITEM_OFFSET;
}

std::optional<int> UnlockableManager::GetNextDeckFromQuests() const {
    return FirstFromQuests(m_DecksInfo, SavedGame().m_UnlockedData.m_UnlockedDecks);
}

std::optional<int> UnlockableManager::GetNextFrameFromQuests() const {
    return FirstFromQuests(m_FramesInfo, SavedGame().m_UnlockedData.m_UnlockedFrames);
}

bool UnlockableManager::IsOwned(const Reward& i_Reward) {
    const UnlockedData& owned = SavedGame().m_UnlockedData;
    return (i_Reward.m_RewardType == Reward::REWARD_TYPE::deck && owned.IsDeckUnlocked(i_Reward.m_Index)) ||
           (i_Reward.m_RewardType == Reward::REWARD_TYPE::frame && owned.IsFrameUnlocked(i_Reward.m_Index));
}

int UnlockableManager::GetWorldIndexForDeckIndex(int i_ID) const {
    return WorldOf(m_DeckUnlockCities, i_ID);
}

int UnlockableManager::GetWorldIndexForFrameIndex(int i_ID) const {
    return WorldOf(m_FrameUnlockCities, i_ID);
}

}  // namespace voyage
