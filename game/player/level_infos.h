#pragma once

#include <array>
#include <limits>
#include <string>
#include <vector>

#include "engine/scene/members.h"
#include "game/board/rules/obstacles/obstacle_kind.h"

namespace voyage {

class Json;

/// One level: what level data and tuning tables say of it, and the player's result on it. Lives as long as its world.
class LevelInfos : public Record {
public:
    enum class StarFlag { None, CompletionStar, TimeStar, ScoreStar };
    /// The characters who disturb a challenge level, a bit each.
    enum class SisterCharacterFlag { None = 0, SisterHouseCardStealer = 1, SisterNewCard = 2, SisterObstacle = 4 };
    enum class WinCondition { ClearBoard, GoldCard };
    enum class GameMode { Normal, Challenge };
    enum class RateStatus { ThumbsDown, ThumbsUp, Unrated };

    /// One column of cards on a challenge level.
    struct ColumnInfo : Record {
        int m_NumCard = 0;
        bool m_HasGoldCard = false;

        void Describe(Members& members) override;
    };

    static constexpr int NO_TIME = std::numeric_limits<int>::max();

    void Describe(Members& members) override;

    std::string GetName() const;
    bool IsChallengeLevel() const { return m_GameMode == GameMode::Challenge; }
    bool IsLastLevel() const;
    /// In a city the later levels are played after dusk, at a landmark those after dusk at home.
    bool IsNightLevel() const;

    void UnlockStar(StarFlag i_Star);
    bool IsStarUnlocked(StarFlag i_Star) const;
    bool IsAnyStarUnlocked() const { return GetCurrentStarAmount() > 0; }
    bool HasAllStar() const;
    int GetCurrentStarAmount() const;

    /// Marks a star as won in the level just played, for the map to show.
    void SetStarJustUnlocked(StarFlag i_Star, bool i_JustUnlocked);
    bool HasStarJustUnlocked(StarFlag i_Star) const;
    bool AnyJustUnlockedStar() const;
    /// Whether the map has still to show how the star was won.
    bool HasStarJustUnlockedAnim(StarFlag i_Star) const;
    bool HasAnyStarJustUnlockedAnim() const;
    void SetStarAnimDone(StarFlag i_Star);
    void ResetJustUnlockedStar();

    void SetScoreTime(int i_Score, int i_Time);
    void OnGameStarted();
    void OnGameFailed();

    bool IsSisterActive(SisterCharacterFlag i_Sister) const;
    void EnableSister(SisterCharacterFlag i_Sister);
    void DisableSister(SisterCharacterFlag i_Sister);
    /// Lets one of the level's sisters close it.
    void AddResultAction(bool i_Win) const;

    /// Whether there is any result to keep.
    bool ShouldSave() const;
    Json Serialize() const;
    /// Reads the object or its text.
    void Deserialize(const Json& i_Json);
    /// Takes over the other's best result and stars.
    void CopySavedData(const LevelInfos& i_Other);
    /// Forgets the player's result.
    void Reset();

    int m_Index = 0;  ///< from 1, within its list
    GameMode m_GameMode = GameMode::Normal;
    WinCondition m_WinCondition = WinCondition::ClearBoard;

    // from the tuning tables
    std::string m_Tier;
    std::string m_ChallengeName;
    int m_DifficultyLevel = 0;
    int m_ScoreForStar = 0;
    int m_TimeForStar = 0;
    int m_SisterNewCard = 0;  ///< this and the next two: player actions between two actions of that sister
    int m_SisterObstacleUAC = 0;
    int m_SisterStealCardUAC = 0;

    // challenge levels only
    std::vector<ColumnInfo> m_Columns;
    int m_SisterCharactersFlag = 0;
    int m_NumStartingCard = 0;
    int m_BonusCardPercentage = 0;
    int m_ObstacleCardPercentage = 0;
    int m_NumCardToLose = 0;
    std::vector<ObstacleKind> m_PossibleGameboardObstaclesList;  ///< dealt into the columns
    std::vector<ObstacleKind> m_PossibleObstaclesList;           ///< for a sister to add

    // the player's result
    int m_BestScore = 0;
    int m_BestTime = NO_TIME;
    int m_LevelCount = 0;
    int m_TotalCountFail = 0;
    RateStatus m_RateStatus = RateStatus::Unrated;

private:
    struct Star {
        bool m_IsUnlocked = false;
        bool m_IsJustUnlocked = false;
        bool m_IsAnimPending = false;
    };
    Star* Find(StarFlag star);
    const Star* Find(StarFlag star) const;

    std::array<Star, 3> m_Stars;
};
const std::vector<EnumerationWord>& WordsOf(const LevelInfos::StarFlag*);
const std::vector<EnumerationWord>& WordsOf(const LevelInfos::GameMode*);
const std::vector<EnumerationWord>& WordsOf(const LevelInfos::WinCondition*);
const std::vector<EnumerationWord>& WordsOf(const LevelInfos::RateStatus*);

}  // namespace voyage
