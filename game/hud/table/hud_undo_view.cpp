/*
 * Shows, hides and prices the undo button. UndoBtnChange only notes what is wanted, and FrameStep
 * has CheckUndo apply it once the cards lie still. A new price on a button that is already there
 * is the exception: its animation starts at once. A click takes one move back and then blocks the
 * button for a moment.
 */
#include "game/hud/table/hud_undo_view.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/widgets/event_button.h"
#include "game/hud/table/price_text.h"

namespace voyage {
namespace {

constexpr float BETWEEN_UNDOS = 0.75f;  // seconds

bool CanUndo() {
    return !TouchManager::Instance()->Locked() && GameBoardManager::Instance()->NoMoreCardMovement();
}

}  // namespace

void HudUndoView::Describe(Members& members) {
    members.Field("m_UndoBtn", m_UndoBtn);
    members.Field("m_UndoPrice", m_UndoPrice);
    members.Field("m_UndoAnimator", m_UndoAnimator);
    members.State("m_UndoIN", m_UndoIN);
    members.State("m_UndoChangePrice", m_UndoChangePrice);
    members.Method("OnClickUndo", &HudUndoView::OnClickUndo);
    members.ClipMethod("StartAnim", &HudUndoView::StartAnim);
}

void HudUndoView::UndoBtnChange(bool i_ShowUndo, int i_UndoPrice) {
    m_CheckShowUndo = true;
    m_ShowUndo = i_ShowUndo;
    m_UndoChangePrice = i_UndoPrice;
    // Remembering the price here keeps the same one from starting the animation twice. The text
    // itself changes later, in StartAnim or CheckUndo.
    if (m_UndoIN && i_UndoPrice != m_LastUndoCost) {
        m_UndoAnimator->SetTrigger("Price");
        m_LastUndoCost = i_UndoPrice;
    }
}

void HudUndoView::FrameStep() {
    // Outside of play there is no waiting for the cards, so a change still gets through after the
    // level's end.
    if (m_CheckShowUndo && (CanUndo() || !GameBoardManager::Instance()->IsPlaying()))
        CheckUndo();
}

void HudUndoView::CheckUndo() {
    // The price is written directly below, so a trigger that has not fired yet is dropped;
    // otherwise it would play afterwards for a price already shown.
    m_UndoAnimator->ResetTrigger("Price");
    m_CheckShowUndo = false;
    if (m_ShowUndo) {
        if (!m_UndoIN)
            m_UndoAnimator->SetTrigger("IN");
        m_LastUndoCost = m_UndoChangePrice;
        RefreshPrice();
    } else if (m_UndoIN)
        m_UndoAnimator->SetTrigger("OUT");
    // Set last, because the tests above compare the wish with what was there before; that way IN
    // and OUT are sent only when the button really comes or goes.
    m_UndoIN = m_ShowUndo;
}

void HudUndoView::StartAnim() {
    m_LastUndoCost = m_UndoChangePrice;
    RefreshPrice();
}

void HudUndoView::RefreshPrice() {
    m_UndoPrice->SetText(PriceText(m_UndoChangePrice));
}

Ref<SceneObject> HudUndoView::GetUndoBtn() const {
    return &m_UndoBtn->Object();
}

void HudUndoView::OnClickUndo() {
    if (!CanUndo() || GameBoardManager::Instance()->IsGameOver())
        return;
    CharactersManager::Instance()->RemoveAceNoMoreMoves();
    // Blocked before the undo starts, so that a quick second click does not take back another
    // move. EnableButtonLater releases it after BETWEEN_UNDOS.
    m_UndoBtn->SetDisabled(true);
    StartRoutine(EnableButtonLater());
    UndoManager::Instance()->Undo(false);
}

Routine HudUndoView::EnableButtonLater() {
    co_await Seconds(BETWEEN_UNDOS);
    m_UndoBtn->SetDisabled(false);
}

}  // namespace voyage
