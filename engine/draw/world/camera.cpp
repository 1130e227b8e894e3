/*
 * Draws the world as a camera sees it and converts places between world, view and viewport. Draw
 * lets Search collect the renderers with their opacity and distance, sorts them and draws them one
 * by one. WorldToView goes into camera space, bends, scales and shifts; ViewToWorld undoes this in
 * reverse, and the viewport methods, rays and picking build on the two or on their parts. The z of
 * a view place is its distance from the camera, which both bend and scale depend on.
 */
#include "engine/draw/world/camera.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <tuple>
#include <typeinfo>
#include <utility>

#include <glm/geometric.hpp>
#include <glm/matrix.hpp>
#include <glm/trigonometric.hpp>

#include "engine/base/per_run.h"
#include "engine/draw/world/world_renderer.h"
#include "engine/draw/world/world_view.h"
#include "engine/scene/changes.h"
#include "engine/scene/scenes.h"
#include "engine/world/picker.h"

namespace voyage {
namespace {

constexpr float LAST_IN_SIGHT = 1.8f;  // of the distance of the horizon: the highest things have sunk by then

struct Visible {
    const WorldRenderer* m_Renderer;
    float m_Opacity;
    float m_Distance;
    bool m_IsBeforeHorizon;

    // False sorts before true, so what lies beyond the horizon is drawn first and covered by the
    // rest. The negated distance puts the farther of two first: -10 comes before -5.
    auto Order() const {
        return std::tuple(m_IsBeforeHorizon, m_Renderer->GetSortingLayer(), m_Renderer->SortingOrder(),
                          m_Renderer->RenderQueue(), -m_Distance);
    }
};

/// Finds what a camera with these layers shows, in hierarchy order.
class Search {
public:
    Search(const WorldView& view, const std::vector<std::string>& layers) : m_View(view), m_Layers(layers) {}

    /// Answers whether there is anything, be it out of sight.
    bool Look(const SceneObject& object, float opacity, bool isSeen) {
        opacity *= object.Opacity() * object.GetMotion().m_Opacity;
        // Returns before the children, so a hidden object hides all below it. Opacities multiply
        // on the way down: .5 in a parent at .5 gives .25.
        if (!object.IsActiveSelf() || opacity <= 0)
            return false;
        bool hasAny = false;
        // A CameraLayer replaces what was inherited, for this object and those below, in either
        // direction: a child can be seen under a parent that isn't. The exact type is compared, so
        // a derived class wouldn't count.
        for (const auto& component : object.Components())
            if (const Component& one = *component;
                typeid(one) == typeid(CameraLayer))  // quick, as all objects pass here
                isSeen = std::ranges::find(m_Layers, static_cast<const CameraLayer&>(one).Layer()) != m_Layers.end();
        if (isSeen)
            for (const auto& component : object.Components())
                if (const auto* renderer = dynamic_cast<const WorldRenderer*>(component.get()))
                    if (renderer->IsEnabled()) {
                        Add(*renderer, opacity);
                        // Counts even if Add finds the renderer too far away, so that Draw keeps
                        // its root in m_SeenRoots.
                        hasAny = true;
                    }
        // With || in place of |= the remaining children would be skipped after the first hit.
        for (int i = 0; i < object.ChildCount(); ++i)
            hasAny |= Look(object.Child(i), opacity, isSeen);
        return hasAny;
    }

    std::vector<Visible> m_Found;

private:
    void Add(const WorldRenderer& renderer, float opacity) {
        const float distance = m_View.Seen(renderer.Object().WorldMatrix()[3]).z;
        // With a horizon at 100, something 150 away is kept and sorted among what lies beyond, and
        // something 200 away is left out.
        if (distance / LAST_IN_SIGHT < m_View.Horizon())
            m_Found.push_back({&renderer, opacity, distance, distance <= m_View.Horizon()});
    }

    const WorldView& m_View;
    const std::vector<std::string>& m_Layers;
};

/// The last one that was asked for: to find another, all objects are looked through.
PerRun<Ref<Camera>> ms_Main;

Camera* FindMain() {
    for (SceneObject* object : Scenes::FindTagged("MainCamera"))
        if (auto* camera = object->Get<Camera>())
            return camera;
    return nullptr;
}

}  // namespace

// Searches again only when the last camera is gone or inactive; until then another one with the
// tag goes unnoticed. Null when there is none.
Camera* Camera::Main() {
    const Camera* last = ms_Main->Get();
    if (!last || !last->Object().IsActive())
        ms_Main = FindMain();
    return ms_Main->Get();
}

void Camera::SetDepth(float depth) {
    Changes::Set(m_Depth, depth);
}
void Camera::SetWidth(float width) {
    Changes::Set(m_Width, width);
}
void Camera::SetFieldOfView(float degrees) {
    Changes::Set(m_FieldOfView, degrees);
}

glm::mat4 Camera::ToCamera() const {
    glm::mat4 place = Object().WorldMatrix();
    // Takes the scale out of the axes, or a scaled object would enlarge or shrink what its camera
    // shows.
    for (int axis = 0; axis < 3; ++axis)
        place[axis] = glm::normalize(place[axis]);
    return glm::inverse(place);
}

// View units for one world unit. The field of view spans the width: at 90 degrees and a width of
// 1024 it is 512 at distance 1 and 256 at distance 2. Without perspective, distance plays no part.
float Camera::ScaleAt(float distance) const {
    const float width = Scenes::ViewSize().x;
    return m_IsPerspective ? width / 2 / std::tan(glm::radians(m_FieldOfView) / 2) / distance : width / m_Width;
}

// The height in the view of what lies straight ahead: .25 of a view 576 high is 144, plus m_Rise.
float Camera::Ahead() const {
    return m_Horizon * Scenes::ViewSize().y + m_Rise;
}

float Camera::HorizonDistance() const {
    // The largest float stands for no horizon, so comparisons need no special case.
    return m_QOffset.y < 0 ? m_Dist : std::numeric_limits<float>::max();
}

Vector3 Camera::WorldToView(const Vector3& place) const {
    Vector3 seen = ToCamera() * glm::vec4(place, 1);
    seen += BendAt(seen.z);
    const float scale = ScaleAt(seen.z);
    return {seen.x * scale, seen.y * scale + Ahead(), seen.z};
}

Vector3 Camera::ViewToWorld(const Vector3& place) const {
    const float scale = ScaleAt(place.z);
    const Vector3 bent(place.x / scale, (place.y - Ahead()) / scale, place.z);
    return glm::inverse(ToCamera()) * glm::vec4(bent - BendAt(place.z), 1);
}

// The middle of the view becomes .5, .5 and its edges 0 and 1: x = 512 in a width of 1024 gives 1.
Vector3 Camera::WorldToViewport(const Vector3& place) const {
    const Vector3 view = WorldToView(place);
    return {Vector2(view) / Scenes::ViewSize() + Vector2(.5f), view.z};
}

Vector3 Camera::ViewportToWorld(const Vector3& place) const {
    return ViewToWorld({(Vector2(place) - Vector2(.5f)) * Scenes::ViewSize(), place.z});
}

Camera::Ray Camera::RayThrough(Vector2 viewPoint) const {
    // In perspective the scale divides by the distance, so a point at distance 0 can't be
    // converted and the camera's own place serves instead.
    const Vector3 from = m_IsPerspective ? Vector3(Object().WorldMatrix()[3]) : ViewToWorld({viewPoint, 0});
    return {from, glm::normalize(ViewToWorld({viewPoint, 1}) - from)};
}

SceneObject* Camera::Pick(std::string_view layer, Vector2 viewPoint) const {
    const Ray ray = RayThrough(viewPoint);
    const glm::mat4 toCamera = ToCamera(), toWorld = glm::inverse(toCamera);
    // The ray is straight while the picture is bent, so the picker is told how far each place is
    // shifted, in world directions: the 0 as fourth coordinate keeps the camera's position out of
    // it. Beyond the horizon the answer is empty.
    return Picker::Hit(layer, ray.m_From, ray.m_Direction, [&](const Vector3& place) -> std::optional<Vector3> {
        const float distance = (toCamera * glm::vec4(place, 1)).z;
        if (distance > HorizonDistance())
            return {};
        return toWorld * glm::vec4(BendAt(distance), 0);
    });
}

void Camera::Describe(Members& members) {
    members.Field("perspective", m_IsPerspective);
    members.Field("width", m_Width);
    members.Field("fieldOfView", m_FieldOfView);
    members.Field("horizon", m_Horizon);
    members.Field("rise", m_Rise);
    members.Field("m_QOffset", m_QOffset);
    members.Field("m_Dist", m_Dist);
    members.Field("depth", m_Depth);
    members.Field("background", m_Background);
    members.Field("layers", m_Layers);
}

void Camera::Draw(Canvas& canvas) {
    const Vector2 size = canvas.ViewSize();
    if (m_Background.a > 0)
        canvas.Fill({-size.x / 2, -size.y / 2, size.x, size.y}, {}, m_Background);

    const WorldView view(canvas, *this);
    Search search(view, m_Layers);
    // If nothing has changed anywhere since the last drawing, roots that had nothing to show then
    // are passed over. The set is built anew each time and begins with the camera's own root,
    // which is therefore looked through in any case.
    const std::uint64_t lastAnywhere = Changes::LastBelow({});
    const bool mayAnyBeNew = std::exchange(m_SearchedAt, lastAnywhere) != lastAnywhere;
    const auto lastSeen = std::exchange(m_SeenRoots, {&Object().Root()});
    // A camera without layers starts out seeing everything outside a CameraLayer; one with layers
    // sees nothing until a matching one is met.
    for (const SceneObject* root : Scenes::Roots())
        if ((mayAnyBeNew || lastSeen.contains(root)) && search.Look(*root, 1, m_Layers.empty()))
            m_SeenRoots.insert(root);
    // Stable, so that equals stay in hierarchy order.
    std::ranges::stable_sort(search.m_Found, {}, &Visible::Order);
    for (const Visible& visible : search.m_Found)
        visible.m_Renderer->Draw(view, visible.m_Opacity);
}

void CameraLayer::Describe(Members& members) {
    members.Field("layer", m_Layer);
}

}  // namespace voyage
