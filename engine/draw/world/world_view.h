#pragma once

#include <optional>

#include <glm/mat4x4.hpp>

#include "engine/draw/canvas.h"
#include "engine/draw/world/surface.h"

namespace voyage {

class Camera;

/// The world as one camera sees it in one frame: puts things of the world on the canvas.
class WorldView {
public:
    /// Pictures in the world have this many of their units in a world unit.
    static constexpr float UNITS = 100;

    WorldView(Canvas& canvas, const Camera& camera);

    Canvas& GetCanvas() const { return m_Canvas; }
    /// A place of the world in the camera's own space; z is how far before the camera it is.
    Vector3 Seen(const Vector3& place) const { return m_ToCamera * glm::vec4(place, 1); }
    /// How far before the camera the ground rolls out of sight.
    float Horizon() const { return m_Horizon; }
    /// Whether something upright of that height has sunk behind the horizon, with all of it.
    bool IsSunk(const Vector3& foot, float height) const;
    /// From the camera's own space to the view. All that is drawn passes here, and is bent.
    Vector2 ToView(const Vector3& seen) const;
    /// From the picture units of an object to the view. Nothing when it lies aslant in the perspective or behind the
    /// camera.
    std::optional<Affine> Flat(const glm::mat4& world) const;
    /// The same for something at a place of the world that always faces the camera.
    std::optional<Affine> Facing(const Vector3& place, float turn, float scale) const;
    /// Draws a surface given in the object's space, also aslant: cut off where it comes too near and at the
    /// horizon, the farthest triangles first.
    void Draw(const Sprite& texture, const Surface& surface, const glm::mat4& world, Color color) const;

private:
    float ScaleAt(float distance) const;

    Canvas& m_Canvas;
    const Camera& m_Camera;
    glm::mat4 m_ToCamera;
    float m_Horizon;
    float m_Scale;  ///< at distance 1
    float m_Ahead;
};

}  // namespace voyage
