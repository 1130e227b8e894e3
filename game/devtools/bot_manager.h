#pragma once

#include <string>
#include <vector>

#include "game/core/managers/singleton.h"
#include "game/core/managers/state_machine.h"
#include "game/devtools/bot/bot_data.h"

namespace voyage {

/// How likely the bot takes a power-up when the house pile is empty and so many cards are left.
struct CardsInPileRemainingChances : Record {
    int m_AmountOfCardsRemaining = 0;
    int m_Chances = 5;  ///< percent

    void Describe(Members& members) override;
};

/// Plays levels at the real table to balance them: by fixed priorities, each until it is won, and in the `Sandbox`.
/// Every finished attempt goes to the `StatsManager`. Lives as long as the game; its bodies lie in bot/.
class BotManager : public Singleton<BotManager, Lifetime::GAME> {
public:
    static inline PerRun<bool> IsRunning{false};

    /// As `BotData::Parse` reads and refuses it. With the same selection the bot goes on where it stopped.
    void SelectLevels(const std::string& selection);
    const std::string& Selection() const { return m_Selection; }
    void StartBot();
    void StopBot();
    int LevelsWon() const { return m_LevelsWon; }  ///< since it was started

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;
    void FrameStep() override;

private:
    enum BotState { Idle, InitBot, StartLevel, PlayLevel };
    /// Between the last two lie the steps that clear cards, one for each priority.
    enum LogicState { BuyJoker, Buy5Cards, LevelCompleted, BotLogicMin, DrawNewCard = 23 };
    enum class ClickState { CardPlayed, CardNotPlayed, CardError };

    // From level to level
    Routine StartAfterLogin();
    void Run();
    void EndPass();
    void EnterInitBot() { PlayNextLevel(false); }
    void UpdateStartLevel();
    void EnterPlayLevel();
    void UpdatePlayLevel();
    void PlayNextLevel(bool restart);
    bool SelectNextLevel();
    void LoadLevel();
    void SaveStats() const;

    // In a level
    void BuildLogic();
    void EnterClearStep();
    ClickState CheckForCardOfType() const;
    void CheckForGameCompletion();
    void GoToNextState();
    void StartOver(float wait);
    Routine GoToFirstState(float wait);
    void EnterDrawNewCard();
    void EnterLevelCompleted();
    void UpdateLevelCompleted();
    void EnterBuyJoker();
    void EnterBuy5Cards();

    // times in seconds
    float m_MaxTotalPlayTime = 300;
    float m_MaxTimeInSameState = 15;
    float m_MinWaitingTime = 0.5f;
    float m_MaxWaitingTime = 2;
    std::vector<CardsInPileRemainingChances> m_BuyJokerChances;
    std::vector<CardsInPileRemainingChances> m_Buy5CardsChances;
    std::string m_Selection;

    BotData m_BotData;
    StateMachine m_StateMachine;
    StateMachine m_LogicStateMachine;
    RoutineHandle m_Pause;
    int m_CurrentStateIndex = BotLogicMin;
    float m_TimeInSameState = 0;
    float m_TotalPlayTime = 0;
    int m_StartingCoins = 0;
    int m_LevelsWon = 0;
    bool m_GameWon = false;
    bool m_UsedExtraCards = false;
    bool m_UsedJoker = false;
    bool m_Saved = true;  ///< no attempt waits to be recorded
};

}  // namespace voyage
