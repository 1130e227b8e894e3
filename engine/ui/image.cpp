/*
 * Keeps what a picture looks like and puts it on the canvas. The setters and Describe work on the
 * same fields, and Draw combines them with the opacity and animated fill it is given, without
 * storing the result.
 */
#include "engine/ui/image.h"

#include "engine/draw/canvas.h"
#include "engine/scene/changes.h"

namespace voyage {

void Image::SetSprite(const Sprite& sprite) {
    Changes::Set(m_Sprite, sprite);
}

void Image::SetColor(const Color& color) {
    Changes::Set(m_Color, color);
}

void Image::SetFill(float fill) {
    Changes::Set(m_Fill, fill);
}

void Image::SetMaterial(const Material* material) {
    Changes::Set(m_Material, material);
}

void Image::SetRound(bool round) {
    Changes::Set(m_IsRound, round);
}

void Image::Describe(Members& members) {
    members.Field("sprite", m_Sprite);
    members.Field("color", m_Color);
    members.Field("fill", m_Fill);
    members.Field("material", m_Material);
    members.Field("round", m_IsRound);
}

void Image::Draw(Canvas& canvas, const Rect& place, const Affine& at, float opacity, float fill) const {
    Color color = m_Color;
    color.a *= opacity;
    // Both fills multiply: 0.5 here and 0.5 from an animation show a quarter of the width. Fill,
    // material and rounding count only with a sprite; the plain rectangle takes the colour alone.
    if (m_Sprite)
        canvas.Draw(m_Sprite, place, at, {color, m_Material}, m_Fill * fill, m_IsRound);
    else if (color.r < 1 || color.g < 1 || color.b < 1)
        canvas.Fill(place, at, color);
}

std::optional<Vector2> Image::ContentSize() const {
    // An empty answer offers no size at all, which differs from a size of 0, 0.
    if (!m_Sprite)
        return {};
    return m_Sprite.Size();
}

}  // namespace voyage
