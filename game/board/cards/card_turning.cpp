/*
 * Deals cards and turns them over, in steps that are tied together by the card's state. Deal sends
 * the pictures flying from a starting point, StepDeal moves them on, and InitEnd either hands the
 * card to the board to be turned or lets it rest face down. TurnCard starts the turn,
 * CardTurnCallback changes the side in the middle of it, and CardTurnEndCallback reports the end
 * to the board. In between, m_TurnBack remembers which way the card is going.
 */
#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"

namespace voyage {
namespace {

constexpr float LONGEST_TURN = 0.25f;
constexpr float DEAL_TIME = 0.25f;
constexpr Vector3 SISTERS_HAND{3.6f, -0.4f, 0};

}  // namespace

void Card::InitializeBoardCard() {
    Deal("INboard", GameBoardManager::Instance()->m_CardPile->Object().WorldPosition());
}
void Card::InitializeChallengeSisterNewCard() {
    Deal("INChallengeSister", SISTERS_HAND);
}

/// The card's place is its own at once; only its pictures come flying.
void Card::Deal(const char* clip, const Vector3& from) {
    Show(false);
    m_VisualState = VISUAL_STATE::FaceDown;
    RefreshCardVisual(m_CardInfos);
    m_Flight = CardFlight::Arc(from, Object().WorldPosition(), DEAL_TIME);
    // Puts the pictures at the start of the flight at once, so they don't appear at the card's
    // place before the first step.
    m_AnimationContainer->SetWorldPosition(m_Flight.Position());
    SetState(CARD_STATE::InitializeBoard);
    m_CardAnimator->SetTrigger(clip);
}

void Card::StepDeal() {
    m_Flight.Advance(Time::Delta());
    m_AnimationContainer->SetWorldPosition(m_Flight.Position());
}

void Card::EndDeal() {
    // Zero relative to the card, so the pictures lie exactly on it wherever the flight has
    // stopped.
    m_AnimationContainer->SetPosition({0, 0, 0});
}

void Card::InitEnd() {
    // A card that is to be turned keeps its state here, and TurnCard sets the next one.
    if (CheckTurn())
        return GameBoardManager::Instance()->AddCardToTurn(*this);
    SetState(CARD_STATE::Idle);
    m_VisualState = VISUAL_STATE::FaceDown;
    RefreshCardVisual(m_CardInfos);
}

void Card::PlayCardSound() {
    AudioManager::Instance()->Play(AudioID_Global::ca_deal, &Object());
}

// A locked card turns up even while others cover it. Cards in the columns of a challenge level
// depend on this, as AddCard sets m_LockFaceUp for them.
bool Card::CheckTurn() const {
    return m_VisualState == VISUAL_STATE::FaceDown && (m_Clickable || m_CardInfos.m_LockFaceUp);
}

void Card::TurnCard(bool i_TurnBack) {
    // Relies on the order of CARD_STATE: MoveToTarget and the values after it count as flying. A
    // new state has to be put on the right side of it.
    const bool isFlying = m_Card_SM.NextState() >= static_cast<int>(CARD_STATE::MoveToTarget);
    if (OilActive() || IsTurning() || isFlying || GameBoardManager::Instance()->IsGameOver())
        return;
    SetState(CARD_STATE::Turn);
    // A shake that is still waiting would otherwise start during the turn or after it.
    m_CardAnimator->ResetTrigger("Shake");
    m_CardAnimator->SetTrigger("Turn");
    CallLater("CardTurnEndCallbackDelayed", LONGEST_TURN);
    m_TurnBack = i_TurnBack;
}

/// The card stands on its edge.
void Card::CardTurnCallback() {
    TurnMarks(!m_TurnBack);
    if (m_TurnBack) {
        m_VisualState = VISUAL_STATE::FaceDown;
        HideObstacle(true);
    } else {
        SetFaceUp();
        InitObstacle();
        HideObstacle(false);
        m_CheckObstacle = true;
        // Once such an obstacle has come to light, earlier moves can't be taken back.
        if (m_Obstacle && !m_Obstacle->TurnsItsCard())
            UndoManager::Instance()->ClearAllUndos();
        // Rank and suit are settled when the card is first seen. Because m_HasBeenSeen is set
        // afterwards, a card that is turned back and up again keeps them.
        if (!m_HasBeenSeen && RequireSymbolAndtype())
            m_CardInfos.InitSymbolANDType(true, false, false, false);
        m_HasBeenSeen = true;
    }
    m_TurnBack = false;
    RefreshCardVisual(m_CardInfos);
    if (IsTurning())  // and hasn't been sent elsewhere by what has come to light
        SetState(CARD_STATE::Idle);
}

/// Called at the end of the movement and, if another one cut it short, after its time.
void Card::CardTurnEndCallback() {
    GameBoardManager::Instance()->RemoveTurnCard(*this);
}

// False for cards in the bank or on the stack, and for those whose obstacle isn't playable.
// CardTurnCallback then leaves their rank and suit alone.
bool Card::RequireSymbolAndtype() const {
    const auto board = GameBoardManager::Instance();
    return !board->m_BankSlot->IsInBank(*this) && !board->m_CardsStack->IsInStack(*this) &&
           (!m_Obstacle || HasPlayableObstacle());
}

void Card::InitializeChallengeSisterNewCardDone() {
    GameBoardManager::Instance()->AddCardToTurn(*this);
    UndoManager::Instance()->ClearAllUndos();
    // AddNewCard keeps this lock when it has dealt a card, so touch has to be given back here.
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::SisterAction);
}

void Card::OnChallengeSisterAnimOver() {
    const auto board = GameBoardManager::Instance();
    board->TableChanged();
    board->m_CheckForetelling = true;
    UndoManager::Instance()->ClearAllUndos();
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::SisterAction);
}

}  // namespace voyage
