#pragma once

#include <string>

#include "engine/base/vector.h"
#include "game/core/singleton.h"

namespace voyage {

struct TuningGain;

/// One thing that earns coins during a level.
struct GameplayEvent {
    enum class EventType { Match, House, Remaining };

    int m_StreakValue = 0;      ///< the combo at that time
    bool m_IsBlueCard = false;  ///< the card had a timed marker
    EventType m_EventType = EventType::Match;

    int GetBlueMatchMultiplier() const { return m_IsBlueCard ? 1 : 0; }
};

/// The coins that the running level has earned and cost. It counts none yet.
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
    };

    static inline PerRun<int> m_StartCost{0};  ///< coins paid to start the level

    void StartLevel(const TuningGain& /*i_Gain*/, const std::string& /*i_DebugTier*/) {}
    void AddEvent(const Vector3& /*i_SpawningPosition*/, const GameplayEvent& /*i_Event*/) {}
    void OnCompletedChallenge() {}
    void OnGameEnded(int /*i_HouseCardRemaining*/, int /*i_CardRemainingOnBoard*/, int /*i_TimeRemaining*/,
                     bool /*i_Success*/) {}
    void AddCoinsSpent(int /*i_Amount*/) {}
    int GetTotalCoinsEarned() { return 0; }
    int GetTotalCoinsSpent() const { return 0; }
    bool ChallengeCompleted() const { return false; }
    const GameEndedData& LastGameEndedData() const { return m_LastGameEndedData; }

private:
    GameEndedData m_LastGameEndedData;
};

}  // namespace voyage
