/*
 * Flies an object in a straight line from where it stands to a card and activates the card's timed
 * marker on arrival. Init sets the course, FrameStep advances it and finally asks the HUD to
 * destroy the trail. Remove clears the target and pools the object; without a target FrameStep
 * does nothing.
 */
#include "game/board/effects/fx_combo_trail.h"

#include <algorithm>
#include <cmath>

#include <glm/common.hpp>
#include <glm/trigonometric.hpp>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/board/cards/card.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/hud/table/in_game_hud_window.h"

namespace voyage {

// In whole ways, not units: a flight takes a third of a second, near or far.
constexpr float WAYS_PER_SECOND = 3;

void FXComboTrail::Init(Card& i_Target) {
    m_Target = &i_Target;
    i_Target.SetTimedMarker(true);  // counts from now on, even if it is played before the marker is there
    m_InitialPosition = {Vector2(Object().Position()), 0};
    m_TargetPosition = i_Target.Object().Position();
    m_Lerp = 0;
    const Vector3 way = m_TargetPosition - m_InitialPosition;
    Object().SetTurn({0, 0, glm::degrees(std::atan2(way.y, way.x))});
}

void FXComboTrail::FrameStep() {
    const auto board = GameBoardManager::Instance();
    if (!m_Target || !board->IsPlaying())
        return;
    m_Lerp = std::min(m_Lerp + WAYS_PER_SECOND * Time::Delta(), 1.0f);
    Object().SetPosition(glm::mix(m_InitialPosition, m_TargetPosition, m_Lerp));
    if (m_Lerp < 1)
        return;
    // The card may have left the board during the flight; then only the trail is cleared away.
    if (board->IsCardOnBoard(*m_Target))
        m_Target->ActivateTimedMarker();
    if (const auto hud = board->Hud())
        hud->DestroyComboTrail(*m_Target);
}

void FXComboTrail::Remove() {
    m_Target = nullptr;
    PoolManager::Instance()->PoolObject(&Object());
}

}  // namespace voyage
