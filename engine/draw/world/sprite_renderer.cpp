/*
 * Draws a picture at its object by one of two ways. If WorldView::Flat finds that it faces the
 * camera, it is drawn as a plain rectangle with an affine transform. Otherwise it becomes a small
 * grid that WorldView::Draw projects point by point. The public Draw calls the private one for
 * each of the two pictures of a fade.
 */
#include "engine/draw/world/sprite_renderer.h"

#include "engine/draw/world/world_view.h"
#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr int PIECES_ASLANT = 6;  // a leaning picture is cut into so many a side

}  // namespace

void SpriteRenderer::SetSprite(const Sprite& sprite) {
    Changes::Set(m_Sprite, sprite);
}
void SpriteRenderer::SetMaterial(const Material* material) {
    Changes::Set(m_Material, material);
}

void SpriteRenderer::SetFade(const Sprite& sprite, float part) {
    Changes::Set(m_FadeSprite, sprite);
    Changes::Set(m_Fade, part);
}

void SpriteRenderer::Describe(Members& members) {
    WorldRenderer::Describe(members);
    members.Field("sprite", m_Sprite);
    members.Field("material", m_Material);
    members.Field("spriteSize", m_Size);
    members.Field("round", m_IsRound);
}

// The first picture keeps its full opacity while the second comes over it: at a fade of 0.25 they
// are drawn with 1 and 0.25 of the opacity. At 1 only the second is drawn.
void SpriteRenderer::Draw(const WorldView& view, float opacity) const {
    if (m_Fade < 1)
        Draw(view, m_Sprite, opacity);
    if (m_Fade > 0)
        Draw(view, m_FadeSprite, opacity * m_Fade);
}

void SpriteRenderer::Draw(const WorldView& view, const Sprite& sprite, float opacity) const {
    if (!sprite)
        return;
    const Vector2 size = m_Size == Vector2(0) ? sprite.Size() : m_Size;
    // The lower left corner, with the anchor scaled along. An anchor of 50, 0 in a picture of 100
    // by 200 that is shown as 200 by 400 gives -100, 0.
    const Vector2 corner = -sprite.Anchor() / sprite.Size() * size;
    const Color color = ColorAt(opacity);
    const glm::mat4& world = Object().WorldMatrix();
    // The second argument is the height of the upper edge above the anchor in world units, with
    // the object's own scale.
    if (view.IsSunk(world[3], (corner.y + size.y) * world[1].y / WorldView::UNITS))
        return;
    if (const auto at = view.Flat(world))
        return view.GetCanvas().Draw(sprite, {corner.x, corner.y, size.x, size.y}, *at, {color, m_Material},
                                     Object().GetMotion().m_Fill, m_IsRound);
    const Sprite::Borders pad = sprite.Pad();
    // The grid's texture runs over the whole picture with its pad, so the rectangle grows by the
    // pad on each side; otherwise the picture would be squeezed.
    const Rect whole{(corner.x - pad.m_Left) / WorldView::UNITS, (corner.y - pad.m_Bottom) / WorldView::UNITS,
                     (size.x + pad.m_Left + pad.m_Right) / WorldView::UNITS,
                     (size.y + pad.m_Bottom + pad.m_Top) / WorldView::UNITS};
    Surface surface;
    // Rows count from the top while y points up, hence the reversal: row 0 is the upper edge and
    // row 6 the lower.
    surface.AddPicture(PIECES_ASLANT, PIECES_ASLANT, [&](int column, int row) {
        return Vector3(whole.x + whole.width * static_cast<float>(column) / PIECES_ASLANT,
                       whole.y + whole.height * static_cast<float>(PIECES_ASLANT - row) / PIECES_ASLANT, 0);
    });
    view.Draw(sprite, surface, world, color);
}

}  // namespace voyage
