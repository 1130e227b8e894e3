/*
 * Pays coins for what happens in a level and keeps the account of them. StartLevel must come
 * first, as it sets the rates and clears the counters. AddEvent then prices each event, pays it at
 * once, records it and shows the amount on the board. AddUp works out the totals from the recorded
 * events and the running sums, and OnGameEnded pays the part that is due only at the end. Undoing
 * a move takes the latest event back out of the record.
 */
#include "game/board/table/gameplay_event_manager.h"

#include "engine/scene/scene_object.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/effects/fx_score.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/values/string_extension.h"
#include "game/devtools/cheats/debug_log_box.h"
#include "game/economy/rewards/reward.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/player/game_data_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {
namespace {

// Events pay with refresh and without metrics; the end of the level does the reverse, since it
// reports the coins of play in one sum.
void GiveCoins(int amount, bool refresh, bool trackMetrics) {
    Reward::GiveReward({Reward::REWARD_TYPE::coin, 0, amount}, GameLocation::ID::Level, "", "", refresh, trackMetrics);
}

// The amounts fill the numbered places of the line in their order, {0} being the first.
void AddLog(const std::string& line, std::initializer_list<int> coins) {
    std::vector<std::string> values;
    for (const int amount : coins)
        values.push_back(std::to_string(amount));
    DebugLogBox::AddLog(StringExtension::Format(line, values));
}

}  // namespace

void GameplayEventManager::Describe(Members& members) {
    members.State("m_TotalCoinsSpent", m_TotalCoinsSpent);
    members.State("m_ChallengeCompleted", m_ChallengeCompleted);
    members.State("m_TotalCoins", m_LastGameEndedData.m_TotalCoins);
}

void GameplayEventManager::Started() {
    UndoManager::Instance()->UndoBoardToStackCallback.Add({this, &GameplayEventManager::OnBoardToStackUndo});
}

void GameplayEventManager::StartLevel(const TuningGain& i_Gain, const std::string& i_DebugTier) {
    m_GameplayEvents.clear();
    m_Gain = i_Gain;
    m_DebugTier = i_DebugTier;
    m_AmountOfHouseCards = m_AmountOfRemainingCards = 0;
    m_TotalCoinsHouseCards = m_TotalCoinsRemainingCards = 0;
    // What the player paid to get in counts as spent from the start; AddCoinsSpent adds to it.
    m_TotalCoinsSpent = m_StartCost;
    m_ChallengeCompleted = m_HasGameEnded = false;
    m_LastGameEndedData = {};
}

void GameplayEventManager::AddEvent(const Vector3& i_SpawningPosition, const GameplayEvent& i_Event) {
    // Call this once for each event: for house and remaining cards it also moves the counters on,
    // which raises the price of the next card.
    const int amount = CoinsFor(i_Event);
    GiveCoins(amount, true, false);
    m_GameplayEvents.push_back(i_Event);
    const bool isTally = i_Event.m_EventType != GameplayEvent::EventType::Match;
    // Cards counted up at the end can share one label, which adds the amount to what it shows. If
    // it refuses, or for a match, a new label is taken below.
    if (isTally && m_LastTag && m_LastTag->TakeIn(amount, i_SpawningPosition))
        return;
    // When the pool gives no label, only the display is missed: the coins are paid and the event
    // is recorded already.
    if (const auto coin = PoolManager::Instance()->GetObjectForType("fxGameplayCoinSprite")) {
        m_LastTag = coin->Get<FXScore>();
        m_LastTag->SetValue(amount, i_SpawningPosition);
    }
}

int GameplayEventManager::CoinsFor(const GameplayEvent& event) {
    switch (event.m_EventType) {
        case GameplayEvent::EventType::House: {
            // The counter goes up after its use, so the first card earns the bare rate. With a
            // rate of 10 and a bonus of 5, three cards bring 10, 15 and 20.
            const int amount = m_Gain.m_CardRemaining + m_Gain.m_CardRemainingBonus * m_AmountOfHouseCards++;
            m_TotalCoinsHouseCards += amount;
            AddLog("House {0}", {amount});
            return amount;
        }
        case GameplayEvent::EventType::Remaining: {
            // Rises from card to card like the house cards, but with a counter and rates of its
            // own.
            const int amount = m_Gain.m_BoardBase + m_Gain.m_BoardBonus * m_AmountOfRemainingCards++;
            m_TotalCoinsRemainingCards += amount;
            AddLog("Remaining {0}", {amount});
            return amount;
        }
        default: {
            const int blue = event.GetBlueMatchMultiplier() * m_Gain.m_BlueCardMatch;
            // The first match of a streak earns no bonus: a streak of 1 gives 0 times the rate, a
            // streak of 4 gives 3 times.
            const int streak = (event.m_StreakValue - 1) * m_Gain.m_StreakBonus;
            const int amount = m_Gain.m_MatchBase + blue + streak;
            AddLog("Match {0} Blue {1} Streak {2} Total {3}", {m_Gain.m_MatchBase, blue, streak, amount});
            return amount;
        }
    }
}

void GameplayEventManager::OnCompletedChallenge() {
    // Nothing is paid yet. The flag makes AddUp include the bonus, whether the level is won or
    // lost.
    m_ChallengeCompleted = true;
    if (const auto hud = GameBoardManager::Instance()->Hud())
        hud->OnFirstChallengeCompleted();
}

void GameplayEventManager::OnBoardToStackUndo() {
    // Without a recorded event there is nothing to take back, and back() on an empty vector would
    // be undefined.
    if (m_GameplayEvents.empty())
        return;
    const int amount = m_Gain.m_MatchBase + m_GameplayEvents.back().GetBlueMatchMultiplier() * m_Gain.m_BlueCardMatch;
    Player().RefreshCoinsValue(-amount, "level", "Reward");
    // Quests that count earned coins must lose the amount as well, or repeated undoing would drive
    // them forward.
    QuestManager::Instance()->TakeBackCurrency(amount);
    m_GameplayEvents.pop_back();
}

// Changes nothing and pays nothing, so it can also be asked in the middle of a level.
GameplayEventManager::GameEndedData GameplayEventManager::AddUp(int timeRemaining, bool isWon) const {
    int matches = 0, streaks = 0, blueCards = 0;
    for (const GameplayEvent& event : m_GameplayEvents) {
        matches += event.m_EventType == GameplayEvent::EventType::Match;
        // Streaks below 2 count as 0, so events that keep the default of 0 do not lower the sum.
        // Streaks of 1, 2 and 3 add up to 0 + 1 + 2 = 3.
        streaks += event.m_StreakValue > 1 ? event.m_StreakValue - 1 : 0;
        blueCards += event.GetBlueMatchMultiplier();
    }
    GameEndedData data;
    data.m_MatchBonus = m_Gain.m_MatchBase * matches;
    data.m_StreakBonus = m_Gain.m_StreakBonus * streaks;
    data.m_BlueCardsBonus = m_Gain.m_BlueCardMatch * blueCards;
    // These two come from running sums, because the price differs from card to card and a plain
    // count times a rate would not give it.
    data.m_HouseCardsBonus = m_TotalCoinsHouseCards;
    data.m_RemainingCardsBonus = m_TotalCoinsRemainingCards;
    data.m_CompletionBonus = isWon ? m_Gain.m_LevelCompBonus : 0;
    data.m_TimeRemainingBonus = m_Gain.m_TimeBonus * timeRemaining;
    data.m_ChallengeBonus = m_ChallengeCompleted ? m_Gain.m_ChallengeCompBonus : 0;
    data.m_TotalCoins = data.ForPlay() + data.ForEnd() + data.m_HouseCardsBonus + data.m_RemainingCardsBonus;
    return data;
}

void GameplayEventManager::OnGameEnded(int i_TimeRemaining, bool i_Success) {
    const GameEndedData data = AddUp(i_TimeRemaining, i_Success);
    // Coins of play were paid event by event and are only reported here; those of the end are paid
    // and reported together.
    MetricsManager::Instance()->TrackCollectItem("Coins", "Level", data.ForPlay(), "");
    GiveCoins(data.ForEnd(), false, true);
    AddLog("Tier " + m_DebugTier + " Match {0} Streak {1} Blue {2} Comp {3} Time {4} Challenge {5} Total {6}",
           {data.m_MatchBonus, data.m_StreakBonus, data.m_BlueCardsBonus, data.m_CompletionBonus,
            data.m_TimeRemainingBonus, data.m_ChallengeBonus, data.m_TotalCoins});
    m_LastGameEndedData = data;
    // From now on both getters return the stored result, until StartLevel clears the flag.
    m_HasGameEnded = true;
}

// Asking during a level settles it: the first call pays what is due at the end, with no time left
// and no win, and later calls just read the result.
int GameplayEventManager::GetTotalCoinsEarned() {
    if (!m_HasGameEnded)
        OnGameEnded(0, false);
    return m_LastGameEndedData.m_TotalCoins;
}

int GameplayEventManager::GetCoinsEarnedSoFar() const {
    // A running level is added up with neither time nor completion bonus, but an objective already
    // met does count.
    return (m_HasGameEnded ? m_LastGameEndedData : AddUp(0, false)).m_TotalCoins;
}

}  // namespace voyage
