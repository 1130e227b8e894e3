/*
 * Hands a picture, a surface and the object's matrix to WorldView::Draw, which does the
 * projection. The surface is built once in Created from the described size, or comes from
 * SetSurface.
 */
#include "engine/draw/world/mesh_renderer.h"

#include <cmath>

#include "engine/draw/world/world_view.h"
#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"

namespace voyage {

void MeshRenderer::SetSprite(const Sprite& sprite) {
    Changes::Set(m_Sprite, sprite);
}

void MeshRenderer::SetSurface(Surface surface) {
    m_Surface = std::move(surface);
    Changes::Mark();
}

void MeshRenderer::Describe(Members& members) {
    WorldRenderer::Describe(members);
    members.Field("sprite", m_Sprite);
    members.Field("surfaceSize", m_Size);
    members.Field("repeats", m_Repeats);
    members.Field("pieces", m_Pieces);
}

void MeshRenderer::Created() {
    // Whole repeats get whole pieces: 3 repeats of 4 pieces make 12 columns. A part of a repeat
    // counts as a full one, so 2.5 gives 12 as well.
    const auto pieces = [this](float repeats) { return static_cast<int>(std::ceil(repeats)) * m_Pieces; };
    // Without a size, a surface that code has set before stays.
    if (m_Size != Vector2(0))
        m_Surface = Surface::Flat({-m_Size.x / 2, -m_Size.y / 2, m_Size.x, m_Size.y}, pieces(m_Repeats.x),
                                  pieces(m_Repeats.y), m_Repeats);
}

void MeshRenderer::Draw(const WorldView& view, float opacity) const {
    view.Draw(m_Sprite, m_Surface, Object().WorldMatrix(), ColorAt(opacity));
}

}  // namespace voyage
