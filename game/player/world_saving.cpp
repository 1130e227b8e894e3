/*
 * Turns what the player has reached in a city into a JSON object and back. Serialize and
 * Deserialize share the key helpers below, so the form of a key decides whether a saved entry is
 * found again. Entries of levels that the content doesn't have wait in m_Unknown between loading
 * and saving, and so aren't lost. A friend's record takes another path: it starts without levels
 * and gets them from the saved keys, with souvenirs and rewards borrowed from the player's own
 * copy of the city.
 */
#include <algorithm>

#include "game/player/level_manager.h"
#include "game/player/saved_section.h"
#include "game/player/world_infos.h"

namespace voyage {
namespace {

// Level 7 gives "Level_7", or "Level_7_airport" as a landmark level. Both begin with the prefix
// that Deserialize gathers by.
std::string LevelKey(int index, bool isAirport) {
    return "Level_" + std::to_string(index) + (isAirport ? "_airport" : "");
}

// Goes by the item's number, not its position, so souvenirs can change places in the list without
// mixing up what was saved.
std::string SouvenirKey(const ItemInfo& item) {
    return "Sticker_" + std::to_string(item.m_Index);
}

}  // namespace

bool WorldInfos::ShouldSave() const {
    using enum LevelInfos::StarFlag;
    // Leftover entries count as well: a city whose saved levels have left the content still has
    // something to keep.
    return GetStarsFlagAmmount(CompletionStar, false) > 0 || GetStarsFlagAmmount(CompletionStar, true) > 0 ||
           m_Unknown.Count() > 0;
}

Json WorldInfos::Serialize() const {
    // No level below can clash with these entries, because Deserialize has taken out the key of
    // each level that exists.
    Json json = m_Unknown;
    for (const bool isAirport : {false, true})
        for (const LevelInfos& level : GetLevelInfos(isAirport))
            if (level.ShouldSave())
                json.Set(LevelKey(level.m_Index, isAirport), level.Serialize());
    // A locked souvenir gets no key at all, and FBDeserialize relies on that: it lists the
    // souvenirs whose key it finds.
    for (const ItemInfo& item : m_CollectionItem.m_ItemsInfo)
        if (item.m_IsUnlocked)
            json.Set(SouvenirKey(item), true);
    json.Set("WorldRewardCollected", m_WorldRewardCollected);
    json.Set("AirportRewardIndex", m_AirportRewardsRowIndex);
    json.Set("LastSeenStarAmount", m_LastSeenStarAmount);
    json.Set("NewSouvenir", m_NewSouvenir);
    json.Set("TokenHasVisitedNormalLevels", m_HasVisitedNormalLevels);
    json.Set("TokenHasVisitedAirportLevels", m_HasVisitedAirportLevels);
    return json;
}

void WorldInfos::Deserialize(const Json& i_Json) {
    // These two are not saved, so loading starts them afresh.
    m_HasWelcomePilotPlayed = m_HasLeavingPilotPlayed = false;
    const SavedSection section(i_Json);
    // Takes all level entries first; the loop then removes those that have a level. With levels up
    // to 40, a saved "Level_41" is what remains.
    m_Unknown = section.FindAll("Level_");
    for (const bool isAirport : {false, true})
        for (LevelInfos& level : GetLevelInfos(isAirport)) {
            const std::string key = LevelKey(level.m_Index, isAirport);
            // A level without an entry is left as it is, so loading doesn't clear earlier results.
            // That takes Reset.
            if (const Json* saved = section.Find(key))
                level.Deserialize(*saved);
            m_Unknown.Remove(key);
        }
    for (ItemInfo& item : m_CollectionItem.m_ItemsInfo)
        section.Read(SouvenirKey(item), item.m_IsUnlocked);
    section.Read("WorldRewardCollected", m_WorldRewardCollected);
    section.Read("AirportRewardIndex", m_AirportRewardsRowIndex);
    section.Read("LastSeenStarAmount", m_LastSeenStarAmount);
    section.Read("NewSouvenir", m_NewSouvenir);
    section.Read("TokenHasVisitedNormalLevels", m_HasVisitedNormalLevels);
    section.Read("TokenHasVisitedAirportLevels", m_HasVisitedAirportLevels);
    // Has to follow the levels, whose stars it counts. It also unlocks souvenirs that the saved
    // stars reach but the save doesn't name.
    UpdateItemsState();
}

void WorldInfos::FBDeserialize(const Json& i_Json) {
    // m_Index must be set before the call, since it picks the city that the definitions come from.
    // If there is none, the record stays empty.
    const WorldInfos* own = LevelManager::Instance()->GetWorld(m_Index);
    if (!own)
        return;
    m_IsAirportActive = own->m_IsAirportActive;
    const SavedSection section(i_Json);
    for (const bool isAirport : {false, true})
        for (int index = 1; index <= LEVEL_PER_WORLD; ++index)
            if (const Json* saved = section.Find(LevelKey(index, isAirport))) {
                // The list closes up over gaps: with levels 1, 2 and 5 won, level 5 stands at
                // position 2. Look levels up by number here, not by position.
                LevelInfos level;
                level.m_Index = index;
                level.Deserialize(*saved);
                if (level.IsAnyStarUnlocked())  // what he has only tried has no score, and brings him no further
                    GetLevelInfos(isAirport).push_back(std::move(level));
            }
    m_Rewards.clear();
    const auto& souvenirs = own->m_CollectionItem.m_ItemsInfo;
    for (std::size_t i = 0; i < std::min(souvenirs.size(), own->m_Rewards.size()); ++i)
        if (section.Find(SouvenirKey(souvenirs[i]))) {
            // The copy brings the player's own unlocked state along, so the friend's is read over
            // it. Item and rewards are added together to keep their positions equal.
            ItemInfo& souvenir = m_CollectionItem.m_ItemsInfo.emplace_back(souvenirs[i]);
            section.Read(SouvenirKey(souvenir), souvenir.m_IsUnlocked);
            m_Rewards.push_back(own->m_Rewards[i]);
        }
}

// Pairs levels by position without comparing numbers, so both lists have to run in the same order.
// Souvenirs, collected rewards and visits are not copied.
void WorldInfos::CopySavedData(const WorldInfos& i_Other) {
    for (const bool isAirport : {false, true}) {
        auto& levels = GetLevelInfos(isAirport);
        const auto& others = i_Other.GetLevelInfos(isAirport);
        for (std::size_t i = 0; i < std::min(levels.size(), others.size()); ++i)
            levels[i].CopySavedData(others[i]);
    }
}

void WorldInfos::Reset() {
    for (const bool isAirport : {false, true})
        for (LevelInfos& level : GetLevelInfos(isAirport))
            level.Reset();
    for (ItemInfo& item : m_CollectionItem.m_ItemsInfo)
        item.Reset();
    // If this stayed, ShouldSave would still answer true and Serialize would write the old entries
    // again.
    m_Unknown = Json::Object();
    m_LastSeenStarAmount = 0;
    m_NewSouvenir = -1;
    m_WorldRewardCollected = 0;
    m_AirportRewardsRowIndex = -1;
    m_HasVisitedNormalLevels = m_HasVisitedAirportLevels = false;
    m_HasWelcomePilotPlayed = m_HasLeavingPilotPlayed = false;
}

}  // namespace voyage
