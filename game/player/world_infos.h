#pragma once

#include <string>
#include <vector>

#include "engine/data/json.h"
#include "game/economy/rewards/reward.h"
#include "game/journal/collection_item.h"
#include "game/player/level_infos.h"

namespace voyage {

/// One world, a city: its normal and its landmark levels, its souvenirs, and what the player has reached there. Lives
/// as long as its level data. Where a method can do without `i_IsAirport`, the list that is selected now is meant.
class WorldInfos : public Record {
public:
    static constexpr int AMOUNT_OF_STAR_PER_LEVEL = 3;
    static constexpr int LEVEL_PER_WORLD = 40;
    static constexpr int LEVEL_PER_AIRPORT = 15;

    /// Souvenirs whose rewards were collected, a bit each.
    enum class COLLECT_STATE {
        None = 0,
        Souvenir1State = 1,
        Souvenir2State = 2,
        Souvenir3State = 4,
        Souvenir4State = 8,
        Souvenir5State = 16,
        Souvenir6State = 32
    };

    WorldInfos();
    void Describe(Members& members) override;

    std::vector<LevelInfos>& GetLevelInfos(bool i_IsAirport);
    const std::vector<LevelInfos>& GetLevelInfos(bool i_IsAirport) const;
    std::vector<LevelInfos>& GetLevelInfos();
    const std::vector<LevelInfos>& GetLevelInfos() const;
    /// By its number; null when there is none.
    LevelInfos* FindLevel(int i_Index, bool i_IsAirport);
    const LevelInfos* FindLevel(int i_Index, bool i_IsAirport) const;
    /// Null when the list is empty.
    const LevelInfos* GetLastLevelInfos(bool i_IsAirport) const;
    int LevelCount(bool i_IsAirport) const;
    int LevelCount() const;
    bool IsLastLevel(int i_LevelIndex) const;

    int GetMaxStarAmount(bool i_IsAirport) const;
    int GetCurrentStarAmount(bool i_IsAirport) const;
    bool HasCurrentAmountOfStarReachedMax(bool i_IsAirport) const;
    int GetStarsFlagAmmount(LevelInfos::StarFlag i_Star, bool i_IsAirport) const;
    int GetBestScore(bool i_IsAirport) const;
    bool HasSeenLessStarThanCurrent() const;
    void ResetJustUnlockedStar();

    /// The next normal level to play, or the last landmark level that was won.
    int GetLevelProgression(bool i_IsAirport) const;
    int GetLevelProgression() const;
    /// Of the normal levels; that of the landmark levels follows from their stars.
    void SetLevelProgression(int i_Index) { m_LevelProgressionIndex = i_Index; }
    int GetLevelTotalProgression() const;
    int HighestLandmarkLevelCompleted() const;
    bool HasReachedLevel(int i_LevelIndex, bool i_IsAirport) const;
    bool HasVisitedWorld(bool i_IsAirport) const;
    bool IsStarted(bool i_IsAirport) const;
    bool IsCompleted(bool i_IsAirport, LevelInfos::StarFlag i_Star) const;
    bool IsWorldCompleted() const;
    bool IsAirportCompleted() const;
    bool IsFullyCompleted(bool i_IsAirport) const;
    bool IsWorldUnlocked() const;
    bool IsAirportUnlocked() const;
    void UpdateLeanplumIsCommingSoon();

    /// For players; `m_Name` is the one that settings and analytics use.
    std::string GetName(bool i_IsAirport) const;
    std::string GetTravelBonusName() const;
    std::string GetSelectorName() const;

    /// The pilot speaks once a run in each city.
    bool HasWelcomePilotPlayed() const { return m_HasWelcomePilotPlayed; }
    void SetHasWelcomePilotPlayed(bool i_HasPlayed) { m_HasWelcomePilotPlayed = i_HasPlayed; }
    bool HasLeavingPilotPlayed() const { return m_HasLeavingPilotPlayed; }
    void SetHasLeavingPilotPlayed(bool i_HasPlayed) { m_HasLeavingPilotPlayed = i_HasPlayed; }

    int GetAmountOfSouvenirUnlocked() const;
    /// Unlocks every souvenir that the stars have reached.
    void UpdateItemsState();
    static COLLECT_STATE GetCollectState(int i_Souvenir);
    bool GetSouvenirState(COLLECT_STATE i_State) const;
    bool IsSouvenirStateCollected(int i_Souvenir) const { return GetSouvenirState(GetCollectState(i_Souvenir)); }
    void SetSouvenirState(COLLECT_STATE i_State);
    bool IsNextItemToCollect(int i_Souvenir) const;
    void CollectWorldRewards(int i_Souvenir);

    /// Whether any level was won.
    bool ShouldSave() const;
    Json Serialize() const;
    /// Reads the object or its text.
    void Deserialize(const Json& i_Json);
    /// Fills an empty record with a friend's results. It holds only the levels that are saved.
    void FBDeserialize(const Json& i_Json);
    /// Takes over the other's results, for the levels that both have.
    void CopySavedData(const WorldInfos& i_Other);
    void Reset();

    int m_Index = 0;  ///< from 1; designers' worlds from 10000
    std::string m_Name;
    std::string m_WorldSelectorName;
    std::string m_WorldAirportSelectorName;
    std::string m_PassportName;
    std::string m_WorldTravelBonusName;
    CollectionItem m_CollectionItem;
    std::vector<std::vector<Reward>> m_Rewards;  ///< a list for each souvenir
    bool m_IsAirportActive = false;
    bool m_IsComingSoon = false;
    std::vector<LevelInfos> m_LevelsInfos;
    std::vector<LevelInfos> m_AirportLevelsInfos;

    int m_WorldRewardCollected = 0;  ///< bits of COLLECT_STATE
    int m_AirportRewardsRowIndex = -1;
    int m_LastSeenStarAmount = 0;
    int m_NewSouvenir = -1;  ///< position of the one that a win has brought and the map has not shown yet
    bool m_HasVisitedNormalLevels = false;
    bool m_HasVisitedAirportLevels = false;

private:
    Json m_Unknown = Json::Object();  ///< as saved: levels that the content doesn't have
    bool m_HasWelcomePilotPlayed = false;
    bool m_HasLeavingPilotPlayed = false;
    int m_LevelProgressionIndex = 1;
};

}  // namespace voyage
