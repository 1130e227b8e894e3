/*
 * Plays one level for the bot as a chain of logic states. Each clearing state tries the cards of
 * one priority, and when it clicks none the chain steps on, ending at the draw from the house
 * pile. After a move CheckForGameCompletion either ends the level or waits a moment and starts
 * again at the first priority. LevelCompleted may buy a joker or five cards and play on; otherwise
 * it records the attempt once and asks for the next level or a retry.
 */
#include <algorithm>
#include <tuple>
#include <utility>

#include "engine/data/random.h"
#include "game/board/levels/tuning_manager.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/devtools/bot_manager.h"
#include "game/hud/table/extra_moves.h"
#include "game/hud/table/in_game_hud_power_up_view.h"
#include "game/hud/table/in_game_hud_window.h"

namespace voyage {
namespace {

using enum ObstacleKind;

constexpr float BUY_JOKER_DELAY = 4, BUY_5_CARDS_DELAY = 5;

// With m_IsGold set, Candidates asks for the golden cards and does not use m_Kind to fetch them.
struct Priority {
    ObstacleKind m_Kind;
    bool m_IsGold = false;
};
// The order is the order of play, and each entry owns one state: entry 0 is state 3 (BotLogicMin),
// entry 19 is state 22, and 23 is DrawNewCard. A new entry therefore needs DrawNewCard moved as
// well.
constexpr Priority PRIORITIES[] = {{Spotlight}, {None, true}, {Clock},        {Oil},  {Flipping}, {Baggage},
                                   {Passport},  {Stamp},      {ChangingSuit}, {Vine}, {Flower},   {Cycling},
                                   {Calendar},  {Windy},      {Cloud},        {None}, {Suit},     {ObstacleKind::Color},
                                   {Box},       {Storm}};

/// The best first: the clock that rings soonest; else marked cards, silver ones, and those that touch most others.
std::vector<Ref<Card>> Candidates(Priority priority) {
    const auto board = GameBoardManager::Instance();
    auto cards = priority.m_IsGold ? board->GetGoldenCards() : board->GetCardsOfType(priority.m_Kind);
    if (priority.m_Kind == Clock)
        std::ranges::stable_sort(cards, {}, [](const Ref<Card>& card) { return card->GetClockTimer(); });
    else
        std::ranges::stable_sort(cards, std::greater(), [](const Ref<Card>& card) {
            // Compared from left to right with the greater first, so the touching count decides
            // only between cards equal in both flags. The sort is stable, so full ties keep the
            // board's order.
            return std::tuple(card->IsTimedMarker(), !card->IsTimedMarker() && card->IsSilverCard(),
                              card->TouchingCardsAmount());
        });
    return cards;
}

bool IsWorthAClick(const Card& card) {
    const auto board = GameBoardManager::Instance();
    if (!card.IsPlayable())
        return false;
    // An unused defuse on the stack makes a playable card worth a click without the match,
    // obstacle and oil tests below.
    if (board->m_CardsStack->HasDefuse() && !board->m_CardsStack->Used())
        return true;
    return !card.OilActive() && (card.HasObstacle() ? card.CheckObstacle() : board->CheckCard(card.m_CardInfos.m_Type));
}

bool IsPlaying() {
    return GameBoardManager::Exists() && GameBoardManager::Instance()->IsPlaying();
}

bool IsCleared() {
    return GameBoardManager::Exists() && GameBoardManager::Instance()->IsGameOver();
}

bool IsHousePileEmpty() {
    return GameBoardManager::Instance()->m_CardPile->m_CardQueue.empty();
}

bool CheckIfBuyPowerUp(const std::vector<CardsInPileRemainingChances>& table) {
    return IsPlaying() && IsHousePileEmpty() &&
           std::ranges::any_of(table, [](const CardsInPileRemainingChances& entry) {
               // The roll is made only for an entry whose count equals the cards left on the
               // board. Two entries with the same count get a roll each until one succeeds.
               return entry.m_AmountOfCardsRemaining == std::ssize(GameBoardManager::Instance()->m_CardsOnBoard) &&
                      Random::Rules().Int(0, 100) < entry.m_Chances;
           });
}

}  // namespace

void BotManager::BuildLogic() {
    static_assert(BotLogicMin + std::size(PRIORITIES) == DrawNewCard);
    const auto add = [this](int state, void (BotManager::*enter)()) {
        m_LogicStateMachine.AddState(state);
        m_LogicStateMachine.AddCallback(state, StateMachine::ENTER, {this, enter});
    };
    add(BuyJoker, &BotManager::EnterBuyJoker);
    add(Buy5Cards, &BotManager::EnterBuy5Cards);
    add(LevelCompleted, &BotManager::EnterLevelCompleted);
    m_LogicStateMachine.AddCallback(LevelCompleted, StateMachine::UPDATE, {this, &BotManager::UpdateLevelCompleted});
    for (int state = BotLogicMin; state < DrawNewCard; ++state)
        add(state, &BotManager::EnterClearStep);
    add(DrawNewCard, &BotManager::EnterDrawNewCard);
}

void BotManager::EnterClearStep() {
    if (!IsPlaying()) {
        m_LogicStateMachine.SetState(LevelCompleted);
        return;
    }
    // While touches are locked no card is tried; the check below normally waits and begins again
    // at the first priority.
    if (TouchManager::Instance()->Locked())
        return CheckForGameCompletion();
    switch (CheckForCardOfType()) {
        case ClickState::CardPlayed:
            return CheckForGameCompletion();
        case ClickState::CardNotPlayed:
            return GoToNextState();
        case ClickState::CardError:
            return PlayNextLevel(true);
    }
}

// Clicks the first worthwhile card that accepts it. A refused click does not end the search;
// CardError is returned only if no later candidate accepts either, and EnterClearStep then asks
// for a restart of the level.
BotManager::ClickState BotManager::CheckForCardOfType() const {
    ClickState result = ClickState::CardNotPlayed;
    // State 5 less BotLogicMin (3) gives entry 2, the clocks.
    for (const Ref<Card>& card : Candidates(PRIORITIES[m_CurrentStateIndex - BotLogicMin])) {
        if (!IsWorthAClick(*card))
            continue;
        if (card->OnClickCard())
            return ClickState::CardPlayed;
        result = ClickState::CardError;
    }
    return result;
}

void BotManager::CheckForGameCompletion() {
    // A used joker ends the level at the next check, even with cards left. Otherwise a loss needs
    // all three: nothing moving, an empty house pile and no match on the board.
    if (IsCleared() || m_UsedJoker ||
        (GameBoardManager::Instance()->NoMoreCardMovement() && IsHousePileEmpty() &&
         !GameBoardManager::Instance()->IsAnyPossibleMatchOnBoard()))
        m_LogicStateMachine.SetState(LevelCompleted);
    else
        StartOver(Random::Looks().Float(m_MinWaitingTime, m_MaxWaitingTime));
}

void BotManager::GoToNextState() {
    m_TimeInSameState = 0;
    // Cannot run past DrawNewCard, because only clearing states call this and the last of them is
    // 22.
    m_LogicStateMachine.ForceSetState(++m_CurrentStateIndex);
}

void BotManager::StartOver(float wait) {
    // A pause still pending is stopped first, so that two routines cannot both send the logic back
    // to its first state.
    m_Pause.Stop();
    m_Pause = StartRoutine(GoToFirstState(wait));
}

Routine BotManager::GoToFirstState(float wait) {
    if (wait > 0)
        co_await Seconds(wait);
    m_CurrentStateIndex = BotLogicMin;
    m_TimeInSameState = 0;
    m_LogicStateMachine.ForceSetState(BotLogicMin);
}

void BotManager::EnterDrawNewCard() {
    if (IsPlaying() && !GameBoardManager::Instance()->NoMoreCardMovement())
        return CheckForGameCompletion();  // a card that still turns or flies may fit
    if (!IsPlaying() || IsHousePileEmpty()) {
        m_LogicStateMachine.SetState(LevelCompleted);
        return;
    }
    GameBoardManager::Instance()->m_CardPile->OnClickCard();
    CheckForGameCompletion();
}

void BotManager::EnterLevelCompleted() {
    // A joker counts as a win although the board may not be cleared. This also rules out a second
    // purchase, as m_UsedExtraCards does after the five cards.
    m_GameWon = IsCleared() || m_UsedJoker;
    m_TimeInSameState = 0;
    const bool mayBuy = !m_GameWon && !m_UsedExtraCards;
    if (mayBuy && CheckIfBuyPowerUp(m_BuyJokerChances))
        m_LogicStateMachine.SetState(BuyJoker);
    else if (mayBuy && CheckIfBuyPowerUp(m_Buy5CardsChances))
        m_LogicStateMachine.SetState(Buy5Cards);
    else
        m_Saved = false;
}

void BotManager::UpdateLevelCompleted() {
    // Runs on each update but records once: the exchange marks the attempt as saved and returns
    // the old value, so later updates leave here.
    if (std::exchange(m_Saved, true))
        return;
    SaveStats();
    m_LevelsWon += m_GameWon;
    PlayNextLevel(!m_GameWon);
}

void BotManager::EnterBuyJoker() {
    if (const auto hud = GameBoardManager::Instance()->Hud()) {
        hud->GetPowerUpView()->ForceSpecialCard(PowerUpData::PowerUpType::Defuse);
        // Set only when there is a HUD to give the card. Without one nothing was bought, and the
        // next LevelCompleted may roll again.
        m_UsedJoker = true;
    }
    // Starts at -4 so that the four seconds of waiting do not count as time stuck in one state;
    // GoToFirstState sets it to 0 afterwards.
    m_TimeInSameState = -BUY_JOKER_DELAY;
    StartOver(BUY_JOKER_DELAY);
}

void BotManager::EnterBuy5Cards() {
    if (const auto hud = GameBoardManager::Instance()->Hud()) {
        TuningManager::Instance()->RefreshExtraMatchPool();
        FeedExtraCards();
        hud->ShowExtraCards(false);
        m_UsedExtraCards = true;
    }
    m_TimeInSameState = -BUY_5_CARDS_DELAY;
    StartOver(BUY_5_CARDS_DELAY);
}

}  // namespace voyage
