/*
 * Takes cards off the board when a special card on the stack clears them or a thunderbolt strikes
 * them. Clear decides by the kind of clear and by an active obstacle whether the card goes, then
 * scores it, removes it and shows an effect in its place. A thunderbolt runs in stages: Blast
 * scores and locks touch, ShowCardsUnderDefuse removes the card and the thunderbolt, and PoolCard
 * unlocks touch and gives the card back.
 */
#include "engine/draw/world/world_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/cards/card_pictures.h"
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/effects/card_clearing.h"
#include "game/board/effects/card_markers.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/piles/card_stack.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {

// What the special card on the stack clears, one card after the other.

bool Card::IsColorClearable(CardInfos::Special i_ClearType) const {
    return Plain().HasColour(CardSets::ClearedBy(i_ClearType));
}

void Card::Clear(CardInfos::Special i_ClearType) {
    const auto score = ScoreManager::Instance();
    // Read before anything is scored or struck, as the calls below may change the obstacle.
    const bool hasObstacle = m_Obstacle && m_Obstacle->m_IsActive;
    EndClearing();  // the flash must not stay on a card whose obstacle keeps it on the board
    // A fly-by takes the card whatever its colour and obstacle. For other clears an active
    // obstacle answers alone and nothing below runs; a card without one goes only if its colour
    // fits, and otherwise stays untouched.
    if (i_ClearType == CardInfos::Special::FlyBy) {
        QuestManager::Instance()->ClearCard(m_CardInfos.m_Obstacle);
        OnCardPlayed(hasObstacle ? score->m_ObstacleScoreValue : score->m_CardScoreValue);
        if (hasObstacle)
            m_Obstacle->OnFlyBy();
    } else if (hasObstacle)
        return m_Obstacle->ColorClear(i_ClearType);
    else if (IsColorClearable(i_ClearType))
        OnCardPlayed(score->m_CardScoreValue);
    else
        return;
    CheckBonusOnClear();
    RemoveFromBoard();
    ClearFlyby();
}

void Card::ClearFlash() {
    ShowClearing("fxCardClear_FlybyFlash");
}
void Card::ClearFlyby() {
    ShowClearing("fxCardClear_Flyby");
    HideCardVisual();
}

void Card::ShowClearing(const std::string& kind) {
    // The flash and the fly-by share one field, so the earlier effect goes back to its pool before
    // the next is attached.
    EndClearing();
    m_FxCardClear = Attach(kind);
    if (m_FxCardClear)
        m_FxCardClear->Get<FlyBy>()->RegisterCard(*this);
}

void Card::EndClearing() {
    // The field is emptied in the same step, so it never keeps an effect that is back in its pool.
    PoolManager::Instance()->PoolObject(std::exchange(m_FxCardClear, nullptr).Get());
}

void Card::ClearAfterFlyBy() {
    ReturnToPool();
}

void Card::HideCardVisual() {
    // Only the pictures go; the container stays active, so an effect hanging there can still be
    // seen. PoolOnStart switches the pictures on again for the next use.
    m_Pictures->Object().SetActive(false);
    if (m_Obstacle)
        m_Obstacle->UnLoad();
    ShowObstacle(false);
    if (m_TimedMarker)
        m_TimedMarker->Object().SetActive(false);
    RemoveForetellingMarker();
}

void Card::ClearObstacle() {
    ShowFXClearObstacle();
    OnCardPlayed(ScoreManager::Instance()->m_ObstacleScoreValue);
    CheckBonusOnClear();
    RemoveFromBoard();
    DropToDestroy();
}

// A thunderbolt on the stack strikes whatever is tapped.

void Card::Blast() {
    // The lock taken here is released in PoolCard, so no other tap comes between while the card is
    // being struck.
    const auto score = ScoreManager::Instance();
    ChallengeModeManager::Instance()->OnUserAction();
    TouchManager::Instance()->Lock(TouchManager::LockLocation::CardMoveToStack);
    const bool hasObstacle = m_Obstacle && m_Obstacle->m_IsActive;
    OnCardPlayed(hasObstacle ? score->m_ObstacleScoreValue : score->m_CardScoreValue);
    if (hasObstacle)
        m_Obstacle->OnBlasted();
    m_DefuseFx = Attach("fxDefuse");
    if (m_DefuseFx)
        m_DefuseFx->Get<Defuse>()->RegisterCard(*this);
    AudioManager::Instance()->Play(AudioID_Global::pu_thunderbolt_lighting);
    GameBoardManager::Instance()->m_CardsStack->UseStackCard();
}

void Card::ShowCardsUnderDefuse() {
    const auto board = GameBoardManager::Instance();
    CheckBonusOnClear();
    RemoveFromBoard();
    board->m_CardsStack->RemoveTopCard();
    // The struck card and the thunderbolt are both gone by now, and with the undos cleared no
    // earlier move can be taken back either.
    UndoManager::Instance()->ClearAllUndos();
    board->TableChanged();
}

void Card::PoolCard() {
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::CardMoveToStack);
    ReturnToPool();
}

}  // namespace voyage
