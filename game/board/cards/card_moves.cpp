/*
 * Moves cards between board, stack, pile and bank slot, and out of the game. A move sets the
 * state, calls TakeOff, fills m_Flight and enters the card with the place that awaits it; the
 * matching Step method advances the flight and settles the arrival. Cards that reach the stack
 * give their object back to the pool, while those that go to pile or bank slot live on there. If
 * m_DropAfterMove is set, a card bound for the stack falls off the screen instead of arriving.
 */
#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/board/cards/card.h"
#include "game/board/cards/card_pictures.h"
#include "game/board/cards/card_print.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"

namespace voyage {
namespace {

constexpr int LAYER_IN_FLIGHT = 100;
constexpr float LEAST_DROP = 5, BELOW_ALL_SCREENS = -4.5f;
constexpr float SPREAD_OF_DROPS = 2, SPREAD_OF_FALLS = 4;  // to each side

}  // namespace

void Card::TakeOff() {
    LeaveTable();
    SetLayer(LAYER_IN_FLIGHT);
    m_Pictures->SetLifted(true);
}

// The card is placed in the ending step too, so callers that get false act on a card already
// moved.
bool Card::AdvanceFlight() {
    const bool goesOn = m_Flight.Advance(Time::Delta());
    Object().SetWorldPosition(m_Flight.Position());
    Object().SetTurn({0, 0, m_Flight.Turn()});
    // StandOn gets the turn of the nearer end, which changes once, half way, and not with every
    // degree of a spin.
    CardPrint::StandOn(Object(), m_Flight.NearerTurn());
    return goesOn;
}

void Card::EndFlight() {
    m_Pictures->SetLifted(false);
    GameBoardManager::Instance()->TableChanged();
}

// From the board to the stack, and back when the play is undone.

void Card::MoveToTarget(const Vector3& i_ToPos, float i_ToRotZ, BOARD_MOVE_TYPE i_BoardMoveType) {
    const auto board = GameBoardManager::Instance();
    m_BoardMoveType = i_BoardMoveType;
    SetState(CARD_STATE::MoveToTarget, true);
    // Comes after the change of state, so that an EndFlight run on leaving the old state cannot
    // lower the card again.
    TakeOff();
    m_Flight = CardFlight::Arc(Object().WorldPosition(), i_ToPos, board->m_CardMoveTime);
    m_Flight.Spin(Object().Turn().z, i_ToRotZ);
    if (i_BoardMoveType == BOARD_MOVE_TYPE::MoveToStack)
        board->m_CardsStack->CardMoveToStack(*this);
    else
        board->AddDropCard(*this);
}

void Card::StepMoveToTarget() {
    if (AdvanceFlight())
        return;
    if (m_DropAfterMove)
        return DropToDestroy();
    const auto board = GameBoardManager::Instance();
    if (m_BoardMoveType == BOARD_MOVE_TYPE::MoveToStack) {
        board->m_CardsStack->CardArrivedToStack(*this);
    } else {
        // Here an undone play ends: the undo manager hears of the arrival, and the object that
        // flew goes to the pool.
        board->RemoveDropCard(*this);
        UndoManager::Instance()->CardArrivedToVoyage();
    }
    ReturnToPool();
}

void Card::UndoFinished() {
    SetState(CARD_STATE::Idle);
    ShowFront();
    GameBoardManager::Instance()->TableChanged();
}

// Between pile, stack and bank slot.

void Card::MoveToStack(STACK_MOVE_TYPE i_StackMoveType) {
    const auto board = GameBoardManager::Instance();
    const auto stack = board->m_CardsStack;
    m_StackMoveType = i_StackMoveType;
    SetState(CARD_STATE::MoveToStack, true);
    TakeOff();
    const auto fly = [&](const Component& target, float seconds, float toTurn, const char* clip) {
        m_Flight = CardFlight::Straight(Object().WorldPosition(), target.Object().WorldPosition(), seconds);
        m_Flight.TurnTo(Object().Turn().z, toTurn);
        m_CardAnimator->SetTrigger(clip);
    };
    switch (i_StackMoveType) {
        case STACK_MOVE_TYPE::PileToStack:
            // NextTurn is asked before CardMoveToStack enters the card, so the entry cannot change
            // the answer.
            fly(*stack, board->m_PileCardMoveTime, stack->NextTurn(), "Turn");
            m_TurnBack = false;
            stack->CardMoveToStack(*this);
            break;
        case STACK_MOVE_TYPE::BankToStack:
            fly(*stack, board->m_BankCardMoveTime, stack->NextTurn(), "BankBack");
            stack->CardMoveToStack(*this);
            break;
        case STACK_MOVE_TYPE::StackToPile:
            fly(*board->m_CardPile, board->m_PileCardMoveTime, 0, "Turn");
            // Both directions use the clip "Turn"; this flag tells them apart.
            m_TurnBack = true;
            // Back in the pile it counts as a house card again, wherever it came from.
            m_IsHouseCard = true;
            board->m_CardPile->AddMovingCard(*this);
            break;
        case STACK_MOVE_TYPE::StackToBank:
            fly(*board->m_BankSlot, board->m_BankCardMoveTime, 0, "BankIN");
            board->m_BankSlot->AddMovingCard(*this);
            break;
    }
    // One lock for each move, given back in ExitMoveToStack.
    TouchManager::Instance()->Lock(TouchManager::LockLocation::CardMoveToStack);
}

void Card::StepMoveToStack() {
    if (AdvanceFlight())
        return;
    const auto board = GameBoardManager::Instance();
    switch (m_StackMoveType) {
        case STACK_MOVE_TYPE::StackToPile:
            // The object stays in use as a card of the pile, so it turns idle and does not go to
            // the pool.
            board->m_CardPile->ReturnPileCard(*this);
            return SetState(CARD_STATE::Idle);
        case STACK_MOVE_TYPE::StackToBank:
            board->m_BankSlot->CardArrivedToBank(*this);
            return SetState(CARD_STATE::Idle);
        case STACK_MOVE_TYPE::PileToStack:
        case STACK_MOVE_TYPE::BankToStack:
            if (m_DropAfterMove)
                return DropToDestroy();
            board->m_CardsStack->CardArrivedToStack(*this);
            ReturnToPool();
    }
}

// The unlocking belongs to leaving the state and not to arriving, so it covers a card that turns
// into a drop as well.
void Card::ExitMoveToStack() {
    EndFlight();
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::CardMoveToStack);
}

// Out of the game.

void Card::DropToDestroy() {
    m_CardInfos.m_LockFaceUp = true;
    SetState(CARD_STATE::DropToDestroy, true);
    Drop(SPREAD_OF_DROPS);
    // Must follow Drop, which replaces the whole m_Flight. The card turns once backwards and ends
    // at the angle it had: from 30 to -330.
    m_Flight.m_RotationInitial = Object().Turn().z;
    m_Flight.m_ToRotate = -360;
}

// Falls with twice the spread of a drop and spins forwards.
void Card::EnterFall() {
    Drop(SPREAD_OF_FALLS);
    m_Flight.Spin(Object().Turn().z, 0);
}

void Card::Drop(float spread) {
    const auto board = GameBoardManager::Instance();
    // Cleared so that the object does not drop again after its next flight.
    m_DropAfterMove = false;
    TakeOff();
    const Vector3 from = Object().WorldPosition();
    // Falls at least 5 units and ends no higher than -4.5: from 2 it goes to -4.5, as -3 would be
    // too high, and from 0 to -5.
    const Vector3 to{from.x + Random::Looks().Float(-spread, spread), std::min(from.y - LEAST_DROP, BELOW_ALL_SCREENS),
                     from.z};
    m_Flight = CardFlight::Arc(from, to, board->m_CardMoveTime);
    board->AddDropCard(*this);
}

void Card::StepDrop() {
    if (AdvanceFlight())
        return;
    GameBoardManager::Instance()->RemoveDropCard(*this);
    // Set before the return to the pool, so a card that stays in use goes on from Base.
    SetState(CARD_STATE::Base);
    ReturnToPool();  // unless it is one of the two that show the stack
}

// Into the pile and onto the stack.

void Card::SetPileCard() {
    LeaveTable();
    m_VisualState = VISUAL_STATE::FaceDown;
    m_IsHouseCard = true;
    // Records made by GetCopy are bound to no object, so the pile card binds its own.
    m_CardInfos.m_Card = this;
}

void Card::InitializePileCard(PILECARD_FEEDING_STATE i_FeedingState) {
    SetState(CARD_STATE::InitializePile);
    m_IsExtra = i_FeedingState == PILECARD_FEEDING_STATE::Rezu;
    Show(m_IsExtra || i_FeedingState == PILECARD_FEEDING_STATE::Direct);
    // Only Init and InGame_Bonus start a clip here.
    if (i_FeedingState == PILECARD_FEEDING_STATE::Init)
        m_CardAnimator->SetTrigger("INpile");
    if (i_FeedingState == PILECARD_FEEDING_STATE::InGame_Bonus) {
        m_CardAnimator->SetTrigger("INCombo");
        AddJokerTrail();
    }
}

void Card::InGameFeedAnimationEnd() {
    const auto board = GameBoardManager::Instance();
    --board->m_ExtraCardMovingToPile;
    // The card that flew only stood for the fed one. The pile adds its own in the Direct state,
    // for which InitializePileCard starts no clip.
    board->m_CardPile->AddPileCard(1, PILECARD_FEEDING_STATE::Direct);
    ReturnToPool();
}

void Card::SetStackCard(int i_Layer) {
    Show(false);
    SetLayer(i_Layer);
    LeaveTable();
    SetFaceUp();
}

// There is no flight: the clip brings the card in, and AnimationBoughtINEnd does what a Step
// method does elsewhere. The stack expects the card from now on, and touches stay locked until the
// clip ends.
void Card::SetBoughtCard() {
    Show(false);
    SetLayer(LAYER_IN_FLIGHT);
    LeaveTable();
    SetFaceUp();
    RefreshCardVisual(m_CardInfos);
    GameBoardManager::Instance()->m_CardsStack->CardMoveToStack(*this);
    m_CardAnimator->SetTrigger("BoughtIN");
    TouchManager::Instance()->Lock(TouchManager::LockLocation::CardBought);
}

void Card::AnimationBoughtINEnd() {
    const auto stack = GameBoardManager::Instance()->m_CardsStack;
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::CardBought);
    if (m_DropAfterMove) {
        // SetBoughtCard entered the card with the stack, which would otherwise go on waiting for
        // it.
        stack->RemoveMovingCard(*this);
        return DropToDestroy();
    }
    stack->CardArrivedToStack(*this);
    ReturnToPool();
}

}  // namespace voyage
