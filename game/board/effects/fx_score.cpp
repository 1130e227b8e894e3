/*
 * Shows a signed amount at a place and can add later amounts to it. SetValue places the tag and
 * starts its time; TakeIn returns false when the tag is too old or too far away.
 */
#include "game/board/effects/fx_score.h"

#include <glm/geometric.hpp>

#include "engine/draw/world/text_renderer.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"

namespace voyage {
namespace {

constexpr double TIME_TO_RISE = 0.3;  // by its own height
constexpr float WIDTH = 0.9f;

}  // namespace

void FXScore::SetValue(int i_Value, const Vector3& i_Position) {
    Object().SetWorldPosition({i_Position.x, i_Position.y, 0});  // so that the latest lies on top
    m_ShownAt = Time::Now();
    Show(i_Value);
}

bool FXScore::TakeIn(int i_Value, const Vector3& i_Position) {
    if (Time::Now() - m_ShownAt > TIME_TO_RISE ||
        glm::distance(Vector2(i_Position), Vector2(Object().WorldPosition())) > WIDTH)
        return false;
    // The time is not renewed: after SetValue, an amount at 0.2 seconds is added, one at 0.4 is
    // refused.
    Show(m_Value + i_Value);
    return true;
}

void FXScore::Show(int value) {
    m_Value = value;
    // A negative number brings its own sign, and 0 shows as "+0".
    m_Score->SetText((value < 0 ? "" : "+") + std::to_string(value));
}

void FXScore::Describe(Members& members) {
    members.Field("m_Score", m_Score);
}

}  // namespace voyage
