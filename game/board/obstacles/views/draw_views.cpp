/*
 * Shows the calendar's page and the bomb's countdown. The calendar works in two steps:
 * `SetCurrentValue` only stores the face, and `Refresh` draws it, which an animation clip can call
 * by name. `SetTime` redraws the bomb at once.
 */
#include "game/board/obstacles/views/draw_views.h"

#include <algorithm>
#include <string>

#include "engine/animation/animator.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/draw/world/text_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card_sprite_manager.h"

namespace voyage {

void ObstacleCalendarVisualController::SetCurrentValue(CardInfos::Type i_Type, CardInfos::Symbol i_Symbol) {
    m_Type = i_Type;
    m_Symbol = i_Symbol;
}

void ObstacleCalendarVisualController::Refresh() {
    const auto pictures = CardSpriteManager::Instance();
    m_Type_SpriteRenderer->SetSprite(pictures->GetCardType(m_Symbol, m_Type));
    m_Symbol1_SpriteRenderer->SetSprite(pictures->GetSmallCardSymbol(m_Symbol));
}

// Changes no picture itself. The new face must be stored before `Refresh` runs, or the page comes
// back with the old one.
void ObstacleCalendarVisualController::FlipCalendar() {
    AudioManager::Instance()->Play(AudioID_Global::ob_cal_page);
    Object().Get<Animator>()->SetTrigger("Flip");
}

void ObstacleCalendarVisualController::Describe(Members& members) {
    members.Field("m_Type_SpriteRenderer", m_Type_SpriteRenderer);
    members.Field("m_Symbol1_SpriteRenderer", m_Symbol1_SpriteRenderer);
    members.ClipMethod("Refresh", &ObstacleCalendarVisualController::Refresh);
}

void ObstacleClockVisualController::SetTime(int i_DrawsLeft) {
    // Pads to two digits: 7 becomes "07", while 12 stays "12".
    m_TMP->SetText((i_DrawsLeft <= 9 ? "0" : "") + std::to_string(i_DrawsLeft));
    m_TMP->SetColor(i_DrawsLeft <= 1 ? m_AlarmColor : m_CalmColor);
    // With three sprites, 0 and 1 draws give the first, 2 the second, and 3 or more the last. The
    // list must not be empty, since the upper bound of the clamp may not fall below 1.
    m_Bomb->SetSprite(m_BombSprites.at(std::clamp<int>(i_DrawsLeft, 1, std::ssize(m_BombSprites)) - 1));
}

void ObstacleClockVisualController::Describe(Members& members) {
    members.Field("m_TMP", m_TMP);
    members.Field("m_Bomb", m_Bomb);
    members.Field("m_BombSprites", m_BombSprites);
    members.Field("m_CalmColor", m_CalmColor);
    members.Field("m_AlarmColor", m_AlarmColor);
}

}  // namespace voyage
