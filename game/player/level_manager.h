#pragma once

#include <optional>
#include <string>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"
#include "game/player/level_data.h"
#include "game/player/level_place.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

/// Knows all worlds and which world and level are selected. In landmark mode ("airport") the landmark levels of the
/// selected world take the place of its normal ones. Lives as long as the game.
class LevelManager : public Singleton<LevelManager, Lifetime::GAME> {
public:
    void Describe(Members& members) override;

    int SelectedWorld() const { return m_SelectedWorld; }
    void SetSelectedWorld(int i_Index);
    /// On landmark levels, too, it is the city of the world.
    AssetBundleUtility::City SelectedCity() const {
        return AssetBundleUtility::GetAssetBundleCity(m_SelectedWorld, false);
    }
    int SelectedLevel() const { return m_SelectedLevel; }
    void SetSelectedLevel(int i_Index) { m_SelectedLevel = i_Index; }
    bool IsAirportMode() const { return m_IsAirportMode; }
    void SetIsAirportMode(bool i_IsAirportMode);
    LevelPlace Selected() const { return {m_SelectedWorld, m_SelectedLevel, m_IsAirportMode}; }
    void Select(const LevelPlace& i_Place);
    /// For a level that begins now.
    void SelectToPlay(const LevelPlace& i_Place);

    /// Whether the selector of worlds shall open on the first.
    bool ShowFirstWorld() const { return m_ShowFirstWorld; }
    void SetShowFirstWorld(bool i_Show) { m_ShowFirstWorld = i_Show; }
    bool IsPilotTalking() const { return m_IsPilotTalking; }
    void SetIsPilotTalking(bool i_IsTalking) { m_IsPilotTalking = i_IsTalking; }
    bool IsInLevel() const { return m_IsInLevel; }
    void SetIsInLevel(bool i_IsInLevel) { m_IsInLevel = i_IsInLevel; }
    /// Whether the level that is played was tried just before.
    bool Replayed() const { return m_Replayed; }
    void ForgetLastPlayed() { m_LastPlayed = {}; }
    bool JustUnlockedFirstAirport() const { return m_JustUnlockedFirstAirport; }
    void SetJustUnlockedFirstAirport(bool i_Unlocked) { m_JustUnlockedFirstAirport = i_Unlocked; }
    // Each of these is -1 for none.
    int LastLandmarkVoyagePlayed() const { return m_LastLandmarkVoyagePlayed; }
    void SetLastLandmarkVoyagePlayed(int i_World) { m_LastLandmarkVoyagePlayed = i_World; }
    /// Position of the souvenir that the map of the selected world has yet to show.
    int LastItemUnlockedIndex() const;

    // Null when there is none.
    WorldInfos* GetSelectedWorld() { return GetWorld(m_SelectedWorld); }
    WorldInfos* GetWorld(int i_Index) { return m_LevelData.FindWorld(i_Index); }
    LevelInfos* GetSelectedLevel() { return GetSelectedLevelFromIndex(m_SelectedLevel); }
    LevelInfos* GetSelectedLevelFromIndex(int i_LevelIndex);
    LevelInfos* FindLevel(const LevelPlace& i_Place);
    LevelInfos* GetProgressionLevel(bool i_IsAirport);
    LevelInfos* GetProgressionLevelForSelectedWorld(bool i_IsAirport);
    void SelectWorldOnSelectorName(const std::string& i_Name);

    /// Whether a challenge level is selected.
    bool IsChallengeLevel() {
        const LevelInfos* level = GetSelectedLevel();
        return level && level->IsChallengeLevel();
    }
    int GetCurrentWorldProgressionIndex() const;  ///< from 0
    int GetCurrentLevelProgressionIndex() const;
    bool PlayerReachedVoyage(AssetBundleUtility::City i_City) const;
    bool IsGameComplete() const;
    /// A remote switch for all landmarks: while they are off, no way leads there.
    static bool HasLandmarks();
    bool IsAnyAirportUnlocked() const;
    int CurrentProgressionCount() const { return m_LevelData.CurrentProgressionCount(); }
    int CurrentSelectedLevelCount() const { return m_LevelData.CurrentSelectedLevelCount(); }
    int CurrentMaxProgressionCount() const { return m_LevelData.CurrentMaxProgressionCount(); }
    int CurrentLevelIndex() const;
    /// Position of the world that holds an entry of a list in which landmarks have entries of their own.
    int CalculateCityIndex(int i_Entry) const;
    std::string GetSemanticLevelName();
    std::string AllCurrentLandmarkHighestCompletedLevel() const;
    std::string AllCurrentLandmarkHighestRow() const;

    /// Back to the map from the selected level, and on from there to the next stop, see `MapNotes`.
    void GoOn(int i_NextLevel, bool i_ShowPreview);
    /// To the map of that level, perhaps to its preview. Cities behind a closed one can't be entered.
    void TravelTo(const LevelPlace& i_Place, bool i_ShowPreview = false);
    /// To the selected map, with all that it has still to show.
    void ShowMap();
    /// To the choice of the city.
    void ShowCities();
    // Each leaves for the map that it names.
    void GoToLatestLevel();
    void GoToNormalLevels();
    void GoToNormalLevels(int i_World);
    void GoToLandmark();
    /// As long as the landmarks of that world are closed, to those of an earlier one, or to the first city.
    void GoToLandmark(int i_World);
    /// Opens the preview of a level, counted over all worlds.
    void StartLevelFromIndex(int i_Index);

    void UnlockGame() { m_LevelData.UnlockGame(0, 0); }
    void UnlockWorld(int i_World);
    void UnlockWorld(int i_World, int i_Level, bool i_IsAirport);
    void SetLevelInfo(int i_World, int i_Level, bool i_IsAirport, bool i_Completion, bool i_Time, bool i_Score);

    LevelData m_LevelData;
    Event<> m_OnLevelTypeChanged;  ///< landmark mode was switched on or off

protected:
    void Created() override;

private:
    /// By its number over all worlds. In the place of a level that can't be played yet, the one to play first.
    std::optional<LevelPlace> FindPlayableLevel(int number);
    LevelPlace FindPlayableLevel(const WorldInfos& world, int number);

    int m_SelectedWorld = 1;
    int m_SelectedLevel = -1;
    bool m_IsAirportMode = false;
    bool m_ShowFirstWorld = false;
    bool m_IsPilotTalking = false;
    bool m_IsInLevel = false;
    LevelPlace m_LastPlayed;
    bool m_Replayed = false;
    bool m_JustUnlockedFirstAirport = false;
    int m_LastLandmarkVoyagePlayed = -1;
};

/// The selected level, for those who cannot go on without it: throws when there is none.
LevelInfos& PlayedLevel();

}  // namespace voyage
