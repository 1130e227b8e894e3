#include "game/board/effects/fx_score.h"

#include "engine/draw/world/text_renderer.h"
#include "engine/scene/scene_object.h"

namespace voyage {

void FXScore::SetValue(int i_Value, const Vector3& i_Position) {
    Object().SetWorldPosition({i_Position.x, i_Position.y, 0});  // so that the latest lies on top
    m_Score->SetText((i_Value < 0 ? "" : "+") + std::to_string(i_Value));
}

void FXScore::Describe(Members& members) {
    members.Field("m_Score", m_Score);
}

}  // namespace voyage
