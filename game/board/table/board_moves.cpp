/*
 * Answers questions about the table: whether anything matches, whether a move is left and which
 * card to point at. The answers are read from m_CardsOnBoard, the stack's top card, the banked
 * card and the pile, and nothing is cached between calls. Most methods only look, but a few also
 * act on the timer, the touch lock, the HUD or the cards. The getters for a single card filter the
 * board with Select, choose with Least or FirstClickable, and return an empty Ref when nothing
 * fits.
 */
#include <algorithm>
#include <cmath>

#include <glm/geometric.hpp>

#include "engine/scene/scene_object.h"
#include "game/board/cards/card.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/hud/table/in_game_hud_window.h"

namespace voyage {
namespace {

using Cards = std::vector<Ref<Card>>;

// Keeps the order of the board list, on which the choice between equal cards in Least and the pick
// in FirstClickable depend.
template <class Condition>
Cards Select(const Cards& cards, Condition condition) {
    Cards selected;
    std::ranges::copy_if(cards, std::back_inserter(selected), [&](const Ref<Card>& card) { return condition(*card); });
    return selected;
}

/// The first of those with the smallest value; empty when there are none.
template <class Value>
Ref<Card> Least(const Cards& cards, Value value) {
    // The empty case must be caught first, since min_element would return the end iterator, which
    // can't be dereferenced.
    return cards.empty() ? Ref<Card>()
                         : *std::ranges::min_element(cards, {}, [&](const Ref<Card>& card) { return value(*card); });
}

/// Something to point at: rather a card that lies free.
Ref<Card> FirstClickable(const Cards& cards) {
    const auto found = std::ranges::find_if(cards, [](const Ref<Card>& card) { return card->IsClickable(); });
    if (found != cards.end())
        return *found;
    // With no free card the last one is returned, so a list with cards in it always gives a
    // result, though perhaps one that can't be clicked yet.
    return cards.empty() ? Ref<Card>() : cards.back();
}

}  // namespace

bool GameBoardManager::IsAnyMatchWith(const CardInfos& infos) const {
    return std::ranges::any_of(m_CardsOnBoard, [&](const Ref<Card>& card) { return card->CheckPossibleMatch(infos); });
}

bool GameBoardManager::IsAnyPossibleMatchOnBoard() const {
    const CardInfos* top = m_CardsStack->GetTopCard();
    return top && IsAnyMatchWith(*top);
}

// An absent bank slot and an empty one both count as no match.
bool GameBoardManager::IsAnyPossibleBankMatchOnBoard() const {
    return m_BankSlot && m_BankSlot->m_BankCard && IsAnyMatchWith(m_BankSlot->m_BankCard->m_CardInfos);
}

bool GameBoardManager::IsNoMorePossibleMoves() const {
    const CardInfos* top = m_CardsStack->GetTopCard();
    // All conditions must hold: the level is being played, the pile is empty, and neither the top
    // card nor the banked card matches the board. A special card on top counts as a move still
    // left, whatever lies on the board. An empty stack does not.
    return m_Playing && m_CardPile->m_CardQueue.empty() && (!top || top->m_Special == CardInfos::Special::None) &&
           !IsAnyPossibleMatchOnBoard() && !IsAnyPossibleBankMatchOnBoard();
}

void GameBoardManager::CheckNoMorePossibleMoves() {
    // Acts in the opposite case to its name: while a move is left, or the level isn't being
    // played, it restarts the timer and releases the AceNoMoreMove lock. FrameStep calls it after
    // a table change, once the cards are at rest.
    if (IsNoMorePossibleMoves())
        return;
    TimeManager::Instance()->RestartGame();
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::AceNoMoreMove);
}

void GameBoardManager::CheckRemoveLoseView() {
    // A card in the pile is a move left, so the end-of-game view has to go.
    if (const auto hud = Hud(); hud && m_Playing && !m_CardPile->m_CardQueue.empty())
        hud->ShowEndOfGame(false);
}

bool GameBoardManager::CheckAllPossibleMatch() {
    const CardInfos* top = m_CardsStack->GetTopCard();
    bool hasShaken = false;
    // Without a top card the loop runs over an empty list, so top is never dereferenced when null.
    // The |= doesn't stop at the first hit: each matching card gets to shake, not just one.
    for (const Ref<Card>& card : top ? m_CardsOnBoard : Cards())
        hasShaken |= card->ShakeIfSuccessMatch(*top);
    return hasShaken;
}

bool GameBoardManager::IsStormStriking() const {
    return std::ranges::any_of(m_CardsOnBoard, [](const Ref<Card>& card) {
        const Obstacle* obstacle = card->GetObstacle();
        // An obstacle counts as striking while it is hiding and is of the kind removed by a card
        // moving to the stack; other hiding obstacles don't hold back the pile.
        return obstacle && obstacle->m_Hide && obstacle->GetRemoveType() == Obstacle::REMOVE_TYPE::CardMoveToStack;
    });
}

bool GameBoardManager::CanFeedNewPileCard() const {
    // A new pile card has to wait for cards on their way to the bank or the stack, for cards still
    // to be turned and for a strike in progress.
    return m_BankSlot->m_CardsMovingToBank.empty() && m_CardsStack->m_CardMovingToStack.empty() &&
           m_CardsToTurn.empty() && !IsStormStriking();
}

// Compares types alone, so it can be asked about a card that isn't on the board.
// CheckCardWithBankedCard does the same against the bank.
bool GameBoardManager::CheckCard(CardInfos::Type i_Type) const {
    const CardInfos* top = m_CardsStack->GetTopCard();
    return top && CardInfos::IsAboveOrUnderCard(top->m_Type, i_Type);
}

bool GameBoardManager::CheckCardWithBankedCard(CardInfos::Type i_Type) const {
    return m_BankSlot && m_BankSlot->m_BankCard &&
           CardInfos::IsAboveOrUnderCard(m_BankSlot->m_BankCard->m_CardInfos.m_Type, i_Type);
}

// Lists each type once, in the order first met: A, B, A, C gives A, B, C.
std::vector<CardInfos::Type> GameBoardManager::GetDifferentCardOnBoard() const {
    std::vector<CardInfos::Type> ranks;
    for (const Ref<Card>& card : m_CardsOnBoard)
        if (std::ranges::find(ranks, card->m_CardInfos.m_Type) == ranks.end())
            ranks.push_back(card->m_CardInfos.m_Type);
    return ranks;
}

Ref<Card> GameBoardManager::GetNextPossibleMatchOnBoard() const {
    const CardInfos* top = m_CardsStack->GetTopCard();
    if (!top)
        return {};
    // Picks the match nearest the vertical middle line, on either side: with matches at x = -3, 1
    // and 2 it is the one at 1.
    return Least(Select(m_CardsOnBoard, [&](const Card& card) { return card.CheckPossibleMatch(*top); }),
                 [](const Card& card) { return std::abs(card.Object().WorldPosition().x); });
}

Ref<Card> GameBoardManager::GetClickableOnBoard() const {
    // The top card is not compared with anything here; it only has to exist.
    if (!m_CardsStack->GetTopCard())
        return {};
    // Measures the distance from the world's origin in all three axes, so depth counts too.
    return Least(Select(m_CardsOnBoard, [](const Card& card) { return card.IsClickable(); }),
                 [](const Card& card) { return glm::length(card.Object().WorldPosition()); });
}

Ref<Card> GameBoardManager::GetBonusCard() const {
    return FirstClickable(GetSilverCards());
}

Ref<Card> GameBoardManager::GetTimedCard() const {
    return FirstClickable(Select(m_CardsOnBoard, [](const Card& card) { return card.IsTimedMarker(); }));
}

Ref<Card> GameBoardManager::GetActiveObstacleOnBoard(ObstacleKind i_Type) const {
    // None stands for an obstacle of whatever kind. It can't be passed on to GetCardsOfType, which
    // would return the cards without an obstacle.
    if (i_Type != ObstacleKind::None)
        return FirstClickable(GetCardsOfType(i_Type));
    return FirstClickable(
        Select(m_CardsOnBoard, [](const Card& card) { return card.m_CardInfos.m_Obstacle != ObstacleKind::None; }));
}

std::vector<Ref<SceneObject>> GameBoardManager::GetActiveGoldCardOnBoard() const {
    std::vector<Ref<SceneObject>> objects;
    for (const Ref<Card>& card : GetGoldenCards())
        objects.emplace_back(&card->Object());
    return objects;
}

Cards GameBoardManager::GetGoldenCards() const {
    return Select(m_CardsOnBoard, [](const Card& card) { return card.m_CardInfos.m_IsGoldCard; });
}

Cards GameBoardManager::GetSilverCards() const {
    return Select(m_CardsOnBoard, [](const Card& card) { return card.IsSilverCard(); });
}

Cards GameBoardManager::GetCardsOfType(ObstacleKind i_Type) const {
    return Select(m_CardsOnBoard, [&](const Card& card) { return card.m_CardInfos.m_Obstacle == i_Type; });
}

}  // namespace voyage
