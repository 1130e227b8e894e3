#pragma once

#include <string>
#include <vector>

#include "engine/base/vector.h"
#include "game/core/managers/singleton.h"
#include "game/liveops/tuning/tuning_gain.h"

namespace voyage {

class FXScore;

/// One thing that earns coins during a level.
struct GameplayEvent {
    enum class EventType { Match, House, Remaining };

    int m_StreakValue = 0;      ///< the combo at that time
    bool m_IsBlueCard = false;  ///< the card had a timed marker
    EventType m_EventType = EventType::Match;

    int GetBlueMatchMultiplier() const { return m_IsBlueCard ? 1 : 0; }
};

/// Turns a level's play into coins: each event pays at once, the end of the level pays for winning it, for the time
/// left and for its objective. Keeps account of both, and of what the level cost. It belongs to the gameplay scene.
class GameplayEventManager : public Singleton<GameplayEventManager> {
public:
    /// Coins of a level that has ended.
    struct GameEndedData {
        int m_StreakBonus = 0;
        int m_CompletionBonus = 0;
        int m_TimeRemainingBonus = 0;
        int m_ChallengeBonus = 0;
        int m_HouseCardsBonus = 0;
        int m_RemainingCardsBonus = 0;
        int m_BlueCardsBonus = 0;
        int m_MatchBonus = 0;
        int m_TotalCoins = 0;

        int ForPlay() const { return m_MatchBonus + m_StreakBonus + m_BlueCardsBonus; }
        int ForEnd() const { return m_CompletionBonus + m_TimeRemainingBonus + m_ChallengeBonus; }
    };

    static inline PerRun<int> m_StartCost{0};  ///< coins paid to start the level

    void StartLevel(const TuningGain& i_Gain, const std::string& i_DebugTier);
    void AddEvent(const Vector3& i_SpawningPosition, const GameplayEvent& i_Event);
    void OnCompletedChallenge();
    void OnGameEnded(int i_TimeRemaining, bool i_Success);
    void AddCoinsSpent(int i_Amount) { m_TotalCoinsSpent += i_Amount; }
    /// While the level runs: as if it were lost at the first time that somebody asks.
    int GetTotalCoinsEarned();
    /// The same, but a running level goes on.
    int GetCoinsEarnedSoFar() const;
    int GetTotalCoinsSpent() const { return m_TotalCoinsSpent; }
    /// Those that the end of the level has counted, also what the last card has brought.
    int HouseCardsLeft() const { return m_AmountOfHouseCards; }
    bool ChallengeCompleted() const { return m_ChallengeCompleted; }
    const GameEndedData& LastGameEndedData() const { return m_LastGameEndedData; }

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    int CoinsFor(const GameplayEvent& event);
    GameEndedData AddUp(int timeRemaining, bool isWon) const;
    void OnBoardToStackUndo();

    std::vector<GameplayEvent> m_GameplayEvents;
    Ref<FXScore> m_LastTag;
    TuningGain m_Gain;
    std::string m_DebugTier;
    int m_AmountOfHouseCards = 0;
    int m_AmountOfRemainingCards = 0;
    int m_TotalCoinsHouseCards = 0;
    int m_TotalCoinsRemainingCards = 0;
    int m_TotalCoinsSpent = 0;
    bool m_ChallengeCompleted = false;
    GameEndedData m_LastGameEndedData;
    bool m_HasGameEnded = false;  ///< the data above stand for this level
};

}  // namespace voyage
