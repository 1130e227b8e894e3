/*
 * Reads the souvenirs' rewards into the worlds of the level data, and the decks and frames into
 * the unlockable manager. Both readers parse into local records and make their own checks before
 * they touch this shared state, so a table refused by those checks leaves the earlier content in
 * place. The cities where decks and frames are won are then noted from the new rewards.
 */
#include <algorithm>
#include <map>
#include <set>
#include <stdexcept>

#include "engine/content/record_json.h"
#include "game/journal/unlockable_manager.h"
#include "game/liveops/tuning/tuning_readers.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

// Every row gets exactly this many places, however few rewards the table lists.
constexpr std::size_t REWARDS_PER_SOUVENIR = 3;

struct SouvenirReward : Record {
    std::string m_Type;
    int m_Param = 0;  ///< number of the deck or frame, else the amount

    void Describe(Members& members) override {
        members.Field("m_Type", m_Type);
        members.Field("m_Param", m_Param);
    }
};

struct Souvenir : Record {
    std::vector<SouvenirReward> m_Rewards;

    void Describe(Members& members) override { members.Field("m_Rewards", m_Rewards); }
};

struct SouvenirWorld : Record {
    std::string m_Name;
    std::vector<Souvenir> m_Souvenirs;

    void Describe(Members& members) override {
        members.Field("m_Name", m_Name);
        members.Field("m_Souvenirs", m_Souvenirs);
    }
};

struct SouvenirTable : Record {
    std::vector<SouvenirWorld> m_World;

    void Describe(Members& members) override { members.Field("m_World", m_World); }
};

struct UnlockableTable : Record {
    std::vector<UnlockableInfo> m_FramesUnlockables, m_DecksUnlockables;

    void Describe(Members& members) override {
        members.Field("m_FramesUnlockables", m_FramesUnlockables);
        members.Field("m_DecksUnlockables", m_DecksUnlockables);
    }
};

Reward MakeReward(const SouvenirReward& entry) {
    // Only the finished reward can tell whether its type goes by index, so the number is filled in
    // afterwards: 5 becomes index 5 for such a type, else an amount of 5.
    Reward reward(Reward::GetRewardType(entry.m_Type), 0, 0);
    (reward.IsIndexReward() ? reward.m_Index : reward.m_Ammount) = entry.m_Param;
    return reward;
}

std::vector<std::vector<Reward>> MakeRewards(const SouvenirWorld& world) {
    std::vector<std::vector<Reward>> rewards;
    for (const Souvenir& souvenir : world.m_Souvenirs) {
        // The transform below writes without checking the size of the row, so a fourth reward
        // would land past its end.
        if (souvenir.m_Rewards.size() > REWARDS_PER_SOUVENIR)
            throw std::runtime_error("a souvenir of " + world.m_Name + " has too many rewards");
        // With two rewards listed, the third place keeps a default Reward.
        auto& row = rewards.emplace_back(REWARDS_PER_SOUVENIR);
        std::transform(souvenir.m_Rewards.begin(), souvenir.m_Rewards.end(), row.begin(), &MakeReward);
    }
    return rewards;
}

/// Decks and frames that the city's souvenirs bring are shown as won there.
void NoteUnlockCity(const WorldInfos& world) {
    const auto city = AssetBundleUtility::GetAssetBundleCity(world.m_Index, false);
    for (const auto& row : world.m_Rewards)
        for (const Reward& reward : row) {
            if (reward.m_RewardType == Reward::REWARD_TYPE::deck)
                UnlockableManager::Instance()->AddDeckUnlockCity(reward.m_Index, city);
            if (reward.m_RewardType == Reward::REWARD_TYPE::frame)
                UnlockableManager::Instance()->AddFrameUnlockCity(reward.m_Index, city);
        }
}

// An insert reports false when the id is already in the set. Decks and frames are checked by
// separate calls, so a deck and a frame may share an id.
void CheckThatEachIsOnce(const std::vector<UnlockableInfo>& infos) {
    std::set<int> ids;
    for (const UnlockableInfo& info : infos)
        if (!ids.insert(info.m_ID).second)
            throw std::runtime_error(std::to_string(info.m_ID) + " is there twice");
}

}  // namespace

void TuningReaders::ReadSouvenirs(const Json& content, TuningTables&) {
    SouvenirTable table;
    ReadRecord(content, table);
    // Keyed by the world's name; if a name comes twice in the table, the later entry replaces the
    // earlier one.
    std::map<std::string, std::vector<std::vector<Reward>>> rewards;
    for (const SouvenirWorld& world : table.m_World)
        rewards[world.m_Name] = MakeRewards(world);

    // Goes through the game's worlds, not the table's, so an entry for an unknown world is passed
    // over without an error.
    for (WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos) {
        // A world that the table leaves out loses its earlier rewards, but its rows keep their
        // number and size.
        if (const auto found = rewards.find(world.m_Name); found != rewards.end())
            world.m_Rewards = found->second;
        else
            for (auto& row : world.m_Rewards)
                std::ranges::for_each(row, &Reward::Reset);
        // Has to follow the replacement above, because it reads the rewards from the world.
        NoteUnlockCity(world);
    }
}

void TuningReaders::ReadUnlockables(const Json& content, TuningTables&) {
    UnlockableTable table;
    ReadRecord(content, table);
    CheckThatEachIsOnce(table.m_DecksUnlockables);
    CheckThatEachIsOnce(table.m_FramesUnlockables);

    const auto manager = UnlockableManager::Instance();
    // Clearing first drops the decks and frames that the new table no longer lists.
    manager->ClearAllDeckInfo();
    manager->ClearAllFrameInfo();
    for (const UnlockableInfo& deck : table.m_DecksUnlockables)
        manager->AddDeckInfo(deck.m_ID, deck);
    for (const UnlockableInfo& frame : table.m_FramesUnlockables)
        manager->AddFrameInfo(frame.m_ID, frame);
}

}  // namespace voyage
