/*
 * Checks what the manager pays for single events during a level and what it reports once the level
 * has ended. The fixture starts a level with small round rates, so the expected sums can be worked
 * out by hand. Earn sends one event and measures the change in the player's coins, so a payment
 * has to arrive within the call itself.
 */
#include "game/board/table/gameplay_event_manager.h"

#include "game/board/piles/undo_manager.h"
#include "game/player/game_data_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using Type = GameplayEvent::EventType;

class GameplayEventManagerTest : public GameTest {
protected:
    GameplayEventManagerTest() {
        TuningGain gain;
        gain.m_MatchBase = 2;
        gain.m_StreakBonus = 3;
        gain.m_BlueCardMatch = 50;
        gain.m_LevelCompBonus = 100;
        gain.m_TimeBonus = 4;
        gain.m_CardRemaining = 10;
        gain.m_CardRemainingBonus = 1;
        gain.m_BoardBase = 20;
        gain.m_BoardBonus = 5;
        GameplayEventManager::m_StartCost = 30;
        m_Record->StartLevel(gain, "2");
        Frames(1);
    }
    /// What the player gains by it.
    int Earn(const GameplayEvent& event) {
        const int before = Coins();
        m_Record->AddEvent({}, event);
        return Coins() - before;
    }
    static int Coins() { return Player().Coins(); }

    Ref<GameplayEventManager> m_Record = GameplayEventManager::Instance();
};

TEST_F(GameplayEventManagerTest, PaysEachEventAtOnce) {
    // The first number is the length of the streak, whose bonus starts with the second match and
    // grows by 3 each time: the third pays 2 + 2 * 3, and 50 more for the blue card.
    const std::pair<GameplayEvent, int> events[] = {
        {{1, false, Type::Match}, 2},      {{2, false, Type::Match}, 2 + 3},  {{3, true, Type::Match}, 2 + 6 + 50},
        {{0, false, Type::Remaining}, 20}, {{0, false, Type::Remaining}, 25}, {{0, false, Type::House}, 10},
        {{0, false, Type::House}, 11}};
    for (const auto& [event, coins] : events)
        EXPECT_EQ(Earn(event), coins);

    const int before = Coins();
    m_Record->OnGameEnded(12, true);
    EXPECT_EQ(Coins() - before, 100 + 12 * 4);
    const auto& data = m_Record->LastGameEndedData();
    EXPECT_EQ(data.m_MatchBonus, 6);
    EXPECT_EQ(data.m_StreakBonus, 9);
    EXPECT_EQ(data.m_BlueCardsBonus, 50);
    EXPECT_EQ(data.m_TotalCoins, 65 + 45 + 21 + 148);
    EXPECT_EQ(m_Record->GetTotalCoinsSpent(), 30);
}

TEST_F(GameplayEventManagerTest, TakesBackAnUndoneMatchButNotItsStreak) {
    Earn({1, false, Type::Match});
    Earn({2, true, Type::Match});
    const int before = Coins();
    UndoManager::Instance()->UndoBoardToStackCallback.Raise();
    // The match and the blue card are taken back, 2 + 50, while the 3 coins of the streak stay
    // with the player. The total below drops them too and counts just the first match, 2.
    EXPECT_EQ(Coins() - before, -52);
    m_Record->OnGameEnded(0, false);
    EXPECT_EQ(m_Record->LastGameEndedData().m_TotalCoins, 2);
}

}  // namespace
}  // namespace voyage
