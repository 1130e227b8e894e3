#pragma once

#include <vector>

#include "engine/draw/canvas.h"
#include "engine/draw/world/world_renderer.h"

namespace voyage {

/// Level ground up to the crest of an upright camera that looks along the z axis, covered with a picture that joins
/// itself on all sides. Only what the camera sees is laid out, so it has no end.
class GroundRenderer : public WorldRenderer {
public:
    void Describe(Members& members) override;
    void Draw(const WorldView& view, float opacity) const override;

private:
    /// What the camera sees of the ground.
    struct Sight {
        const WorldView& m_View;
        Vector3 m_Origin;  ///< of the picture, as the camera sees it
        Color m_Color;
    };
    void DrawPicture(const Sight& sight) const;
    void AddRow(const Sight& sight, float near, float far, std::vector<Vertex>& vertices) const;
    void DrawCutEdge(const Sight& sight) const;
    /// Counts the pictures from the origin to that distance.
    float TileAt(const Sight& sight, float distance) const;

    Sprite m_Sprite;
    float m_TileSize = 1;  ///< of the picture in the world
};

}  // namespace voyage
