/*
 * Keeps the marks and obstacles on the laid-out cards in step with play: foretelling marks, timed
 * markers, wind and the changes that an undo takes back. FrameStep drives PlaceTimedMarkers,
 * CheckForetellingMarker and MoveWind, while the other methods answer single events or queries.
 * Foretelling marks are worked out afresh from the stack's top card each time. The wind spans many
 * frames: AddWindyCardToRemove queues a card and locks touch, and MoveWind empties the queue and
 * unlocks it.
 */
#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/rules/picking.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

void Mark(Card& card, bool isMarked) {
    if (isMarked)
        card.ActivateForetellingMarker(false);
    else
        card.RemoveForetellingMarker();
}

}  // namespace

void GameBoardManager::PlaceTimedMarkers() {
    // Markers that are due wait in m_TimeMarkerToAdd until the table is at rest.
    if (m_TimeMarkerToAdd <= 0 || !NoMoreCardMovement())
        return;
    AddTimedMarker(m_TimeMarkerToAdd, -1);
    // Cleared whatever AddTimedMarker managed to place, so markers without a free card are not
    // carried over to a later frame.
    m_TimeMarkerToAdd = 0;
    if (const auto hud = Hud())
        hud->ShowTimedMakerTrail();
}

void GameBoardManager::AddTimedMarker(int i_NumTimedMarker, int i_CardID) {
    const auto hud = Hud();
    if (!m_Playing || !hud)
        return;
    std::vector<Ref<Card>> free = m_CardsOnBoard;
    // Works on a copy, so the board list keeps all its cards. Left out are cards that can't take a
    // marker, the card with the given ID, cards about to be cleared and cards that a marker is
    // already flying to.
    std::erase_if(free, [&](const Ref<Card>& card) {
        return !card->IsTimedMarkerAvailable() || card->m_CardInfos.m_ID == i_CardID || IsInCardToClear(*card) ||
               hud->IsInTimedMarkerTransition(*card);
    });
    for (int i = 0; i < i_NumTimedMarker && !free.empty(); ++i) {
        hud->ActivateTimedMarker(*PickOne(free));
        ScoreManager::Instance()->AddBlueCard();
        UndoManager::Instance()->ClearAllUndos();  // the mark would stay without the run that has earned it
    }
}

// Sets and removes in one pass, so old marks need no clearing first: a card that matched the
// previous top card but not this one loses its mark here.
void GameBoardManager::MarkMatches(const CardInfos& infos) {
    for (const Ref<Card>& card : m_CardsOnBoard)
        Mark(*card, card->CheckPossibleMatch(infos));
}

void GameBoardManager::CheckForetellingMarker() {
    const CardInfos* top = m_CardsStack->GetTopCard();
    if (!top)
        return;
    const auto& pile = m_CardPile->m_CardQueue;
    const bool hasMatch = IsAnyMatchWith(*top);
    // Comes before the foretelling test, so the lesson can also appear in a level without
    // foretelling. An empty pile rules it out.
    if (!hasMatch && !pile.empty())
        ShowNoMatchTutorial();
    if (!m_Level.m_IsForetellingActivated)
        return;
    MarkMatches(*top);
    if (hasMatch)
        return RemovePileMarker();
    // Without a match on the board the mark goes to the pile. With cards A, B and C queued, A
    // being at the front, A is marked and B and C lose any mark they had.
    for (const Ref<Card>& card : pile)
        Mark(*card, card == pile.front());
}

void GameBoardManager::ShowNoMatchTutorial() {
    // Takes the result of ShowTutorial, so a lesson that could not be shown is tried again at the
    // next check, and one that was shown isn't repeated until BeginLevel resets m_Level.
    if (m_Level.m_NoMatchShow)
        return;
    using Trigger = TutorialManager::Trigger;
    const auto levels = LevelManager::Instance();
    const auto tutorials = TutorialManager::Instance();
    for (const auto& tutorial : tutorials->GetTutorialAtLevelWithTrigger(
             levels->SelectedWorld(), levels->SelectedLevel(), {Trigger::preview, Trigger::inpreview, Trigger::none}))
        if (tutorial.m_Id == TutorialId::NO_MATCH_LEVEL1)
            m_Level.m_NoMatchShow = tutorials->ShowTutorial(tutorial.m_Id, 0, {}, true, false);
}

void GameBoardManager::AddBoardMarker() {
    if (const CardInfos* top = m_CardsStack->GetTopCard(); top && m_Level.m_IsForetellingActivated)
        MarkMatches(*top);
}

void GameBoardManager::RemovePileMarker() {
    for (const Ref<Card>& card : m_CardPile->m_CardQueue)
        card->RemoveForetellingMarker();
    // Board cards that match the top card keep their mark. With an empty stack there is nothing to
    // compare with, and the board is left as it is.
    const CardInfos* top = m_CardsStack->GetTopCard();
    for (const Ref<Card>& card : m_CardsOnBoard)
        if (top && !card->CheckPossibleMatch(*top))
            card->RemoveForetellingMarker();
}

void GameBoardManager::AddWindyCardToRemove(Card& i_Card) {
    m_WindyCardToRemove.emplace_back(&i_Card);
    // MoveWind takes from the front, so sorting after each addition makes the wind pass over the
    // queued cards from left to right.
    SortFromLeft(m_WindyCardToRemove);
    m_RemoveWindyCard = true;
    TouchManager::Instance()->Lock(TouchManager::LockLocation::Windy);
}

void GameBoardManager::MoveWind() {
    if (!m_RemoveWindyCard)
        return;
    m_WindyCardToRemoveCounter -= Time::Delta();
    if (m_WindyCardToRemoveCounter > 0)
        return;
    // Reached one interval after the last card, so touch stays locked for that long. The counter
    // is not set again here, and the first card of the next wind therefore goes without a wait.
    if (m_WindyCardToRemove.empty()) {
        m_RemoveWindyCard = false;
        TouchManager::Instance()->Unlock(TouchManager::LockLocation::Windy);
        m_CardsStack->CheckClearCards();
        return;
    }
    m_WindyCardToRemoveCounter = m_TimeBetweenWindyCard;
    // Held by its own Ref, because the erase below removes the list's entry while the card is
    // still needed.
    const Ref<Card> card = m_WindyCardToRemove.front();
    m_WindyCardToRemove.erase(m_WindyCardToRemove.begin());
    if (AddRandomWindyObstacle()) {
        card->ShowObstacle(false);
        AudioManager::Instance()->Play(AudioID_Global::ob_wind_move);
    }
}

bool GameBoardManager::AddRandomWindyObstacle() {
    std::vector<Ref<Card>> cards = m_CardsOnBoard;
    std::erase_if(cards, [](const Ref<Card>& card) { return !card->CanAddWindyObstacle(); });
    if (!cards.empty())
        PickOne(cards)->AddWindyObstacle();
    return !cards.empty();
}

// The IDs have the form UndoWindyObstacles expects, so a list taken before a move can serve to
// restore the wind after it.
std::vector<int> GameBoardManager::GetAllWindyCardsID() const {
    std::vector<int> ids;
    for (const Ref<Card>& card : m_CardsOnBoard)
        if (card->HasWindyObstacleActive())
            ids.push_back(card->m_CardInfos.m_ID);
    return ids;
}

// Touches only cards whose state differs from the list. With 3 and 7 listed and 7 and 9 windy now,
// 9 loses its obstacle, 3 gains one and 7 is left alone. Listed IDs no longer on the board are
// ignored.
void GameBoardManager::UndoWindyObstacles(const std::vector<int>& i_AllWindyCards) {
    for (const Ref<Card>& card : m_CardsOnBoard) {
        const bool wasWindy = std::ranges::find(i_AllWindyCards, card->m_CardInfos.m_ID) != i_AllWindyCards.end();
        if (card->HasWindyObstacleActive() && !wasWindy)
            card->RemoveWindyObstacle();
        else if (!card->HasWindyObstacleActive() && wasWindy)
            card->AddWindyObstacle();
    }
}

void GameBoardManager::UndoObstacles(UndoManager::Action_Type i_UndoActionType) {
    // Loops over a copy, so the loop stays valid even if a card's handler changes m_CardsOnBoard.
    // The two removal methods below do the same.
    for (const Ref<Card>& card : std::vector(m_CardsOnBoard))
        card->undoObstacles(i_UndoActionType);
}

std::vector<Ref<Card>> GameBoardManager::GetAllPossibleCardsForStorm() const {
    std::vector<Ref<Card>> cards = m_CardsOnBoard;
    std::erase_if(cards, [](const Ref<Card>& card) { return !card->CanBecomeCloud(); });
    return cards;
}

void GameBoardManager::RemoveOneFlower() {
    // Every card on the board gets the call; what is removed is decided in the card.
    for (const Ref<Card>& card : std::vector(m_CardsOnBoard))
        card->RemoveFlower();
}

void GameBoardManager::RemoveAllPassports(ObstacleKey i_Stamp) {
    for (const Ref<Card>& card : std::vector(m_CardsOnBoard))
        card->RemovePassportObstacle(i_Stamp);
}

}  // namespace voyage
