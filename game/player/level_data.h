#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/data/date.h"
#include "engine/data/json.h"
#include "game/player/world_infos.h"

namespace voyage {

class SavedSection;

/// All worlds and how far the player has come in them. The player's own lives in the level manager for the whole run;
/// further ones are made for friends, to read their progress into.
class LevelData : public Record {
public:
    /// Worlds that designers try levels in are numbered from here.
    static constexpr int STARTING_DESIGNER_INDEX = 10000;

    void Describe(Members& members) override;

    /// Finds the current world and the next level of every world. True when a further world was reached.
    bool RefreshProgression();
    /// Asks the remote variables which worlds are open: the first one always, and none behind a closed one.
    void UpdateComingSoon();
    /// By its number, a designers' one too. Null when there is none.
    WorldInfos* FindWorld(int i_Index);
    const WorldInfos* FindWorld(int i_Index) const;
    /// The same, with -1 for the player's current one.
    WorldInfos* GetProgressionWorld(int i_Index) { return FindWorld(i_Index == -1 ? m_WorldProgression : i_Index); }
    const WorldInfos* GetProgressionWorld(int i_Index) const {
        return FindWorld(i_Index == -1 ? m_WorldProgression : i_Index);
    }
    int CountOpenWorlds() const;
    /// The number of the newest city that the player can enter.
    int LastUnlockedWorld() const { return std::min(m_WorldProgression, CountOpenWorlds()); }
    WorldInfos* GetLastUnlockedWorld() { return FindWorld(LastUnlockedWorld()); }

    void OnGameStart();
    void OnGameFail() { ++m_DailyCountFail; }
    /// New is a win at the point that the player had reached.
    void OnGameCompleted(bool i_IsNew);

    // For changes that the server sends, and for developers. Worlds and levels are counted from 0 here.
    void UnlockLevelsUpTo(WorldInfos* i_World, bool i_IsAirport);
    void UnlockLevelsUpTo(WorldInfos* i_World, int i_Count, bool i_IsAirport);
    void UnlockAllLevels(WorldInfos* i_World, bool i_AllStars, int i_LevelOffset, bool i_IsAirport);
    void UnlockWorld(int i_World);
    void UnlockWorld(int i_World, int i_Level, bool i_IsAirport);
    void SetLevelInfo(int i_World, int i_Level, bool i_IsAirport, bool i_Completion, bool i_Time, bool i_Score);
    void UnlockGame(int i_WorldOffset, int i_LevelOffset);
    void UnlockAllGameLevels(bool i_AllStars);
    void UnlockNextLevel();
    void UnlockAllPassportDatas();

    // Sums over the worlds that are open. -1 stands for all of them, else only the world of that number counts.
    int GetTotalStarAmount(int i_WorldIndex) const;
    int GetTotalSouvenirAmount(int i_WorldIndex) const;
    int GetTotalRewardAmount(Reward::REWARD_TYPE i_Type, int i_WorldIndex) const;
    int GetTotalScore() const;
    int GetBestScore() const;
    float GetStarPerc(LevelInfos::StarFlag i_Star) const;
    int GetTotalAmountOfAirportLevel() const;
    int GetTotalAmountOfUnlockedAirportLevel() const;
    int GetCurrentAmountOfAirportLevel() const;
    int GetScoreForSpecificLevel(int i_WorldIndex, int i_LevelIndex, bool i_IsAirport) const;
    int CurrentProgressionCount() const;
    int CurrentSelectedLevelCount() const;
    int CurrentMaxProgressionCount() const;
    int GetNextAvailableIndex() const;

    // What the game holds in all, also when asked of a friend's data.
    static int GetMaxStarAmount();
    static int GetMaxSouvenirAmount();
    static int GetMaxRewardAmount(Reward::REWARD_TYPE i_Type);

    Json Serialize() const;
    void DeserializeV1(const std::string& i_Json);
    void DeserializeV2(const Json& i_Json);
    /// Fills empty data with a friend's progress, from the object or its text.
    void FBDeserialize(const Json& i_Json);
    void Reset();

    int m_WorldProgression = 1;  ///< number of the player's current world
    std::vector<WorldInfos> m_WorldInfos;
    std::vector<WorldInfos> m_DesignersWorldInfos;
    int m_DailyCountStart = 0;
    int m_DailyCountFail = 0;
    int m_DailyCountCompleted = 0;
    int m_DailyCountCompletedNew = 0;

private:
    void CompleteWorldsOfOldSaves();
    void ReadWorlds(const SavedSection& section);

    Json m_Unknown = Json::Object();  ///< as saved: cities that the content doesn't have
    DateTime m_LastTimeCompleted;
    bool m_HasUpdatedLevelUnlockForNewAppVersion = false;
    bool m_HasUpdatedLevelUnlockForVersion_2_1_0 = false;
};

}  // namespace voyage
