#pragma once

#include <vector>

#include "engine/draw/canvas.h"
#include "engine/draw/world/world_renderer.h"

namespace voyage {

/// Level ground that reaches to the horizon, for upright cameras that look along the z axis. Near the viewer it is
/// covered with a picture that joins itself on all sides; farther away it is plain, so that it takes few triangles.
class GroundRenderer : public WorldRenderer {
public:
    void SetColor(const Color& color);
    void SetHorizonColor(const Color& color);

    void Describe(Members& members) override;
    void Draw(const WorldView& view, float opacity) const override;

private:
    /// What the camera sees of the ground.
    struct Sight {
        const WorldView& m_View;
        Vector3 m_Origin;  ///< of the picture, as the camera sees it
        float m_Opacity;
    };
    void DrawPlain(const Sight& sight) const;
    void DrawPicture(const Sight& sight) const;
    void AddRow(const Sight& sight, float near, float far, std::vector<Vertex>& vertices) const;

    Sprite m_Sprite;
    float m_TileSize = 1;  ///< of the picture in the world
    Color m_Color;
    Color m_PlainColor;
    Color m_HorizonColor;
    Vector2 m_PictureEnds{50, 100};  ///< distances between which the picture fades away
};

}  // namespace voyage
