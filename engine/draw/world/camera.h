#pragma once

#include <set>
#include <string>
#include <string_view>
#include <vector>

#include <glm/fwd.hpp>

#include "engine/draw/screen_layer.h"
#include "engine/scene/changes.h"
#include "engine/scene/component.h"

namespace voyage {

/// Shows the world from the place of its object, along its z axis, y up. The width that it sees is the same in every
/// window; flat scenes are seen without perspective. What several cameras see is drawn in order of their depth.
class Camera : public Component, public ScreenLayer {
public:
    /// A line of sight; the direction has length 1.
    struct Ray {
        Vector3 m_From, m_Direction;
    };

    /// The active one that is tagged "MainCamera", or null.
    static Camera* Main();

    float Depth() const override { return m_Depth; }
    void SetDepth(float depth);
    bool IsPerspective() const { return m_IsPerspective; }
    float Width() const { return m_Width; }
    void SetWidth(float width);
    void SetFieldOfView(float degrees);  ///< from the left to the right edge

    /// Where it is drawn: x and y in view units, z the distance before the camera. Behind the camera x and y mean
    /// nothing.
    Vector3 WorldToView(const Vector3& place) const;
    Vector3 ViewToWorld(const Vector3& place) const;
    /// The same with x and y from 0, 0 in the lower left to 1, 1 in the upper right corner.
    Vector3 WorldToViewport(const Vector3& place) const;
    Vector3 ViewportToWorld(const Vector3& place) const;
    Ray RayThrough(Vector2 viewPoint) const;
    /// The first object with a `RayBox` of that layer that is drawn at this point, on this side of the horizon, or
    /// null.
    SceneObject* Pick(std::string_view layer, Vector2 viewPoint) const;

    void Describe(Members& members) override;
    void Draw(Canvas& canvas) override;
    std::uint64_t ChangedAt() const override { return Changes::LastBelow(m_SeenRoots); }

private:
    friend class WorldView;

    /// From the world to the camera's own space, whatever the size of its object.
    glm::mat4 ToCamera() const;
    /// View units for each world unit at that distance.
    float ScaleAt(float distance) const;
    /// Where the view shows what lies straight ahead.
    float Ahead() const;
    /// By how much the bend moves what is so far away, in the camera's own space.
    Vector3 BendAt(float distance) const { return Vector3(m_QOffset * (distance / m_Dist) * (distance / m_Dist), 0); }
    float HorizonDistance() const;

    bool m_IsPerspective = false;
    float m_Width = 10.24f;  ///< of the world that is seen without perspective
    float m_FieldOfView = 60;
    /// How far above the middle of the view it lies, in parts of the view's height. So an upright camera shows more of
    /// the ground, and what stands there stays upright, too.
    float m_Horizon = 0;
    float m_Rise = 0;  ///< the same in view units, on top of that
    /// Bends the world: what is `m_Dist` away is drawn moved by this, all else by the square of its distance. Where it
    /// leads down by the camera's height, the ground rolls over a horizon at `m_Dist`.
    Vector2 m_QOffset{0, 0};
    float m_Dist = 100;
    float m_Depth = 0;
    Color m_Background{0, 0, 0, 0};
    std::vector<std::string> m_Layers;  ///< what it shows; see `CameraLayer`
    /// Its own and those of all that it has shown in the last frame.
    std::set<const SceneObject*> m_SeenRoots;
    /// The last change that could bring others.
    std::uint64_t m_SearchedAt = 0;
};

/// The object and everything below it are seen only by cameras that name this layer. Cameras without layers see what is
/// in none.
class CameraLayer : public Component {
public:
    const std::string& Layer() const { return m_Layer; }
    void Describe(Members& members) override;

private:
    std::string m_Layer;
};

}  // namespace voyage
