#pragma once

#include "engine/draw/sprite.h"
#include "engine/draw/world/surface.h"
#include "engine/draw/world/world_renderer.h"

namespace voyage {

/// Shows a surface with a picture on it: the ground, a road. Content gives a flat one; code may set any other.
class MeshRenderer : public WorldRenderer {
public:
    const Sprite& GetSprite() const { return m_Sprite; }
    void SetSprite(const Sprite& sprite);
    void SetSurface(Surface surface);

    void Describe(Members& members) override;
    void Draw(const WorldView& view, float opacity) const override;

protected:
    void Created() override;

private:
    Sprite m_Sprite;
    Vector2 m_Size{0, 0};     ///< in units of the world, about the object's place
    Vector2 m_Repeats{1, 1};  ///< how often the picture lies side by side
    int m_Pieces = 4;         ///< a picture is cut into so many a side, which follow the perspective
    Surface m_Surface;
};

}  // namespace voyage
