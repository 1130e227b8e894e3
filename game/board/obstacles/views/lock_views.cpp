/*
 * Keeps the pictures of a locked obstacle in step with the suits that still hold it closed. The
 * corner view compares each new lock state with the one it last showed and animates only what has
 * opened in between. The flap view stores its state first and draws it later, when a clip calls
 * `Refresh`. The red and black view keeps no lock state and just switches its halves on or drops
 * them.
 */
#include "game/board/obstacles/views/lock_views.h"

#include <bit>

#include "engine/animation/animator.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/board/effects/fx_falling_piece.h"

namespace voyage {
namespace {

// A suit is a set with one bit, whose position is the index: 0b0100 has two trailing zeros and
// takes sprite 2. An empty set would give the full bit width instead, so the callers test for it
// first.
const Sprite& SpriteOf(SuitSet suit, const std::vector<Sprite>& bySuit) {
    return bySuit.at(std::countr_zero(suit));
}

void Drop(SpriteRenderer& half) {
    half.SetEnabled(false);
    FXFallingPiece::Drop("FX_ColorDrop", half.Object(), half.GetSprite());
}

}  // namespace

void ObstacleSuitVisualController::InitSuit(const LockRule::Locks& i_Closed) {
    m_Shown = i_Closed;
    for (std::size_t corner = 0; corner < m_Shown.size(); ++corner) {
        m_CornerAnimator.at(corner)->Object().SetActive(m_Shown[corner] != 0);
        if (m_Shown[corner])
            m_CornerRenderers.at(corner)->SetSprite(SpriteOf(m_Shown[corner], m_ClosedSprites));
    }
}

void ObstacleSuitVisualController::Open(const LockRule::Locks& i_Closed) {
    // Compares with the old state, so `m_Shown` may be replaced only after the loop. A corner that
    // is closed in both states, or was open already, is left alone.
    for (std::size_t corner = 0; corner < m_Shown.size(); ++corner)
        if (m_Shown[corner] && !i_Closed[corner]) {
            m_CornerRenderers.at(corner)->SetSprite(SpriteOf(m_Shown[corner], m_OpenSprites));
            m_CornerAnimator.at(corner)->SetTrigger("OUT");
        }
    m_Shown = i_Closed;
}

void ObstacleSuitVisualController::Describe(Members& members) {
    members.Field("m_CornerAnimator", m_CornerAnimator);
    members.Field("m_CornerRenderers", m_CornerRenderers);
    members.Field("m_ClosedSprites", m_ClosedSprites);
    members.Field("m_OpenSprites", m_OpenSprites);
}

void ObstacleChangingSuitVisualController::Refresh() {
    for (const auto half : {ChangingLockRule::TOP, ChangingLockRule::BOTTOM}) {
        // An empty entry means open: the tick appears, and an empty sprite takes the suit away.
        m_Ticks.at(half)->SetActive(!m_Closed[half]);
        m_SuitRenderers.at(half)->SetSprite(m_Closed[half] ? SpriteOf(m_Closed[half], m_SymbolSprites) : Sprite());
    }
}

void ObstacleChangingSuitVisualController::FlipCard() {
    AudioManager::Instance()->Play(AudioID_Global::ob_cal_page);
    Object().Get<Animator>()->SetTrigger("Flip");
}

void ObstacleChangingSuitVisualController::Describe(Members& members) {
    members.Field("m_SymbolSprites", m_SymbolSprites);
    members.Field("m_SuitRenderers", m_SuitRenderers);
    members.Field("m_Ticks", m_Ticks);
    members.ClipMethod("Refresh", &ObstacleChangingSuitVisualController::Refresh);
}

void ObstacleColorVisualController::Close() {
    m_Red->SetEnabled(true);
    m_Black->SetEnabled(true);
}

void ObstacleColorVisualController::RemoveRed() {
    Drop(*m_Red);
}
void ObstacleColorVisualController::RemoveBlack() {
    Drop(*m_Black);
}

void ObstacleColorVisualController::Describe(Members& members) {
    members.Field("m_Red", m_Red);
    members.Field("m_Black", m_Black);
}

}  // namespace voyage
