/*
 * Gives an object a flat box, whose corners are worked out from the object's matrix at each call,
 * and enters it in Overlaps for as long as it is enabled.
 */
#include "engine/world/overlap_box.h"

#include <glm/mat4x4.hpp>

#include "engine/scene/scene_object.h"
#include "engine/world/overlaps.h"

namespace voyage {

void OverlapBox::Describe(Members& members) {
    members.Field("boxOffset", m_Offset);
    members.Field("boxSize", m_Size);
    members.Field("boxLayer", m_Layer);
}

std::array<Vector2, 4> OverlapBox::Corners() const {
    const glm::mat4& world = Object().WorldMatrix();
    const Vector2 half = m_Size * 0.5f;
    // The offset and size are in the object's space; the 1 lets its position count too.
    const auto corner = [&](float x, float y) { return Vector2(world * glm::vec4(m_Offset + Vector2(x, y), 0, 1)); };
    return {corner(-half.x, -half.y), corner(half.x, -half.y), corner(half.x, half.y), corner(-half.x, half.y)};
}

void OverlapBox::Enabled() {
    Overlaps::Get().Add(*this);
}
void OverlapBox::Disabled() {
    Overlaps::Get().Remove(*this);
}

}  // namespace voyage
