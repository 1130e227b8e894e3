#pragma once

#include <span>

#include "engine/draw/affine.h"
#include "engine/draw/sprite.h"

namespace voyage {

struct Material;
struct TextBlock;

struct Vertex {
    Vector2 m_Place;    ///< in view units
    Vector2 m_Texture;  ///< from 0, 0 (upper left) to 1, 1
    Color m_Color;
};

/// How something is tinted: multiplied with a colour, greyed by a material.
struct Tint {
    Color m_Color;
    const Material* m_Material = nullptr;
};

/// Draws in view units: 1024 wide, 0, 0 in the middle of the view, y up.
class Canvas {
public:
    virtual ~Canvas() = default;

    virtual Vector2 ViewSize() const = 0;
    /// The picture without its shadow fills the rectangle. `fill` shows that part of the width from the left, `round`
    /// only the ellipse inside.
    virtual void Draw(const Sprite& sprite, const Rect& place, const Affine& at, const Tint& tint, float fill = 1,
                      bool round = false) = 0;
    virtual void Draw(const TextBlock& text, const Rect& place, const Affine& at, const Tint& tint) = 0;
    virtual void Fill(const Rect& place, const Affine& at, Color color) = 0;
    /// Triangles, three indices each. Without a sprite in plain colour.
    virtual void Draw(const Sprite& texture, std::span<const Vertex> vertices, std::span<const int> indices) = 0;
    /// Clips meet: what is drawn shows only inside all of them.
    virtual void PushClip(const Rect& place, const Affine& at) = 0;
    virtual void PopClip() = 0;
};

}  // namespace voyage
