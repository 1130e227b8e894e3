/*
 * In each late step takes over the parent's sprite, blurred, and its tint, but keeps its own
 * opacity; without a sprite renderer on the parent nothing changes.
 */
#include "engine/draw/world/blurred_copy.h"

#include "engine/draw/picture.h"
#include "engine/scene/scene_object.h"

namespace voyage {
void BlurredCopy::Describe(Members& members) {
    SpriteRenderer::Describe(members);
    members.Field("blur", m_Blur);
}

void BlurredCopy::LateStep() {
    const SpriteRenderer* original = Object().Parent() ? Object().Parent()->Get<SpriteRenderer>() : nullptr;
    if (!original)
        return;
    // m_Sharp remembers what was blurred last, so Blurred is called only for another sprite.
    if (original->GetSprite() != m_Sharp) {
        m_Sharp = original->GetSprite();
        SetSprite(Blurred(m_Sharp, m_Blur));
    }
    const Color tint = original->GetColor();
    SetColor({tint.r, tint.g, tint.b, GetColor().a});
}

}  // namespace voyage
