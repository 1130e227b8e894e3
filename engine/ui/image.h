#pragma once

#include "engine/draw/sprite.h"
#include "engine/draw/text_style.h"
#include "engine/scene/component.h"
#include "engine/scene/layout_part.h"
#include "engine/ui/graphic.h"

namespace voyage {

/// Shows a picture in the rectangle of its object, which has the picture's size unless the layout gives another.
/// Without a picture it fills the rectangle with its colour; white, which leaves pictures as they are, stands for none.
class Image : public Component, public Graphic, public LayoutPart {
public:
    const Sprite& GetSprite() const { return m_Sprite; }
    void SetSprite(const Sprite& sprite);
    const Color& GetColor() const { return m_Color; }
    void SetColor(const Color& color);
    /// Shows this part of the width, from the left.
    float Fill() const { return m_Fill; }
    void SetFill(float fill);
    const Material* GetMaterial() const { return m_Material; }
    void SetMaterial(const Material* material);  ///< null for the picture as it is
    void SetRound(bool round);

    void Describe(Members& members) override;
    void Draw(Canvas& canvas, const Rect& place, const Affine& at, float opacity, float fill) const override;
    std::optional<Vector2> ContentSize() const override;

private:
    Sprite m_Sprite;
    Color m_Color;
    float m_Fill = 1;
    const Material* m_Material = nullptr;
    bool m_IsRound = false;
};

}  // namespace voyage
