/*
 * Places a gift on a level, judges whether that place exists, and turns the gift into JSON and
 * back. City, airport flag and level together are the place, which PlaceAhead works out and
 * HasPlaceOf compares. Deserialize replaces unknown numbers with neutral kinds and does not call
 * IsValid itself.
 */
#include "game/economy/gifts/gift_box.h"

#include "game/player/clamped_sum.h"
#include "game/player/level_manager.h"
#include "game/player/saved_section.h"

namespace voyage {
namespace {

using AssetBundleUtility::City;

/// The enumerations are stored as numbers from 0 to their last.
template <class E>
E ReadKind(const SavedSection& section, const std::string& name, E last, E otherwise) {
    // -1 lies outside the accepted range, so a number that is not filled in ends as `otherwise`.
    int number = -1;
    section.Read(name, number);
    return number >= 0 && number <= static_cast<int>(last) ? static_cast<E>(number) : otherwise;
}

}  // namespace

// Count marks a gift without a kind and is refused. Inbox gifts pass before the world is looked
// up, since they have no city.
bool GiftBox::IsValid() const {
    if (m_Type == GiftType::Count || m_Type == GiftType::Inbox)
        return m_Type == GiftType::Inbox;
    const WorldInfos* world = LevelManager::Instance()->GetWorld(AssetBundleUtility::GetIndexFromCity(m_TargetCity));
    return world && m_Level >= 0 && m_Level <= world->LevelCount(m_IsInAirport);
}

void GiftBox::PlaceAhead(int levels) {
    const LevelData& data = LevelManager::Instance()->m_LevelData;
    int number = data.m_WorldProgression;
    const WorldInfos* world = data.FindWorld(number);
    // With 8 levels done in a city of 10, 5 ahead gives 13. The loop takes off 10 and leaves level
    // 3 of the next city. A sum of exactly 10 stays in the first city.
    m_Level = world ? ClampedSum(levels, world->GetLevelProgression(false)) : levels;
    while (world && m_Level > world->LevelCount(false)) {
        m_Level -= world->LevelCount(false);
        world = data.FindWorld(++number);
    }
    m_TargetCity = world ? AssetBundleUtility::GetAssetBundleCity(number, false) : City::None;
}

bool GiftBox::HasPlaceOf(const GiftBox& other) const {
    return m_TargetCity == other.m_TargetCity && m_IsInAirport == other.m_IsInAirport && m_Level == other.m_Level;
}

// Two rewards give RewardAmount 2 and the keys RewardType0, RewardCount0, RewardType1 and
// RewardCount1. Enumerations go in as numbers, so reordering their values would change what saved
// gifts mean.
Json GiftBox::Serialize() const {
    Json json =
        Json::Object({{"Type", static_cast<int>(m_Type)}, {"RewardAmount", static_cast<int>(m_Rewards.size())}});
    for (std::size_t i = 0; i < m_Rewards.size(); ++i) {
        json.Set("RewardType" + std::to_string(i), static_cast<int>(m_Rewards[i].m_RewardType));
        json.Set("RewardCount" + std::to_string(i), m_Rewards[i].m_Ammount);
    }
    json.Set("City", static_cast<int>(m_TargetCity));
    json.Set("Airport", m_IsInAirport);
    json.Set("Level", m_Level);
    json.Set("Unlocked", m_IsUnlocked);
    json.Set("TrackUID", m_TrackUID);
    return json;
}

GiftBox GiftBox::Deserialize(const Json& json) {
    using Kind = Reward::REWARD_TYPE;
    const SavedSection section(json);
    GiftBox gift;
    gift.m_Type = ReadKind(section, "Type", GiftType::Count, GiftType::Count);
    for (const int i : section.Places("RewardType", "RewardAmount")) {
        // A reward type without its count is left out.
        if (!section.Find("RewardCount" + std::to_string(i)))
            continue;
        int number = 0;
        section.Read("RewardCount" + std::to_string(i), number);
        // travelBonusTimeReduce is the upper bound here: a reward kind added after it reads back
        // as none until this bound moves.
        gift.m_Rewards.emplace_back(
            ReadKind(section, "RewardType" + std::to_string(i), Kind::travelBonusTimeReduce, Kind::none), number);
    }
    gift.m_TargetCity = ReadKind(section, "City", City::None, City::None);
    section.Read("Airport", gift.m_IsInAirport);
    section.Read("Level", gift.m_Level);
    section.Read("Unlocked", gift.m_IsUnlocked);
    section.Read("TrackUID", gift.m_TrackUID);
    return gift;
}

}  // namespace voyage
